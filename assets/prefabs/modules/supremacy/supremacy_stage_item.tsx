/*
 * Builds one narrow leaf of the stage scroll, with a toggle, a masked picture, three lines of text
 * and a red dot. The picture's view is 384 wide against the leaf's 138, so the mask lets a slice
 * of the land through. The tied scroll starts hidden and lies beside the masked node, not in it,
 * because at 208 wide it would be cut off.
 */
import { Mask, Sprite, Toggle } from '@/engine';
import { SupremacyStageItem } from '@/modules/supremacy/SupremacyStageItem';
import { INK, Part, RedDot, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Width and height shared by the root and the masked leaf, so the toggle's node and the visible
 * slice cover the same area. The height of 172 equals that of the picture view and of the open
 * leaf in supremacy_ui; change them together or the closed and open leaves no longer line up.
 */
const LEAF = [138, 172] as const;

/** A leaf of the hand scroll, or a scroll of its own that is still tied. */
export default (
  <node name="supremacy_stage_item" size={LEAF}>
    <SupremacyStageItem />
    <Toggle checkMark="" pressScale={1} />
    <node name="leaf" size={LEAF}>
      <Mask />
      <node name="view" size={[384, 172]}>
        <Sprite sizing="custom" />
      </node>
      <Part part="ui/kit/shade" size={[138, 100]} scale={[1, -1]} y={-38} />
    </node>
    <Pic name="tied" path="ui/scenes/supremacy/tied" size={[208, 68]} active={false} />
    <node name="words">
      <Text name="number" size={19} outline={4} y={70} />
      <Text name="name" size={22} outline={4} width={130} shrink />
      <Text name="state" size={19} color={INK.sand} outline={4} width={134} shrink />
    </node>
    <RedDot active={false} />
  </node>
);
