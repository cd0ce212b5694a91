import { schema } from '@app/core/entity/schema';

/** A picture of an album. Its addresses are relative, and hold a "?" already. */
export class AlbumImg {
  albumImgId?: number;
  albumId?: number;
  imgUrl = '';
  thurUrl = '';
  thurUrl2 = '';

  static readonly schema = schema<AlbumImg>('AlbumImg', {
    albumImgId: 'int',
    albumId: 'int',
    imgUrl: 'raw',
    thurUrl: 'raw',
    thurUrl2: 'raw',
  });
}
