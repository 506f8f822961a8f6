import type { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import type { ViewModule } from '@/core/enum/ViewModule';
import type { ParamsOf } from '@/core/manager/Screens';
import type { Player } from '../../practice/game/Player';
import type { BrowserPlayer, Finder, ScreenName } from '../BrowserPlayer';

/** Who is shown round: in the browser, and as the practice server knows him. */
export interface Visitor {
  readonly player: BrowserPlayer;
  readonly lord: Player;
}

type Screens = typeof ViewModule;
type Place = ScreenName | keyof typeof MOUDLE_TYPE;

/** A screen of the tour, and how a player comes to it. */
export interface Stop {
  readonly see?: ScreenName;
  /** A tab of the module window, in place of a screen. */
  readonly tab?: keyof typeof MOUDLE_TYPE;
  /** Tells it apart from other rows of the same screen. */
  readonly as?: string;
  /** The row whose screen leads here, with its `as`; without one it is the city. */
  readonly from?: string;
  /** What happens before he taps or, without a tap, before the screen opens. */
  readonly first?: (visitor: Visitor) => unknown;
  /** What he taps, by path or name alone, one after the other. */
  readonly tap?: string | readonly string[];
  /** What the screen is opened with, unless a tap does that. */
  readonly with?: readonly unknown[] | Finder<readonly unknown[]>;
}

/** A screen without a picture. */
export interface Missed {
  readonly miss: ScreenName;
  readonly why: string;
}

interface Way extends Pick<Stop, 'as' | 'first' | 'tap'> {
  readonly from?: Place | `${Place} ${string}`;
}
interface Opened<Name extends ScreenName> extends Way {
  readonly see: Name;
  readonly with?: ParamsOf<Screens[Name]> | Finder<ParamsOf<Screens[Name]>>;
}
type Row =
  | Missed
  | (Way & { readonly tab: keyof typeof MOUDLE_TYPE })
  | { [Name in ScreenName]: Opened<Name> }[ScreenName];

/** The screens of a feature, in the order in which a player comes to them. */
export const tour = (...rows: Row[]): readonly (Stop | Missed)[] => rows;
