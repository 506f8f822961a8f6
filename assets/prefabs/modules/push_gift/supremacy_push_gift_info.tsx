/*
 * The supremacy page of a push gift, used by supremacy_push_gift_view, with a lady beside the
 * offer in place of the host. It shares the reward item and GiftStrip with the other page, but its
 * time label is a child of the strip. The _timeLb path therefore leads through rewardScroll and
 * depends on the name of the strip's node.
 */
import { Animator, Picture, Sprite, tween } from '@/engine';
import { GiftStrip } from '@/modules/push_gift/GiftStrip';
import { SupremacyPushGiftInfoUI } from '@/modules/push_gift/SupremacyPushGiftInfoUI';
import { INK, OfferTitle, Part, RedButton, Seal, Text } from '@/theme';
import item from './push_gift_reward_item';

/**
 * Prefix for this page's own pictures, the board and the fire; halo, figure and gifts come from
 * other folders.
 */
const SCENES = 'ui/scenes/push_gift/';
/** The middle of the words, beside the lady. */
const MIDDLE = 116;

/**
 * The halo lies at 72, 56, just where discountLb is, and must move along with it. It turns with
 * by, which adds 360 degrees to the present angle each round of 12 seconds; a to would reach its
 * angle once and then stand still.
 */
export default (
  <node name="supremacy_push_gift_info" size={[1280, 600]}>
    <SupremacyPushGiftInfoUI _rewardItemPfb={item} _timeLb="mainNode/rewardScroll/timeLb" />
    <node name="mainNode">
      <node name="bg" size={[880, 460]} x={-20}>
        <Picture sizing="custom" path={`${SCENES}board/ruler`} />
        <Part part="ui/kit/heading" name="superTxtBg" size={[120, 40]} x={-62} y={56} />
        <Text name="superTxt" text="#push.gift.worth#" size={26} outline={4} x={-58} y={56} />
      </node>
      <node name="effNode">
        <node name="discountEff" size={[230, 230]} x={72} y={56}>
          <Picture sizing="custom" path="ui/scenes/draw/halo" />
          <Animator
            defaultClip="turn"
            motions={{ turn: (node) => tween(node).by(12, { angle: 360 }).forever() }}
          />
        </node>
        <node name="fireEff" size={[80, 100]} anchor={[0.5, 0.08]} x={346} y={-196}>
          <Picture sizing="custom" path={`${SCENES}fire`} />
          <Animator
            defaultClip="flicker"
            motions={{
              // Only the height changes, and the anchor near the foot holds the base in place, so
              // the flame licks upwards; one round takes 0.28 seconds.
              flicker: (node) =>
                tween(node).to(0.12, { scaleY: 1.12 }).to(0.16, { scaleY: 0.94 }).forever(),
            }}
          />
        </node>
      </node>
      <node name="girl" size={[478, 626]} x={-278} y={28}>
        <node size={[478, 626]} scale={0.76}>
          <Picture sizing="custom" path="ui/scenes/figure/caiwenji" />
        </node>
        <node size={[340, 190]} x={-14} y={-168}>
          <Picture sizing="custom" path="ui/scenes/activity/gifts/honour" />
        </node>
      </node>
      <node name="titleHead" x={78} y={138}>
        <Seal text="霸" size={[62, 62]} />
      </node>
      <node name="titleName" anchor={[0.3, 0.5]} x={165} y={138}>
        <Sprite />
      </node>
      <OfferTitle name="discountLb" size={54} anchor={[0.5, 0.5]} x={72} y={56} />
      <GiftStrip x={MIDDLE} y={-38}>
        <Text name="timeLb" size={22} color={INK.gold} outline={4} x={160} y={94} />
      </GiftStrip>
      <RedButton name="btnBuy" size={[250, 72]} x={MIDDLE} y={-146} />
    </node>
  </node>
);
