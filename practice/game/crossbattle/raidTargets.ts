import { RaidBattle } from '@/core/enum/CrossBattleEnum';
import type { InstanceMapFile } from '@/static_data/InstanceMap';
import type { RaidMap } from '@/static_data/RaidMap';
import type { RewardRow } from '@/static_data/RewardRow';
import type { Army } from '../../battle/Army';
import { armyOfTroop } from '../../battle/armies';
import { readTable } from '../../tables';

/** Target on the map of a raid. */
export interface RaidTarget {
  readonly ident: number;
  readonly army: Army;
  /** Spoils for each member. */
  readonly spoils: readonly RewardRow[];
  /** Possible flags for one of the members. */
  readonly flags: readonly number[];
}

const FILES = { [RaidBattle.SHAN_YUE]: 'shanyueshili', [RaidBattle.NAN_MAN]: 'shanyue2' };

const maps = new Map(
  Object.entries(FILES).map(([battle, file]) => [Number(battle), readTargets(file)]),
);

/** Targets of a raid by index. */
export const targetsOf = (battle: number): readonly RaidTarget[] => maps.get(battle) ?? [];

/** Reads the map that the client shows, and the enemies' strength from a second file. */
function readTargets(file: string): RaidTarget[] {
  const { Object: seen } = readTable(file).json as RaidMap;
  const { Object: objects, Troop } = readTable(`instance/${file}`).json as InstanceMapFile;
  return Object.values(seen).map(({ ident, troops, Reward }) => ({
    ident,
    army: armyOfTroop(Troop[troops]),
    spoils: objects[ident].Reward ?? [],
    flags: Reward.map(({ value }) => value),
  }));
}
