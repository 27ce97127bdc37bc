import { createObservable, type Observable } from '@/lib/observable';
import { createTimers } from '@/lib/timers';
import { articlePoints } from '@/lib/xp';
import type { RootRoutes } from '@/navigation/routes';
import { currentAppState } from '@/platform/device/appState';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { wipeCount } from '@/session/wipeDevice';
import { LocalArticlesService } from '@/store/reading/LocalArticlesService';
import { createCompletion } from './completion';
import { type Medium, progressKeys, settledKeys } from './media';

interface VisitRules {
  articleId: number;
  medium: Medium;
  /** Whether so many seconds, together with whatever else the medium asks for, make the article count as read. */
  isEnough: (seconds: number) => boolean;
}

interface VisitState {
  /** The article counts as read, from before or since a moment ago. */
  isRead: boolean;
  /** Its reward is earned: the user may leave without being warned. */
  isEarned: boolean;
  /** It was this visit that earned it. */
  isNew: boolean;
}

const tick = 1_000;
/** What a crash or a killed app can cost. */
const longestUnsaved = 10_000;

/**
 * One visit to the text, the narration or the video of an article. It counts the time for which it is running, keeps
 * it for the next visit, and settles what the article brings: for a text as soon as it is done, for a recording when it
 * pauses or ends after that, or at once where the app may end unseen.
 */
export class ArticleVisit {
  readonly #rules: VisitRules;
  readonly #state = createObservable<VisitState>({ isRead: false, isEarned: false, isNew: false });
  readonly state: Observable<VisitState> = this.#state;
  readonly #completion;
  readonly #timers = createTimers();
  readonly #wipesBefore = wipeCount();
  #opening: Promise<void> | undefined;
  #completing: Promise<boolean> | undefined;
  #hasCompleted = false;
  #hasAnsweredQuestions = false;
  #milliseconds = 0;
  #countedUntil: number | undefined;
  #savedAt = 0;

  constructor(rules: VisitRules) {
    this.#rules = rules;
    this.#completion = createCompletion(rules.articleId, rules.medium);
  }

  /** Reads what earlier visits have left. Time may be counted before it has answered. */
  open(): Promise<void> {
    this.#opening ??= this.#restore().catch(() => {});
    return this.#opening;
  }

  /** The user reads, hears or watches from now on. */
  start() {
    if (this.#countedUntil !== undefined || this.#state.get().isRead) return;
    this.#countedUntil = performance.now();
    this.#savedAt = this.#countedUntil;
    this.#timers.every(tick, () => this.check());
  }

  /** A pause, another page on top, the app out of sight. */
  stop() {
    if (this.#countedUntil === undefined) return;
    this.check();
    this.#countedUntil = undefined;
    this.#timers.clear();
    void this.#keep();
  }

  /**
   * To be called when something else than time has changed that `isEnough` looks at, and by whoever knows that time
   * passes while the app is out of sight, where no timer runs.
   */
  check() {
    this.#count();
    if (this.#countedUntil !== undefined && this.#countedUntil - this.#savedAt >= longestUnsaved)
      void this.#save();
    const { isRead, isEarned } = this.#state.get();
    if (isRead || !(isEarned || this.#rules.isEnough(this.#milliseconds / 1000))) return;
    if (!isEarned) this.#state.set({ isEarned: true, isNew: true });
    if (this.#rules.medium === 'text' || currentAppState() !== 'active') void this.#complete();
  }

  /**
   * Stops and settles: the article is completed or its time kept. To be awaited before leaving, and called whenever the
   * page goes out of view; the visit may go on afterwards.
   */
  async finish(): Promise<void> {
    this.stop();
    await this.open();
    this.check();
    await this.#keep();
  }

  /** What the page after this one celebrates; nothing when the user simply goes back. */
  celebration(bookTitle: string, numberOfQuestions = 0): RootRoutes['ReadingCompletedScreen'] | undefined {
    const { gains } = this.#completion;
    const article = {
      bookId: String(this.#rules.articleId),
      bookTitle,
      numberOfQuestions,
      experienceGained: articlePoints,
      articleDailyDelta: gains.articleDailyDelta,
      articleDailyProgress: gains.articleDailyProgress,
    };
    if (this.#hasCompleted) {
      const { streakBefore, streakAfter } = gains;
      const showStreakAnimation = streakAfter > streakBefore;
      return { ...article, articleXPContext: 'just_read', showStreakAnimation, streakBefore, streakAfter };
    }
    const hasOpenQuestions = numberOfQuestions > 0 && !this.#hasAnsweredQuestions;
    if (this.#state.get().isRead && hasOpenQuestions) return { ...article, articleXPContext: 'already_read' };
    return undefined;
  }

  get #progressKey() {
    return progressKeys[this.#rules.medium] + this.#rules.articleId;
  }

  async #restore() {
    const { articleId } = this.#rules;
    const [isRead, hasAnsweredQuestions] = await Promise.all([
      LocalArticlesService.isArticleRead(articleId),
      LocalArticlesService.hasAnsweredQuestions(articleId),
    ]);
    this.#hasAnsweredQuestions = hasAnsweredQuestions;
    if (isRead) {
      this.#settle();
      return;
    }
    const seconds = Number.parseInt((await keyValueStore.get(this.#progressKey)) ?? '', 10);
    if (seconds > 0) this.#milliseconds += seconds * 1000;
  }

  #settle() {
    this.#timers.clear();
    this.#countedUntil = undefined;
    this.#state.set({ isRead: true, isEarned: true });
  }

  #count() {
    if (this.#countedUntil === undefined) return;
    // Unlike the time of day it can't be set, nor does it go on while the device sleeps.
    const now = performance.now();
    this.#milliseconds += now - this.#countedUntil;
    this.#countedUntil = now;
  }

  async #keep() {
    if (this.#state.get().isEarned && (await this.#complete())) return;
    await this.#save();
  }

  async #save() {
    this.#savedAt = performance.now();
    // Before the earlier seconds are known they would be overwritten.
    await this.open();
    if (this.#state.get().isRead || this.#completing || this.#belongsToNobody()) return;
    this.#count();
    const seconds = Math.floor(this.#milliseconds / 1000);
    if (seconds > 0) await keyValueStore.set(this.#progressKey, String(seconds)).catch(() => {});
  }

  /** Answers whether the article counts as read; who asks while it runs waits for the same run. */
  #complete(): Promise<boolean> {
    this.#completing ??= this.#runCompletion()
      .then(() => true)
      .catch((error) => {
        console.warn('[ArticleVisit] Not completed yet:', error);
        return false;
      })
      .finally(() => {
        this.#completing = undefined;
      });
    return this.#completing;
  }

  async #runCompletion() {
    await this.open();
    if (this.#state.get().isRead || this.#belongsToNobody()) return;
    this.#hasCompleted = await this.#completion.run(Math.floor(this.#milliseconds / 1000));
    for (const key of settledKeys[this.#rules.medium]) {
      await keyValueStore.remove(key + this.#rules.articleId).catch(() => {});
    }
    this.#settle();
  }

  /** The device was wiped for its next user. */
  #belongsToNobody() {
    return wipeCount() !== this.#wipesBefore;
  }
}
