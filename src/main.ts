import { provideZoneChangeDetection } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { provideTranslateLoader, provideTranslateService } from '@ngx-translate/core';
import { SystemParam } from '@app/core/entity/system-param';
import { DictionaryLoader } from '@app/core/service/language-service';
import { AppRoot } from '@screens/app-root';
import { loginScreen } from '@screens/base/navigation/login-screen';
import { provideIonic } from '@screens/base/provide-ionic';
import { screens } from '@screens/registry';

async function start(): Promise<void> {
  const settings = await fetch('settings.json');
  Object.assign(SystemParam, await settings.json());
  // Fetches the sign-in screen's code while the app starts.
  void screens[loginScreen()]();
  await bootstrapApplication(AppRoot, {
    providers: [
      provideZoneChangeDetection({ eventCoalescing: true }),
      provideIonic({ hardwareBackButton: true, backButtonText: '' }),
      provideTranslateService({ loader: provideTranslateLoader(DictionaryLoader) }),
    ],
  });
}

void start();
