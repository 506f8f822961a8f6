import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite } from '@/engine';
import type { NationalWarLegionOccupyInfo } from '@/network/protocol/ProtocolNewWorldWar';
import { pictureName } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';

/** City in which the legion has a share, in the list or on the table of the home page. */
export class LegionOccupyItem extends UIItem {
  private _picture = ref(Sprite, 'city');
  private _name = ref(Label, 'lbName');
  private _share = ref(Label, 'lbOccupancy');
  private _score = ref(Label, 'lbScore');

  initData({ city_id, city_integral, occupy_val }: NationalWarLegionOccupyInfo): void {
    const { redLandMap, types } = StaticData.instance;
    const city = redLandMap.getMapObjectById(city_id);
    this._name.text = city ? `${city.name}[${types.getNewWorldCity(city.cityType)}]` : '';
    this._share.text = `${(100 * (occupy_val || 0)).toFixed(1)}%`;
    this._score.text = city_integral;
    if (city) {
      // The map's picture, since the one of the table has a flag of nobody.
      showAsyncImage(this._picture, `ui/scenes/new_world/city/${pictureName(city.icon)}`);
    }
  }
}
