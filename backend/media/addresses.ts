import { createHash } from 'node:crypto';
import type { Language } from '../contract/common';
import type { Article } from '../parser/catalogue';
import type { Picture } from '../parser/lines';
import type { Prize } from '../parser/showcases';

/** The address under which the caller reached this server, so that a phone gets addresses that it can open too. */
export const originOf = ({ host }: { host: string }) => `http://${host}`;

/** The name of a picture says what it shows: it is drawn when somebody asks for it, and changes when its file does. */
export const pictureAddress = (
  origin: string,
  shape: 'wide' | 'square' | 'board' | 'event' | 'notice',
  { mood, drawings }: Picture,
) => `${origin}/pictures/${shape}/${mood}/${drawings.join('+')}.png`;

/** A cover bears its title. The version changes with what is on it, so that no device keeps an old one. */
export function coverAddress(origin: string, { id, texts, picture }: Article, language: Language) {
  const shown = JSON.stringify([texts[language].title, picture]);
  const version = createHash('md5').update(shown).digest('hex').slice(0, 8);
  return `${origin}/covers/${id}/${language}.png?v=${version}`;
}

/** Players keep the address of a prize as their portrait, so it stays the same. */
export const prizeAddress = (origin: string, { slug }: Prize) => `${origin}/prizes/${slug}.png`;

export const iconAddress = (origin: string, silhouette: string) =>
  `${origin}/pictures/icon/${silhouette}.png`;

export const audioAddress = (origin: string, articleId: number, language: Language) =>
  `${origin}/audio/${articleId}/${language}.mp3`;
