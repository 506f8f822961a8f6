/*
 * Gives the greeting gift of the present VIP level and sells the chests, recording both in
 * player.info so that neither is given twice.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { VipGift } from '@/static_data/VipGift';
import { VipShopGift } from '@/static_data/VipShopGift';
import { feature } from '../feature';
import { table } from '../table';

const greetings = table(VipGift);
const chests = table(VipShopGift);

/** Benefits of VIP levels: a gift, and one discounted chest each. */
export default feature((player, { on, send, pay, gain }) => {
  const { info } = player;

  on(Protocol.C_2_S_DRAW_VIP_REWARD, () => {
    const greeting = greetings.getVipRewardByLvl(info.vip_level);
    // Only the present level's gift is given: a rise from 2 to 5 pays that of 5 and passes over 3
    // and 4.
    if (!greeting || info.vip_reward_level >= info.vip_level) return;
    info.vip_reward_level = info.vip_level;
    gain(...greeting.Reward);
    send(Protocol.S_2_C_DRAW_VIP_REWARD, { vip_lv: info.vip_level });
  });

  on(Protocol.C_2_S_BUY_VIP_REWAES_GIFT, ({ vipLevel }) => {
    const chest = chests.getItemById(vipLevel);
    // Each level has its own bit, so the chest of level 3 is recorded as 8.
    const isBought = (info.vip_buy_gift_info & (1 << vipLevel)) !== 0;
    const mayBuy = chest && !isBought && vipLevel <= info.vip_level;
    // Payment is tried last, so a refused purchase costs nothing.
    if (mayBuy && pay({ costType: Kind.GOLD, value: chest.nowCost })) {
      info.vip_buy_gift_info |= 1 << vipLevel;
      gain(...chest.Reward);
    }
    send(Protocol.S_2_C_BUY_VIP_REWARD_GIFT, { rewardInfo: info.vip_buy_gift_info });
  });
});
