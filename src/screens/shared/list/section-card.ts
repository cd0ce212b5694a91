import { booleanAttribute, Component, ContentChild, Input } from '@angular/core';
import { NgTemplateOutlet } from '@angular/common';
import { IonButton } from '@ionic/angular/ion-button';
import { IonItemOption } from '@ionic/angular/ion-item-option';
import { IonItemOptions } from '@ionic/angular/ion-item-options';
import { IonItemSliding } from '@ionic/angular/ion-item-sliding';
import { IonList } from '@ionic/angular/ion-list';
import { TranslatePipe } from '@ngx-translate/core';
import { ListSection } from '@screens/base/list/list-section';
import { RowTemplate } from './record-list';

/** Renders a section: its title, its add button and its rows with their options. */
@Component({
  selector: 'section-card',
  imports: [
    IonButton,
    IonItemOption,
    IonItemOptions,
    IonItemSliding,
    IonList,
    NgTemplateOutlet,
    TranslatePipe,
  ],
  templateUrl: './section-card.html',
})
export class SectionCard<T extends object> {
  @Input({ required: true }) section!: ListSection<T>;
  @Input({ transform: booleanAttribute }) readonly = false;
  @ContentChild(RowTemplate) protected row!: RowTemplate<T>;
}
