import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { RentalService } from '../entity/rental-service';

@Injectable({ providedIn: 'root' })
export class RentalServiceService {
  private readonly _requestService = inject(RequestService);

  createRentalServiceByRentalServiceEnquiry(enquiryId: Id): Reply<RentalService> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/createRentalServiceByRentalServiceEnquiry.action',
      params: { 'rentalServiceEnquiry.enquiryId': enquiryId },
      read: asRecord(RentalService),
    });
  }

  createRentalService({ toId }: Partial<RentalService>): Reply<RentalService> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/createRentalService.action',
      params: fields('rentalService', { toId, stat: StatusParam.COMMON_CREATING }, [
        'toId',
        'stat',
      ]),
      read: asRecord(RentalService),
    });
  }

  createRentalServiceWithoutContract(params: Params): Reply<RentalService> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/createRentalServiceWithoutContract.action',
      params,
      read: asRecord(RentalService),
    });
  }

  createRentalServiceByContractInstallItm(params: Params): Reply<RentalService> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/createRentalServiceByContractInstallItm.action',
      params,
      read: asRecord(RentalService),
    });
  }

  updateRentalService(order: Partial<RentalService>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/updateRentalService.action',
      params: fields('rentalService', order, ['rentalServiceId', 'custRef']),
      read: asMessage,
    });
  }

  /** Succeeds if the order may be edited now. */
  gotoEditRentalService({ rentalServiceId }: Partial<RentalService>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/gotoEditRentalService.action',
      params: { rentalServiceId },
      read: asMessage,
    });
  }

  saveRentalServiceAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/saveRentalServiceAllData.action',
      params,
      read: asMessage,
    });
  }

  /** Asks the engineer to take the order. */
  assigningRentalServiceAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/assigningRentalServiceAllData.action',
      params,
      read: asMessage,
    });
  }

  /** The engineer accepts the order. */
  assignedRentalServiceAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/assignedRentalServiceAllData.action',
      params,
      read: asMessage,
    });
  }

  rejectRentalServiceAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/rejectRentalServiceAllData.action',
      params,
      read: asMessage,
    });
  }

  submitRentalServiceAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/submitRentalServiceAllData.action',
      params,
      read: asMessage,
    });
  }

  /** Closes the order. */
  doneRentalServiceAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/doneRentalServiceAllData.action',
      params,
      read: asMessage,
    });
  }

  enableRentalServiceList(rentalServiceIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/enableRentalServiceList.action',
      params: { rentalServiceIdList },
      read: asMessage,
    });
  }

  disableRentalServiceList(rentalServiceIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/disableRentalServiceList.action',
      params: { rentalServiceIdList },
      read: asMessage,
    });
  }

  deleteRentalServiceListByStat(rentalServiceIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/deleteRentalServiceListByStat.action',
      params: { rentalServiceIdList },
      read: asMessage,
    });
  }

  deleteRentalServiceList(rentalServiceIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/deleteRentalServiceList.action',
      params: { rentalServiceIdList },
      read: asMessage,
    });
  }

  getRentalServiceById(rentalServiceId: Id): Reply<RentalService> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalServiceById.action',
      params: { rentalServiceId },
      read: asRecord(RentalService),
    });
  }

  getRentalServiceByAttr(order: Partial<RentalService>): Reply<RentalService> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalServiceByAttr.action',
      params: fields('rentalService', order, ['rentalServiceId', 'frId', 'toId', 'owner']),
      read: asRecord(RentalService),
    });
  }

  getRentalServiceList(order: Partial<RentalService>): Reply<RentalService[]> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalServiceList.action',
      params: fields('rentalService', order, ['frId', 'toId', 'stat', ...PERIOD_AND_PAGING]),
      read: asList(RentalService),
    });
  }
}
