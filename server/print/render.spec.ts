import { render } from './render';
it('prints a long order on as many pages as it takes', async () => {
  const file = await render({
    company: { name: '上海春风贸易有限公司', lines: ['上海市浦东新区科苑路88号'] },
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
  });
  const text = file.toString('latin1');
  expect(text).toMatch(/^%PDF-/);
  expect(text.match(/\/Type \/Page\b/g)).toHaveLength(2);
});
