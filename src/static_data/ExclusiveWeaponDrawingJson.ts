import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { SimpleRow } from './SimpleJsonData';
import type { JsonFile } from './StaticDataInfo';
import { toInt } from './toInt';

export interface WeaponDrawingRow extends SimpleRow {
  type: number;
  /** The pieces that it is composed of, separated by ","; pieces themselves have none. */
  needDrawing?: string;
  /** The stones that composing it costs. */
  needCost?: number;
  /** Weapon whose drawing a piece belongs to. */
  weaponId?: number;
}

/** The drawings of exclusive weapons, and their pieces. */
export class ExclusiveWeaponDrawingJson extends BaseStaticDataJson<WeaponDrawingRow> {
  static readonly FILE_NAME = 'ExclusiveWeaponDrawing';
  protected readonly topKey = 'Drawing';

  constructor(file: JsonFile) {
    super(file);
    for (const drawing of Object.values(this.json)) {
      for (const pieceId of drawing.needDrawing?.split(',') ?? []) {
        const piece = this.getItemById(pieceId);
        if (piece) {
          piece.weaponId = toInt(drawing.ident);
        }
      }
    }
  }
}
