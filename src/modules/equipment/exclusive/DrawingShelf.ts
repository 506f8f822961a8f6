import { COMMON_DEBRES_ENUM } from '@/core/enum/ExclusiveWeaponEnum';
import type { exclusiveWeaponObject } from '@/network/protocol/ProtocolEquipment';
import type { WeaponDrawingRow } from '@/static_data/ExclusiveWeaponDrawingJson';
import { withoutExtension } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';

type Material = Pick<exclusiveWeaponObject, 'type' | 'num'>;

/** Offset from the row of a common piece to its corner's number. */
const COMMON_DEBRES_DIFF = COMMON_DEBRES_ENUM.LEFT_TOP;

/** Whole drawings of one kind, or all pieces of one drawing. */
export interface DrawingEntry extends Material {
  /** Picture path below `VexaPath.IMAGES_UI`. */
  icon: string;
  /** Drawing of the pieces, and the player's number of each. */
  weaponId?: number;
  debris?: Map<number, Material>;
}

/** A piece that can stand in for that of any drawing in its corner. */
export interface CommonPiece {
  ident: number;
  num: number;
  name: string;
  icon: string;
}

/** The player's drawings and pieces, in the order of the list. */
export class DrawingShelf {
  private readonly _exweaponData = new Map<number, DrawingEntry>();
  /** Common pieces by corner. */
  private readonly _comDebrisData = new Map<number, CommonPiece>();

  get entries(): DrawingEntry[] {
    const rank = ({ debris }: DrawingEntry) => (debris ? debris.size : Number.POSITIVE_INFINITY);
    return [...this._exweaponData.values()].sort((one, other) =>
      rank(one) === rank(other) ? one.type - other.type : rank(other) - rank(one),
    );
  }

  commonPieceAt(corner: number): CommonPiece | undefined {
    return this._comDebrisData.get(corner);
  }

  add(material: Material): void {
    const row = StaticData.instance.exclusiveWeaponDrawing.getItemById(material.type);
    if (material.num <= 0 || !row) {
      return;
    }
    if (row.weaponId) {
      this._addPiece(material, row, row.weaponId);
    } else {
      this._exweaponData.set(material.type, {
        ...material,
        icon: withoutExtension(row.icon ?? ''),
      });
    }
  }

  private _addPiece(piece: Material, row: WeaponDrawingRow, weaponId: number): void {
    const { type: ident, num } = piece;
    if (ident in COMMON_DEBRES_ENUM) {
      const common = { ident, num, name: row.name, icon: withoutExtension(row.icon ?? '') };
      this._comDebrisData.set(ident - COMMON_DEBRES_DIFF, common);
    }
    const type = weaponId + 1;
    const entry = this._exweaponData.get(type) ?? this._newPieces(type, weaponId);
    entry.debris?.set(ident, piece);
    entry.num += num;
    this._exweaponData.set(type, entry);
  }

  private _newPieces(type: number, weaponId: number): DrawingEntry {
    const whole = StaticData.instance.exclusiveWeaponDrawing.getItemById(weaponId);
    const icon = `${withoutExtension(whole?.icon ?? '')}_01`;
    return { type, num: 0, icon, weaponId, debris: new Map() };
  }
}
