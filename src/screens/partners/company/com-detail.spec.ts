/*
 * Checks the company page in its two roles: mei's own company with editing allowed, and another
 * company that can only be read.
 */
import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import { demoUsers, open } from '@testing/open';
import { ComDetail } from './com-detail';

const as = 'mei';
const [mei, siti] = demoUsers(as, 'siti');

it("deletes one of the company's addresses, and reloads only their list", async () => {
  const params = { entId: mei.owner, editContact: true };
  mei.do('addr/createComAddr', { addr: { owner: mei.owner, text1: 'Old yard' } });
  const { fixture, text, posted, waitForReplies } = await open(ComDetail, { as, params });
  const rows = (fixture.nativeElement as HTMLElement).querySelectorAll('row-options');
  const yard = [...rows].find((row) => row.textContent.includes('Old yard'))!;
  // Delete is the last of the options that the address section offers.
  yard.querySelector<HTMLElement>('ion-item-option:last-child')!.click();
  await waitForReplies();
  expect(text()).not.toContain('Old yard');
  // The one request is from opening the page; reloading the contacts as well would make it two.
  expect(posted('contact/getComContactList')).toHaveLength(1);
});

it('shows another company read-only, under a name that is never translated', async () => {
  const { text, waitForReplies } = await open(ComDetail, { as, params: { entId: siti.owner } });
  const translate = TestBed.inject(TranslateService);
  // The company's name gets a translation on purpose. It must stay as it is, while the label
  // beside it changes.
  translate.setTranslation('zh', { 'Kopi Corner': '咖啡角', Code: '编码' });
  translate.use('zh');
  await waitForReplies();
  expect(text()).toMatch(/Kopi Corner 编码/);
  expect(text()).not.toMatch(/\b(Add|Edit|Delete)\b/);
});
