/*
 * Builds the node for one place on the world map: a tappable picture with a name plate below it.
 * The ring, the extra animation and the flag start inactive, so they stay hidden until code
 * switches them on.
 */
import { Animator, Sprite } from '@/engine';
import { MapButton } from '@/modules/world/MapButton';
import { WorldBuildItem } from '@/modules/world/WorldBuildItem';
import { Seal, Text } from '@/theme';

/**
 * This order is also the order of the paths in _flagIcons, so index 0 gives
 * ui/scenes/marks/name/qun.
 */
const SIDES = ['qun', 'shu', 'wu', 'wei'];

export default (
  <node name="world_build_item" scale={0.82}>
    <WorldBuildItem _flagIcons={SIDES.map((side) => `ui/scenes/marks/name/${side}`)} />
    <node name="ring" active={false} y={-4}>
      <Sprite />
      <Animator />
    </node>
    <node name="btn">
      <Sprite sizing="custom" />
      <MapButton />
    </node>
    <node name="ex_anim" active={false} y={6}>
      <Sprite />
      <Animator />
    </node>
    <Seal name="flag" text="汉" size={[32, 32]} x={36} y={24} active={false} />
    <node name="name_bg" size={[86, 35]} y={-46}>
      <Sprite sizing="custom" />
      <Text name="name" size={23} outline={4} x={-3} />
    </node>
  </node>
);
