import Type from 'typebox';
import { Id } from './common';

const TierId = Type.Integer({ minimum: 1, maximum: 20 });

export type LeagueResult = Type.Static<typeof LeagueResult>;
export const LeagueResult = Type.Object({
  league_id_from: TierId,
  league_id_to: TierId,
  final_xp: Type.Number(),
  final_rank: Type.Integer({ minimum: 1 }),
});

/** `result` is the past week's outcome while the user has not seen it. */
export type LeagueInit = Type.Static<typeof LeagueInit>;
export const LeagueInit = Type.Object({
  processing: Type.Boolean(),
  retry_after_ms: Type.Integer(),
  league_id: Type.Union([TierId, Type.Null()]),
  league_week_id: Type.Union([Id, Type.Null()]),
  ms_to_week_end: Type.Integer(),
  result: Type.Union([LeagueResult, Type.Null()]),
});
