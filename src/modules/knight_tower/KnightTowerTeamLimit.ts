/*
 * Holds the two conditions for a new team, country or corps and own server, and changes them by
 * clicks. A click alters a field, and _show() then rewrites both labels from the fields, so the
 * labels keep no state of their own. KnightTowerTeamView reads the two getters when the player
 * creates a team.
 */
import { BaseUnit } from '@/core/common/BaseUnit';
import { UIItem } from '@/core/common/UIItem';
import { KnightTowerTeamCountryLimitEnum } from '@/core/enum/KnightTowerEnum';
import { Label, Node, ref } from '@/engine';
import { getText } from '@/utils/getText';
import { showKnight } from './showKnight';

const { UN_LIMIT, CORP_LIMIT } = KnightTowerTeamCountryLimitEnum;

/** Conditions for members of a new team, kept while the screen is open. */
export class KnightTowerTeamLimit extends UIItem {
  /** The texts of `KnightTowerTeamCountryLimitEnum`, counted from 1. */
  static readonly COUNTRY_LIMIT_STR_ARY = [
    'milleniumprison.nolimit',
    'milleniumprison.samecountry',
    'milleniumprison.samecorps',
  ] as const;

  private _countryState = ref(Label, 'country_limit_item/state_label');
  private _serverState = ref(Label, 'server_limit_item/state_label');
  private _countryArea = ref(Node, 'country_limit_item/d379');
  private _serverArea = ref(Node, 'server_limit_item/d379');

  private _knight = ref(BaseUnit, 'knight');

  private _countryLimit = UN_LIMIT;
  private _isSameServer = false;

  get countryLimit(): KnightTowerTeamCountryLimitEnum {
    return this._countryLimit;
  }

  /** Whether only players of the leader's server may join. */
  get isSameServer(): boolean {
    return this._isSameServer;
  }

  override onLoad(): void {
    super.onLoad();
    showKnight(this._knight);
    this._countryArea.on('click', this._onCountry, this);
    this._serverArea.on('click', this._onServer, this);
  }

  override onEnable(): void {
    this._show();
  }

  /**
   * Back to the defaults, so that the panel opens without conditions next time; onEnable() then
   * draws them.
   */
  override onDisable(): void {
    this._countryLimit = UN_LIMIT;
    this._isSameServer = false;
  }

  private _onCountry(): void {
    // The choices form a ring: CORP_LIMIT leads back to UN_LIMIT, and otherwise the value goes up
    // by one. The enum's values must therefore stay consecutive, with these two at the ends.
    this._countryLimit = this._countryLimit === CORP_LIMIT ? UN_LIMIT : this._countryLimit + 1;
    this._show();
  }

  private _onServer(): void {
    this._isSameServer = !this._isSameServer;
    this._show();
  }

  private _show(): void {
    this._countryState.text = getText(
      KnightTowerTeamLimit.COUNTRY_LIMIT_STR_ARY[this._countryLimit - 1],
    );
    this._serverState.text = getText(`milleniumprison.${this._isSameServer ? 'on' : 'off'}`);
  }
}
