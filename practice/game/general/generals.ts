import { CommonConfig } from '@/core/config/CommonConfig';
import { GeneralUpdateEnum } from '@/core/enum/GeneralEnum';
import { EFFECT_TYPE, MAX_LIMIT, SOLDIER_LEVEL } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { experienceForLevel } from '@/rules/battleExperience';
import { highestEver, levelAfterRebirths, rebirthsForLevel } from '@/rules/rebirth';
import { ArmiesLevelJson } from '@/static_data/ArmiesLevelJson';
import { GeneralJson, type GeneralRow } from '@/static_data/GeneralJson';
import { SeniorArmiesLevelJson } from '@/static_data/SeniorArmiesLevelJson';
import { SoldierJson } from '@/static_data/SoldierJson';
import type { PracticeLink } from '../../link/PracticeLink';
import { rowsOf } from '../../tables';
import type { Player } from '../Player';
import { table, typeValue } from '../table';
import { bondsOf } from './bonds';
import { wornLook } from './looks';

interface OccupationRow {
  soldierId1: number;
  soldierId2: number;
  soldierNumIncrease: number;
}

/** Names of the attributes in the tables. */
type Base = 'leader' | 'strength' | 'intellect';

/** Innate values of a general: his row's, or those that a child has learnt. */
export type Nature = Pick<GeneralRow, Base | `${Base}Increase` | 'soldierNum' | 'occupationType'>;
type WithNature = GeneralInfo & { nature?: Nature };

const generals = table(GeneralJson);
const soldiers = Object.values(table(SoldierJson).json);
const occupations = rowsOf<OccupationRow>('Types', 'Occupation.0.Type');
const { json: armyLevels } = table(ArmiesLevelJson);
const { itemsJson: seniorLevels } = table(SeniorArmiesLevelJson);
/** Highest army level. */
const LAST_ARMY_LEVEL = Math.max(...Object.keys(armyLevels).map(Number));

/** Largest number of values in one update, whose count is a byte. */
const MOST_VALUES = 120;

/** Levels of a veteran account's general for each level of his soldiers. */
const LEVELS_FOR_SOLDIERS = 60;

/** First type in the table for generals who are the player's children. */
const FIRST_CHILD_TYPE = 6;

export const isGeneral = (id: number): boolean => generals.getItemById(id) !== null;

export const nameOfGeneral = (id: number): string => generals.json[id]?.name ?? '';

/** Price of recruiting a general in merit. */
export const priceOfGeneral = (id: number): number => generals.json[id]?.cost ?? 0;

/** New general of a level, with the soldiers of his occupation. */
export function makeGeneral(id: number, level: number): GeneralInfo {
  const row = generals.json[id];
  const { soldierId1, soldierId2 } = occupations[row.occupationType];
  const general = Object.assign(new GeneralInfo(), {
    id,
    level,
    soldier_id_1: soldierId1,
    soldier_id_2: soldierId2,
    battle_soldier_id: soldierId1,
    next_reincarnation_level: levelAfterRebirths(0),
    skill_id: row.skillId,
    skill_level: 1,
    name: row.name,
    quality_type: row.qualityType,
  });
  strengthen(general);
  general.current_soldiers = general.max_soldiers;
  return general;
}

/** General of a veteran account, with the rebirths and the army level that fit his level. */
export function makeVeteran(id: number, level: number): GeneralInfo {
  const general = makeGeneral(id, level);
  general.reincarnation_times = rebirthsForLevel(level);
  general.next_reincarnation_level = levelAfterRebirths(general.reincarnation_times);
  general.countrol_level = Math.min(Math.floor(level / 2), LAST_ARMY_LEVEL);
  general.skill_level = 1 + Math.floor(level / 20);
  const soldierLevel = Math.min(Math.floor(level / LEVELS_FOR_SOLDIERS), SOLDIER_LEVEL.LVL_MAX);
  general.soldier_id_1 = soldierAt(soldierLevel, general.soldier_id_1);
  general.soldier_id_2 = soldierAt(soldierLevel, general.soldier_id_2);
  general.battle_soldier_id = general.soldier_id_1;
  strengthen(general);
  general.current_soldiers = general.max_soldiers;
  return general;
}

/** Soldiers of the same kind at another level. */
export function soldierAt(level: number, id: number): number {
  const arm = soldiers.find(({ ident }) => ident === id)?.type;
  const found = soldiers.find((row) => row.type === arm && row.level === level && !row.isSkin);
  return found?.ident ?? id;
}

/** Whether a lord's generals still get free soldiers. */
export const isBeginner = (lordLevel: number): boolean =>
  lordLevel < CommonConfig.SOLDIER_LIMIT_LEVEL;

/**
 * Updates a general's attributes and soldier limit after a change of level. Up to a beginner's
 * level he also gets the soldiers.
 */
export function strengthen(general: WithNature, lordLevel = Number.POSITIVE_INFINITY): void {
  const row = general.nature ?? generals.json[general.id];
  const { soldierNumIncrease } = occupations[row.occupationType];
  const { countrol_level: armyLevel, tavern_add_soldier_num: fromTavern } = general;
  const level = trainedLevel(general);
  const senior = seniorLevels.get(armyLevel)?.Effect;
  const look = wornLook(general);
  const grown = (base: Base, type: EFFECT_TYPE) => {
    const increase = row[`${base}Increase`] + (look?.[`${base}Increase`] ?? 0);
    return (
      Math.floor(row[base] + (look?.[base] ?? 0) + level * increase) + (senior?.get(type) ?? 0)
    );
  };
  general.leader = grown('leader', EFFECT_TYPE.LEADER);
  general.attack = grown('strength', EFFECT_TYPE.ATTACK);
  general.mental = grown('intellect', EFFECT_TYPE.MENTAL);
  const troop = armyLevels[Math.min(armyLevel, LAST_ARMY_LEVEL)].troop;
  general.max_soldiers = row.soldierNum + level * soldierNumIncrease + troop + fromTavern;
  if (isBeginner(lordLevel)) general.current_soldiers = general.max_soldiers;
}

/**
 * Total number of levels. A rebirth starts at level 1 again without any loss, and counts as one
 * more level.
 */
function trainedLevel({ level, reincarnation_times: rebirths }: GeneralInfo): number {
  return highestEver(level, rebirths) + rebirths;
}

/** Adds experience, up to the limits of the general's rebirths and his lord's level. */
export function learn(lordLevel: number, general: GeneralInfo, experience: number): void {
  const rate = typeValue('MaxLimit', MAX_LIMIT.GENERAL_UP_EXP_RATE);
  const highest = Math.min(lordLevel, levelAfterRebirths(general.reincarnation_times));
  general.current_exp += experience;
  while (general.current_exp >= experienceForLevel(general.level, rate)) {
    if (general.level >= highest) {
      general.current_exp = experienceForLevel(general.level, rate);
      break;
    }
    general.current_exp -= experienceForLevel(general.level, rate);
    general.level++;
  }
  strengthen(general, lordLevel);
}

/** Sends changed generals, with the bonds that depend on them. */
export function tellGenerals(send: PracticeLink['send'], ...changed: GeneralInfo[]): void {
  const Field = GeneralUpdateEnum;
  const values = changed.flatMap((general) => {
    const fields: [Field: GeneralUpdateEnum, value: number][] = [
      [Field.EXP, general.current_exp],
      [Field.LEVEL, general.level],
      [Field.LEADER, general.leader],
      [Field.ATTACK, general.attack],
      [Field.MENTALITY, general.mental],
      [Field.MAX_SOLDIER_NUM, general.max_soldiers],
      [Field.CURRENT_SOLDIER_NUM, general.current_soldiers],
    ];
    return fields.map(([type, value]) => ({ general_id: general.id, type, value }));
  });
  for (let from = 0; from < values.length; from += MOST_VALUES) {
    send(Protocol.S_2_C_UPDATE_GENARALINFO, { values: values.slice(from, from + MOST_VALUES) });
  }
  for (const general of changed) {
    const items = bondsOf(general);
    if (items.length > 0) {
      send(Protocol.S_2_C_SWORN_CONDITION_INFO, { general_id: general.id, items });
    }
  }
}

/** Whether a general serves the player, also on the appointment stage, where he can have another id. */
export const isServing = ({ generals, seated }: Player, id: number): boolean =>
  generals.some((general) => general.id === id) || [...seated.values()].includes(id);

/** Whether a general serves the player or can be recruited. */
export const isMet = (player: Player, id: number): boolean =>
  isServing(player, id) || player.recruits.has(id);

/** Removes a general. His successor gets the items, soldiers, places and ties. */
export function removeGeneral(
  { generals, items, formations, troops, children, bonds }: Player,
  id: number,
  heir = 0,
): void {
  const place = generals.findIndex((general) => general.id === id);
  if (place >= 0) generals.splice(place, 1);
  for (const item of items) {
    if (item.generalId === id) item.generalId = heir;
  }
  const led = troops.get(id);
  if (led && heir) troops.set(heir, led);
  for (const child of children) {
    if (heir && child.teacherId === id) child.teacherId = heir;
  }
  for (const bond of bonds) {
    if (bond.generalId === id) bond.generalId = heir;
  }
  for (const { generals: members } of formations.values()) {
    for (const [at, member] of members) {
      if (member !== id) continue;
      if (heir) members.set(at, heir);
      else members.delete(at);
    }
  }
}

/** Ids of different heroes' generals, the best first, some of each quality. */
export function chooseGenerals(ofEachQuality: number): number[] {
  const people = new Set<string>();
  const counts = new Map<number, number>();
  const rows = Object.values(generals.json).filter(({ type }) => type < FIRST_CHILD_TYPE);
  return rows
    .sort((one, other) => other.qualityType - one.qualityType)
    .filter(({ name, qualityType }) => {
      const count = counts.get(qualityType) ?? 0;
      if (people.has(name) || count >= ofEachQuality) return false;
      people.add(name);
      counts.set(qualityType, count + 1);
      return true;
    })
    .map(({ ident }) => ident);
}
