/*
 * Works out the goods that a player gets back for a general who is demoted or passes his progress
 * to an heir. The costs are derived anew from the general's present state and the price tables, by
 * helpers that yield lists of type, ident and number. The two entry points join these lists, let
 * `sumUp` merge like entries, and drop those that are not above 0. Demotion cuts the merged sums
 * by a percentage and leaves the weapon to the rules for tokens, while inheritance cuts the skill
 * cards and the weapon's costs alone.
 */
import { GENERAL_SOLDIER } from '@/core/enum/GeneralEnum';
import { REWARD_GOODS_TYPE as Kind, MAX_LIMIT } from '@/core/enum/TypeEnum';
import type { exclusiveWeaponInfo } from '@/network/protocol/ProtocolEquipment';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import type { ArmiesLevelJson } from '@/static_data/ArmiesLevelJson';
import type { ExclusiveWeaponStructJson } from '@/static_data/ExclusiveWeaponStructJson';
import type { GeneralJson } from '@/static_data/GeneralJson';
import type { ReinforcedRow } from '@/static_data/ReinforcedSoldierJson';
import type { SeniorArmiesLevelJson } from '@/static_data/SeniorArmiesLevelJson';
import type { SkillUpgradeCostJson } from '@/static_data/SkillUpgradeCostJson';
import type { SkillUpgradeJson } from '@/static_data/SkillUpgradeJson';
import type { SoldierJson } from '@/static_data/SoldierJson';
import { experienceUpTo } from './battleExperience';
import { COMMON_EXCLUSIVE_WEAPON_ID } from './exclusiveWeapons';
import { FEAST_TYPE_2_LVL } from './feast';
import { INSIGHT_FOODS, type InsightFoodName } from './insight';
import { levelAfterRebirths } from './rebirth';
import { needsOfTransfer } from './soldiers';

// Returns for a general whom the player gives up

/** Tables with the prices. */
export interface ReturnTables {
  readonly general: Pick<GeneralJson, 'getGeneralById' | 'getPreGeneralByIdent'>;
  readonly skillUpgrade: Pick<SkillUpgradeJson, 'getItemById'>;
  readonly skillUpgradeCost: Pick<SkillUpgradeCostJson, 'getCostByLevel'>;
  readonly soldier: Pick<SoldierJson, 'getSoldierById'>;
  /**
   * `soldierReturns` follows `getPreSoldierId` backwards until it gives 0, so a chain of soldiers
   * must not lead back to itself.
   */
  readonly reinforceSoldier: {
    getPreSoldierId(id: number): number;
    getReinforcedByOriId(id: number): ReinforcedRow | undefined;
  };
  readonly armiesLevel: Pick<ArmiesLevelJson, 'getArmCostByLevel'>;
  readonly seniorArmiesLevel: Pick<SeniorArmiesLevelJson, 'itemsJson'>;
  readonly exclusiveWeapon: { getWeaponByGid(id: number): { drawingId: number } | undefined };
  readonly exclusiveWeaponStruct: Pick<ExclusiveWeaponStructJson, 'getItemById'>;
  readonly types: { getMaxLimitById(limit: MAX_LIMIT): { value: number } | null };
}

/** Total costs of a general. */
export interface Investment {
  readonly general: Pick<
    GeneralInfo,
    | 'id'
    | 'level'
    | 'current_exp'
    | 'reincarnation_times'
    | 'navy_level'
    | 'navy_exp'
    | 'skill_id'
    | 'skill_level'
    | 'tavern_add_leader'
    | 'tavern_add_attack'
    | 'tavern_add_mentality'
    | 'tavern_add_soldier_num'
  >;
  readonly soldiers: { readonly transfer_times: number; readonly soldier_id: readonly number[] };
  /** Food that he has eaten towards his next insight. */
  readonly insight: Readonly<Record<`${InsightFoodName}_exp`, number>>;
  readonly feast: { readonly lvl: number; readonly current_exp: number };
  /**
   * Without a weapon, rank and level count as 0, and `weaponCosts` finds nothing to return.
   */
  readonly weapon?: Pick<exclusiveWeaponInfo, 'ex_rank' | 'ex_level'>;
}

export interface Return {
  readonly type: Kind;
  /** Id of the thing; unused for kinds without several things. */
  readonly ident: number;
  /**
   * May be 0 in the lists of the helpers; the exported functions drop such entries at the end.
   */
  readonly num: number;
}

/** Kinds of which there are several things. */
const WITH_THINGS: readonly Kind[] = [Kind.SKILL_CARD, Kind.REINFORCED, Kind.EX_DRAWING];
/**
 * `meritOf` divides by this and rounds up: 121 experience gives 2 merit.
 */
const EXPERIENCE_OF_MERIT = 120;
/**
 * `commonReturns` divides by this and rounds down: 19 experience gives 1.
 */
const EXPERIENCE_OF_REWARD = 10;
const NAVY_EXPERIENCE = 10;
/** The levels of a weapon's rank, from 0. */
const LEVELS_OF_RANK = 10;

/** A return as the rewards of the tables are written. */
export const rewardOf = ({ type: costType, ident, num }: Return) =>
  WITH_THINGS.includes(costType) ? { costType, value: ident, num } : { costType, value: num };

/** Goods returned for a demoted general. A better token returns more of his weapon. */
export function demotionReturns(
  tables: ReturnTables,
  investment: Investment,
  percent: number,
  hasToken: boolean,
): Return[] {
  const { general, soldiers } = investment;
  // Like entries are merged before the percentage is taken, so that rounding down costs less than
  // one piece for each thing: two entries of 5 at 50 percent give 5, not 2 + 2.
  const spent = sumUp([
    ...ownReturns(tables, general),
    ...skillCards(tables, general.skill_id, cardsOf(tables, general.skill_level)),
    ...soldierReturns(tables, soldiers),
    { type: Kind.SOULWILL, ident: 0, num: transferCost(soldiers.transfer_times, 'souls') },
    ...commonReturns(tables, investment),
  ]).map((one) => ({ ...one, num: Math.floor((one.num * percent) / 100) }));
  // The weapon stays out of the cut above, since `weaponReturns` applies the share itself, and not
  // to all parts alike. It expects a fraction, so 70 percent goes in as 0.7.
  const weapon = weaponReturns(weaponCosts(tables, investment), percent / 100, hasToken);
  return [...spent, ...weapon].filter(({ num }) => num > 0);
}

/**
 * Goods returned after an inheritance: cards and drawings are converted for the heir, at a reduced
 * rate; everything else is returned in full.
 */
export function inheritanceReturns(
  tables: ReturnTables,
  investment: Investment,
  heirId: number,
  percent: number,
): Return[] {
  const { general, soldiers } = investment;
  const share = (amount: number) => Math.round((amount * percent) / 100);
  // The number of cards follows from the old general's skill level, but their kind from the heir's
  // skill.
  const heirSkill = tables.general.getGeneralById(heirId)?.skillId ?? 0;
  const { drawings, stones } = weaponCosts(tables, investment);
  // An id of 0 also falls back to the common drawing, which `??` would let through.
  const drawingId =
    tables.exclusiveWeapon.getWeaponByGid(heirId)?.drawingId || COMMON_EXCLUSIVE_WEAPON_ID;
  // The order counts: `sumUp` keeps first places, so the heir's cards head the list.
  return sumUp([
    ...skillCards(tables, heirSkill, share(cardsOf(tables, general.skill_level))),
    ...ownReturns(tables, general),
    ...soldierReturns(tables, soldiers),
    ...commonReturns(tables, investment),
    { type: Kind.EX_DRAWING, ident: drawingId, num: share(drawings) },
    { type: Kind.EW_STONE, ident: 0, num: share(stones) },
  ]).filter(({ num }) => num > 0);
}

// The parts of it

/** Levels, gifts of the tavern, arena points, and the food of his former qualities. */
function ownReturns(tables: ReturnTables, general: Investment['general']): Return[] {
  const row = tables.general.getGeneralById(general.id);
  const plain: [type: Kind, num: number][] = [
    [Kind.MILITARY, meritOf(tables, general)],
    [Kind.LEADERTAVERN, general.tavern_add_leader],
    [Kind.STRENGTHTAVERN, general.tavern_add_attack],
    [Kind.INTELLECTTAVERN, general.tavern_add_mentality],
    [Kind.SOLDIERSTAVERN, general.tavern_add_soldier_num],
    [Kind.ARENA_INTEGRAL, row?.arenaPoint ?? 0],
  ];
  // Goes back from one quality to the one before until there is none. The food of the present
  // quality is not met here; `commonReturns` adds it, and `sumUp` joins both.
  for (let id = general.id; ; ) {
    const former = tables.general.getPreGeneralByIdent(id);
    if (!former) {
      break;
    }
    plain.push(...INSIGHT_FOODS.map(({ kind, name }): [Kind, number] => [kind, former[name] ?? 0]));
    id = former.ident;
  }
  return plain.map(([type, num]) => ({ type, ident: 0, num }));
}

function meritOf({ types }: ReturnTables, general: Investment['general']): number {
  const rate = types.getMaxLimitById(MAX_LIMIT.GENERAL_UP_EXP_RATE)?.value ?? 0;
  let experience = general.current_exp + experienceUpTo(general.level, rate);
  // The present level tells nothing of the levels before a rebirth, so each former life adds the
  // experience up to the highest level it allowed. After two rebirths these are the levels for 0
  // and for 1.
  for (let rebirth = 0; rebirth < general.reincarnation_times; rebirth++) {
    experience += experienceUpTo(levelAfterRebirths(rebirth), rate);
  }
  const onWater = general.navy_exp + experienceUpTo(general.navy_level, rate);
  // Rounded once, after adding: 100 experience on land and 5 on water make 150, and so 2 merit.
  return Math.ceil((experience + NAVY_EXPERIENCE * onWater) / EXPERIENCE_OF_MERIT);
}

function cardsOf({ skillUpgradeCost }: ReturnTables, level: number): number {
  let cards = 0;
  // Both ends are included: level 2 adds the costs listed for 0, 1 and 2.
  for (let step = 0; step <= level; step++) {
    cards += skillUpgradeCost.getCostByLevel(step);
  }
  return cards;
}

function skillCards({ skillUpgrade }: ReturnTables, skillId: number, num: number): Return[] {
  // A skill without a row or a card type gives an empty list, which vanishes when spread.
  const card = skillUpgrade.getItemById(skillId)?.type;
  return card ? [{ type: Kind.SKILL_CARD, ident: card, num }] : [];
}

function transferCost(times: number, of: 'money' | 'souls'): number {
  let sum = 0;
  // Needs are listed by the transfers already made, so three transfers add the entries 0, 1 and 2.
  for (let level = 0; level < times; level++) {
    sum += needsOfTransfer(level)?.[of] ?? 0;
  }
  return sum;
}

/** The money for transfers, and the materials of all reinforcements that have led to his soldiers. */
function soldierReturns(
  { soldier, reinforceSoldier }: ReturnTables,
  { transfer_times, soldier_id }: Investment['soldiers'],
): Return[] {
  const returns = [{ type: Kind.COIN, ident: 0, num: transferCost(transfer_times, 'money') }];
  for (const id of soldier_id) {
    const row = soldier.getSoldierById(id);
    const isSkin =
      row && row.isSkin > GENERAL_SOLDIER.SOLDIER && row.isSkin !== GENERAL_SOLDIER.SOLDIER_TROOPS;
    // A skin takes its chain from the soldier it is connected with; an id without a row is used as
    // it is.
    let former = reinforceSoldier.getPreSoldierId(isSkin ? row.connectSoldier : id);
    while (former) {
      // Materials are listed under the soldier before the reinforcement, hence the lookup by
      // `former`. Soldiers that share a predecessor each add its materials.
      for (const { ident, num } of reinforceSoldier.getReinforcedByOriId(former)?.Item ?? []) {
        returns.push({ type: Kind.REINFORCED, ident, num });
      }
      former = reinforceSoldier.getPreSoldierId(former);
    }
  }
  return returns;
}

/** Returns for his food, of insight and of feasts. */
function commonReturns(
  { armiesLevel, seniorArmiesLevel }: ReturnTables,
  { insight, feast }: Investment,
): Return[] {
  const returns = INSIGHT_FOODS.map(({ kind: type, name }) => {
    return { type, ident: 0, num: insight[`${name}_exp`] };
  });
  let experience = feast.current_exp;
  // Here a level's entry is the cost of leaving it, while the greater feasts below are listed by
  // the level reached. At level 250 the loops read 0 to 199 and 201 to 250, which makes 250 steps.
  for (let level = 0; level < Math.min(feast.lvl, FEAST_TYPE_2_LVL); level++) {
    experience += Math.trunc(armiesLevel.getArmCostByLevel(level)?.exp ?? 0);
  }
  for (let level = FEAST_TYPE_2_LVL + 1; level <= feast.lvl; level++) {
    for (const { costType: type, value } of seniorArmiesLevel.itemsJson.get(level)?.Cost ?? []) {
      returns.push({ type, ident: 0, num: value });
    }
  }
  const rewards = Math.floor(experience / EXPERIENCE_OF_REWARD);
  return [...returns, { type: Kind.KAOSHANG, ident: 0, num: rewards }];
}

function weaponCosts({ exclusiveWeaponStruct }: ReturnTables, { weapon }: Investment) {
  const costs = { drawings: 0, stones: 0 };
  const { ex_rank = 0, ex_level = 0 } = weapon ?? {};
  for (let rank = 1; rank <= ex_rank; rank++) {
    const row = exclusiveWeaponStruct.getItemById(rank);
    // Lower ranks count with all their levels; the current one up to its level, with level 0
    // included. Rank 3 at level 4 takes ten entries from each of ranks 1 and 2, and five from rank
    // 3.
    const levels = rank < ex_rank ? LEVELS_OF_RANK : ex_level + 1;
    costs.drawings += row?.unlockCost ?? 0;
    for (const { cost } of row?.Level.slice(0, levels) ?? []) {
      costs.stones += cost;
    }
  }
  return costs;
}

/** The tiers of tokens: above which share they begin, and what becomes of drawings, pieces and stones. */
function weaponReturns(
  costs: ReturnType<typeof weaponCosts>,
  share: number,
  hasToken: boolean,
): Return[] {
  let drawings = Math.round(0.1 * costs.drawings * share);
  // Unlike drawings and stones, pieces are not cut by the share. For costs of 10 drawings and 100
  // stones, a share of 0.7 gives 1 drawing, 9 pieces and 70 stones to start with.
  let pieces = Math.round(0.9 * costs.drawings);
  let stones = Math.round(costs.stones * share);
  if (!hasToken) {
    // Without a token the nine tenths come back as drawings: 1 + 9 = 10 in the example.
    drawings += pieces;
    pieces = 0;
  } else if (share > 0.8) {
    // The limits are exclusive: a share of exactly 0.8 belongs to the next tier, and 0.6 to the
    // last.
    pieces *= 3;
    stones = Math.round(0.84 * stones);
  } else if (share > 0.6) {
    // Drawings turn into pieces, so this must come before they are set to 0. The example ends with
    // 2 * 9 + 9 * 1 = 27 pieces and 49 stones.
    pieces = 2 * pieces + 9 * drawings;
    drawings = 0;
    stones = Math.round(0.7 * stones);
  } else {
    // At a share of 0.6 the same costs give 2 * 9 + 2 * 1 = 20 pieces, and 28 of 60 stones.
    pieces = 2 * pieces + 2 * drawings;
    drawings = 0;
    stones = Math.round(0.47 * stones);
  }
  return [
    { type: Kind.EX_DRAWING, ident: COMMON_EXCLUSIVE_WEAPON_ID, num: drawings },
    { type: Kind.RANDOM_EX_WEAPON, ident: 0, num: pieces },
    { type: Kind.EW_STONE, ident: 0, num: stones },
  ];
}

/** Adds up what is alike; each kind keeps the place at which it has come first. */
function sumUp(returns: readonly Return[]): Return[] {
  const kinds = new Map<Kind, Map<number, number>>();
  for (const { type, ident, num } of returns) {
    const things = kinds.get(type) ?? new Map<number, number>();
    // Setting a key that a map already has does not move it, which keeps the order of first
    // appearance for kinds and for the things within them.
    kinds.set(type, things.set(ident, (things.get(ident) ?? 0) + num));
  }
  return [...kinds].flatMap(([type, things]) =>
    [...things].map(([ident, num]) => ({ type, ident, num })),
  );
}
