import { MaterialData, type MaterialRow } from './MaterialData';
import { picturePath } from './picturePath';
import { SimpleDataJson } from './SimpleDataJson';

/** The materials of the warehouse. */
export class MaterialJson extends SimpleDataJson<MaterialRow, MaterialData> {
  static readonly FILE_NAME = 'Material';
  protected readonly topKey = 'Material';
  protected readonly _dataClass = MaterialData;

  /** The row with its icon in lower case, as the picture files are named. */
  override getItemById(id: number | string): MaterialRow | null {
    const row = super.getItemById(id);
    if (row) {
      row.icon = row.icon.toLowerCase();
    }
    return row;
  }

  getMaterialNameById(id: number): string {
    return this.getItemById(id)?.name ?? '';
  }

  /** The picture's path without extension. */
  getIconById(id: number): string | undefined {
    const row = this.getItemById(id);
    return row ? picturePath(row.icon) : undefined;
  }
}
