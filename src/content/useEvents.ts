import { size } from '@/ui/look/device';
import { EventsService } from './EventsService';
import { useSource } from './loader';
import { createPagedLoader } from './pagedLoader';

const pageSize = size({ phone: 10, tablet: 20 });

/** The events that run or are about to. */
export function createEvents() {
  const { fetch, load, ...events } = createPagedLoader({
    list: 'events',
    async request({ limit }: { limit: number }, page, signal) {
      const { events, pagination } = await EventsService.getActiveEvents({ page, limit }, signal);
      return { events, has_more: pagination?.has_more };
    },
    failure: 'errors.loadEventsError',
  });
  return { ...events, fetchEvents: ({ limit = pageSize } = {}) => fetch({ limit }) };
}

export const useEvents = () => useSource(createEvents);
