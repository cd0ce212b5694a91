import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { TypeParam } from '@app/core/entity/type-param';
import { signIn, startServer } from '@testing/open';
import { AttachmentService } from './attachment-service';

const order = TypeParam.ALBUM_T_TRANS_ATTACHMENT;
const contract = TypeParam.ALBUM_T_RENTAL_CONTRACT_ATTACHMENT;

let service: AttachmentService;

beforeEach(async () => {
  await startServer();
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  await signIn('mei');
  service = TestBed.inject(AttachmentService);
});

it('keeps the pictures of each document apart', async () => {
  const pictures = async (type: typeof order | typeof contract, owner: number) => {
    const { data: album } = await service.checkOrCreateAlbum(type, owner);
    return (await service.getAlbumImgListByAttr(album!)).data!;
  };
  const photo = new File(['GIF89a'], 'photo.gif');
  expect(await service.uploadAlbumImg(contract, 7, photo)).toMatchObject({ ok: true });
  const [picture] = await pictures(contract, 7);
  expect(picture.thurUrl).toContain('?');
  expect(await pictures(order, 7)).toEqual([]);
  expect(await pictures(contract, 8)).toEqual([]);
  await service.deleteAlbumImgList(picture.albumImgId);
  expect(await pictures(contract, 7)).toEqual([]);
});

it('attaches a document to a leave request', async () => {
  const file = new File(['%PDF-1.7'], 'certificate.pdf');
  const { data: fileId } = await service.uploadLeaveFile(file);
  await service.createLeaveAttachment({ fileId, owner: 7 });
  const attached = async (type: number) =>
    (await service.getAttachmentListByAttr({ owner: 7, type })).data!;
  expect(await attached(TypeParam.ATTACHMENT_T_CLAIM)).toEqual([]);
  const [attachment] = await attached(TypeParam.ATTACHMENT_T_LEAVE);
  expect(attachment.fileUrl).toContain('?');
  await service.deleteAttachmentList(attachment.attachmentId);
  expect(await attached(TypeParam.ATTACHMENT_T_LEAVE)).toEqual([]);
});
