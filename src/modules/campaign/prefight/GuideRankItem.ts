/*
 * Shows one place of a ranking as either taken or free, and replays the report of its holder on a
 * tap. All drawing happens in the setter: null brings up the waiting picture and empty texts, a
 * record brings up portrait, server, name and power. The item can be given new records again and
 * again.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite, withCommas } from '@/engine';
import type { RemotInstanceNpcGuide } from '@/network/protocol/ProtocolCampaign';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';

/** A place among the strongest who have beaten the enemy. It may still be free. */
export class GuideRankItem extends UIItem {
  /** The place, from 0; set before the item starts. */
  rankIndex = 0;
  /** The pictures of all places. */
  _rankIconAry: readonly string[] = [];

  private _rankIcon = ref(Sprite, 'rank_icon');
  private _playerIcon = ref(Node, 'player_icon');
  private _portrait = ref(Sprite, 'player_icon/icon');
  private _serverNameLab = ref(Label, 'server_name_lab');
  private _playerNameLab = ref(Label, 'player_name_lab');
  private _powerNameLab = ref(Label, 'power_name_lab');
  private _waitIcon = ref(Node, 'wait_icon');

  private _data: RemotInstanceNpcGuide | null = null;

  override start(): void {
    showAsyncImage(this._rankIcon, this._rankIconAry[this.rankIndex] ?? '');
    // Draws the free state through the setter. This also drops a record assigned earlier, so
    // records have to be set after the start.
    this.data = null;
    this.node.on('touch-end', this._replay, this);
  }

  set data(value: RemotInstanceNpcGuide | null) {
    this._data = value;
    // The item is reused, so the former portrait is cleared before the next one loads or the place
    // becomes free.
    clearAsyncImage(this._portrait);
    this._playerIcon.active = value !== null;
    this._waitIcon.active = value === null;
    this._serverNameLab.text = value ? `[${value.server_name}]` : '';
    this._playerNameLab.text = value?.name ?? '';
    this._powerNameLab.text = value ? getText('bug.other20') + withCommas(value.power) : '';
    if (value) {
      showAsyncImage(
        this._portrait,
        Formula.generalIcon(value.img_type, value.img_id) ?? '',
        undefined,
        (reason) => void console.log('GuideRankItem -->', reason),
      );
    }
  }

  private _replay(): void {
    if (this._data) {
      const { report_id, report_address } = this._data;
      // The address comes with the record and is needed along with the id to name the report.
      Account.get().role.battle.showBattle(report_id, report_address);
    }
  }
}
