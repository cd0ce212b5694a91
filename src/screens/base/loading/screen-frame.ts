import { AnyLoader } from './loader';

/** The token of `<screen-page>`, through which the bases and the pieces inside it reach it. */
export abstract class ScreenFrame {
  /** The loader of the screen's record. */
  abstract loader?: AnyLoader;
}
