import { FuncParam } from '@app/core/entity/func-param';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { listedIds, listedRows } from '@server/channel/rows';
import { one, update } from '@server/channel/standard-actions';
import { deleteFiles, fileAddress, storePicture } from '@server/channel/uploads';
import { storePrivateFile } from '@server/documents/files';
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
  // Only answers the address. No product keeps it, so it goes after a day.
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
