import {
  Component,
  ElementRef,
  inject,
  Injectable,
  Input,
  OnInit,
  Type,
  viewChild,
} from '@angular/core';
import { AnimationController } from '@ionic/angular/animation-controller';
import { IonNav } from '@ionic/angular/ion-nav';
import { ModalController } from '@ionic/angular/modal-controller';
import { failureText, RefusalError, RequestError } from '@app/core/entity/result';
import { fetchInTime } from '@app/core/util/fetch-in-time';
import { ParamsArgument, ScreenName, ScreenResult, screens } from '@screens/registry';
import { blockInput } from '../dialogs/busy';
import { Dialogs } from '../dialogs/dialogs';
import { allowSecondTap, ignoreSecondTap } from '../dialogs/second-tap';
import { findBackHandler } from './back-handler';
import { flipAnimation } from './flip-animation';
import { openOverlays } from './overlays';
import { presetOf } from './preset';

/** In ms. */
const LONGEST_TRANSITION = 1000;

const LOAD_AGAIN = 'A part of the app is missing. Please load this page again.';

/**
 * One stack of screens: the app's own, a tab's or a modal's. A screen injects the stack that it
 * stands on. Parameters are the opened screen's own public fields.
 */
@Injectable()
export class Navigation {
  private readonly dialogs = inject(Dialogs);
  private readonly modals = inject(ModalController);
  private readonly animations = inject(AnimationController);
  private readonly stacks = inject(Stacks);
  private nav!: HTMLIonNavElement;
  private host?: HTMLIonModalElement;
  /** The stack that opened this one's modal. */
  private opener?: Navigation;

  attach(nav: HTMLIonNavElement, host?: HTMLIonModalElement, opener?: Navigation): void {
    this.nav = nav;
    this.host = host;
    this.opener = opener;
    this.stacks.root ??= this;
  }

  /** The stack below all others, whose screens cover the tabs. */
  get root(): Navigation {
    return this.stacks.root!;
  }

  /** The screen below all others, once `restart` has opened it. */
  get rootScreen(): ScreenName | undefined {
    return this.stacks.rootScreen;
  }

  /** Does nothing while another screen is being opened, so a double tap opens one. */
  async push<N extends ScreenName>(name: N, ...[params]: ParamsArgument<N>): Promise<void> {
    const screen = await this.importScreen(name);
    await finishOpening(this.nav.push(screen, fieldsOf(name, params), { skipIfBusy: true }));
  }

  /** Like `push`, but turns the screen over. It turns back when it is closed. */
  async flip<N extends ScreenName>(name: N, ...[params]: ParamsArgument<N>): Promise<void> {
    const options = { skipIfBusy: true, animationBuilder: flipAnimation(this.animations) };
    const screen = await this.importScreen(name);
    await finishOpening(this.nav.push(screen, fieldsOf(name, params), options));
  }

  /** Replaces the front screen. */
  async replace<N extends ScreenName>(name: N, ...[params]: ParamsArgument<N>): Promise<void> {
    const front = (await this.nav.getLength()) - 1;
    await finishOpening(this.nav.push(await this.importScreen(name), fieldsOf(name, params)));
    await this.nav.removeIndex(front);
  }

  /** Opens a screen as a modal with a stack of its own, and returns its result. */
  async modal<N extends ScreenName>(
    name: N,
    ...[params]: ParamsArgument<N>
  ): Promise<ScreenResult<N> | undefined> {
    await this.importScreen(name);
    const modal = await this.modals.create({
      component: NavStack,
      componentProps: { root: name, params, opener: this },
      // The modal fills the screen, so the backdrop could be hit only during the animation.
      backdropDismiss: false,
      // The title of its screen replaces it. The sign-in screen has none.
      htmlAttributes: { 'aria-label': 'Business' },
    });
    await finishOpening(modal.present());
    return (await modal.onDidDismiss<ScreenResult<N>>()).data;
  }

  /** Closes the front screen. The last screen of a modal closes the modal with the result. */
  async close(result?: unknown): Promise<void> {
    if (await this.nav.canGoBack()) await finishClosing(this.nav.pop());
    else if (this.host) await finishClosing(this.host.dismiss(result));
  }

  /** Closes the modal with all its screens. Returns false if the stack isn't in one. */
  async closeModal(): Promise<boolean> {
    if (!this.host) return false;
    await finishClosing(this.host.dismiss());
    return true;
  }

  /** Closes all that lies over the screen, modals too. If it isn't open, all but the first screen. */
  async backTo(name: ScreenName): Promise<void> {
    const screen = await importCode(name);
    for (let index = (await this.nav.getLength()) - 1; index >= 0; index--) {
      const view = await this.nav.getByIndex(index);
      const isFound = view?.component === screen && hasPreset(name, view.params);
      if (isFound) return finishClosing(this.nav.popTo(index));
    }
    if (!this.host) return finishClosing(this.nav.popToRoot());
    await Promise.all([this.opener?.backTo(name), finishClosing(this.host.dismiss())]);
  }

  /** Closes the front screen, unless it handles Back itself. */
  async back(): Promise<void> {
    allowSecondTap();
    const handler = await findBackHandler(this.nav);
    if (handler) await handler();
    else if (await this.nav.canGoBack()) await this.nav.pop({ skipIfBusy: true });
    else await this.close();
  }

  /** Closes everything that is open and makes the screen the new root. */
  async restart<N extends ScreenName>(name: N, ...[params]: ParamsArgument<N>): Promise<void> {
    this.stacks.rootScreen = name;
    const overlays = openOverlays();
    // First, since whoever signs in mustn't see the screens of the former user.
    await this.root.nav.setRoot(await importCode(name), fieldsOf(name, params));
    await finishClosing(Promise.all(overlays.map((overlay) => overlay.dismiss())));
  }

  /** Fetches a screen's code unless it is there already. A failure is told, and rejects. */
  async importScreen(name: ScreenName): Promise<Type<unknown>> {
    try {
      return await this.dialogs.wait(importCode(name));
    } catch (error) {
      const text = error instanceof RefusalError ? error.message : failureText(error);
      void this.dialogs.alertError(text);
      throw error;
    }
  }
}

/**
 * Ignores taps while a screen slides in or out, since a second one on "Save" would save again. The
 * transition of a stack that is taken away meanwhile may never end.
 */
function finishTransition(transition: Promise<unknown>): Promise<unknown> {
  const limit = new Promise((resolve) => setTimeout(resolve, LONGEST_TRANSITION));
  return blockInput(Promise.race([transition, limit]));
}

/**
 * What opens a screen often stands where the screen has a button: "Approve" opens the popup whose "Approve"
 * decides, and an order's line its "Delivery". A switch may store itself, too. Elsewhere a quick tap does no
 * harm.
 */
async function finishOpening(transition: Promise<unknown>): Promise<void> {
  await finishTransition(transition);
  ignoreSecondTap('ion-footer, ion-button, ion-toggle');
}

/** For a screen that closes itself. Its button is often tapped twice. */
async function finishClosing(transition: Promise<unknown>): Promise<void> {
  await finishTransition(transition);
  ignoreSecondTap();
}

/** What a screen gets when it opens: the fields that its name presets, and its parameters. */
function fieldsOf(name: ScreenName, params?: object): object {
  return { ...presetOf(screens[name]), ...params };
}

/** Tells apart the screens that share a component. */
function hasPreset(name: ScreenName, fields: Record<string, unknown> = {}): boolean {
  return Object.entries(presetOf(screens[name])).every(([field, value]) => fields[field] === value);
}

/**
 * If the server answers and the code still doesn't come, only loading the page again helps: a newer version has
 * replaced the files, or Firefox doesn't fetch one again that was once out of reach.
 */
async function importCode(name: ScreenName): Promise<Type<unknown>> {
  try {
    return await screens[name]();
  } catch (cause) {
    const isOnline = await fetchInTime('settings.json').catch(() => undefined);
    if (isOnline) throw new RefusalError(LOAD_AGAIN, { cause });
    throw new RequestError(`The code of ${name} could not be fetched`, { cause });
  }
}

@Injectable({ providedIn: 'root' })
class Stacks {
  root?: Navigation;
  rootScreen?: ScreenName;
}

/** Hosts one stack of screens. It is also the content of every modal. */
@Component({
  selector: 'nav-stack',
  imports: [IonNav],
  providers: [Navigation],
  template: '<ion-nav #nav />',
})
export class NavStack implements OnInit {
  @Input({ required: true }) root!: ScreenName;
  @Input() params?: object;
  @Input() opener?: Navigation;
  modal?: HTMLIonModalElement;

  private readonly navigation = inject(Navigation);
  private readonly nav = viewChild.required('nav', { read: ElementRef<HTMLIonNavElement> });

  async ngOnInit(): Promise<void> {
    const nav: HTMLIonNavElement = this.nav().nativeElement;
    this.navigation.attach(nav, this.modal, this.opener);
    await nav.setRoot(await screens[this.root](), fieldsOf(this.root, this.params));
    if (nav.swipeGesture) keepSwipeOffBackHandlers(nav);
  }
}

/** The swipe from the edge on iOS closes a screen at once, so it would pass over its handler. */
function keepSwipeOffBackHandlers(nav: HTMLIonNavElement): void {
  nav.addEventListener('ionNavDidChange', async () => {
    nav.swipeGesture = !(await findBackHandler(nav));
  });
}
