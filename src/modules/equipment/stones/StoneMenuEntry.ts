/*
 * Shows a stone by its name, in the ink of its quality, and gives the node that same name.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';
import type { AttrStoneRow } from '@/static_data/AttrStoneData';
import { QUALITY_INK } from '@/theme';

/** A stone that can be chosen. */
export class StoneMenuEntry extends UIItem {
  private _name = ref(Label, 'name');

  show({ name, qualityType }: AttrStoneRow): void {
    this.node.name = name;
    this._name.text = name;
    this._name.node.color = QUALITY_INK[qualityType];
  }
}
