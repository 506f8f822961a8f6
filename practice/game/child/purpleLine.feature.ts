/*
 * Answers the client's requests for the purple line of a child, from its first drill to later
 * changes of its weapon. The handlers look the child up by pos and ignore an unknown one; those
 * that change something then check stage, limits and payment, and answer a failed check with
 * refuse. Drills raise talents and move the child to THIRTEEN, digs collect skills and finds, and
 * once all drills are done the player picks a skill and a weapon. Progress is kept in the child's
 * PurpleLine, the number of digs made today in the daily counters.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_PURPLE_TRAIN_TYPE as Drill, CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { REWARD_GOODS_TYPE as Kind, QUALITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import {
  DIGS_TO_GREAT_FIND,
  drillWith,
  EACH_DIG_COST,
  FORCE_GUIDE_COST,
  FREE_DIGS_A_DAY,
  MAX_FREE_TIMES,
  PURPLE_ATTRIBUTE,
  PURPLE_GROWTH,
  priceOfRest,
  suitsDrill,
  WEAPON_REST,
} from '@/rules/purpleChild';
import { PurpleAchievementJson } from '@/static_data/PurpleAchievementJson';
import { PurpleDigForTreasureJson } from '@/static_data/PurpleDigForTreasureJson';
import type { SkillRow } from '@/static_data/SkillJson';
import { rowsOf } from '../../tables';
import { draw } from '../dice';
import { forge, weaponsInUse } from '../equipment/weapons';
import { feature } from '../feature';
import { skillOf } from '../general/looks';
import { table } from '../table';
import { endOf, secondsUntil } from '../time';
import type { Child } from './Child';
import { PurpleLine } from './PurpleLine';
import { serve, tellService } from './service';
import { isTaken, purpleSkills, seriesOf, weaponsFor } from './skills';
import type { Talent } from './talents';
import { refuse, tellChild } from './tell';
import { findTreasure } from './treasure';

const treasures = table(PurpleDigForTreasureJson);
const greatFinds = Object.values(table(PurpleAchievementJson).json);
const skills = rowsOf<SkillRow>('Skill', 'Skill');
const damages = rowsOf<{ type: number }>('Types', 'Damage.0.Type');

const { MAX_PURPLE_TRAIN_TIMES: ALL_DRILLS } = CommonConfig;
const CHANCE_OF_SKILL = 0.1;
const CHANCE_OF_GREAT_FIND = 0.01;
/** Name of the daily counter for digs, followed by the child's number. */
const DIGS = 'purple digs of child';

/**
 * The two talents that each drill raises. The drill handler also uses this table to reject an
 * attriType that is no drill, so a new kind of drill needs an entry here.
 */
const TALENTS: Readonly<Record<Drill, [attribute: Talent, growth: Talent]>> = {
  [Drill.LEADER]: ['leader', 'leaderIncrease'],
  [Drill.STRENGTH]: ['attack', 'attackIncrease'],
  [Drill.INTELLECT]: ['mentality', 'mentalityIncrease'],
};

/** Purple line of red children: drills, digs, and at the end a skill with its weapon. */
export default feature((player, { on, send, pay, gain }) => {
  const { children, generals, today } = player;
  const find = (pos: number) => children.find((child) => child.pos === pos);
  const gold = (value: number) => ({ costType: Kind.GOLD, value });

  /** Purple line of a child that has reached it; the first request creates it. */
  const lineOf = (child: Child): PurpleLine | undefined => {
    if (child.stage < Section.TWELVE || player.level < CommonConfig.PURPLE_CHILD_OPEN_LV) {
      return undefined;
    }
    child.purple ??= new PurpleLine();
    return child.purple;
  };
  const tell = (child: Child) => {
    const { pos, life, talents, redTalents: red, finds } = child;
    const line = lineOf(child);
    if (!line) return;
    // weaponCd is restsUntil divided by 1000 and rounded up, so 10200 is sent as 11. Paid digs
    // raise the daily counter too, hence the floor of 0 for the free digs left. soldierNum
    // includes the soldiers of the purple line, redSoldierNum leaves them out.
    send(Protocol.S_2_C_PURPLE_CHILD_POLITICS_INFO, {
      pos,
      stage: life.stage,
      trainNum: line.drills,
      trainTotalNum: line.drills,
      weaponId: life.weapon,
      weaponCd: Math.ceil(line.restsUntil / 1000),
      searchNum: Math.max(0, FREE_DIGS_A_DAY - today.get(DIGS + pos)),
      searchTotalNum: line.digs,
      achievementTotalNum: line.digsInVain,
      soldierNum: life.soldiers + line.soldiers,
      ...talents,
      redSoldierNum: life.soldiers,
      redLeader: red.leader,
      redAttack: red.attack,
      redMentality: red.mentality,
      redLeaderIncrease: red.leaderIncrease,
      redAttackIncrease: red.attackIncrease,
      redMentalityIncrease: red.mentalityIncrease,
      skillId: line.skills,
    });
    if (finds.size > 0) {
      send(Protocol.S_2_C_PURPLE_CHILD_ACHIEVEMENT_INFO, { pos, id: [...finds] });
    }
  };
  on(Protocol.C_2_S_PURPLE_CHILD_POLITICS_INFO, ({ pos }) => {
    const child = find(pos);
    if (child) tell(child);
  });

  // Drills

  on(Protocol.C_2_S_PURPLE_CHILD_POLITICS_DRILL, ({ pos, teacherId, attriType }) => {
    const child = find(pos);
    if (!child) return;
    const line = lineOf(child);
    const teacher = generals.find(({ id }) => id === teacherId);
    const isOpen = line && child.stage < Section.FOURTEEN && line.drills < ALL_DRILLS;
    // A teacher must belong to the player, have at least QUALITY_2 and must not be the general of
    // one of the children; his skill type must suit the drill.
    const canTeach =
      teacher &&
      teacher.quality_type >= QUALITY_TYPE.QUALITY_2 &&
      !children.some(({ general }) => general === teacher) &&
      suitsDrill(attriType, skillTypeOf(teacher));
    if (!isOpen || !canTeach || !TALENTS[attriType as Drill]) {
      refuse(child, send);
      return;
    }
    const drill = drillWith(teacher.quality_type);
    // At this point drills counts only the earlier ones, so the first MAX_FREE_TIMES drills cost
    // no extra and the next one is the first to pay it.
    const extra = line.drills >= MAX_FREE_TIMES ? FORCE_GUIDE_COST : 0;
    const costs = [
      gold(drill.gold + extra),
      { costType: Kind.SNOW_LOTUS, value: drill.snowLotus },
      { costType: Kind.GANODERMA, value: drill.ganoderma },
      { costType: Kind.POLYGONUM_MULTIFLORUM, value: drill.polygonum },
    ];
    // Paying is the last check, so a request that fails an earlier one costs nothing. Costs of
    // zero are left out of the payment.
    if (!pay(...costs.filter(({ value }) => value > 0))) {
      refuse(child, send);
      return;
    }
    const { purple } = child.life.talents;
    const [attribute, growth] = TALENTS[attriType as Drill];
    // Only the purple part of the talents grows, each value up to its own limit: one point below
    // the limit, a larger gain adds just that point. The drill is paid and counted even then.
    purple[attribute] = Math.min(purple[attribute] + drill.attribute, PURPLE_ATTRIBUTE);
    purple[growth] = Math.min(purple[growth] + drill.growth, PURPLE_GROWTH);
    line.drills++;
    child.stage = Section.THIRTEEN;
    tell(child);
  });

  // Digs

  on(Protocol.C_2_S_PURPLE_CHILD_DIG, ({ pos }) => {
    const child = find(pos);
    if (!child) return;
    const line = lineOf(child);
    const isFree = today.get(DIGS + pos) < FREE_DIGS_A_DAY;
    // The order matters: without a line nothing is paid, and a free dig never reaches pay.
    if (!line || !(isFree || pay(gold(EACH_DIG_COST)))) {
      refuse(child, send);
      return;
    }
    today.add(DIGS + pos);
    line.digs++;
    const unknown = purpleSkills(player).filter(
      ({ skillId }) => !line.skills.includes(skillId) && !isTaken(player, child, skillId),
    );
    // One dig in ten tries for a skill that the child has not dug up yet. When none is drawn,
    // skill is undefined and the dig brings treasure instead.
    const [skill] = Math.random() < CHANCE_OF_SKILL ? draw(unknown, 1) : [];
    if (skill) {
      line.skills.push(skill.skillId);
      send(Protocol.S_2_C_PURPLE_CHILD_DIG_SKILL, { pos, skillId: skill.skillId });
    } else {
      const { ident, Reward } = findTreasure(treasures);
      gain(Reward[0]);
      send(Protocol.S_2_C_PURPLE_CHILD_DIG_REWARD, { pos, ident });
    }
    // Every dig counts here, even one that found a skill. The count is raised before the
    // comparison, so dig number DIGS_TO_GREAT_FIND since the last great find is certain to be one;
    // earlier digs have a chance of 1 in 100.
    const isGreat = ++line.digsInVain >= DIGS_TO_GREAT_FIND || Math.random() < CHANCE_OF_GREAT_FIND;
    if (isGreat) findGreat(child, line);
    tell(child);
  });
  /** Draws a great find; some belong to a single series. */
  const findGreat = ({ finds, life }: Child, line: PurpleLine) => {
    const series = seriesOf(player, life.skill);
    const isOpen = (skill: number) => skill === 0 || seriesOf(player, skill) === series;
    const left = greatFinds.filter(({ ident, skillId }) => !finds.has(ident) && isOpen(skillId));
    for (const { ident } of draw(left, 1)) finds.add(ident);
    line.digsInVain = 0;
  };

  // End of the purple line

  /** Skills that the child has found and for which weapons exist. */
  const choiceOf = (child: Child) => {
    const known = [child.life.skill, ...(child.purple?.skills ?? [])];
    return purpleSkills(player).filter(
      ({ skillId }) => known.includes(skillId) && !isTaken(player, child, skillId),
    );
  };
  on(Protocol.C_2_S_PURPLE_CHILD_CAN_SELECT_SKILLS, ({ pos }) => {
    const child = find(pos);
    if (!child) return;
    const skillId = choiceOf(child).map((row) => row.skillId);
    send(Protocol.S_2_C_PURPLE_CHILD_CAN_SELECT_SKILLS, { pos, skillId });
  });
  on(Protocol.C_2_S_PURPLE_CHILD_SELECT_SKILL, ({ pos, skillId, weaponId }) => {
    const child = find(pos);
    if (!child) return;
    const { life } = child;
    // The choice is worked out again here, so a skill that the client names must be found and
    // still free at this moment.
    const row = choiceOf(child).find((skill) => skill.skillId === skillId);
    const isReady = life.stage === Section.THIRTEEN && child.purple?.drills === ALL_DRILLS;
    if (!isReady || !row || !weaponsFor(row).includes(weaponId)) {
      refuse(child, send);
      return;
    }
    // serve comes after the child's own change, since it copies life.skill to the general, and
    // before rearm, which looks the weapon up by the general's id; serve may change that id.
    child.finishPurpleLine(skillId, weaponId);
    serve(player, child);
    rearm(child);
    tell(child);
    tellChild(player, child, send);
    tellService(player, child, send);
  });

  // Change of weapon

  /** Gives the general the new weapon with the old one's rank and level. */
  const rearm = ({ general }: Child) => {
    const kept = player.weapons.get(general?.id ?? 0);
    if (!kept) return;
    forge(player, kept.general_id, kept.ex_rank, kept.ex_level);
    send(Protocol.S_2_C_EXCLUSIVE_WEAPON_INFOS, { weapons: weaponsInUse(player) });
  };
  on(Protocol.C_2_S_PURPLE_CHILDREN_CHANGE_WEAPON, ({ pos, weaponId }) => {
    const child = find(pos);
    if (!child) return;
    const { life, purple } = child;
    const row = purpleSkills(player).find((skill) => skill.skillId === life.skill);
    const isRested = purple && secondsUntil(purple.restsUntil) === 0;
    const isOther = life.weapon !== weaponId && row && weaponsFor(row).includes(weaponId);
    if (life.stage !== Section.FOURTEEN || !isRested || !isOther) {
      refuse(child, send);
      return;
    }
    life.weapon = weaponId;
    purple.restsUntil = endOf(WEAPON_REST);
    rearm(child);
    tell(child);
  });
  on(Protocol.C_2_S_PURPLE_CHILDREN_REDUCE_CD, ({ pos }) => {
    const child = find(pos);
    if (!child) return;
    const left = secondsUntil(child.purple?.restsUntil);
    // Nothing is sold when no rest is left. The price depends on the remaining seconds.
    if (!child.purple || left === 0 || !pay(gold(priceOfRest(left)))) {
      refuse(child, send);
      return;
    }
    child.purple.restsUntil = 0;
    send(Protocol.S_2_C_PURPLE_CHILDREN_REDUCE_CD, { pos });
  });
});

/** Type of a general's skill, see `suitsDrill`. */
function skillTypeOf(general: GeneralInfo): number {
  // Both lookups fall back to 1: a skill without a damage type in effect 1 counts as damage 1, and
  // a damage missing from the table has type 1.
  const damage = skills[skillOf(general)]?.Effect?.['1']?.damageType ?? 1;
  return damages[damage]?.type ?? 1;
}
