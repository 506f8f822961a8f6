/*
 * Raises the levels of the player's buildings for silver and keeps the queues that this work
 * occupies. A level counts as soon as it is paid for; the queue only stays busy until the end of
 * the building time, and a queue whose end has passed is free without any clean-up. Countdowns can
 * be bought off, and further queues bought up to a number that depends on the VIP level. Requests
 * to build or to buy are answered whether they succeed or not.
 */
import { BuildEnum } from '@/core/enum/BuildEnum';
import { LevelLimitTypeEnum } from '@/core/enum/CampaignEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import {
  EFFECT_TYPE,
  GOLD_PAY_TYPE,
  REWARD_GOODS_TYPE as Kind,
  MAX_LIMIT,
} from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { priceOfLevel, queuesAtVip, timeOfLevel } from '@/rules/buildings';
import { CastleMap } from '@/static_data/CastleMap';
import { type LevelConditionRow, LevelLimit } from '@/static_data/LevelLimit';
import { feature } from '../feature';
import { priceOfCountdown } from '../role/countdowns';
import { table, typeValue } from '../table';
import { endOf, secondsUntil } from '../time';

const { SUCCESS, FAILED } = ServerRetEnum;

const castle = table(CastleMap);
const limits = table(LevelLimit);

/** Buildings of the main city, and the queues that build them. */
export default feature((player, { on, send, atLogin, pay }) => {
  const { buildings, info } = player;
  /** End of the work in each queue. */
  const queues = Array<number>(typeValue('MaxLimit', MAX_LIMIT.DEFAULT_BUILD_QUEEN)).fill(0);

  const sendCity = () => {
    const build_list = [...buildings].map(([id, cur_level]) => {
      // A building without a row in the table is sent with its id as its type.
      return { id, build_type: castle.getBuildById(id)?.type ?? id, cur_level };
    });
    send(Protocol.S_2_C_CITY_INFOS, { build_times: 0, build_list });
  };
  const sendQueues = () =>
    send(Protocol.S_2_C_CITY_BUILD_TIME, { time_list: queues.map((end) => secondsUntil(end)) });

  /** Some buildings always have the level of the main city. */
  const levelOf = (id: number) => buildings.get(id) ?? player.level;
  // A condition on buildings reads value0 as the building and value1 as its lowest level; any
  // other looks for value1 in the set that player.beaten holds under value0.
  const isMet = ({ type, value0, value1 }: LevelConditionRow) =>
    type === LevelLimitTypeEnum.BUILD
      ? levelOf(value0) >= value1
      : player.beaten.get(value0)?.has(value1) === true;
  /**
   * Whether a building can rise: the main city needs campaigns and buildings, and limits all
   * others.
   */
  const mayGrow = (id: number) =>
    id === BuildEnum.MAIN_CITY
      ? player.level < limits.maxLevel &&
        limits.getLevelLimitByLevel(player.level).Condition.every(isMet)
      : levelOf(id) < player.level;

  const build = (id: number): boolean => {
    const row = castle.getBuildById(id);
    const queue = queues.findIndex((end) => secondsUntil(end) === 0);
    // Buildings that merely follow the main city have no entry of their own, so they cannot be
    // raised here.
    if (!row || queue < 0 || !buildings.has(id) || !mayGrow(id)) return false;
    const level = levelOf(id) + 1;
    // Payment comes after all other checks, because it is the one that takes something: a refused
    // request must cost nothing.
    if (!pay({ costType: Kind.COIN, value: priceOfLevel(row, level) })) return false;
    buildings.set(id, level);
    const points = player.skillPoints.get(EFFECT_TYPE.BUILDING_TIME) ?? 0;
    queues[queue] = endOf(timeOfLevel(row, level, points));
    player.deeds.add('build');
    return true;
  };

  atLogin(() => {
    sendCity();
    sendQueues();
  });
  on(Protocol.C_2_S_CITY_GETINFOS, sendCity);
  on(Protocol.C_2_S_CITY_GETBUILDTIME, sendQueues);

  on(Protocol.C_2_S_CITY_LVLUP, ({ build_id }) => {
    const result = build(build_id) ? SUCCESS : FAILED;
    // Read after the attempt, so it is the new level on success and the unchanged one on failure.
    const level = levelOf(build_id);
    send(Protocol.S_2_C_CITY_LVLUP, { op_type: 0, level, build_time: 0, build_id, result });
    sendQueues();
  });

  on(Protocol.C_2_S_DELETE_CD_TIME, ({ cd_type, index }) => {
    if (cd_type !== CDTimeEnum.BUILD) return;
    // The index is checked before the payment; with two queues, index 2 is refused without a
    // charge.
    const isPaid =
      index in queues && pay(priceOfCountdown(player, cd_type, secondsUntil(queues[index])));
    if (isPaid) queues[index] = 0;
    send(Protocol.S_2_C_DELETE_CD_TIME, { result: isPaid ? SUCCESS : FAILED, cd_type, index });
  });

  on(Protocol.C_2_S_BUY_BUILD_LIST, () => {
    const price = typeValue('GoldPay', GOLD_PAY_TYPE.BULID_LIST);
    const isPaid =
      queues.length < queuesAtVip(info.vip_level) && pay({ costType: Kind.GOLD, value: price });
    // An end of 0 lies in the past, so the new queue can be used immediately.
    if (isPaid) queues.push(0);
    send(Protocol.S_2_C_BUY_BUILD_LIST_RES, {
      result: isPaid ? SUCCESS : FAILED,
      build_list_num: queues.length,
    });
    sendQueues();
  });
});
