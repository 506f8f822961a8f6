/*
 * Shows the player's own name and level and holds two switches for the team he may create. A tap
 * flips a switch and redraws the labels; calLimit turns both switches into one TeamLimit when the
 * lobby sends its request for a new team.
 */
import { Account } from '@/cache/account/Account';
import { PeerList } from '@/cache/connection/PeerList';
import { UIItem } from '@/core/common/UIItem';
import { TeamLimit } from '@/core/enum/CrossBattleEnum';
import { Label, ref, Toggle } from '@/engine';
import { getText } from '@/utils/getText';

/**
 * Shown as it is: neither switch changes it, and calLimit does not pass it on.
 */
const LEVEL = '230';

/** The player alone, and whom the team that he is about to create lets in. */
export class CreateTeamNoTeamItem extends UIItem {
  private _ownName = ref(Label, 'own/name');
  private _ownLevel = ref(Label, 'own/level');
  private _levelLimit = ref(Label, 'level_limit');
  private _teamLimitLabel = ref(Label, 'team_limit/label');
  private _sameServerLabel = ref(Label, 'same_server/label');
  private _sameServerBtn = ref(Toggle, 'same_server');

  /**
   * Both switches start off, so a team created without touching them gets NO_LIMIT.
   */
  private _teamLimitOn = false;
  private _sameServerOn = false;

  override start(): void {
    const { accName: name, level } = Account.get().role;
    this._ownName.text = `[${PeerList.get().serverName}]${name}`;
    this._ownLevel.text = `Lv.${level}`;
    this.updateData();
  }

  onTeamLimitClick(): void {
    this._teamLimitOn = !this._teamLimitOn;
    this.updateData();
  }

  onServerLimitClick(): void {
    this._sameServerOn = !this._sameServerOn;
    this.updateData();
  }

  updateData(): void {
    const { _teamLimitOn: isLimited, _sameServerOn: isNear } = this;
    this._levelLimit.text = LEVEL;
    this._teamLimitLabel.text = getText(`milleniumprison.${isLimited ? 'samecountry' : 'nolimit'}`);
    this._sameServerLabel.text = getText(`dialog.af.${isNear ? 'text5' : 'text6'}`);
    // The server switch can be tapped only while the country limit is on, since calLimit ignores
    // it otherwise.
    this._sameServerBtn.interactable = isLimited;
    // A switch that means nothing looks like it.
    this._sameServerBtn.node.opacity = isLimited ? 255 : 110;
  }

  /** The limit to one server counts only among countrymen. */
  calLimit(): TeamLimit {
    // Checked first because _sameServerOn keeps its value when the country limit is switched off.
    // With both on the result is SAME_COUNTRY_AND_SERVER; switching the country off then gives
    // NO_LIMIT.
    if (!this._teamLimitOn) {
      return TeamLimit.NO_LIMIT;
    }
    return this._sameServerOn ? TeamLimit.SAME_COUNTRY_AND_SERVER : TeamLimit.SAME_COUNTRY;
  }
}
