/** What stays of a remark's formatting. Text editors write small letters, so "bin <B>" is a name. */
const KEPT = /^(b|strong|i|em|u|s|strike|del|br|p|ul|ol|li)$/;
/** What stands on lines of its own, as a paragraph does. */
const PARAGRAPH = /^(div|h[1-6]|pre|blockquote|t[dhr])$/;
/** What else text editors write around the words. */
const DROPPED = /^(a|span|font|img|hr|su[bp]|table|thead|tbody|tfoot|colgroup|col|o:p)$/;
/** What no page shows. */
const UNSEEN = /<!--[^]*?-->|<(script|style)\b[^]*?<\/\1\s*>/gi;
/** A tag, whose attributes have values as editors write them, or a "<" that may be the user's own. */
const TAG = /<(\/?)([a-z][\w:]*)(?:\s+[\w:-]+=(?:"[^"]*"|'[^']*'|[^\s"'<>]+))*\s*\/?>|</gi;

const CHARACTERS: Record<string, string> = { lt: '<', gt: '>', quot: '"', '#39': "'", nbsp: ' ' };

/**
 * A remark with its line breaks, lists and emphasis, and of all else the words: a link would replace the
 * app by a foreign page, and a picture would tell its server who reads it.
 */
export function remarkMarkup(remark: string): string {
  return remark.replace(UNSEEN, '').replace(TAG, (tag: string, slash: string, name = '') => {
    if (PARAGRAPH.test(name)) return `<${slash}p>`;
    if (KEPT.test(name)) return `<${slash}${name}>`;
    return DROPPED.test(name) ? '' : tag.replaceAll('<', '&lt;');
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
