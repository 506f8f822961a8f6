/*
 * Leads a child through its time as governor, with one handler for each step that the client
 * requests. A first refresh request opens the choice of a city at stage TEN, and choosing one
 * moves the child to ELEVEN, where affairs, teaching and quarters are allowed. These steps change
 * the shared City and then send its new values. When the city's time is over, the choice of a
 * skill ends the stage. Each handler checks its conditions before it takes a payment, so a refused
 * request costs nothing.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { REWARD_GOODS_TYPE as Kind, REQUIREMENT_TYPE as Value } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import {
  AFFAIRS,
  FREE_QUARTERS_A_DAY,
  isTaught,
  NEXT_QUARTER_COST,
  priceOfCities,
  priceOfTeaching,
  quarterCosts,
} from '@/rules/childCity';
import { feature } from '../feature';
import type { Child } from './Child';
import { City } from './City';
import { QUARTERS, tellCity, tellValues } from './cityNews';
import { serve, tellService } from './service';
import { isTaken } from './skills';
import { refuse, tellChild } from './tell';

/** Cities for awakened children: each governs one for eight quarters. */
export default feature((player, { on, send, pay }) => {
  const { children, today } = player;
  const find = (pos: number) => children.find((child) => child.pos === pos);
  const gold = (value: number) => ({ costType: Kind.GOLD, value });
  // A price of zero counts as paid without calling pay.
  const payGold = (value: number) => value === 0 || pay(gold(value));
  /** City that a child governs at present. */
  const cityOf = (child?: Child) => (child?.stage === Section.ELEVEN ? child.city : undefined);

  // Choice of the city

  on(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_INFO, ({ pos }) => {
    const child = find(pos);
    if (child) tellCity(player, child, send);
  });
  on(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_REFRESH, ({ pos }) => {
    const child = find(pos);
    if (!child) return;
    const { city, stage, lockTime } = child;
    // The same request does two things: at NINE it opens the stage without a payment, given the
    // level and no lock, and at TEN it pays for another set of cities.
    if (stage === Section.NINE && lockTime === 0 && player.level >= CommonConfig.PARCTICE_LIMIT) {
      child.begin('city', Section.TEN);
      child.city = new City();
    } else if (stage === Section.TEN && city && payGold(priceOfCities(city.exchanges))) {
      // Counted after the payment, since the number of earlier exchanges sets the price: the first
      // exchange is priced for 0, the second for 1.
      city.exchanges++;
      city.exchange();
    } else {
      refuse(child, send);
      return;
    }
    tellCity(player, child, send);
  });
  on(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_CHOOSE, ({ pos, cityId }) => {
    const child = find(pos);
    if (!child) return;
    // The city must come from the child's own offer, whatever id the client sends.
    if (child.stage !== Section.TEN || !child.city?.offer.includes(cityId)) {
      refuse(child, send);
      return;
    }
    child.city.take(cityId);
    // From here on cityOf finds the city, and both a second choice and a further exchange are
    // refused.
    child.stage = Section.ELEVEN;
    tellCity(player, child, send);
    send(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_CHOOSE, { pos, cityId });
  });

  // Governing

  on(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_AFFAIR, ({ pos, affairType }) => {
    const child = find(pos);
    const city = cityOf(child);
    if (!child) return;
    // An affair needs a running term and at least one action left.
    const canAct = city && !city.isOver && city.valueOf(Value.ACTION) > 0;
    // An affair with no room left is refused before govern runs. The list check keeps other value
    // types from being raised through this request.
    if (!canAct || !AFFAIRS.includes(affairType) || city.roomFor(affairType) === 0) {
      refuse(child, send);
      return;
    }
    const affairAdd = city.govern(affairType);
    tellValues(player, child, send);
    send(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR, { affairAdd, affairType });
  });
  on(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_TEACH, ({ pos, affairType }) => {
    const child = find(pos);
    const city = cityOf(child);
    if (!child) return;
    // Each affair can be taught once per city, as isTaught reads it from the city's values.
    const canLearn = city && AFFAIRS.includes(affairType) && !isTaught(city.values, affairType);
    // The price is worked out from the values before teach changes them, and is asked for only if
    // the lesson is possible.
    if (!canLearn || !payGold(priceOfTeaching(city.values))) {
      refuse(child, send);
      return;
    }
    city.teach(affairType);
    tellValues(player, child, send);
    send(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_TEACH, { pos, affairType });
  });
  on(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER, ({ pos }) => {
    const child = find(pos);
    const city = cityOf(child);
    if (!child) return;
    // Quality 0 merely lets the costs be computed without a city; the check below refuses before
    // anything is paid.
    const { amber, sapphire, langyaJade } = quarterCosts(city?.quality ?? 0);
    // The counter belongs to the child and the day, not to the city, so a new city on the same day
    // brings no new free quarters.
    const isFree = today.get(QUARTERS + pos) < FREE_QUARTERS_A_DAY;
    const costs = [
      { costType: Kind.AMBER, value: amber },
      { costType: Kind.SAPPHIRE, value: sapphire },
      { costType: Kind.LANGYA_JADE, value: langyaJade },
      ...(isFree ? [] : [gold(NEXT_QUARTER_COST)]),
    ];
    // canGoOn comes first, so that no goods are taken for a quarter that cannot begin.
    if (!city?.canGoOn || !pay(...costs)) {
      refuse(child, send);
      return;
    }
    // Free and paid quarters count alike. The gold is added once the free ones are used up, while
    // the goods are due in both cases.
    today.add(QUARTERS + pos);
    city.nextQuarter();
    tellValues(player, child, send);
    send(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER, { pos, quarter: city.quarter });
  });

  /** Ends the time as governor with one of the skills found. */
  on(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL, ({ pos, skillId }) => {
    const child = find(pos);
    const city = cityOf(child);
    if (!child) return;
    // The child may keep its present skill instead of one found in the city.
    const isOffered = child.life.skill === skillId || city?.skills.includes(skillId);
    if (!city?.isOver || !isOffered || isTaken(player, child, skillId)) {
      refuse(child, send);
      return;
    }
    child.finishCity(city, skillId);
    serve(player, child);
    send(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL, { pos, skillId });
    tellChild(player, child, send);
    tellService(player, child, send);
  });
});
