import { Asset } from 'expo-asset';
import { inTime } from './inTime';

const kept = new Map<number, HTMLImageElement>();

export function preloadPicture(picture: number) {
  if (kept.has(picture)) return;
  const image = new Image();
  image.src = Asset.fromModule(picture).uri;
  kept.set(picture, image);
}

/** Fetches a picture that will be shown soon; answers whether it is there. */
export function preloadImage(uri: string): Promise<boolean> {
  const image = new Image();
  const loading = new Promise<boolean>((resolve) => {
    image.onload = () => resolve(true);
    image.onerror = () => resolve(false);
  });
  image.src = uri;
  return inTime(loading);
}
