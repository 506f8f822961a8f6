/*
 * Runs the drill field, where generals gain experience by the clock and can be pushed up by single
 * levels or long climbs. Whether a general drills is read from his own train_time, so there is no
 * separate list to keep in step. Time is paid in arrears: messages lead to reckon, which pays
 * everyone at work for the time since the shared clock reckoned and takes off those who have
 * caught up with their lord. Whatever changes who is at work must settle that clock first. Bought
 * growth goes through step or bearAnew, after payment.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { FS_INCOME_TYPE } from '@/core/enum/ActivityEnum';
import { GENERAL_DIRLL_TYPE, RAPID_TYPE } from '@/core/enum/GeneralEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import {
  DISCOUNT_TYPE,
  GOLD_PAY_TYPE,
  REWARD_GOODS_TYPE as Kind,
  MAX_LIMIT,
} from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import {
  bestDrill,
  goldForLevel,
  highestLevel,
  meritForLevel,
  priceOfDrillPlace,
  wayUp,
} from '@/rules/drill';
import { levelAfterRebirths, rebirthsForLevel } from '@/rules/rebirth';
import { VipConfig } from '@/static_data/VipConfig';
import { rowsOf } from '../../tables';
import { feature } from '../feature';
import { tellPower } from '../power';
import { table, typeValue } from '../table';
import { secondsSince } from '../time';
import { learn, strengthen, tellGenerals } from './generals';

const { SUCCESS, FAILED } = ServerRetEnum;
const vip = table(VipConfig);
/**
 * Indexed by a general's train_type in reckon, which reads the effect as a factor on the
 * experience gained.
 */
const drills = rowsOf<{ effect: number }>('Types', 'TrainingIntensity.0.Type');
const rate = typeValue('MaxLimit', MAX_LIMIT.GENERAL_UP_EXP_RATE);
const dearestLevel = typeValue('GoldPay', GOLD_PAY_TYPE.GOLD_BREAK_LIMIT);
/** Experience of a minute, for each level of the lord. */
const EXPERIENCE_PER_MINUTE = 10;
/** Generals of a veteran account on the drill field. */
const AT_WORK = 6;

/** Drill field, on which generals gain experience over time, or whole levels for merit or gold. */
export default feature((player, { on, send, pay }) => {
  const { generals, info } = player;
  /** Time up to which the experience has been paid. */
  let reckoned = Date.now();

  // DRILL_TIME serves as a mark here, not as a countdown: begin sets it, end replaces it, and
  // nothing in between changes it.
  const drilling = () =>
    generals.filter(({ train_time }) => train_time === CommonConfig.DRILL_TIME);
  const begin = (general: GeneralInfo) => {
    general.train_time = CommonConfig.DRILL_TIME;
    general.train_type = bestDrill(info.vip_level, player.level);
  };
  const end = (general: GeneralInfo) => {
    general.train_time = CommonConfig.GENERAL_MAX_VALUE_ID;
    general.train_type = GENERAL_DIRLL_TYPE.NONE;
    const { id: general_id } = general;
    send(Protocol.S_2_C_OVER_GENERAL_RES, { general_id, style: 0, res: SUCCESS });
  };
  // Only generals below the lord's level are taken, in list order, because the first reckoning
  // would send the others off again.
  if (player.isVeteran) {
    generals
      .filter(({ level }) => level < player.level)
      .slice(0, AT_WORK)
      .forEach(begin);
  }

  // Growing

  const isReadyForRebirth = ({ level, reincarnation_times: rebirths }: GeneralInfo) =>
    level >= levelAfterRebirths(rebirths) && rebirths < rebirthsForLevel(player.level);
  // Level and experience start over with each rebirth, so the level alone doesn't show how far a
  // general has come; reincarnation_times has to be read with it.
  const bearAnew = (general: GeneralInfo) => {
    const reincarnation_nums = ++general.reincarnation_times;
    const next_lvl = levelAfterRebirths(reincarnation_nums);
    Object.assign(general, { level: 1, current_exp: 0, next_reincarnation_level: next_lvl });
    const { id: general_id } = general;
    send(Protocol.S_2_CREINCARNATION_RES, { general_id, reincarnation_nums, next_lvl, style: 0 });
  };
  // One step is either a rebirth or a level. A general who has reached the level for his rebirths
  // is reborn at level 1, provided the lord's level allows another rebirth; otherwise he simply
  // rises by one.
  const step = (general: GeneralInfo) => {
    if (isReadyForRebirth(general)) {
      bearAnew(general);
    } else {
      general.level++;
      general.current_exp = 0;
    }
  };

  const reckon = () => {
    const minutes = secondsSince(reckoned) / 60;
    // Moved on right after the minutes are read, so that no stretch of time is paid twice.
    reckoned = Date.now();
    const atWork = drilling();
    const levels = sumOfLevels(atWork);
    for (const general of atWork) {
      // A drill type without a row counts with an effect of 1, which leaves the basic rate
      // unchanged.
      const effect = drills[general.train_type]?.effect ?? 1;
      // For a lord of level 100, 20 seconds are a third of a minute: 10 × 100 × 1/3, about 333,
      // before the effect and the lord's bonus.
      const gained = EXPERIENCE_PER_MINUTE * player.level * minutes * effect;
      learn(player.level, general, player.withBonus(FS_INCOME_TYPE.FS_ADD_GENERAL_TRAIN, gained));
    }
    // The new levels go out before the loop below announces who leaves the field. That loop uses
    // the list taken at the start, so a general who has just reached his lord's level is still in
    // it.
    tellGenerals(send, ...atWork);
    if (sumOfLevels(atWork) > levels) tellPower(player, send);
    for (const general of atWork.filter(({ level }) => level >= player.level)) end(general);
  };
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    // With nobody at work the clock still moves on; otherwise the next general to begin could be
    // paid for idle time.
    if (drilling().length > 0) reckon();
    else reckoned = Date.now();
  });

  // The field

  on(Protocol.C_2_S_SCHOOL_FIELD_INFO, () =>
    send(Protocol.S_2_C_SCHOOL_FIELD_INFO, {
      amy_train_nums: drilling().length,
      navy_train_nums: 0,
    }),
  );
  on(Protocol.C_2_S_ADD_TRAIN_SOLT, ({ nums }) => {
    const most = vip.getVipConfigByLvl(info.vip_level)?.trainingQueue ?? 0;
    const price = { costType: Kind.GOLD, value: priceOfDrillPlace(info.train_nums) };
    // Payment stands last in the chain, so gold is taken only for a single place within the VIP
    // limit. Without a VIP row the limit is 0 and nothing is sold.
    const isSold = nums === 1 && info.train_nums < most && pay(price);
    if (isSold) info.train_nums++;
    send(Protocol.S_2_C_ADD_TRAINSOLT_RES, {
      res: isSold ? SUCCESS : FAILED,
      nums: info.train_nums,
    });
  });
  on(Protocol.C_2_S_ADD_TRAIN_GENERAL, ({ general_id, style }) => {
    const atWork = drilling();
    const general = generals.find(({ id }) => id === general_id);
    // The answer is undefined for an unknown general and false for one who is already drilling or
    // level with his lord; both end in FAILED.
    const isFree = general && !atWork.includes(general) && general.level < player.level;
    const canBegin = isFree && atWork.length < info.train_nums;
    if (canBegin) {
      // Those already at work are paid before the newcomer joins. In the other order he would earn
      // for the time before he came.
      reckon();
      begin(general);
      player.deeds.add('drill');
    }
    send(Protocol.S_2_C_ADD_GENERAL_RES, {
      general_id,
      style,
      res: canBegin ? SUCCESS : FAILED,
      training_num: drilling().length,
    });
  });
  on(Protocol.C_2_S_OVER_TRAIN_GENERAL, ({ general_id, style }) => {
    // Pays the time up to this moment, which would be lost to the general once he is off the
    // field. He is looked up afterwards, because the reckoning may itself change who is drilling.
    reckon();
    const general = drilling().find(({ id }) => id === general_id);
    if (general) end(general);
    else send(Protocol.S_2_C_OVER_GENERAL_RES, { general_id, style, res: FAILED });
  });

  // Bought levels

  const buyLevel = (general: GeneralInfo, kind: RAPID_TYPE) => {
    // The SILVER kind is paid in gold, at a price that depends on the levels already bought this
    // way; any other kind is paid in merit.
    const isGold = kind === RAPID_TYPE.SILVER;
    const price = isGold
      ? {
          costType: Kind.GOLD,
          value: goldForLevel(
            player.goldLevels,
            dearestLevel,
            player.discountOn(DISCOUNT_TYPE.DRILL_GOLD),
          ),
        }
      : { costType: Kind.MILITARY, value: meritForLevel(general, rate) };
    if (!pay(price)) return;
    // Counted only after a successful payment, since goldLevels feeds the price of the next level.
    if (isGold) player.goldLevels++;
    step(general);
    player.deeds.add('drill');
  };
  /** Buys levels up to a target; `steps` is the number of rebirths on the way. */
  const buyWay = (general: GeneralInfo, steps: number) => {
    // Tries each number of rebirths the lord's level allows, beginning with the present one, until
    // wayUp reports exactly the requested steps. In the drill test, 75 steps take a general from
    // level 50 through one rebirth to level 65. A number that fits no way costs nothing and
    // changes nothing.
    const most = rebirthsForLevel(player.level);
    for (let rebirths = general.reincarnation_times; rebirths <= most; rebirths++) {
      const way = wayUp(general, rebirths, player.level, rate);
      if (way.steps !== steps) continue;
      if (!pay({ costType: Kind.MILITARY, value: way.merit })) return;
      // Rebirths are run one by one so that the client hears of each. The final level is set after
      // them, as every rebirth puts it back to 1.
      while (general.reincarnation_times < rebirths) bearAnew(general);
      general.level = highestLevel(rebirths, player.level);
      general.current_exp = 0;
      player.deeds.add('drill', steps);
      return;
    }
  };
  on(Protocol.C_2_S_SUDDEN_FLIGHT, ({ general_id, style, sfType, level: steps }) => {
    const general = generals.find(({ id }) => id === general_id);
    if (!general) return;
    // Levels are sold only to a general on the field and below his lord. The updates inside go out
    // even if payment failed.
    if (drilling().includes(general) && general.level < player.level) {
      if (steps === 1) buyLevel(general, sfType);
      else if (sfType === RAPID_TYPE.GESTE) buyWay(general, steps);
      strengthen(general, player.level);
      tellGenerals(send, general);
      tellPower(player, send);
    }
    // Read after the purchase, so the answer carries the new level, or the old one after a
    // refusal.
    const { level } = general;
    send(Protocol.S_2_C_SUDDLEN_RES, { style, general_id, cool_down_time: 0, level });
  });
});

/**
 * Compared before and after learning to find out whether anyone rose: 50 and 60 give 110, and a
 * single new level makes it 111.
 */
const sumOfLevels = (generals: readonly GeneralInfo[]): number =>
  generals.reduce((sum, { level }) => sum + level, 0);
