/*
 * Drives NotificationService through a connection's life without a network or real waiting. A fake
 * socket class replaces the browser's, and each test fires its handlers by hand while a fake clock
 * moves the reconnect timer. How often the service connected is read from the number of sockets
 * created, and what it did with a message from the calls on a mocked badge.
 */
import { TestBed } from '@angular/core/testing';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ShareDataService } from '@app/core/service/share-data-service';
import { MessageBadge } from './message-badge';
import { NotificationService } from './notification-service';

class Socket {
  /**
   * disconnect compares readyState with WebSocket.OPEN, which is this field while the class is
   * stubbed in.
   */
  static readonly OPEN = 1;
  static all: Socket[] = [];
  readyState = 0;
  onopen?: () => void;
  onerror?: () => void;
  onclose?: () => void;
  onmessage?: (event: { data: string }) => void;
  readonly send = vi.fn();
  readonly close = vi.fn();

  constructor(readonly address: string) {
    Socket.all.push(this);
  }

  open(): void {
    // The state changes before the handler runs, as in a browser.
    this.readyState = Socket.OPEN;
    this.onopen?.();
  }
}

const badge = {
  load: vi.fn(),
  updateAuditActivityData: vi.fn(),
  updateTodoActivityData: vi.fn(),
  updateAuditData: vi.fn(),
};
let service: NotificationService;

beforeEach(() => {
  // The clock and the socket class must be replaced before connect, which creates a socket at
  // once.
  vi.useFakeTimers();
  vi.stubGlobal('WebSocket', Socket);
  Socket.all = [];
  // Without a token the reconnect timer would only set itself again and never open a socket.
  SystemParam.APP_TOKEN = 'token';
  TestBed.configureTestingModule({ providers: [{ provide: MessageBadge, useValue: badge }] });
  // The user name is there to show that the greeting leaves it out.
  const session = { owner: 12, user: 34, accessToken: 'token', userName: 'mei' };
  Object.assign(TestBed.inject(ShareDataService).userSession, session);
  service = TestBed.inject(NotificationService);
  service.connect();
});

afterEach(() => {
  // Takes the listener off the shared document and clears the timer, which has to happen while the
  // fake clock and socket class are still in place.
  service.disconnect();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('greets the server, and looks anew when told that something is new', () => {
  const [socket] = Socket.all;
  socket.open();
  // The session travels as JSON text inside the JSON message. The comparison is by text, so the
  // order of the keys matters.
  const data = '{"owner":12,"user":34,"accessToken":"token"}';
  expect(socket.send).toHaveBeenCalledExactlyOnceWith(JSON.stringify({ code: '0', data }));
  // The chat command must cause no reading, and the activity command must be recognised although
  // its code comes as text. One call of each method is therefore expected.
  for (const code of [TypeParam.COMMAND_NEW_CHAT_MESSAGE, `${TypeParam.COMMAND_NEW_ACTIVITY}`]) {
    socket.onmessage?.({ data: JSON.stringify({ code, data: '' }) });
  }
  socket.onmessage?.({ data: 'nonsense' });
  expect(badge.updateAuditActivityData).toHaveBeenCalledOnce();
  expect(badge.updateTodoActivityData).toHaveBeenCalledOnce();
});

it('tries again once, three seconds after the connection was lost', () => {
  const [socket] = Socket.all;
  // The first handler releases the socket and sets its handlers to null, so both are taken
  // beforehand to imitate a failure that fires both.
  const { onerror, onclose } = socket;
  onerror?.();
  onclose?.();
  vi.advanceTimersByTime(2999);
  expect(Socket.all).toHaveLength(1);
  vi.advanceTimersByTime(60_000);
  expect(Socket.all).toHaveLength(2);
});

it('reads what it missed when it is connected again, after a new sign-in too', () => {
  Socket.all[0].open();
  expect(badge.load).not.toHaveBeenCalled();
  // With no token the timer fires every three seconds, 20 times in this minute, without opening a
  // socket. Once the token is back, the next firing connects.
  SystemParam.APP_TOKEN = '';
  Socket.all[0].onclose?.();
  vi.advanceTimersByTime(60_000);
  expect(Socket.all).toHaveLength(1);
  SystemParam.APP_TOKEN = 'token';
  vi.advanceTimersByTime(3000);
  Socket.all[1].open();
  expect(badge.load).toHaveBeenCalledOnce();
});

it.each([
  ['connects anew after an hour in the background', 60, 2],
  ['keeps its connection while a photo is chosen', 0.5, 1],
])('%s', (_, minutes, connections) => {
  Socket.all[0].open();
  const hidden = vi.spyOn(document, 'hidden', 'get');
  // Hiding notes the time, and showing compares it with the limit of 60,000 ms: 60 minutes are
  // 3,600,000 ms and reconnect, half a minute is 30,000 ms and does not.
  for (const isHidden of [true, false]) {
    hidden.mockReturnValue(isHidden);
    document.dispatchEvent(new Event('visibilitychange'));
    vi.advanceTimersByTime(minutes * 60_000);
  }
  expect(Socket.all).toHaveLength(connections);
});

it.each(['open', 'connecting', 'lost'])('stays closed after a sign-out, when %s', (state) => {
  const [socket] = Socket.all;
  if (state === 'open') socket.open();
  const { onclose } = socket;
  if (state === 'lost') onclose?.();
  service.disconnect();
  // An open socket has sent the greeting and then the closing command; the others were never open
  // and send nothing.
  expect(socket.send).toHaveBeenCalledTimes(state === 'open' ? 2 : 0);
  expect(socket.close).toHaveBeenCalled();
  // In the lost state a reconnect was already scheduled, and this minute shows that disconnect
  // cancelled it.
  vi.advanceTimersByTime(60_000);
  expect(Socket.all).toHaveLength(1);
});
