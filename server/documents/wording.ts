import { format } from 'date-fns/format';
import { parseISO } from 'date-fns/parseISO';
import { countryNames } from '@server/channel/countries';
import { translate } from '@server/channel/texts';
import { Paper } from '@server/print/paper';

/** The words of a printed document, which is in English or in Chinese. */
export class Wording {
  private readonly lang: string;

  /** A paper that goes abroad names the countries of its addresses. */
  constructor(
    lang: string,
    private readonly isAbroad = false,
  ) {
    this.lang = lang.startsWith('zh') ? lang : 'en';
  }

  say(text: string): string {
    return translate(text, this.lang);
  }

  /** A state, for which a dictionary may have another text than for the button of that name. */
  state(text: string): string {
    const key = `${text} (state)`;
    const state = this.say(key);
    return state === key ? this.say(text) : state;
  }

  country(code?: string): string {
    return this.isAbroad && code ? countryNames(this.lang)(code) : '';
  }

  /** "DD-MM-YYYY", in Chinese "YYYY-MM-DD". Abroad, 03-04-2026 could be read as the 4th of March. */
  day(date: string): string {
    const day = date.slice(0, 10);
    if (this.lang !== 'en' || !day) return day;
    return format(parseISO(day), this.isAbroad ? 'd MMM yyyy' : 'dd-MM-yyyy');
  }

  /** The last row of a paper's totals. */
  total(curr: string, amount: number): [label: string, amount: number] {
    return [`${this.say('Total')} ${curr}`, amount];
  }

  /** The remarks of a paper that has no other than its document's own. */
  remarks(rmk: string): Paper['remarks'] {
    return rmk ? [[this.say('Remark'), rmk]] : [];
  }
}

export function nonEmpty(...texts: (string | false | undefined)[]): string[] {
  return texts.filter((text): text is string => !!text);
}
