import { UIItem } from '@/core/common/UIItem';
import type { ATTACK_TYPE } from '@/core/enum/ItemEnum';
import { Label, Node, ref, Toggle, withCommas } from '@/engine';
import { INK } from '@/theme';

/** Content of a row. */
export interface AttrFact {
  title: string;
  value: string;
  color?: number;
  /** Offered change by rebuilding. */
  change?: number;
  /** A rate, which can be locked while the others are rebuilt. */
  rate?: ATTACK_TYPE;
  /** A tap leads to where the attribute can still be won. */
  canRefine?: boolean;
}

const GAIN = 0x00ff6c;
const LOSS = 0xff667c;
/** Room for the check box at the right end. */
const BOX = 54;
/** Room for the arrow at the right end, and for nothing. */
const ARROW = 32;
const EDGE = 10;

/** An attribute of an item, with a box that locks it. */
export class AttrRow extends UIItem {
  private _title = ref(Label, 'title');
  private _value = ref(Label, 'value');
  private _change = ref(Label, 'change');
  private _cb = ref(Toggle, 'cb');
  private _well = ref(Node, 'well');
  private _refine = ref(Node, 'refine');

  private _fact: AttrFact | null = null;

  get rate(): ATTACK_TYPE | undefined {
    return this._fact?.rate;
  }

  get canLock(): boolean {
    return this.node.active && this._cb.node.active;
  }

  get isLocked(): boolean {
    return this.canLock && this._cb.isChecked;
  }

  show(fact: AttrFact | undefined, canLock: boolean): void {
    this._fact = fact ?? null;
    this.node.active = fact !== undefined;
    if (!fact) {
      return;
    }
    const { title, value, color = INK.cream, change, rate, canRefine = false } = fact;
    this._title.text = title;
    this._value.text = value;
    this._value.node.color = color;
    this._change.text =
      change === undefined ? '' : `(${change < 0 ? '' : '+'}${withCommas(change)})`;
    this._change.node.color = change !== undefined && change < 0 ? LOSS : GAIN;
    this._cb.node.active = canLock && rate !== undefined;
    this._well.active = this._cb.node.active;
    this._refine.active = canRefine;
    this._place();
  }

  unlock(): void {
    this._cb.setSilently(false);
  }

  /** Places the parts from the right: box or arrow, change, value. */
  private _place(): void {
    const mark = this._refine.active ? ARROW : EDGE;
    const end = this.node.width / 2 - (this._cb.node.active ? BOX : mark);
    this._change.node.x = end;
    const { width } = this._change.node;
    this._value.node.x = end - (this._change.text ? width + 4 : 0);
  }
}
