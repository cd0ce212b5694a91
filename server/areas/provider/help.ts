/*
 * Writes the help articles into the provider's store and serves them to signed-in users. The lists
 * give titles with an empty body, and a body is fetched by its id when somebody opens it.
 * Placeholders in a body are filled in at that moment from the books of the reader's company, so
 * one stored article can read differently in two companies.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdRmk } from '@app/pms/entity/prod-rmk';
import { editions } from '@server/areas/company/editions';
import { helpArticles } from '@server/areas/cross-company';
import { Account } from '@server/areas/ledger/account';
import { findAccount } from '@server/areas/ledger/book';
import { payItms } from '@server/areas/payments/tables';
import { Area, content, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound } from '@server/channel/refusal';
import { Criteria, Store } from '@server/store/store';
import { languages } from './articles';
import { HELP, QUESTIONS } from './articles/article';
import { articles } from './tables';

const { COMMON_ACTIVE: stat, COMMON_UNACTIVE } = StatusParam;

export const helpActions: Area = signedIn({
  getProdRmkBaseList: (call) => ({ ProdRmk: findTitles(call) }),
  getProdRmkBaseListWithLang: (call) => ({
    ProdRmk: findTitles(call, { text1: call.session.lang.slice(0, 2) }),
  }),
  getProdRmkDataById: content(getProdRmkDataById),
});

function getProdRmkDataById(call: Call): string {
  const { rmk } = helpArticles(call).get(call.number('prodRmkId')) ?? notFound(articles);
  // {KEY} becomes the name of that account, and {type KEY} the name of an active expense type that
  // posts to it. If the company has no such type, the account's own name stands in.
  return rmk.replace(/{(type )?(\w+)}/g, (_, isType, key: keyof typeof Account) => {
    const account = findAccount(call.store, Account[key]);
    const ofAccount = { catgyType: TypeParam.PAYITM_T_EXPENSE, stmtId: account.stmtId, stat };
    const { name } = (isType && call.store.first(payItms, ofAccount)) || account;
    // The name goes into HTML, where a < would start a tag.
    return name.replaceAll('<', '&lt;');
  });
}

/**
 * The fixed criteria are spread last, so they win over what the caller sends.
 */
function findTitles(call: Call, fixed?: Criteria<ProdRmk>): ProdRmk[] {
  return helpArticles(call)
    .find({ ...call.criteria(articles), ...fixed }, call.page(articles))
    .map((article) => ({ ...article, rmk: '' }));
}

/**
 * Stores the articles for every kind of site, in place of those that an older server has stored. One that
 * keeps its title keeps its id, by which a phone may still ask for it.
 */
export function writeArticles(store: Store): void {
  const lists = [
    { prodType: TypeParam.PRODRMK_T_APP_HELP, names: HELP },
    { prodType: TypeParam.PRODRMK_T_APP_QA, names: QUESTIONS },
  ];
  store.transaction(() => {
    // All are marked first, the upsert makes current ones active again, and the delete below
    // removes what is still marked. If a step fails, the transaction keeps the old help.
    store.update(articles, {}, { stat: COMMON_UNACTIVE });
    for (const { prodType, names } of lists) {
      for (const { kind: prodId } of editions) {
        for (const [num1, name] of names.entries()) {
          for (const [text1, texts] of Object.entries(languages)) {
            const [text2, rmk] = texts[name];
            // The title is part of the key, so an article with a new title becomes a new row with
            // a new id.
            store.upsert(articles, { prodId, prodType, text1, text2 }, { num1, rmk, stat });
          }
        }
      }
    }
    store.delete(articles, { stat: COMMON_UNACTIVE });
  });
}
