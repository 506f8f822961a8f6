/*
 * Shows one wish of the selection as a lantern, raised and framed while it is selected. The
 * setters may be called before the node has started: they store the value, and drawing waits until
 * start has run, which then draws both the selection and the reward. Later changes are drawn at
 * once.
 */
import { fillCell } from '@/core/common/fillCell';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite } from '@/engine';
import { KitSprite } from '@/theme';
import { targetInfo } from './targetInfo';

/** Height by which the selected lantern is raised, and the opacity of the others. */
const LIFT = 22;
const FAINT = 205;

/** A lantern with something that one can wish for. */
export class LaternSelectItem extends UIItem {
  index = 0;

  private _lamp = ref(Node);
  private _paper = ref(Node, 'lamp/paper');
  private _border = ref(Node, 'lamp/border');
  private _quality = ref(KitSprite, 'lamp/quality');
  private _icon = ref(Sprite, 'lamp/item_icon');
  private _name = ref(Label, 'lamp/item_name');
  private _count = ref(Label, 'lamp/item_count');

  private _isSelect = false;
  private _rewardAry: readonly number[] = [];
  private _isStart = false;

  get isSelect(): boolean {
    return this._isSelect;
  }
  set isSelect(isSelect: boolean) {
    this._isSelect = isSelect;
    this._showSelection();
  }

  get rewardAry(): readonly number[] {
    return this._rewardAry;
  }
  set rewardAry(reward: readonly number[]) {
    this._rewardAry = reward;
    this._showReward();
  }

  override start(): void {
    this._isStart = true;
    this._showSelection();
    this._showReward();
  }

  private _showSelection(): void {
    // Before start the value is merely kept; start calls this method again.
    if (this._isStart) {
      this._border.active = this._isSelect;
      // The selected lantern loses its paper entirely, while the others keep it slightly faded, at
      // 205 of 255.
      this._paper.opacity = this._isSelect ? 0 : FAINT;
      this._lamp.y = this._isSelect ? LIFT : 0;
    }
  }

  private _showReward(): void {
    // An empty reward, the initial value, leaves the cell as it is.
    if (this._isStart && this._rewardAry.length > 0) {
      const info = targetInfo(this._rewardAry);
      fillCell(this._quality, this._icon, this._count, info);
      this._name.text = info.name;
    }
  }
}
