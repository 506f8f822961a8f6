/*
 * Sets up ExchangeTab for the FULL_CUP_MATCHPOINT activity by supplying its texts, its balance and
 * its two requests.
 */
import { Competition } from '@/cache/competition/Competition';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ExchangeTab } from './ExchangeTab';

/** Exchange for the currency of competitions on this server. */
export class CompetitionPointExchange extends ExchangeTab {
  protected override readonly _type = ACTIVITY_TYPE.FULL_CUP_MATCHPOINT;
  protected override readonly _pay = 'competition.points.local';
  protected override readonly _poor = 'dialog.competition.text167';

  protected override get _owned(): number {
    // This tab spends integral, although its requests say point; mixing up the two fields would
    // show the other currency's balance.
    return Competition.instance.points?.integral ?? 0;
  }

  protected override _askHistory(): void {
    Competition.instance.msg.pointExchangeHistroyReq();
  }

  protected override _ask(ident: number, index: number): void {
    Competition.instance.msg.pointExchangeReq(ident, index);
  }
}
