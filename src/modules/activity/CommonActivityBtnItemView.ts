import type { ActivityDay } from '@/cache/activity/ActivityRecords';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, Picture, ref } from '@/engine';

const CHOSEN = 0xffffcc;
const RESTING = 0xae7875;
const FAINT = 170;

/** An activity in the list of the activity window. */
export class CommonActivityBtnItemView extends UIItem {
  private _selected = ref(Node, 'selected');
  private _resting = ref(Node, 'resting');
  private _name = ref(Label, 'name');
  private _sign = ref(Picture, 'sign');

  private _choose: () => void = () => {};

  override init({ activityName }: ActivityDay, sign: string, choose: () => void): void {
    this._name.text = activityName;
    this._sign.path = `ui/sign/${sign}`;
    this._choose = choose;
  }

  get selected(): boolean {
    return this._selected.active;
  }
  set selected(isSelected: boolean) {
    this._selected.active = isSelected;
    this._resting.active = !isSelected;
    this._name.node.color = isSelected ? CHOSEN : RESTING;
    this._sign.node.opacity = isSelected ? 255 : FAINT;
  }

  onChoose(): void {
    this._choose();
  }
}
