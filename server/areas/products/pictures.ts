import { FuncParam } from '@app/core/entity/func-param';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { listedIds, listedRows } from '@server/channel/rows';
import { one, update } from '@server/channel/standard-actions';
import { files } from '@server/channel/tables';
import { deleteFiles, fileAddress, fileIdOf, storePicture } from '@server/channel/uploads';
import { storePrivateFile } from '@server/documents/files';
import { Containing } from '@server/store/store';
import { prodImgs, prods } from './tables';

/** The album of a product, in the order that the user gave its pictures. */
export const productPictureActions: Area = {
  ...signedIn({
    getProdImgList: (call) => ({
      ProdImg: call.store.find(prodImgs, call.criteria(prodImgs), { ordering: 'ord' }),
    }),
    getProdImgByAttr: one(prodImgs),
  }),
  ...requireRight([FuncParam.PRODMGT], { updateProdImg: update(prodImgs), deleteProdImgList }),
};

/** Uploads of product pictures. */
export const productUploadActions: Area = requireRight([FuncParam.PRODMGT], {
  uploadProdImg,
  // Its address comes back with the product's form.
  uploadProdIconPhoto: (call) => fileAddress(storePrivateFile(call, 'image/')),
});

/** A new picture comes after the others. */
function uploadProdImg(call: Call): string {
  const prodId = call.field('prodId', prods) || refuse('Please Save First.');
  const last = call.store.first(prodImgs, { prodId }, 'ord DESC');
  call.store.insert(prodImgs, { ...storePicture(call), prodId, ord: (last?.ord ?? 0) + 1 });
  return 'Upload successfully';
}

function deleteProdImgList(call: Call): string {
  deleteFiles(call, listedRows(call, prodImgs));
  call.store.delete(prodImgs, { prodImgId: listedIds(call, prodImgs) });
  return 'Deleted';
}

/**
 * The icon that a form gives a product: the one that it has, or an upload of the caller's, which all
 * colleagues see from now on.
 */
export function postedIcon({ store, user }: Call, address: string, former = '') {
  const fileId = fileIdOf(address);
  if (address && address !== former) {
    const upload = { fileId, privateTo: user, type: new Containing('image/') };
    if (!store.update(files, upload, { privateTo: 0 })) notFound(files);
    address = fileAddress(fileId);
  }
  return { img: address, thumbImg: address };
}

/** Deletes the picture of an icon, unless it is still that of a product or a sub price. */
export function dropIcon({ store }: Call, img: string): void {
  if (store.count(prods, { img })) return;
  store.delete(files, { fileId: fileIdOf(img), documentTable: '' });
}
