import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { GeneralJson } from '@/static_data/GeneralJson';
import { rowsOf } from '../tables';
import { table } from './table';

interface OccupationRow {
  soldierId1: number;
  soldierId2: number;
  soldierNumIncrease: number;
}

const generals = table(GeneralJson);
const occupations = rowsOf<OccupationRow>('Types', 'Occupation.0.Type');

/** Rows of children that have become generals begin here. */
const FIRST_CHILD_TYPE = 6;

/** The merit that it takes to recruit a general. */
export const priceOfGeneral = (id: number): number => generals.json[id]?.cost ?? 0;

/** A general of some level, with the soldiers of his occupation. */
export function makeGeneral(id: number, level: number): GeneralInfo {
  const row = generals.json[id];
  const { soldierId1, soldierId2, soldierNumIncrease } = occupations[row.occupationType];
  const soldiers = row.soldierNum + level * soldierNumIncrease;
  return Object.assign(new GeneralInfo(), {
    id,
    level,
    leader: Math.floor(row.leader + level * row.leaderIncrease),
    attack: Math.floor(row.strength + level * row.strengthIncrease),
    mental: Math.floor(row.intellect + level * row.intellectIncrease),
    current_soldiers: soldiers,
    max_soldiers: soldiers,
    soldier_id_1: soldierId1,
    soldier_id_2: soldierId2,
    battle_soldier_id: soldierId1,
    next_reincarnation_level: level + 1,
    skill_id: row.skillId,
    skill_level: 1,
    name: row.name,
    quality_type: row.qualityType,
  });
}

/** Ids of different generals, the best ones first: some of each quality. */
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
