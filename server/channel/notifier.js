import { TypeParam } from '@app/core/entity/type-param';
/** Keeps the sockets of the open apps, and tells them what concerns their users. */
export class Notifier {
  sessions;
  sockets = new Map();
  constructor(sessions) {
    this.sessions = sessions;
  }
  /** A socket belongs to nobody until it greets with a session's token. */
  welcome(socket) {
    socket.on('message', (message) => this.read(socket, String(message)));
    socket.on('close', () => this.sockets.delete(socket));
    socket.on('error', () => socket.close());
  }
  push(users, command) {
    const message = JSON.stringify({ code: command, data: '' });
    for (const [socket, user] of this.sockets) if (users.includes(user)) socket.send(message);
  }
  read(socket, message) {
    try {
      const { code, data } = JSON.parse(message);
      if (Number(code) === TypeParam.COMMAND_CLOSE) return socket.close();
      const { accessToken } = JSON.parse(data);
      this.sockets.set(socket, this.sessions.find(accessToken).user);
    } catch {
      socket.close();
    }
  }
}
