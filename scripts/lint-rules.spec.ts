/*
 * Runs the project's own lint configuration over short pieces of code and compares which layer
 * rules they break. Each piece comes with a file path, which decides both the entries of the
 * configuration that apply and the folder or domain the code counts as part of. The paths of the
 * importing files are mostly made up, but imports are followed through the files on disk.
 */
import { ESLint } from 'eslint';

// The tested files don't exist, so nothing can tell their types.
const eslint = new ESLint({
  overrideConfig: {
    languageOptions: { parserOptions: { projectService: false } },
    rules: { '@typescript-eslint/no-floating-promises': 'off' },
  },
});

/**
 * Drops the messages of other rules, so unused imports or undefined names in the pieces don't
 * matter. A syntax error has no rule and is dropped as well, so a mistyped piece looks like one
 * without faults.
 */
async function brokenRules(filePath: string, code: string): Promise<string[]> {
  const [{ messages }] = await eslint.lintText(code, { filePath });
  return messages.map(({ ruleId }) => ruleId ?? '').filter((rule) => rule.startsWith('layers/'));
}

// The first two rows reach the same file, once by alias and once by relative path, since both have
// to be resolved alike.
it.each([
  ['src/app/core/util/x.ts', '@app/erp/entity/addr'],
  ['src/app/core/util/x.ts', '../../erp/entity/addr'],
  ['src/app/core/entity/x.ts', '../service/request-service'],
  ['src/app/erp/entity/x.ts', '../service/addr-service'],
  ['src/app/erp/service/x.ts', '@screens/registry'],
  ['src/screens/base/page/x.ts', '@screens/shared/page/kit'],
  ['src/screens/shared/page/x.ts', '../../orders/order-sides'],
  ['src/screens/products/list/x.ts', '@screens/orders/order-sides'],
  ['src/screens/products/list/x.ts', '@server/store/store'],
  ['server/store/x.ts', '../channel/call'],
  ['server/print/x.ts', '@app/erp/entity/addr'],
  ['server/channel/x.ts', '@server/documents/memo'],
  ['server/documents/x.ts', '@server/areas/orders/tables'],
  ['server/areas/orders/x.ts', '@app/oms/service/prod-trans-service'],
  ['server/main.ts', '@screens/registry'],
])('forbids %s to import %s', async (file, source) => {
  expect(await brokenRules(file, `import '${source}';`)).toEqual(['layers/import-direction']);
});

it('forbids imports that lead back to their file, but for types', async () => {
  // This path is a real one: the rule reports only if the order lines, through their own imports,
  // lead back to the product tables. A change to those imports can break this test.
  const rulesFor = (code: string) => brokenRules('server/areas/products/tables.ts', code);
  expect(await rulesFor("import { addLine } from '../orders/lines';")).toEqual([
    'layers/no-cycles',
  ]);
  expect(await rulesFor("import type { Order } from '../orders/lines';")).toEqual([]);
});

// The name of the called function decides. "readDocument" begins with a word known for reading,
// while an unknown name counts as a change until it is listed.
it.each([
  ['store.get(orders, 1)', []],
  ['readDocument(call, orders, 1)', []],
  ['store.putBack(orders, {})', ['layers/own-rows-only']],
  ['submitDocument(call, orders, 1, () => {})', ['layers/own-rows-only']],
  ['aFunctionWrittenLater(call, {}, orders)', ['layers/own-rows-only']],
])("lets a server domain read another's rows, but not change them: %s", async (call, broken) => {
  const code = `import { orders } from '../orders/tables'; ${call};`;
  expect(await brokenRules('server/areas/invoices/x.ts', code)).toEqual(broken);
});

// Covers the three ways to get there: a member, a destructured property and a call of "of". The
// same code must pass in the module that is allowed to do so.
it.each(['call.store.everywhere.get(1);', 'const { everywhere } = store;', 'store.of(2);'])(
  'keeps `%s` to the module of views between companies',
  async (code) => {
    expect(await brokenRules('server/areas/orders/x.ts', code)).toEqual([
      'layers/own-company-only',
    ]);
    expect(await brokenRules('server/areas/cross-company.ts', code)).toEqual([]);
  },
);
