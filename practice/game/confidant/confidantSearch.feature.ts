/*
 * Moves the player from place to place in search of confidants and pays out the gifts of ordinary
 * people met there. Free searches are limited by a wait and a daily number, paid ones by a price
 * that depends on how many were bought today. Both replace the place and its people in the
 * courtship, which the reward handler then consults. Nearly every path ends by sending the full
 * state, so a refused request needs no answer of its own.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { CONFIDANT_NPC_TYPE } from '@/core/enum/ConfidantEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { DISCOUNT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { priceOfSearch, priceOfTalk, SEARCHES_A_DAY } from '@/rules/confidants';
import type { RewardRow } from '@/static_data/RewardRow';
import { WomenJson } from '@/static_data/WomenJson';
import { giftsOfGuest } from '../activity/serverEvent';
import { roll } from '../dice';
import { feature } from '../feature';
import { table } from '../table';
import { endOf } from '../time';
import { PAID_SEARCHES, SEARCHES, TALKS, tellConfidants, waitOf } from './circle';
import { search } from './people';

const women = table(WomenJson);
/** Seconds between two free searches. */
const WAIT = 600;

/** Search for confidants, free or paid, and the gifts of people met on the way. */
export default feature((player, { on, send, pay, gain }) => {
  const { courtship, countdowns, today } = player;

  const isOpen = () => player.level >= CommonConfig.CONFIDANT_LIMIT;
  const tell = () => tellConfidants(player, send);
  // The search starts from the present place, and its result overwrites the courtship's fields of
  // the same names.
  const walk = (isPaid = false) =>
    Object.assign(courtship, search(courtship.place, player.level, isPaid));

  on(Protocol.C_2_S_CONFIDANT_INFO, () => {
    // Place 0 means that the player has never searched. This first walk uses up neither a daily
    // search nor the wait.
    if (isOpen() && courtship.place === 0) walk();
    tell();
  });

  on(Protocol.C_2_S_CONFIDANT_SEARCH, () => {
    // From VIP level 3 on, waitOf gives 0 even though the countdown is set below, so for those
    // players the daily number is the remaining limit.
    if (isOpen() && waitOf(player) === 0 && today.get(SEARCHES) < SEARCHES_A_DAY) {
      today.add(SEARCHES);
      player.deeds.add('court');
      countdowns.set(CDTimeEnum.LOOKING_SOMEONE, endOf(WAIT));
      walk();
    }
    tell();
  });

  on(Protocol.C_2_S_CONFIDANT_ADVANCED_SEARCH, () => {
    const discount = player.discountOn(DISCOUNT_TYPE.CONFIDANT_HIGH_TALK);
    // The price follows from the paid searches before this one, so the counter may rise only after
    // the payment.
    const value = Math.trunc(priceOfSearch(today.get(PAID_SEARCHES)) * discount);
    if (isOpen() && pay({ costType: Kind.GOLD, value })) {
      today.add(PAID_SEARCHES);
      walk(true);
      send(Protocol.S_2_C_CONFIDANT_ADVANCED_SEARCH, { ret: ServerRetEnum.SUCCESS });
    }
    tell();
  });

  on(Protocol.C_2_S_CONFIDANT_NPC_REWARD, ({ npcId }) => {
    const row = women.getItemById(npcId);
    // Anybody who is not of type PEOPLE, or has no events, gets an empty list and is refused
    // before payment.
    const meetings = row?.type === CONFIDANT_NPC_TYPE.PEOPLE ? (row.Event ?? []) : [];
    const discount = player.discountOn(DISCOUNT_TYPE.CONFIDANT_TALK);
    // Rewards share the daily counter TALKS with the talks to ladies, so either kind counts
    // towards the price of the other.
    const value = Math.trunc(priceOfTalk(today.get(TALKS)) * discount);
    const isThere = courtship.isHere(npcId) && meetings.length > 0;
    if (!isThere || !pay({ costType: Kind.GOLD, value })) {
      tell();
      return;
    }
    today.add(TALKS);
    // Leaving puts 0 in the person's slot, so a repeated request fails at isHere and cannot bring
    // a second gift.
    courtship.leave(npcId);
    // The event's ident goes to the client as the reward id; the remaining fields describe the
    // gift.
    const { ident: rewardId, ...gift } = meetings[roll(meetings.length)];
    gain(...giftsOfGuest([giftOf(gift)]));
    send(Protocol.S_2_C_CONFIDANT_NPC_REWARD, { npcId, rewardId });
  });
});

/** Reward of a meeting; a gift item comes singly, everything else as an amount. */
function giftOf(meeting: { costType: number; costValue: number; multipyLv: number }): RewardRow {
  const { costType, costValue: value, multipyLv: multiplyLv } = meeting;
  return costType === Kind.RARE ? { costType, value, num: 1 } : { costType, value, multiplyLv };
}
