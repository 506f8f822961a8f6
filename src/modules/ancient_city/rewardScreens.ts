import { AncientCity } from '@/cache/AncientCity';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { assets } from '@/engine';
import { describeRewards } from './describeRewards';

// Each does without its screen where there is none.

/** Lets the player raise the final reward, and take it. */
export function openFinalReward(): void {
  const { ANCIENT_CITY_FINAL_REWARD } = ViewModule;
  if (assets.hasPrefab(ANCIENT_CITY_FINAL_REWARD)) {
    UIManager.instance.open(ANCIENT_CITY_FINAL_REWARD);
  } else {
    AncientCity.instance.msg.getRewardReq(0);
  }
}

/** Shows what the present exploration has found. */
export function openFinds(): void {
  const { ANCIENT_CITY_REWARD, COMMON_REWARD_UI } = ViewModule;
  if (assets.hasPrefab(ANCIENT_CITY_REWARD)) {
    UIManager.instance.open(ANCIENT_CITY_REWARD);
  } else {
    UIManager.instance.open(COMMON_REWARD_UI, describeRewards(AncientCity.instance.found));
  }
}
