/*
 * Describes quotations to the shared agreement screens as one object of type codes, an edit right
 * and calls. The quotation's form, detail page and list each hold such an object as their kind, so
 * the shared code can read, edit, open or delete a quotation without naming its service.
 */
import { inject } from '@angular/core';
import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { FuncService } from '@app/cms/service/func-service';
import { RentalQuota } from '@app/oas/entity/rental-quota';
import { RentalQuotaService } from '@app/oas/service/rental-quota-service';
import { Navigation } from '@screens/base/navigation/navigation';
import { AgreementKind, DayField } from '../agreement/agreement-kind';

export const QUOTA_DAYS: DayField<RentalQuota>[] = [
  { label: 'Quota Date', field: 'quotaDate' },
  { label: 'Expired Date', field: 'expireDate' },
];

/**
 * Must be called in an injection context, such as a field initializer, because it uses inject. The
 * functions it returns hold on to the service and the navigation and can run later.
 */
export function injectQuotaKind(): AgreementKind<RentalQuota> {
  const service = inject(RentalQuotaService);
  const navigation = inject(Navigation);
  return {
    statusKind: 'rentalQuota',
    mayEdit: inject(FuncService).checkCurrUserFuncByVal(FuncParam.RENTAL_QUOTA_EDIT),
    codes: {
      audit: Type.AUDITREL_T_RENTAL_QUOTA,
      bookmark: Type.FAVORITE_T_RENTAL_QUOTA,
      memo: Type.RMK_T_RENTAL_QUOTA,
      operator: Type.RENTALREL_T_QUOTA_OPERATOR,
      album: Type.ALBUM_T_RENTAL_QUOTA_ATTACHMENT,
      contact: {
        transfType: Type.TRANSFADDR_T_RENTAL_QUOTA_CONTACT,
        type: Type.ADDR_T_RENTAL_QOUTA_CONTACT,
      },
    },
    idOf: ({ rentalQuotaId }) => rentalQuotaId,
    // Only the id and the owner go into the query, so a partial quotation is enough to read the
    // whole one.
    read: ({ rentalQuotaId, owner }) => service.getRentalQuotaByAttr({ rentalQuotaId, owner }),
    gotoEdit: (quota) => service.gotoEditRentalQuota(quota),
    // Leaving out isNew opens the form for an existing quotation, so callers with a fresh draft
    // must pass true.
    openForm: (currRentalQuota, isNew = false) =>
      navigation.push('RentalQuotaCreate', { currRentalQuota, isNew }),
    delete: ({ rentalQuotaId }) => service.deleteRentalQuotaListByStat(rentalQuotaId),
  };
}
