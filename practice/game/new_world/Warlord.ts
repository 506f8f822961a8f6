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

/** Milliseconds after his last message for which a player counts as present. */
const ONLINE_TIME = 20_000;

/** A lord in the new world, either a player or simulated. */
export class Warlord {
  legion: Legion | null = null;
  post = Post.NORMAL;
  /** Contribution to his legion. */
  contribute = 0;
  /** Manner of speech: bold, learned, proud or kind. */
  manner = 0;
  /** Public message on his house. */
  door = '';

  /** Earliest time at which he can conquer another land. */
  vigourAt = 0;

  // Troop

  /** City in which the troop stands, or from which it marches. */
  place = 0;
  march: March | null = null;
  /** Number of defeats that the troop can still take. */
  life = MAX_LIFE;
  /** Number of consecutive victories. */
  wins = 0;
  /** Points in the war, kept until the next one. */
  score = 0;
  /** Earliest time of the next fight. */
  readyAt = 0;
  /** Whether the lord takes his troop home to recover. */
  isTired = false;
  /** Formation of the troop, if it differs from the lord's usual one. */
  formation?: number;

  // Player

  /** Time of the player's last message. */
  seenAt = 0;
  /** City whose war the player watches; 0 for none. */
  watched = 0;
  /** Page of lands that the player looks at; 0 for none. */
  page = 0;
  /** History of fights, the latest first. */
  readonly memories: Draft<NationalWarBattleHistory>[] = [];

  constructor(
    readonly player: Player,
    readonly server: { readonly id: string; readonly name: string },
    /** Sends a message to the player; undefined for a simulated lord. */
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

  /** Fight power of the generals in the troop. */
  get power(): number {
    const { generals, formations, defaultFormation } = this.player;
    const places = formations.get(this.formation ?? defaultFormation)?.generals ?? new Map();
    const fighters = new Set(places.values());
    return generals
      .filter(({ id }) => fighters.has(id))
      .reduce((sum, general) => sum + powerOf(this.player, general), 0);
  }

  /** Whether the troop can be attacked: a player must be present. */
  isThere(time: number): boolean {
    return !this.send || time < this.seenAt + ONLINE_TIME;
  }

  setOut(to: number, time: number): void {
    this.march = { from: this.place, to, end: time + marchTime(this.place, to) };
  }

  /** Ends a march whose time is over, and returns whether it has. */
  arrive(time: number): boolean {
    if (!this.march || this.march.end > time) return false;
    this.place = this.march.to;
    this.march = null;
    return true;
  }
}
