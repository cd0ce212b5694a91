import { FormsModule } from '@angular/forms';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { TranslatePipe } from '@ngx-translate/core';
import { DayPipe, MoneyPipe } from '@app/core/util/pipes';
import { TextPipe } from '@app/erp/util/pipes';
import { IconButton } from './icon-button';
import { RecordList, RowTemplate } from './record-list';
import { ScreenPage } from './screen-page';
import { StatusBadge } from './status-badge';

/** What nearly every screen's template uses. */
export const kit = [
  DayPipe,
  FormsModule,
  IconButton,
  IonButton,
  IonIcon,
  IonItem,
  IonLabel,
  MoneyPipe,
  RecordList,
  RowTemplate,
  ScreenPage,
  StatusBadge,
  TextPipe,
  TranslatePipe,
] as const;
