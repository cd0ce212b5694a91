/*
 * Checks what a tap on a tile of the create menu leads to. A helper opens the menu, replaces the
 * server's answer to the order draft and taps the tile, then hands back the order that was sent
 * and the spies. One test covers both directions of an order, the other a refusal.
 */
import { TestBed } from '@angular/core/testing';
import { refusal, Result, success } from '@app/core/entity/result';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { screens } from '@screens/registry';
import { open } from '@testing/open';
import { BizActionPopover } from './biz-action-popover';
import { bizActions } from './menu';

// Points every tile's screen at one loader that exists already, so these tests don't depend on the
// real target screens. The shared registry object itself is changed, and it isn't restored here.
beforeAll(() => {
  const [screen] = Object.values(screens);
  for (const tile of bizActions) Object.assign(screens, { [tile.screen]: screen });
});

/** Taps a tile while the server answers with this. */
async function tap(text: string, result: Result<ProdTrans>) {
  const opened = await open(BizActionPopover, { as: 'mei' });
  // The spy must be in place before the tap, and it comes after opening so that it lands on the
  // service instance the menu uses.
  const draft = vi
    .spyOn(TestBed.inject(ProdTransService), 'createDefaultProdTrans')
    .mockResolvedValue(result);
  const done = vi.fn();
  opened.screen.done.subscribe(done);
  const tiles = (opened.fixture.nativeElement as HTMLElement).querySelectorAll('button');
  [...tiles].find((tile) => tile.textContent.trim() === text)?.click();
  await opened.waitForReplies();
  return { ...opened, order: draft.mock.lastCall?.[0], done };
}

// The 2 stands on the buyer's side of a purchase and on the seller's side of a sale; the other
// party is still 0 in the draft.
it.each([
  ['Purchase', { frId: 0, toId: 2 }],
  ['Sale', { frId: 2, toId: 0 }],
])('starts a %s that runs from the seller to the buyer', async (text, parties) => {
  const { order, navigation, done } = await tap(
    text,
    success({ ...new ProdTrans(), prodTransId: 7 }),
  );
  expect(order).toMatchObject(parties);
  expect(navigation.push).toHaveBeenCalledExactlyOnceWith(text, { prodTransId: 7, isNew: true });
  expect(done).toHaveBeenCalledOnce();
});

it('stays open when the server refuses', async () => {
  const { navigation, dialogs, done } = await tap('Sale', refusal('No Data'));
  expect(dialogs.alertError).toHaveBeenCalledExactlyOnceWith('No Data');
  expect(navigation.push).not.toHaveBeenCalled();
  expect(done).not.toHaveBeenCalled();
});
