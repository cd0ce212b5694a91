import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { Id, Ids, Params } from '@app/core/util/fields';
import { asList, asMessage, asOutcome } from '@app/core/util/readers';
import { PrjImg } from '../entity/prj-img';

/** A photo that travels as a text instead of a file. */
function dataFields({ owner, title, descri, imgData }: PrjImg): Params {
  return { prjJobId: owner, title, descri, imgData };
}

/** The photos from the start and the close of project jobs. */
@Injectable({ providedIn: 'root' })
export class PrjImgService {
  private readonly _requestService = inject(RequestService);

  getPrjJobStartImgList(params: Params): Reply<PrjImg[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prj/getPrjJobStartImgList.action',
      params,
      read: asList(PrjImg),
    });
  }

  getPrjJobCloseImgList(params: Params): Reply<PrjImg[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prj/getPrjJobCloseImgList.action',
      params,
      read: asList(PrjImg),
    });
  }

  uploadAttachmentFileForStart(prjJobId: Id, file: File): Reply {
    return this._requestService.uploadFileWithToken({
      url: 'file/uploadPrjJobImgForStart.action',
      file,
      params: { prjJobId },
      read: asOutcome,
    });
  }

  uploadAttachmentFileForClose(prjJobId: Id, file: File): Reply {
    return this._requestService.uploadFileWithToken({
      url: 'file/uploadPrjJobImgForClose.action',
      file,
      params: { prjJobId },
      read: asOutcome,
    });
  }

  uploadPrjJobImgForStart(img: PrjImg): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'file/uploadPrjJobImgWithPhotoDataForStart.action',
      params: dataFields(img),
      read: asOutcome,
    });
  }

  uploadPrjJobImgForClose(img: PrjImg): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'file/uploadPrjJobImgWithPhotoDataForClose.action',
      params: dataFields(img),
      read: asOutcome,
    });
  }

  deletePrjJobImgList(prjImgIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prj/deletePrjJobImgList.action',
      params: { prjImgIdList },
      read: asMessage,
    });
  }
}
