/** What stays of a remark's formatting. */
const KEPT = /^(b|strong|i|em|u|s|strike|del|br|p|ul|ol|li)$/i;
/** What stands on lines of its own, as a paragraph does. */
const PARAGRAPH = /^(div|h\d|pre|blockquote|t[dhr])$/i;
/** What no page shows. */
const UNSEEN = /<!--[^]*?-->|<(script|style)\b[^]*?<\/\1\s*>/gi;
/** A tag, or else a "<" that the user typed, as in "<ann@mail.example>". */
const TAG = /<(\/?)([a-z][\w-]*(?::\w+)?)(?=[\s/>])(?:"[^"]*"|'[^']*'|[^'"<>])*>|</gi;

const CHARACTERS: Record<string, string> = { lt: '<', gt: '>', quot: '"', '#39': "'", nbsp: ' ' };

/**
 * A remark with its line breaks, lists and emphasis, and of all else the words: a link would replace the
 * app by a foreign page, and a picture would tell its server who reads it.
 */
export function remarkMarkup(remark: string): string {
  return remark.replace(UNSEEN, '').replace(TAG, (_, slash: string, name?: string) => {
    if (!name) return '&lt;';
    if (PARAGRAPH.test(name)) return `<${slash}p>`;
    return KEPT.test(name) ? `<${slash}${name}>` : '';
  });
}

/** The same words without formatting, for a paper. */
export function remarkWords(remark: string): string {
  return remarkMarkup(remark)
    .replace(/(?:<\/?(?:p|br|ul|ol|li)>\s*)+/gi, '\n')
    .replace(/<\/?\w+>/g, '')
    .replace(/&(lt|gt|quot|#39|nbsp);/g, (_, name: string) => CHARACTERS[name])
    .replaceAll('&amp;', '&')
    .trim();
}
