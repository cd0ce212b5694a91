import { inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { ShareDataService } from '@app/core/service/share-data-service';
import { isWithOtherEngineer, RentalService } from '@app/oas/entity/rental-service';

/** Tells which orders the user can't change, since another engineer has them. */
export function injectIsForeign(): (order: RentalService) => boolean {
  const funcService = inject(FuncService);
  const shareDataService = inject(ShareDataService);
  return (order) =>
    isWithOtherEngineer(order, shareDataService.userSession.user, (rights) =>
      funcService.hasAnyRight(rights),
    );
}
