import { SoldierType } from '@/core/enum/ServerRetEnum';
import { SOLDIER_LEVEL } from '@/core/enum/TypeEnum';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { EliteForceJson } from '@/static_data/EliteForceJson';
import { SoldierJson, type SoldierRow } from '@/static_data/SoldierJson';
import type { Player } from '../Player';
import { table } from '../table';

const soldiers = table(SoldierJson);
soldiers.init();
const eliteForces = table(EliteForceJson);

/** Reinforcements and skins of a general's soldiers. */
export class Troops {
  readonly skins = new Set<number>();
  readonly wornSkins = new Set<number>();
  /** Reinforced form of each kind of top-level soldiers. */
  readonly reinforced = new Map<number, number>();

  /** Form in which the general uses soldiers: reinforced, and in their skin. */
  formOf(id: number): number {
    const form = this.reinforced.get(id) ?? id;
    return this._skinOf(form) ?? form;
  }

  /**
   * Original kind of reinforced soldiers; undefined if the general has not reached them, or has
   * gone further.
   */
  originOf(id: number): number | undefined {
    const [origin] = [...this.reinforced].find(([, now]) => now === id) ?? [];
    const isFresh = soldierOf(id)?.level === SOLDIER_LEVEL.LVL_MAX && !this.reinforced.has(id);
    return origin ?? (isFresh ? id : undefined);
  }

  /** Puts on a skin, and returns the former one's id, or 0. */
  wear(skin: number): number {
    const before = this.undress(plainOf(skin));
    this.wornSkins.add(skin);
    return before;
  }

  /** Takes off the soldiers' skin, and returns its id, or 0. */
  undress(id: number): number {
    const skin = this._skinOf(id) ?? 0;
    this.wornSkins.delete(skin);
    return skin;
  }

  private _skinOf(id: number): number | undefined {
    return [...this.wornSkins].find((skin) => plainOf(skin) === id);
  }
}

export function troopsOf({ troops }: Player, generalId: number): Troops {
  const known = troops.get(generalId) ?? new Troops();
  troops.set(generalId, known);
  return known;
}

export const soldierOf = (id: number): SoldierRow | null => soldiers.getSoldierById(id);

/** Fighters of a general: his elite force, or else his soldiers. */
export const fightersOf = ({ military_id, battle_soldier_id }: GeneralInfo): number =>
  eliteForces.getItemById(military_id)?.connectSoldier ?? battle_soldier_id;

/** Soldiers without their skin. */
export const plainOf = (id: number): number => soldierOf(id)?.connectSoldier || id;

export const allSkins: readonly number[] = [...soldiers.soldierSkins.keys()];
export const isSkin = (id: number): boolean => soldiers.soldierSkins.has(id);

/** Possible skins from a reset. */
export function skinsFor(id: number): number[] {
  return [...soldiers.soldierSkins.values()]
    .filter(({ isSkin: kind, connectSoldier }) => {
      return kind === SoldierType.SOLDIER_SKIN && connectSoldier === id;
    })
    .map(({ ident }) => ident);
}

/** Soldiers of a level, one of each kind. */
export function armsAt(level: number): SoldierRow[] {
  const plain = Object.values(soldiers.json).filter(({ isSkin: kind }) => !kind);
  const risen = new Set(
    plain.filter((row) => row.level === SOLDIER_LEVEL.LVL_MAX).map(({ type }) => type),
  );
  return plain.filter((row) => row.level === level && risen.has(row.type));
}
