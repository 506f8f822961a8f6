/*
 * One button serves both directions: `show` labels it by whether the cost is already covered, and
 * `onUse` makes the same comparison again at the tap to pick the request.
 */
import { ask } from '@/core/common/ask';
import { Button, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { InsightFood } from '@/static_data/InsightConfig';
import { CCUtil } from '@/utils/CCUtil';
import { getText } from '@/utils/getText';
import { InsightFoodItem } from './InsightFoodItem';

/** Feeds a food to the general, or gives it back to the player. */
export class InsightUseMaterialItemLogic extends InsightFoodItem {
  private _button = ref(Button, 'use');

  protected override show({ cost, lang }: InsightFood): void {
    const isFed = this.fed >= cost;
    CCUtil.btnName(
      this._button,
      getText(isFed ? 'insight.older.back' : 'insight.older.feed', lang),
    );
    // The missing part has to be in stock as a whole: with a cost of 20 and 5 fed, 15 in stock
    // light the button and 14 do not. Giving back needs no stock.
    this._button.interactable = isFed || this.fed + this.stock >= cost;
  }

  onUse(): void {
    const general_id = this._panel?.insightInfo?.general_id;
    // An id of 0 ends here as well, so nothing is sent without a general.
    if (!this.resource || !general_id) {
      return;
    }
    const { cost, style } = this.resource;
    if (this.fed >= cost) {
      ask(
        Protocol.C_2_S_GENERAL_EXTRA_SPIT_OUT_FOOD,
        { general_id, style },
        Protocol.S_2_C_GENERAL_EXTRA_SPIT_OUT_FOOD,
      );
    } else {
      ask(Protocol.C_2_S_GENERAL_EAT_FOOD, { general_id, style }, Protocol.S_2_C_GENERAL_EAT_FOOD);
    }
  }
}
