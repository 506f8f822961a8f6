/*
 * Handles the levels of equipment and of battle flags. Equipment rises for certain at a price, and
 * returns silver when it is lowered; a flag costs cloth for each attempt and may rise, stay or
 * lose a level. Both handlers answer with the resulting level, and then tell the new power if the
 * item has a general and its level has changed.
 */
import { BuildEnum } from '@/core/enum/BuildEnum';
import { EQUIP_ACTION, ITEM_TYPE } from '@/core/enum/ItemEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { clothPrice, costOfSteps, FLAG_TOP, type SmithyTables, smithingOf } from '@/rules/smithy';
import { BattleFlagUpgrade } from '@/static_data/BattleFlagUpgradeJson';
import { IntensifyJson } from '@/static_data/IntensifyJson';
import { rowsOf } from '../../tables';
import { roll } from '../dice';
import { feature } from '../feature';
import { tellPower } from '../power';
import { table } from '../table';
import type { Item } from './Item';
import { findItem, rowOf } from './items';

const { SUCCESS, FAILED } = ServerRetEnum;
/** Result for a flag that has lost a level. */
const DAMAGED = 2;

const flagLevels = table(BattleFlagUpgrade);
const flagWorths = rowsOf<{ value: number }>('Types', 'BattleFlag.0.Type');
const kinds = rowsOf<{ costCoefficient: number }>('Types', 'ItemType.0.Type');
const qualities = rowsOf<{ coef: number }>('Types', 'ItemQuality.0.Type');
/**
 * Hands the tables to the rules in the form they expect, with types and qualities looked up by
 * number.
 */
const tables: SmithyTables = {
  intensify: table(IntensifyJson),
  types: { getItemType: (type) => kinds[type], getItemQuality: (quality) => qualities[quality] },
};

/** Upgrades and downgrades of equipment and battle flags. */
export default feature((player, { on, send, pay, gain }) => {
  const isPiece = (item: Item) => rowOf(item).type <= ITEM_TYPE.ITEM_JEWELRY && !item.isTemporary;

  const costOf = (item: Item, from: number, to: number) =>
    costOfSteps(smithingOf(tables, rowOf(item)), from, to, player.level);

  /** Upgrades an item by some levels, if all of them can be paid. */
  const raise = (item: Item, levels: number): boolean => {
    const top = item.level + levels;
    // The level of the shop is the limit; without a shop it is 0, which refuses any upgrade.
    const highest = player.buildings.get(BuildEnum.SHOP) ?? 0;
    if (levels < 1 || top > highest) return false;
    const { money, jade } = costOf(item, item.level, top);
    // Both prices go into one payment, and the level changes only if that succeeds.
    const isPaid = pay(
      { costType: Kind.COIN, value: money },
      { costType: Kind.ORANGE_JADE, value: jade },
    );
    if (isPaid) {
      item.level = top;
      // Counts levels, so an upgrade by 5 adds 5.
      player.deeds.add('forge', levels);
    }
    return isPaid;
  };

  /** Downgrades an item, and returns the silver of its levels. */
  const lower = (item: Item, level: number): number => {
    // Has to be computed before the level is overwritten, since it spans the steps from the new
    // level to the old one. The jade of those steps is not returned.
    const { money } = costOf(item, level, item.level);
    gain({ costType: Kind.COIN, value: money });
    item.level = level;
    return money;
  };

  on(Protocol.C_2_S_EQUIPMENT_ACTION, ({ ep_db_id, action_id, up_level }) => {
    const item = findItem(player, ep_db_id);
    let [isDone, add_money] = [false, 0];
    if (item && isPiece(item)) {
      if (action_id === EQUIP_ACTION.UPGRADE) {
        isDone = raise(item, up_level);
      } else if (item.level > 1 && !item.isLocked) {
        // From level 5 a demotion leads to 4 and the other branch to 1. The test for a level above
        // 1 keeps both at 1 or higher.
        add_money = lower(item, action_id === EQUIP_ACTION.DEMOTION ? item.level - 1 : 1);
        isDone = true;
      }
    }
    send(Protocol.S_2_C_EQUIPMENT_ACTION, {
      ret: isDone ? SUCCESS : FAILED,
      ep_db_id,
      action_id,
      packet_para: 0,
      ep_level: item?.level ?? 0,
      add_money,
    });
    if (isDone && item?.generalId) tellPower(player, send);
  });

  on(Protocol.C_2_S_BATTLE_FLAG_UPGRADE, ({ eqId }) => {
    const flag = findItem(player, eqId);
    // The row of the next level holds the price and the chances of reaching it; without such a row
    // the request ends unanswered.
    const step = flag && flagLevels.getItemById(flag.level + 1);
    if (!flag || !step || flag.isTemporary || flag.level >= FLAG_TOP) return;
    const cloth = clothPrice(step.costCloth, flagWorths[rowOf(flag).battleFlag ?? 0]?.value ?? 0);
    // Stands both for a missing payment and for an attempt that changed nothing.
    let ret: number = FAILED;
    if (pay({ costType: Kind.CLOTH, value: cloth })) {
      // The cloth is spent before the roll. The second roll follows only a miss: with rates of 40
      // and 50, and even rolls from 0 to 99, 40% rise, 30% lose a level and 30% stay. A flag at
      // level 0 can't fall.
      if (roll(100) < step.successRate) {
        flag.level++;
        ret = SUCCESS;
      } else if (flag.level > 0 && roll(100) < step.injureRate) {
        flag.level--;
        ret = DAMAGED;
      }
    }
    send(Protocol.S_2_C_BATTLE_FLAG_UPGRADE, { ret, eqId, eqLevel: flag.level });
    // Compares with FAILED, because a lost level changes the power as well as a gained one.
    if (ret !== FAILED && flag.generalId) tellPower(player, send);
  });
});
