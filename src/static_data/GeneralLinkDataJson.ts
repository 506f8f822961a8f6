import { BaseStaticDataJson, type TextContent } from './BaseStaticDataJson';

export interface GeneralLinkDataRow {
  ident: number;
  name: string;
  /** The link group: whose bond it is. */
  generalId: number;
  /** Partner and meaning of the bond. */
  Content: TextContent[];
  /** Bonuses of the bond, each step with its condition. */
  Effect: { condition: number; conditionValue: number; effectType: number; value: number }[];
}

/** The bonds of each person: brothers, couples, masters, rivals. */
export class GeneralLinkDataJson extends BaseStaticDataJson<GeneralLinkDataRow> {
  static readonly FILE_NAME = 'GeneralLinkData';
  protected readonly topKey = 'GeneralLink';

  getDataByLinkId(linkId: number): GeneralLinkDataRow[] {
    return Object.values(this.json).filter((row) => Number(row.generalId) === linkId);
  }
}
