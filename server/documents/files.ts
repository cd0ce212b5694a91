import { Area, download, FileAnswer, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { files } from '@server/channel/tables';
import { storeFile, storePicture } from '@server/channel/uploads';
import { albumOf, storeOfAlbum } from './album';
import { albumImgs, albums } from './tables';

/** What users send, and what they see of it later. */
export const fileActions: Area = signedIn({
  image: download(image),
  uploadProdTransAttachmentPhoto: uploadToAlbum,
  uploadInvAttachmentPhoto: uploadToAlbum,
  uploadMnyTransAttachmentPhoto: uploadToAlbum,
  uploadCertificateAttachmentPhoto: uploadToAlbum,
  uploadLeveAttachmentFile: uploadDocument,
  uploadClaimReceiptFile: uploadDocument,
});

function image(call: Call): FileAnswer {
  const fileId = call.number('id');
  const { everywhere } = call.store;
  const photo = everywhere.first(albumImgs, { fileId });
  const store = storeOfAlbum(call, photo && everywhere.get(albums, photo.albumId!));
  const { type = '' } = store.get(files, fileId) ?? refuse('No Data');
  return new FileAnswer(type, store.blob(files, 'bytes', fileId)!);
}

function uploadToAlbum(call: Call): string {
  const { albumId } = albumOf(call, call.number('albumOwner'), call.number('albumType'));
  call.store.insert(albumImgs, { albumId, ...storePicture(call) });
  return 'Upload successfully';
}

/** Answers the id under which a leave request or a claim takes the file. */
function uploadDocument(call: Call): number {
  return storeFile(call, 'image/', 'application/pdf');
}
