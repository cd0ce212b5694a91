import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRawText, asRecord } from '@app/core/util/readers';
import { ProdImg } from '../entity/prod-img';

/** The pictures in the albums of products. */
@Injectable({ providedIn: 'root' })
export class ProdImgService {
  private readonly _requestService = inject(RequestService);

  getProdImgList(img: Partial<ProdImg>): Reply<ProdImg[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdImgList.action',
      params: fields('prodImg', img, ['prodImgId', 'prodId', 'stat']),
      read: asList(ProdImg),
    });
  }

  getProdImgByAttr(img: Partial<ProdImg>): Reply<ProdImg> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdImgByAttr.action',
      params: fields('prodImg', img, ['prodImgId', 'prodId', 'stat']),
      read: asRecord(ProdImg),
    });
  }

  updateProdImg(img: ProdImg): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/updateProdImg.action',
      params: fields('prodImg', img, ['prodImgId', 'prodId', 'title', 'ord', 'descri']),
      read: asOutcome,
    });
  }

  deleteProdImgList(prodImgIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/deleteProdImgList.action',
      params: { prodImgIdList },
      read: asMessage,
    });
  }

  /** Adds a picture to the album. */
  uploadProdImg(prodId: Id, file: File): Reply {
    return this._requestService.uploadFileWithToken({
      url: 'file/uploadProdImg.action',
      file,
      params: { prodId },
      read: asOutcome,
    });
  }

  /** Answers the path of the picture, which becomes the product's `img` and `thumbImg`. */
  uploadProdIcon(prodId: Id, file: File): Reply<string> {
    return this._requestService.uploadFileWithToken({
      url: 'file/uploadProdIconPhoto.action',
      file,
      params: { prodId },
      read: asRawText,
    });
  }
}
