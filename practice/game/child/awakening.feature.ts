/*
 * Runs the awakening of a player's children through three requests that share the child's
 * awakening state and the counters of the day. The info request opens the awakening for a child
 * that is ready, and fills or refreshes its offer. The train request pays for one offered event,
 * applies it, answers and then draws a new offer. Once progress reaches the whole, the stage moves
 * from SEVEN to EIGHT, where no further event is accepted and the last request ends the awakening
 * with one skill.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_SECTION as Section, CHILD_AWAKE_EVENT_TYPE as What } from '@/core/enum/ChildEnum';
import { DISCOUNT_TYPE as Discount, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { AWAKENINGS_A_DAY, priceOfTry } from '@/rules/awakening';
import type { AwakeCostRow } from '@/static_data/AwakeCostData';
import type { AwakeRow } from '@/static_data/AwakeData';
import type { EventHitRow } from '@/static_data/EventHitJson';
import type { SpecialEventRow } from '@/static_data/SpeicalEvtJson';
import { rowsOf } from '../../tables';
import { draw } from '../dice';
import { feature } from '../feature';
import { Awakening } from './Awakening';
import type { Child } from './Child';
import { serve, tellService } from './service';
import { awakeningSkills, isTaken } from './skills';
import { addTalents, type Talents } from './talents';
import { refuse, tellChild } from './tell';

/**
 * Looked up by the idents in an offer. An ident without a row gives undefined, which takeNormal
 * turns into a refusal.
 */
const events = rowsOf<AwakeRow>('Awake', 'Awake');
const encounters = Object.values(rowsOf<SpecialEventRow>('SpecialEvt', 'SpecialEvt'));

/**
 * WHOLE is both the progress that completes the awakening and the divisor for the talents that one
 * event gives.
 */
const { CHILD_AWAKE_MAX_PROGRESS: WHOLE, ADD_SOLIDER_LIMIT: MOST_SOLDIERS } = CommonConfig;
/**
 * Fixed length of the chain in the info message; places not yet filled are sent as 0.
 */
const LONGEST_CHAIN = 5;
/** Index of the special event or skill in the offer. */
const FOURTH = 3;
/** Names of the daily counters, each followed by the child's number. */
const [TAKEN, BOUGHT, OFFERS] = ['events of child', 'bought events of child', 'offers to child'];

type Cost = ReturnType<typeof costOf>;
/**
 * Brings a cost or reward row into the shape that pay and gain take, with minValue as the amount.
 */
const costOf = ({ costType, minValue: value }: AwakeCostRow) => ({ costType, value });

/** Result of an event. */
interface Outcome {
  /**
   * Set when a normal event completes a hit; the client gets its ident, or 0 without one.
   */
  hit?: EventHitRow;
  encounter?: SpecialEventRow;
}

/** Awakening of grown children: a series of events, of which one skill remains. */
export default feature((player, { on, send, pay, gain }) => {
  const { children, today } = player;
  const find = (pos: number) => children.find((child) => child.pos === pos);
  // The discount is a factor and fractions are dropped: a price of 99 at a factor of 0.5 costs 49.
  const gold = (price: number, discount: Discount) => {
    return { costType: Kind.GOLD, value: Math.trunc(price * player.discountOn(discount)) };
  };

  // Sends the whole state each time, so it can follow a success as well as a refusal. A child
  // without an awakening gets no message.
  const tell = ({ pos, awakening }: Child) => {
    if (!awakening) return;
    const { chain, offer, skills, fourth, progress } = awakening;
    send(Protocol.S_2_C_GENERAL_SCHOOL_AWAKE_INFO, {
      pos,
      awakeValue: progress,
      refreshNum: today.get(OFFERS + pos),
      tainNum: today.get(TAKEN + pos),
      buyNum: today.get(BOUGHT + pos),
      eventId: 0,
      hitNum: chain.length,
      hitIndex: Array.from({ length: LONGEST_CHAIN }, (_, place) => chain[place] ?? 0),
      count: offer.length,
      project: offer,
      skillId: fourth,
      hadSkill: skills,
    });
  };
  // Draws a new offer from the skills that the child could still learn. Its present skill and
  // those gained in this awakening are left out, so that it does not pay for the same skill twice.
  const renew = ({ awakening, life }: Child) => {
    const skills = awakeningSkills(player).map(({ skillId }) => skillId);
    const known = [life.skill, ...(awakening?.skills ?? [])];
    awakening?.renew(skills.filter((skill) => !known.includes(skill)));
  };

  on(Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_INFO, ({ pos, refresh }) => {
    const child = find(pos);
    if (!child) return;
    // A child with a running lock stays at SIX. The new awakening is assigned before the offer is
    // checked below, so that one request both opens the stage and shows its first offer.
    if (child.stage === Section.SIX && child.lockTime === 0) {
      child.begin('awakening', Section.SEVEN);
      child.awakening = new Awakening();
    }
    // Filling an empty offer does not count as a refresh, so the free refresh of the day remains.
    if (child.awakening?.offer.length === 0) renew(child);
    if (child.stage === Section.SEVEN && refresh > 0) {
      // The first refresh of a day is free and skips the payment. Free and paid ones raise the
      // same counter, so the second one already costs gold.
      const isFree = today.get(OFFERS + pos) === 0;
      if (
        isFree ||
        pay(gold(CommonConfig.CHILD_AWAKE_REFRESH_COST, Discount.CHILD_AWAKE_REFRESH))
      ) {
        today.add(OFFERS + pos);
        renew(child);
      } else {
        refuse(child, send);
      }
    }
    tell(child);
  });

  // Events

  /** Pays for an event, and for an extra try if those of the day are used up. */
  const buy = ({ pos }: Child, ...costs: Cost[]): boolean => {
    const isFree = today.get(TAKEN + pos) < AWAKENINGS_A_DAY;
    const price = isFree ? 0 : priceOfTry(today.get(BOUGHT + pos));
    // The event's own costs and the extra try go into one payment, with amounts of zero left out.
    // If it fails, no counter changes and the callers leave the child as it was.
    const all = [...costs, gold(price, Discount.CHILD_AWAKE_TIME_COST)];
    if (!pay(...all.filter(({ value }) => value > 0))) return false;
    // A free try that is won later stays free, however many have been bought.
    today.add((isFree ? TAKEN : BOUGHT) + pos);
    return true;
  };
  const reward = (
    { pos }: Child,
    { eventRewardType, eventRewardValue, Reward = [] }: EventHitRow,
    costs: readonly Cost[],
  ) => {
    // Extra tries are given by lowering the count of those taken: with 5 taken and a value of 1,
    // the count falls to 4 and one more event is free today.
    if (eventRewardType === What.TAIN_TIMES) today.add(TAKEN + pos, -eventRewardValue);
    // The client shows full prices, so what the last event has cost comes back in part.
    const share = eventRewardType === What.COST_REDUCE ? eventRewardValue : 0;
    // Rounds up in the player's favour: a cost of 15 at a share of 0.5 returns 8. Without a cost
    // reduction the share is 0, and the filter below drops the empty amounts.
    const returned = costs.map(({ costType, value }) => {
      return { costType, value: Math.ceil(value * share) };
    });
    gain(...Reward.map(costOf), ...returned.filter(({ value }) => value > 0));
  };

  const takeNormal = (child: Child, event?: AwakeRow): Outcome | undefined => {
    const { awakening, life } = child;
    if (!awakening || !event) return undefined;
    // Only the event's own costs are kept for the reward, so a cost reduction does not return gold
    // paid for an extra try.
    const costs = (event.Cost ?? []).map(costOf);
    if (!buy(child, ...costs)) return undefined;
    awakening.progress += event.awakeIncrease;
    addTalents(life.talents.awakening, gainsOf(event));
    // The chain grows with each normal event, and join returns a row when the new ident completes
    // a hit.
    const hit = awakening.join(event.ident);
    if (hit) reward(child, hit, costs);
    return { hit };
  };
  // Adds soldiers but no progress, so the number of special events does not bring the end of the
  // awakening nearer.
  const takeSpecial = (child: Child): Outcome | undefined => {
    const { life, characterId } = child;
    const price = gold(CommonConfig.CHILD_AWAKE_SPECIAL_COST, Discount.CHILD_AWAKE_SPECIAL);
    if (!buy(child, price)) return undefined;
    const [encounter] = draw(encounters, 1);
    // The row lists soldiers by character; a character that is not listed gains none.
    const found = encounter.Type.find(({ type }) => type === characterId)?.minValue ?? 0;
    life.soldiers = Math.min(life.soldiers + found, MOST_SOLDIERS);
    return { encounter };
  };
  const takeSkill = (child: Child, skill: number): Outcome | undefined => {
    const price = awakeningSkills(player).find(({ skillId }) => skillId === skill)?.cost ?? 0;
    if (!buy(child, gold(price, Discount.CHILD_AWAKE_SKILL))) return undefined;
    // The skill is only collected here. Which one the child keeps is decided by the choice at the
    // end.
    child.awakening?.skills.push(skill);
    return {};
  };
  // Places 0 to 2 are normal events. From place 3 on, the sign of fourth decides: positive is the
  // id of a skill, negative a special event, and 0 means that there is none. Undefined stands for
  // a refusal.
  const take = (child: Child, place: number): Outcome | undefined => {
    const { offer = [], fourth = 0 } = child.awakening ?? {};
    if (child.stage !== Section.SEVEN) return undefined;
    if (place < FOURTH) return takeNormal(child, events[offer[place]]);
    if (fourth === 0) return undefined;
    return fourth > 0 ? takeSkill(child, fourth) : takeSpecial(child);
  };
  on(Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN, ({ pos, index }) => {
    const child = find(pos);
    if (!child) return;
    const outcome = take(child, index);
    if (outcome) {
      // The new offer comes after the answer, which the client applies to the old one.
      send(Protocol.S_2_C_GENERAL_SCHOOL_AWAKE_TRAIN, {
        pos,
        index,
        eventId: outcome.hit?.ident ?? 0,
        specEvt: outcome.encounter?.ident ?? 0,
        bReturn: 0,
      });
      renew(child);
      // Checked after the new offer is drawn, so the message below already carries the final
      // stage's full progress.
      if (child.awakening!.progress >= WHOLE) child.stage = Section.EIGHT;
    } else {
      refuse(child, send);
    }
    tell(child);
  });

  /** Ends the awakening with the chosen skill. */
  on(Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_SKILL_CHOOSE, ({ pos, skillId }) => {
    const child = find(pos);
    if (!child) return;
    const { life, awakening } = child;
    // The skill that the child had before counts as offered too, so it can be kept in place of a
    // new one.
    const isOffered = [life.skill, ...(awakening?.skills ?? [])].includes(skillId);
    if (child.stage !== Section.EIGHT || !isOffered || isTaken(player, child, skillId)) {
      refuse(child, send);
      return;
    }
    // The child's state is settled before serve and the two messages, which work from the result.
    child.finishAwakening(skillId);
    serve(player, child);
    tellChild(player, child, send);
    tellService(player, child, send);
  });
});

/** Talents from one event, as a share of those that its row states for a whole awakening. */
function gainsOf(event: AwakeRow): Talents {
  // With a whole of 100, an event that adds 5 progress has a share of 0.05, so a row value of 40
  // gives 2.
  const share = event.awakeIncrease / WHOLE;
  return {
    leader: event.leaderIncrease * share,
    attack: event.strengthIncrease * share,
    mentality: event.intellectIncrease * share,
    leaderIncrease: event.leaderRateIncrease * share,
    attackIncrease: event.strengthRateIncrease * share,
    mentalityIncrease: event.intellectRateIncrease * share,
  };
}
