import { UIItem } from '@/core/common/UIItem';
import { Label, Picture, ref, refs } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { attackersOf, type CityPlayers } from './forcesIn';

/** Name of the city over its gate, and the flags of both sides. */
export class SiegeFlags extends UIItem {
  /** Flags by country id. */
  _holderAry: readonly string[] = [];
  _attackerAry: readonly string[] = [];
  _holderFlags = refs(Picture);
  _attackerFlags = refs(Picture);

  private _name = ref(Label, 'board');

  show(city: CityPlayers): void {
    this._name.text = StaticData.instance.redLandMap.getCityName(city.city_id);
    for (const flag of this._holderFlags) {
      flag.path = this._holderAry[city.country_id] ?? '';
    }
    const attackers = attackersOf(city);
    for (const [index, flag] of this._attackerFlags.entries()) {
      flag.path = this._attackerAry[attackers[index]] ?? '';
    }
  }
}
