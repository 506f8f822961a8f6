import { Account } from '@/cache/account/Account';
import { DISCOUNT_TYPE } from '@/core/enum/TypeEnum';
import type { Answers } from '@/network/protocol/Protocol';
import { leftOf, priceOfBlow, priceOfBomb } from '@/rules/jars';

type Info = Answers['S_2_C_PLAY_JAR_INFO'];

/** The player's blows and the board that he sees: what the server has told, and what has happened since. */
export class JarBoard {
  /** Free blows left, and how many he has bought. */
  hitCount: number;
  times: number;
  /** The jars that are broken, and the prizes that are won. */
  jarInfo: number;
  rewardInfo: number;

  /** @param level the `jarType` */
  constructor(info: Info, level: number) {
    this.hitCount = info.hitCount;
    this.times = info.times;
    [this.jarInfo, this.rewardInfo] = [
      [info.jarInfo, info.rewardInfo],
      [info.jarInfoAd, info.rewardInfoAd],
      [info.jarInfoSp, info.rewardInfoSp],
    ][level];
  }

  /** The gold for the next blow; 0 while there are free ones. */
  get cost(): number {
    return this.hitCount > 0 ? 0 : priceOfBlow(this, this._discount);
  }

  /** The gold for breaking all jars that are left. */
  get boomCostGold(): number {
    return priceOfBomb(leftOf(this.jarInfo).length, this, this._discount);
  }

  /** The prizes that are still in the jars. */
  get prizes(): number[] {
    return leftOf(this.rewardInfo);
  }

  /** Counts up with each blow of the day, from wherever it began. */
  get spent(): number {
    return this.times - this.hitCount;
  }

  /** Free blows are used first. */
  spendBlow(): void {
    if (this.hitCount > 0) {
      this.hitCount--;
    } else {
      this.times++;
    }
  }

  breakJar(pos: number, prize: number): void {
    this.jarInfo |= 1 << pos;
    this.rewardInfo |= 1 << prize;
  }

  private get _discount(): number {
    return Account.get().role.getDiscountById(DISCOUNT_TYPE.PLAY_JAR);
  }
}
