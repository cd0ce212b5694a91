import { Capacitor } from '@capacitor/core';

type Options = Record<string, unknown>;

/** Plays the native side of a phone's plugins. It has to be called before the first of them is used. */
export function playPhone(plugins: Record<string, Record<string, (options: Options) => unknown>>) {
  vi.stubGlobal('androidBridge', {});
  Object.assign(Capacitor, {
    PluginHeaders: Object.entries(plugins).map(([name, methods]) => ({
      name,
      methods: Object.keys(methods).map((method) => ({ name: method, rtype: 'promise' })),
    })),
    nativePromise: async (plugin: string, method: string, options: Options) =>
      plugins[plugin][method](options),
  });
}

/** What a plugin answers in place of a result. */
export function pluginError(code: string): Error {
  return Object.assign(new Error('A text in English'), { code });
}
