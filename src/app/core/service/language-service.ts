import { inject, Injectable } from '@angular/core';
import { TranslateLoader, TranslateService, TranslationObject } from '@ngx-translate/core';
import { firstValueFrom, from, Observable } from 'rxjs';

/** The available languages, by the start of their code, each with its name in that language. */
export const LANGUAGES = {
  en: 'English',
  zh: '中文',
  hi: 'हिंदी',
  gu: 'ગુજરાતી',
  mr: 'मराठी',
  ta: 'தமிழ்',
};

export type Language = keyof typeof LANGUAGES;

/** The server's code of each language. */
export const LANGUAGE_CODES: Record<Language, string> = {
  zh: 'zh_CN',
  en: 'en_SG',
  hi: 'hi_IN',
  gu: 'gu',
  mr: 'mr',
  ta: 'ta',
};

/** "zh_CN" reads the Chinese dictionary; a language without one reads English. */
export function dictionaryOf(lang: string): Language {
  const names = Object.keys(LANGUAGES) as Language[];
  return names.find((name) => lang.startsWith(name)) ?? 'en';
}

/** Dictionaries are assets: one file a language, fetched when first used. */
export class DictionaryLoader extends TranslateLoader {
  getTranslation(lang: string): Observable<TranslationObject> {
    return from(
      fetch(`i18n/${lang}.json`).then((file) => file.json() as Promise<TranslationObject>),
    );
  }
}

/** Switches the app's language and translates texts. */
@Injectable({ providedIn: 'root' })
export class LanguageService {
  private readonly translate = inject(TranslateService);

  /** Resolves when the dictionary has loaded or has failed to load. */
  async use(lang: string): Promise<void> {
    const name = dictionaryOf(lang);
    document.documentElement.lang = name;
    await firstValueFrom(this.translate.use(name)).catch(() => undefined);
  }

  text(key: string, values?: Record<string, string | number>): string {
    return key && (this.translate.instant(key, values) as string);
  }
}
