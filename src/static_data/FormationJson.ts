import { BaseStaticDataJson, type TextContent } from './BaseStaticDataJson';
import type { JsonFile } from './StaticDataInfo';

export interface FormationRow {
  ident: number;
  /** The technology whose effect the formation has. */
  techId: number;
  /** The seats, 1 to 9, and the formation level that opens each. */
  Location: { index: number; level: number }[];
  /** The seats in the order in which they attack, separated by ",". */
  AtkOrder: TextContent[];
  /** `Location` as a look-up: seat to level. */
  new_location: Record<number, number>;
}

/** The formations in which generals fight. */
export class FormationJson extends BaseStaticDataJson<FormationRow> {
  static readonly FILE_NAME = 'Formation';
  protected readonly topKey = 'Formation';

  constructor(file: JsonFile) {
    super(file);
    for (const row of Object.values(this.json)) {
      row.new_location = Object.fromEntries(row.Location.map((seat) => [seat.index, seat.level]));
    }
  }

  /** The seats of a formation in the order in which they attack. */
  getFormationIndex(formationId: number): number[] {
    const row = this.json[formationId];
    return row.AtkOrder[0].content.split(',').map((seat) => Number.parseInt(seat, 10));
  }
}
