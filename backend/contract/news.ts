import Type from 'typebox';
import { Id, Ids, Language } from './common';

export type NewsRequest = Type.Static<typeof NewsRequest>;
export const NewsRequest = Type.Object({
  seenIds: Ids,
  isPremium: Type.Optional(Type.Boolean()),
  language: Language,
});

export type NewsItem = Type.Static<typeof NewsItem>;
export const NewsItem = Type.Object({
  id: Id,
  type: Type.Literal('generic_message'),
  title: Type.String(),
  description: Type.String(),
  image: Type.Optional(Type.String()),
});

export type NewsAnswer = Type.Static<typeof NewsAnswer>;
export const NewsAnswer = Type.Object({ news: Type.Array(NewsItem) });
