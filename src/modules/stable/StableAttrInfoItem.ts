import { UIView } from '@/core/common/UIView';
import { Label, ref } from '@/engine';

/** Bonus of all horses together for one attribute. */
export class StableAttrInfoItem extends UIView {
  private _name = ref(Label, 'name');
  private _val = ref(Label, 'val');

  initData(name: string, value: string | number): void {
    this._name.text = name;
    this._val.text = `+${value}`;
  }
}
