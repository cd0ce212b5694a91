import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Prod } from '@app/pms/entity/prod';
import { Except } from '@server/store/store';

/** A service is never stocked, although the form of a new product starts with the switch on. */
export function isStocked({ invt, prodType }: Prod): boolean {
  return invt === SystemParam.RS_YES && prodType !== TypeParam.PROD_T_SERVICE;
}

/** The same as a criterion. */
export const STOCKED = {
  invt: SystemParam.RS_YES,
  prodType: new Except(TypeParam.PROD_T_SERVICE),
};
