/** A picture of an album. Its addresses are relative, and hold a "?" already. */
export class AlbumImg {
  albumImgId?: number;
  albumId?: number;
  imgUrl = '';
  thurUrl = '';
  thurUrl2 = '';
}
