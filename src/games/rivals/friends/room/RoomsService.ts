import type { JoinedRoom, JoiningPlayer, NewRoom, Room } from '@contract/rooms';
import { createRestClient } from '@/api/restClient';
import { type Asked, withLanguage } from '@/content/clients/requests';
import { makeAuthenticatedRequest } from '@/session/authenticatedRequest';

export type RoomWish = Asked<NewRoom>;

const makeRequest = createRestClient({
  tokenMissing: () => Object.assign(new Error('AuthTokenMissing'), { status: 401, code: 'AuthTokenMissing' }),
  failure: ({ status, statusText, text }) =>
    Object.assign(new Error(`HTTP ${status} ${statusText}`), { status, data: text }),
  read: (text) => (text ? JSON.parse(text) : undefined),
});

/** Rooms for two friends. What happens in them goes over the socket. */
export const RoomsService = {
  createRoom: (wish: RoomWish) =>
    makeAuthenticatedRequest(() =>
      makeRequest<Room>('/user-rooms/create', { method: 'POST', body: withLanguage(wish) }),
    ),
  joinRoom: (player: Asked<JoiningPlayer>) =>
    makeAuthenticatedRequest(() =>
      makeRequest<JoinedRoom>('/user-rooms/join', { method: 'POST', body: withLanguage(player) }),
    ),
  deleteRoom: (roomId: Room['roomId']) =>
    makeAuthenticatedRequest(() =>
      makeRequest<void>(`/user-rooms/${encodeURIComponent(roomId)}`, { method: 'DELETE' }),
    ),
};
