import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { RentalContract } from '../entity/rental-contract';

@Injectable({ providedIn: 'root' })
export class RentalContractService {
  private readonly _requestService = inject(RequestService);

  createRentalContract(contract: Partial<RentalContract>): Reply<RentalContract> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/createRentalContract.action',
      params: {
        ...fields('rentalContract', contract, ['toId']),
        'rentalContract.stat': StatusParam.COMMON_CREATING,
      },
      read: asRecord(RentalContract),
    });
  }

  updateRentalContract(contract: Partial<RentalContract>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/updateRentalContract.action',
      params: fields('rentalContract', contract, ['rentalContractId', 'custRef']),
      read: asMessage,
    });
  }

  /** Succeeds if it may be edited. */
  gotoEditRentalContract({ rentalContractId }: Partial<RentalContract>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/gotoEditRentalContract.action',
      params: { rentalContractId },
      read: asOutcome,
    });
  }

  saveRentalContract(contract: Partial<RentalContract>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/saveRentalContract.action',
      params: fields('rentalContract', contract, ['rentalContractId', 'custRef']),
      read: asMessage,
    });
  }

  doneRentalContract(contract: Partial<RentalContract>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/doneRentalContract.action',
      params: fields('rentalContract', contract, ['rentalContractId', 'custRef']),
      read: asMessage,
    });
  }

  saveRentalContractAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/saveRentalContractAllData.action',
      params,
      read: asMessage,
    });
  }

  doneRentalContractAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/doneRentalContractAllData.action',
      params,
      read: asMessage,
    });
  }

  enableRentalContractList(rentalContractIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/enableRentalContractList.action',
      params: { rentalContractIdList },
      read: asMessage,
    });
  }

  disableRentalContractList(rentalContractIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/disableRentalContractList.action',
      params: { rentalContractIdList },
      read: asMessage,
    });
  }

  deleteRentalContractListByStat(rentalContractIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/deleteRentalContractListByStat.action',
      params: { rentalContractIdList },
      read: asMessage,
    });
  }

  deleteRentalContractList(rentalContractIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/deleteRentalContractList.action',
      params: { rentalContractIdList },
      read: asMessage,
    });
  }

  getRentalContractById(rentalContractId: Id): Reply<RentalContract> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalContractById.action',
      params: { rentalContractId },
      read: asRecord(RentalContract),
    });
  }

  getRentalContractByAttr(contract: Partial<RentalContract>): Reply<RentalContract> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalContractByAttr.action',
      params: fields('rentalContract', contract, ['rentalContractId', 'frId', 'toId', 'owner']),
      read: asRecord(RentalContract),
    });
  }

  getRentalContractList(contract: Partial<RentalContract>): Reply<RentalContract[]> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalContractList.action',
      params: fields('rentalContract', contract, ['frId', 'toId', 'stat', ...PERIOD_AND_PAGING]),
      read: asList(RentalContract),
    });
  }
}
