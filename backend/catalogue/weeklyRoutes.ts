import type { FastifyPluginCallbackTypebox } from '@fastify/type-provider-typebox';
import { ActiveEventsAnswer, ActiveEventsRequest } from '../contract/events';
import { LeagueInit } from '../contract/leagues';
import { originOf, pictureAddress } from '../media/addresses';
import type { CatalogueOptions } from './articleRoutes';
import { pageOf } from './lists';
import { nextRun, startOfWeek, weekOf } from './week';

export const weeklyRoutes: FastifyPluginCallbackTypebox<CatalogueOptions> = (
  app,
  { catalogue, now },
  done,
) => {
  app.get(
    '/user-events/active',
    { schema: { querystring: ActiveEventsRequest, response: { 200: ActiveEventsAnswer } } },
    async (request) => {
      const { language, page, limit } = request.query;
      const time = now().getTime();
      const runs = catalogue.events
        .map((event) => ({ ...event, ...nextRun(event, time) }))
        .sort((one, other) => one.start - other.start);
      const { items, paging } = pageOf(runs, page, limit);
      return {
        success: true,
        events: items.map(({ id, texts, picture, mode, start, end }) => ({
          id,
          ...texts[language],
          image: pictureAddress(originOf(request), 'wide', picture),
          mode,
          ms_to_start: start - time,
          ms_to_end: end - time,
        })),
        pagination: paging,
        server_now_utc: new Date(time).toISOString(),
      };
    },
  );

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
