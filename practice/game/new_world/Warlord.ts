import { LEGION_MEMBER_TYPE as Post } from '@/core/enum/LegionEnum';
import type { Draft } from '@/network/protocol/ProtocolBase';
import type { NationalWarBattleHistory } from '@/network/protocol/ProtocolNewWorld';
import { MAX_LIFE } from '@/rules/newWorld';
import type { PracticeLink } from '../../link/PracticeLink';
import type { Player } from '../Player';
import { powerOf } from '../power';
import type { Legion } from './Legion';
import { marchTime } from './roads';

export interface March {
  readonly from: number;
  readonly to: number;
  /** In milliseconds since 1970. */
  readonly end: number;
}

/** Milliseconds for which a player counts as there after his last sign of life. */
const PRESENCE = 20_000;

/** Somebody in the new world: a player, or a lord whom nobody plays. */
export class Warlord {
  legion: Legion | null = null;
  post = Post.NORMAL;
  /** What he has done for his legion. */
  contribute = 0;
  /** How he speaks: bold, learned, proud or kind. */
  manner = 0;
  /** The message at the door of his house. */
  door = '';

  /** From then on he can drive somebody off his land again. */
  vigourAt = 0;

  // His troop

  /** The city in which it stands, or from which it marches. */
  place = 0;
  march: March | null = null;
  /** How often it can still be beaten. */
  life = MAX_LIFE;
  /** Fights won in a row. */
  wins = 0;
  /** His points in the war, which stay until the next one. */
  score = 0;
  /** The moment from which on it can fight again. */
  readyAt = 0;
  /** Its lord leads it home. */
  isTired = false;
  /** The formation in which it fights, if another one than its lord's usual one. */
  formation?: number;

  // Who plays him

  /** When he was last seen. */
  seenAt = 0;
  /** The city whose war he looks at, 0 for none. */
  watched = 0;
  /** The page of lands that he looks at, 0 for none. */
  page = 0;
  /** His fights, the last one first. */
  readonly memories: Draft<NationalWarBattleHistory>[] = [];

  constructor(
    readonly player: Player,
    readonly server: { readonly id: string; readonly name: string },
    /** Reaches who plays him; a lord whom nobody plays has none. */
    readonly send?: PracticeLink['send'],
  ) {}

  get id(): number {
    return this.player.id;
  }

  get name(): string {
    return this.player.name;
  }

  get level(): number {
    return this.player.level;
  }

  get country(): number {
    return this.player.info.country_id;
  }

  /** That of the generals whom he leads into battle. */
  get power(): number {
    const { generals, formations, defaultFormation } = this.player;
    const places = formations.get(this.formation ?? defaultFormation)?.generals ?? new Map();
    const fighters = new Set(places.values());
    return generals
      .filter(({ id }) => fighters.has(id))
      .reduce((sum, general) => sum + powerOf(this.player, general), 0);
  }

  /** Nobody fights against a player who is away. */
  isThere(time: number): boolean {
    return !this.send || time < this.seenAt + PRESENCE;
  }

  setOut(to: number, time: number): void {
    this.march = { from: this.place, to, end: time + marchTime(this.place, to) };
  }

  /** Ends a march that has reached its city, and says whether it has. */
  arrive(time: number): boolean {
    if (!this.march || this.march.end > time) return false;
    this.place = this.march.to;
    this.march = null;
    return true;
  }
}
