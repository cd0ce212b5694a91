import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { getAddrOnPaper } from '@app/erp/entity/address-text';
import { MOBILE_NUMBER } from '@server/areas/company/directory';
import { network, Viewer } from '@server/areas/cross-company';
import { nonEmpty, Wording } from '@server/documents/wording';
import { Paper } from '@server/print/paper';
import { ReadonlyStore } from '@server/store/store';
import { contactOf } from './contacts';
import { addrs } from './tables';

const { COMMON_ACTIVE } = StatusParam;

/** The head of a paper: the company that wrote the document, whose store is given. */
export function letterhead(
  viewer: Viewer,
  store: ReadonlyStore,
  entId: number,
  words?: Wording,
): Paper['company'] {
  const { name = '', fullName, tel, email } = network(viewer).get(entId) ?? {};
  const contact = contactOf(store, entId, TypeParam.CONTACT_K_DEFAULT_BILL);
  const offices = { owner: entId, type: TypeParam.ADDR_T_COM_LIST, stat: COMMON_ACTIVE };
  const office = store.first(addrs, offices);
  const known = fullName || name;
  return {
    entId,
    // An office that was registered by mobile has its owner's number as its name.
    name: (MOBILE_NUMBER.test(known) && office?.text1) || known,
    lines: nonEmpty(
      getAddrOnPaper(office),
      words?.country(office?.country),
      contact?.tel || contact?.mobile || tel,
      contact?.email || email,
    ),
  };
}
