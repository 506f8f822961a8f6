/*
 * Checks that the buy button of the VIP window and the claim button of the gift window send their
 * requests.
 */
import { open, role, testButtons } from '@test/buttons';
import { openView } from '@test/testStage';
import { vi } from 'vitest';
import { RechargeGiftEnum } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';

async function openFirstPayment(): Promise<Node> {
  // The claim button reacts only while a gift is due, so the state is fixed before the window
  // opens.
  vi.spyOn(role.activity, 'firstPayReward', 'get').mockReturnValue(RechargeGiftEnum.FIRST_GIFT);
  return (await openView(ViewModule.RECHARGE_GIFT_VIEW)).node;
}

testButtons([
  ['btnBuyGift', open(ViewModule.PAY_VIEW), 'C_2_S_BUY_VIP_REWAES_GIFT'],
  ['reward_btn', openFirstPayment, 'C_2_S_ONLINE_REWARD_FIRST_PAY'],
]);
