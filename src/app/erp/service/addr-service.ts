import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id } from '@app/core/util/fields';
import { asList, asOptional, asOutcome, asRecord, asRecordOrNull } from '@app/core/util/readers';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { Addr, POSTAL_FIELDS } from '../entity/addr';

const QUERY_FIELDS = ['addrId', 'owner', 'type', 'kind', 'stat'] satisfies (keyof Addr)[];

/** Which of a document's addresses is meant: a `TRANSFADDR_T_` and an `ADDR_T_` code. */
export interface AddressKind {
  transfType: number;
  type: number;
}

@Injectable({ providedIn: 'root' })
export class AddrService {
  private readonly _requestService = inject(RequestService);

  getAddrById(addrId: Id): Reply<Addr> {
    return this._requestService.requestByPostWithToken({
      url: 'addr/getAddrById.action',
      params: { addrId },
      read: asRecord(Addr),
    });
  }

  getAddrByAttr(addr: Partial<Addr>): Reply<Addr | null> {
    return this._requestService.requestByPostWithToken({
      url: 'addr/getAddrByAttr.action',
      params: fields('addr', addr, QUERY_FIELDS),
      read: asRecordOrNull(Addr),
    });
  }

  getAddrListByAttr(addr: Partial<Addr>): Reply<Addr[]> {
    return this._requestService.requestByPostWithToken({
      url: 'addr/getAddrList.action',
      params: fields('addr', addr, QUERY_FIELDS),
      read: asList(Addr),
    });
  }

  /** Creates or updates a staff member's only address. */
  saveStaffAddr(addr: Addr): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'staff/saveStaffAddr.action',
      params: fields('addr', addr, ['owner', 'addrId', ...POSTAL_FIELDS]),
      read: asOutcome,
    });
  }

  /** The contact at one of a document's addresses. Null when there is none. */
  getTransfAddrByAttr(transfId: Id, { transfType, type }: AddressKind): Reply<TransfAddr | null> {
    return this._requestService.requestByPostWithToken({
      url: 'transf/getTransfAddrByAttr.action',
      params: {
        'transfAddr.transfId': transfId,
        'transfAddr.transfType': transfType,
        'transfAddr.type': type,
      },
      read: asOptional(TransfAddr),
    });
  }
}
