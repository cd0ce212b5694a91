import { FormsModule } from '@angular/forms';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { TranslatePipe } from '@ngx-translate/core';
import { DayPipe, IsoDayPipe, MoneyPipe, PerPipe, PricePipe } from '@app/core/util/pipes';
import { RecordList, RowTemplate } from '@screens/shared/list/record-list';
import { CardTitle } from '@screens/shared/page/card-title';
import { IconButton } from '@screens/shared/page/icon-button';
import { LoadState } from '@screens/shared/page/load-state';
import { PullRefresh } from '@screens/shared/page/pull-refresh';
import { ScreenPage } from '@screens/shared/page/screen-page';
import { SilentIcon } from '@screens/shared/page/silent-icon';
import { StatusBadge } from '@screens/shared/page/status-badge';

/**
 * What nearly every screen's template uses. A kit in `shared/` imports its members by alias: with
 * a relative path, Angular expects the kit's own file to export them (NG3004).
 */
export const kit = [
  CardTitle,
  DayPipe,
  FormsModule,
  IconButton,
  IonButton,
  IonIcon,
  IonItem,
  IonLabel,
  IsoDayPipe,
  LoadState,
  MoneyPipe,
  PerPipe,
  PricePipe,
  PullRefresh,
  RecordList,
  RowTemplate,
  ScreenPage,
  SilentIcon,
  StatusBadge,
  TranslatePipe,
] as const;
