import type { Seat } from '../../practice/game/Seat';

const SIGN_OF_LIFE = 'C_2_S_KEEP_ALIVE';

/** One request, and what the server has done for it at once. */
interface Entry {
  /** The name of the request. */
  readonly type: string;
  /** What it has changed of the player, by the names of the fields. */
  readonly changes: readonly string[];
}

/**
 * What the server does for its one player, request by request. It is closed most of the time: looking through all that
 * a player has takes longer than most requests.
 */
export class Ledger {
  private _entries: Entry[] = [];
  /** Runs as soon as something has been done for him, before he can know. */
  onDeed: (() => void) | null = null;
  private _isOpen = false;
  private _former: ReadonlyMap<string, string> = new Map();

  constructor(private readonly _seat: () => Seat) {}

  /** The names of the requests that have changed something. */
  get deeds(): string[] {
    const deeds = this._entries.filter(({ changes }) => changes.length > 0);
    return [...new Set(deeds.map(({ type }) => type))];
  }

  /** Begins a new page. */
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

/** All that the features know together of a player, as texts by the names of the fields. */
function stateOf({ player }: Seat): ReadonlyMap<string, string> {
  return new Map(Object.entries(player).map(([name, value]) => [name, describe(value)]));
}

function describe(value: unknown): string {
  // Players know each other, and some things their owners.
  const seen = new Set<unknown>();
  const flatten = (_name: string, part: unknown) => {
    if (typeof part !== 'object' || part === null) return part;
    if (seen.has(part)) return undefined;
    seen.add(part);
    return part instanceof Map || part instanceof Set ? [...part] : part;
  };
  return JSON.stringify(value, flatten) ?? '';
}
