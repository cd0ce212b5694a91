import { Component, ElementRef, inject } from '@angular/core';
import { IonBadge } from '@ionic/angular/ion-badge';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonTabBar } from '@ionic/angular/ion-tab-bar';
import { IonTabButton } from '@ionic/angular/ion-tab-button';
import { TranslatePipe } from '@ngx-translate/core';
import { MessageBadge } from '@app/erp/service/message-badge';
import { NotificationService } from '@app/erp/service/notification-service';
import { NavStack } from '@screens/base/navigation/navigation';
import { SessionPage } from '@screens/base/page/session-page';
import { MenuRights } from '@screens/shared/menu/menu-rights';
import { Tile } from '@screens/shared/menu/tile';
import { tabs } from './menu';

/** The home of a signed-in user. Each tab has its own stack, made when the tab is first opened. */
@Component({
  selector: 'tabs-page',
  imports: [IonBadge, IonIcon, IonLabel, IonTabBar, IonTabButton, NavStack, TranslatePipe],
  templateUrl: './tabs-page.html',
  styleUrl: './tabs-page.css',
})
export class TabsPage extends SessionPage {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly rights = inject(MenuRights);
  protected readonly badge = inject(MessageBadge);
  protected readonly opened = new Set<Tile>();
  protected current = this.tabs[0];
  /** Only the root screen of a tab leaves room for the tab bar. */
  protected atRoot = true;

  constructor() {
    super();
    this.badge.clear();
    inject(NotificationService).connect();
    this.watchStacks();
  }

  /** They change when a module is opened or closed. */
  protected get tabs(): Tile[] {
    return this.rights.tilesOf({ tiles: tabs });
  }

  /** Returning from a screen that covered the tabs shows the first tab. */
  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    void this.select(this.tabs[0]);
  }

  ionViewDidEnter(): void {
    void this.badge.load();
  }

  /** A tab whose code can't be fetched isn't opened, so the next tap tries again. */
  protected async select(tab: Tile): Promise<void> {
    if (!this.opened.has(tab)) await this.navigation.importScreen(tab.screen);
    this.current = tab;
    this.opened.add(tab);
    // Ionic sends no lifecycle event when a hidden stack is shown again.
    const front = this.host.querySelector(`#${tab.screen} > ion-nav > :last-child`);
    front?.dispatchEvent(new CustomEvent('ionViewWillEnter'));
  }

  /** The events of the stacks don't bubble, so they are captured. */
  private watchStacks(): void {
    const look = (page: Element | null) => {
      this.atRoot = !page?.classList.contains('can-go-back');
    };
    this.host.addEventListener('ionViewWillEnter', ({ target }) => look(target as Element), true);
    // A cancelled swipe back fires `ionViewWillEnter` on the root screen, although the front screen
    // stays.
    this.host.addEventListener(
      'ionNavDidChange',
      ({ target }) => look((target as Element).lastElementChild),
      true,
    );
  }
}
