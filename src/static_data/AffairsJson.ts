import { BaseStaticDataJson, type TextContent } from './BaseStaticDataJson';

export interface AffairRow {
  ident: number;
  name: string;
  icon: string;
  Content: TextContent[];
}

/** The affairs that the players of a nation contribute to. */
export class AffairsJson extends BaseStaticDataJson<AffairRow> {
  static readonly FILE_NAME = 'Affairs';
  protected readonly topKey = 'Affair';
}
