/*
 * Runs the resource points: who holds them, what they yield and who may plunder them. Requests
 * find a point through pageOf, which first releases every point on the page whose time is over, so
 * handlers work with current holders. Production is paid out by harvest, once an hour and also
 * before a point changes its rate or is given up. The times of the last capture and the last
 * hourly payment live in this closure, while the day's plunders are counted in today.
 */
import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind, OFFICIAL_FUNCTION } from '@/core/enum/TypeEnum';
import { WorldObjectType } from '@/core/enum/WorldEnum';
import { Protocol } from '@/network/protocol/Protocol';
import {
  FREE_PATROL_VIP,
  hoursAdded,
  MOST_PLUNDERS,
  PRICE_OF_PATROL,
  PRICE_OF_TIME,
  priceOfDouble,
} from '@/rules/resourcePoints';
import { feature } from '../feature';
import { officeExpOf, offices } from '../protect/offices';
import { endOf, secondsSince, secondsUntil } from '../time';
import { fightLord, march } from './raids';
import { allPoints, pointsOf, type ResourcePoint, tellPoints } from './resourcePoints';

const { SUCCESS, FAILED } = ServerRetEnum;
const { FARMLAND, SILVER } = WorldObjectType;
const { FIELD_NUM, ORE_NUM } = OFFICIAL_FUNCTION;

const HOUR = 3600;
/** Seconds until a lord can take another point, and for which a plundered one is protected. */
const CAPTURE_COOLDOWN = 300;
const GUARD = 1800;
/** Minutes of production that a plunderer takes. */
const LOOT = 60;
/**
 * Key of the daily counter that limits plundering and feeds plunder_nums.
 */
const PLUNDERS = 'plunders';

interface Address {
  area_id: number;
  page_id: number;
  seq_no: number;
}

/** Resource points in the areas: taking, harvesting and plundering them. */
export default feature((player, service) => {
  const { on, send, atLogin, pay, gain, lords } = service;
  const { info, today } = player;
  // Zero lies in the past, so the first capture needs no waiting.
  let restedAt = 0;
  let harvestedAt = Date.now();

  // Fields pay food and all other points silver; nothing is booked when there is no yield.
  const harvest = (point: ResourcePoint) => {
    const value = point.harvest();
    if (value > 0) gain({ costType: point.type === FARMLAND ? Kind.FOOD : Kind.COIN, value });
  };
  const ownPoints = () => allPoints(lords()).filter(({ holder }) => holder === player);
  const countOf = (type: WorldObjectType) => ownPoints().filter((one) => one.type === type).length;
  /** Frees a point whose time is over, and tells its holder. */
  const free = (point: ResourcePoint) => {
    if (!point.holder || secondsUntil(point.until) > 0) return;
    const isOwn = point.holder === player;
    // The player gets the last yield while the point is still his. Points of other lords are
    // released without a payment here.
    if (isOwn) harvest(point);
    point.take(null);
    if (!isOwn) return;
    // Counted after the release, so the point just lost is no longer included.
    const counts = { fram_nums: countOf(FARMLAND), silver_nums: countOf(SILVER) };
    send(Protocol.S_2_C_UPDATE_RES_NUMS, counts);
  };
  const pageOf = (areaId: number, page: number) => {
    const points = pointsOf(lords(), areaId, page);
    points.forEach(free);
    return points;
  };
  // seq_no is the index within the page; a number outside it gives undefined.
  const find = ({ area_id, page_id, seq_no }: Address): ResourcePoint | undefined =>
    pageOf(area_id, page_id)[seq_no];
  // A point whose time has run out is released by find first, so its former holder gets undefined
  // here too.
  const findOwn = (address: Address) => {
    const point = find(address);
    return point?.holder === player ? point : undefined;
  };

  atLogin(() => {
    // Brings the displayed number back in line with the daily counter, which may have started
    // again since the last login.
    info.plunder_nums = today.get(PLUNDERS);
  });

  on(Protocol.C_2_S_REQUEST_AREA_RES_INDO, ({ area_id, page_id }) => {
    // Called for its side effect: expired points must be free before the page is told.
    pageOf(area_id, page_id);
    tellPoints(service, area_id, page_id);
  });

  on(Protocol.C_2_S_REQUEST_RES_OWNER_INFO, (address) => {
    const point = find(address);
    if (!point) return;
    const { area_id, page_id, seq_no } = address;
    const { holder, until, extensions, isDouble, guardedUntil } = point;
    send(Protocol.S_2_C_RES_OWNER_INFO, {
      area_id,
      page_id,
      seq_no,
      addtion_yield: Math.round(point.product - point.commonProduct),
      keep_time: secondsUntil(until),
      add_time_num: extensions,
      lvl: holder?.level ?? 0,
      owner_name: holder?.name ?? '',
      countryId: holder?.info.country_id ?? 0,
      plunderCdTime: secondsUntil(guardedUntil),
      plunderFlag: Number(isDouble),
    });
  });

  /** Largest number of points for the player's office. */
  const limitOf = (type: WorldObjectType) =>
    offices.allowedBy(officeExpOf(player), type === FARMLAND ? FIELD_NUM : ORE_NUM);
  on(Protocol.C_2_S_RES_OCCUPANCY_INFO, () => {
    // Expired points are released first and so do not count in the answer.
    ownPoints().forEach(free);
    send(Protocol.S_2_C_RES_OCCUPANCY_INFO, {
      farmResOccupyNum: countOf(FARMLAND),
      silverResOccupyNum: countOf(SILVER),
      cdTime: secondsUntil(restedAt),
    });
  });

  on(Protocol.C_2_S_REQUEST_OOCCUPY_RES, (address) => {
    const point = find(address);
    // A capture that is not allowed gets no answer, whether for a missing point, one's own point,
    // the cooldown or the limit of the office.
    if (!point || point.holder === player || secondsUntil(restedAt) > 0) return;
    if (countOf(point.type) >= limitOf(point.type)) return;
    // A held point must be won in a fight with its holder; a free one only needs a march that
    // succeeds.
    const isTaken = point.holder
      ? fightLord(player, point.holder, ReportFieldTypeEnum.PVP_OCCUPY_RES, service)?.result ===
        BattleResultEnum.WIN
      : march(player, service);
    if (!isTaken) return;
    point.take(player);
    player.deeds.add('occupy');
    // The cooldown starts only after a success, so a lost fight does not delay the next attempt.
    restedAt = endOf(CAPTURE_COOLDOWN);
  });

  on(Protocol.C_2_S_REQUEST_ABANDON_RES, (address) => {
    const point = findOwn(address);
    if (!point) return;
    harvest(point);
    point.take(null);
  });

  on(Protocol.C_2_S_DOUBLE_RES_PRODUCT, (address) => {
    const point = findOwn(address);
    const price = { costType: Kind.COIN, value: priceOfDouble(player.level) };
    // Paying stands last in the condition, so no silver is taken for a point that is not the
    // player's or is already doubled.
    const isDone = point !== undefined && !point.isDouble && pay(price);
    if (isDone) {
      // Collects what has grown so far at the old rate; only later production is doubled.
      harvest(point);
      point.isDouble = true;
    }
    send(Protocol.S_2_C_DOUBLE_RES_PRODUCT, { ret: isDone ? SUCCESS : FAILED });
  });

  on(Protocol.C_2_S_PATROL_RES, (address) => {
    const point = findOwn(address);
    const value = info.vip_level >= FREE_PATROL_VIP ? 0 : PRICE_OF_PATROL;
    // High VIP levels pay a value of 0, but each point can still be patrolled only while
    // isPatrolled is unset.
    const isDone = point !== undefined && !point.isPatrolled && pay({ costType: Kind.GOLD, value });
    if (isDone) {
      // As with doubling, the yield up to now is settled before the flag changes it.
      harvest(point);
      point.isPatrolled = true;
    }
    send(Protocol.S_2_C_PATROL_RES, { ret: isDone ? SUCCESS : FAILED });
  });

  on(Protocol.C_2_S_PLUNDER_RES_TIME_ADD, (address) => {
    const point = findOwn(address);
    if (!point) return;
    if (pay({ costType: Kind.GOLD, value: PRICE_OF_TIME })) {
      // endOf gives a moment, so subtracting the present leaves a length, which is added to the
      // time still running instead of replacing it.
      point.until += endOf(hoursAdded(player.level) * HOUR) - Date.now();
      point.extensions++;
    }
    const { area_id, page_id, seq_no } = address;
    // Without enough gold the answer still goes out, with the time and the count unchanged.
    const keep_time = secondsUntil(point.until);
    const use_num = point.extensions;
    send(Protocol.S_2_C_PLUNDER_RES_TIME_ADD, { area_id, page_id, seq_no, keep_time, use_num });
  });

  on(Protocol.C_2_S_PLUNDER_RES, (address) => {
    const point = find(address);
    const isOpen =
      point?.holder &&
      point.holder !== player &&
      secondsUntil(point.guardedUntil) === 0 &&
      today.get(PLUNDERS) < MOST_PLUNDERS;
    // Takes an hour's worth at the current rate, rounded down: a product of 10.37 a minute gives
    // 622. The holder's goods and harvest are not touched.
    const resBenifit = isOpen ? Math.floor(point.product * LOOT) : 0;
    if (isOpen) {
      // Set before the answer is built, so cdTime already shows the new protection.
      point.guardedUntil = endOf(GUARD);
      today.add(PLUNDERS);
      player.deeds.add('plunder');
      info.plunder_nums = today.get(PLUNDERS);
      gain({ costType: point.type === FARMLAND ? Kind.FOOD : Kind.COIN, value: resBenifit });
    }
    // A refusal is answered too; without a point, the type falls back to farmland.
    send(Protocol.S_2_C_PLUNDER_RES, {
      ret: isOpen ? SUCCESS : FAILED,
      resType: point?.type ?? FARMLAND,
      cdTime: secondsUntil(point?.guardedUntil),
      plunderNums: today.get(PLUNDERS),
      resBenifit,
    });
  });

  // Pays the production once an hour.
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    // Runs on every request, not just hourly, so that the holder soon hears of a point whose time
    // is over.
    ownPoints().forEach(free);
    if (secondsSince(harvestedAt) < HOUR) return;
    // The next hour counts from this payment, not from the moment it fell due.
    harvestedAt = Date.now();
    ownPoints().forEach(harvest);
  });
});
