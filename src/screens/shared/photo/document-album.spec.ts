/*
 * Runs both kinds of photo album, the one for documents and the one for attached files, against
 * the test server. `Documents` hosts one of each, and a test gives an id to only one of them.
 * `openDocuments` opens that host and returns helpers that tap, upload and list thumbnails, so the
 * same steps can check either kind.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { PhotoLibrary } from '@screens/shared/photo/photo-library';
import { TypeParam } from '@app/core/entity/type-param';
import { addClaim } from '@server/testing/claims';
import { beginSale } from '@server/testing/orders';
import { demoUsers, open } from '@testing/open';
import { Attachment } from '@app/erp/entity/attachment';
import { DocumentAlbum } from './document-album';
import { FileAttachments } from './file-attachments';
import { albumKit } from './photo-album';

/**
 * The least a `FileAttachments` needs to work: its type code, and the two service calls that
 * upload a file and attach it.
 */
@Component({ selector: 'claim-files', imports: albumKit, templateUrl: './photo-album.html' })
class ClaimFiles extends FileAttachments {
  protected readonly type = TypeParam.ATTACHMENT_T_CLAIM;
  protected uploadFile = (file: File) => this.attachmentService.uploadClaimFile(file);
  protected attach = (file: Attachment) => this.attachmentService.createClaimAttachment(file);
}

@Component({
  imports: [ClaimFiles, DocumentAlbum],
  template: `
    <document-album [type]="type" [owner]="orderId" />
    <claim-files [owner]="claimId" />
  `,
})
class Documents {
  readonly type = TypeParam.ALBUM_T_TRANS_ATTACHMENT;
  /**
   * An id left at 0 means no record, and that album refuses to add pictures.
   */
  orderId = 0;
  claimId = 0;
}

const [mei] = demoUsers('mei');

async function openDocuments(params: Partial<Documents>) {
  const opened = await open(Documents, { as: 'mei', params });
  const page = opened.fixture.nativeElement as HTMLElement;
  // Taps the first match on the whole page, so `icon-button` means the first picture's remove
  // button, and waits until the server has answered.
  const tap = async (selector: string) => {
    page.querySelector<HTMLElement>(selector)!.click();
    await opened.waitForReplies();
  };
  /** Uploads a picture. The server checks only its first bytes. */
  const add = async (content = 'GIF89a') => {
    const picture = new File([content], 'photo.jpg');
    // Replaces the device's gallery, so the bytes reach the server without being turned into a
    // JPEG.
    vi.spyOn(TestBed.inject(PhotoLibrary), 'pick').mockResolvedValue(picture);
    await tap(params.orderId ? 'document-album ion-button' : 'claim-files ion-button');
  };
  // The `src` property gives the full address, which the tests can fetch.
  const thumbnails = () => [...page.querySelectorAll('img')].map((image) => image.src);
  return { ...opened, tap, add, thumbnails };
}

// The parameters are functions so that each record is created when its test runs, not while the
// tests are being collected.
it.each([
  ['a document', () => ({ orderId: beginSale(mei) })],
  ['a claim', () => ({ claimId: addClaim(mei) })],
])('shows the pictures of %s, and deletes them', async (_, params) => {
  const { add, tap, thumbnails, dialogs } = await openDocuments(params());
  await add();
  await add();
  const [first, second] = thumbnails();
  // The name ends in `.jpg`, but the content starts as a GIF, and the type served follows the
  // content.
  expect((await fetch(second)).headers.get('content-type')).toBe('image/gif');

  // Declines once: the first tap must leave both pictures, and the second, which is confirmed,
  // removes the first.
  dialogs.confirm.mockResolvedValueOnce(false);
  await tap('icon-button');
  expect(thumbnails()).toEqual([first, second]);
  await tap('icon-button');
  expect(thumbnails()).toEqual([second]);
  // The file must be gone from the server too, not just from the list.
  expect((await fetch(first)).ok).toBe(false);
});

it('tells a refused picture', async () => {
  const { add, thumbnails, dialogs } = await openDocuments({ orderId: beginSale(mei) });
  await add('a text');
  expect(dialogs.alertError).toHaveBeenCalledWith('This kind of file is not supported');
  expect(thumbnails()).toEqual([]);
});
