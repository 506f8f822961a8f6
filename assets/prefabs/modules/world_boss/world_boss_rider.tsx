import { Animator, Sprite } from '@/engine';
import { INK, Text } from '@/theme';

/** A lord who rides to the right, his hooves at 0. */
export default (
  <node name="world_boss_rider">
    <node name="horse" scale={[-1, 1]} y={49}>
      <Sprite />
      <Animator />
    </node>
    <Text name="name" size={19} color={INK.gold} outline={4} y={112} />
  </node>
);
