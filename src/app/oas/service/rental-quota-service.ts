import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { RentalContract } from '../entity/rental-contract';
import { RentalQuota } from '../entity/rental-quota';

@Injectable({ providedIn: 'root' })
export class RentalQuotaService {
  private readonly _requestService = inject(RequestService);

  createRentalQuota(quota: Partial<RentalQuota>): Reply<RentalQuota> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/createRentalQuota.action',
      params: {
        ...fields('rentalQuota', quota, ['toId']),
        'rentalQuota.stat': StatusParam.COMMON_CREATING,
      },
      read: asRecord(RentalQuota),
    });
  }

  updateRentalQuota(quota: Partial<RentalQuota>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/updateRentalQuota.action',
      params: fields('rentalQuota', quota, ['rentalQuotaId', 'custRef']),
      read: asMessage,
    });
  }

  /** Succeeds if it may be edited. */
  gotoEditRentalQuota({ rentalQuotaId }: Partial<RentalQuota>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/gotoEditRentalQuota.action',
      params: { rentalQuotaId },
      read: asOutcome,
    });
  }

  saveRentalQuota(quota: Partial<RentalQuota>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/saveRentalQuota.action',
      params: fields('rentalQuota', quota, ['rentalQuotaId', 'custRef']),
      read: asMessage,
    });
  }

  saveRentalQuotaAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/saveRentalQuotaAllData.action',
      params,
      read: asMessage,
    });
  }

  doneRentalQuotaAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/doneRentalQuotaAllData.action',
      params,
      read: asMessage,
    });
  }

  enableRentalQuotaList(rentalQuotaIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/enableRentalQuotaList.action',
      params: { rentalQuotaIdList },
      read: asMessage,
    });
  }

  disableRentalQuotaList(rentalQuotaIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/disableRentalQuotaList.action',
      params: { rentalQuotaIdList },
      read: asMessage,
    });
  }

  deleteRentalQuotaListByStat(rentalQuotaIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/deleteRentalQuotaListByStat.action',
      params: { rentalQuotaIdList },
      read: asMessage,
    });
  }

  deleteRentalQuotaList(rentalQuotaIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/deleteRentalQuotaList.action',
      params: { rentalQuotaIdList },
      read: asMessage,
    });
  }

  getRentalQuotaById(rentalQuotaId: Id): Reply<RentalQuota> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalQuotaById.action',
      params: { rentalQuotaId },
      read: asRecord(RentalQuota),
    });
  }

  getRentalQuotaByAttr(quota: Partial<RentalQuota>): Reply<RentalQuota> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalQuotaByAttr.action',
      params: fields('rentalQuota', quota, ['rentalQuotaId', 'frId', 'toId', 'owner']),
      read: asRecord(RentalQuota),
    });
  }

  getRentalQuotaList(quota: Partial<RentalQuota>): Reply<RentalQuota[]> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalQuotaList.action',
      params: fields('rentalQuota', quota, ['frId', 'toId', 'stat', ...PERIOD_AND_PAGING]),
      read: asList(RentalQuota),
    });
  }

  transferRentalQuotaAsContract(quota: Partial<RentalQuota>): Reply<RentalContract> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/transferRentalQuotaAsContract.action',
      params: fields('rentalQuota', quota, ['rentalQuotaId']),
      read: asRecord(RentalContract),
    });
  }
}
