/*
 * Shows what an exploration has found and lets the player pay to multiply it before taking it. A
 * pouch button asks first and then sends a request; the view changes only when the event for a
 * changed reward arrives, and it then reads the rate from AncientCity. The cells work out their
 * totals from that same rate, so they are refreshed and not filled again. Taking also just sends a
 * request, and the reset event closes the view.
 */
import { AncientCity } from '@/cache/ancient_city/AncientCity';
import { shine } from '@/core/common/shine';
import { View } from '@/core/common/View';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ease, Label, Node, ref, tween } from '@/engine';
import { askForGold } from '@/utils/askForGold';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { RewardRows } from './RewardRows';

const { EXPLORE_SECRETS_BIG_RATE_COST: LARGE, EXPLORE_SECRETS_SMALL_RATE_COST: SMALL } =
  CommonConfig;

/** Final reward with all finds of the exploration, which pouches of silk can multiply. */
export class FinalReward extends View {
  private _rewards = ref(RewardRows, 'rewards');
  private _rate = ref(Label, 'rate');
  private _chest = ref(Node, 'chest');

  override onLoad(): void {
    super.onLoad();
    this._rewards.fill(AncientCity.instance.found);
    this._showRate();
    this.on(EventEnum.ON_ANCIENT_CHANGE_REWARD, this.onChangeReward);
    this.on(EventEnum.ON_ANCIENT_RESET, this.disposeSelf);
  }

  override start(): void {
    super.start();
    shine(this._chest, '35-Settle');
  }

  private _showRate(): void {
    // A rate that is 0 or not yet set counts as 1, as it does in RewardItem, so label and cells
    // agree.
    this._rate.text = getText('ancientCity.rate', AncientCity.instance.rate || 1);
  }

  // Pouches

  onSmallPouch(): void {
    this._draw(SMALL, 1);
  }

  onLargePouch(): void {
    this._draw(LARGE, 0);
  }

  private _draw(price: number, isSmall: number): void {
    askForGold('ancientCity.pouch.ask', price, ConsumeTipEnum.WITHOUT, () =>
      AncientCity.instance.msg.changeReq(isSmall),
    );
  }

  onChangeReward(): void {
    // The label still holds the text of the old rate. If a pouch draws rate 2 again, the new text
    // is equal, and the player gets a notice instead of an animation.
    const before = this._rate.text;
    this._showRate();
    if (this._rate.text === before) {
      inform('ancientCity.pouch.same');
      return;
    }
    const { node } = this._rate;
    node.scale = 2.4;
    tween(node).to(0.35, { scale: 1 }, ease.backOut).start();
    shine(this._chest);
    for (const cell of this._rewards.cells) {
      // A cell keeps the number before multiplying: 900 at rate 5 now counts to 4,500.
      cell.refresh();
      cell.play();
    }
  }

  onTake(): void {
    AncientCity.instance.msg.getRewardReq(0);
  }
}
