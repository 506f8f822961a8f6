import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite, Toggle } from '@/engine';
import type { CityFacadeRow } from '@/static_data/CityFacadeJson';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';

/** A look of the main city in the list of all looks. */
export class CityShapeItem extends UIItem {
  private _name = ref(Label, 'name');
  private _icon = ref(Sprite, 'icon');
  private _toggle = ref(Toggle, '');

  private _row: CityFacadeRow | null = null;

  override init(row: CityFacadeRow): void {
    this._row = row;
    this._name.text = row.name;
    showAsyncImage(this._icon, pictureOf(row));
  }

  get row(): CityFacadeRow | null {
    return this._row;
  }

  get toggle(): Toggle {
    return this._toggle;
  }
}

export function pictureOf({ file }: CityFacadeRow): string {
  return `${VexaPath.IMAGES_UI}MapBg/AreaIcon/${file}`;
}

/** Cities without a skin of their own all look like this one. */
const STANDARD_SKIN = 1;

/** Picture of a city's skin. */
export function pictureOfSkin(ident: number): string {
  const { cityFacade } = StaticData.instance;
  const row = cityFacade.getItemById(ident) ?? cityFacade.getItemById(STANDARD_SKIN);
  return row ? pictureOf(row) : '';
}
