import { Asset } from 'expo-asset';

const kept = new Map<number, HTMLImageElement>();

export function preloadPicture(picture: number) {
  if (kept.has(picture)) return;
  const image = new Image();
  image.src = Asset.fromModule(picture).uri;
  kept.set(picture, image);
}

/** Fetches a picture that will be shown soon. */
export function preloadImage(uri: string) {
  new Image().src = uri;
}
