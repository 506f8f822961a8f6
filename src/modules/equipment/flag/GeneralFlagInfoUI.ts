import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { shine } from '@/core/common/shine';
import { UIView } from '@/core/common/UIView';
import { ref } from '@/engine';
import { FlagInfo } from './FlagInfo';

/** One battle flag, such as one that has just been made. */
export class GeneralFlagInfoUI extends UIView {
  private _info = ref(FlagInfo, 'container');

  private _flag: EquipmentData | null = null;

  override init(flag: EquipmentData): void {
    this._flag = flag;
  }

  override start(): void {
    super.start();
    this._info.show(this._flag);
    const icon = this._info.node.find('icon');
    if (icon) {
      shine(icon);
    }
  }
}
