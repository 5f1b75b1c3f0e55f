import type { Socket } from 'socket.io-client';

export type { Socket };

/**
 * Connects to a namespace of the server, and again after each interruption. After the server itself has ended or refused
 * the connection (`disconnect` with "io server disconnect", `connect_error` with `active` false) it stays closed.
 */
export async function openSocket(address: string, auth: Record<string, string>): Promise<Socket> {
  const { io } = await import('socket.io-client');
  return io(address, {
    auth,
    forceNew: true,
    transports: ['websocket', 'polling'],
    // Some networks let no web socket through; without this, polling would never be tried.
    tryAllTransports: true,
  });
}
