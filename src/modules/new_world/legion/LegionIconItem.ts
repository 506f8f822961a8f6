/*
 * Shows one emblem with separate marks for being in use and being selected. A tap only reports the
 * flag; the owner then sets the marks on its items.
 */
import { UIItem } from '@/core/common/UIItem';
import { Node, Picture, ref } from '@/engine';
import { legionIcon } from './legionIcon';

/** An emblem that a legion can choose. */
export class LegionIconItem extends UIItem {
  private _icon = ref(Picture, 'icon');
  private _inUse = ref(Node, 'sp_in_use');
  private _border = ref(Node, 'sp_border');

  private _flag = 0;
  callBack: ((flag: number) => void) | null = null;

  /**
   * Assigns through the setter, so the picture is set along with the number.
   */
  override init(flag: number, callBack: (flag: number) => void): void {
    this.flag = flag;
    this.callBack = callBack;
  }

  get flag(): number {
    return this._flag;
  }
  set flag(flag: number) {
    this._flag = flag;
    this._icon.path = legionIcon(flag);
  }

  /**
   * Independent of the selection: an emblem can carry both marks.
   */
  set inUse(inUse: boolean) {
    this._inUse.active = inUse;
  }

  set isSelect(isSelected: boolean) {
    this._border.active = isSelected;
  }

  onTap(): void {
    this.callBack?.(this._flag);
  }
}
