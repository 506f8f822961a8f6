import type { Asset, AssetType, OnLoaded, OnProgress } from '@/engine';
import type { HorseData } from './HorseData';
import type { MenuItemRow } from './MenuItemData';
import type { StaticData } from './StaticData';

/** The player, as far as tables and records depend on him. */
export interface TablePlayer {
  readonly level: number;
  readonly countryId: number;
  readonly mainCity: { getBuildLevelById(building: number): number };
  readonly child: { getChildDataByGeneralId(general: number): TableChild | undefined };
  readonly stable: {
    getHorseById(horse: number): HorseData | undefined;
    getHorseJsonById(horse: number): HorseData | undefined;
    getHorseByBloodId(blood: number): HorseData | undefined;
  };
  readonly general: {
    /** The force of each weapon that he carries in duels. */
    readonly soloForces: readonly number[];
    readonly fightForceAttrs: HorseShares | null;
  };
  /** A share of his fight power has become known. */
  setFightEffectItem(share: number): void;
  /** Whether what a module asks for besides its level is there. */
  hasReached(module: number, row: MenuItemRow): boolean;
}

/** A child of his who has become a general, with what each level adds. */
export interface TableChild {
  readonly name: string;
  readonly occId: number;
  readonly leaderInc: number;
  readonly strengthInc: number;
  readonly intellInc: number;
}

/** Bonuses of the player's horses for every general. */
interface HorseShares {
  readonly horseLeaderAttr: number;
  readonly horseAttackAttr: number;
  readonly horseMentalityAttr: number;
}

/** Loader and store of files. */
interface FileStore {
  loadAsset<T extends Asset>(
    path: string,
    type: AssetType<T>,
    onProgress: OnProgress | null,
    onComplete: OnLoaded<T>,
  ): void;
  preLoadAsset(path: string, type: AssetType): void;
}

interface HandedIn {
  /** All tables, for those that refer to others. */
  tables(): StaticData;
  player(): TablePlayer;
  /** The server's clock in seconds. */
  time(): number;
  files(): FileStore;
}

function missing(): never {
  throw new Error('A table asks for something that nobody has handed in');
}

/**
 * Data of the running game for tables and records. Its owners set it as soon as they are loaded, so
 * that no table depends on them.
 */
export const handedIn: HandedIn = {
  tables: missing,
  player: missing,
  time: missing,
  files: missing,
};
