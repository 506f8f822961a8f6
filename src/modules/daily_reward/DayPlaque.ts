/*
 * Shows a day's state and its best gift on a plaque, and sets the plaque off when its day is
 * chosen. Content and choice are set separately, so either can change without the other.
 */
import { groundOf } from '@/core/common/prizeQuality';
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { KitSprite } from '@/theme/KitSprite';
import { type Offering, OfferState } from '@/theme/OfferState';
import { INK } from '@/theme/text';
import { showAsyncImage } from '@/utils/asyncPictures';

const CHOSEN = 1.16;

/** Plaque of a day with its best gift. */
export class DayPlaque extends UIItem {
  private _state = ref(OfferState, 'cell');
  private _quality = ref(KitSprite, 'cell/goods/quality');
  private _icon = ref(Sprite, 'cell/goods/icon');
  private _name = ref(Label, 'name');

  show(reward: CostInfoData | undefined, state: Offering): void {
    this._state.state = state;
    // Without a reward the state still changes, but the picture and its ground stay as they were.
    if (reward) {
      this._quality.part = groundOf(reward);
      showAsyncImage(this._icon, reward.icon);
    }
  }

  set isChosen(isChosen: boolean) {
    this.node.scale = isChosen ? CHOSEN : 1;
    this._name.node.color = isChosen ? INK.gold : INK.sand;
  }
}
