import type { FastifyPluginCallbackTypebox } from '@fastify/type-provider-typebox';
import { LeagueInit } from '../contract/leagues';
import type { CatalogueOptions } from './articleRoutes';
import { startOfWeek, weekOf } from './week';

export const leagueRoutes: FastifyPluginCallbackTypebox<CatalogueOptions> = (app, { now }, done) => {
  app.get('/user-leagues/init', { schema: { response: { 200: LeagueInit } } }, async () => {
    const time = now().getTime();
    const week = weekOf(time);
    return {
      processing: false,
      retry_after_ms: 0,
      league_id: 1,
      league_week_id: week,
      ms_to_week_end: startOfWeek(week + 1) - time,
      result: null,
    };
  });
  done();
};
