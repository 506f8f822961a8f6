import { parseColor } from './color';
import type { WomanRow } from './WomenJson';

/** A beauty, and how close she and the player are. */
export class ConfidantData {
  readonly id: number;
  readonly name: string;
  readonly nameColor: number;
  /** Her head, below "images/". */
  readonly filePath: string;
  /** A `CONFIDANT_ICON_TYPE`: her rank among the beauties. */
  readonly iconType: number;
  /** What she strengthens: an `EFFECT_TYPE` from 1 to 6. */
  readonly attrType: number;
  /** What each of her dear levels adds to a general before whom she stands, in per cent. */
  readonly effectAddRate: number;
  dearLv = 0;
  happyLv = 0;

  constructor(row: WomanRow) {
    this.id = row.ident;
    this.name = row.name;
    this.nameColor = parseColor(row.nameColor);
    this.filePath = row.filePath;
    this.iconType = row.iconType;
    this.attrType = row.attrType ?? 0;
    this.effectAddRate = row.effectAddRate ?? 0;
  }
}
