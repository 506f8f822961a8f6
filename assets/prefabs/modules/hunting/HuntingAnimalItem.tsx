/*
 * Draws one animal of the hunt, with sprite and animator together on the child `anim`, apart from
 * the health bar and its text.
 */
import { Animator, Sprite } from '@/engine';
import { HuntingAnimalItem } from '@/modules/hunting/HuntingAnimalItem';
import { Bar, Text } from '@/theme';

export default (
  <node name="HuntingAnimalItem">
    <HuntingAnimalItem />
    <node name="anim">
      <Sprite />
      <Animator />
    </node>
    <Bar name="hpBar" colour="red" width={88} height={13} progress={1} />
    <Text name="hpVal" text="1/3" size={19} outline={4} />
  </node>
);
