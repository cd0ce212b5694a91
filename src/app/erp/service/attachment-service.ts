import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids, Params } from '@app/core/util/fields';
import { asList, asMessage, asNumber, asOutcome, asRecord } from '@app/core/util/readers';
import { Album } from '../entity/album';
import { AlbumImg } from '../entity/album-img';
import { Attachment } from '../entity/attachment';

/** For each kind of album, the operation that finds it and the action that uploads a picture. */
const ALBUMS = {
  [TypeParam.ALBUM_T_TRANS_ATTACHMENT]: {
    find: 'checkOrCreateProdTransAttachments',
    upload: 'file/uploadProdTransAttachmentPhoto.action',
  },
  [TypeParam.ALBUM_T_INV_ATTACHMENT]: {
    find: 'checkOrCreateInvAttachments',
    upload: 'file/uploadInvAttachmentPhoto.action',
  },
  [TypeParam.ALBUM_T_MNY_ATTACHMENT]: {
    find: 'checkOrCreateMnyTransAttachments',
    upload: 'file/uploadMnyTransAttachmentPhoto.action',
  },
  [TypeParam.ALBUM_T_CERT_ATTACHMENT]: {
    find: 'checkOrCreateCertificateAttachments',
    upload: 'file/uploadCertificateAttachmentPhoto.action',
  },
  [TypeParam.ALBUM_T_RENTAL_QUOTA_ATTACHMENT]: {
    find: 'checkOrCreateRentalQuotaAttachments',
    upload: 'file/uploadProdTransAttachmentPhoto.action',
  },
  [TypeParam.ALBUM_T_RENTAL_CONTRACT_ATTACHMENT]: {
    find: 'checkOrCreateRentalContractAttachments',
    upload: 'file/uploadProdTransAttachmentPhoto.action',
  },
  [TypeParam.ALBUM_T_RENTAL_SERVICE_ATTACHMENT]: {
    find: 'checkOrCreateRentalServiceAttachments',
    upload: 'file/uploadProdTransAttachmentPhoto.action',
  },
} as const;

export type AlbumType = keyof typeof ALBUMS;

/** The photo albums of documents, and the files of leave requests and claims. */
@Injectable({ providedIn: 'root' })
export class AttachmentService {
  private readonly _requestService = inject(RequestService);

  /** The album of a stored document. The server creates it at the first request. */
  checkOrCreateAlbum(type: AlbumType, owner: number): Reply<Album> {
    return this[ALBUMS[type].find]({ 'album.owner': owner, 'album.type': type });
  }

  checkOrCreateProdTransAttachments(params: Params): Reply<Album> {
    return this.album('content/checkOrCreateProdTransAttachments.action', params);
  }

  checkOrCreateInvAttachments(params: Params): Reply<Album> {
    return this.album('content/checkOrCreateInvAttachments.action', params);
  }

  checkOrCreateMnyTransAttachments(params: Params): Reply<Album> {
    return this.album('content/checkOrCreateMnyTransAttachments.action', params);
  }

  checkOrCreateCertificateAttachments(params: Params): Reply<Album> {
    return this.album('content/checkOrCreateCertificateAttachments.action', params);
  }

  checkOrCreateRentalQuotaAttachments(params: Params): Reply<Album> {
    return this.album('content/checkOrCreateRentalQuotaAttachments.action', params);
  }

  checkOrCreateRentalContractAttachments(params: Params): Reply<Album> {
    return this.album('content/checkOrCreateRentalContractAttachments.action', params);
  }

  checkOrCreateRentalServiceAttachments(params: Params): Reply<Album> {
    return this.album('content/checkOrCreateRentalServiceAttachments.action', params);
  }

  /** The album of a delivery order. It has no album type of its own, so the caller names one. */
  checkOrCreateProdTransfAttachments(params: Params): Reply<Album> {
    return this.album('content/checkOrCreateProdTransfAttachments.action', params);
  }

  uploadAlbumImg(type: AlbumType, owner: number, file: File): Reply {
    return this._requestService.uploadFileWithToken({
      url: ALBUMS[type].upload,
      file,
      params: { albumOwner: owner, albumType: type },
      read: asOutcome,
    });
  }

  getAlbumImgListByAttr(album: Album): Reply<AlbumImg[]> {
    return this._requestService.requestByPostWithToken({
      url: 'content/getAlbumImgListByAttr.action',
      params: fields('albumImg', album, ['albumId']),
      read: asList(AlbumImg),
    });
  }

  deleteAlbumImgList(albumImgIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'content/deleteAlbumImgList.action',
      params: { albumImgIdList },
      read: asMessage,
    });
  }

  /** Answers the new file's id, which `createLeaveAttachment` takes. */
  uploadLeaveFile(file: File): Reply<number> {
    return this._requestService.uploadFileWithToken({
      url: 'file/uploadLeveAttachmentFile.action',
      file,
      read: asNumber,
    });
  }

  /** Answers the new file's id, which `createClaimAttachment` takes. */
  uploadClaimFile(file: File): Reply<number> {
    return this._requestService.uploadFileWithToken({
      url: 'file/uploadClaimReceiptFile.action',
      file,
      read: asNumber,
    });
  }

  createLeaveAttachment(attachment: Attachment): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'attachment/createLeaveAttachment.action',
      params: fields('attachment', attachment, ['fileId', 'owner']),
      read: asOutcome,
    });
  }

  createClaimAttachment(attachment: Attachment): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'attachment/createClaimAttachment.action',
      params: fields('attachment', attachment, ['fileId', 'owner']),
      read: asOutcome,
    });
  }

  getAttachmentListByAttr(attachment: Attachment): Reply<Attachment[]> {
    return this._requestService.requestByPostWithToken({
      url: 'attachment/getAttachmentList.action',
      params: fields('attachment', attachment, ['owner', 'type']),
      read: asList(Attachment),
    });
  }

  deleteAttachmentList(attachmentIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'attachment/deleteAttachmentList.action',
      params: { attachmentIdList },
      read: asMessage,
    });
  }

  private album(url: string, params: Params): Reply<Album> {
    return this._requestService.requestByPostWithToken({ url, params, read: asRecord(Album) });
  }
}
