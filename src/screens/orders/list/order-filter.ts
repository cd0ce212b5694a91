import { Component } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonList } from '@ionic/angular/ion-list';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { SessionPage } from '@screens/base/page/session-page';
import { FormText } from '@screens/shared/form/form-text';
import { kit } from '@screens/shared/page/kit';

/** The first and the last day of a list, each "YYYY-MM-DD" or empty. */
export interface DateRange {
  frDate: string;
  toDate: string;
}

/** Confines a list to a range of days. It answers the range, and nothing when it is only closed. */
@Component({
  selector: 'order-filter',
  templateUrl: './order-filter.html',
  imports: [FormText, IonFooter, IonList, IonToolbar, kit],
})
export class OrderFilter extends SessionPage<DateRange> {
  frDate = '';
  toDate = '';

  protected searchOrder(): Promise<void> {
    const { frDate, toDate } = this;
    return this.close({ frDate, toDate });
  }

  protected clearSearchOrder(): Promise<void> {
    return this.close({ frDate: '', toDate: '' });
  }
}
