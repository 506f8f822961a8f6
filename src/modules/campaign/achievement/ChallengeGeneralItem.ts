/*
 * Fills one cell for an enemy who has to be beaten several times: his name and picture, the points
 * he is worth and a counter. The row given to challengeInfoCfg is kept, and both the counter and
 * the tap read it, so it has to be set before challengeNum. A tap hands the stored chapter id and
 * the enemy's object id to the campaign.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { Label, RichText, ref, Sprite } from '@/engine';
import type { CampaignRow } from '@/static_data/CampaignRow';
import type { MapObjectRow } from '@/static_data/InstanceMap';
import { picturePath } from '@/static_data/picturePath';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';

type ChallengeRow = NonNullable<CampaignRow['Challenge']>[number];

const WHITE = 0xffffff;
const COUNT_COLOUR = 0xffffcc;

/** Enemy to beat several times, with the points for it. */
export class ChallengeGeneralItem extends UIItem {
  private _integral = ref(Label, 'integral_txt');
  private _name = ref(Label, 'name_txt');
  private _icon = ref(Sprite, 'pin/face/icon');
  private _progress = ref(RichText, 'progress_txt');

  private _campaignId = 0;
  private _challenge: ChallengeRow | null = null;

  set campaignId(id: number) {
    this._campaignId = id;
  }

  set challengeInfoCfg(challenge: ChallengeRow) {
    this._challenge = challenge;
    this._integral.text = challenge.score + getText('dialog.achievement.fen');
  }

  set generalObject(npc: MapObjectRow | null) {
    this._name.text = npc?.name ?? '';
    this._name.node.color = WHITE;
    if (npc) {
      showAsyncImage(this._icon, picturePath(npc.headIcon));
    } else {
      // Without an enemy the picture is cleared, so that a cell used before does not keep the last
      // face.
      clearAsyncImage(this._icon);
    }
  }

  /** Number of the player's victories over him. */
  set challengeNum(count: number) {
    // The count is capped: 5 victories where 3 are asked read 3/3. Without a row it reads 0/0.
    const times = this._challenge?.times ?? 0;
    const text = StringUtil.rich(`${Math.min(count, times)}/${times}`, COUNT_COLOUR);
    this._progress.text = getText('dialog.achievement.beat') + text;
  }

  override start(): void {
    this.node.on('click', this._onTap, this);
  }

  private _onTap(): void {
    if (this._challenge) {
      Account.get().role.campaign.showCampaign(this._campaignId, this._challenge.objectId);
    }
  }
}
