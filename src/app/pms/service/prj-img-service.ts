import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { Id, Ids, Params } from '@app/core/util/fields';
import { asList, asMessage, asOutcome } from '@app/core/util/readers';
import { PrjImg } from '../entity/prj-img';

/** A photo that travels as a text instead of a file. */
function dataFields({ owner, title, descri, imgData }: PrjImg): Params {
  return { prjJobId: owner, title, descri, imgData };
}

/** The photos from the start and the close of project jobs. */
@Injectable({ providedIn: 'root' })
export class PrjImgService extends ActionService {
  getPrjJobStartImgList = (params: Params) =>
    this.ask('prj/getPrjJobStartImgList.action', asList(PrjImg), params);
  getPrjJobCloseImgList = (params: Params) =>
    this.ask('prj/getPrjJobCloseImgList.action', asList(PrjImg), params);
  uploadAttachmentFileForStart = (prjJobId: Id, file: File) =>
    this.upload('file/uploadPrjJobImgForStart.action', asOutcome, file, { prjJobId });
  uploadAttachmentFileForClose = (prjJobId: Id, file: File) =>
    this.upload('file/uploadPrjJobImgForClose.action', asOutcome, file, { prjJobId });
  uploadPrjJobImgForStart = (img: PrjImg) =>
    this.ask('file/uploadPrjJobImgWithPhotoDataForStart.action', asOutcome, dataFields(img));
  uploadPrjJobImgForClose = (img: PrjImg) =>
    this.ask('file/uploadPrjJobImgWithPhotoDataForClose.action', asOutcome, dataFields(img));
  deletePrjJobImgList = (prjImgIdList: Ids) =>
    this.ask('prj/deletePrjJobImgList.action', asMessage, { prjImgIdList });
}
