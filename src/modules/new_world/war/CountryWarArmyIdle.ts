import { VexaPath } from '@/config/VexaPath';
import { BaseUnit } from '@/core/common/BaseUnit';
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, refs } from '@/engine';
import type { NationalWarBattlePlayerInfo } from '@/network/protocol/ProtocolNewWorld';
import { StringUtil } from '@/utils/StringUtil';

/** Largest length of a name in bytes: three Chinese characters. */
const NAME_LENGTH = 9;

/** Army of a player who waits for a free lane. */
export class CountryWarArmyIdle extends UIItem {
  _soldiers = refs(BaseUnit);
  /** Picture path of the soldiers, below the folder of effects. */
  _file = '';
  /** Whether the soldiers face right. */
  _flipX = false;

  private _nameTxt = ref(Label, 'player_name');

  private _playerInfo: NationalWarBattlePlayerInfo | null = null;
  private _isStart = false;

  override onLoad(): void {
    super.onLoad();
    for (const soldier of this._soldiers) {
      soldier.setFilp(this._flipX);
      soldier.load(VexaPath.EFFECT + this._file);
    }
  }

  override start(): void {
    this._isStart = true;
    this._nameTxt.text = '';
    this._showName();
  }

  get playerInfo(): NationalWarBattlePlayerInfo | null {
    return this._playerInfo;
  }
  set playerInfo(player: NationalWarBattlePlayerInfo | null) {
    this._playerInfo = player;
    this._showName();
  }

  private _showName(): void {
    if (this._isStart && this._playerInfo) {
      this._nameTxt.text = StringUtil.strEllipsis(this._playerInfo.name, NAME_LENGTH);
    }
  }
}
