import type { Language } from '../contract/common';
import type { Picture } from '../parser/lines';

/** The address under which the caller reached this server, so that a phone gets addresses that it can open too. */
export const originOf = ({ host }: { host: string }) => `http://${host}`;

/** The name of a picture says what it shows: it is drawn when somebody asks for it, and changes when its file does. */
export const pictureAddress = (
  origin: string,
  shape: 'cover' | 'wide' | 'square' | 'board',
  { mood, drawings }: Picture,
) => `${origin}/pictures/${shape}/${mood}/${drawings.join('+')}.png`;

export const iconAddress = (origin: string, silhouette: string) =>
  `${origin}/pictures/icon/${silhouette}.png`;

export const audioAddress = (origin: string, articleId: number, language: Language) =>
  `${origin}/audio/${articleId}/${language}.mp3`;
