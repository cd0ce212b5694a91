/*
 * Turns a product's picture records into the Photo shape that the grid takes, with `thurUrl` as
 * the thumbnail; a product without pictures gives an empty array.
 */
import { mapReply, Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { ProdImgService } from '@app/pms/service/prod-img-service';
import type { Photo } from '@screens/shared/photo/photo-viewer';

/** The pictures of a product, in the server's order. */
export function readPhotos(prodImgService: ProdImgService, prodId: Id): Reply<Photo[]> {
  return mapReply(prodImgService.getProdImgList({ prodId }), (pictures) =>
    pictures.map(({ prodImgId, title, imgUrl, thurUrl }) => ({
      id: prodImgId,
      title,
      url: imgUrl,
      thumbnail: thurUrl,
    })),
  );
}
