/*
 * Lets a browser page run as if inside an Android app. A call from the page travels as JSON to
 * `callNative`, is looked up in `plugins` by plugin and method name, and goes back through
 * `Capacitor.fromNative` with the callback's id. `install` has to run before the page loads,
 * because an init script takes effect only on documents opened after it.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { BrowserContext } from 'playwright-core';

const BRIDGE = '@capacitor/android/capacitor/src/main/assets/native-bridge.js';

type Options = Record<string, string>;
type Plugins = Record<string, Record<string, (options: Options) => unknown>>;

/** The native side of an Android phone, behind Capacitor's own bridge script. */
export class NativeSide {
  /** While false, requests stay unanswered. */
  isOnline = true;
  /**
   * Both stores live in this object and not in the page, so their contents outlast a reload.
   */
  readonly preferences = new Map<string, string>();
  readonly secrets = new Map<string, string>();

  private readonly plugins: Plugins = {
    CapacitorHttp: { request: (request) => this.send(request) },
    Preferences: {
      get: ({ key }) => ({ value: this.preferences.get(key) }),
      set: ({ key, value }) => void this.preferences.set(key, value),
      remove: ({ key }) => void this.preferences.delete(key),
    },
    SecureStorage: {
      internalGetItem: ({ prefixedKey }) => ({ data: this.secrets.get(prefixedKey) }),
      internalSetItem: ({ prefixedKey, data }) => void this.secrets.set(prefixedKey, data),
    },
    SplashScreen: { hide: () => undefined },
    StatusBar: { setStyle: () => undefined },
  };

  async install(context: BrowserContext): Promise<void> {
    await context.exposeFunction('callNative', async (message: string) => {
      const { callbackId, pluginId, methodName, options } = JSON.parse(message);
      // The `await` lets a handler return either a value or a promise.
      return { callbackId, success: true, data: await this.plugins[pluginId][methodName](options) };
    });
    // Derived from `plugins`, so a method added there is announced to the page without a second
    // list.
    const headers = Object.entries(this.plugins).map(([name, methods]) => ({
      name,
      methods: Object.keys(methods).map((name) => ({ name, rtype: 'promise' })),
    }));
    // Capacitor's script comes last, as it has to find these globals when it starts.
    await context.addInitScript(`
      window.WEBVIEW_SERVER_URL = location.origin;
      window.Capacitor = { Plugins: {}, PluginHeaders: ${JSON.stringify(headers)} };
      window.CapacitorHttpAndroidInterface = { isEnabled: () => true };
      window.androidBridge = { postMessage: (call) => callNative(call).then(Capacitor.fromNative) };
      ${readFileSync(createRequire(import.meta.url).resolve(BRIDGE), 'utf8')}
    `);
  }

  private async send({ url, method, data }: Options) {
    // This promise doesn't settle. The flag is read when a request arrives, so turning it on later
    // lets new requests through but doesn't release one that already hangs.
    if (!this.isOnline) await new Promise(() => undefined);
    const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
    // Runs in Node and not in the page, so the browser's cross-origin rules don't apply, as with a
    // native request.
    const response = await fetch(url, { method, headers, body: data });
    return { url, status: response.status, headers: {}, data: await response.text() };
  }
}
