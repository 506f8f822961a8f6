import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface GeneralLinkDataRow {
  ident: number;
  name: string;
  /** The link group. */
  generalId: number;
  /** What the oath gives, each step under its condition. */
  Effect: { condition: number; conditionValue: number; effectType: number; value: number }[];
}

/** The oaths of each group of generals. */
export class GeneralLinkDataJson extends BaseStaticDataJson<GeneralLinkDataRow> {
  static readonly FILE_NAME = 'GeneralLinkData';
  protected readonly topKey = 'GeneralLink';

  getDataByLinkId(linkId: number): GeneralLinkDataRow[] {
    return Object.values(this.json).filter((row) => Number(row.generalId) === linkId);
  }
}
