import { ProdRmk } from '@app/pms/entity/prod-rmk';
import { helpArticles } from '@server/areas/cross-company';
import { Area, content, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound } from '@server/channel/refusal';
import { Criteria } from '@server/store/store';
import { articles } from './tables';

export const helpActions: Area = signedIn({
  getProdRmkBaseList: (call) => ({ ProdRmk: findTitles(call) }),
  getProdRmkBaseListWithLang,
  getProdRmkDataById: content(getProdRmkDataById),
});

/** In English where there are none in the caller's language. */
function getProdRmkBaseListWithLang(call: Call) {
  const own = findTitles(call, { text1: call.session.lang.slice(0, 2) });
  return { ProdRmk: own.length ? own : findTitles(call, { text1: 'en' }) };
}

function getProdRmkDataById(call: Call): string {
  return helpArticles(call).get(call.number('prodRmkId'))?.rmk ?? notFound(articles);
}

function findTitles(call: Call, fixed?: Criteria<ProdRmk>): ProdRmk[] {
  return helpArticles(call)
    .find({ ...call.criteria(articles), ...fixed }, call.page(articles))
    .map((article) => ({ ...article, rmk: '' }));
}
