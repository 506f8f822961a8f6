import type { Role } from '@/cache/role/Role';
import type { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import type { ViewModule } from '@/core/enum/ViewModule';
import type { ParamsOf } from '@/core/manager/Screens';
import type { Answer, ValuesOf } from '@/network/Connection';
import type { AnswerId, RequestId } from '@/network/protocol/Protocol';
import type { Player } from '../../practice/game/Player';
import type { BrowserPlayer, Finder, ScreenName } from '../BrowserPlayer';
import type { Fault } from './findings';

/** Player on a tour: in the browser, and on the practice server. */
export interface Visitor {
  readonly player: BrowserPlayer;
  readonly lord: Player;
  /** The stops that have led to where he is. */
  readonly trail: Stop[];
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
  /** Action before the tap or, without a tap, before the screen opens. */
  readonly first?: (visitor: Visitor) => unknown;
  /** Tapped nodes by path or name, in their order; undefined if the screen opens by itself. */
  readonly tap?: string | readonly string[];
  /** Arguments of the screen, unless a tap opens it. */
  readonly with?: readonly unknown[] | Finder<readonly unknown[]>;
  /** Exception for a finding that is no fault, such as the bare number of a telephone. */
  readonly isFine?: Fault;
}

/** A screen without a picture. */
export interface Missed {
  readonly miss: ScreenName;
  readonly why: string;
}

interface Way extends Pick<Stop, 'as' | 'first' | 'tap' | 'isFine'> {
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

/** A finder that needs something from its file: it is handed over, since the page sees nothing else. */
export function given<Params, const Values extends readonly unknown[]>(
  values: Values,
  find: (role: Role, game: typeof globalThis.game, ...values: Values) => Params | Promise<Params>,
): Finder<Params> {
  const finder: Finder<Params> = (role, game) => find(role, game, ...values);
  finder.toString = () => `(role, game) => (${find})(role, game, ...${JSON.stringify(values)})`;
  return finder;
}

/** Finds what the server answers to a request, for screens that open with it. */
export const answerTo = <Request extends object, Message extends object>(
  request: RequestId<Request>,
  values: ValuesOf<NoInfer<Request>>,
  answer: AnswerId<Message>,
): Finder<[Answer<Message>]> =>
  given([request, values, answer], (_role, { Connection }, request, values, answer) => {
    const link = Connection.get();
    return new Promise((resolve) => {
      link.on(answer, (message) => resolve([message]), 'tour');
      link.send(request, values);
    });
  });

/** The screens of a feature, in the order in which a player comes to them. */
export const tour = (...rows: Row[]): readonly (Stop | Missed)[] => rows;
