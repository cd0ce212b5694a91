import { countryNames } from '@server/channel/countries';
import { translate } from '@server/channel/texts';

/** The words of a printed document, which is in English or in Chinese. */
export class Wording {
  private readonly lang: string;

  constructor(lang: string) {
    this.lang = lang.startsWith('zh') ? lang : 'en';
  }

  say(text: string): string {
    return translate(text, this.lang);
  }

  country(code: string): string {
    return countryNames(this.lang)(code);
  }

  /** "DD-MM-YYYY" */
  day(date: string): string {
    return date.slice(0, 10).split('-').reverse().join('-');
  }
}

export function nonEmpty(...texts: (string | false | undefined)[]): string[] {
  return texts.filter((text): text is string => !!text);
}
