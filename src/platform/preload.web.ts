import { Asset } from 'expo-asset';

const kept: HTMLImageElement[] = [];

export function preloadPicture(picture: number) {
  const image = new Image();
  image.src = Asset.fromModule(picture).uri;
  kept.push(image);
}
