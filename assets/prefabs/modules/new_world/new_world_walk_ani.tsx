/*
 * Builds a marching figure from a foot and five stacked sprites, with a number and a time plate
 * below. The five sprites share the anchor FEET, about 0.47 and 0.16 of the field, so that their
 * pictures meet at the node's origin. A picture with another field would slip out of place.
 */
import { PageText, Sprite } from '@/engine';
import { MarchFigure } from '@/modules/new_world/map/MarchFigure';
import { INK, Part, Text } from '@/theme';

/** Middle of the feet, in a field that all pictures of a march share. */
const FEET = [62 / 132, 18 / 112] as const;

/**
 * The sprites are drawn in the order of this list, with the foot below them and the number and
 * time above.
 */
export default (
  <node name="new_world_walk_ani">
    <MarchFigure />
    <node name="foot" y={2}>
      <Sprite />
    </node>
    {['hourse', 'flag_left', 'flag_right', 'character', 'ship'].map((name) => (
      <node name={name} anchor={FEET}>
        <Sprite />
      </node>
    ))}
    <node name="number" color={INK.cream} y={-22}>
      <PageText fontSize={30} outlineWidth={7} />
    </node>
    <Part name="time" part="ui/kit/levelPlate" size={[116, 34]} y={-40}>
      <Text name="label" size={23} />
    </Part>
  </node>
);
