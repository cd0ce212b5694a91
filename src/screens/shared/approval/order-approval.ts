import { inject, Injectable } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isAuditable } from '@app/core/entity/status-rules';

/** Absent while it is loading. */
type Document = { statAudit?: number } | undefined;

/** The approval of orders, deliveries, invoices and payments, which a company turns on as a whole. */
@Injectable({ providedIn: 'root' })
export class OrderApproval {
  private readonly funcService = inject(FuncService);

  get f_order_audit(): boolean {
    return this.funcService.checkCurrWebSiteFuncByVal(FuncParam.ORD_AUDIT);
  }

  isAwaited(document: Document): boolean {
    return this.f_order_audit && !!document && isAuditable(document.statAudit);
  }

  /** Whether the document is approved, or needn't be. */
  isCleared(document: Document): boolean {
    return !this.f_order_audit || document?.statAudit === StatusParam.COMMON_ACTIVE;
  }
}
