import type { Language } from '../contract/common';
import type { Picture } from './lines';

export type Texts = Record<Language, { title: string; description: string }>;

export interface Category {
  id: number;
  slug: string;
  texts: Texts;
  icon?: string;
  picture?: Picture;
  parentId?: number;
}
