/*
 * Shows one record of a found spy and holds the player's choice in its toggle. The record is
 * stored first in init, since the labels, the stamp and the getters depend on it. Choosing is
 * separate: init leaves the toggle as it is.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite, Toggle } from '@/engine';
import type { NationalWarCitySpyInfo } from '@/network/protocol/ProtocolNewWorld';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';
import { levelText } from '@/utils/levelText';

/** Opacity of a portrait under the stamp. */
const FADED = 90;

/** Notice about a discovered spy. */
export class SpyInfoItem extends UIItem {
  private _toggle = ref(Toggle, '');
  private _icon = ref(Sprite, 'head/icon');
  private _country = ref(Label, 'country/label');
  private _name = ref(Label, 'name');
  private _server = ref(Label, 'server');
  private _power = ref(Label, 'power');
  private _finder = ref(Label, 'finder');
  private _caught = ref(Node, 'caught');

  /**
   * Has no value until init has run; index and isAttacked throw before that.
   */
  private _info!: NationalWarCitySpyInfo;

  /** Index by which the server knows the spy. */
  get index(): number {
    return this._info.index;
  }

  get isAttacked(): boolean {
    // The server sends a number; anything above 0 counts as caught.
    return this._info.is_attack > 0;
  }

  get isChosen(): boolean {
    return this._toggle.isChecked;
  }
  set isChosen(isChosen: boolean) {
    this._toggle.setSilently(isChosen);
  }

  override init(info: NationalWarCitySpyInfo): void {
    this._info = info;
    const { name, server_name, level, power, finder_name, find_time } = info;
    const portrait = Formula.generalIcon(info.img_type, info.img_id) ?? '';
    showAsyncImage(this._icon, portrait);
    this._country.text = StaticData.instance.types.getCountryTypeById(info.country_id)?.name ?? '';
    this._name.text = name;
    this._server.text = `${server_name} ${levelText(level)}`;
    this._power.text = getText('newWorld.spy.power', inShort(power));
    // find_time is in seconds, while the formatter is given milliseconds.
    const time = DateTimeUtil.dateHourMin(find_time * 1000);
    this._finder.text = getText('newWorld.spy.finder', time, finder_name);
    this._caught.active = this.isAttacked;
    // Set in both cases, like the stamp, so that a free spy shown after a caught one gets full
    // opacity again.
    this._icon.node.opacity = this.isAttacked ? FADED : 255;
  }
}
