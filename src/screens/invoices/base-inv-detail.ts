import { Directive, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { oneOf } from '@app/core/entity/code';
import { StatusParam } from '@app/core/entity/status-param';
import { Id } from '@app/core/util/fields';
import { PrintService } from '@app/erp/service/print-service';
import { Inv } from '@app/fms/entity/inv';
import { InvService } from '@app/fms/service/inv-service';
import { RowOption } from '@screens/base/list/row-option';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { sideOf } from './invoice-sides';

const isUnsent = oneOf(
  StatusParam.COMMON_CREATING,
  StatusParam.COMMON_UNACTIVE,
  StatusParam.COMMON_DELETE,
);

/** What the screens of an invoice and of a tax invoice have in common. */
@Directive()
export abstract class BaseInvDetail extends DetailPage<Inv> {
  protected readonly invService = inject(InvService);
  protected readonly printService = inject(PrintService);
  protected readonly funcService = inject(FuncService);

  invId: Needed<Id>;
  protected readonly sideOf = sideOf;

  /** Asks for the invoice, with the type code that the server has last given. */
  protected get query(): Partial<Inv> {
    return { invId: this.invId, transType: this.record?.transType };
  }

  protected printOption(run: (inv: Inv) => unknown): RowOption<Inv> {
    return { text: 'Print or Email', show: ({ stat }) => !isUnsent(stat), run };
  }
}
