import { MenuScreen, ScreenName } from '@screens/registry';

/** A menu entry that opens a screen. */
export interface Tile<N extends ScreenName = MenuScreen> {
  text: string;
  /** As imported from `ionicons/icons`; not its name. */
  icon: string;
  screen: N;
  /** The user needs all of these rights. */
  rights: number[];
  /** True: shown only in China mode. False: shown only outside it. */
  china?: boolean;
  /** Its screen opens by turning the page over. */
  flip?: boolean;
}

export interface MenuSection {
  title?: string;
  /** Without this right the tiles are shown without the title. */
  titleRight?: number;
  tint: 'teal' | 'blue' | 'green' | 'amber' | 'purple' | 'rose' | 'grey';
  /** The user needs one of these rights. */
  rights?: number[];
  tiles: Tile[];
}

export function tile<N extends ScreenName>(
  text: string,
  icon: string,
  screen: N,
  ...rights: number[]
): Tile<N> {
  return { text, icon, screen, rights };
}
