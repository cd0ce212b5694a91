/** A way into a feature. */
export interface Tile {
  text: string;
  icon: string;
  screen: string;
  /** The rights that it takes, all of them. */
  rights: number[];
  /** What the company has to have; then it is for everybody. */
  site?: number;
  /** Shown in China mode only, or outside it only. */
  china?: boolean;
}

export interface MenuSection {
  title?: string;
  /** The right without which the tiles stand there without their title. */
  titleRight?: number;
  tint: 'teal' | 'blue' | 'green' | 'amber' | 'purple' | 'rose' | 'grey';
  /** Whoever holds one of these sees the section. */
  rights?: number[];
  tiles: Tile[];
}

export function tile(text: string, icon: string, screen: string, ...rights: number[]): Tile {
  return { text, icon, screen, rights };
}
