/*
 * Runs the attachment service against a started test server, once for the photo albums of orders
 * and once for the files of claims. Each test follows one attachment from upload through listing
 * to deletion.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { TypeParam } from '@app/core/entity/type-param';
import { addClaim } from '@server/testing/claims';
import { beginSale } from '@server/testing/orders';
import { demoUsers, signIn, startServer } from '@testing/open';
import { AttachmentService } from './attachment-service';

const order = TypeParam.ALBUM_T_TRANS_ATTACHMENT;
const [mei] = demoUsers('mei');

let service: AttachmentService;

// Every test gets a fresh server and sign-in, and only then the service.
beforeEach(async () => {
  await startServer();
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  await signIn('mei');
  service = TestBed.inject(AttachmentService);
});

it('keeps the pictures of each document apart', async () => {
  // Pictures are listed by album id, so the document's album has to be fetched, or created, first.
  const pictures = async (owner: number) => {
    const { data: album } = await service.checkOrCreateAlbum(order, owner);
    return (await service.getAlbumImgListByAttr(album!)).data!;
  };
  const orderId = beginSale(mei);
  const photo = new File(['GIF89a'], 'photo.gif');
  expect(await service.uploadAlbumImg(order, orderId, photo)).toMatchObject({ ok: true });
  const [picture] = await pictures(orderId);
  expect(picture.thurUrl).toContain('?');
  // A second order has its own album, so the first order's photo must not show up in it.
  expect(await pictures(beginSale(mei))).toEqual([]);
  await service.deleteAlbumImgList(picture.albumImgId);
  expect(await pictures(orderId)).toEqual([]);
});

it('attaches a document to a claim', async () => {
  const owner = addClaim(mei);
  const file = new File(['%PDF-1.7'], 'certificate.pdf');
  const { data: fileId } = await service.uploadClaimFile(file);
  // The upload alone doesn't link the file to the claim; this call joins the two by their ids.
  await service.createClaimAttachment({ fileId, owner });
  const attached = async (type: number) =>
    (await service.getAttachmentListByAttr({ owner, type })).data!;
  // The same owner queried under the leave type yields no list at all, whereas the claim's list is
  // empty after the deletion below.
  expect(await attached(TypeParam.ATTACHMENT_T_LEAVE)).toBeUndefined();
  const [attachment] = await attached(TypeParam.ATTACHMENT_T_CLAIM);
  expect(attachment.fileUrl).toContain('?');
  await service.deleteAttachmentList(attachment.attachmentId);
  expect(await attached(TypeParam.ATTACHMENT_T_CLAIM)).toEqual([]);
});
