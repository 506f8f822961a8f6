/*
 * Shows one affair as a selectable row with picture, name, value, selection mark and seal. The
 * owner calls initData first to bind the data and the tap callback; setValue, onSel and setDouble
 * then each change their own part without touching the others.
 */
import { countTo } from '@/core/common/countTo';
import { UIView } from '@/core/common/UIView';
import { Label, Node, ref, Sprite, withCommas } from '@/engine';
import type { AffairRow } from '@/static_data/AffairsJson';
import { picturePath } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';

const DOUBLED = 0xff5a42;
const PLAIN = 0xffffe6;

/** An affair of the nation with its progress. */
export class NationPolicyAffairsItem extends UIView {
  private _name = ref(Label);
  private _icon = ref(Sprite);
  private _value = ref(Label);
  private _selSpr = ref(Node);
  private _seal = ref(Node);

  private _row: AffairRow | null = null;
  private _choose: (() => void) | null = null;

  get ident(): number {
    // Gives 0 until initData has bound a row.
    return this._row?.ident ?? 0;
  }

  initData(row: AffairRow, position: number, choose: (position: number) => void): void {
    this._row = row;
    // Binds the position now, so that a tap needs no argument.
    this._choose = () => choose(position);
    this._name.text = row.name;
    showAsyncImage(this._icon, picturePath(row.icon));
  }

  onTap(): void {
    this._choose?.();
  }

  setValue(value: number): void {
    // Cuts towards zero before counting: 12.7 becomes 12, and -10.5 becomes -10.
    countTo(this._value, Math.trunc(value), withCommas);
  }

  onSel(isSelected: boolean): void {
    this._selSpr.active = isSelected;
  }

  /** Marks the affair whose gifts count twice. */
  setDouble(isDoubled: boolean): void {
    this._name.node.color = isDoubled ? DOUBLED : PLAIN;
    this._seal.active = isDoubled;
  }
}
