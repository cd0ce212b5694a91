/*
 * Keeps the pictures attached to documents in albums, where an album is found by the id of its
 * document and a type. Asking for an album creates it if need be, and its pictures are then listed
 * and deleted by their own ids.
 */
import { Album } from '@app/erp/entity/album';
import { Action, Area } from '../channel/area';
import { Call } from '../channel/call';
import { refuse } from '../channel/refusal';
import { albumImgs, albums } from '../store/tables/erp';
import { dropFiles } from './uploads';

const findAlbum: Action = (call) =>
  albumOf(call, call.number('album.owner'), call.number('album.type'));

/** The photo albums of documents. */
export const content: Area = {
  checkOrCreateProdTransAttachments: findAlbum,
  checkOrCreateInvAttachments: findAlbum,
  checkOrCreateMnyTransAttachments: findAlbum,
  checkOrCreateCertificateAttachments: findAlbum,
  checkOrCreateRentalQuotaAttachments: findAlbum,
  checkOrCreateRentalContractAttachments: findAlbum,
  checkOrCreateRentalServiceAttachments: findAlbum,
  getAlbumImgListByAttr: (call) => ({
    AlbumImg: call.store.find(albumImgs, { albumId: call.number('albumImg.albumId') }),
  }),
  deleteAlbumImgList,
};

/** A document's album, made when it is first asked for. */
export function albumOf(call: Call, owner: number, type: number): Album {
  // A document that has not been saved has no id yet, and an album stored under 0 would be shared
  // by all such documents.
  if (!owner || !type) refuse('Please Save First.');
  return call.store.first(albums, { owner, type }) ?? call.store.insert(albums, { owner, type });
}

function deleteAlbumImgList(call: Call): string {
  // Ids without a picture are passed over, and the call is refused only if none is left. The rows
  // found here serve both steps below: their files are dropped first, then the rows themselves.
  const pictures = call.store.find(albumImgs, { albumImgId: call.ids('albumImgIdList') });
  if (!pictures.length) refuse('No Data');
  dropFiles(call, pictures);
  call.store.delete(albumImgs, { albumImgId: pictures.map(({ albumImgId = 0 }) => albumImgId) });
  return 'Done';
}
