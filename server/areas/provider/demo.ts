import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { editions } from '@server/areas/company/editions';
import { DemoUsers } from '@server/demo/demo-user';
import { HELP, QUESTIONS } from './demo-articles';
import { articles } from './tables';

const { COMMON_ACTIVE: stat } = StatusParam;

/** Every kind of site gets the same articles. No screen writes any. */
export function demo(user: DemoUsers): void {
  const { store } = user('provider');
  const all = [
    ...HELP.map((texts) => ({ prodType: TypeParam.PRODRMK_T_APP_HELP, texts })),
    ...QUESTIONS.map((texts) => ({ prodType: TypeParam.PRODRMK_T_APP_QA, texts })),
  ];
  for (const { kind: prodId } of editions) {
    for (const [num1, { prodType, texts }] of all.entries()) {
      for (const [text1, [text2, rmk]] of Object.entries(texts)) {
        store.insert(articles, { prodId, prodType, num1, text1, text2, rmk, stat });
      }
    }
  }
}
