import { LaternEnum } from '@/core/enum/EventBattleEnum';
import { FULL } from '@/rules/lanterns';
import type { RewardRow } from '@/static_data/RewardRow';
import { type Gift, rewardOf } from '../activity/festivals';
import { secondsSince } from '../time';
import { OFFER } from './offer';

/** Seconds that a lantern takes to the moon without help. */
const RISE = 8 * 3600;
const POINTS_OF_HELP = 10;

export const targetsOf = (kind: LaternEnum): readonly Gift[] =>
  kind === LaternEnum.SENIOR ? OFFER.senior : OFFER.ordinary;

/** Wish on a lantern on its way to the moon. */
export class Wish {
  readonly begunAt = Date.now();
  private _helps = 0;

  constructor(
    readonly kind: LaternEnum,
    /** Index among the targets of its kind. */
    readonly target: number,
  ) {}

  get points(): number {
    const risen = (FULL * secondsSince(this.begunAt)) / RISE;
    return Math.min(FULL, Math.floor(risen) + POINTS_OF_HELP * this._helps);
  }

  get reward(): RewardRow {
    return rewardOf(targetsOf(this.kind)[this.target]);
  }

  help(): void {
    this._helps++;
  }
}
