import type { Event } from '@contract/events';
import { size } from '@/ui/look/device';
import { EventsService } from './clients/EventsService';
import { useSource } from './loader';
import { createPagedLoader } from './pagedLoader';

/** With the times of the device's clock, which go on while the app sleeps. */
export interface ActiveEvent extends Event {
  startsAt: number;
  endsAt: number;
}

/** What the page of an event is told: the time left is that of this moment. */
export const eventPageOf = ({ id, title, image, description, mode, startsAt, endsAt }: ActiveEvent) => ({
  id,
  title,
  imageUri: image,
  description,
  mode,
  msToStart: Math.max(0, startsAt - Date.now()),
  msToEnd: Math.max(0, endsAt - Date.now()),
});

const pageSize = size({ phone: 10, tablet: 20 });

/** Of the last load: who comes back from a game finds the cards in their places, and no game moves under the finger. */
let known: ActiveEvent[] = [];

/** The events that run or are about to. */
export function createEvents() {
  const { fetch, load, ...events } = createPagedLoader({
    list: 'events',
    async request({ limit }: { limit: number }, page, signal) {
      const { events, pagination } = await EventsService.getActiveEvents({ page, limit }, signal);
      const now = Date.now();
      const active = events.map(
        (event): ActiveEvent => ({
          ...event,
          startsAt: now + event.ms_to_start,
          endsAt: now + event.ms_to_end,
        }),
      );
      if (page === 1) known = active;
      return { events: active, has_more: pagination?.has_more };
    },
    failure: 'errors.loadEventsError',
    known: known.filter(({ endsAt }) => endsAt > Date.now()),
  });
  return { ...events, fetchEvents: ({ limit = pageSize } = {}) => fetch({ limit }) };
}

export const useEvents = () => useSource(createEvents);
