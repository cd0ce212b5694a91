import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A photo of a project job, from its start or its close. */
export class PrjImg extends BaseEntity {
  prjImgId = 0;
  prjId = 0;
  /** The job's id. */
  owner = 0;
  type = 0;
  title = '';
  descri = '';
  imgUrl = '';
  thurUrl?: string;
  thurUrl2?: string;
  /** A photo that is sent as a text: "data:image/jpeg;base64,…". */
  imgData?: string;

  static readonly schema = schema<PrjImg>('PrjImg', {
    prjImgId: 'int',
    prjId: 'int',
    owner: 'int',
    type: 'int',
    imgUrl: 'raw',
    thurUrl: 'raw',
    thurUrl2: 'raw',
  });
}
