/*
 * Draws one house on the map of a city quarter and opens its card. updateData must come before the
 * other methods, because they read or change the record it stores. Name, level, flag and skin are
 * set from that record, while the sign of protection also depends on the server's time and is
 * therefore checked again and again.
 */
import { isPlayer } from '@/cache/account/isPlayer';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { countryOf } from '@/config/CountryConfig';
import { UIItem } from '@/core/common/UIItem';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, Picture, ref, Sprite } from '@/engine';
import { pictureOfSkin } from '@/modules/area/CityShapeItem';
import type { NationalWarCityMember } from '@/network/protocol/ProtocolNewWorld';
import { INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';

/** House of a lord in a city of the new world. */
export class NewWorldBuildingItem extends UIItem {
  private _icon = ref(Sprite, 'icon');
  private _name = ref(Label, 'server_name_bg/name');
  private _level = ref(Label, 'server_name_bg/plate/diamond/level');
  private _defendIcon = ref(Node, 'defendIcon');
  private _arrow = ref(Node, 'arrow');
  private _flag = ref(Picture, 'flag');
  private _flagName = ref(Label, 'flag/flag_name');
  private _eff = ref(Node, 'eff');

  private _memberData!: NationalWarCityMember;
  private _countryId = 0;

  get memberData(): NationalWarCityMember {
    return this._memberData;
  }

  override start(): void {
    // Protection runs out by time alone, with no change to the record, so the icon is compared
    // with the clock repeatedly.
    this.schedule(() => this._showProtection(), 1);
  }

  updateData(member: NationalWarCityMember, _areaIndex: number, countryId: number): void {
    // Name and server together mark the player's own house, which gets the golden name, the arrow
    // and the effect; a namesake from another server does not.
    const isOwn = isPlayer(member.name, member.server_id);
    this._memberData = member;
    this._countryId = countryId;
    this._name.text = member.name;
    this._name.node.color = isOwn ? INK.gold : INK.cream;
    this._level.text = member.level;
    this._flag.path = `ui/scenes/area/flag/${countryOf(countryId, 'qun').name}`;
    this._arrow.active = isOwn;
    this._eff.active = isOwn;
    this.updateCitySkin(member);
    this.changeFlagName(member.flag_name);
    this._showProtection();
  }

  updateCitySkin({ city_skin }: NationalWarCityMember): void {
    showAsyncImage(this._icon, pictureOfSkin(city_skin));
  }

  changeFlagName(text: string): void {
    // Written into the record itself, so that the card opened from this house gets the new flag as
    // well.
    this._memberData.flag_name = text;
    this._flagName.text = text;
  }

  open(): void {
    const { NEW_WORLD_BUILDING_INFO_VIEW } = ViewModule;
    UIManager.instance.open(NEW_WORLD_BUILDING_INFO_VIEW, this._memberData, this._countryId);
  }

  private _showProtection(): void {
    const { protect_time } = this._memberData;
    this._defendIcon.active = protect_time > KeepAlive.instance.serverUTCTime;
  }
}
