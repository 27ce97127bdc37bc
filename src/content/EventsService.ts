import type { ActiveEventsAnswer } from '@contract/events';
import { withQuery } from '@/api/restClient';
import { requestOpenly, withLanguage } from './requests';

interface ActiveEventsQuery {
  page?: number;
  limit?: number;
  language?: string;
}

export const EventsService = {
  getActiveEvents: ({ page = 1, limit = 15, language }: ActiveEventsQuery = {}) =>
    requestOpenly<ActiveEventsAnswer>(
      withQuery('/user-events/active', { ...withLanguage({ language }), page, limit }),
    ),
};
