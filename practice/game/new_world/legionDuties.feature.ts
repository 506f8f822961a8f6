/*
 * Answers what a member does for his legion day by day, and what its officers change in it. The
 * handlers share one LegionTent, which looks up the player's warlord and legion at the time of a
 * request, and booksOf, which keeps the legion's fund, studies and limits. Daily limits rest on
 * counters in player.today, whose names come from legionNews because detailOf reads the same ones.
 * Changes are made before the answer and the legion's details go out, so that the messages carry
 * the new state.
 */
import { LEGION_COST, LEGION_MEMBER_TYPE as Post } from '@/core/enum/LegionEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { LEGION_ICONS } from '@/rules/legion';
import { LegionGiftJson } from '@/static_data/LegionGiftJson';
import { RedLandOccupyRewardJson } from '@/static_data/RedLandOccupyRewardJson';
import { sum } from '@/utils/sum';
import { later } from '../chat/chatVoices';
import { feature } from '../feature';
import { table } from '../table';
import type { Legion } from './Legion';
import { booksOf } from './LegionBooks';
import { LegionTent } from './LegionTent';
import { applyTo } from './legionGuests';
import { ADVERTS, DRAWN, detailOf, SIGNED } from './legionNews';

/** Contribution for reporting for duty, for each of the member's levels. */
const DUTY = 10;
const ADVERTS_A_DAY = 3;
/** Seconds until each of the applicants attracted by an advert arrives. */
const GUESTS = [4, 8, 12];
/** Markup, which is removed from the legion's texts. */
const MARKUP = /<[^>]*>?/g;

const gifts = table(LegionGiftJson);
const occupancyRewards = table(RedLandOccupyRewardJson);

/** Daily duties of a legion's members, and settings of its officers. */
export default feature((player, service) => {
  const { on, send, pay, gain } = service;
  const tent = new LegionTent(player, service);

  on(Protocol.C_2_S_NEWWORLD_SIGNIN, () => {
    const { self, legion } = tent;
    if (!self || !legion || player.today.get(SIGNED) > 0) {
      send(Protocol.S_2_C_NEWWORLD_SIGN_IN, { sign_in: 0, signNum: 0, money: 0, jade: 0 });
      return;
    }
    // Has to come before detailOf, which counts the members who have signed: signNum then includes
    // the player himself.
    player.today.add(SIGNED);
    // A member of level 80 is credited with 10 * 80 = 800.
    booksOf(legion).credit(self, DUTY * player.level);
    const rewards = gifts.getLoginGiftInfoByLvl(legion.level)?.Reward ?? [];
    gain(...rewards);
    // The player gains the whole list, but the answer has room for coins and jade alone; a kind
    // that isn't among the rewards is told as 0.
    const amountOf = (kind: Kind) => rewards.find(({ costType }) => costType === kind)?.value ?? 0;
    const detail = detailOf(self);
    send(Protocol.S_2_C_NEWWORLD_SIGN_IN, {
      sign_in: 1,
      signNum: detail.sign_in_num,
      money: amountOf(Kind.COIN),
      jade: amountOf(Kind.PURPLE_JADE),
    });
    tent.tellDetails(legion);
  });

  // Cities of the legion

  /** Cities in which the legion has a share, the best first. */
  const holdingsOf = (legion: Legion) =>
    [...tent.realm.cities.values()]
      .flatMap(({ id, shares }) => {
        const score = shares.get(legion) ?? 0;
        const whole = sum(shares.values());
        // With scores of 300 and 100 in a city, the first legion holds 300 / 400 = 0.75 of it. A
        // city without a score for this legion is left out, which also avoids dividing 0 by 0
        // where nobody has one.
        return score > 0 ? [{ city_id: id, city_integral: score, occupy_val: score / whole }] : [];
      })
      .toSorted((one, other) => other.city_integral - one.city_integral);

  on(Protocol.C_2_S_NEWWORLD_REQUEST_LEGION_OCCUPANCY, () => {
    const { legion } = tent;
    const occupy_info_ary = legion ? holdingsOf(legion) : [];
    send(Protocol.S_2_C_NEWWORLD_LEGION_OCCUPANCY, { legion_id: legion?.id ?? 0, occupy_info_ary });
  });

  on(Protocol.C_2_S_NEWWORLD_GET_OCCUPANCY_REWARD, () => {
    const { self, legion } = tent;
    if (!self || !legion || player.today.get(DRAWN) > 0) {
      // A refused draw gets no reward message, just the member's standing.
      if (self) tent.tellStanding(self);
      return;
    }
    // Shares of several cities add up and may exceed 1: half of two cities and a quarter of a
    // third make 1.25. The parameter hides the imported sum inside this callback.
    const occupy_val = holdingsOf(legion).reduce((sum, city) => sum + city.occupy_val, 0);
    // The draw counts for today even if the share is 0 and the table has no reward for it.
    player.today.add(DRAWN);
    gain(...(occupancyRewards.getRewardByOccupy(occupy_val) ?? []));
    send(Protocol.S_2_C_NEWWORLD_OCCUPANCY_REWARD, { occupy_val, reset_time: 0 });
  });

  // Texts and settings

  on(Protocol.C_2_S_NEWWORLD_EDIT_ANNOUNCEMENT, ({ msg }) => {
    const legion = tent.legionOf(Post.DEPUTY_COMMANDER);
    // An opening bracket that is never closed takes the rest of the text with it, since the
    // closing one is optional in the pattern.
    if (legion) legion.notice = msg.replace(MARKUP, '');
    send(Protocol.S_2_C_NEWWORLD_EDIT_ANNOUNCEMENT, { result: legion ? 1 : 0 });
    if (legion) tent.tellDetails(legion);
  });

  on(Protocol.C_2_S_NEWWORLD_EDIT_DECLARATION, ({ declare_content }) => {
    const legion = tent.legionOf(Post.DEPUTY_COMMANDER);
    if (legion) legion.declaration = declare_content.replace(MARKUP, '');
    send(Protocol.S_2_C_NEWWORLD_EDIT_DECLARATION, { result: legion ? 1 : 0 });
    if (legion) tent.tellDetails(legion);
  });

  on(Protocol.C_2_S_NEWWORLD_LEGION_EDIT_LIMIT, ({ level_limit, power_limit, auto_apply }) => {
    const legion = tent.legionOf();
    if (legion) {
      // These limits are compared when a simulated lord wants to apply; isOpen lets him in without
      // a decision if there is room and the tent isn't closed.
      legion.levelLimit = level_limit;
      legion.isOpen = auto_apply > 0;
      booksOf(legion).powerLimit = power_limit;
    }
    send(Protocol.S_2_C_NEWWORLD_LEGION_EDIT_LIMIT, { result: legion ? 1 : 0 });
  });

  on(Protocol.C_2_S_NEWWORLD_EDIT_LEGION_LOGO, ({ flag }) => {
    const legion = tent.legionOf();
    if (legion && LEGION_ICONS.includes(flag)) legion.icon = flag;
    // Looked up anew, because a member who may not change the icon still gets an answer: the icon
    // in force, which corrects what his client shows.
    const current = tent.legion;
    if (current) send(Protocol.S_2_C_NEWWORLD_CHANGE_LEGION_LOGO, { flag: current.icon });
  });

  // Technologies

  const tellStudies = () => {
    const { legion } = tent;
    if (!legion) return;
    const { fund: contribution, studies: tech_info_ary } = booksOf(legion);
    send(Protocol.S_2_C_NEWWORLD_TECHNOLOGY_INFO, { contribution, tech_info_ary });
  };
  on(Protocol.C_2_S_NEWWORLD_LEGION_TECHNOLOGY_INFO, tellStudies);

  on(Protocol.C_2_S_NEWWORLD_UPGRADE_TECHNOLOGY, ({ tech_id }) => {
    const { legion } = tent;
    if (!legion || !booksOf(legion).raise(tech_id)) {
      // A refused upgrade is answered with the present studies and fund.
      tellStudies();
      return;
    }
    const books = booksOf(legion);
    // Read after raise, so that members hear of the new level and of what is left in the fund.
    const news = { tech_id, tech_level: books.levelOf(tech_id), contribution: books.fund };
    tent.tellMembers(legion, (tell) => tell(Protocol.S_2_C_NEWWORLD_TECHNOLOGY_UPGRADE, news));
    tent.tellDetails(legion);
  });

  // Adverts

  on(Protocol.C_2_S_NEWWORLD_RECRUITMENT_TALENTS, () => {
    const legion = tent.legionOf();
    const num = player.today.get(ADVERTS);
    const price = { costType: Kind.GOLD, value: LEGION_COST.ADVERTISEMENT };
    // The payment stands last, so gold is taken only when the legion and the daily limit allow the
    // advert.
    if (!legion || num >= ADVERTS_A_DAY || !pay(price)) {
      // 2 stands for a used-up day, 1 for the other refusals, such as a lack of gold.
      const result = num >= ADVERTS_A_DAY ? 2 : 1;
      send(Protocol.S_2_C_NEWWORLD_RECRUITMENT_TALENTS, { result, num });
      return;
    }
    player.today.add(ADVERTS);
    // num was read before the counter rose, hence the 1 added here: the first advert of a day is
    // told as 1.
    send(Protocol.S_2_C_NEWWORLD_RECRUITMENT_TALENTS, { result: 0, num: num + 1 });
    const { id: legion_id, name: legion_name } = legion;
    tent.realm.tell((tell) =>
      tell(Protocol.S_2_C_NEWWORLD_RECRUITMENT_TALENTS_BROADCAST, { legion_id, legion_name }),
    );
    // Who comes is chosen when the delay has passed, and by the limits of that moment. The legion
    // remains the one that advertised.
    for (const delay of GUESTS) later(delay, () => applyTo(legion, tent));
  });
});
