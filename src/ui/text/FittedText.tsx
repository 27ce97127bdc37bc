import { Text, type TextProps } from 'react-native';

/** One line whose type shrinks, down to half its size, until the whole text shows. */
export const FittedText = (props: TextProps) => (
  <Text numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.5} {...props} />
);
