/** A typeface for drawn text. Its package brings the font file and its free licence. */
export interface Face {
  family: string;
  weight: number;
  file: string;
  /** From one line to the next, and from the top of a block to its first line, in sizes. */
  leading: number;
  rise: number;
}

/** Narrow and friendly: it says much in a small space. */
export const poster: Face = {
  family: 'Lilita One',
  weight: 400,
  file: require.resolve('@expo-google-fonts/lilita-one/400Regular/LilitaOne_400Regular.ttf'),
  leading: 1.02,
  rise: 0.8,
};

/** A soft serif for titles that stand like on a novel. */
export const novel: Face = {
  family: 'Fraunces',
  weight: 900,
  file: require.resolve('@expo-google-fonts/fraunces/900Black/Fraunces_900Black.ttf'),
  leading: 1.04,
  rise: 0.8,
};
