/*
 * Renders whole documents and judges the finished PDF, either by counting pages in its bytes or by
 * extracting its text. The tests spread their changes over one shared `order`, so none of them
 * alters it for the next.
 */
import { extractText } from 'unpdf';
import { Paper } from './paper';
import { render } from './render';

const order: Paper = {
  company: { entId: 3, name: '上海春风贸易有限公司', lines: ['上海市浦东新区科苑路88号'] },
  title: '销售订单',
  reference: 'SO-000107',
  facts: [['日期', '26-12-2026']],
  addresses: [{ label: '账单地址', name: '杭州西湖文具用品有限公司', lines: [] }],
  columns: [
    { heading: '品名', kind: 'text' },
    { heading: '数量', kind: 'quantity' },
    { heading: '金额', kind: 'amount' },
  ],
  lines: Array.from({ length: 30 }, (_, at) => ['中性笔\n黑色', at, at * 12.5]),
  totals: [['合计', 9750]],
  remarks: [['备注', '请核对数量。']],
};

async function countPages(changes: Partial<Paper>): Promise<number> {
  // Latin-1 turns each byte into one character, so the compressed parts can't upset the search.
  const text = (await render({ ...order, ...changes })).toString('latin1');
  expect(text).toMatch(/^%PDF-/);
  // The `\b` passes over `/Type /Pages`, the node that holds the pages together.
  return text.match(/\/Type \/Page\b/g)!.length;
}

it('prints a long order on as many pages as it takes', async () => {
  expect(await countPages({})).toBe(2);
});

it('keeps a short Chinese heading on one line above a narrow column', async () => {
  const columns: Paper['columns'] = [...order.columns, { heading: '单位', kind: 'code' }];
  // A name of 90 characters competes for the width, while `pc` asks for less room than its
  // heading. A heading broken in two would no longer contain `单位` in one piece.
  const lines = [['中性笔'.repeat(30), 1, 12.5, 'pc']];
  const { text } = await extractText(new Uint8Array(await render({ ...order, columns, lines })));
  expect(text.join()).toContain('单位');
});

it('keeps the title and a day on one line beside long addresses', async () => {
  const company = { ...order.company, lines: ['12 Keppel Bay Drive, '.repeat(8)] };
  const address = { label: 'Supplier', name: 'Amber Works '.repeat(8), lines: [] };
  const addresses = [address, address, address];
  const facts: Paper['facts'] = [['Payment Date', '14 Nov 2026']];
  const paper = { ...order, company, title: 'Payment Voucher', addresses, facts };
  const { text } = await extractText(new Uint8Array(await render(paper)));
  expect(text.join()).toMatch(/Payment Voucher\n[^]*14 Nov 2026\n/);
});

// The empty text and one of 12,000 UTF-8 bytes must both still give a document. `%#` puts the
// case's index into the test's name, not the long text.
it.each(['', '订'.repeat(4000)])(
  'prints a reference that no code can hold (%#)',
  async (reference) => {
    expect(await countPages({ reference })).toBeGreaterThan(1);
  },
);

it('leaves out pictures that no font has', async () => {
  // Besides a plain picture there is one with a variation selector, a family held together by
  // joiners and a thumb with a skin tone. The Chinese character between them must stay.
  const remarks: Paper['remarks'] = [['Remark', 'Ring 🎁 twice ❤️, 王 👨‍👩‍👧 & co 👍🏽']];
  const { text } = await extractText(new Uint8Array(await render({ ...order, remarks })));
  expect(text.join()).toContain('Ring twice, 王 & co');
  expect(text.join()).not.toMatch(/\u200d|\0/);
});

it('wraps a remark of one endless word in little time', async () => {
  // The time of this process alone, which other work on the machine doesn't lengthen.
  const start = process.cpuUsage();
  // Without lines, the pages come from the remark, which offers no space to break at.
  expect(
    await countPages({ lines: [], remarks: [['Remark', 'W'.repeat(20_000)]] }),
  ).toBeGreaterThan(5);
  // `cpuUsage` counts in microseconds, so this allows five seconds.
  expect(process.cpuUsage(start).user / 1e6).toBeLessThan(5);
});
