/*
 * Turns deeds into experience, experience into levels and levels into points that the player
 * spends on skills and strategies. Unspent points lie in `left` at place `type - 1`, spent ones in
 * `skillPoints` by key, and `raise` and the reset move them between the two. Refused requests get
 * no error: the handlers answer with the state as it stands.
 */
import { MajestySkillTypeEnum } from '@/core/enum/RoleEnum';
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { roomForConfidants } from '@/rules/confidants';
import { experienceOfLord, PRICE_OF_RESET, priceOfPoint } from '@/rules/lordSkills';
import { MajestySkill, type MajestySkillRow } from '@/static_data/MajestySkill';
import { sum } from '@/utils/sum';
import { feature } from '../feature';
import { tellPower } from '../power';
import { table } from '../table';

const { STRATEGY } = MajestySkillTypeEnum;

/** Experience of the lord for a victory and for a building's level. */
const LESSONS = { victory: 20, build: 5 };

const majesty = table(MajestySkill);

/** Level of the lord, and his points in skills and strategies. */
export default feature((player, { on, send, atLogin, pay }) => {
  const { lord, skillPoints } = player;
  /** Unspent points, by kind of skill. */
  const left = Array<number>(STRATEGY).fill(player.isVeteran ? 300 : 5);
  player.strategy = player.isVeteran ? 1 : 0;

  const pointsIn = (key: number) => skillPoints.get(key) ?? 0;

  /** Adds a point to a skill, if it can be paid. */
  const raise = (type: number, key: number): void => {
    const skill = skillsOf(type).find((one) => one.key === key);
    // `next` is undefined for an unknown skill and for a complete strategy; both end below with
    // nothing changed.
    const next = skill && nextPoint(skill, pointsIn(key));
    if (!next || player.level < skill.levelLimit || lord.level < next.lordLevel) return;
    if (next.cost > left[type - 1]) return;
    left[type - 1] -= next.cost;
    skillPoints.set(key, pointsIn(key) + 1);
    player.deeds.add('skill');
  };

  const sendLord = () =>
    send(Protocol.S_2_C_MASTER_LOAD_ALL_INFO, {
      charac_level: player.level,
      master_level: lord.level,
      exp: lord.exp,
      point_num: left.length,
      point_ary: left,
      skill_info_ary: left.flatMap((_, place) =>
        skillsOf(place + 1).map(({ type, key }) => {
          return { skill_type: type, effect_type: key, point: pointsIn(key) };
        }),
      ),
    });
  const sendStrategy = () =>
    send(Protocol.S_2_C_MASTER_SELECT_TAOLUE_SKILL, { id: player.strategy });

  const lessons = () =>
    LESSONS.victory * player.deeds.ever('victory') + LESSONS.build * player.deeds.ever('build');
  // Experience already credited. `lessons` gives the total for all deeds so far, so `learn` adds
  // just the difference: 5 victories and 1 building make 105, and one more victory then adds 20.
  let learned = 0;
  /** Adds experience; each level brings a point for every kind of skill. */
  const learn = () => {
    // Other deeds, such as the 'skill' that `raise` adds, leave the total unchanged and stop here.
    if (lessons() === learned) return;
    lord.exp += lessons() - learned;
    learned = lessons();
    const { level } = lord;
    // A loop, as one gain can be enough for several levels; what is left over stays in `exp`.
    while (lord.exp >= experienceOfLord(lord.level)) {
      lord.exp -= experienceOfLord(lord.level);
      lord.level++;
      for (const place of left.keys()) left[place]++;
    }
    send(Protocol.S_2_C_MASTER_LOAD_EXP, lord);
    if (lord.level > level) sendLord();
  };
  player.deeds.onAdd(learn);

  atLogin(sendStrategy);
  on(Protocol.C_2_S_MASTER_LOAD_EXP, () => send(Protocol.S_2_C_MASTER_LOAD_EXP, lord));
  on(Protocol.C_2_S_MASTER_LOAD_ALL_INFO, sendLord);
  on(Protocol.C_2_S_MASTER_LOAD_OTHER_SKILL, () =>
    send(Protocol.S_2_C_MASTER_LOAD_OTHER_SKILL, {
      orderNumLimit: pointsIn(EFFECT_TYPE.MILITARY_ORDERS_LIMIT),
      childNumLimit: pointsIn(EFFECT_TYPE.CHILD),
      confidantNumLimit: roomForConfidants(pointsIn(EFFECT_TYPE.CONFIDANTE)),
    }),
  );

  on(Protocol.C_2_S_MASTER_ALLOC_SKILL, ({ skill_type, effect_type }) => {
    raise(skill_type, effect_type);
    const point = pointsIn(effect_type);
    send(Protocol.S_2_C_MASTER_ALLOC_SKILL, { skill_type, effect_type, point, extra_point: 0 });
    tellPower(player, send);
  });
  on(Protocol.C_2_S_MASTER_ALLOC_TAOLUE, ({ id }) => {
    raise(STRATEGY, id);
    sendLord();
  });
  on(Protocol.C_2_S_MASTER_SELECT_TAOLUE_SKILL, ({ id }) => {
    // A strategy beyond the lord's level is refused, and the client is sent the present one.
    if (lord.level >= majesty.getStrategyMinLimitLevel(id)) player.strategy = id;
    sendStrategy();
  });

  on(Protocol.C_2_S_MASTER_RESET_SKILL, ({ skill_type, lock_friend, lock_child }) => {
    // A lock that is set puts its effect in the list, so that skill keeps its points and brings no
    // refund.
    const locked = [lock_friend && EFFECT_TYPE.CONFIDANTE, lock_child && EFFECT_TYPE.CHILD];
    const given = skillsOf(skill_type).filter(({ key }) => !locked.includes(key));
    // The length is tested first, so a request with no skill to reset costs no gold.
    if (given.length > 0 && pay({ costType: Kind.GOLD, value: PRICE_OF_RESET })) {
      for (const skill of given) {
        // Has to come before the delete, since the refund is worked out from the points still
        // recorded.
        left[skill_type - 1] += spentOn(skill, pointsIn(skill.key));
        skillPoints.delete(skill.key);
      }
    }
    send(Protocol.S_2_C_MASTER_RESET_SKILL, { skill_type, point: left[skill_type - 1] ?? 0 });
    tellPower(player, send);
  });
});

interface Skill extends MajestySkillRow {
  readonly type: number;
  /** Key in messages: the effect or, for a strategy, its id. */
  readonly key: number;
}

/**
 * Flattens the table's rows of one kind into skills; an unknown kind gives an empty list.
 */
function skillsOf(type: number): Skill[] {
  const rows = majesty.data.SkillType.filter(({ id }) => id === type);
  return rows
    .flatMap(({ Skill: skills }) => Object.values(skills))
    .map((row) => ({ ...row, type, key: type === STRATEGY ? row.ident : row.effectType }));
}

/** Price and lord level of the next point; undefined for a complete strategy. */
function nextPoint({ type, key, LvlSkill }: Skill, points: number) {
  // Without points a strategy stands at level 1, so the next point buys level 2. Past the last
  // level the lookup finds nothing, and neither cost nor level is returned.
  if (type === STRATEGY) {
    // The first level is free.
    const level = LvlSkill[points + 2];
    return level && { cost: level.costPoint, lordLevel: level.levelLimit ?? 0 };
  }
  return { cost: priceOfPoint(key, points), lordLevel: 0 };
}

/**
 * Repeats the prices that `raise` charged: for 3 points those at 0, 1 and 2.
 */
function spentOn(skill: Skill, points: number): number {
  const costs = Array.from({ length: points }, (_, place) => nextPoint(skill, place)?.cost ?? 0);
  return sum(costs);
}
