import { Account } from '@/cache/account/Account';
import { CAMPAIGN_NPC_ID } from '@/core/enum/CampaignEnum';
import { WEAK_GUIDE_KEY } from '@/core/enum/GuideEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { StaticData } from '@/static_data/StaticData';
import { NewGuideMgr } from '../NewGuideMgr';

/** Hints that a tab offers once an enemy of the campaign has been beaten. */
const TAB_HINTS = [
  [MOUDLE_TYPE.MOUDLE_GENERAL_RECRUIT, CAMPAIGN_NPC_ID.PEI_YUAN_SHAO, WEAK_GUIDE_KEY.KEY_3],
  [MOUDLE_TYPE.MOUDLE_GENERAL_DRILL, CAMPAIGN_NPC_ID.ZHANG_YAN, WEAK_GUIDE_KEY.KEY_5],
] as const;

/** Points out what the tabs of a window are good for. */
export function offerTabHints(menuIds: readonly number[]): void {
  for (const [menuId, npcId, hint] of TAB_HINTS) {
    if (menuIds.includes(menuId) && Account.get().role.campaign.isNpcPass(npcId)) {
      NewGuideMgr.instance.checkDoWeakGuide(hint);
    }
  }
}

/** Points out the button with which a tab's first success begins. */
export function offerPanelHints(menuId: number): void {
  const hints = StaticData.instance.newGuide.getHintsOfTab(menuId);
  NewGuideMgr.instance.checkDoNextWeakGuide(hints);
}
