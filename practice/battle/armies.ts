import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { MajestySkillTypeEnum } from '@/core/enum/RoleEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { strengthOf } from '@/rules/generalStrength';
import { SHARE_OF_POINT } from '@/rules/lordSkills';
import { EquipmentJson } from '@/static_data/EquipmentJson';
import { FormationJson } from '@/static_data/FormationJson';
import { GeneralJson, type GeneralRow } from '@/static_data/GeneralJson';
import type { MapTroopRow } from '@/static_data/InstanceMap';
import { MajestySkill } from '@/static_data/MajestySkill';
import { PointGeneralLvUpJson } from '@/static_data/PointGeneralLvUpJson';
import { SoulsJson } from '@/static_data/SoulsJson';
import type { TechRow } from '@/static_data/TechJson';
import { sum } from '@/utils/sum';
import { rowOf } from '../game/equipment/items';
import { isBeginner, makeGeneral } from '../game/general/generals';
import { skillOf } from '../game/general/looks';
import { fightersOf } from '../game/general/troops';
import type { Player } from '../game/Player';
import { powerOf } from '../game/power';
import { table } from '../game/table';
import { armsOf } from '../game/technology/technologies';
import { rowsOf } from '../tables';
import type { Army, Unit } from './Army';
import type { Duelist } from './duel';
import { effectsOfFlags, ownEffects, sumUp } from './ownEffects';

/** Type of generals who exist only as enemies. */
const ENEMY = 9;
/** Health of a duelist for each point of his leadership and intellect. */
const BLOOD = 5;

const equipment = table(EquipmentJson);
const formations = table(FormationJson);
const enemies = Object.values(table(GeneralJson).json).filter(({ type }) => type === ENEMY);
const majesty = table(MajestySkill);
const souls = table(SoulsJson);
const stages = table(PointGeneralLvUpJson);
const techs = rowsOf<TechRow>('Tech', 'Tech');

/** Effect of each weapon soul: dragon, tiger, rosefinch, tortoise and roc. */
const SOUL_EFFECTS: Readonly<Record<number, EFFECT_TYPE>> = {
  1: EFFECT_TYPE.ALL_ATTACK_PERCENT,
  2: EFFECT_TYPE.ALL_DEFENSE,
  3: EFFECT_TYPE.ALL_ATTACK,
  4: EFFECT_TYPE.REDUCTION_PERCENT,
  5: EFFECT_TYPE.ALL_DEFENSE,
};

/** Distance in `EFFECT_TYPE` from an attack or defence to its percentage. */
const TO_PERCENT = EFFECT_TYPE.PHYSICS_ATTACK_PERCENT - EFFECT_TYPE.PHYSICS_ATTACK;

/** Values that few armies have. */
const PLAIN = { decHurt: 0, masterSkill: 0, bookId: 0, bookRank: 0, bookLevel: 0 };

/** Army of a player's formation, without generals who have no soldiers. */
export function armyOf(player: Player, formationId = player.defaultFormation): Army {
  const places = [...(player.formations.get(formationId)?.generals ?? [])];
  return {
    ...PLAIN,
    name: player.name,
    level: player.level,
    masterSkill: strategyOf(player),
    ...bookOf(player),
    formationId,
    units: places.flatMap(([pos, id]) => {
      const general = player.generals.find((one) => one.id === id);
      if (!general || soldiersOf(general) <= 0) return [];
      const effects = [...ownEffects(player, general), ...devotionAt(player, formationId, pos)];
      return { ...ownUnitOf(player, general, pos), effects: sumUp(effects) };
    }),
    effects: effectsOf(player, formationId),
    isRousing: isBeginner(player.level),
  };
}

/** Number of soldiers that a general has at the start of a battle. */
const soldiersOf = ({ current_soldiers, limit_soldier_num }: GeneralInfo): number =>
  Math.min(current_soldiers, limit_soldier_num || current_soldiers);

/** Unit of a player's general, with all his bonuses. */
export function ownUnitOf(player: Player, general: GeneralInfo, pos: number): Unit {
  const unit = unitOf(general, pos);
  // Attack and defence both grow by the square root, so that together they match the fight power.
  const growth = Math.sqrt(powerOf(player, general) / strengthOf(general));
  const flag = player.items.find(
    ({ generalId, kind }) =>
      generalId === general.id && equipment.json[kind].type === ITEM_TYPE.ITEM_FLAG,
  );
  return {
    ...unit,
    flag: flag?.kind ?? 0,
    rates: player.eliteForces.get(general.military_id)?.rates,
    leader: unit.leader * growth,
    attack: unit.attack * growth,
    mental: unit.mental * growth,
  };
}

/** Bonus from the confidant behind a general. */
function devotionAt(
  { companions, confidants, courtship }: Player,
  formationId: number,
  pos: number,
): [type: EFFECT_TYPE, gain: number][] {
  const id = companions.get(formationId)?.get(pos) ?? 0;
  const lady = confidants.has(id) ? courtship.find(id) : undefined;
  if (!lady) return [];
  const { attrType = 0, effectAddRate = 0 } = lady.row;
  return [[TO_PERCENT + attrType, (lady.dearLv * effectAddRate) / 100]];
}

/** Force of a general in a duel, without the lord's weapons for duels. */
export const duelForceOf = (player: Player, general: GeneralInfo): number =>
  Math.round(ownUnitOf(player, general, 0).attack);

/** Bonus of the worn weapons for duels. */
const ofDuelWeapons = ({ items, info }: Player, effect: EFFECT_TYPE): number =>
  sum(
    items
      .filter(({ id }) => info.gf_item_id.includes(id))
      .map((item) => rowOf(item))
      .map(({ effectType, effectValue }) => (effectType === effect ? effectValue : 0)),
  );

/** Duelist for a player's general; without a general he has lost. */
export function duelistOf(player: Player, generalId: number): Duelist {
  const general = player.generals.find(({ id }) => id === generalId);
  const unit = general && ownUnitOf(player, general, 0);
  const { SOLO_HURT, SOLO_FORCE, SOLO_BLOOD } = EFFECT_TYPE;
  return {
    playerName: player.name,
    playerLevel: player.level,
    generalId: unit?.generalId ?? 0,
    generalName: unit?.name ?? '',
    generalLevel: unit?.level ?? 0,
    hurt: (general ? duelForceOf(player, general) : 0) + ofDuelWeapons(player, SOLO_FORCE),
    edge: ofDuelWeapons(player, SOLO_HURT),
    bloodFlow:
      Math.round(BLOOD * ((unit?.leader ?? 0) + (unit?.mental ?? 0))) +
      ofDuelWeapons(player, SOLO_BLOOD),
  };
}

/** Skill of the lord's strategy; 0 for none. */
function strategyOf({ strategy, skillPoints }: Player): number {
  const row = majesty.getMajestySkillInfoById(MajestySkillTypeEnum.STRATEGY, strategy);
  // The first level is free.
  const level = 1 + (skillPoints.get(strategy) ?? 0);
  return (row && majesty.getStrategySkillInfoByPoint(row, level)?.gSkillId) ?? 0;
}

/** Military book that the lord uses. */
function bookOf({ library }: Player) {
  const book = library.books.find(({ bookId }) => bookId === library.set);
  return { bookId: book?.bookId ?? 0, bookRank: book?.rank ?? 0, bookLevel: book?.level ?? 0 };
}

/**
 * Effects of the lord's skills, technologies, weapon souls, appointment stage, flags and formation.
 */
function effectsOf(player: Player, formationId: number) {
  const { skillPoints, soulLevels, stageLevel, formations: owned } = player;
  const effects = new Map<EFFECT_TYPE, number>();
  const add = (type: EFFECT_TYPE, gain: number) =>
    effects.set(type, (effects.get(type) ?? 0) + gain);
  for (const [type, points] of skillPoints) add(type, points * SHARE_OF_POINT);
  for (const { type, gain } of armsOf(player)) add(type, gain);
  for (const [soul, level] of soulLevels) {
    add(SOUL_EFFECTS[soul], souls.getLevel(soul, level)?.value ?? 0);
  }
  const stage = stages.getItemById(stageLevel);
  add(EFFECT_TYPE.ALL_ATTACK_PERCENT, (stage?.effectAttack ?? 0) / 100);
  add(EFFECT_TYPE.ALL_DEFENSE_PERCENT, (stage?.effectDefense ?? 0) / 100);
  const techId = formations.getItemById(formationId)?.techId ?? 0;
  for (const { effectType, baseValue, increase } of techs[techId]?.Effect ?? []) {
    add(effectType, baseValue + increase * (owned.get(formationId)?.level ?? 0));
  }
  const fighters = [...(owned.get(formationId)?.generals.values() ?? [])];
  for (const [type, gain] of effectsOfFlags(player, fighters)) add(type, gain);
  return effects;
}

/** Army of enemies from the tables. */
export function armyOfTroop(row: Omit<MapTroopRow, 'ident'>): Army {
  const { name, formationId, masterSkill = 0, fastAttack = 0, Army: troops } = row;
  return {
    ...PLAIN,
    name,
    level: troops[0].level,
    masterSkill,
    formationId,
    units: troops.map(({ location, generalId, level, soldierId, soldierNum }) => {
      const general = makeGeneral(generalId, level);
      return {
        ...unitOf(general, location),
        soldierId,
        maxSoldierNum: soldierNum,
        curSoldierNum: soldierNum,
      };
    }),
    effects: new Map([
      [EFFECT_TYPE.ALL_ATTACK_PERCENT, row.dragonSoul ?? 0],
      [EFFECT_TYPE.REDUCTION_PERCENT, row.basaltSoul ?? 0],
      [EFFECT_TYPE.ALL_ATTACK, row.rosefinchSoul ?? 0],
      [EFFECT_TYPE.ALL_DEFENSE, (row.tigerSoul ?? 0) + (row.rocSoul ?? 0)],
    ]),
    isFirst: fastAttack > 0,
  };
}

/**
 * Army of enemies in towers and ancient cities, from a list of places and soldiers separated by
 * ",".
 */
export function armyOfPlaces(
  { name, formationId, armys }: { name: string; formationId: number; armys: string },
  level: number,
): Army {
  const officers = officersOf(level);
  const pairs = armys.match(/\d+,\d+/g) ?? [];
  const troops = pairs.map((pair, i) => {
    const [location, soldierNum] = pair.split(',').map(Number);
    const generalId = officers[(level + i) % officers.length].ident;
    const soldierId = makeGeneral(generalId, level).battle_soldier_id;
    return { location, generalId, level, soldierId, soldierNum };
  });
  return armyOfTroop({ name, formationId, Army: troops });
}

/** Officers for nameless enemies of a level: ten of each quality, before the famous generals. */
function officersOf(level: number): GeneralRow[] {
  const quality = level < 100 ? 1 : level < 200 ? 3 : 5;
  return enemies.filter(({ qualityType }) => qualityType === quality).slice(0, 10);
}

function unitOf(general: GeneralInfo, pos: number): Unit {
  return {
    pos,
    generalId: general.id,
    skillId: skillOf(general),
    flag: 0,
    level: general.level,
    collectionId: general.general_skin_id,
    name: general.name,
    soldierId: fightersOf(general),
    skillLevel: general.skill_level,
    maxSoldierNum: general.max_soldiers,
    curSoldierNum: soldiersOf(general),
    leader: general.leader,
    attack: general.attack,
    mental: general.mental,
  };
}
