import { TypeParam } from '@app/core/entity/type-param';
import { Album } from '@app/erp/entity/album';
import { storeOfOrder } from '@server/areas/orders/orders';
import { Action, Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { deleteFiles } from '@server/channel/uploads';
import { Store } from '@server/store/store';
import { albumImgs, albums } from './tables';

const findAlbum: Action = (call) => {
  const [owner, type] = [call.number('album.owner'), call.number('album.type')];
  const shared = storeOfAlbum(call, { owner, type }).first(albums, { owner, type });
  return shared ?? albumOf(call, owner, type);
};

/** The photo albums of documents. */
export const albumActions: Area = signedIn({
  checkOrCreateProdTransAttachments: findAlbum,
  checkOrCreateInvAttachments: findAlbum,
  checkOrCreateMnyTransAttachments: findAlbum,
  checkOrCreateCertificateAttachments: findAlbum,
  checkOrCreateRentalQuotaAttachments: findAlbum,
  checkOrCreateRentalContractAttachments: findAlbum,
  checkOrCreateRentalServiceAttachments: findAlbum,
  getAlbumImgListByAttr,
  deleteAlbumImgList,
});

/** Photos of an order are seen by all who may read it. */
export function storeOfAlbum(call: Call, album?: Album): Store {
  const isOfOrder = album?.type === TypeParam.ALBUM_T_TRANS_ATTACHMENT;
  return isOfOrder ? storeOfOrder(call, album.owner) : call.store;
}

/** A document's album, made when it is first asked for. */
export function albumOf(call: Call, owner: number, type: number): Album {
  if (!owner || !type) refuse('Please Save First.');
  return call.store.first(albums, { owner, type }) ?? call.store.insert(albums, { owner, type });
}

function getAlbumImgListByAttr(call: Call) {
  const albumId = call.number('albumImg.albumId');
  const store = storeOfAlbum(call, call.store.everywhere.get(albums, albumId));
  return { AlbumImg: store.find(albumImgs, { albumId }) };
}

function deleteAlbumImgList(call: Call): string {
  const pictures = call.store.find(albumImgs, { albumImgId: call.ids('albumImgIdList') });
  if (!pictures.length) refuse('No Data');
  deleteFiles(call, pictures);
  call.store.delete(albumImgs, { albumImgId: pictures.map(({ albumImgId = 0 }) => albumImgId) });
  return 'Done';
}
