/*
 * Shows the card of the flag handed to `init`, which must run before `start`, and lets its picture
 * shine.
 */
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { shine } from '@/core/common/shine';
import { UIView } from '@/core/common/UIView';
import { Node, ref } from '@/engine';
import { FlagInfo } from './FlagInfo';

const LINE = 36;

/** Card of a battle flag, such as a new one. */
export class GeneralFlagInfoUI extends UIView {
  private _info = ref(FlagInfo, 'panel/container');

  private _lines = ref(Node, 'panel/lines');

  private _flag: EquipmentData | null = null;

  override init(flag: EquipmentData): void {
    this._flag = flag;
  }

  override start(): void {
    super.start();
    this._info.show(this._flag);
    // Needs the texts that `show` has just written. Two empty extras make the node 2 * 36 = 72
    // lower.
    this._lines.height -= LINE * this._info.emptyLines;
    const icon = this._info.node.find('icon');
    if (icon) {
      shine(icon);
    }
  }
}
