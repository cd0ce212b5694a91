import type { WebSocket } from 'ws';
import { TypeParam } from '@app/core/entity/type-param';
import { UserSession } from '@app/core/entity/user-session';
import { Sessions } from './session';

/** In ms. For so long a socket may stay open without a session. */
const LONGEST_SILENCE = 60_000;

/** Holds the sockets of the open apps, and pushes commands to them by user. */
export class Notifier {
  private readonly sockets = new Map<WebSocket, UserSession>();

  constructor(private readonly sessions: Sessions) {
    sessions.on('close', (token) => {
      for (const [socket, { accessToken }] of this.sockets) {
        if (accessToken === token) socket.close();
      }
    });
  }

  /** A socket receives nothing until it has sent a valid session token. */
  accept(socket: WebSocket): void {
    const patience = setTimeout(() => {
      if (!this.sockets.has(socket)) socket.terminate();
    }, LONGEST_SILENCE);
    socket.on('message', (message) => this.read(socket, String(message)));
    socket.on('close', () => {
      clearTimeout(patience);
      this.sockets.delete(socket);
    });
    socket.on('error', () => socket.close());
  }

  push(users: number[], command: number): void {
    const message = JSON.stringify({ code: command, data: '' });
    for (const [socket, { user, accessToken }] of this.sockets) {
      if (users.includes(user) && !this.sessions.closeIfEnded(accessToken)) socket.send(message);
    }
  }

  private read(socket: WebSocket, message: string): void {
    try {
      const { code, data } = JSON.parse(message) as { code: unknown; data: string };
      if (Number(code) === TypeParam.COMMAND_CLOSE) return socket.close();
      const { accessToken } = JSON.parse(data) as UserSession;
      this.sockets.set(socket, this.sessions.find(accessToken));
    } catch {
      socket.close();
    }
  }
}
