import { keys } from '@/config/settings';
import { ServerRetStatusEnum } from '@/core/enum/ServerEnum';
import type { WebAnswer } from '@/login/channels/ChannelTypes';
import { md5 } from '../Accounts';
import type { Game } from '../game/Game';

type Names<Text extends string> = Text extends `${infer Name} ${infer More}`
  ? Name | Names<More>
  : Text;

/** Values of a form by field name. */
export type Fields<Text extends string = string> = Readonly<Record<Names<Text>, string>>;

/** Check of a form's signature. */
export type Check = (fields: Fields) => boolean;

/** Functions that a web service uses. */
export interface Counter {
  readonly game: Game;
  /**
   * Answers a form. `names` are its fields in the order in which clients send them; "device" stands
   * for what some phones tell of themselves. `host` is the address that the client has called.
   */
  on<const Text extends string>(
    path: string,
    names: Text,
    check: Check,
    answer: (fields: Fields<Text>, host: string) => object,
  ): void;
  /** Shows a page at all addresses that begin so; `query` is what stands behind the "?". */
  show(path: string, page: (rest: string, query: URLSearchParams) => string): void;
}

/**
 * The web API of one publisher, or of something else on the web that the client calls. Each file in
 * `services` exports one and is found by itself; those of several editions may share their paths.
 */
export type WebService = (counter: Counter) => void;

/** Gives a web service its types. */
export const webService = (open: WebService): WebService => open;

/** Checks that the field `sign` is the digest of these values and a key. */
export function signed(names: string, key = keys.app): Check {
  return (fields) => {
    const values = names.split(' ').map((name) => fields[name]);
    return fields.sign === md5(values.join('') + key);
  };
}

export const unsigned: Check = () => true;

export function done(data?: unknown, info = ''): WebAnswer {
  return { status: ServerRetStatusEnum.SUCCESS, info, data };
}

/** Refusal with a text for the player. */
export function refused(info: string): WebAnswer {
  return { status: -1, info };
}
