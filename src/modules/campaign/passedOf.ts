import { Account } from '@/cache/account/Account';
import { NpcTypeEnum } from '@/core/enum/CampaignEnum';
import type { CampaignRow } from '@/static_data/CampaignRow';

/**
 * Number of beaten enemies in the player's chapter, such as "7/10"; empty until its map has loaded.
 */
export function passedOf(row: CampaignRow): string {
  const npcs = Object.values(row.campaign_data?.Object ?? {});
  const all = npcs.filter(({ type }) => Number(type) !== NpcTypeEnum.HIDE).length;
  const passed = Account.get().role.campaign.curPassNpcAry.length;
  return all > 0 ? `${Math.min(passed, all)}/${all}` : '';
}
