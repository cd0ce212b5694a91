import type { AddressInfo } from 'node:net';
import { File as NodeFile } from 'node:buffer';
import { provideZoneChangeDetection, Type } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { SystemParam } from '@app/core/entity/system-param';
import { UserService } from '@app/crm/service/user-service';
import { AppDataService } from '@app/erp/service/app-data-service';
import { Dialogs } from '@screens/base/dialogs/dialogs';
import { provideIonic } from '@screens/base/provide-ionic';
import { Navigation } from '@screens/base/navigation/navigation';
import { ParamsOf } from '@screens/base/navigation/params';
import { presetOf } from '@screens/base/navigation/preset';
import { Screen, ScreenName, ScreenParams, screens } from '@screens/registry';
import { createServer } from '@server/channel/server';
import { PASSWORD } from '@server/demo/demo';
import { Store } from '@server/store/store';
import { openDemo } from '@server/testing/demo';
import { makeRepliesAwkward } from './awkward-replies';

/** A rendered screen that talks to the real server. */
export interface OpenedScreen<S> {
  screen: S;
  fixture: ComponentFixture<S>;
  /** The screen's current text. */
  text(): string;
  /** Waits for the screen's requests, and draws their outcome. */
  waitForReplies(): Promise<void>;
  /** The same screen with the same parameters, as a colleague has it open at the same time. */
  openBeside(): Promise<OpenedScreen<S>>;
  /** The forms posted to an action such as "prod/createProd" since the screen was opened. */
  posted(action: string): Record<string, string>[];
  /** Spies on the screen's navigation and dialogs. */
  navigation: Record<
    'push' | 'flip' | 'replace' | 'modal' | 'close' | 'closeModal' | 'backTo' | 'restart',
    ReturnType<typeof vi.fn>
  >;
  dialogs: Record<
    'alert' | 'alertError' | 'choose' | 'confirm' | 'prompt' | 'select' | 'showSuccess',
    ReturnType<typeof vi.fn>
  >;
  /** The server's records. */
  store: Store;
  /** The mails and text messages that the server has sent. */
  outbox: string[];
}

interface Options<P> {
  /** Who is signed in. */
  as?: string;
  /** The screen's parameters. */
  params?: P;
}

/** Without options nobody is signed in. The parameters can't be left out if the screen needs some. */
type OptionsFor<P> =
  Partial<P> extends P ? [options?: Options<P>] : [options: Options<P> & { params: P }];

// jsdom has no tabs.
vi.stubGlobal('open', () => null);

// jsdom has no layout and no IntersectionObserver. With this stub all rows stay rendered.
vi.stubGlobal(
  'IntersectionObserver',
  class {
    observe = vi.fn();
    disconnect = vi.fn();
  },
);

const { store, dispatcher, outbox, users } = openDemo();

/** Demo users at this file's server, through whom a test makes the records that it needs. */
export const demoUsers = users;

let started: Promise<Store> | undefined;
let pendingRequests = 0;
let requests: Parameters<typeof fetch>[] = [];

/** Counts the requests on their way, since nothing else tells when a screen has its answers. */
function countRequests(): void {
  const { fetch } = globalThis;
  globalThis.fetch = async (...request) => {
    pendingRequests++;
    requests.push(request);
    try {
      return await fetch(...request);
    } finally {
      // Leaves time for the reply to be read and for a following request to start.
      setTimeout(() => pendingRequests--, 5);
    }
  };
}

/** Node's fetch can't send jsdom's FormData and File, so they are replaced with Node's. */
async function useNodeForms(): Promise<void> {
  const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
  const form = await new Response('', { headers }).formData();
  Object.assign(globalThis, { FormData: form.constructor, File: NodeFile });
}

async function waitForRequests(): Promise<void> {
  do await new Promise((resolve) => setTimeout(resolve, 1));
  while (pendingRequests);
}

/** The server of this test file, with the demo companies in memory. */
export function startServer(): Promise<Store> {
  started ??= (async () => {
    const { APP_ID: appId, APP_SECRET: appSecret } = SystemParam;
    const server = await createServer({
      dispatcher,
      appId,
      appSecret,
    });
    // With "localhost", a free port of one address could be somebody else's on the other.
    await server.listen({ port: 0, host: '127.0.0.1' });
    const { port } = server.server.address() as AddressInfo;
    makeRepliesAwkward();
    countRequests();
    await useNodeForms();
    const address = `http://127.0.0.1:${port}/`;
    Object.assign(SystemParam, {
      APP_ACTION: address,
      APP_ACTION_CN: address,
      APP_ACTION_SG: address,
      APP_DEF_LANG: 'en',
    });
    return store;
  })();
  return started;
}

/** Signs a demo user in. */
export async function signIn(userName: string): Promise<void> {
  const account = { userName, password: PASSWORD };
  const { ok, data, message } = await TestBed.inject(UserService).login(account);
  if (!ok) throw new Error(message);
  await TestBed.inject(AppDataService).initAppData(data);
}

/** Opens a screen, with spies for its navigation and dialogs. `confirm` answers yes. */
export function open<S>(
  type: Type<S>,
  ...[options]: OptionsFor<ParamsOf<S>>
): Promise<OpenedScreen<S>> {
  return render(type, options);
}

/** Opens a screen by its name, with the fields that the name presets. */
export async function openNamed<N extends ScreenName>(
  name: N,
  ...[options]: OptionsFor<ScreenParams<N>>
): Promise<OpenedScreen<Screen<N>>> {
  const load = screens[name];
  const params = { ...presetOf(load), ...options?.params };
  return render((await load()) as Type<Screen<N>>, { ...options, params });
}

async function render<S>(type: Type<S>, options: Options<object> = {}): Promise<OpenedScreen<S>> {
  await startServer();
  const navigation = {
    push: vi.fn(),
    flip: vi.fn(),
    replace: vi.fn(),
    modal: vi.fn(),
    close: vi.fn(),
    closeModal: vi.fn(),
    backTo: vi.fn(),
    restart: vi.fn(),
  };
  const dialogs = {
    alert: vi.fn(),
    alertError: vi.fn(),
    confirm: vi.fn(() => Promise.resolve(true)),
    showSuccess: vi.fn(),
    choose: vi.fn(),
    prompt: vi.fn(),
    select: vi.fn(),
    wait: <T>(work: Promise<T>) => work,
  };
  TestBed.resetTestingModule().configureTestingModule({
    providers: [
      provideZoneChangeDetection(),
      provideIonic(),
      provideTranslateService(),
      { provide: Navigation, useValue: { ...navigation, root: navigation } },
      { provide: Dialogs, useValue: dialogs },
    ],
  });
  if (options.as) await signIn(options.as);
  requests = [];
  return create(type, options.params, { navigation, dialogs });
}

async function create<S>(
  type: Type<S>,
  params: object | undefined,
  spies: Pick<OpenedScreen<S>, 'navigation' | 'dialogs'>,
): Promise<OpenedScreen<S>> {
  const fixture = TestBed.createComponent(type);
  const screen = fixture.componentInstance;
  Object.assign(screen as object, params);
  const waitForReplies = async () => {
    // What an answer brings to the screen can have questions of its own.
    do {
      fixture.detectChanges();
      await waitForRequests();
      fixture.detectChanges();
      // The choices of what has just been rendered start to load a tick later.
      await Promise.resolve();
    } while (pendingRequests);
  };
  fixture.detectChanges();
  const page = screen as { ionViewWillEnter?(): void; ionViewDidEnter?(): void };
  page.ionViewWillEnter?.();
  page.ionViewDidEnter?.();
  await waitForReplies();
  const text = () => textOf(fixture.nativeElement as HTMLElement);
  const openBeside = () => create(type, params, spies);
  return { screen, fixture, text, waitForReplies, openBeside, posted, ...spies, store, outbox };
}

function posted(action: string): Record<string, string>[] {
  return requests
    .filter(([url]) => String(url).includes(`/${action}.action`))
    .map(([, init]) => Object.fromEntries(new URLSearchParams(String(init?.body))));
}

/** The text of an element, with a space between its text nodes. */
export function textOf(element: Element): string {
  // Ionic's elements hide their texts from `childNodes`, but not from a walk.
  const texts = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
  let words = '';
  while (texts.nextNode()) words += ` ${texts.currentNode.nodeValue}`;
  return words.replace(/\s+/g, ' ').trim();
}
