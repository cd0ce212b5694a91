import { __decorate } from 'tslib';
import { inject, Injectable } from '@angular/core';
import { TranslateLoader, TranslateService } from '@ngx-translate/core';
import { firstValueFrom, from } from 'rxjs';
/** The dictionaries there are, by the start of a language code, with the name each gives itself. */
export const LANGUAGES = {
  en: 'English',
  zh: '中文',
  hi: 'हिंदी',
  gu: 'ગુજરાતી',
  mr: 'मराठी',
  ta: 'தமிழ்',
};
/** "zh_CN" reads the Chinese dictionary; a language without one reads English. */
export function dictionaryOf(lang) {
  const names = Object.keys(LANGUAGES);
  return names.find((name) => lang.startsWith(name)) ?? 'en';
}
/** Dictionaries are assets: one file a language, fetched when first used. */
export class DictionaryLoader extends TranslateLoader {
  getTranslation(lang) {
    return from(fetch(`i18n/${lang}.json`).then((file) => file.json()));
  }
}
/** The language in which the app speaks; a text is translated where it is shown. */
let LanguageService = class LanguageService {
  translate = inject(TranslateService);
  /** Resolves when the dictionary is there, or can't be had. */
  async use(lang) {
    const name = dictionaryOf(lang);
    document.documentElement.lang = name;
    await firstValueFrom(this.translate.use(name)).catch(() => undefined);
  }
  text(key, values) {
    return key && this.translate.instant(key, values);
  }
};
LanguageService = __decorate([Injectable({ providedIn: 'root' })], LanguageService);
export { LanguageService };
