import { BaseEntity } from '@app/core/entity/base-entity';
import { byCode, Code } from '@app/core/entity/code';
import { schema } from '@app/core/entity/schema';
import { TypeParam as Type } from '@app/core/entity/type-param';

/** A user's bookmark of a document. */
export class Favorite extends BaseEntity {
  /** The document's reference. */
  title = '';

  favoriteId?: number;
  owner?: number;
  /** The document's id. */
  customer?: number;
  /** The kind of document: a `FAVORITE_T_` code. */
  type?: number;
  /** The document's status, and its second status: for an order, that of its payment. */
  custStat1?: number;
  custStat2?: number;
  /** The document's approval status, from a server that sends it. */
  statAudit?: number;
  crtDate?: string;

  static readonly schema = schema<Favorite>('Favorite', {
    favoriteId: 'int',
    owner: 'int',
    customer: 'int',
    type: 'int',
    custStat1: 'int',
    custStat2: 'int',
    statAudit: 'int',
  });
}

const activityTypes = {
  [Type.FAVORITE_T_PURCHASE]: Type.ACTIVITY_T_PURCHASE,
  [Type.FAVORITE_T_SALES]: Type.ACTIVITY_T_SALES,
  [Type.FAVORITE_T_QUOTATION]: Type.ACTIVITY_T_QUOTATION,
  [Type.FAVORITE_T_INV_PURCHASE]: Type.ACTIVITY_T_INV_PURCHASE,
  [Type.FAVORITE_T_INV_SALES]: Type.ACTIVITY_T_INV_SALES,
  [Type.FAVORITE_T_DO_PURCHASE]: Type.ACTIVITY_T_DO_PURCHASE,
  [Type.FAVORITE_T_DO_SALES]: Type.ACTIVITY_T_DO_SALES,
  [Type.FAVORITE_T_MNY_PAYMENT]: Type.ACTIVITY_T_MNY_PAYMENT,
  [Type.FAVORITE_T_MNY_RECEIVING]: Type.ACTIVITY_T_MNY_RECEIVING,
  [Type.FAVORITE_T_LEAVE]: Type.ACTIVITY_T_LEAVE,
  [Type.FAVORITE_T_ATTENDANCE]: Type.ACTIVITY_T_ATTENDANCE,
  [Type.FAVORITE_T_CLAIM]: Type.ACTIVITY_T_CLAIM,
  [Type.FAVORITE_T_PAYROLL]: Type.ACTIVITY_T_PAYROLL,
  [Type.FAVORITE_T_FUND]: Type.ACTIVITY_T_FUND,
  [Type.FAVORITE_T_MNY_OTHER_EXPENSE]: Type.ACTIVITY_T_MNY_OTHER_EXPENSE,
  [Type.FAVORITE_T_MNY_OTHER_INCOME]: Type.ACTIVITY_T_MNY_OTHER_INCOME,
  [Type.FAVORITE_T_RENTAL_QUOTA]: Type.ACTIVITY_T_RENTAL_QUOTA,
  [Type.FAVORITE_T_RENTAL_CONTRACT]: Type.ACTIVITY_T_RENTAL_CONTRACT,
  [Type.FAVORITE_T_RENTAL_SERVICE]: Type.ACTIVITY_T_RENTAL_SERVICE,
};

/** The `ACTIVITY_T_` code of a bookmarked document, by which its statuses are found. */
export function activityTypeOf({ type }: Pick<Favorite, 'type'>): Code {
  return byCode(activityTypes, type);
}
