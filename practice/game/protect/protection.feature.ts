/*
 * Answers requests for a lord's title, pays out the gifts of title levels and the weekly goods,
 * and books the result of each fight. The shared state is player.nobility: the fight callback
 * raises it, and the two reward handlers mark in it what has been taken. When nothing is due, both
 * handlers send the plain state instead of goods, which corrects a client with an old view.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind, MAIL_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { forTitle, gradeOf, titleOf } from '@/rules/nobility';
import { NobilityDataJson } from '@/static_data/NobilityDataJson';
import { NobilityRewardJson } from '@/static_data/NobilityRewardJson';
import { rowsOf } from '../../tables';
import { feature } from '../feature';
import { table } from '../table';
import { shareOfCorps } from '../technology/technologies';
import { officeExpOf, offices } from './offices';

const grades = table(NobilityDataJson);
const gifts = table(NobilityRewardJson);
const texts = rowsOf<{ value: string }>('LocalText', 'Text');

/** Experience for a won fight in the first title. */
const GLORY = 40;
/** Prestige for a fight, for each level of the lord. */
const FAME = { won: 3, lost: 1 } as const;
const SPIRIT = { won: 10, lost: -5, most: 400 } as const;
/** Weekly goods, by the highest title that gets them. */
const WEEK_ITEMS = [
  { upTo: 8, item_id: 1222, item_num: 1 },
  { upTo: 17, item_id: 1223, item_num: 1 },
  { upTo: 26, item_id: 1223, item_num: 2 },
] as const;
/** Progress of a veteran account, with three gifts still to take. */
const VETERAN = { level: 196, exp: 18_450, rewarded: 193, spirit: 350 } as const;

/**
 * Titles of nobility for lords with the highest office, and the fighting spirit, which fights
 * raise.
 */
export default feature((player, { on, send, gain }) => {
  const { nobility } = player;
  if (player.isVeteran) {
    const { spirit, ...rank } = VETERAN;
    Object.assign(nobility, rank);
    player.spirit = spirit;
  }

  const isNoble = () =>
    offices.isMax(officeExpOf(player)) && player.level >= CommonConfig.PROTECT_OPEN_LEVEL;

  /** Sends the state; without a title no reward is available. */
  const tell = () => {
    const { level, exp, weekExp, isWeekTaken, rewarded } = nobility;
    const isOpen = isNoble();
    // A week_reward of 0 means that goods can be taken, and 1 that they can't. A level_reward
    // equal to level leaves no gift to take.
    send(Protocol.S_2_C_BATTLE_PROTECT_INFO, {
      level,
      exp,
      week_exp: weekExp,
      week_reward: isOpen && !isWeekTaken ? 0 : 1,
      level_reward: isOpen ? rewarded : level,
      times: [],
    });
  };

  on(Protocol.C_2_S_BATTLE_PROTECT_INFO, tell);

  on(Protocol.C_2_S_BATTLE_PROTECT_LEVEL_REWARD, () => {
    const { level, rewarded } = nobility;
    if (!isNoble() || rewarded >= level) return tell();
    // Gift rows have an id one above their level: from 193 to 196 the loop pays rows 195, 196 and
    // 197. A missing row gives nothing.
    for (let one = rewarded + 1; one <= level; one++) {
      gain(...(gifts.getItemById(one + 1)?.Reward ?? []));
    }
    nobility.rewarded = level;
    // The local rewarded still holds the value from before the update, so draw_level is the first
    // level paid now, 194 in that case.
    send(Protocol.S_2_C_BATTLE_PROTECT_LEVEL_REWARD, {
      draw_level: rewarded + 1,
      cur_level: level,
    });
  });

  on(Protocol.C_2_S_BATTLE_PROTECT_WEEK_REWARD, () => {
    const { level, isWeekTaken } = nobility;
    if (!isNoble() || isWeekTaken) return tell();
    nobility.takeWeek();
    const { Reward: rewards = [] } = grades.getItemById(gradeOf(level)) ?? {};
    const amountOf = (kind: Kind) =>
      forTitle(rewards.find(({ costType }) => costType === kind)?.value ?? 0, level);
    const [money, cost_jade] = [amountOf(Kind.COIN), amountOf(Kind.ORANGE_JADE)];
    // The bounds rise, so the first match is the right one: title 8 gets one 1222, title 9 one
    // 1223, title 18 two. Above 26 both numbers are 0.
    const { item_id = 0, item_num = 0 } =
      WEEK_ITEMS.find(({ upTo }) => titleOf(level) <= upTo) ?? {};
    gain(
      { costType: Kind.COIN, value: money },
      { costType: Kind.ORANGE_JADE, value: cost_jade },
      { costType: Kind.EQUIPMENT, value: item_id, num: item_num },
    );
    send(Protocol.S_2_C_BATTLE_PROTECT_WEEK_REWARD, { money, cost_jade, item_id, item_num });
  });

  const post = (title: string) =>
    player.mailbox.post({
      type: MAIL_TYPE.MAIL_TYPE_SYS,
      title: `册封${title}`,
      content: `${player.name}守土有功，百姓称颂，今册封${title}。冠服一套随诏而至，尺寸量的是去年的，近来若胖了，请告知尚方。`,
    });

  player.onDuel = (isWon) => {
    const { won, lost, most } = SPIRIT;
    // Spirit stays within 0 and 400: a win at 395 ends at 400, a loss at 3 ends at 0.
    player.spirit = Math.max(0, Math.min(most, player.spirit + (isWon ? won : lost)));
    const fame = player.level * (isWon ? FAME.won : FAME.lost);
    const ofCorps = 1 + shareOfCorps(player, EFFECT_TYPE.BATTLE_PRESTIGE_PERCENT);
    gain({ costType: Kind.PRESTIGE, value: Math.round(fame * ofCorps) });
    // Spirit and prestige change after both outcomes and without a title; only experience needs a
    // win and a noble lord.
    if (!isWon || !isNoble()) return;
    // The title must be read before earn changes the level, or no rise could be noticed below.
    const before = titleOf(nobility.level);
    nobility.earn(forTitle(GLORY, nobility.level));
    const title = titleOf(nobility.level);
    // Text keys are one above the title, so title 3 reads level4. A new level within the same
    // title brings no letter.
    if (title > before) post(texts[`nobility.level.level${title + 1}`]?.value ?? '');
    tell();
  };
});
