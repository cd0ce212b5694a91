/** What a member gets when buying. */
export class Benefit {
  pointTot = 0;
  /** Percent */
  disc = 0;
}
