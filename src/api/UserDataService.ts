import type * as Body from '@contract/userData';
import { isNetworkErrorLike } from '@/lib/failures';
import { createLock, type Lock } from '@/lib/fifoLock';
import { identity } from '@/platform/identity/identity';
import { type OwedUpload, owedUploads } from './owedUploads';
import { createRestClient } from './restClient';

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

/** Whoever signed in while a change waited must not get it. */
async function sendAs({ owner, path, method, body }: OwedUpload): Promise<unknown> {
  if (identity.currentUser()?.uid !== owner) throw tokenMissing();
  return makeRequest(`/user-data${path}`, { method, body });
}

/** To be called in the queue of its kind. What the backend refuses it would refuse again. */
async function sendOwed(owner: string, kind: string) {
  for (const upload of await owedUploads.of(owner, kind)) {
    await sendAs(upload).catch((error) => {
      if (isNetworkErrorLike(error) || identity.currentUser()?.uid !== owner) throw error;
    });
    await owedUploads.remove(upload);
  }
}

function signedInUser() {
  const owner = identity.currentUser()?.uid;
  if (!owner) throw tokenMissing();
  return owner;
}

/**
 * Changes of one kind go out one after the other, or an older value could arrive last and stay. What finds no
 * connection waits on the device.
 */
async function send(
  kind: string,
  { method, body }: Pick<OwedUpload, 'method' | 'body'>,
  id?: number,
): Promise<unknown> {
  const owner = signedInUser();
  const upload = { owner, kind, path: id === undefined ? kind : `${kind}/${id}`, method, body };
  return queueOf(kind)(async () => {
    try {
      await sendOwed(owner, kind);
      return await sendAs(upload);
    } catch (error) {
      if (isNetworkErrorLike(error) && identity.currentUser()?.uid === owner) await owedUploads.add(upload);
      throw error;
    }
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

/** Copies changes of the user's data to the backend. The stores decide when, and wait for none. */
export const UserDataService = {
  /** Sends what had no connection, and waits for what is on its way. Fails when there still is none. */
  async catchUp() {
    const owner = signedInUser();
    const kinds = new Set([...queues.keys(), ...(await owedUploads.of(owner)).map(({ kind }) => kind)]);
    await Promise.all([...kinds].map((kind) => queueOf(kind)(() => sendOwed(owner, kind))));
  },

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
