import { Account } from '@/cache/account/Account';
import type { CampaignTypeEnum } from '@/core/enum/CampaignEnum';

/**
 * What the entrances of the main city ask the features behind them. Each feature's model answers as far as it
 * has the member; one without it has nothing to show yet.
 */
interface Features {
  campaign: { enterInstance(id: number, type: CampaignTypeEnum): void };
}

type AsFarAsBuilt = { [Name in keyof Features]: Partial<Features[Name]> & { name: string } };

export function features(): AsFarAsBuilt {
  return Account.get().role;
}

/** Leads to a chapter of the campaign or, while chapters cannot be chosen, to where the player is. */
export function enterInstance(id: number, type: CampaignTypeEnum): void {
  const { campaign } = features();
  if (campaign.enterInstance) {
    campaign.enterInstance(id, type);
  } else {
    Account.get().role.campaign.enterCurCampagin();
  }
}
