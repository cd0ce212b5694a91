import { __decorate } from 'tslib';
import { Component, ElementRef, inject, Injectable, Input, viewChild } from '@angular/core';
import { IonNav, ModalController } from '@ionic/angular';
import { screens } from '../registry';
/**
 * One stack of screens: the app's own, a tab's or a modal's. A screen injects the stack that it
 * stands on. Parameters are the opened screen's own public fields.
 */
let Navigation = class Navigation {
  modals = inject(ModalController);
  stacks = inject(Stacks);
  nav;
  host;
  attach(nav, host) {
    this.nav = nav;
    this.host = host;
    this.stacks.root ??= this;
  }
  /** The stack below all others, whose screens cover the tabs. */
  get root() {
    return this.stacks.root;
  }
  async push(name, params) {
    await this.nav.push(await screens[name](), params);
  }
  /** Opens a screen over everything, with a stack of its own, and waits for what it answers. */
  async modal(name, params) {
    const modal = await this.modals.create({
      component: NavStack,
      componentProps: { root: name, params },
    });
    await modal.present();
    return (await modal.onDidDismiss()).data;
  }
  /** Leaves the front screen: a modal's last one ends the modal and answers whoever opened it. */
  async close(result) {
    if (await this.nav.canGoBack()) await this.nav.pop();
    else await this.host?.dismiss(result);
  }
  /** Starts the app anew with one screen; nothing that was open before can be reached again. */
  async restart(name, params) {
    const screen = await screens[name]();
    for (let open = await this.modals.getTop(); open; open = await this.modals.getTop()) {
      await open.dismiss();
    }
    await this.root.nav.setRoot(screen, params);
  }
};
Navigation = __decorate([Injectable()], Navigation);
export { Navigation };
let Stacks = class Stacks {
  root;
};
Stacks = __decorate([Injectable({ providedIn: 'root' })], Stacks);
/** The place of a stack on the page. A modal is nothing but a stack. */
let NavStack = class NavStack {
  root;
  params;
  modal;
  navigation = inject(Navigation);
  nav = viewChild.required('nav', { read: ElementRef });
  async ngOnInit() {
    this.navigation.attach(this.nav().nativeElement, this.modal);
    await this.nav().nativeElement.setRoot(await screens[this.root](), this.params);
  }
};
__decorate([Input({ required: true })], NavStack.prototype, 'root', void 0);
__decorate([Input()], NavStack.prototype, 'params', void 0);
NavStack = __decorate(
  [
    Component({
      selector: 'nav-stack',
      imports: [IonNav],
      providers: [Navigation],
      template: '<ion-nav #nav />',
    }),
  ],
  NavStack,
);
export { NavStack };
