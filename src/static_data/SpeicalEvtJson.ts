import { BaseStaticDataJson, type TextContent } from './BaseStaticDataJson';

/** Result of a special event for children of one character. */
export interface SpecialOutcomeRow {
  /** The child's character. */
  type: number;
  minValue: number;
  /** A `CHILD_AWAKE_EVENT_RATE`. */
  rate: number;
}

export interface SpecialEventRow {
  ident: number;
  /** Name of the speaker. */
  name: string;
  Content: TextContent[];
  Type: SpecialOutcomeRow[];
}

/** The short stories of the awakening. */
export class SpeicalEvtJson extends BaseStaticDataJson<SpecialEventRow> {
  static readonly FILE_NAME = 'SpecialEvt';
  protected readonly topKey = 'SpecialEvt';

  getContentList(id: number): TextContent[] {
    return [...(this.getItemById(id)?.Content ?? [])];
  }

  /** The outcomes by the child's character. */
  getTypeMap(id: number): Map<number, SpecialOutcomeRow> {
    return new Map((this.getItemById(id)?.Type ?? []).map((row) => [row.type, row]));
  }
}
