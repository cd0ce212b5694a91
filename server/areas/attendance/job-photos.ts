/*
 * Lists, adds and deletes the pictures of a project job, kept apart by whether they belong to its
 * start or its close. A photo row points to its job through `owner`, and access is decided on the
 * job: lists go through `readDocument`, while inserting and deleting rows go through
 * `editDocument`.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { Action, Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { listedRows } from '@server/channel/rows';
import { deleteFiles } from '@server/channel/uploads';
import { getDocument, readDocument } from '@server/documents/access';
import { editDocument } from '@server/documents/changes';
import { storePhoto } from '@server/documents/files';
import { jobPhotos, prjJobs } from './tables';

/** The `type` of a photo. */
const START = 1;
const CLOSE = 2;

export const jobPhotoActions: Area = requireRight([FuncParam.PRJ_JOB], {
  getPrjJobStartImgList: listPhotos(START),
  getPrjJobCloseImgList: listPhotos(CLOSE),
  deletePrjJobImgList,
});

export const jobUploadActions: Area = requireRight([FuncParam.PRJ_JOB], {
  uploadPrjJobImgForStart: uploadPhoto(START),
  uploadPrjJobImgForClose: uploadPhoto(CLOSE),
});

function listPhotos(type: number): Action {
  // The type is fixed when the area is built, so the form has no say in it.
  return (call) => {
    const { id: owner } = readDocument(call, prjJobs, call.number('prjJobId'));
    return { PrjImg: call.store.find(jobPhotos, { owner, type }) };
  };
}

function uploadPhoto(type: number): Action {
  return (call) => {
    editDocument(call, prjJobs, call.number('prjJobId'), ({ prjJobId: owner }) => {
      const photo = storePhoto(call, getDocument(call.store, prjJobs, owner));
      call.store.insert(jobPhotos, { owner, type, ...photo });
    });
    return 'Upload successfully';
  };
}

function deletePrjJobImgList(call: Call): string {
  // Read before the loop, because the file deletion at the end still needs these rows once they
  // are gone from the table.
  const photos = listedRows(call, jobPhotos);
  for (const { prjImgId, owner } of photos) {
    // The photos may belong to different jobs, so each one is deleted under an edit of its own
    // job.
    editDocument(call, prjJobs, owner, () => call.store.delete(jobPhotos, prjImgId));
  }
  deleteFiles(call, photos);
  return 'Deleted';
}
