import type * as Body from '@contract/userData';
import { createLock, type Lock } from '@/lib/fifoLock';
import { identity } from '@/platform/identity/identity';
import { createRestClient, type RestRequest } from './restClient';

const tokenMissing = () => new Error('No se pudo obtener el token de autenticación');

/** Nobody uses what comes back, so an empty or unreadable body is as good as any. */
function read(text: string): unknown {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
}

const makeRequest = createRestClient({
  tokenMissing,
  failure: ({ status, statusText }) =>
    new Error(status === 401 ? 'Token inválido' : `Error ${status}: ${statusText}`),
  read,
  // One that hangs holds up the later ones of its kind.
  timeLimit: 10_000,
});

const queues = new Map<string, Lock>();

function queueOf(path: string): Lock {
  const queue = queues.get(path) ?? createLock();
  queues.set(path, queue);
  return queue;
}

/** Changes of one kind go out one after the other, or an older value could arrive last and stay. */
async function send(path: string, request: RestRequest, id?: number): Promise<unknown> {
  const owner = identity.currentUser()?.uid;
  if (!owner) throw tokenMissing();
  return queueOf(path)(async () => {
    // Whoever signed in while this change waited must not get it.
    if (identity.currentUser()?.uid !== owner) throw tokenMissing();
    return makeRequest(`/user-data${path}${id === undefined ? '' : `/${id}`}`, request);
  });
}

const write =
  <Data extends object>(method: 'POST' | 'PUT', path: string) =>
  (body: Data) =>
    send(path, { method, body });

const removal = (path: string) => async (id: number) => {
  if (!Number.isSafeInteger(id) || id < 0) throw new Error(`Not an id: ${id}`);
  return send(path, { method: 'DELETE' }, id);
};

/** Copies changes of the user's data to the backend. The stores decide when, and drop what fails. */
export const UserDataService = {
  updateProfileName: write<Body.ProfileName>('PUT', '/profile/name'),
  updateProfileAvatar: write<Body.ProfileAvatar>('PUT', '/profile/avatar'),
  setQuestionsAnswered: write<Body.AnsweredQuestions>('POST', '/questions/answered'),
  addBookmark: write<Body.Bookmark>('POST', '/bookmarks'),
  removeBookmark: removal('/bookmarks'),
  addCollectionBookmark: write<Body.CollectionBookmark>('POST', '/collection-bookmarks'),
  removeCollectionBookmark: removal('/collection-bookmarks'),
  createDailyMission: write<Body.DailyMission>('POST', '/daily-missions'),
  upsertDailyReading: write<Body.DailyReading>('POST', '/daily-reading'),
  createEventExperience: write<Body.EventExperience>('POST', '/event-experience'),
  createEventRedemption: write<Body.EventRedemption>('POST', '/event-redemptions'),
  upsertUserExperience: write<Body.Experience>('PUT', '/experience'),
  createExperienceTransaction: write<Body.ExperienceTransaction>('POST', '/experience-transactions'),
  addFavoriteCategory: write<Body.FavoriteCategory>('POST', '/favorite-categories'),
  removeFavoriteCategory: removal('/favorite-categories'),
  upsertNotificationPrefs: write<Body.NotificationPrefs>('PUT', '/notification-prefs'),
  upsertPowerups: write<Body.Powerups>('PUT', '/powerups'),
  createOrUpsertReadArticle: write<Body.ReadArticle>('POST', '/read-articles'),
  createUserShowcase: write<Body.Showcase>('POST', '/showcases'),
  addStreakDay: write<Body.StreakDay>('POST', '/streak-days'),
  markNewsAsRead: write<Body.ReadNews>('POST', '/read-news'),
  recordRouletteSpin: write<Body.RouletteSpin>('POST', '/roulette-spin'),
};
