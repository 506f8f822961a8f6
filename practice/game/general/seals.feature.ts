/*
 * Keeps the lord's seals in two lists, ordinary and senior, which live in the closure along with
 * the number of open slots and the end of the rest after a downgrade. A seal's pos carries its
 * state: NOT_OWNED, 0 for owned but not worn, a slot number while worn, or DEL_MEDAL_POS once it
 * went into a composition. Requests check their conditions, take the price, change the lists in
 * place and then answer. Changes of worn seals or levels end in reckonPower, which carries them
 * into the player's power and progress.
 */
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind, QUALITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { MedalInfo, NewMedalInfo } from '@/network/protocol/ProtocolEquipment';
import {
  amuletsFrom,
  canRise,
  DEL_MEDAL_POS,
  demotionReturns,
  INIT_POS_COUNT,
  isWorn,
  LUCKY_STEP,
  NOT_OWNED,
  nextSlot,
  powerOfSeals,
  priceOfSeal,
} from '@/rules/seals';
import { JunYinEXPJson } from '@/static_data/JunYinEXPJson';
import { MedalConfig } from '@/static_data/MedalConfig';
import type { SealGoal } from '@/static_data/MedalJson';
import { SeniorMedalJson } from '@/static_data/SeniorMedalJson';
import { sum } from '@/utils/sum';
import { roll } from '../dice';
import { feature } from '../feature';
import { table } from '../table';
import { endOf, now } from '../time';

const medal = table(MedalConfig);
const seniorMedal = table(SeniorMedalJson);
const insignia = table(JunYinEXPJson).json;

const EIGHT_HOURS = 8 * 3600;
/**
 * Seals of a veteran account: levels of the senior ones, one worn ordinary seal, and the missing
 * ones.
 */
const VETERAN = {
  slots: 8,
  levels: [209, 186, 152, 120, 88, 45, 10],
  worn: 19,
  missing: [20, 22, 24],
};
/**
 * The first six senior seals fill slots 1 to 6; the seventh, at level 10, stays unworn, and the
 * ordinary one goes into slot 7 of 8.
 */
const SENIORS_WORN = 6;

/** Seals of the lord: gaining, wearing, composing and upgrading them. */
export default feature((player, { on, send, pay, gain }) => {
  const ordinary: MedalInfo[] = Object.values(medal.json).map(({ ident }) => {
    return { medalId: ident, pos: NOT_OWNED, count: 0 };
  });
  const senior: NewMedalInfo[] = [];
  let slots = INIT_POS_COUNT;
  /** Earliest time of the next downgrade. */
  let restedAt = 0;

  const find = (id: number) => [...ordinary, ...senior].find(({ medalId }) => medalId === id);
  const findSenior = (id: number) => senior.find(({ medalId }) => medalId === id);
  const isAtHand = ({ pos }: { pos: number }) => pos === 0 || isWorn({ pos });
  // Writes the shares anew from both lists, so it has to run after a change of pos or level. The
  // progress total adds up the levels of worn senior seals and leaves ordinary ones out.
  const reckonPower = () => {
    const { amount, rate } = powerOfSeals(ordinary, senior, { medal, seniorMedal });
    Object.assign(player.powerShares, { medalVal: amount, medalRate: rate });
    const levels = senior.filter(isWorn).map(({ level }) => level);
    player.progress.medal_level_total = sum(levels);
  };
  // Entry 0 holds the price of the step from level 1; a level past the end of the table costs 0.
  const insigniaFrom = (level: number) => insignia[level - 1]?.exp ?? 0;

  if (player.isVeteran) {
    slots = VETERAN.slots;
    // This loop comes first: it puts owned seals at 0 and would otherwise undo the marks that the
    // next loop sets on the parts of senior seals.
    for (const seal of ordinary) {
      if (!VETERAN.missing.includes(seal.medalId)) seal.pos = 0;
    }
    for (const [index, level] of VETERAN.levels.entries()) {
      const { ident, mm1, mm2 } = Object.values(seniorMedal.json)[index];
      senior.push({ medalId: ident, level, pos: index < SENIORS_WORN ? index + 1 : 0 });
      for (const part of [mm1, mm2]) find(part)!.pos = DEL_MEDAL_POS;
    }
    find(VETERAN.worn)!.pos = SENIORS_WORN + 1;
  }
  reckonPower();

  // Winning and buying

  const progress: Record<SealGoal, () => number> = {
    enemies: () => [...player.beaten.values()].reduce((sum, { size }) => sum + size, 0),
    generals: () => player.generals.length,
    heroes: () =>
      player.generals.filter(({ quality_type }) => quality_type >= QUALITY_TYPE.QUALITY_5).length,
    tower: () => player.towerFloor,
    city: () => player.level,
    lord: () => player.lord.level,
    // The 0 covers a lord without items, for whom Math.max would yield -Infinity.
    forging: () => Math.max(0, ...player.items.map(({ level }) => level)),
    confidants: () => player.confidants.size,
  };
  // Brings the counts of missing seals up to date, capped at their goals, and hands over a seal
  // once both its goal and its level are met. An owned seal no longer passes the filter, so its
  // win is announced once.
  const countProgress = () => {
    for (const seal of ordinary.filter(({ pos }) => pos === NOT_OWNED)) {
      const {
        level,
        Condition: [goal],
      } = medal.json[seal.medalId];
      seal.count = Math.min(goal.count, progress[goal.goal]());
      if (seal.count < goal.count || player.level < level) continue;
      seal.pos = 0;
      send(Protocol.S_2_C_MEDAL_GET, { medalId: seal.medalId });
    }
  };
  on(Protocol.C_2_S_MEDAL_INFO, () => {
    countProgress();
    send(Protocol.S_2_C_MEDAL_INFO, {
      num: slots,
      cd_time: restedAt,
      medalInfo: ordinary,
      new_medal_info: senior,
    });
  });
  on(Protocol.C_2_S_BUY_MEDAL, ({ medal_id }) => {
    const seal = ordinary.find(({ medalId }) => medalId === medal_id);
    const row = medal.json[medal_id];
    const isForSale = seal?.pos === NOT_OWNED && player.level >= row.level;
    // The count was stored by the last C_2_S_MEDAL_INFO, so progress made since then is not yet in
    // the price.
    const price = isForSale ? priceOfSeal(row.cost, seal.count, row.Condition[0].count) : 0;
    const isSold = isForSale && pay({ costType: Kind.GOLD, value: price });
    if (isSold) seal.pos = 0;
    const ret = isSold ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED;
    send(Protocol.S_2_C_BUY_MEDAL, { medal_id, ret });
  });

  // Wearing

  on(Protocol.C_2_S_BUY_MEDAL_POS, () => {
    const next = nextSlot(slots);
    // Payment stands last, so gold is asked for only when a further slot exists and the level
    // suffices.
    if (next && player.level >= next.level && pay({ costType: Kind.GOLD, value: next.cost })) {
      slots++;
    }
    send(Protocol.S_2_C_BUY_MEDAL_POS, { maxNum: slots });
  });
  on(Protocol.C_2_S_MEDAL_HANDLE, ({ medalId, pos }) => {
    const seal = find(medalId);
    if (seal && isAtHand(seal) && pos >= 0 && pos <= slots) {
      // Unworn seals share position 0, so a former holder is looked for only in a real slot. A
      // seal that already sits there is its own former holder: it goes to 0 and is put back by the
      // assignment that follows.
      const former = pos > 0 && [...ordinary, ...senior].find((other) => other.pos === pos);
      if (former) former.pos = 0;
      seal.pos = pos;
      reckonPower();
    }
    send(Protocol.S_2_C_MEDAL_HANDLE, { medalId, pos: seal?.pos ?? 0 });
  });

  // Senior seals

  on(Protocol.C_2_S_MEDAL_COMBINE, ({ medal_id1, medal_id2 }) => {
    const row = Object.values(seniorMedal.json).find(
      ({ mm1, mm2 }) => mm1 === medal_id1 && mm2 === medal_id2,
    );
    const parts = ordinary.filter(({ medalId }) => [medal_id1, medal_id2].includes(medalId));
    // Parts may be worn or not, but must be at hand. This is checked before payment, so a refusal
    // costs nothing and sends no answer.
    if (!row || findSenior(row.ident) || !parts.every(isAtHand)) return;
    if (!pay({ costType: Kind.ARMYSOUL, value: insigniaFrom(1) })) return;
    for (const part of parts) part.pos = DEL_MEDAL_POS;
    senior.push({ medalId: row.ident, level: 1, pos: 0 });
    reckonPower();
    send(Protocol.S_2_C_MEDAL_COMBINE, {
      del_medal_id1: medal_id1,
      del_medal_id2: medal_id2,
      new_medal_id: row.ident,
    });
  });

  /** Whether a seal with a bonus for soldiers is worn; then it cannot be changed. */
  const isInUse = ({ medalId, level, pos }: NewMedalInfo) =>
    isWorn({ pos }) &&
    seniorMedal
      .getEffects(medalId, level)
      .some(({ effectType }) => effectType === EFFECT_TYPE.MILITARY_STRENGTH);
  on(Protocol.C_2_S_MEDAL_INTENSIFY, ({ medal_id, with_golden }) => {
    const seal = findSenior(medal_id);
    if (!seal || !canRise(seal.level, player.level) || isInUse(seal)) return;
    const costs = [
      { costType: Kind.ARMYSOUL, value: insigniaFrom(seal.level) },
      { costType: Kind.TIGER_AMULET, value: amuletsFrom(seal.level) },
      { costType: Kind.GOLD, value: with_golden ? LUCKY_STEP.gold : 0 },
    ];
    // Prices of 0 are dropped, so a step without amulets or gold asks for insignia alone.
    if (!pay(...costs.filter(({ value }) => value > 0))) return;
    seal.level++;
    // Judged at the level just reached: the extra step must be allowed as well and must not need
    // an amulet. From 211 the paid step leads to 212, and a roll of 0 then to 213.
    const isFree = canRise(seal.level, player.level) && amuletsFrom(seal.level) === 0;
    if (with_golden && isFree && roll(LUCKY_STEP.oneIn) === 0) seal.level++;
    reckonPower();
    send(Protocol.S_2_C_MEDAL_INTENSIFY, { medal_id, level: seal.level });
  });
  on(Protocol.C_2_S_MEDAL_REBUILD, ({ medal_id }) => {
    const seal = findSenior(medal_id);
    // One rest holds for all senior seals: after one is set back, no other can follow until
    // restedAt.
    if (!seal || seal.level <= 1 || now() < restedAt) return;
    const { num, tigerAmulet } = demotionReturns(seal.level, insigniaFrom);
    const returns = [
      { costType: Kind.ARMYSOUL, value: num },
      { costType: Kind.TIGER_AMULET, value: tigerAmulet },
    ];
    gain(...returns.filter(({ value }) => value > 0));
    seal.level = 1;
    // endOf yields milliseconds, while restedAt is kept in seconds, like now() and cd_time.
    restedAt = Math.floor(endOf(EIGHT_HOURS) / 1000);
    reckonPower();
    send(Protocol.S_2_C_MEDAL_REBUILD, {
      medal_id,
      level: seal.level,
      num,
      tigerAmulet,
      cd_time: restedAt,
    });
  });
});
