/*
 * Fills a row with a score and its reward cells, and switches its marks as the reward goes from
 * waiting to ready to got. `show` sets the fixed content and connects the button; the `state`
 * setter can then run again and again, and uses the state kept in `ground` to notice a fresh
 * claim.
 */
import { UIItem } from '@/core/common/UIItem';
import { Button, Label, Node, prefabRef, ref, tween } from '@/engine';
import type { RedLandScoreRow } from '@/static_data/RedLandBattleRewards';
import { type Offering, OfferState } from '@/theme';
import { fillRewards } from './fillRewards';

const FADED = 110;

/** Row with a number of points and its reward. */
export class ScoreRewardItem extends UIItem {
  _cell = prefabRef();

  private _score = ref(Label, 'lb_num');
  private _rewards = ref(Node, 'reward_list');
  private _unreached = ref(Node, 'd1102');
  private _stamp = ref(Node, 'stamp');
  private _button = ref(Button, 'btn_get_reward');
  private _ground = ref(OfferState, 'ground');

  show(tier: RedLandScoreRow, onGet: (button: Button) => void): void {
    this._score.text = tier.score;
    fillRewards(this._rewards, this._cell, tier.Reward);
    this._button.node.on('click', onGet);
  }

  /** Shows the state of the reward, with an animated stamp right after a claim. */
  set state(state: Offering) {
    // Has to be read before `ground` takes the new state; a repeated 'got' plays nothing.
    const isNew = this._ground.state === 'ready' && state === 'got';
    this._ground.state = state;
    this._unreached.active = state === 'waiting';
    this._stamp.active = state === 'got';
    this._button.node.active = state === 'ready';
    // Any update makes the button usable again, even if the state stays the same.
    this._button.interactable = true;
    this._rewards.opacity = state === 'got' ? FADED : 255;
    if (isNew) {
      this._stamp.scale = 1.6;
      tween(this._stamp).to(0.18, { scale: 1 }).start();
    }
  }
}
