/*
 * Keeps which looks the player's city owns and wears, and the power bonus they add up to. Requests
 * only send; the state changes when the server's messages arrive at the handlers registered in the
 * constructor. Each handler then passes the news on through the event centre.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { ask } from '@/core/common/ask';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { Draft } from '@/network/protocol/ProtocolBase';
import type { Protocol_C2S_ChangeFlag } from '@/network/protocol/ProtocolCityShape';
import { StaticData } from '@/static_data/StaticData';
import { Formula } from '@/utils/Formula';

/** The looks that the player's city can wear, and its flag. */
export class CityShape extends Model {
  /** The look it wears; 0 for the standard one. */
  defaultId = 0;

  private _skins: number[] = [];
  /** Bonus of the city's skins for the fight power, in thousandths. */
  private _increase = 0;

  constructor() {
    super('CityShape');
    this.hear(Protocol.S_2_C_CITY_SKIN_INFO, this.citySKinInfoAck);
    this.hear(Protocol.S_2_C_CITY_SKIN_SELECT, this.citySkinChangeAck);
    this.hear(Protocol.S_2_C_AREA_ZONE_ADD, this.areaZoneAdd);
  }

  /** Bonus of the city's skins for every general's power, as a rate. */
  get forceValue(): number {
    // A sum of 150 gives 0.15.
    return this._increase / 1000;
  }

  hasSkin(ident: number): boolean {
    return this._skins.includes(ident);
  }

  isDefaultSkin(ident: number): boolean {
    return ident === this.defaultId;
  }

  citySKinInfoReq(): void {
    Connection.get().send(Protocol.C_2_S_CITY_SKIN_INFO);
  }

  /** Puts on a look; 0 goes back to the standard one. */
  citySkinChangeReq(ident: number): void {
    ask(Protocol.C_2_S_CITY_SKIN_SELECT, { ident }, Protocol.S_2_C_CITY_SKIN_SELECT);
  }

  cityFlagChangeReq(flag: Draft<Protocol_C2S_ChangeFlag>): void {
    // A flag change is answered by the area message, so its result arrives in `areaZoneAdd`, not
    // in a handler of its own.
    ask(Protocol.C_2_S_CHANGE_PALYER_FLAG, flag, Protocol.S_2_C_AREA_ZONE_ADD);
  }

  citySKinInfoAck({ default_id, skin_infos }: Answers['S_2_C_CITY_SKIN_INFO']): void {
    this.defaultId = default_id;
    // "3,7" becomes [3, 7]. The check for an empty string matters, since splitting one would give
    // a single entry that turns into look 0.
    this._skins = skin_infos ? skin_infos.split(',').map(Number) : [];
    Account.get().role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_CITY_SKIN);
    this._sumUp();
    EventCenter.instance.emit(EventEnum.ON_CITY_SKIN_LOAD);
  }

  citySkinChangeAck(info: Answers['S_2_C_CITY_SKIN_SELECT']): void {
    // The message names the account that changed its look. Only the player's own change touches
    // `defaultId`, but the event goes out for every account.
    if (info.accid === Account.get().role.accId) {
      this.defaultId = info.ident;
    }
    EventCenter.instance.emit(EventEnum.ON_CITY_SKIN_CHANGE, info);
  }

  areaZoneAdd(info: Answers['S_2_C_AREA_ZONE_ADD']): void {
    EventCenter.instance.emit(EventEnum.ON_CITY_INFO_CHANGE, info);
  }

  private _sumUp(): void {
    const { cityFacade } = StaticData.instance;
    const before = this._increase;
    // Each bonus is cut to a whole number before it is added; a look without a table row or bonus
    // counts as 0.
    this._increase = this._skins.reduce(
      (sum, ident) => sum + Math.trunc(cityFacade.getItemById(ident)?.increase ?? 0),
      0,
    );
    // Going from 30 to 50 asks for a new fight power, going from 0 to 30 does not, so the first
    // list after the start sends nothing. The new sum is stored beforehand, so code called from
    // here already reads it.
    if (before > 0 && before !== this._increase) {
      Account.get().role.requestChangeFightForce(Formula.computeTotalPower());
    }
  }
}
