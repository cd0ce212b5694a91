import { booleanAttribute, Component, ContentChild, Input } from '@angular/core';
import { NgTemplateOutlet } from '@angular/common';
import { IonButton } from '@ionic/angular/ion-button';
import { TranslatePipe } from '@ngx-translate/core';
import { ListSection } from '@screens/base/list/list-section';
import { LoadState } from '../page/load-state';
import { RowTemplate } from './record-list';
import { RowOptions } from './row-options';

/** Renders a section: its title, its add button and its rows with their options. */
@Component({
  selector: 'section-card',
  imports: [IonButton, LoadState, NgTemplateOutlet, RowOptions, TranslatePipe],
  templateUrl: './section-card.html',
})
export class SectionCard<T extends object> {
  @Input({ required: true }) section!: ListSection<T>;
  @Input({ transform: booleanAttribute }) readonly = false;
  @ContentChild(RowTemplate) protected row!: RowTemplate<T>;
}
