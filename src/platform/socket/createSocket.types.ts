/** Who opens a socket, and from where. It never stands in an address, which others log. */
export interface SocketCredentials {
  token: string;
  deviceId: string;
}

export type CreateSocket = (address: string, credentials: SocketCredentials) => WebSocket;
