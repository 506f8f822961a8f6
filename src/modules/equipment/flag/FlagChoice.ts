/*
 * Shows the flag that a compose row yields, with picture, name in the colour of its quality, and
 * effect. The row is kept in `row`, where the view reads it back after a tap, and the view decides
 * which choice is marked.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite, withCommas } from '@/engine';
import type { BattleFlagComposeRow } from '@/static_data/BattleFlagComposeJson';
import { largePicture } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';

/** A flag that can be composed. */
export class FlagChoice extends UIItem {
  private _icon = ref(Sprite, 'icon');
  private _name = ref(Label, 'name');
  private _effect = ref(Label, 'effect');
  private _selected = ref(Node, 'selected');

  row: BattleFlagComposeRow | null = null;

  show(row: BattleFlagComposeRow | undefined, isSelected: boolean): void {
    this.row = row ?? null;
    const flag = row && StaticData.instance.equipment.getItemById(row.itemId);
    // Hides the choice both when the page has no row for it and when the row's item is unknown. In
    // the second case `row` is still set.
    this.node.active = Boolean(flag);
    this._selected.active = isSelected;
    if (flag) {
      const effect = StaticData.instance.types.getEffectTypeName(flag.effectType);
      showAsyncImage(this._icon, largePicture(flag.icon));
      this._name.text = flag.name;
      this._name.node.color = QUALITY_INK[flag.qualityType];
      this._effect.text = `${effect} +${withCommas(flag.effectValue)}`;
    }
  }
}
