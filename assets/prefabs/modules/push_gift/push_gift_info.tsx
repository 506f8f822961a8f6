/*
 * The page of a push gift, used by push_gift_view as its template: a board with the host, the
 * strip of rewards, the price button and effects over them. PushGiftInfoUI gets the reward item to
 * fill the page with. titleEff and txtEff carry a Sprite and an Animator with neither picture nor
 * motion set here.
 */
import { Animator, Picture, Sprite, tween } from '@/engine';
import { GiftStrip } from '@/modules/push_gift/GiftStrip';
import { PushGiftInfoUI } from '@/modules/push_gift/PushGiftInfoUI';
import { INK, OfferTitle, Part, RedButton, Text, Well } from '@/theme';
import item from './push_gift_reward_item';

/**
 * Joined directly with names such as bough or board/level, so the slash at the end must stay.
 */
const SCENES = 'ui/scenes/push_gift/';
/** The middle of the words, beside the host. */
const MIDDLE = 267;

/** A bough that sways in the wind. */
const Flower = ({ name, x, y, size }: { name: string; x: number; y: number; size: number }) => (
  <node name={name} size={[230, 120]} anchor={[0.95, 0.78]} scale={size} x={x} y={y}>
    <Picture sizing="custom" path={`${SCENES}bough`} />
    <Animator
      defaultClip="sway"
      motions={{
        // Swings to 4 degrees and back to -3, 3.2 seconds a round; the anchor near the upper right
        // corner is the point it hangs from.
        sway: (node) => tween(node).to(1.6, { angle: 4 }).to(1.6, { angle: -3 }).forever(),
      }}
    />
  </node>
);

/**
 * The board stands at x 132, and what lies inside bg is measured from there. That is why scrollBg
 * uses MIDDLE - 132 = 135: 132 + 135 gives 267 again, right beneath the GiftStrip, which is placed
 * in mainNode itself.
 */
export default (
  <node name="push_gift_info" size={[1280, 600]}>
    <PushGiftInfoUI _rewardItemPfb={item} />
    <node name="mainNode">
      <node name="bg" size={[880, 460]} x={132}>
        <Picture sizing="custom" path={`${SCENES}board/level`} />
        <node name="host" size={[478, 626]} scale={0.76} x={-258} y={28}>
          <Picture sizing="custom" path="ui/scenes/figure/mizhu" />
        </node>
        <node name="gifts" size={[340, 190]} x={-274} y={-140}>
          <Picture sizing="custom" path="ui/scenes/activity/gifts/fortune" />
        </node>
        <Part part="ui/kit/heading" name="superTxtBg" size={[120, 40]} x={-99} y={56} />
        <Text name="superTxt" text="#push.gift.worth#" size={26} outline={4} x={-93} y={56} />
        <Well name="scrollBg" size={[548, 112]} x={MIDDLE - 132} y={-38} />
      </node>
      <OfferTitle name="discountLb" size={54} anchor={[0.5, 0.5]} x={209} y={56} />
      <Text name="timeLb" size={22} color={INK.gold} outline={4} x={422} y={56} />
      <GiftStrip x={MIDDLE} y={-38} />
      <RedButton name="btnBuy" size={[250, 72]} x={MIDDLE} y={-146} />
      <node name="effNode">
        <Flower name="flowerEff1" x={566} y={196} size={1} />
        <Flower name="flowerEff2" x={556} y={150} size={0.7} />
        <node name="titleLzEff" size={[420, 420]} x={MIDDLE} y={140} active={false}>
          <Picture sizing="custom" path="ui/scenes/draw/halo" />
          <Animator
            defaultClip="flash"
            motions={{
              // Plays once, in one second: 0.3 to grow to full size, then 0.7 to fade while
              // turning.
              flash: (node) => {
                // A finished flash leaves the node at opacity 0 and angle 40; without this reset a
                // second one would stay invisible.
                Object.assign(node, { scale: 0.3, opacity: 255, angle: 0 });
                return tween(node).to(0.3, { scale: 1 }).to(0.7, { opacity: 0, angle: 40 });
              },
            }}
          />
        </node>
        <node name="titleEff" x={MIDDLE} y={206}>
          <Sprite />
          <Animator />
        </node>
        <node name="txtEff" x={MIDDLE} y={134}>
          <Sprite />
          <Animator />
        </node>
      </node>
    </node>
  </node>
);
