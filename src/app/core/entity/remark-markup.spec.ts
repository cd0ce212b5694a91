/*
 * Gives each remark to both functions: the second text of a row is the markup for a page, the
 * third the plain words for a paper. Tags outside the known ones must come out as text, never as
 * elements.
 */
import { remarkMarkup, remarkWords } from './remark-markup';

it.each([
  ['Fragile\nKeep < 8 °C & dry', 'Fragile\nKeep &lt; 8 °C & dry', 'Fragile\nKeep < 8 °C & dry'],
  [
    'Deliver to <back door>, <table 5>, <b 12> or bin <A>',
    'Deliver to &lt;back door>, &lt;table 5>, &lt;b 12> or bin &lt;A>',
    'Deliver to <back door>, <table 5>, <b 12> or bin <A>',
  ],
  ['Ask <ann@mail.example>', 'Ask &lt;ann@mail.example>', 'Ask <ann@mail.example>'],
  [
    '<p class="x">Two <b onclick="a()">boxes</b></p><ul><li>tea<li>milk</ul>',
    '<p>Two <b>boxes</b></p><ul><li>tea<li>milk</ul>',
    'Two boxes\ntea\nmilk',
  ],
  ['Gate 4<div>Tom&nbsp;&amp; Li</div>', 'Gate 4<p>Tom&nbsp;&amp; Li</p>', 'Gate 4\nTom & Li'],
  ['<a href="https://host/">See</a> <img alt="a > b" src="//host/x"/>here', 'See here', 'See here'],
  ['<style>p { color: red }</style><span style="color:red">Call</span><o:p></o:p>', 'Call', 'Call'],
  [
    '<svg><video src=//host>Call',
    '&lt;svg>&lt;video src=//host>Call',
    '<svg><video src=//host>Call',
  ],
  ['<scr<!-- -->ipt>alert(1)', '&lt;script>alert(1)', '<script>alert(1)'],
  ['<b <img src=//host/x>', '&lt;b ', '<b'],
])('keeps of %j the words and simple formatting', (remark, markup, words) => {
  // Comments go before tags are read, so "<scr<!-- -->ipt>" has already joined to "<script>" when
  // the tag pass escapes it. In the other order the joined tag would get through.
  expect(remarkMarkup(remark)).toBe(markup);
  expect(remarkWords(remark)).toBe(words);
});
