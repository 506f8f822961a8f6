import { BaseStaticDataJson } from './BaseStaticDataJson';
import { handedIn } from './handedIn';
import type { MaterialRow } from './MaterialData';
import { toInt } from './toInt';

/** A material that a reinforcement consumes. */
export interface ReinforceItem {
  ident: number;
  num: number;
  material?: MaterialRow | null;
}

export interface ReinforcedRow {
  oriId: number;
  toId: number;
  Item: ReinforceItem[];
}

/** Reinforcements of soldiers: chains of single steps. */
export class ReinforcedSoldierJson extends BaseStaticDataJson<ReinforcedRow> {
  static readonly FILE_NAME = 'ReinforcedSoldier';
  protected readonly topKey = 'Reinforced';

  private readonly _reinforcedMap = new Map<number, number>();
  private readonly _reinforceAdverseMap = new Map<number, number>();
  private readonly _reinforcedSoldier = new Map<number, ReinforcedRow>();

  init(): void {
    for (const row of Object.values(this.json)) {
      this._reinforcedMap.set(toInt(row.oriId), toInt(row.toId));
      this._reinforceAdverseMap.set(toInt(row.toId), toInt(row.oriId));
      this._reinforcedSoldier.set(toInt(row.oriId), row);
    }
  }

  /** Soldiers and what they become. */
  get reinforceSoldierIds(): ReadonlyMap<number, number> {
    return this._reinforcedMap;
  }

  /** Materials of a step. */
  getReinforcedItems(fromId: number, toId: number): ReinforceItem[] | null {
    const step = this._reinforcedSoldier.get(fromId);
    if (!step || toInt(step.toId) !== toId) {
      return null;
    }
    for (const item of step.Item) {
      item.material = handedIn.tables().material.getItemById(item.ident);
    }
    return step.Item;
  }

  getReinforcedByOriId(soldierId: number): ReinforcedRow | undefined {
    return this._reinforcedSoldier.get(soldierId);
  }

  /** The next soldier of the chain, 0 at its end. */
  getToSoldierId(soldierId: number): number {
    return this._reinforcedMap.get(soldierId) ?? 0;
  }

  /** The soldier before, 0 at the start of the chain. */
  getPreSoldierId(soldierId: number): number {
    return this._reinforceAdverseMap.get(soldierId) ?? 0;
  }

  /** The whole chain through a soldier, earliest first. */
  getAllSoldierId(soldierId: number): number[] {
    const chain = [soldierId];
    for (let id = this.getToSoldierId(soldierId); id; id = this.getToSoldierId(id)) {
      chain.push(id);
    }
    for (let id = this.getPreSoldierId(soldierId); id; id = this.getPreSoldierId(id)) {
      chain.unshift(id);
    }
    return chain;
  }
}
