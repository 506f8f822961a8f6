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

/** What a general's soldiers have been given, whoever of them he leads. */
export class Troops {
  readonly skins = new Set<number>();
  readonly wornSkins = new Set<number>();
  /** What soldiers of the top level have become by reinforcement. */
  readonly reinforced = new Map<number, number>();

  /** How soldiers appear when he leads them: as far as he has reinforced them, and in the skin that they wear. */
  formOf(id: number): number {
    const form = this.reinforced.get(id) ?? id;
    return this._skinOf(form) ?? form;
  }

  /** Whom these soldiers were before he reinforced them; nobody if he has not come so far, or is beyond them. */
  originOf(id: number): number | undefined {
    const [origin] = [...this.reinforced].find(([, now]) => now === id) ?? [];
    const isFresh = soldierOf(id)?.level === SOLDIER_LEVEL.LVL_MAX && !this.reinforced.has(id);
    return origin ?? (isFresh ? id : undefined);
  }

  /** A skin takes the place of another one of the same soldiers, whose id this gives; 0 when there was none. */
  wear(skin: number): number {
    const before = this.undress(plainOf(skin));
    this.wornSkins.add(skin);
    return before;
  }

  /** Gives the id of the skin that these soldiers wore, 0 for none. */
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

/** Whom a general leads into battle: the elite force that he commands, or else his own soldiers. */
export const fightersOf = ({ military_id, battle_soldier_id }: GeneralInfo): number =>
  eliteForces.getItemById(military_id)?.connectSoldier ?? battle_soldier_id;

/** The soldiers below a skin, or those that wear none. */
export const plainOf = (id: number): number => soldierOf(id)?.connectSoldier || id;

export const allSkins: readonly number[] = [...soldiers.soldierSkins.keys()];
export const isSkin = (id: number): boolean => soldiers.soldierSkins.has(id);

/** The skins that a reset can bring to soldiers. */
export function skinsFor(id: number): number[] {
  return [...soldiers.soldierSkins.values()]
    .filter(({ isSkin: kind, connectSoldier }) => {
      return kind === SoldierType.SOLDIER_SKIN && connectSoldier === id;
    })
    .map(({ ident }) => ident);
}

/** Soldiers of a level that generals can lead, one of each arm. */
export function armsAt(level: number): SoldierRow[] {
  const plain = Object.values(soldiers.json).filter(({ isSkin: kind }) => !kind);
  const risen = new Set(
    plain.filter((row) => row.level === SOLDIER_LEVEL.LVL_MAX).map(({ type }) => type),
  );
  return plain.filter((row) => row.level === level && risen.has(row.type));
}
