import { Asset } from 'expo-asset';

const kept: HTMLImageElement[] = [];

export function preloadPicture(picture: number) {
  const image = new Image();
  image.src = Asset.fromModule(picture).uri;
  kept.push(image);
}

/** Fetches a picture that will be shown soon. */
export function preloadImage(uri: string) {
  new Image().src = uri;
}
