import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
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
export class AddrService extends ActionService {
  getAddrById = (addrId: Id) => this.ask('addr/getAddrById.action', asRecord(Addr), { addrId });
  getAddrByAttr = (addr: Partial<Addr>) =>
    this.ask('addr/getAddrByAttr.action', asRecordOrNull(Addr), fields('addr', addr, QUERY_FIELDS));
  getAddrListByAttr = (addr: Partial<Addr>) =>
    this.ask('addr/getAddrList.action', asList(Addr), fields('addr', addr, QUERY_FIELDS));

  /** Creates or updates a staff member's only address. */
  saveStaffAddr = (addr: Addr) =>
    this.ask(
      'staff/saveStaffAddr.action',
      asOutcome,
      fields('addr', addr, ['owner', 'addrId', ...POSTAL_FIELDS]),
    );

  /** The contact at one of a document's addresses. Null when there is none. */
  getTransfAddrByAttr = (transfId: Id, { transfType, type }: AddressKind) =>
    this.ask('transf/getTransfAddrByAttr.action', asOptional(TransfAddr), {
      'transfAddr.transfId': transfId,
      'transfAddr.transfType': transfType,
      'transfAddr.type': type,
    });
}
