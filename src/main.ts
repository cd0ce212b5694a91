import { provideZoneChangeDetection } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateLoader, provideTranslateService } from '@ngx-translate/core';
import { SystemParam } from '@app/core/entity/system-param';
import { DictionaryLoader } from '@app/core/service/language-service';
import { AppRoot } from '@screens/app-root';

async function start(): Promise<void> {
  const settings = await fetch('settings.json');
  Object.assign(SystemParam, await settings.json());
  await bootstrapApplication(AppRoot, {
    providers: [
      provideZoneChangeDetection({ eventCoalescing: true }),
      provideIonicAngular({ hardwareBackButton: true, backButtonText: '' }),
      provideTranslateService({ loader: provideTranslateLoader(DictionaryLoader) }),
    ],
  });
}

void start();
