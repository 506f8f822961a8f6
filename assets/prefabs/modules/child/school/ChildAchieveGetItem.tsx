/*
 * Lays out one announced achievement: a light, the icon in front of its middle and the name in
 * brush letters below.
 */
import { BRUSH_FONT, Label, Sprite } from '@/engine';
import { ChildAchieveGetItem } from '@/modules/child/achievement/ChildAchieveGetItem';
import { INK } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * The light is 300 wide on a card of 210, so it reaches 45 beyond each side, while longer names
 * shrink to stay within 206.
 */
export default (
  <node name="ChildAchieveGetItem" size={[210, 260]}>
    <ChildAchieveGetItem />
    <Pic path="ui/scenes/won/light/4" size={[300, 300]} y={26} />
    <node name="icon" size={[140, 140]} y={26}>
      <Sprite sizing="custom" />
    </node>
    <node name="name" color={INK.gold} y={-86}>
      <Label fontFamily={BRUSH_FONT} fontSize={38} maxWidth={206} shrink outlineWidth={5} />
    </node>
  </node>
);
