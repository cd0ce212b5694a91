import { FuncParam } from '@app/core/entity/func-param';
import { Area } from '../channel/area';
import { Call } from '../channel/call';
import { refuse } from '../channel/refusal';
import { prodImgs } from '../store/tables/pms';
import { only } from './rights';
import { dropFiles, keepPicture } from './uploads';

/** The album of a product, in the order that the user gave its pictures. */
export const productPictures: Area = {
  getProdImgList: (call) => ({
    ProdImg: call.store.find(prodImgs, call.criteria(prodImgs), { ordering: 'ord' }),
  }),
  getProdImgByAttr: (call) =>
    call.store.first(prodImgs, call.criteria(prodImgs)) ?? refuse('No Data'),
  ...only([FuncParam.PRODMGT], { updateProdImg, deleteProdImgList }),
};

/** Pictures as they arrive. */
export const productUploads: Area = only([FuncParam.PRODMGT], {
  uploadProdImg,
  // The icon reaches the product when the product is saved.
  uploadProdIconPhoto: (call) => keepPicture(call).thurUrl,
});

/** A new picture comes after the others. */
function uploadProdImg(call: Call): string {
  const prodId = call.number('prodId') || refuse('Please Save First.');
  const last = call.store.first(prodImgs, { prodId }, 'ord DESC');
  call.store.insert(prodImgs, { ...keepPicture(call), prodId, ord: (last?.ord ?? 0) + 1 });
  return 'Upload successfully';
}

function updateProdImg(call: Call): string {
  const { prodImgId = 0, title, ord, descri } = call.record(prodImgs);
  if (!call.store.update(prodImgs, prodImgId, { title, ord, descri })) refuse('No Data');
  return 'Update successfully';
}

function deleteProdImgList(call: Call): string {
  const pictures = call.store.find(prodImgs, { prodImgId: call.ids('prodImgIdList') });
  if (!pictures.length) refuse('No Data');
  dropFiles(call, pictures);
  call.store.delete(prodImgs, { prodImgId: pictures.map(({ prodImgId = 0 }) => prodImgId) });
  return 'Done';
}
