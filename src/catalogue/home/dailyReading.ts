import type { Article } from '@contract/articles';
import { patience } from '@/content/loader';
import type { ArticlePreview } from '@/content/useArticlePreview';
import { t } from '@/i18n/i18n';
import { type DayKey, getLocalDayKey } from '@/lib/dayKey';
import { onNewDay } from '@/lib/newDay';
import { createObservable, type Observable } from '@/lib/observable';
import type { LocalDailyReadingService } from '@/store/reading/LocalDailyReadingService';

export type DailyReadingHistory = Pick<
  typeof LocalDailyReadingService,
  'getDailyReadingForDate' | 'getAllDailyReadingIds' | 'setDailyReading'
>;

interface DailyReadingParts {
  history: DailyReadingHistory;
  preview: Pick<ArticlePreview, 'state' | 'fetchArticlesByIds' | 'fetchDailyReading'>;
  /** What a new article is chosen by; undefined until it is known. */
  taste: () => { categoryIds: number[]; exclude_read_ids: number[] } | undefined;
}

interface Found {
  article: Article | undefined;
  error: string | null;
}

const nothing: Found = { article: undefined, error: null };

type DailyReadingState = Found & { loading: boolean };

/** One article a day, from local midnight to midnight: chosen by the backend, remembered on the device. */
export function createDailyReading({ history, preview, taste }: DailyReadingParts) {
  const state = createObservable<DailyReadingState>({ ...nothing, loading: true });
  let day: DayKey | undefined;
  let isAwake = false;
  let ignoreDays = () => {};
  /** The request under way; one for something else takes its place, and so does a repetition of one that hangs. */
  let inFlight: { key: string; startedAt: number } | undefined;

  async function fetchStored(id: number): Promise<Found> {
    await preview.fetchArticlesByIds({ ids: [id] });
    const { articles, error } = preview.state.get();
    return { article: articles[0], error };
  }

  async function fetchNew(): Promise<Found> {
    const exclude_daily_ids = await history.getAllDailyReadingIds();
    await preview.fetchDailyReading({ ...taste(), exclude_daily_ids, is_premium: false });
    const { dailyArticle, error } = preview.state.get();
    return { article: dailyArticle ?? undefined, error };
  }

  async function remember(id: number, date: DayKey) {
    try {
      await history.setDailyReading({ id, date });
    } catch (error) {
      console.error('❌ [DailyReading] Error:', error);
    }
  }

  async function find(today: DayKey, storedId: number | undefined) {
    const key = storedId === undefined ? `new:${today}` : `byid:${storedId}`;
    if (inFlight?.key === key && Date.now() - inFlight.startedAt < patience) return;
    const request = { key, startedAt: Date.now() };
    inFlight = request;
    const { article, loading, error } = state.get();
    // A day known to have no article is asked again, but Home doesn't make room for it before it is there.
    const isKnownEmpty = !article && !loading && !error;
    state.set({ loading: !isKnownEmpty, error: null });
    let found = storedId === undefined ? nothing : await fetchStored(storedId);
    // Today has no article yet, or one that the backend has given up.
    const isNew = inFlight === request && !found.article && !found.error;
    if (isNew) found = await fetchNew();
    if (inFlight !== request) return;
    inFlight = undefined;
    // An answer after midnight still belongs to the day for which it was asked.
    if (today === day) state.set({ ...found, loading: false });
    if (isNew && found.article) await remember(found.article.id, today);
  }

  async function load() {
    if (!isAwake || !taste()) return;
    const today = getLocalDayKey();
    if (today !== day) {
      day = today;
      state.set({ ...nothing, loading: true });
    }
    try {
      const stored = await history.getDailyReadingForDate(today);
      if (!isAwake || today !== day) return;
      const shown = state.get().article;
      if (shown && (!stored || stored.id === shown.id)) return;
      await find(today, stored?.id);
    } catch (error) {
      console.error('❌ [DailyReading] Load Error:', error);
      inFlight = undefined;
      state.set({ loading: false, error: state.get().article ? null : t('errors.loadArticlesError') });
    }
  }

  /** The user looks at Home: time to see which day it is. */
  function wake() {
    isAwake = true;
    ignoreDays();
    ignoreDays = onNewDay(load);
    void load();
  }

  function sleep() {
    isAwake = false;
    ignoreDays();
  }

  /** Home is gone for good: what was asked for counts no more, not even to be remembered. */
  function close() {
    sleep();
    inFlight = undefined;
  }

  return { state: state as Observable<DailyReadingState>, load, wake, sleep, close };
}
