/*
 * Lets a governing child dig for skills and goods in its city. Each request is checked, paid for
 * or covered by the digs left, counted in the city's values, and then decided by chance. A dig
 * that brings no skill brings a treasure instead, and the new city values follow in either case.
 */
import { CHILD_SECTION as Section, DIG_TYPE as Way } from '@/core/enum/ChildEnum';
import { REWARD_GOODS_TYPE as Kind, REQUIREMENT_TYPE as Value } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { priceOfForcedDig } from '@/rules/childDigs';
import { DigForTreasureJson } from '@/static_data/DigForTreasureJson';
import { draw } from '../dice';
import { feature } from '../feature';
import { table } from '../table';
import type { City } from './City';
import { tellValues } from './cityNews';
import { citySkills, isKnown } from './skills';
import { refuse } from './tell';
import { findTreasure } from './treasure';

const treasures = table(DigForTreasureJson);

/** Kinds of digs: probability of a skill, value that counts them, and value for those left. */
const WAYS: Readonly<Record<Way, { chance: number; made: Value; left?: Value }>> = {
  [Way.DIT_FREE]: { chance: 0.08, made: Value.USE_TREASURE_TIMES, left: Value.LEFT_TREASURE_TIME },
  [Way.DIT_GOLD]: {
    chance: 0.3,
    made: Value.GOLD_TREASURE_TIMES,
    left: Value.LEFT_GOLD_TREASURE_TIME,
  },
  [Way.DIT_FORCE]: { chance: 0.2, made: Value.FORCE_GOLD_TREASURE_TIMES },
};

/** Digs of a governor for skills and goods. */
export default feature((player, { on, send, pay, gain }) => {
  const { children } = player;

  /** Pays for a forced dig; other digs come with the city's prosperity. */
  const mayDig = (city: City, way: Way): boolean => {
    // Free and gold digs have a value for those left and need it above zero. A forced dig has none
    // and is paid for in gold.
    const { left } = WAYS[way];
    if (left) return city.valueOf(left) > 0;
    // Priced by the forced digs made so far, so this must be read before the new dig is counted.
    const value = priceOfForcedDig(city.valueOf(Value.FORCE_GOLD_TREASURE_TIMES));
    return pay({ costType: Kind.GOLD, value });
  };

  on(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH, ({ pos, status }) => {
    const child = children.find((one) => one.pos === pos);
    if (!child) return;
    const { city, stage, life } = child;
    const way = WAYS[status as Way];
    // The order matters: an unknown status has to fail on way before mayDig looks it up, and
    // mayDig comes last because it may take gold.
    if (stage !== Section.ELEVEN || !city || city.isOver || !way || !mayDig(city, status)) {
      refuse(child, send);
      return;
    }
    // Counted whether a skill or a treasure is found.
    city.add(way.made, 1);
    // Governors of one family bring home different skills.
    const unknown = citySkills(player).filter(
      (skill) =>
        skill !== life.skill && !city.skills.includes(skill) && !isKnown(player, child, skill),
    );
    // With a chance of 0.3, a random 0.25 draws a skill and 0.3 does not. An undefined skillId
    // leads to the treasure below.
    const [skillId] = Math.random() < way.chance ? draw(unknown, 1) : [];
    if (skillId) {
      city.skills.push(skillId);
      send(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_SKILL, { pos, skillId });
    } else {
      const { ident, Reward } = findTreasure(treasures);
      // The first reward of the row is the one gained; the client receives the row's ident.
      gain(Reward[0]);
      send(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_REWARD, { pos, ident });
    }
    tellValues(player, child, send);
  });
});
