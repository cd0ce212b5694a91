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
  // The angles are those at the start, the middle and the end. At 90° a page is seen edge-on.
  const turn = (page: Element | undefined, ...angles: number[]): Animation =>
    animations
      .create()
      .addElement(page ?? [])
      .keyframes(
        angles.map((degrees, step) => ({
          offset: step / 2,
          transform: `perspective(1600px) rotateY(${degrees}deg)`,
        })),
      );

  return (_nav, { enteringEl, leavingEl, direction }: Transition) => {
    const edge = direction === 'back' ? -90 : 90;
    const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches;
    return animations
      .create()
      .duration(isStill ? 0 : DURATION)
      .easing('ease-in-out')
      .addAnimation([
        turn(leavingEl, 0, edge, edge),
        turn(enteringEl, -edge, -edge, 0).beforeRemoveClass('ion-page-invisible'),
      ]);
  };
}
