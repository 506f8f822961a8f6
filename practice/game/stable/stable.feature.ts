/*
 * Keeps one horse per blood line and answers the requests to unlock, train, rush, feed and raise
 * it. Training runs without a timer: `findHorse` credits the time passed since the last look, so
 * handlers fetch a horse through it before they judge or change its experience. Changes that
 * affect stars or levels end in `tellChange`, which passes the horses' bonuses on to the player
 * and updates the red dot. Positions, inspiration and horses are held in this closure, while hay
 * and the daily counters belong to the player.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { HORSE_CONDITION_TYPE } from '@/core/enum/ConfidantEnum';
import { RED_POINT_TYPE } from '@/core/enum/RoleEnum';
import { DISCOUNT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { VipFuncEnum } from '@/core/enum/VipFuncEnum';
import { Protocol } from '@/network/protocol/Protocol';
import {
  achievedExp,
  commonHourExp,
  INSPIRATION,
  inspiredExp,
  positionsWith,
  priceOfPosition,
  priceOfRush,
} from '@/rules/stable';
import type { HorseBloodRow } from '@/static_data/HorseBloodData';
import type { HorseRow } from '@/static_data/HorseData';
import { HorseTrainingJson } from '@/static_data/HorseTrainingJson';
import { VipFunc } from '@/static_data/VipFunc';
import { rowsOf } from '../../tables';
import { roll } from '../dice';
import { feature } from '../feature';
import { table } from '../table';
import { endOf, secondsUntil } from '../time';
import { Horse, sharesOf } from './Horse';

/**
 * Looked up by `ident`, which is also what `nextID` and the `contentId` of a condition refer to.
 */
const rows = rowsOf<HorseRow>('Horse', 'Horse');
const bloods = rowsOf<HorseBloodRow>('HorseBlood', 'Blood');
const training = table(HorseTrainingJson);
const privileges = table(VipFunc);

const RUSH_HOURS = 2;
/** Hay from the meadow each day. */
const HAY = 1200;
/**
 * Multipliers of a rush, each with the percentage that reaches it; the base is two hours of
 * training.
 */
const LUCK = [
  { rate: 5, inHundred: 5 },
  { rate: 2, inHundred: 25 },
];
/** Horses of a veteran account: one complete, one ready for the next level, and two in training. */
const VETERAN = [
  { ident: 18, stars: 6.2, isTrain: true },
  { ident: 13, stars: 3.6, isTrain: true },
  { ident: 8, stars: 10, isTrain: false },
  { ident: 5, stars: 10, isTrain: false },
  { ident: 21, stars: 4.5, isTrain: false },
];

/** Horses of the lord, which gain experience over time, by paid rushes and by hay. */
export default feature((player, { on, send, pay, onGain }) => {
  /** Horses by blood line. */
  const horses = new Map<number, Horse>();
  let bought = 0;
  // No inspiration at first: with `until` at 0 the time is over, so the -1 is never used to look
  // up a blood line.
  let inspiration = { blood: -1, until: 0 };

  const score = () => [...horses.values()].reduce((sum, horse) => sum + horse.score, 0);
  const hourExp = () => {
    // Three parts add up: the common rate, a share of it from a running inspiration, and a part
    // for the score. As the score counts stars and levels, the rate grows along with the horses.
    const common = commonHourExp(training.data.commonExp, training.getMainCityAdds(), player.level);
    const buff = secondsUntil(inspiration.until) > 0 ? bloods[inspiration.blood].buffParam : 0;
    return common + inspiredExp(common, buff) + achievedExp(score());
  };
  /** Horse with the experience of its training so far. */
  const findHorse = (blood: number): Horse | undefined => {
    const horse = horses.get(blood);
    // The rate of this moment applies to all the time since the last call. The training may fill
    // the horse, which then leaves its place before the caller sees it.
    horse?.train(hourExp());
    return horse;
  };

  const mayUnlock = (row: HorseRow) =>
    (row.UnlockCondition?.[0].Condition ?? []).every(({ type, contentId = 0, value = 0 }) => {
      if (type === HORSE_CONDITION_TYPE.CASTLE_LEVEL) return player.level >= value;
      const wanted = rows[contentId];
      const horse = horses.get(wanted.blood);
      if (!horse || horse.row.level < wanted.level) return false;
      // A higher level than wanted is enough whatever its stars; at the same level the stars
      // decide. If level 2 with 5 stars is wanted, level 3 with none passes and level 2 with 4
      // does not.
      return horse.row.level > wanted.level || horse.stars >= value;
    });
  // Only the lowest level can be unlocked, and only while the line has no horse; the other levels
  // come by raising it.
  const isEntry = ({ blood, level }: HorseRow) => level === 0 && !horses.has(blood);

  /** Updates the red dot for a possible new level or horse. */
  const tellChange = () => {
    // The player's fight power reads these shares, so they are replaced before the client hears of
    // the change.
    Object.assign(player.powerShares, sharesOf([...horses.values()]));
    player.progress.horse_power_total = score();
    // Adds the full horses that have a next level to the new ones that could be unlocked now.
    const waiting =
      [...horses.values()].filter(({ isFull, row }) => isFull && row.nextID > 0).length +
      Object.values(rows).filter((row) => isEntry(row) && mayUnlock(row)).length;
    send(Protocol.S_2_C_PROMPT_POINT_UPDATE, {
      promptType: RED_POINT_TYPE.STABLE,
      value: waiting,
    });
  };
  const tellTraining = ({ row, state }: Horse) =>
    send(Protocol.S_2_C_HORSE_TRAIN, { blood: row.blood, isTrain: state.isTrain });
  const tellInspiration = () =>
    send(Protocol.S_2_C_HORSE_INSPIRE, {
      effectId: inspiration.blood,
      effectTime: secondsUntil(inspiration.until),
    });

  // A lord without VIP level gets the number of rushes of level 1, and a missing figure counts as
  // none.
  const rushes = () => ({
    rushTrainNum: player.today.get('horse rush'),
    rushTotalNum:
      privileges.getVipPowerCountByLevel(
        VipFuncEnum.HORSE_INTERACTION,
        Math.max(1, player.info.vip_level),
      ) || 0,
  });
  const tellAll = () => {
    // The first full report of a day brings the hay, once the lord's level allows a stable; the
    // counter keeps later reports from adding more.
    if (player.level >= CommonConfig.STABLE_LIMIT && player.today.get('hay') === 0) {
      player.today.add('hay');
      player.goods.add(Kind.FORAGE, HAY);
    }
    // Brings every horse up to date first, so that the score below includes the stars just gained.
    const horseInfos = [...horses.keys()].map((blood) => findHorse(blood)!.state);
    send(Protocol.S_2_C_HORSE_INFO, {
      ...rushes(),
      trainNum: bought,
      achSorce: score(),
      forageNum: player.goods.get(Kind.FORAGE),
      horseInfos,
    });
    tellInspiration();
    tellChange();
  };

  // Stars may be fractions: 6.2 stars are 6.2 times the experience of one star, which puts the
  // horse a fifth of the way to the seventh.
  if (player.isVeteran) {
    for (const { ident, stars, isTrain } of VETERAN) {
      const horse = new Horse(rows[ident], stars);
      horse.isTrained = isTrain;
      horses.set(horse.row.blood, horse);
    }
    player.goods.add(Kind.FORAGE, 2 * HAY);
  }
  // Sets the same figures as `tellChange` but sends nothing, as no request is being answered yet.
  Object.assign(player.powerShares, sharesOf([...horses.values()]));
  player.progress.horse_power_total = score();

  onGain(Kind.FORAGE, (amount, count) => {
    // Hay from any other source arrives here, and the full report shows the new amount.
    player.goods.add(Kind.FORAGE, amount * count);
    tellAll();
  });
  on(Protocol.C_2_S_HORSE_INFO, tellAll);
  on(Protocol.C_2_S_HORSE_SINGLE_INFO, ({ blood }) => {
    const horse = findHorse(blood);
    if (!horse) return;
    send(Protocol.S_2_C_HORSE_SINGLE_INFO, { horseInfo: horse.state });
    tellChange();
  });

  /** A refused request is answered with the horses' state. */
  on(Protocol.C_2_S_HORSE_UNLOCK, ({ ident }) => {
    const row = rows[ident];
    if (!row || !isEntry(row) || !mayUnlock(row)) {
      tellAll();
      return;
    }
    // Begins without experience and out of training.
    horses.set(row.blood, new Horse(row));
    send(Protocol.S_2_C_HORSE_UNLOCK, { ident });
    tellChange();
  });

  on(Protocol.C_2_S_HORSE_LEVEL_UP, ({ ident }) => {
    const horse = findHorse(rows[ident]?.blood);
    const next = rows[horse?.row.nextID ?? 0];
    // Comparing the `ident` stops a repeated request: after the first one the line holds the next
    // horse, whose `ident` is different.
    if (!horse || horse.row.ident !== ident || !next || !horse.isFull) {
      tellAll();
      return;
    }
    // The next horse has the same blood line, so it takes the place of the old one, with no stars
    // and not in training.
    horses.set(next.blood, new Horse(next));
    send(Protocol.S_2_C_HORSE_LEVEL_UP, { ident, nextId: next.ident });
    tellChange();
  });

  on(Protocol.C_2_S_HORSE_TRAIN, ({ blood }) => {
    const horse = findHorse(blood);
    if (!horse) return;
    const busy = [...horses.values()].filter(({ isTrained }) => isTrained).length;
    if (horse.isTrained) {
      // The request switches training on or off. `findHorse` has already credited the time up to
      // now, so stopping loses nothing.
      horse.isTrained = false;
    } else if (busy < positionsWith(bought) && !horse.isFull) {
      horse.isTrained = true;
      player.deeds.add('horse');
    }
    tellTraining(horse);
  });

  on(Protocol.C_2_S_HORSE_BUY_TRAIN_NUM, () => {
    const price = priceOfPosition(bought);
    // An undefined price means that no further position is for sale.
    if (price !== undefined && pay({ costType: Kind.GOLD, value: price })) bought++;
    send(Protocol.S_2_C_HORSE_BUY_TRAIN_NUM, { trainNum: bought });
  });

  /** A refused rush costs nothing. */
  on(Protocol.C_2_S_HORSE_TRAIN_RUSH, ({ blood }) => {
    const horse = findHorse(blood);
    if (!horse) return;
    const { rushTrainNum, rushTotalNum } = rushes();
    // The price is that of the next rush, so with 2 made today it is that of the third. After the
    // discount the fraction is dropped: 25 at 0.9 costs 22.
    const price = Math.trunc(
      priceOfRush(training.getTrainPaymentsMap(), rushTrainNum + 1) *
        player.discountOn(DISCOUNT_TYPE.HORSE_INTERACT),
    );
    let rate = 1;
    const mayRush = horse.isTrained && rushTrainNum < rushTotalNum;
    if (mayRush && pay({ costType: Kind.GOLD, value: price })) {
      const luck = roll(100);
      // The first limit above the roll wins, so `LUCK` must be in rising order. A roll of 0 to 4
      // gives 5, 5 to 24 gives 2, and the rest give 1.
      rate = LUCK.find(({ inHundred }) => luck < inHundred)?.rate ?? 1;
      const bonus = privileges.getVipPowerCountByLevel(
        VipFuncEnum.HORSE_INTERACTIVE_EXP,
        player.info.vip_level,
      );
      // At 100 an hour, a rate of 2 and a bonus of 10 percent, the horse gains 2 * 100 * 2 * 1.1 =
      // 440.
      horse.gain(RUSH_HOURS * hourExp() * rate * (1 + (bonus || 0) / 100));
      player.today.add('horse rush');
      player.deeds.add('horse');
    }
    const { ident, exp } = horse.state;
    send(Protocol.S_2_C_HORSE_TRAIN_RUSH, { ident, blood, exp, ...rushes(), rate });
    // The rush may have filled the horse and so ended its training, which the client learns from
    // this message.
    if (!horse.isTrained) tellTraining(horse);
    tellChange();
  });

  on(Protocol.C_2_S_HORSE_FEED_FORAGE, ({ blood, num }) => {
    const horse = findHorse(blood);
    if (!horse) return;
    // One hay gives one experience, and no more is eaten than the horse can use: of 500 offered to
    // a hunger of 120, 120 are taken.
    const eaten = Math.min(num, horse.hunger);
    // The full number offered must be in store, even if less is eaten. A full horse, or an offer
    // of 0 or less, changes nothing.
    if (eaten > 0 && num <= player.goods.get(Kind.FORAGE)) {
      player.goods.add(Kind.FORAGE, -eaten);
      horse.gain(eaten);
      player.deeds.add('horse');
    }
    const { ident, exp } = horse.state;
    const left = player.goods.get(Kind.FORAGE);
    send(Protocol.S_2_C_HORSE_FEED_FORAGE, { ident, blood, exp, num: left });
    if (!horse.isTrained) tellTraining(horse);
    tellChange();
  });

  on(Protocol.C_2_S_HORSE_INSPIRE, ({ blood }) => {
    const horse = findHorse(blood);
    // Only a full horse on the last level of its line can inspire, and a running inspiration is
    // not replaced or extended.
    const isFinished = horse?.isFull && horse.row.nextID === 0;
    if (isFinished && secondsUntil(inspiration.until) === 0) {
      inspiration = { blood, until: endOf(INSPIRATION) };
    }
    tellInspiration();
  });
});
