/*
 * Keeps photo albums for documents of several kinds, each album found by a key of the document's
 * type and id. Requests reach the document through readOwner or editOwner before photos are listed
 * or changed, so access is decided by the document and not by the album. An album row comes into
 * being on first request, upload or copy, while listing creates none.
 */
import { Album } from '@app/erp/entity/album';
import { AlbumImg } from '@app/erp/entity/album-img';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { getRow, listedRows } from '@server/channel/rows';
import { deleteFiles } from '@server/channel/uploads';
import { editOwner, ExtraKey, readOwner } from './extras';
import { copyPhoto, storePhoto } from './files';
import { Document } from './kind';
import { albumImgs, albums } from './tables';

/** The photo albums of documents. The album's type says the kind, whichever action is asked. */
export const albumActions: Area = signedIn({
  checkOrCreateProdTransAttachments: getAlbum,
  checkOrCreateInvAttachments: getAlbum,
  checkOrCreateMnyTransAttachments: getAlbum,
  checkOrCreateCertificateAttachments: getAlbum,
  checkOrCreateRentalQuotaAttachments: getAlbum,
  checkOrCreateRentalContractAttachments: getAlbum,
  checkOrCreateRentalServiceAttachments: getAlbum,
  getAlbumImgListByAttr,
  deleteAlbumImgList,
});

export const albumUploadActions: Area = signedIn({
  uploadProdTransAttachmentPhoto: uploadPhoto,
  uploadInvAttachmentPhoto: uploadPhoto,
  uploadMnyTransAttachmentPhoto: uploadPhoto,
  uploadCertificateAttachmentPhoto: uploadPhoto,
});

/**
 * The result of readOwner is dropped: it is called so that a caller who may not read the document
 * fails before an album row is inserted.
 */
function getAlbum(call: Call): Album {
  const key = { type: call.number('album.type'), owner: call.number('album.owner') };
  readOwner(call, 'album', key);
  return ownAlbum(call, key);
}

/** Made when it is first asked for. For another company's document it only gives an id to ask by. */
function ownAlbum({ store }: Call, key: ExtraKey) {
  return store.first(albums, key) ?? store.insert(albums, key);
}

/** Gives a document copies of another one's photos. */
export function copyAlbum<R extends object>(call: Call, from: ExtraKey, to: Document<R>): void {
  // The target's kind must have an album type. A source without an album gets an empty one here,
  // so the loop copies nothing.
  const { store } = call;
  const { albumId } = ownAlbum(call, { type: to.kind.album!, owner: to.id });
  for (const { fileId } of store.find(albumImgs, { albumId: ownAlbum(call, from).albumId })) {
    store.insert(albumImgs, { albumId, ...copyPhoto(call, fileId, to) });
  }
}

function keyOf(call: Call, albumId: number): ExtraKey {
  const { type, owner } = getRow(call.store, albums, albumId);
  return { type, owner };
}

/**
 * The id leads to a row in the caller's store, which gives the key; the photos come from the album
 * with that key in the document's store. The two differ when the document is another company's,
 * and the album ids may then differ too.
 */
function getAlbumImgListByAttr(call: Call): { AlbumImg: AlbumImg[] } {
  const key = keyOf(call, call.number('albumImg.albumId'));
  const { store } = readOwner(call, 'album', key);
  const album = store.first(albums, key);
  return { AlbumImg: album ? store.find(albumImgs, { albumId: album.albumId }) : [] };
}

function uploadPhoto(call: Call): string {
  const key = { type: call.number('albumType'), owner: call.number('albumOwner') };
  editOwner(call, 'album', key, (document) => {
    const { albumId } = ownAlbum(call, key);
    call.store.insert(albumImgs, { albumId, ...storePhoto(call, document) });
  });
  return 'Upload successfully';
}

/**
 * Each photo is traced through its album to its document and gets its own editOwner call, so one
 * request may span several documents.
 */
function deleteAlbumImgList(call: Call): string {
  for (const photo of listedRows(call, albumImgs)) {
    editOwner(call, 'album', keyOf(call, photo.albumId), () => {
      deleteFiles(call, [photo]);
      call.store.delete(albumImgs, photo.albumImgId);
    });
  }
  return 'Deleted';
}
