/*
 * Starts the app once its settings and the sign-in screen have loaded, or shows a failure screen
 * when either cannot be had. Both outcomes bootstrap with the same providers.
 */
import { provideZoneChangeDetection } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { provideTranslateLoader, provideTranslateService } from '@ngx-translate/core';
import { SystemParam } from '@app/core/entity/system-param';
import { DictionaryLoader } from '@app/core/service/language-service';
import { fetchInTime } from '@app/core/util/fetch-in-time';
import { AppRoot } from '@screens/app-root';
import { provideIonic } from '@screens/base/provide-ionic';
import { screens } from '@screens/registry';
import { StartFailure } from '@screens/start-failure';
// Puts the sign-in form into the app's first file, whose size the build limits.
import '@screens/auth/login/code';

const providers = [
  provideZoneChangeDetection({ eventCoalescing: true }),
  provideIonic({ hardwareBackButton: true, backButtonText: '' }),
  provideTranslateService({ loader: provideTranslateLoader(DictionaryLoader) }),
];

async function loadSettings(): Promise<void> {
  const settings = await fetchInTime('settings.json');
  // A reply such as 404 does not reject by itself, so it is turned into an error here.
  if (!settings.ok) throw new Error(`Bad response status: ${settings.status}`);
  // Overwrites the settings on the shared `SystemParam`, so this must finish before `AppRoot`
  // starts.
  Object.assign(SystemParam, await settings.json());
}

async function start(): Promise<void> {
  try {
    await Promise.all([loadSettings(), screens.LoginPage()]);
  } catch (error) {
    console.error(error);
    await bootstrapApplication(StartFailure, { providers });
    return;
  }
  // Stands outside the `try`, so an error in starting `AppRoot` does not bootstrap `StartFailure`
  // as well.
  await bootstrapApplication(AppRoot, { providers });
}

void start();
