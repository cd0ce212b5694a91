import type { Animation, AnimationBuilder } from '@ionic/angular';
import type { AnimationController } from '@ionic/angular/animation-controller';

/** In ms. */
const DURATION = 600;

interface Transition {
  enteringEl: Element;
  leavingEl?: Element;
  direction?: 'forward' | 'back';
}

/** Turns the screen over like a card: to the right when one opens, to the left when it closes. */
export function flipAnimation(animations: AnimationController): AnimationBuilder {
  const turn = (page: Element | undefined, from: number, to: number): Animation =>
    animations
      .create()
      .addElement(page ?? [])
      .beforeStyles({ 'backface-visibility': 'hidden' })
      .afterClearStyles(['backface-visibility'])
      .fromTo('transform', rotation(from), rotation(to));

  return (_nav, { enteringEl, leavingEl, direction }: Transition) => {
    const half = direction === 'back' ? -180 : 180;
    const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches;
    return animations
      .create()
      .duration(isStill ? 0 : DURATION)
      .easing('ease-in-out')
      .addAnimation([
        turn(leavingEl, 0, half),
        turn(enteringEl, -half, 0).beforeRemoveClass('ion-page-invisible'),
      ]);
  };
}

function rotation(degrees: number): string {
  return `perspective(1600px) rotateY(${degrees}deg)`;
}
