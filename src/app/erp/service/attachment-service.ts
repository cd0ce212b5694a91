/*
 * Stores and lists what is attached to documents, in two separate ways. Photos belong to an album,
 * which is found by document and album type and whose pictures are then listed by album id. Files
 * of leave requests and claims take two steps: the upload answers a file id, and a second call
 * ties that id to its owner. The `ALBUMS` table connects each album type with its find method and
 * upload action.
 */
import { Injectable } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { ActionService } from '@app/core/service/action-service';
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

/**
 * Comes from the table's keys, so a kind added to `ALBUMS` is accepted at once. Because of `as
 * const`, each `find` value stays a literal method name, and the compiler reports an entry that
 * names no method of the service.
 */
export type AlbumType = keyof typeof ALBUMS;

/** The photo albums of documents, and the files of leave requests and claims. */
@Injectable({ providedIn: 'root' })
export class AttachmentService extends ActionService {
  /** The album of a stored document. The server creates it at the first request. */
  checkOrCreateAlbum = (type: AlbumType, owner: number) =>
    this[ALBUMS[type].find]({ 'album.owner': owner, 'album.type': type });

  /**
   * This method and those up to `checkOrCreateRentalServiceAttachments` are also called by name
   * through `ALBUMS`, so a search for direct calls doesn't show every use. Rename one together
   * with its table entry.
   */
  checkOrCreateProdTransAttachments = (params: Params) =>
    this.album('content/checkOrCreateProdTransAttachments.action', params);
  checkOrCreateInvAttachments = (params: Params) =>
    this.album('content/checkOrCreateInvAttachments.action', params);
  checkOrCreateMnyTransAttachments = (params: Params) =>
    this.album('content/checkOrCreateMnyTransAttachments.action', params);
  checkOrCreateCertificateAttachments = (params: Params) =>
    this.album('content/checkOrCreateCertificateAttachments.action', params);
  checkOrCreateRentalQuotaAttachments = (params: Params) =>
    this.album('content/checkOrCreateRentalQuotaAttachments.action', params);
  checkOrCreateRentalContractAttachments = (params: Params) =>
    this.album('content/checkOrCreateRentalContractAttachments.action', params);
  checkOrCreateRentalServiceAttachments = (params: Params) =>
    this.album('content/checkOrCreateRentalServiceAttachments.action', params);

  /** The album of a delivery order. It has no album type of its own, so the caller names one. */
  checkOrCreateProdTransfAttachments = (params: Params) =>
    this.album('content/checkOrCreateProdTransfAttachments.action', params);
  /**
   * The rental kinds use the same upload action as orders, so `albumType` has to go along to tell
   * them apart. The picture is addressed by owner and type, not by album id.
   */
  uploadAlbumImg = (type: AlbumType, owner: number, file: File) =>
    this.upload(ALBUMS[type].upload, asOutcome, file, { albumOwner: owner, albumType: type });

  /**
   * Takes an album but sends just its `albumId`, under the `albumImg` prefix. The album must
   * therefore come from the server, for example from `checkOrCreateAlbum`.
   */
  getAlbumImgListByAttr = (album: Album) =>
    this.ask(
      'content/getAlbumImgListByAttr.action',
      asList(AlbumImg),
      fields('albumImg', album, ['albumId']),
    );

  /**
   * Takes ids of pictures, not of albums; the spec passes a single id.
   */
  deleteAlbumImgList = (albumImgIdList: Ids) =>
    this.ask('content/deleteAlbumImgList.action', asMessage, { albumImgIdList });

  /** Answers the new file's id, which `createLeaveAttachment` takes. */
  uploadLeaveFile = (file: File) =>
    this.upload('file/uploadLeveAttachmentFile.action', asNumber, file);

  /** Answers the new file's id, which `createClaimAttachment` takes. */
  uploadClaimFile = (file: File) =>
    this.upload('file/uploadClaimReceiptFile.action', asNumber, file);

  /**
   * Call it after `uploadLeaveFile`, with the id from that answer as `fileId` and the leave
   * request as `owner`. Other properties of the attachment aren't sent.
   */
  createLeaveAttachment = (attachment: Attachment) =>
    this.ask(
      'attachment/createLeaveAttachment.action',
      asOutcome,
      fields('attachment', attachment, ['fileId', 'owner']),
    );

  /**
   * The claim's counterpart. The action alone tells the server that this is a claim, since `type`
   * isn't among the fields sent.
   */
  createClaimAttachment = (attachment: Attachment) =>
    this.ask(
      'attachment/createClaimAttachment.action',
      asOutcome,
      fields('attachment', attachment, ['fileId', 'owner']),
    );

  /**
   * Here `type` is sent, to separate the files of leave requests from those of claims. Set it
   * along with `owner`.
   */
  getAttachmentListByAttr = (attachment: Attachment) =>
    this.ask(
      'attachment/getAttachmentList.action',
      asList(Attachment),
      fields('attachment', attachment, ['owner', 'type']),
    );

  /**
   * Expects attachment ids, which differ from the file ids that the uploads answer.
   */
  deleteAttachmentList = (attachmentIdList: Ids) =>
    this.ask('attachment/deleteAttachmentList.action', asMessage, { attachmentIdList });
  /**
   * Though declared last, it can be used by the fields above, because their arrow functions look
   * it up when called and not while the service is being constructed.
   */
  private album = (url: string, params: Params) => this.ask(url, asRecord(Album), params);
}
