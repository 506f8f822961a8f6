/*
 * Keeps one looping effect per chest, found by the item's `dbId`, and hangs it on the cell that
 * shows this chest at the moment. `showOn` expects a cell whose data is already set, compares the
 * effect its item deserves with the one last placed there, and touches the nodes only if they
 * differ. Effects are made on first need and then reused until `destroy`.
 */
import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { VexaPath } from '@/config/VexaPath';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { WrapMode } from '@/engine';
import { isUpLevelBox } from './itemRules';
import type { StoreItemLogic } from './StoreItemLogic';

const EFFECT = `${VexaPath.EFFECT_UI}store/QT110`;
const FRAMES_PER_SECOND = 10;

/** The light round chests that the player has grown up to. It goes with its chest from cell to cell. */
export class LevelBoxEffects {
  private readonly _levelBoxEffect = new Map<number, SingleEffectNode>();
  /**
   * An entry can be outdated, since another cell may have taken the effect over in the meantime.
   * That is why `showOn` also compares the effect's parent with the cell.
   */
  private readonly _places = new WeakMap<StoreItemLogic, SingleEffectNode>();

  /** Lights a cell up if its item deserves it. */
  showOn(cell: StoreItemLogic): void {
    const item = cell.itemData;
    const effect = item && canOpen(item) ? this._effectOf(item) : undefined;
    const former = this._places.get(cell);
    if (effect === former && effect?.parent === cell.node) {
      return;
    }
    // Takes the old effect off only if it still hangs here. If it has moved on to another cell,
    // removing it would put that cell's light out.
    if (former?.parent === cell.node) {
      former.removeFromParent();
    }
    this._places.delete(cell);
    if (effect) {
      effect.removeFromParent();
      cell.node.addChild(effect);
      this._places.set(cell, effect);
    }
  }

  destroy(): void {
    for (const effect of this._levelBoxEffect.values()) {
      effect.destroy();
    }
    this._levelBoxEffect.clear();
  }

  private _effectOf({ dbId }: EquipmentData): SingleEffectNode {
    const known = this._levelBoxEffect.get(dbId);
    if (known) {
      return known;
    }
    const effect = new SingleEffectNode();
    effect.sample = FRAMES_PER_SECOND;
    effect.load(EFFECT, true, WrapMode.Loop, false);
    this._levelBoxEffect.set(dbId, effect);
    return effect;
  }
}

const canOpen = (item: EquipmentData): boolean =>
  isUpLevelBox(item) && item.needLvl <= Account.get().role.level;
