/*
 * Sends the form's record through the `write` of its base class and stays on the page. The edited
 * mark is cleared only after a success, so a failed attempt still counts as unsaved.
 */
import { Component } from '@angular/core';
import { formKit } from '@screens/shared/form/form-kit';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';
import { DistributorForm } from './distributor-form';

/** Creates a distributor, and stays open with what was typed. */
@Component({
  selector: 'distributor-create',
  templateUrl: './distributor-form.html',
  imports: [FooterBar, kit, formKit],
})
export class DistributorCreate extends DistributorForm {
  async createDistributor(): Promise<void> {
    if (await this.run(this.sendOnce(() => this.write(this.record!)))) this.isEdited = false;
  }
}
