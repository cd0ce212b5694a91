import { Directive, inject } from '@angular/core';
import { Ent } from '@app/crm/entity/ent';
import { ComService } from '@app/crm/service/com-service';
import { FormPage } from '@screens/base/page/form-page';

/** The name and the mail address of a new distributor. Only the server checks them. */
@Directive()
export abstract class DistributorForm extends FormPage<Ent> {
  private readonly comService = inject(ComService);

  abstract createDistributor(): Promise<void>;

  protected read() {
    return this.begin(new Ent());
  }

  protected write(currEnt: Ent) {
    return this.comService.createRelComForDistributor(currEnt);
  }
}
