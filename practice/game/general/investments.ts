/*
 * Adds up what has been put into a general, and later erases it. `investmentIn` gathers the parts
 * from his record and from the player's maps into one structure, while `returnTables` gives the
 * rules the lookups to price them. `forgetInvestment` deletes those maps' entries, so it has to
 * run after the sum is taken.
 */
import { SOLDIER_LEVEL } from '@/core/enum/TypeEnum';
import {
  type GeneralInfo,
  Protocol_S2C_GeneralEpiphanyInfo,
} from '@/network/protocol/ProtocolGeneral';
import type { Investment, ReturnTables } from '@/rules/generalReturns';
import { INSIGHT_FOODS } from '@/rules/insight';
import { ArmiesLevelJson } from '@/static_data/ArmiesLevelJson';
import { ExclusiveWeaponStructJson } from '@/static_data/ExclusiveWeaponStructJson';
import { GeneralJson } from '@/static_data/GeneralJson';
import type { ReinforcedRow } from '@/static_data/ReinforcedSoldierJson';
import { SeniorArmiesLevelJson } from '@/static_data/SeniorArmiesLevelJson';
import { SkillUpgradeCostJson } from '@/static_data/SkillUpgradeCostJson';
import { SkillUpgradeJson } from '@/static_data/SkillUpgradeJson';
import { SoldierJson } from '@/static_data/SoldierJson';
import { rowsOf } from '../../tables';
import { weaponOf } from '../equipment/weapons';
import type { Player } from '../Player';
import { table, typeValue } from '../table';
import { skillOf } from './looks';
import { soldierOf } from './troops';

const steps = Object.values(rowsOf<ReinforcedRow>('ReinforcedSoldier', 'Reinforced'));
/**
 * Runs a table's own `init` and hands back the same table, so that it can be prepared in place
 * below.
 */
const ready = <Table extends { init(): void }>(rows: Table): Table => {
  rows.init();
  return rows;
};

/**
 * Fits the practice tables to the interface that the return rules expect; where no table has the
 * right methods, small objects stand in for it.
 */
export const returnTables: ReturnTables = {
  general: table(GeneralJson),
  skillUpgrade: ready(table(SkillUpgradeJson)),
  skillUpgradeCost: ready(table(SkillUpgradeCostJson)),
  soldier: table(SoldierJson),
  reinforceSoldier: {
    // Looks backwards through the steps, from the reinforced soldier to the one he was made from.
    // 0 means that no step leads to this soldier.
    getPreSoldierId: (id) => steps.find(({ toId }) => toId === id)?.oriId ?? 0,
    getReinforcedByOriId: (id) => steps.find(({ oriId }) => oriId === id),
  },
  armiesLevel: ready(table(ArmiesLevelJson)),
  seniorArmiesLevel: table(SeniorArmiesLevelJson),
  exclusiveWeapon: { getWeaponByGid: (id) => weaponOf(id) },
  exclusiveWeaponStruct: table(ExclusiveWeaponStructJson),
  types: { getMaxLimitById: (limit) => ({ value: typeValue('MaxLimit', limit) }) },
};

/** Total costs of a general so far. */
export function investmentIn(player: Player, general: GeneralInfo): Investment {
  const { soldier_id_1, soldier_id_2, countrol_level: lvl } = general;
  const eaten = player.meals.get(general.id);
  const insight = new Protocol_S2C_GeneralEpiphanyInfo();
  // Foods he has never eaten count as 0, also when he has no meals at all.
  for (const { name, style } of INSIGHT_FOODS) insight[`${name}_exp`] = eaten?.get(style) ?? 0;
  // The first kind of soldier speaks for both; an unknown one counts as level 0.
  const level = soldierOf(soldier_id_1)?.level ?? 0;
  // The record is copied, so that the skill of a worn skin can replace his own in the sum without
  // changing the general himself.
  return {
    general: { ...general, skill_id: skillOf(general) },
    soldiers: {
      transfer_times: Math.min(level, SOLDIER_LEVEL.LVL_MAX),
      soldier_id: [soldier_id_1, soldier_id_2],
    },
    insight,
    feast: { lvl, current_exp: player.feasted.get(general) ?? 0 },
    weapon: player.weapons.get(general.id),
  };
}

/** Removes the data of a general that are stored outside his record. */
export function forgetInvestment(player: Player, general: GeneralInfo): void {
  const { meals, troops, weapons, feasted } = player;
  // These three maps are keyed by id, so the record must still carry the id under which they were
  // filled.
  for (const kept of [meals, troops, weapons]) kept.delete(general.id);
  // Feasts are keyed by the object, and a copy of the general would not match.
  feasted.delete(general);
}
