/*
 * Checks the help lists and the article page: which language they show, when they ask the server
 * and when they use the device's copy, and what is left of an article's markup. The requests
 * counted under `LIST` tell the two sources apart.
 */
import { TestBed } from '@angular/core/testing';
import { StatusParam } from '@app/core/entity/status-param';
import { LocalDataService } from '@app/erp/service/local-data-service';
import { ProdRmkLocalService } from '@app/erp/service/prod-rmk-local-service';
import { ProdRmk } from '@app/pms/entity/prod-rmk';
import { articles } from '@server/areas/provider/tables';
import { breakServer, REFUSAL } from '@testing/faults';
import { demoUsers, open } from '@testing/open';
import { SystemHelpList } from './system-help-list';
import { SystemProdRmkDetail } from './system-prod-rmk-detail';
import { SystemQaList } from './system-qa-list';

const LIST = 'prod/getProdRmkBaseListWithLang';
const params = { appHelpsMultLang: true };

it("lists each kind of article in the user's language", async () => {
  const questions = await open(SystemQaList, { as: 'chen', params });
  expect(questions.text()).toContain('为什么不能取消订单？');
  expect(questions.text()).not.toMatch(/认识各个页面|Why/);

  // Changed before the page opens, so that the list is asked for in Tamil.
  demoUsers('priya')[0].do('user/changeAdminLang', { 'newsUserSession.lang': 'ta' });
  const { text } = await open(SystemHelpList, { as: 'priya', params });
  expect(text()).toContain('எது எங்கே இருக்கிறது');
});

it('reads the articles from the device once it has them, and keeps them if an update fails', async () => {
  const { screen, posted, waitForReplies } = await open(SystemHelpList, { as: 'raj', params });
  // The page saves the articles without waiting for it, so the test has to poll, for at most 5000
  // ms.
  await vi.waitFor(() => expect(TestBed.inject(LocalDataService).has('prod')).toBe(true), 5000);
  await screen.refreshCurrViewDataList();
  await waitForReplies();
  const { length: asked } = posted(LIST);
  // Entering the page again ends the pulled state, so the list comes from the device and the count
  // of requests stays the same.
  screen.ionViewWillEnter();
  await waitForReplies();
  expect(posted(LIST)).toHaveLength(asked);

  // The list itself can still be read, hence one more request below, but the text of an article
  // can't. The copy on the device must not be overwritten by that failure.
  await breakServer('refusing', /getProdRmkDataById/);
  await screen.refreshCurrViewDataList();
  await waitForReplies();
  expect(posted(LIST)).toHaveLength(asked + 1);
  const kept = TestBed.inject(ProdRmkLocalService).getProdRmkById(screen.rows![0].prodRmkId!);
  expect(kept?.rmk).toContain('Swipe a row');
});

it('shows an article as markup in which nothing runs, also after a failed refresh', async () => {
  const { prodRmkId } = demoUsers('provider')[0].store.insert(articles, {
    rmk: '<b>This | that</b><img src="x" onerror="steal()"><script>steal()</script>',
    stat: StatusParam.COMMON_ACTIVE,
  });
  // Has an id and a title but no text, as a row of the list may.
  const currProdRmk = { ...new ProdRmk(), prodRmkId, text2: 'Title' };
  const opened = await open(SystemProdRmkDetail, { as: 'mei', params: { currProdRmk } });
  await breakServer('refusing', /getProdRmkDataById/);
  await opened.screen.refreshCurrViewDataList();
  await opened.waitForReplies();
  expect(opened.text()).toContain(REFUSAL);
  const body = (opened.fixture.nativeElement as HTMLElement).querySelector('article div')!;
  // The bold text and the image stay, while the `onerror` handler and the whole `script` element
  // are gone.
  expect(body.innerHTML).toBe('<b>This | that</b><img src="x">');
});
