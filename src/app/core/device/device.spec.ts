import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { playPhone, pluginError } from '@testing/phone';
import { AppBadge } from './app-badge';
import { CredentialStore } from './credential-store';
import { FileOpener } from './file-opener';
import { Notifications } from './notifications';
import { Place } from './place';
import { Position } from './position';

const native = {
  checkPermissions: vi.fn(),
  requestPermissions: vi.fn(),
  schedule: vi.fn(),
  setBadge: vi.fn(),
  openDocument: vi.fn(),
};

playPhone({
  LocalNotifications: {
    checkPermissions: native.checkPermissions,
    requestPermissions: native.requestPermissions,
    cancel: () => undefined,
    schedule: native.schedule,
  },
  Badge: { checkPermissions: native.checkPermissions, set: native.setBadge },
  Filesystem: { writeFile: () => ({ uri: 'file:///cache/order.pdf' }) },
  FileViewer: { openDocumentFromLocalPath: native.openDocument },
  SecureStorage: {
    // Fails on every read, as a phone does that has lost the key to its store.
    internalGetItem: () => {
      throw pluginError('osError');
    },
  },
});

beforeEach(() => {
  // The mocks are reset rather than replaced, because the played plugins keep hold of these same
  // functions.
  Object.values(native).forEach((method) => method.mockReset());
  let display = 'prompt';
  native.checkPermissions.mockImplementation(() => ({ display }));
  // The assignment changes what `checkPermissions` says from then on: "prompt" before the request,
  // "denied" after it.
  native.requestPermissions.mockImplementation(() => ({ display: (display = 'denied') }));
});

it('asks once whether it may notify, and then leaves who refused alone', async () => {
  const notifications = TestBed.inject(Notifications);
  await notifications.remind(1, 'Two things to do', 2);
  // The first reminder has used up the request and got "denied", so neither the badge nor the
  // second reminder may ask again.
  await TestBed.inject(AppBadge).set(2);
  await notifications.remind(1, 'Three things to do', 3);
  expect(native.requestPermissions).toHaveBeenCalledOnce();
  expect(native.schedule).not.toHaveBeenCalled();
  expect(native.setBadge).not.toHaveBeenCalled();
});

it('asks once for two numbers that come at the same time, and shows the later one', async () => {
  const late = (display: string) => new Promise((resolve) => setTimeout(resolve, 20, { display }));
  // Only the first check is slow; the second falls back to the immediate "prompt". Both calls thus
  // find the question open while neither has an answer.
  native.checkPermissions.mockReturnValueOnce(late('prompt'));
  native.requestPermissions.mockReturnValue(late('granted'));
  const badge = TestBed.inject(AppBadge);
  await Promise.all([badge.set(8), badge.set(9)]);
  expect(native.requestPermissions).toHaveBeenCalledOnce();
  // Each call stores its number before it first waits, so 9 has replaced 8 by the time the
  // permission is granted.
  expect(native.setBadge).toHaveBeenLastCalledWith({ count: 9 });
});

it('reminds at about the same time, for which Android needs no further permission', async () => {
  native.checkPermissions.mockReturnValue({ display: 'granted' });
  await TestBed.inject(Notifications).remind(1, 'Two things to do', 2);
  const reminder = expect.objectContaining({ id: 1, badge: 2, isExactNotification: false });
  expect(native.schedule).toHaveBeenCalledExactlyOnceWith({ notifications: [reminder] });
});

it('says that no app opens a PDF', async () => {
  // Only the members that `open` reads from a successful reply are given, hence the cast.
  const reply = { ok: true, blob: async () => new Blob(['%PDF']) } as Response;
  vi.spyOn(globalThis, 'fetch').mockResolvedValue(reply);
  native.openDocument.mockImplementation(() => {
    // `FileOpener` turns this one code into a refusal with a message; an error with another code
    // would be thrown on.
    throw pluginError('OS-PLUG-FLVW-0010');
  });
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const opened = await TestBed.inject(FileOpener).open('order', 'order.pdf');
  expect(opened.message).toBe('This phone has no app that opens a PDF');
});

it('does without a password that the phone can not read any more', async () => {
  // `get` catches the plugin's error and logs it, so the caller sees the same as for a password
  // that was never kept.
  await expect(TestBed.inject(CredentialStore).get('password')).resolves.toBeUndefined();
});

it('waits five seconds for the place, and then does without', async () => {
  vi.useFakeTimers();
  // Registered at once, so that the real clock returns even if the test fails.
  onTestFinished(() => void vi.useRealTimers());
  // This promise never settles, so only the time limit can end the search.
  vi.spyOn(Position.prototype, 'current').mockReturnValue(new Promise(() => undefined));
  const place = TestBed.runInInjectionContext(() => new Place());
  void place.locate();
  // The search has to begin before the clock is moved, or its five seconds would not have started.
  // It is awaited only afterwards, as the faked time does not pass by itself.
  const found = place.find();
  await vi.advanceTimersByTimeAsync(5000);
  expect(await found).toBe('');
});
