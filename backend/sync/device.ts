import type { FastifyReply, FastifyRequest } from 'fastify';
import type { UserStore } from '../userData/store';

/** What a device calls itself; one whose secure storage fails has no name of its own. */
export function deviceOf({ headers }: Pick<FastifyRequest, 'headers'>): string | undefined {
  const name = headers['x-device-id']?.toString();
  return name === 'unknown-device' ? undefined : name;
}

/** Whether the user's account has gone to another device. */
export function isElsewhere(store: UserStore, request: FastifyRequest): boolean {
  const holder = store.read(request.uid).account?.device;
  const device = deviceOf(request);
  return holder !== undefined && device !== undefined && holder !== device;
}

/**
 * An account is on one device at a time: another one is told that it was signed out, and forgets the user's data.
 * That must never happen to a device only because it can't say which one it is.
 */
export const holdToOneDevice = (store: UserStore) => async (request: FastifyRequest, reply: FastifyReply) => {
  if (!isElsewhere(store, request)) return;
  return reply.code(460).send({ error: 'SESSION_DEVICE_MISMATCH' });
};
