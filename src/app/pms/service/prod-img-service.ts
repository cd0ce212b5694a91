/*
 * Manages the `ProdImg` records of a product and uploads picture files. Queries and edits go
 * through `ask` with prefixed fields, while files go through `upload` with a bare `prodId`.
 * Uploading an icon only answers a path here; storing it on the product is a separate save by the
 * caller.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRawText, asRecord } from '@app/core/util/readers';
import { ProdImg } from '../entity/prod-img';

/** The pictures in the albums of products. */
@Injectable({ providedIn: 'root' })
export class ProdImgService extends ActionService {
  getProdImgList = (img: Partial<ProdImg>) =>
    this.ask(
      'prod/getProdImgList.action',
      asList(ProdImg),
      fields('prodImg', img, ['prodImgId', 'prodId', 'stat']),
    );

  /**
   * Takes the same filter as `getProdImgList`, but reads the reply as one record instead of a
   * list.
   */
  getProdImgByAttr = (img: Partial<ProdImg>) =>
    this.ask(
      'prod/getProdImgByAttr.action',
      asRecord(ProdImg),
      fields('prodImg', img, ['prodImgId', 'prodId', 'stat']),
    );

  /**
   * Changes the title, order and description only; no file is sent with it.
   */
  updateProdImg = (img: ProdImg) =>
    this.ask(
      'prod/updateProdImg.action',
      asOutcome,
      fields('prodImg', img, ['prodImgId', 'prodId', 'title', 'ord', 'descri']),
    );

  deleteProdImgList = (prodImgIdList: Ids) =>
    this.ask('prod/deleteProdImgList.action', asMessage, { prodImgIdList });

  /** Adds a picture to the album. */
  uploadProdImg = (prodId: Id, file: File) =>
    this.upload('file/uploadProdImg.action', asOutcome, file, { prodId });

  /** Answers the path of the picture, which becomes the product's `img` and `thumbImg`. */
  uploadProdIcon = (prodId: Id, file: File) =>
    this.upload('file/uploadProdIconPhoto.action', asRawText, file, { prodId });
}
