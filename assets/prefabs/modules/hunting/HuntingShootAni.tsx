import { Animator, Picture, tween } from '@/engine';
import { HuntingShootAni } from '@/modules/hunting/HuntingShootAni';

const SHOOT = 'shoot';
const SECONDS = 0.18;

/** Flight of the arrow, whose head ends at the aim 220 above the start. */
const FLIGHT = { y: 149, scale: -0.6 };

export default (
  <node name="HuntingShootAni" size={[60, 310]} anchor={[0.5, 0.387]}>
    <Picture sizing="custom" path="ui/scenes/hunting/arrow" />
    <Animator
      defaultClip={SHOOT}
      motions={{ [SHOOT]: (arrow) => tween(arrow).by(SECONDS, FLIGHT) }}
    />
    <HuntingShootAni />
  </node>
);
