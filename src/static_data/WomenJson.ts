import { CONFIDANT_ICON_TYPE } from '@/core/enum/ConfidantEnum';
import { BaseStaticDataJson } from './BaseStaticDataJson';

/** Gift and words of a person at a meeting. */
interface MeetingRow {
  ident: number;
  costType: number;
  costValue: number;
  multipyLv: number;
  content: string;
}

export interface WomanRow {
  ident: number;
  name: string;
  nameColor: string;
  /** "General/" and the picture's file name. */
  icon: string;
  /** Picture path, like `icon`. */
  filePath: string;
  /** A `CONFIDANT_NPC_TYPE`. */
  type: number;
  /** A `CONFIDANT_ICON_TYPE`. */
  iconType: number;
  attrType?: number;
  /** Bonuses by friendship level from 0, and by level of happiness, joined by "|". */
  effectValue?: string;
  effectValue2?: string;
  /** Bonuses of the friendship levels for a formation, in per cent. */
  effectAddRate?: number;
  temperaType?: number;
  /** Id of her favourite gift; 0 for none. */
  famousType?: number;
  /** Index among the ladies of the bronze pavilion. */
  order?: number;
  /** The place where one meets her, 0 for any. */
  scene?: number;
  /** The first meeting with one of the people, and all of them. */
  costType?: number;
  costValue?: number;
  multipyLv?: number;
  talkDesc?: string;
  Event?: MeetingRow[];
}

/** The confidants, and the people whom the player meets while he looks for them. */
export class WomenJson extends BaseStaticDataJson<WomanRow> {
  static readonly FILE_NAME = 'Women';
  protected readonly topKey = 'Woman';

  private _tongQueIdArr?: number[];

  /** The beauties of the bronze pavilion in their order. */
  getTongQueIds(): readonly number[] {
    this._tongQueIdArr ??= Object.values(this.json)
      .filter((row) => row.iconType === CONFIDANT_ICON_TYPE.TYPE_3)
      .sort((a, b) => (a.order ?? 0) - (b.order ?? 0))
      .map((row) => row.ident);
    return this._tongQueIdArr;
  }
}
