import { remarkMarkup, remarkWords } from './remark-markup';

it.each([
  ['Fragile\nKeep < 8 °C & dry', 'Fragile\nKeep &lt; 8 °C & dry', 'Fragile\nKeep < 8 °C & dry'],
  [
    'Deliver to <back door>, <table 5> or <b 12>',
    'Deliver to &lt;back door>, &lt;table 5> or &lt;b 12>',
    'Deliver to <back door>, <table 5> or <b 12>',
  ],
  ['Ask <ann@mail.example>', 'Ask &lt;ann@mail.example>', 'Ask <ann@mail.example>'],
  [
    '<P class="x">Two <b onclick="a()">boxes</b></P><ul><li>tea<li>milk</ul>',
    '<P>Two <b>boxes</b></P><ul><li>tea<li>milk</ul>',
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
  expect(remarkMarkup(remark)).toBe(markup);
  expect(remarkWords(remark)).toBe(words);
});
