/*
 * Creates or edits one class. With a transClassId the record is fetched, without one it begins
 * empty, and saving updates or creates depending on whether the record carries an id.
 */
import { Component, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { TransClass } from '@app/fms/entity/trans-class';
import { TransClassService } from '@app/fms/service/trans-class-service';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

@Component({
  selector: 'trans-class-create',
  templateUrl: './classification-form.html',
  imports: [kit, formKit],
})
export class TransClassCreate extends FormPage<TransClass> {
  private readonly service = inject(TransClassService);
  /**
   * The location form uses the same template, so the title is what names the kind of record.
   */
  protected readonly title = 'Class';

  transClassId?: number;

  protected read(): Reply<TransClass> {
    return this.transClassId
      ? this.service.getTransClassById(this.transClassId)
      : this.begin(new TransClass());
  }

  protected write(record: TransClass) {
    // The session's owner replaces any owner in the record; the record itself isn't altered.
    const transClass = { ...record, owner: this.shareDataService.userSession.owner };
    return transClass.transClassId
      ? this.service.updateTransClass(transClass)
      : this.service.createTransClass(transClass);
  }
}
