import type { ActiveEventsAnswer, Event } from '@contract/events';
import { withQuery } from '@/api/restClient';
import { createRecordReader } from './records';
import { requestOpenly, withLanguage } from './requests';

interface ActiveEventsQuery {
  page?: number;
  limit?: number;
  language?: string;
}

const events = createRecordReader<Event>({
  title: '',
  image: '',
  description: '',
  mode: 'zen',
  ms_to_start: 0,
  ms_to_end: 0,
});
const readEvents = events.readList('events');

export const EventsService = {
  async getActiveEvents({ page = 1, limit = 15, language }: ActiveEventsQuery = {}, signal?: AbortSignal) {
    const path = withQuery('/user-events/active', { ...withLanguage({ language }), page, limit });
    const answer = await requestOpenly<ActiveEventsAnswer>(path, { signal });
    if (!answer?.success) throw new Error('No data received');
    return readEvents(answer);
  },
};
