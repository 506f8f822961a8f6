/*
 * Lists the fronts that have rewards and can claim all waiting ones with one button. onLoad builds
 * the rows and keeps them in _rows; later they are not rebuilt but told to refresh, which also
 * moves them by their zIndex. The events for a single claim and for claiming all end in the same
 * handler.
 */
import { EightTroops } from '@/cache/EightTroops';
import { ask } from '@/core/common/ask';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { addCopy, prefabRef, ref, ScrollView } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { inform } from '@/utils/inform';
import { EightTroopsRewardListItem } from './EightTroopsRewardListItem';
import { rewardsOfFronts } from './rewardsOfFronts';

/** Rewards of the fronts at the present difficulty, each once. */
export class EightTroopsRewardView extends View {
  _rewardListItem = prefabRef();
  _scroll = ref(ScrollView, 'panel/scroll');

  private readonly _rows: EightTroopsRewardListItem[] = [];

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.SHI_BING_REWARD_ACK, this._onReward);
    this.on(EventEnum.SHI_BING_ONEKEY_REWARD_ACK, this._onReward);
    // The difficulty is read here, so the rows remain those of the mode at loading.
    for (const [front, rewards] of rewardsOfFronts()) {
      const row = addCopy(this._scroll.content, this._rewardListItem, EightTroopsRewardListItem);
      row.init(front, rewards);
      this._rows.push(row);
    }
  }

  override start(): void {
    super.start();
    this._refresh();
  }

  onClose(): void {
    this.disposeSelf();
  }

  onOneKeyReward(): void {
    const request = { level: EightTroops.instance.mode };
    // An empty list of fronts means that nothing was waiting, and the player is told so instead of
    // seeing the message of success.
    ask(
      Protocol.C_2_S_EIGHT_TROOS_REWARD_ONEKEY,
      request,
      Protocol.S_2_C_EIGHT_TROOS_REWARD_ONEKEY,
      { onAnswer: ({ fronts }) => fronts.length === 0 && inform('eightTroops.reward.none') },
    );
  }

  private _onReward(): void {
    inform('dialog.achievement.getsuccess');
    // The refresh below does not wait for the sound.
    void AudioMgr.instance.playSfx('34-Develop');
    this._refresh();
  }

  private _refresh(): void {
    for (const row of this._rows) {
      row.refresh();
    }
  }
}
