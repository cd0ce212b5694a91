import { Component, inject } from '@angular/core';
import { IonPopover } from '@ionic/angular/ion-popover';
import { addCircleOutline, scanOutline } from 'ionicons/icons';
import { FuncParam } from '@app/core/entity/func-param';
import { UserService } from '@app/crm/service/user-service';
import { Activity } from '@app/erp/entity/activity';
import { ActivityService } from '@app/erp/service/activity-service';
import { AppDataService } from '@app/erp/service/app-data-service';
import { SessionPage } from '@screens/base/page/session-page';
import { MenuRights, ReadyTile } from '@screens/shared/menu/menu-rights';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';
import { kit } from '@screens/shared/page/kit';
import { BizActionPopover } from './biz-action-popover';
import { HRActionPopover } from './hr-action-popover';
import { bizActions, hrActions, menu } from './menu';
import { openScannedDocument } from './scanned-documents';
import { TileGrid } from './tile-grid';

/** The menu from which every feature is reached. */
@Component({
  selector: 'business-page',
  imports: [kit, BizActionPopover, HRActionPopover, IonPopover, TileGrid],
  templateUrl: './business-page.html',
  styleUrl: './business-page.css',
})
export class BusinessPage extends SessionPage {
  private readonly activityService = inject(ActivityService);
  private readonly appDataService = inject(AppDataService);
  private readonly scanner = inject(BarcodeScanner);
  private readonly userService = inject(UserService);
  private readonly rights = inject(MenuRights);
  protected readonly icons = { addCircleOutline, scanOutline };
  protected menu = this.read();

  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    this.menu = this.read();
  }

  /** Reloads the rights, which can change during a session. */
  async load(): Promise<void> {
    if (!(await this.ask(this.userService.getUserSessionData()))) return;
    await this.appDataService.initAppFuncData();
    this.menu = this.read();
  }

  protected open({ screen }: ReadyTile): void {
    void this.navigation.push(screen);
  }

  protected async openScanAction(): Promise<void> {
    const ref = await this.scanner.scan();
    if (ref) await this.gotoActivitDetail(ref);
  }

  /** Opens the document with that number. */
  private async gotoActivitDetail(ref: string): Promise<void> {
    const query = Object.assign(new Activity(), { ref });
    const activity = await this.run(this.activityService.getActivityByAttr(query));
    if (activity && !openScannedDocument(this.navigation, activity))
      void this.dialogs.alert('No Data');
  }

  private read() {
    const { rights } = this;
    return {
      sections: menu
        .map((section) => ({
          ...section,
          title: section.titleRight && !rights.hasRight(section.titleRight) ? '' : section.title,
          tiles: rights.tilesOf(section),
        }))
        .filter(({ tiles }) => tiles.length),
      bizAction: rights.tilesOf(bizActions).length > 0,
      hrAction: rights.tilesOf(hrActions).length > 0,
      scanAction: rights.hasRight(FuncParam.PURCHASE),
    };
  }
}
