/*
 * Takes in pictures and documents and hands them out again by file id. Pictures are filed in an
 * album that is found by its owner and type, while a document is just kept and its id answered.
 */
import { Area, download, FileAnswer } from '../channel/area';
import { Call } from '../channel/call';
import { refuse } from '../channel/refusal';
import { albumImgs, albums, files } from '../store/tables/erp';
import { albumOf, storeOfAlbum } from './content';
import { keepFile, keepPicture } from './uploads';

/** What users send, and what they see of it later. */
export const file: Area = {
  image: download(image),
  uploadProdTransAttachmentPhoto: uploadToAlbum,
  uploadInvAttachmentPhoto: uploadToAlbum,
  uploadMnyTransAttachmentPhoto: uploadToAlbum,
  uploadCertificateAttachmentPhoto: uploadToAlbum,
  uploadLeveAttachmentFile: uploadDocument,
  uploadClaimReceiptFile: uploadDocument,
};

function image(call: Call): FileAnswer {
  const fileId = call.number('id');
  const { everywhere } = call.store;
  const photo = everywhere.first(albumImgs, { fileId });
  // A file that is in no album has no photo row, so the store is then chosen without an album.
  const store = storeOfAlbum(call, photo && everywhere.get(albums, photo.albumId!));
  const { type = '' } = store.get(files, fileId) ?? refuse('No Data');
  // The bytes are read apart from the row, and only once the row is known to exist.
  return new FileAnswer(type, store.blob(files, 'bytes', fileId)!);
}

function uploadToAlbum(call: Call): string {
  const { albumId } = albumOf(call, call.number('albumOwner'), call.number('albumType'));
  call.store.insert(albumImgs, { albumId, ...keepPicture(call) });
  return 'Upload successfully';
}

/** Answers the id under which a leave request or a claim takes the file. */
function uploadDocument(call: Call): number {
  return keepFile(call, 'image/', 'application/pdf');
}
