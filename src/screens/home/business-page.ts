/*
 * Turns the constant `menu` into the sections, tiles and buttons that the user's rights permit,
 * and leads from a tap or a scan to a screen. The rights are read whenever the page is about to
 * enter and whenever the refresher loads, and the outcome is kept in protected fields for the
 * template. A tap on a tile only pushes its screen. A scan takes a longer path: the scanner yields
 * a number, the service looks up the activity that bears it, and `openScannedDocument` picks the
 * screen by its type.
 */
import { Component, inject, viewChild } from '@angular/core';
import { IonPopover } from '@ionic/angular/ion-popover';
import { addCircleOutline, scanOutline } from 'ionicons/icons';
import { FuncParam } from '@app/core/entity/func-param';
import { Activity } from '@app/erp/entity/activity';
import { ActivityService } from '@app/erp/service/activity-service';
import { SessionPage } from '@screens/base/page/session-page';
import { MenuRights } from '@screens/shared/menu/menu-rights';
import { MenuSection, Tile } from '@screens/shared/menu/tile';
import { TileGrid } from '@screens/shared/menu/tile-grid';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';
import { kit } from '@screens/shared/page/kit';
import { BizActionPopover } from './biz-action-popover';
import { HRActionPopover } from './hr-action-popover';
import { BIZ_ACTION_RIGHTS, hrActions, menu } from './menu';
import { openScannedDocument } from './scanned-documents';

/** The menu from which every feature is reached. */
@Component({
  selector: 'business-page',
  imports: [kit, BizActionPopover, HRActionPopover, IonPopover, TileGrid],
  templateUrl: './business-page.html',
  styleUrl: './business-page.css',
})
export class BusinessPage extends SessionPage {
  private readonly activityService = inject(ActivityService);
  private readonly scanner = inject(BarcodeScanner);
  private readonly rights = inject(MenuRights);
  private readonly bizPopover = viewChild.required<IonPopover>('biz');
  private readonly hrPopover = viewChild.required<IonPopover>('hr');
  protected readonly icons = { addCircleOutline, scanOutline };
  /**
   * `initViewPermission` is synchronous; the async arrow wraps it in the promise that a load is
   * expected to return.
   */
  protected readonly refresher = { load: async () => this.initViewPermission() };
  /**
   * Empty, like the flags below are false, until `ionViewWillEnter` has read the rights, so
   * nothing is offered too early.
   */
  protected sections: MenuSection[] = [];
  protected bizAction = false;
  protected hrAction = false;
  protected scanAction = false;

  protected get cnLang(): boolean {
    return this.shareDataService.checkLangChinese();
  }

  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    // Ionic keeps a page alive while others lie on top of it, so coming back doesn't construct it
    // again. Without this call, changed rights would show only after a pull.
    this.initViewPermission();
  }

  protected open({ screen }: Tile): void {
    void this.navigation.push(screen);
  }

  protected showBizAction(tap: MouseEvent): void {
    // Ionic positions the popover by the event it is given, so the tap has to be passed on.
    void this.bizPopover().present(tap);
  }

  protected showHRAction(tap: MouseEvent): void {
    void this.hrPopover().present(tap);
  }

  async openScanAction(): Promise<void> {
    const ref = await this.scanner.scan();
    // Without a number the action ends here, with no request and no message.
    if (ref) await this.gotoActivitDetail(ref);
  }

  /** Opens the document with that number. */
  private async gotoActivitDetail(ref: string): Promise<void> {
    const query = Object.assign(new Activity(), { ref });
    const activity = await this.run(this.activityService.getActivityByAttr(query));
    // The call in this condition also opens the screen, so it must run just once. The alert is for
    // an activity whose type has no screen; when there is no activity at all, this method adds no
    // message.
    if (activity && !openScannedDocument(this.navigation, activity))
      void this.dialogs.alert('This was not found');
  }

  /** Shows what the user's rights allow. The server isn't asked. */
  private initViewPermission(): void {
    const { rights } = this;
    // Spreading makes new section objects and leaves the shared `menu` untouched, so a later pass
    // can bring back a title or a tile. A missing `titleRight` blanks only the heading: without
    // `SALE`, the Transaction section keeps its permitted tiles under an empty title. A section
    // with 0 tiles is dropped.
    this.sections = menu
      .map((section) => ({
        ...section,
        title: section.titleRight && !rights.hasRight(section.titleRight) ? '' : section.title,
        tiles: rights.tilesOf(section),
      }))
      .filter(({ tiles }) => tiles.length);
    this.bizAction = rights.hasAnyRight(BIZ_ACTION_RIGHTS);
    // Asks the same question as `HRActionPopover`, so the button depends on there being a tile to
    // offer.
    this.hrAction = rights.tilesOf({ tiles: hrActions }).length > 0;
    this.scanAction = rights.hasRight(FuncParam.PURCHASE);
  }
}
