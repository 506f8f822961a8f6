/*
 * Adds a numeric type to the fields that the base class copies from a row.
 */
import { SimpleJsonData, type SimpleRow } from './SimpleJsonData';
import { toInt } from './toInt';

export interface SkillCardRow extends SimpleRow {
  type: number;
}

/** Kind of skill card. */
export class SkillCardData extends SimpleJsonData<SkillCardRow> {
  declare type: number;

  protected override _parse(): void {
    super._parse();
    // The base constructor assigns _json before it calls _parse.
    this.type = toInt(this._json.type);
  }
}
