/*
 * Compares the selected piece with what it would become. The result does not exist yet, so its
 * values are worked out from a sample of its kind, carried up to the level of the present piece.
 * The whole panel hides when the casting has no result.
 */
import { Account } from '@/cache/account/Account';
import { EquipmentData } from '@/cache/equipment/EquipmentData';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite, withCommas } from '@/engine';
import type { ItemCastData } from '@/static_data/ItemCastData';
import { largePicture } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { levelText } from '@/utils/levelText';
import { showName } from '../com/names';
import { increaseOf } from '../com/smithing';

/** Result of a cast, with its improvements over the selected piece. */
export class CastTarget extends UIItem {
  private _icon = ref(Sprite, 'icon');
  private _name = ref(Label, 'lbName');
  private _level = ref(Label, 'level/value');
  private _effectName = ref(Label, 'effect/title');
  private _effectNow = ref(Label, 'effect/now');
  private _effectNext = ref(Label, 'effect/next');
  private _soldiers = ref(Node, 'soldiers');
  private _soldierNow = ref(Label, 'soldiers/now');
  private _soldierNext = ref(Label, 'soldiers/next');

  show(item: EquipmentData, { toItemId, levelLimit }: ItemCastData): void {
    this.node.active = toItemId > 0;
    if (toItemId <= 0) {
      return;
    }
    const next = EquipmentData.ofKind(toItemId);
    showAsyncImage(this._icon, largePicture(next.icon));
    showName(this._name, next);
    this._level.text = levelText(levelLimit);
    // A role exactly at the required level already meets it.
    this._level.node.color = levelLimit > Account.get().role.level ? INK.loss : INK.gain;

    // Gains count from level 1, so a piece at level 11 has 10 steps. A base effect of 50 with 4 a
    // level then gives 90, and 3 soldiers a level give 30.
    const steps = item.level - 1;
    const row = StaticData.instance.equipment.getItemById(toItemId);
    const soldiers = (row?.SubEffect?.[0]?.increase ?? 0) * steps;
    this._effectName.text = item.effectName;
    this._effectNow.text = write(item.effectCurVal);
    this._effectNext.text = write(next.effectJsonVal + increaseOf(next) * steps);
    // The soldiers' row depends on the result alone: it hides when the new kind adds none or the
    // piece is at level 1.
    this._soldiers.active = soldiers > 0;
    this._soldierNow.text = write(item.epSoldierNum);
    this._soldierNext.text = write(soldiers);
  }
}

/**
 * Fractions are rounded up, so 12.1 is written as 13.
 */
const write = (value: number): string => withCommas(Math.ceil(value));
