import { Component, inject, Input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { addIcons } from 'ionicons';
import { filterCircle, filterOutline } from 'ionicons/icons';
import { BaseEntity } from '@app/core/entity/base-entity';
import { Navigation } from '@screens/base/navigation/navigation';

addIcons({ filterCircle, filterOutline });

/** In the header of a list: confines it to a range of days, and shows that it is confined. */
@Component({
  selector: 'date-filter',
  imports: [IonButton, IonIcon, TranslatePipe],
  template: `
    <ion-button [attr.aria-label]="'Filter' | translate" (click)="choose()">
      <ion-icon slot="icon-only" [name]="isOn ? 'filter-circle' : 'filter-outline'" />
    </ion-button>
  `,
})
export class DateFilter {
  private readonly navigation = inject(Navigation);
  @Input({ required: true }) screen!: { query: BaseEntity; load(): Promise<void> };

  protected get isOn(): boolean {
    const { frDate, toDate } = this.screen.query;
    return !!frDate || !!toDate;
  }

  protected async choose(): Promise<void> {
    const { query } = this.screen;
    const { frDate = '', toDate = '' } = query;
    const range = await this.navigation.modal('OrderFilter', { frDate, toDate });
    if (!range) return;
    Object.assign(query, range);
    await this.screen.load();
  }
}
