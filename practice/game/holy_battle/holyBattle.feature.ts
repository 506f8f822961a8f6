/*
 * Answers the requests about the guards on the way to the tomb: it lists them, fights them,
 * replaces them and pays out goals. The lord's `TombWay` holds the guards and the counts of
 * victories, while the handlers here check a request, move gold and rewards, and send the new
 * state. Attacks, replacements and claims begin with `renew`, so a request that arrives after the
 * day has changed is judged against the new guards and counts.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { BattleFailedEnum, BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { EHolyBattleGuardType as Type } from '@/core/enum/EventBattleEnum';
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { FREE_REFRESHES, PRICE_OF_REFRESH } from '@/rules/holyBattle';
import { type HolyBattleGoal, HolyBattleTaskJson } from '@/static_data/HolyBattleTaskJson';
import type { RewardRow } from '@/static_data/RewardRow';
import type { Army } from '../../battle/Army';
import { armyOf } from '../../battle/armies';
import { comeHome } from '../afterBattle';
import { feature } from '../feature';
import { table } from '../table';
import { armyOfGuard, guardTable } from './guardArmies';
import { TombWay } from './TombWay';

const { arrTasks, arrAchievements } = table(HolyBattleTaskJson);

/** Guards for each per cent of the army's bonus, and its limit. */
const SPIRIT = { each: 2, most: 10 };
/** Effects of the bonus, by its kind. */
const BOOSTS: readonly [boost: number, effect: EFFECT_TYPE][] = [
  [1, EFFECT_TYPE.ALL_ATTACK_PERCENT],
  [2, EFFECT_TYPE.ALL_DEFENSE_PERCENT],
  [3, EFFECT_TYPE.MILITARY_STRENGTH],
];
/** Progress of a veteran account: earlier victories, taken rewards, and today's victories. */
const VETERAN = { beaten: 214, taken: 3, today: 2 };

/**
 * With `num`, `value` identifies the goods and `num` is multiplied; without it `value` is itself
 * the amount. So for a count of 3, a bare value of 200 becomes 600, while `num` 2 becomes 6 under
 * the same `value`.
 */
const times = ({ costType, value, num }: RewardRow, count: number): RewardRow =>
  num ? { costType, value, num: num * count } : { costType, value: value * count };

/** Rewards in the messages' format. */
const wired = (rewards: readonly RewardRow[]) =>
  rewards.map(({ costType, value, num }) =>
    num ? { costType, id: value, num } : { costType, id: 0, num: value },
  );

/** Holy battle against clay guards on the way to a tomb; they return each day. */
export default feature((player, { on, send, atLogin, pay, gain, battlefield }) => {
  const way = new TombWay(() => player.level);
  // Must precede the veteran's victories: until the first renewal there are no guards to beat, and
  // a renewal discards the counts of the day.
  way.renew();
  if (player.isVeteran) {
    // Added before the goals are taken, because `take` marks a goal only if its count has been
    // reached.
    way.remember(VETERAN.beaten);
    for (const goal of arrAchievements.slice(0, VETERAN.taken)) way.take(goal);
    for (const guard of way.guards.slice(0, VETERAN.today)) way.beat(guard);
  }
  const isOpen = () => player.level >= CommonConfig.HOLY_BATTLE_OPEN_LEVEL;
  // Whole per cents, rounded down: 2 victories today give 1, 5 give 2, and from 20 on it stays at
  // 10.
  const spirit = () => Math.min(SPIRIT.most, Math.floor(way.beatenToday / SPIRIT.each));

  const tellGuards = () =>
    send(Protocol.S_2_C_HOLY_BATTLE_INFO, {
      refreshNum: way.refreshes,
      secretGuard: [...way.guards],
    });
  const progress = (goals: readonly HolyBattleGoal[]) => ({
    update: 1,
    taskId: goals.map((goal) => ({ value1: goal.ident, value2: way.progressOf(goal) })),
  });
  const tellProgress = () => {
    send(Protocol.S_2_C_HOLY_BATTLE_TASK_INFO, progress(arrTasks));
    send(Protocol.S_2_C_HOLY_BATTLE_ACHIEVEMENT_INFO, progress(arrAchievements));
    // Without a bonus the list is empty rather than filled with zeros.
    send(Protocol.S_2_C_HOLY_BATTLE_FIGHT_EFFECT_INFO, {
      effect: BOOSTS.flatMap(([value1]) => (spirit() > 0 ? { value1, value2: spirit() } : [])),
    });
  };
  /** Starts a new day, and returns whether it has begun. */
  const renew = () => {
    const isNew = way.renew();
    if (isNew) {
      tellGuards();
      tellProgress();
    }
    return isNew;
  };

  atLogin(() => {
    // Uses the way's own `renew`, since the progress is sent at login whether or not a day has
    // begun; the other one would send it twice.
    way.renew();
    tellProgress();
  });
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    renew();
  });
  on(Protocol.C_2_S_HOLY_BATTLE_INFO, () => {
    // On a new day `renew` has already sent the guards, so they are not sent again.
    if (!renew() && isOpen()) tellGuards();
  });

  // A refused request is answered with the present state.

  const inspired = (army: Army): Army => {
    // A copy, because the guard's army shares the effects of the lord's plain army and would
    // otherwise get the bonus too.
    const effects = new Map(army.effects);
    for (const [, effect] of BOOSTS) {
      // Effects are fractions here: 4 victories give a spirit of 2, which adds 0.02.
      effects.set(effect, (effects.get(effect) ?? 0) + spirit() / 100);
    }
    return { ...army, effects };
  };
  on(Protocol.C_2_S_HOLY_BATTLE_ATTACK_GUARD, ({ guardType, index, multiple }) => {
    renew();
    const guard = isOpen() ? way.find(guardType, index) : undefined;
    const row = guardTable.getEnemyByIdent(guardType);
    // A multiple of 0 means a plain fight without a price; one that the guard's row does not list
    // leaves no stake, and the request is refused.
    const stake = multiple
      ? row?.Multiple.find(({ double }) => double === multiple)
      : { double: 1, price: 0 };
    // Gold is compared with the price before the fight, though it is paid only after a victory.
    if (!guard || !row || !stake || player.goods.get(Kind.GOLD) < stake.price) return tellGuards();
    const army = armyOf(player);
    if (army.units.length === 0) {
      const { NOT_ENOUGH_SOLDIER: failed_res } = BattleFailedEnum;
      return send(Protocol.S_2_C_BATTLE_FAILED, { failed_res });
    }
    const rewards = (result: BattleResultEnum) =>
      result === BattleResultEnum.WIN ? row.Reward.map((one) => times(one, stake.double)) : [];
    // Measured against the army without its bonus, so the bonus does not strengthen the guard as
    // well.
    const foe = armyOfGuard(guard, army);
    const { result, attacker, reportId } = battlefield.fight(inspired(army), foe, {
      kind: ReportFieldTypeEnum.PVE_SCOURGE,
      rewards,
    });
    // Done after a defeat too, unlike the payment and the rewards below.
    comeHome(player, send, attacker, foe.level);
    const isWon = result === BattleResultEnum.WIN;
    // Only a beaten guard is paid.
    if (isWon) {
      if (stake.price > 0) pay({ costType: Kind.GOLD, value: stake.price });
      gain(...rewards(result));
      // Comes before the progress is told, so that the message counts this victory and the spirit
      // it may add.
      way.beat(guard);
      tellProgress();
    }
    send(Protocol.S_2_C_HOLY_BATTLE_ATTACK_GUARD, {
      guardType,
      index,
      multiple,
      isWin: isWon ? 1 : 0,
      battleReportId: reportId,
      reward: wired(rewards(result)),
    });
  });

  on(Protocol.C_2_S_HOLY_BATTLE_REFRESH_GUARD, ({ guardType, index }) => {
    renew();
    const guard = isOpen() ? way.find(guardType, index) : undefined;
    const isFixed = guardType === Type.DEMON || guardType === Type.STONE;
    // Fixed before the replacement raises the counter, so the price depends on the earlier
    // replacements of the day.
    const costGold = way.refreshes < FREE_REFRESHES ? 0 : PRICE_OF_REFRESH;
    // Calling this takes the gold, so it stands last in the condition below: a request refused for
    // its guard costs nothing.
    const isPaid = () => costGold === 0 || pay({ costType: Kind.GOLD, value: costGold });
    if (!guard || isFixed || !isPaid()) return tellGuards();
    // Changes the level of the same guard object, which is why the level is read afterwards.
    way.replace(guard);
    tellProgress();
    const { level, imgType, imgId } = guard;
    const state = { guardType, index, level, imgType, imgId };
    send(Protocol.S_2_C_HOLY_BATTLE_REFRESH_GUARD, {
      ...state,
      freeNum: way.refreshes,
      costGold,
    });
  });

  on(Protocol.C_2_S_HOLY_BATTLE_GET_REWARD, ({ isTask, ident }) => {
    renew();
    const goals = isTask ? arrTasks : arrAchievements;
    const goal = goals.find((one) => one.ident === ident);
    // `take` also marks the goal as paid, so a repeated claim finds a progress of -1 and gets no
    // second reward.
    if (!goal || !way.take(goal)) return tellProgress();
    gain(...goal.Reward);
    const reward = wired(goal.Reward);
    send(Protocol.S_2_C_HOLY_BATTLE_GET_REWARD, { isTask, ident, reward });
  });
});
