import type { Event } from '@contract/events';
import { t } from '@/i18n/i18n';
import { size } from '@/ui/look/device';
import { EventsService } from './EventsService';
import { createLoader, type LoaderParts, useSource } from './loader';

const initial: { events: Event[] } = { events: [] };
const pageSize = size({ phone: 10, tablet: 20 });

const failureTexts = () => ({
  title: t('errors.loadEventsError'),
  description: t('errors.loadEventsErrorDescription'),
});

/** The events that run or are about to. */
export function createEvents(parts: LoaderParts) {
  const { load, state, clearError, abandon } = createLoader(parts, initial, failureTexts);
  return {
    state,
    clearError,
    abandon,
    fetchEvents(page = 1, limit = pageSize) {
      const isFirstPage = page === 1;
      return load({
        request: async () => {
          const answer = await EventsService.getActiveEvents({ page, limit });
          if (!answer.success) throw new Error('No data received');
          return answer;
        },
        meanwhile: { loading: isFirstPage },
        take: ({ events }, shown) => ({ events: isFirstPage ? events : [...shown.events, ...events] }),
        failed: isFirstPage ? { events: [] } : undefined,
      });
    },
  };
}

export const useEvents = () => useSource(createEvents);
