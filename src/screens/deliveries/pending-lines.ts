import { quantity } from '@app/core/entity/quantity';
import { ProdTransfItm } from '@app/wms/entity/prod-transf-itm';

/** The lines of which something is still to be received or picked, with that in `currRcvdQty`. */
export function pendingLines(lines: ProdTransfItm[]): ProdTransfItm[] {
  return lines
    .map((line) => ({ ...line, currRcvdQty: quantity(line.qty - line.qtyRcvd) }))
    .filter(({ currRcvdQty }) => currRcvdQty > 0);
}
