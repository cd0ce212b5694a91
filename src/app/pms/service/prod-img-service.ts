import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { ProdImg } from '../entity/prod-img';

/** The pictures in the albums of products. */
@Injectable({ providedIn: 'root' })
export class ProdImgService {
  private readonly _requestService = inject(RequestService);

  getProdImgList(img: Partial<ProdImg>): Reply<{ ProdImg: ProdImg[] }> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdImgList.action',
      params: fields('prodImg', img, ['prodImgId', 'prodId', 'stat']),
    });
  }

  getProdImgByAttr(img: Partial<ProdImg>): Reply<ProdImg> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdImgByAttr.action',
      params: fields('prodImg', img, ['prodImgId', 'prodId', 'stat']),
    });
  }

  updateProdImg(img: ProdImg): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/updateProdImg.action',
      params: fields('prodImg', img, ['prodImgId', 'prodId', 'title', 'ord', 'descri']),
    });
  }

  deleteProdImgList(prodImgIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/deleteProdImgList.action',
      params: { prodImgIdList },
    });
  }

  /** Adds a picture to the album. */
  uploadProdImg(prodId: Id, file: File): Reply {
    return this._requestService.uploadFileWithToken({
      url: 'file/uploadProdImg.action',
      file,
      params: { prodId },
    });
  }

  /** Answers the path of the picture, which becomes the product's `img` and `thumbImg`. */
  uploadProdIcon(prodId: Id, file: File): Reply {
    return this._requestService.uploadFileWithToken({
      url: 'file/uploadProdIconPhoto.action',
      file,
      params: { prodId },
    });
  }
}
