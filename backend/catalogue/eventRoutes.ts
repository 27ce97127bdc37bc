import type { FastifyPluginCallbackTypebox } from '@fastify/type-provider-typebox';
import Type from 'typebox';
import { Failure, Id, type Language } from '../contract/common';
import {
  ActiveEventsAnswer,
  ActiveEventsRequest,
  type EventReward,
  EventRewardsAnswer,
  EventRewardsRequest,
} from '../contract/events';
import { originOf, pictureAddress, prizeAddress } from '../media/addresses';
import type { Reward } from '../parser/events';
import type { CatalogueOptions } from './articleRoutes';
import { eventOfRun, nextRun } from './events';
import { pageOf } from './lists';

type Given = Omit<EventReward, 'id' | 'milestone_points'>;

function given(reward: Reward, origin: string, language: Language): Given {
  switch (reward.type) {
    case 'xp':
      return { reward_type: 'xp', reward_amount: reward.amount };
    case 'booster':
      return { reward_type: 'booster', reward_amount: 1, booster_code: reward.code };
    case 'showcase_item':
      return {
        reward_type: 'showcase_item',
        showcase: { id: reward.showcase.id, title: reward.showcase.texts[language].title },
        showcase_item_id: reward.prize.id,
        showcase_item_image: prizeAddress(origin, reward.prize),
        showcase_item_is_premium: false,
      };
  }
}

export const eventRoutes: FastifyPluginCallbackTypebox<CatalogueOptions> = (
  app,
  { catalogue: { events }, now, startedAt },
  done,
) => {
  app.get(
    '/user-events/active',
    { schema: { querystring: ActiveEventsRequest, response: { 200: ActiveEventsAnswer } } },
    async (request) => {
      const { language, page, limit } = request.query;
      const time = now().getTime();
      const runs = events
        .map((event) => ({ event, ...nextRun(event, time, startedAt) }))
        .sort((one, other) => one.start - other.start);
      const { items, paging } = pageOf(runs, page, limit);
      return {
        success: true,
        events: items.map(({ event: { texts, picture, mode }, id, start, end }) => ({
          id,
          ...texts[language],
          image: picture ? pictureAddress(originOf(request), 'event', picture) : '',
          mode,
          ms_to_start: start - time,
          ms_to_end: end - time,
        })),
        pagination: paging,
        server_now_utc: new Date(time).toISOString(),
      };
    },
  );

  app.get(
    '/user-events/:id/rewards',
    {
      schema: {
        params: Type.Object({ id: Id }),
        querystring: EventRewardsRequest,
        response: { 200: EventRewardsAnswer, 404: Failure },
      },
    },
    async (request, reply) => {
      const { language } = request.query;
      const event = eventOfRun(events, request.params.id);
      if (!event) return reply.code(404).send({ error: 'EventNotFound' });
      return {
        success: true,
        event_id: request.params.id,
        language,
        rewards: event.rewards.map((reward, index) => ({
          id: event.id * 100 + index + 1,
          milestone_points: reward.points,
          ...given(reward, originOf(request), language),
        })),
      };
    },
  );
  done();
};
