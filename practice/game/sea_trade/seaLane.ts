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

/** Seconds of a voyage, and for which a ship is safe after its departure or a robbery. */
export const VOYAGE = 3600;
export const GUARD = 900;
/** Share of the remaining time that a helper saves, and largest number of helpers. */
const SAVED = 0.1;
const MOST_HELPERS = 3;
/** Share of one kind of goods that robbers take. */
const LOOT = 0.2;
/** One simulated lord in this many trades by sea. */
const TRADERS_IN = 4;
const FULL = 4;
/** Number of ships of a similar rank on a lord's channel. */
const IN_SIGHT = 14;

export interface Wares extends RewardRow {
  readonly goodId: number;
}

/** Fleet on a voyage. */
export class Voyage {
  helpers = 0;
  /** Called after help or a robbery. */
  onChange: (() => void) | null = null;

  constructor(
    readonly owner: Player,
    /** Goods on board. */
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

  /** Goods that a robber would get. */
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

/** Goods that a lord's wharf can load. */
export const goodsAt = ({ buildings, level }: Player): SeaTradeGoodsRow[] =>
  goods.getGoodsByLvl(buildings.get(BuildEnum.CARGO_WHARF) ?? level);

/** Goods bought with a cargo. */
export const waresOf = (loads: readonly Load[]): Wares[] =>
  loads.map(({ row, steps }) => ({
    goodId: row.ident,
    costType: row.toType,
    value: row.toValue * piecesOf(steps),
  }));

/** Fleets at sea by server and lord. */
const lanes = new WeakMap<readonly Player[], Map<Player, Voyage>>();

/** Fleets of a server. Those of simulated lords start again as soon as they arrive. */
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

/** Ships on a lord's channel, those of a similar level first. */
export function shipsNear({ level }: Player, lords: readonly Player[]): Voyage[] {
  const distance = ({ owner }: Voyage) => Math.abs(owner.level - level);
  return [...laneOf(lords).values()]
    .filter(({ isOver }) => !isOver)
    .sort((one, other) => distance(one) - distance(other))
    .slice(0, IN_SIGHT);
}

/** Starts a voyage with some time left. */
function leave(lord: Player, rest: number): Voyage {
  const loads = draw(goodsAt(lord), HOLDS).map((row) => ({ row, steps: FULL }));
  const safe = roll(3) === 0 ? GUARD : 0;
  return new Voyage(lord, waresOf(loads), endOf(VOYAGE * (0.2 + 0.8 * rest)), endOf(safe));
}
