import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';

/** What each of the first seven logins brings. */
export class SevenLoginJson extends BaseStaticDataJson<{ ident: number; Reward: RewardRow[] }> {
  static readonly FILE_NAME = 'SevenLogin';
  protected readonly topKey = 'SevenLogin';
}
