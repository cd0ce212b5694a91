/*
 * Follows two pictures through the editor and the album against the test server, to check the
 * display order and the deletion.
 */
import { prodImgs } from '@server/areas/products/tables';
import { addProduct } from '@server/testing/products';
import { demoUsers, open } from '@testing/open';
import { ProdAlbum } from './prod-album';
import { ProdImgCreate } from './prod-img-create';

it('shows the pictures in the order given to them, and deletes one without a question', async () => {
  const [mei] = demoUsers('mei');
  const { prodId } = addProduct(mei, { name: 'Teapot' });
  // The index serves as `ord`: Lid gets 0 and Spout 1. The destructuring keeps the id of the
  // first, Lid.
  const [{ prodImgId }] = ['Lid', 'Spout'].map((title, ord) =>
    mei.store.insert(prodImgs, { prodId, title, ord }),
  );
  const editor = await open(ProdImgCreate, { as: 'mei', params: { prodImgId } });
  // Raising Lid from 0 to 5 puts it behind Spout, which has 1.
  Object.assign(editor.screen.record!, { title: 'Lid & knob', ord: 5 });
  await editor.screen.saveAndClose();

  const album = await open(ProdAlbum, { as: 'mei', params: { currProd: { prodId } } });
  const page = album.fixture.nativeElement as HTMLElement;
  const titles = () => [...page.querySelectorAll('img')].map(({ alt }) => alt);
  expect(titles()).toEqual(['Spout', 'Lid & knob']);
  // The first button belongs to the first picture, Spout.
  page.querySelector<HTMLElement>('photo-grid icon-button')!.click();
  await album.waitForReplies();
  expect(titles()).toEqual(['Lid & knob']);
  expect(album.dialogs.confirm).not.toHaveBeenCalled();
});
