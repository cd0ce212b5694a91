import { Component } from '@angular/core';
import { FIRST_TRY_STORED, Reply, success } from '@app/core/entity/result';
import { Ent } from '@app/crm/entity/ent';
import { formKit } from '@screens/shared/form/form-kit';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';
import { DistributorForm } from './distributor-form';

/** Creates a distributor, and returns to the list. */
@Component({
  selector: 'rel-distributor-create',
  templateUrl: './distributor-form.html',
  imports: [FooterBar, kit, formKit],
})
export class RelDistributorCreate extends DistributorForm {
  async createDistributor(): Promise<void> {
    await this.saveAndClose();
  }

  /** Leaves out the server's usual message, so that the form shows its own. */
  protected override async write(currEnt: Ent): Reply {
    const result = await super.write(currEnt);
    const isUsual = result.ok && result.message !== FIRST_TRY_STORED;
    return isUsual ? success(result.data) : result;
  }
}
