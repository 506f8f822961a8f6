/*
 * Fills the heading of a siege from the city's player data: the owner's seal and number of
 * players, then the attackers' seals with their total and the share of each country. Each call of
 * show rewrites everything, so nothing is left over from an earlier state.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Picture, RichText, ref, refs } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { attackersOf, type CityPlayers, forcesIn } from './forcesIn';

/** Start of the attackers' text without seals, width of a seal, and end of the text. */
const [START, SEAL, END] = [-524, 34, -158];
const GOLD = 0xffe9a8;

/** Title of the battlefield: the city, its owner and the attackers. */
export class SiegeTitle extends UIItem {
  /** Seals by country id. */
  _countryIconAry: readonly string[] = [];
  _atkCountryIcons = refs(Picture);

  private _cityNameTxt = ref(Label, 'city_name_txt');
  private _defCountryIcon = ref(Picture, 'def_country_icon');
  private _defTxt = ref(Label, 'def_txt');
  private _atkTxt = ref(RichText, 'atk_txt');

  show(city: CityPlayers): void {
    const { redLandMap, types } = StaticData.instance;
    const forces = forcesIn(city);
    const attackers = attackersOf(city);
    this._cityNameTxt.text = redLandMap.getCityName(city.city_id);
    this._defCountryIcon.path = this._countryIconAry[city.country_id] ?? '';
    this._defTxt.text = getText('newworld.countrywar.enemyinfo8', forces[city.country_id] ?? 0);
    // Goes through the icons and not the attackers, so that spare icons are emptied. Attackers
    // beyond the last icon appear in the text only.
    for (const [index, icon] of this._atkCountryIcons.entries()) {
      icon.path = this._countryIconAry[attackers[index]] ?? '';
    }
    const total = attackers.reduce((sum, country) => sum + forces[country], 0);
    const countries = attackers.map((country) => {
      const name = types.getCountryTypeById(country)?.name ?? '';
      return `${getText('newworld.countrywar.enemyinfo9', name, forces[country])}  `;
    });
    const sum = getText('newworld.countrywar.enemyinfo8', total);
    this._atkTxt.text = `${StringUtil.rich(sum, GOLD)}(${countries.join('')})`;
    const { node } = this._atkTxt;
    const seals = Math.min(attackers.length, this._atkCountryIcons.length);
    // Two seals put the text at -524 + 68 = -456, which leaves 298 up to END; a text 400 wide is
    // then scaled to 0.745. Short texts are not enlarged. The width depends on the text, which
    // must be set first.
    node.x = START + SEAL * seals;
    node.scale = Math.min(1, (END - node.x) / node.width);
  }
}
