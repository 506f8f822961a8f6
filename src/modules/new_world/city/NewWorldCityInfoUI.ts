/*
 * Shows a city's owner, its garrison, the state of its wall and the orders the player can give
 * there. The data come from the role's record of the city, or from a record built from the static
 * table as long as the role has none. Opening the view and changes of the war fill the whole card
 * and request the legions' shares; the answer is written into the same record and updates owner,
 * garrison and leading legion. A change in the defence alone redraws just the wall and its
 * numbers.
 */
import { Account } from '@/cache/account/Account';
import { countryOf } from '@/config/CountryConfig';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, Picture, ProgressBar, RichText, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { NewWorldCityData } from '@/static_data/NewWorldCityData';
import { NewWorldLegionData } from '@/static_data/NewWorldLegionData';
import { getText } from '@/utils/getText';
import { markedText } from '@/utils/markedText';
import { outOf } from '@/utils/outOf';
import { StringUtil } from '@/utils/StringUtil';
import { CityOrders } from './CityOrders';
import { CityWall } from './CityWall';

type Occupancy = Answers['S_2_C_NEWWORLD_CITY_LEGION_OCCUPANCY'];

const { SHU, WU, WEI } = COUNTRY_TYPE;

const DEVELOP_MAX_VAL = 30_000;
/** Position of the plate with the numbers, and the share of the wall below which it changes sides. */
const PLATE_X = -240;
/**
 * Compared with "less than": at a share of exactly 0.4 the plate is still at PLATE_X.
 */
const TOO_LITTLE = 0.4;

/** Who attacks the cities of each country. */
const ENEMIES: Partial<Record<number, number>> = { [SHU]: WEI, [WU]: WEI, [WEI]: SHU };

/** Card of a city in the new world: its owner, and the strength of its wall. */
export class NewWorldCityInfoUI extends View {
  /** Flags of the countries, by their ids from 1. */
  _countryFrames: readonly string[] = [];

  private _cityNameLb = ref(Label, 'panel/cityNameLb');
  private _gateLb = ref(Label, 'panel/view/gateLb');
  private _wall = ref(CityWall, 'panel/view');
  private _countryIcon = ref(Picture, 'panel/countryIcon');
  private _armyNameLb = ref(Label, 'panel/armyInfo/armyNameLb');
  private _fullIcon = ref(Node, 'panel/developBar/fullIcon');
  private _developBar = ref(ProgressBar, 'panel/developBar/progressBar');
  private _pgVal = ref(Label, 'panel/developBar/progressBar/pgVal');
  private _defendBar = ref(Node, 'panel/defendBar');
  private _defLb = ref(RichText, 'panel/defendBar/defLb');
  private _defendArmyLb = ref(RichText, 'panel/defendArmyLb');
  private _warTipsLb = ref(Node, 'panel/warTipsLb');
  private _orders = ref(CityOrders, 'panel/orders');

  private _cityId = 0;
  /** Record from the map's table, used until the server has sent the city. */
  private readonly _unknown = new NewWorldCityData();

  /**
   * Parses the table's record at once, so that cityData has something to return when start fills
   * the card.
   */
  override init(cityId: number): void {
    this._cityId = cityId;
    this._unknown.parseByCityId(cityId);
  }

  override start(): void {
    const { S_2_C_NEWWORLD_CITY_LEGION_OCCUPANCY } = Protocol;
    super.start();
    this.hear(S_2_C_NEWWORLD_CITY_LEGION_OCCUPANCY, this._s2cNewWorldCityLegionOccupancy);
    this.on(EventEnum.NEW_WORLD_CITY_DEFEND_REFRESH, this._loadDefendInfo);
    this.on(EventEnum.NEW_WORLD_COUNTRY_WAR_STATUS, this._fill);
    this.on(EventEnum.NEW_WORLD_ATTACK_SUC, this._onCityTaken);
    this._fill();
  }

  onCaptureInfo(): void {
    UIManager.instance.open(ViewModule.NEW_WORLD_OCCUPANCY_UI, this.cityData.legionsList);
  }

  /**
   * Looked up anew at each use, so that a record which the role receives later takes the place of
   * _unknown without further steps.
   */
  private get cityData(): NewWorldCityData {
    return Account.get().role.newWorld.getCityInfo(this._cityId) ?? this._unknown;
  }

  private _onCityTaken({ cityId }: Answers['S_2_C_NEWWORLD_ATTACK_CITY_SUC']): void {
    // The event tells of any city taken, and this card deals with one.
    if (cityId === this._cityId) {
      this._fill();
    }
  }

  private _fill(): void {
    const { isWarFighting } = Account.get().role.newWorld;
    const { name, countryId } = this.cityData;
    this._cityNameLb.text = name;
    this._gateLb.text = name;
    // The hint and the garrison's line exclude each other: the hint in peace, the garrison during
    // the fighting.
    this._warTipsLb.active = !isWarFighting;
    this._defendArmyLb.node.active = isWarFighting;
    this._orders.show(this.cityData, this._cityId);
    this._setCountry(countryId);
    this._loadDevelopInfo(DEVELOP_MAX_VAL, DEVELOP_MAX_VAL);
    this._loadDefendInfo();
    const { C_2_S_NEWWORLD_REQUEST_CITY_LEGION_OCCUPY_INFO } = Protocol;
    this.watch(C_2_S_NEWWORLD_REQUEST_CITY_LEGION_OCCUPY_INFO, { city_id: this._cityId });
  }

  /** Shows the owner's flag; without an owner the last flag stays. */
  private _setCountry(country: number): void {
    // Ids start at 1 and the list at 0: country 1 takes index 0, while country 0 asks for index
    // -1, gets undefined and keeps the path.
    this._countryIcon.path = this._countryFrames[country - 1] ?? this._countryIcon.path;
  }

  private _loadDevelopInfo(current: number, maximum: number): void {
    // Cut to the maximum, so that the bar's progress does not exceed 1.
    const value = Math.min(current, maximum);
    this._fullIcon.active = value === maximum;
    this._developBar.progress = value / maximum;
    this._pgVal.text = outOf(value, maximum);
  }

  private _loadDefendInfo(): void {
    const { curDefend, maxDefend, countryId } = this.cityData;
    const { countryId: own, newWorld } = Account.get().role;
    // For a city of the player's own country the attacker comes from ENEMIES, for example WEI
    // against SHU; for other cities it is his own country.
    const attacker = own === countryId ? ENEMIES[own] : own;
    const value = Math.min(curDefend, maxDefend);
    // A maximum of 0 counts as an intact wall and avoids a division by zero. Otherwise 6000 of
    // 24000 gives 0.25, which is below TOO_LITTLE and moves the plate from -240 to 240.
    const share = maxDefend ? value / maxDefend : 1;
    const numbers = StringUtil.fillMarkers('<color=#ffffcc>%s/%s</c>', value, maxDefend);
    this._defLb.text = getText('newWorld.city.text3') + numbers;
    this._defendBar.x = share < TOO_LITTLE ? -PLATE_X : PLATE_X;
    this._wall.show({
      share,
      holder: countryOf(countryId, 'qun').name,
      attacker: countryOf(attacker ?? 0, 'shu').name,
      isFought: newWorld.isWarFighting,
    });
  }

  private _s2cNewWorldCityLegionOccupancy(record: Occupancy): void {
    // Answers about other cities would otherwise overwrite this city's record and card.
    if (record.city_id !== this._cityId) {
      return;
    }
    const { country_id, shu_num, wu_num, wei_num } = record;
    const counts: Readonly<Record<number, number>> = {
      [SHU]: shu_num,
      [WU]: wu_num,
      [WEI]: wei_num,
    };
    const { cityData: city } = this;
    // These lines change the record that cityData returned, so onCaptureInfo later opens the list
    // with the legions stored here.
    city.countryId = country_id;
    city.legionNum = record.legion_num;
    city.legionsList = sharesOf(record);
    // The list is sorted, so its first entry is the leading legion. An empty list keeps the name
    // known before.
    city.legionName = city.legionsList[0]?.name ?? city.legionName;
    // Counts the troops of the owner's country. A city without an owner has country 0, which is
    // not in the table, and shows 0.
    this._defendArmyLb.text = markedText('newWorld.city.text2', counts[country_id] ?? 0);
    this._setCountry(country_id);
    this._armyNameLb.text = country_id ? city.legionName : getText('worldfight.label.text132');
  }
}

/** Legions with a share in the city, the greatest first. */
function sharesOf({ city_legion_ary, country_id: countryId }: Occupancy): NewWorldLegionData[] {
  // Each entry gets the sum of all shares, so a row can work out its percentage alone: shares 1, 5
  // and 5 give 11, and 5 of 11 is 45.5%. Equal shares keep the server's order, because sort is
  // stable; it reorders the new array made by map, not the server's.
  const totalIntegral = city_legion_ary.reduce((sum, { integral }) => sum + integral, 0);
  return city_legion_ary
    .map(({ legion_name: name, integral }) =>
      Object.assign(new NewWorldLegionData(), { name, countryId, integral, totalIntegral }),
    )
    .sort((one, other) => other.integral - one.integral);
}
