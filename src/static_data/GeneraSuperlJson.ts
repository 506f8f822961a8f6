import { BaseStaticDataJson, type TextContent } from './BaseStaticDataJson';
import type { SimpleRow } from './SimpleJsonData';

export interface GeneralSuperRow extends SimpleRow {
  qualityType: number;
  /** Description of his advantages over the general whose spirit he is. */
  Content: TextContent[];
}

/** The super generals that the shop sells. */
export class GeneralSuperJson extends BaseStaticDataJson<GeneralSuperRow> {
  static readonly FILE_NAME = 'GeneralSuper';
  protected readonly topKey = 'General';
}
