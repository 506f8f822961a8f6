/*
 * Ties the rows under the SevenLogin key to the look-ups inherited from BaseStaticDataJson.
 */
import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';

/** Rewards of the first seven logins. */
export class SevenLoginJson extends BaseStaticDataJson<{ ident: number; Reward: RewardRow[] }> {
  static readonly FILE_NAME = 'SevenLogin';
  protected readonly topKey = 'SevenLogin';
}
