import { UIItem } from '@/core/common/UIItem';
import { Label, Picture, ref, Toggle } from '@/engine';
import type { AttrStoneRow } from '@/static_data/AttrStoneData';
import { picturePath } from '@/static_data/picturePath';
import { INK, QUALITY_INK } from '@/theme';
import { inShort } from '@/utils/inShort';

/** A stone, and how many of it the player has. */
export interface StoneInfo {
  stone_id: number;
  stone_name: string;
  stone_num: number;
  /** The rate that it raises, 1 to 3. */
  tag: number;
}

/** A socket for the stone that raises a rate by its next point. */
export class StoneToggle extends UIItem {
  private _toggle = ref(Toggle, '');
  private _stone = ref(Picture, 'stone');
  private _name = ref(Label, 'name');
  private _num = ref(Label, 'num');

  private _info: StoneInfo | null = null;

  get info(): StoneInfo | null {
    return this._info;
  }

  get isChecked(): boolean {
    return this._toggle.isChecked;
  }

  /** Shows a socket; an empty one shows its purpose. */
  show(tag: number, caption: string, stone: AttrStoneRow | undefined, count: number): void {
    this._info = {
      stone_id: stone?.ident ?? 0,
      stone_name: stone?.name ?? caption,
      stone_num: count,
      tag,
    };
    this._stone.node.active = stone !== undefined;
    this._stone.path = picturePath(stone?.icon);
    this._name.text = this._info.stone_name;
    this._name.node.color = QUALITY_INK[stone?.qualityType ?? 0];
    this._num.text = `×${inShort(count)}`;
    this._num.node.color = count > 0 ? INK.gold : INK.loss;
    this._num.node.active = stone !== undefined;
  }
}
