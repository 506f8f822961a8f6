import { RaidBattle } from '@/core/enum/CrossBattleEnum';
import type { InstanceMapFile } from '@/static_data/InstanceMap';
import type { RaidMap } from '@/static_data/RaidMap';
import type { RewardRow } from '@/static_data/RewardRow';
import type { Army } from '../../battle/Army';
import { armyOfTroop } from '../../battle/armies';
import { readTable } from '../../tables';

/** Something on the map of a raid that a team can attack. */
export interface RaidTarget {
  readonly ident: number;
  readonly army: Army;
  /** What each of the victors gets. */
  readonly spoils: readonly RewardRow[];
  /** The flags that may fall to one of them. */
  readonly flags: readonly number[];
}

const FILES = { [RaidBattle.SHAN_YUE]: 'shanyueshili', [RaidBattle.NAN_MAN]: 'shanyue2' };

const maps = new Map(
  Object.entries(FILES).map(([battle, file]) => [Number(battle), readTargets(file)]),
);

/** All of a raid, each at its index. */
export const targetsOf = (battle: number): readonly RaidTarget[] => maps.get(battle) ?? [];

/** The players see the one file; the other one tells how strong everybody is. */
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
