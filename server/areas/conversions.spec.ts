import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { tables } from '@server/areas';
import { files } from '@server/channel/tables';
import { openDataFile } from '@server/store/data-file';
import { conversions } from './conversions';
import { prods } from './products/tables';

const folder = mkdtempSync(join(tmpdir(), 'business-conversions-'));
afterAll(() => rmSync(folder, { recursive: true }));

it("shows a product's former icon to all colleagues, and forgets what is no picture of the company", () => {
  const path = join(folder, 'old.db');
  const old = openDataFile(path, tables, []);
  const company = old.store.of(2);
  const addUpload = (store = company) =>
    store.insert(files, { type: 'image/png', privateTo: 7 }).fileId;
  const [icon, waiting, foreign] = [addUpload(), addUpload(), addUpload(old.store.of(3))];
  const address = (id: number) => `file/image.action?id=${id}`;
  const former = [address(icon), address(foreign), '\\host/x?a=1', `${address(icon)}&x=1`, ''];
  for (const img of former) company.insert(prods, { img });
  old.close();

  const { store, close } = openDataFile(path, tables, conversions);
  const icons = store.find(prods).map(({ img, thumbImg }) => [img, thumbImg]);
  expect(icons).toEqual([[address(icon), address(icon)], ...Array(4).fill(['', ''])]);
  const stillPrivate = store.find(files, { privateTo: 7 }).map(({ fileId }) => fileId);
  expect(stillPrivate).toEqual([waiting, foreign]);
  close();
});
