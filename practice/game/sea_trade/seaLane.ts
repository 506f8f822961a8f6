import { BuildEnum } from '@/core/enum/BuildEnum';
import type { SeaShip } from '@/network/protocol/ProtocolSeaTrade';
import { HOLDS, type Load, piecesOf } from '@/rules/seaTrade';
import type { RewardRow } from '@/static_data/RewardRow';
import { SeaTradeGoodsJson, type SeaTradeGoodsRow } from '@/static_data/SeaTradeGoodsJson';
import { draw, roll } from '../dice';
import type { Player } from '../Player';
import { table } from '../table';
import { endOf, secondsUntil } from '../time';

const goods = table(SeaTradeGoodsJson);

/** Seconds of a voyage, and for which nobody may rob a ship that has left or has been robbed. */
export const VOYAGE = 3600;
export const GUARD = 900;
/** What helpers save of the rest of a voyage, and how many of them a ship can use. */
const SAVED = 0.1;
const MOST_HELPERS = 3;
/** Robbers carry off so much of one kind of the goods. */
const LOOT = 0.2;
/** Of the lords whom nobody plays one in so many trades by sea. */
const TRADERS_IN = 4;
const FULL = 4;
/** So many ships of about a lord's rank sail on his channel. */
const IN_SIGHT = 14;

export interface Wares extends RewardRow {
  readonly goodId: number;
}

/** A fleet under way. */
export class Voyage {
  helpers = 0;
  /** Hears that somebody has helped or robbed it. */
  onChange: (() => void) | null = null;

  constructor(
    readonly owner: Player,
    /** What is sold across the sea. */
    readonly wares: Wares[],
    public until: number,
    public safeUntil: number,
  ) {}

  get isOver(): boolean {
    return secondsUntil(this.until) === 0;
  }

  get isSafe(): boolean {
    return secondsUntil(this.safeUntil) > 0;
  }

  get canBeHelped(): boolean {
    return this.helpers < MOST_HELPERS;
  }

  help(): void {
    this.helpers++;
    this.until -= (this.until - Date.now()) * SAVED;
    this.onChange?.();
  }

  /** What robbers would get. */
  get loot(): Wares {
    const dearest = this.wares.reduce((best, one) => (one.value > best.value ? one : best));
    return { ...dearest, value: Math.max(1, Math.floor(dearest.value * LOOT)) };
  }

  lose({ goodId, value }: Wares): void {
    const row = this.wares.findIndex((one) => one.goodId === goodId);
    this.wares[row] = { ...this.wares[row], value: this.wares[row].value - value };
  }

  get record(): Omit<SeaShip, 'nameLen'> {
    const { owner } = this;
    return {
      accId: owner.id,
      remainTime: secondsUntil(this.until),
      level: owner.level,
      cdtime: secondsUntil(this.safeUntil),
      name: owner.name,
      pos: Math.round(100 - secondsUntil(this.until)),
      countryId: owner.info.country_id,
      channelIndex: 0,
      isBeAccelerated: Number(this.helpers > 0),
    };
  }
}

/** What a lord's wharf can load. */
export const goodsAt = ({ buildings, level }: Player): SeaTradeGoodsRow[] =>
  goods.getGoodsByLvl(buildings.get(BuildEnum.CARGO_WHARF) ?? level);

/** What a cargo brings. */
export const waresOf = (loads: readonly Load[]): Wares[] =>
  loads.map(({ row, steps }) => ({
    goodId: row.ident,
    costType: row.toType,
    value: row.toValue * piecesOf(steps),
  }));

/** By the lords of the server: who of them and of the players is at sea. */
const lanes = new WeakMap<readonly Player[], Map<Player, Voyage>>();

/** The fleets on the sea of a server. Those of lords whom nobody plays leave again as soon as they are home. */
export function laneOf(lords: readonly Player[]): Map<Player, Voyage> {
  const lane = lanes.get(lords) ?? new Map<Player, Voyage>();
  lanes.set(lords, lane);
  for (const [place, lord] of lords.entries()) {
    const voyage = lane.get(lord);
    if (place % TRADERS_IN === 0 && (!voyage || voyage.isOver)) {
      lane.set(lord, leave(lord, voyage ? 1 : Math.random()));
    }
  }
  return lane;
}

/** The ships that a lord meets, those of his equals first. */
export function shipsNear({ level }: Player, lords: readonly Player[]): Voyage[] {
  const distance = ({ owner }: Voyage) => Math.abs(owner.level - level);
  return [...laneOf(lords).values()]
    .filter(({ isOver }) => !isOver)
    .sort((one, other) => distance(one) - distance(other))
    .slice(0, IN_SIGHT);
}

/** Sends a lord out who has so much of his way still before him. */
function leave(lord: Player, rest: number): Voyage {
  const loads = draw(goodsAt(lord), HOLDS).map((row) => ({ row, steps: FULL }));
  const safe = roll(3) === 0 ? GUARD : 0;
  return new Voyage(lord, waresOf(loads), endOf(VOYAGE * (0.2 + 0.8 * rest)), endOf(safe));
}
