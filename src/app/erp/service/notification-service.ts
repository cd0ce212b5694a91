import { inject, Injectable, NgZone } from '@angular/core';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ShareDataService } from '@app/core/service/share-data-service';
import { processActionResult } from '@app/core/util/envelope';
import { MessageBadge } from './message-badge';

const RECONNECT_DELAY = 3000;

/** In ms. After a longer time in the background, a phone may have lost the socket without noticing. */
const LONGEST_SLEEP = 60_000;

/** The commands that announce a change in the user's to-dos or approvals. */
const ACTIVITY_COMMANDS: number[] = [
  TypeParam.COMMAND_NEW_ACTIVITY,
  TypeParam.COMMAND_NEW_ACTIVITY_AUDIT,
  TypeParam.COMMAND_NEW_ACTIVITY_AUDIT_STAFF,
];

/** The socket over which the server tells a signed-in user that there is something new. */
@Injectable({ providedIn: 'root' })
export class NotificationService {
  private readonly shareDataService = inject(ShareDataService);
  private readonly badge = inject(MessageBadge);
  private readonly zone = inject(NgZone);
  private socket?: WebSocket;
  private timer?: ReturnType<typeof setTimeout>;
  private hiddenSince = 0;

  connect(isAgain = false): void {
    if (!SystemParam.APP_WEBSOCKET_ON) return;
    this.release();
    const socket = new WebSocket(socketUrl());
    socket.onopen = () => {
      this.sendUserData();
      if (isAgain) this.zone.run(() => this.readMissed());
    };
    // The handlers run outside Angular's zone, where their changes would not be drawn.
    socket.onmessage = ({ data }) => this.zone.run(() => this.processMessage(String(data)));
    socket.onerror = socket.onclose = () => this.reconnect();
    this.socket = socket;
    document.addEventListener('visibilitychange', this.reconnectAfterSleep);
  }

  /** Closes the socket for good. */
  disconnect(): void {
    document.removeEventListener('visibilitychange', this.reconnectAfterSleep);
    if (this.socket?.readyState === WebSocket.OPEN) this.sendCloseData();
    this.release();
  }

  processMessage(text: string): void {
    if (!ACTIVITY_COMMANDS.includes(commandOf(text))) return;
    void this.badge.updateAuditActivityData();
    void this.badge.updateTodoActivityData();
    void this.badge.updateAuditData();
  }

  private readonly reconnectAfterSleep = (): void => {
    if (document.hidden) this.hiddenSince = Date.now();
    else if (SystemParam.APP_TOKEN && Date.now() - this.hiddenSince > LONGEST_SLEEP)
      this.connect(true);
  };

  /** Nobody announces again what came while the socket was cut. */
  private readMissed(): void {
    void this.badge.load();
    void this.badge.updateAuditData();
  }

  private sendUserData(): void {
    this.send('0');
  }

  private sendCloseData(): void {
    this.send(TypeParam.COMMAND_CLOSE);
  }

  private send(code: number | string): void {
    const { owner, user, accessToken } = this.shareDataService.userSession;
    const data = JSON.stringify({ owner, user, accessToken });
    this.socket?.send(JSON.stringify({ code, data }));
  }

  /** Schedules one new attempt, although a failure fires both `error` and `close`. */
  private reconnect(): void {
    this.release();
    this.timer = setTimeout(() => {
      // Without a token the session has ended, and the user may sign in again.
      if (SystemParam.APP_TOKEN) this.connect(true);
      else this.reconnect();
    }, RECONNECT_DELAY);
  }

  private release(): void {
    clearTimeout(this.timer);
    if (!this.socket) return;
    this.socket.onopen = this.socket.onmessage = this.socket.onerror = this.socket.onclose = null;
    this.socket.close();
    this.socket = undefined;
  }
}

/** The setting may name a path on the server that the app came from. */
function socketUrl(): string {
  const url = new URL(SystemParam.APP_WEBSOCKET_NOTIFICATION_ACTION, document.baseURI);
  return url.href.replace(/^http/, 'ws');
}

function commandOf(text: string): number {
  try {
    return processActionResult(text).code;
  } catch {
    return NaN;
  }
}
