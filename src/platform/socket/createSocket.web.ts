import type { CreateSocket } from './createSocket.types';

/** A browser's sockets take no headers. The server answers with the first of these only. */
export const createSocket: CreateSocket = (address, { token, deviceId }) =>
  new WebSocket(address, ['app.v1', `bearer.${token}`, `device.${deviceId}`]);
