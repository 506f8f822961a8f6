/*
 * Builds the gift dialog: a ground with a host, two gift sections, and a recharge and a claim
 * button below them. Gift puts its index into the node names, so title_0 and title_1 keep the
 * sections apart. The strips for the rewards start empty, and the reward prefab goes to
 * RechargeGiftView.
 */
import { Layout } from '@/engine';
import { GiftGround } from '@/modules/daily_reward/com/GiftGround';
import { RechargeGiftView } from '@/modules/recharge/RechargeGiftView';
import {
  CloseButton,
  Dim,
  GoldButton,
  Heading,
  OfferTitle,
  RedButton,
  Rich,
  Stamp,
  Well,
} from '@/theme';
import giftItem from './recharge_gift_item';

/** The gifts lie left of their host. */
const MIDDLE = -144;
/**
 * Width of both wells, which span x = -428 to 140 about MIDDLE. The right-aligned title text ends
 * 20 inside that edge, at 120.
 */
const WIDTH = 568;

/** A gift with its heading, what it asks for, and its rewards. */
const Gift = ({ index, title, y }: { index: number; title: string; y: number }) => (
  <>
    <Well size={[WIDTH, 156]} x={MIDDLE} y={y} />
    <Heading text={title} width={WIDTH - 16} x={MIDDLE} y={y + 56} />
    <Rich name={`title_${index}`} size={20} align="right" x={MIDDLE + WIDTH / 2 - 20} y={y + 56} />
    <node name={`h_layout_${index}`} size={[0, 106]} x={MIDDLE} y={y - 20}>
      <Layout type="horizontal" fits spacing={6} />
    </node>
    <Stamp
      name={`finish_icon_${index}`}
      text="已领取"
      size={[110, 46]}
      x={MIDDLE + 212}
      y={y - 16}
    />
  </>
);

/**
 * Sections lie 164 apart, which leaves 8 between wells 156 high. The two lower buttons stand 120
 * to either side of MIDDLE, at -264 and -24, so they move with it.
 */
export default (
  <node name="recharge_gift_ui" size="full">
    <RechargeGiftView _giftItemPrefab={giftItem} />
    <Dim />
    <node name="panel">
      <GiftGround name="ground" place="vault" host="sunshangxiang" gifts="fortune" />
      <OfferTitle text="首充有礼" size={52} x={-424} y={202} />
      <Gift index={0} title="首充礼包" y={84} />
      <Gift index={1} title="超级礼包" y={-80} />
      <RedButton
        name="recharge_btn"
        text="充值"
        size={[200, 58]}
        x={MIDDLE - 120}
        y={-204}
        click="_onRechargeBtn"
      />
      <GoldButton
        name="reward_btn"
        text="领取奖励"
        size={[200, 58]}
        x={MIDDLE + 120}
        y={-204}
        click="_onRewardBtn"
      />
      <CloseButton name="close_btn" x={430} y={234} click="disposeSelf" />
    </node>
  </node>
);
