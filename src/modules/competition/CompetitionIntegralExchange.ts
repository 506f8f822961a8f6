/*
 * Sets up ExchangeTab for the FULL_CUP_INTEGRAL activity by supplying its texts, its balance and
 * its two requests.
 */
import { Competition } from '@/cache/competition/Competition';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ExchangeTab } from './ExchangeTab';

/** Exchange for the currency of competitions between servers. */
export class CompetitionIntegralExchange extends ExchangeTab {
  protected override readonly _type = ACTIVITY_TYPE.FULL_CUP_INTEGRAL;
  protected override readonly _pay = 'competition.points.cross';
  protected override readonly _poor = 'dialog.competition.text166';

  protected override get _owned(): number {
    // The balance is point here, although the class and its requests say integral; it reads 0
    // while points is null or undefined.
    return Competition.instance.points?.point ?? 0;
  }

  protected override _askHistory(): void {
    Competition.instance.msg.integralExchangeHistroyReq();
  }

  protected override _ask(ident: number, index: number): void {
    Competition.instance.msg.integralExchangeReq(ident, index);
  }
}
