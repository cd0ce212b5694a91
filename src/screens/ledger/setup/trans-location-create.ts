/*
 * Creates or edits one location, in the same two steps as the class form: read fetches by
 * transLocationId or begins an empty record, and write updates or creates depending on the id in
 * the record.
 */
import { Component, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { TransLocation } from '@app/fms/entity/trans-location';
import { TransLocationService } from '@app/fms/service/trans-location-service';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

@Component({
  selector: 'trans-location-create',
  templateUrl: './classification-form.html',
  imports: [kit, formKit],
})
export class TransLocationCreate extends FormPage<TransLocation> {
  private readonly service = inject(TransLocationService);
  /**
   * Tells this form apart from the class form, which shares its template.
   */
  protected readonly title = 'Location';

  transLocationId?: number;

  protected read(): Reply<TransLocation> {
    return this.transLocationId
      ? this.service.getTransLocationById(this.transLocationId)
      : this.begin(new TransLocation());
  }

  protected write(record: TransLocation) {
    // A copy is sent, with the owner taken from the session whatever the record said.
    const transLocation = { ...record, owner: this.shareDataService.userSession.owner };
    return transLocation.transLocationId
      ? this.service.updateTransLocation(transLocation)
      : this.service.createTransLocation(transLocation);
  }
}
