/*
 * Builds the login reward page: a title and note over a scrolling list of offers, with the host's
 * scene behind. LoginRewardUI gets the offer row as a prefab and fills the list.
 */
import { CurrencyNodes } from '@/core/common/CurrencyNodes';
import { BlockInput } from '@/engine';
import { LoginRewardUI } from '@/modules/daily_reward/LoginRewardUI';
import { HeadBar, Occasion, OfferNote, OfferTitle, ScrollArea, WindowGround } from '@/theme';
import item from './login_rate_item';

/**
 * The list reaches from x -600 to 190 and leaves the rest of the width to the scene. Window ground
 * and scene stand before it, as later nodes are drawn over earlier ones.
 */
export default (
  <node name="login_reward_view" size="full">
    <LoginRewardUI _rateItemPfb={item} />
    <BlockInput />
    <WindowGround />
    <Occasion place="treasure" host="diaochan_fengyi" gifts="fortune" />
    <OfferTitle text="#login.reward.title#" x={-598} y={208} />
    <OfferNote text="#login.reward.note#" width={480} x={-358} y={150} />
    <ScrollArea name="list" size={[790, 464]} spacing={8} padding={14} x={-205} y={-124} />
    <HeadBar title="#login.reward.head#" close="btnClose" onClose="disposeSelf">
      <CurrencyNodes />
    </HeadBar>
  </node>
);
