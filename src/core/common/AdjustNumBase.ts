import { EditBox, type Label, type RichText, ref } from '@/engine';
import { View } from './View';

/** Receives the number that was chosen. */
export type OnNumber = (value: number) => void;
/** Text about the number in the field. */
export type TipOfNumber = (value: number) => string | number;

/** Receives the open picker, to set other bounds or another step. */
export type OnPicker<Picker> = (picker: Picker) => void;

/** A pop-up in which the player chooses a number between two bounds. */
export abstract class AdjustNumBase extends View {
  _editNum = ref(EditBox, 'bg/stepper/num_editbox');
  abstract _tip: Label | RichText;

  protected _value = 0;
  private _min = 0;
  private _max = 0;
  private _step = 1;
  private _backFun: OnNumber | null = null;
  private _tipFun: TipOfNumber | null = null;

  override onLoad(): void {
    super.onLoad();
    this._editNum.node.on('editing-ended', this._refresh, this);
  }

  /** Lower limit, which never exceeds the upper one. */
  set min(min: number) {
    this._min = Math.min(this._max, min);
    this._choose(this._value);
  }

  /** Upper limit, which never falls below the lower one. */
  set max(max: number) {
    this._max = Math.max(this._min, max);
    this._choose(this._value);
  }

  set step(step: number) {
    this._step = step;
  }

  onAdd(): void {
    this._choose(this._value + this._step);
  }

  onReduce(): void {
    this._choose(this._value - this._step);
  }

  onMin(): void {
    this._choose(this._min);
  }

  onMax(): void {
    this._choose(this._max);
  }

  /**
   * Reads the field while it is edited; an empty or small value counts as the minimum but stays as
   * typed.
   */
  onTextChange(): void {
    const { text, isFocused } = this._editNum;
    const typed = Number.parseInt(text, 10) || 0;
    this._value = this._clamp(typed);
    if (isFocused && (text === '' || typed < this._min)) {
      this._describe();
    } else {
      this._refresh();
    }
  }

  confirm(): void {
    this._backFun?.(this._value);
    this.disposeSelf();
  }

  cancel(): void {
    this.disposeSelf();
  }

  /** Begins at the most. */
  protected _setUp(max: number, backFun?: OnNumber | null, tipFun?: TipOfNumber | null): void {
    this._max = max;
    this._value = max;
    this._backFun = backFun ?? null;
    this._tipFun = tipFun ?? null;
    this._refresh();
  }

  private _refresh(): void {
    this._editNum.text = this._value;
    this._describe();
  }

  /** Updates the text about the number. */
  protected _describe(): void {
    if (this._tipFun) {
      this._tip.text = this._tipFun(this._value);
    }
  }

  protected _choose(value: number): void {
    this._value = this._clamp(value);
    this._refresh();
  }

  private _clamp(value: number): number {
    return Math.max(this._min, Math.min(this._max, value));
  }
}
