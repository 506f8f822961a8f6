/*
 * Shows one lord's city on the area map from the record that `refresh` receives. The item keeps
 * that record with its area and page, which other code reads through the getters. A timer started
 * in `onLoad` checks the protection each second, so the dome vanishes in time without another
 * `refresh`.
 */
import { Account } from '@/cache/account/Account';
import { countryOf } from '@/config/CountryConfig';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, Picture, ref, Sprite } from '@/engine';
import type { AreaInfo } from '@/network/protocol/ProtocolArea';
import { INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { pictureOfSkin } from './CityShapeItem';
import { protectionLeft } from './cityProtection';

/** A slot of the area map, with the city of a lord. */
export class AreaBuildItem extends UIItem {
  private _icon = ref(Sprite, 'icon');
  private _flag = ref(Picture, 'flag');
  private _flagName = ref(Label, 'flag/flag_name');
  private _name = ref(Label, 'plate/name');
  private _level = ref(Label, 'plate/plate/diamond/level');
  private _own = ref(Node, 'own');
  private _dome = ref(Node, 'dome');

  private _data: AreaInfo | null = null;
  private _areaId = 0;
  private _pageId = 0;

  get data(): AreaInfo | null {
    return this._data;
  }

  get areaId(): number {
    return this._areaId;
  }

  get pageId(): number {
    return this._pageId;
  }

  override onLoad(): void {
    super.onLoad();
    this.schedule(() => this._showProtection(), 1);
  }

  refresh(data: AreaInfo, areaId: number, pageId: number): void {
    this._data = data;
    this._areaId = areaId;
    this._pageId = pageId;
    showAsyncImage(this._icon, pictureOfSkin(data.city_skin));
    this._flag.path = `ui/scenes/area/flag/${countryOf(data.country_type, 'qun').name}`;
    this._flagName.text = data.flagName;
    const isOwn = data.playerName === Account.get().role.accName;
    this._name.text = data.playerName;
    this._name.node.color = isOwn ? INK.gold : INK.cream;
    this._level.text = data.owner_lvl;
    this._own.active = isOwn;
    // Sets the dome at once; otherwise a slot that has got another city would show the old state
    // until the next tick.
    this._showProtection();
  }

  private _showProtection(): void {
    // The timer can tick before the first `refresh`, when there is no record yet; the dome is then
    // hidden.
    this._dome.active = this._data !== null && protectionLeft(this._data) > 0;
  }
}
