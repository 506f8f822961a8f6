import type { Seat } from '../../practice/game/Seat';

const SIGN_OF_LIFE = 'C_2_S_KEEP_ALIVE';

/** Request with its immediate effect on the server. */
interface Entry {
  /** Name of the request. */
  readonly type: string;
  /** Names of the player's changed fields. */
  readonly changes: readonly string[];
}

/**
 * Records what the server does for its one player, request by request. It is switched off most of
 * the time, as a comparison of the player's whole data takes longer than most requests.
 */
export class Ledger {
  private _entries: Entry[] = [];
  /** Runs after a request has changed something, before the player gets the answer. */
  onDeed: (() => void) | null = null;
  private _isOpen = false;
  private _former: ReadonlyMap<string, string> = new Map();

  constructor(private readonly _seat: () => Seat) {}

  /** Names of the requests that have changed something. */
  get deeds(): string[] {
    const deeds = this._entries.filter(({ changes }) => changes.length > 0);
    return [...new Set(deeds.map(({ type }) => type))];
  }

  /** Clears the record. */
  turn(): void {
    this._entries = [];
  }

  open(): void {
    this._isOpen = true;
  }

  close(): void {
    this._isOpen = false;
  }

  before(type: string): void {
    if (this._isOpen && type !== SIGN_OF_LIFE) this._former = stateOf(this._seat());
  }

  after(type: string): void {
    if (!this._isOpen || type === SIGN_OF_LIFE) return;
    const changes = [...stateOf(this._seat())]
      .filter(([name, text]) => text !== this._former.get(name))
      .map(([name]) => name);
    this._entries.push({ type, changes });
    if (changes.length > 0) this.onDeed?.();
  }
}

/** Data of a player in all features, as texts by field name. */
function stateOf({ player }: Seat): ReadonlyMap<string, string> {
  return new Map(Object.entries(player).map(([name, value]) => [name, describe(value)]));
}

function describe(value: unknown): string {
  // Players refer to each other, and some objects to their owners.
  const seen = new Set<unknown>();
  const flatten = (_name: string, part: unknown) => {
    if (typeof part !== 'object' || part === null) return part;
    if (seen.has(part)) return undefined;
    seen.add(part);
    return part instanceof Map || part instanceof Set ? [...part] : part;
  };
  return JSON.stringify(value, flatten) ?? '';
}
