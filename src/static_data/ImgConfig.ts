import { type KeyedRows, rowOf } from './BaseStaticDataJson';
import { type JsonFile, StaticDataInfo } from './StaticDataInfo';

export enum ImageSetNameEnum {
  CAMPAIGN = 'Campaign',
}

interface ImageSetRow {
  name: string;
  Image: KeyedRows<{ ident: number; name: string }>;
}

/** Sets of pictures that tables name by number. */
export class ImgConfig extends StaticDataInfo<{ ImageSet: ImageSetRow[] }> {
  static readonly FILE_NAME = 'ImgConfig';

  private readonly _sets: ReadonlyMap<string, ImageSetRow>;

  constructor(file: JsonFile) {
    super(file);
    this._sets = new Map(this._data.ImageSet.map((set) => [set.name, set]));
  }

  /** The file name of a picture with its extension, "" when the set lacks it. */
  getIconRealName(iconId: number | string, imageSetName: string): string {
    const set = this._sets.get(imageSetName);
    const path = (set && rowOf(set.Image, iconId)?.name) ?? '';
    return path.split(/[\\/]/).at(-1) ?? '';
  }
}
