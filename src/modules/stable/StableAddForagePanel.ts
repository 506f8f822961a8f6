/*
 * Lets the player pick an amount of hay for one horse and sends it as a request. initData has to
 * run first, since the tip, the warnings and the request all rely on the horse it stores.
 * Confirming sends that horse's blood with the amount and then only hides the panel, so it can be
 * filled again.
 */
import { Account } from '@/cache/account/Account';
import { AdjustNumBase } from '@/core/common/AdjustNumBase';
import { ask } from '@/core/common/ask';
import { Label, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { HorseData } from '@/static_data/HorseData';
import { getText } from '@/utils/getText';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';

interface Meal {
  /** The hay that the horse can use and the player has. */
  maxVal: number;
  data: HorseData;
}

/** Asks how much hay a horse is to get. */
export class StableAddForagePanel extends AdjustNumBase {
  override _tip = ref(Label, 'bg/tip');

  private _horse: HorseData | null = null;

  initData({ maxVal, data }: Meal): void {
    this._horse = data;
    this.node.active = true;
    // With a maxVal of 0 the tip gives the reason instead of an amount, the same one that confirm
    // warns of.
    this._setUp(maxVal, null, (hay) =>
      maxVal > 0 ? markedText('horse.feed.tip', hay, hay) : this._reason,
    );
  }

  override confirm(): void {
    const { _horse: horse, _value: num } = this;
    if (!horse || num <= 0) {
      warn(this._reasonKey);
      return;
    }
    ask(
      Protocol.C_2_S_HORSE_FEED_FORAGE,
      { blood: horse.blood, num },
      Protocol.S_2_C_HORSE_FEED_FORAGE,
    );
    this.disposeSelf();
  }

  /** The stable keeps it for the next meal. */
  override disposeSelf(): void {
    this.node.active = false;
  }

  private get _reason(): string {
    return getText(this._reasonKey);
  }

  private get _reasonKey(): string {
    // This comes before the look at the stock: a full horse gives this reason even when forageNum
    // is 0.
    if (this._horse?.isMaxStar) {
      return 'horse.feed.full';
    }
    return Account.get().role.stable.forageNum > 0 ? 'horse.feed.choose' : 'horse.feed.none';
  }
}
