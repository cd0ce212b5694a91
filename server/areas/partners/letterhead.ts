import { TypeParam } from '@app/core/entity/type-param';
import { network } from '@server/areas/cross-company';
import { Call } from '@server/channel/call';
import { nonEmpty } from '@server/documents/wording';
import { Paper } from '@server/print/paper';
import { ReadonlyStore } from '@server/store/store';
import { formatAddress } from './addresses';
import { addrs } from './tables';

/** The head of a paper: the company that wrote the document, whose store is given. */
export function letterhead(call: Call, store: ReadonlyStore, entId: number): Paper['company'] {
  const { name = '', fullName, tel, email } = network(call).get(entId) ?? {};
  const office = store.first(addrs, { owner: entId, type: TypeParam.ADDR_T_COM_LIST });
  return {
    entId,
    name: fullName || name,
    lines: nonEmpty(office && formatAddress(office), tel, email),
  };
}
