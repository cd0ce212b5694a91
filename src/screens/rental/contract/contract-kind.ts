/*
 * Binds the shared agreement screens to contracts, by putting the contract's type codes, service
 * calls and form route behind the `AgreementKind` interface.
 */
import { inject } from '@angular/core';
import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { FuncService } from '@app/cms/service/func-service';
import { RentalContract } from '@app/oas/entity/rental-contract';
import { RentalContractService } from '@app/oas/service/rental-contract-service';
import { Navigation } from '@screens/base/navigation/navigation';
import { AgreementKind } from '../agreement/agreement-kind';

/**
 * Must be called in an injection context, such as a field initializer, because it calls `inject`.
 * The right to edit is looked up once, when the object is made.
 */
export function injectContractKind(): AgreementKind<RentalContract> {
  const service = inject(RentalContractService);
  const navigation = inject(Navigation);
  return {
    statusKind: 'rentalContract',
    mayEdit: inject(FuncService).checkCurrUserFuncByVal(FuncParam.RENTAL_CONTRACT_EDIT),
    codes: {
      audit: Type.AUDITREL_T_RENTAL_CONTRACT,
      bookmark: Type.FAVORITE_T_RENTAL_CONTRACT,
      memo: Type.RMK_T_RENTAL_CONTRACT,
      operator: Type.RENTALREL_T_CONTRACT_OPERATOR,
      album: Type.ALBUM_T_RENTAL_CONTRACT_ATTACHMENT,
      contact: {
        transfType: Type.TRANSFADDR_T_RENTAL_CONTRACT_CONTACT,
        type: Type.ADDR_T_RENTAL_CONTRACT_CONTACT,
      },
    },
    idOf: ({ rentalContractId }) => rentalContractId,
    // `owner` is passed along if the record has it; a screen opened with just an id sends it as
    // undefined.
    read: ({ rentalContractId, owner }) =>
      service.getRentalContractByAttr({ rentalContractId, owner }),
    gotoEdit: (contract) => service.gotoEditRentalContract(contract),
    // `isNew` is false unless the caller sets it, so a row opened from `AgreementList` does not
    // count as a draft of this visit.
    openForm: (currRentalContract, isNew = false) =>
      navigation.push('RentalContractCreate', { currRentalContract, isNew }),
    // Passes on nothing but the id. `AgreementForm` reads the status afresh before calling this,
    // and `AgreementList` offers it by the status of the row.
    delete: ({ rentalContractId }) => service.deleteRentalContractListByStat(rentalContractId),
  };
}
