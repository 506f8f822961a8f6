import { BaseStaticDataJson, type TextContent } from './BaseStaticDataJson';

export interface HobbyRow {
  ident: number;
  name: string;
  icon: string;
  /** The grade of the effect, 1 to 3. */
  effectValue: number;
  effectType: number;
  /** Words of the child afterwards. */
  Success: TextContent[];
  Failed: TextContent[];
}

/** Trainings of children. */
export class HobbyJson extends BaseStaticDataJson<HobbyRow> {
  static readonly FILE_NAME = 'Hobby';
  protected readonly topKey = 'Hobby';
}
