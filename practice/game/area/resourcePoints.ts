import { SeasonEnum } from '@/core/enum/BuildEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import type { WorldObjectType } from '@/core/enum/WorldEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { POINTS_BY_SLOT, productOf, yieldOnPage } from '@/rules/resourcePoints';
import type { AreaResRow } from '@/static_data/AreaResJson';
import type { ResZoneRow } from '@/static_data/ResCfgJson';
import { rowsOf } from '../../tables';
import { dateAfter, seasonsPassed } from '../date';
import type { Service } from '../feature';
import { skillShareOf } from '../main_city/cityFigures';
import type { Player } from '../Player';
import { shareOfCorps } from '../technology/technologies';
import { endOf, secondsSince, secondsUntil } from '../time';

const HOUR = 3600;
/** Time for which a lord holds a captured point. */
const HOLDING = 6 * HOUR;

const rows = rowsOf<AreaResRow>('ResourceMap', 'Object');
const zones = rowsOf<ResZoneRow>('ResCfg', 'Resource');

/** Field or mine with its holder. */
export class ResourcePoint {
  readonly type: WorldObjectType;
  holder: Player | null = null;
  /** End of the holder's time. */
  until = 0;
  extensions = 0;
  isDouble = false;
  isPatrolled = false;
  /** End of the protection from plunder. */
  guardedUntil = 0;

  private readonly _yieldType: number;
  /** Time of the last harvest. */
  private _since = 0;

  constructor(
    readonly areaId: number,
    readonly page: number,
    readonly slot: number,
  ) {
    const { ident, type, yieldType } = rows[POINTS_BY_SLOT[slot]];
    this.type = type;
    this._yieldType = yieldOnPage(ident, page, zones) ?? yieldType;
  }

  /** Product a minute, without the bonuses of the patrol and the holder. */
  get commonProduct(): number {
    const plain = productOf(this.type, this._yieldType, this.holder?.level ?? 1);
    const isAutumn = dateAfter(seasonsPassed()).season === SeasonEnum.AUTUMN;
    return plain * (isAutumn ? 2 : 1) * (this.isDouble ? 2 : 1);
  }

  /** Product a minute. */
  get product(): number {
    const { WORLD_RESOURCE_YIELD_PERCENT: effect } = EFFECT_TYPE;
    const more = this.holder
      ? shareOfCorps(this.holder, effect) + skillShareOf(this.holder, effect)
      : 0;
    return this.commonProduct * (this.isPatrolled ? 1.1 : 1) * (1 + more);
  }

  take(holder: Player | null, time = HOLDING): void {
    this.holder = holder;
    this.until = holder ? endOf(time) : 0;
    this.extensions = 0;
    this.isDouble = false;
    this.isPatrolled = false;
    this._since = Date.now();
  }

  /** Takes the product since the last harvest; it ends with the holder's time. */
  harvest(): number {
    const overdue = Math.max(0, secondsSince(this.until));
    const minutes = Math.max(0, secondsSince(this._since) - overdue) / 60;
    this._since = Date.now();
    return Math.floor(minutes * this.product);
  }
}

/** Resource points by the lords of the server, then by page and area. */
const pages = new WeakMap<readonly Player[], Map<string, ResourcePoint[]>>();

/** Points of a page in the order of their slots. At first lords of the area hold most of them. */
export function pointsOf(
  lords: readonly Player[],
  areaId: number,
  page: number,
): readonly ResourcePoint[] {
  const known = pages.get(lords) ?? new Map<string, ResourcePoint[]>();
  pages.set(lords, known);
  const key = `${areaId} ${page}`;
  const points =
    known.get(key) ?? POINTS_BY_SLOT.map((_, slot) => new ResourcePoint(areaId, page, slot));
  if (!known.has(key)) {
    const locals = lords.filter(
      ({ info }) => info.world_area_id === areaId && info.area_id === page,
    );
    locals.forEach((lord, index) => {
      points[(index * 7) % points.length].take(lord, HOLDING * (1 + (index % 5)));
    });
    known.set(key, points);
  }
  return points;
}

/** Points of the server that have been shown to anybody. */
export const allPoints = (lords: readonly Player[]): ResourcePoint[] =>
  [...(pages.get(lords)?.values() ?? [])].flat();

/** Sends the points of a page with their holders. */
export function tellPoints(
  { send, lords }: Pick<Service, 'send' | 'lords'>,
  area_id: number,
  page_id: number,
): void {
  const held = pointsOf(lords(), area_id, page_id).filter(({ holder }) => holder);
  send(Protocol.S_2_C_AREA_RES_INFO, {
    area_id,
    page_id,
    res_infos: held.map(({ slot, holder, isDouble, guardedUntil }) => ({
      id: slot,
      owner_name: holder?.name ?? '',
      flag: holder?.cityLook.flag ?? '',
      plunderFlag: Number(isDouble),
      plunderCDTime: secondsUntil(guardedUntil),
    })),
  });
}
