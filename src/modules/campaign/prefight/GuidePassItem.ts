/*
 * Fills one row in a list of victories: portrait, name and level come from a single record, and a
 * tap replays the report that belongs to it. The record may be set before or after the row starts.
 * Whichever of the two happens later does the drawing, through the same method. The country must
 * already be assigned at that moment, because the portrait is chosen from it as well as from the
 * name.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { Picture, RichText, ref } from '@/engine';
import type { InstanceNpcGuide } from '@/network/protocol/ProtocolCampaign';
import { plainText } from '@/utils/plainText';
import { strangersHead } from '@/utils/strangersHead';

/** Lord who has beaten the enemy; a tap shows the fight. */
export class GuidePassItem extends UIItem {
  /** Whose lord he is; known before his record is shown. */
  country = COUNTRY_TYPE.NEUTRAL;

  private _face = ref(Picture, 'face/icon');
  private _passPlayerLab = ref(RichText, 'pass_player_lab');

  private _data: InstanceNpcGuide | null = null;
  private _isStart = false;

  set data(value: InstanceNpcGuide) {
    this._data = value;
    if (this._isStart) {
      this._show(value);
    }
  }

  override start(): void {
    this._isStart = true;
    // Stays empty until a record is set, which may happen after the start.
    this._passPlayerLab.text = '';
    if (this._data) {
      this._show(this._data);
    }
    this.node.on('touch-end', this._replay, this);
  }

  private _show({ attacker_name, level }: InstanceNpcGuide): void {
    this._face.path = strangersHead(attacker_name, this.country);
    const name = plainText(attacker_name);
    this._passPlayerLab.text = `<color=#e9e7cf>${name}</c><color=#ffe297>  Lv.${level}</color>`;
  }

  private _replay(): void {
    if (this._data) {
      Account.get().role.battle.showBattle(this._data.report_id);
    }
  }
}
