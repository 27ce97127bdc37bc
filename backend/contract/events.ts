import Type from 'typebox';
import { Id, Language, PageNumber, PageSize, Paging } from './common';

export type EventMode = Type.Static<typeof EventMode>;
export const EventMode = Type.Union([
  Type.Literal('zen'),
  Type.Literal('battleRoyale'),
  Type.Literal('duel'),
  Type.Literal('timeTrial'),
]);

/** Times run from the moment of the answer; 0 or less once the moment has passed. */
export type Event = Type.Static<typeof Event>;
export const Event = Type.Object({
  id: Id,
  title: Type.String(),
  image: Type.String(),
  description: Type.String(),
  mode: EventMode,
  ms_to_start: Type.Integer(),
  ms_to_end: Type.Integer(),
});

export const ActiveEventsRequest = Type.Object({
  language: Language,
  page: Type.Optional(PageNumber),
  limit: Type.Optional(PageSize),
});

export type ActiveEventsAnswer = Type.Static<typeof ActiveEventsAnswer>;
export const ActiveEventsAnswer = Type.Object({
  success: Type.Boolean(),
  events: Type.Array(Event),
  pagination: Paging,
  server_now_utc: Type.String(),
});
