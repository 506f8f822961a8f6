/*
 * Cell for one reward: a quality ground, the icon, the number in the lower right corner, and a
 * burst of light over them.
 */
import { Animator, ease, Sprite, tween } from '@/engine';
import { RewardItem } from '@/modules/ancient_city/reward/RewardItem';
import { Part, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * The other sizes and the number's place derive from it.
 */
const SIZE = 84;

export default (
  <node name="rewarditem" size={[SIZE, SIZE]}>
    <RewardItem />
    <Part part="ui/kit/cells/4" name="quality" size={[SIZE, SIZE]} />
    <node name="icon" size={[SIZE * 0.88, SIZE * 0.88]}>
      <Sprite sizing="custom" />
    </node>
    <Text
      name="num"
      size={23}
      align="right"
      outline={4}
      width={SIZE - 10}
      shrink
      x={SIZE / 2 - 6}
      y={16 - SIZE / 2}
    />
    <Pic name="anim" path="ui/scenes/weight/burst" size={[SIZE * 1.6, SIZE * 1.6]}>
      <Animator
        defaultClip="flash"
        motions={{
          // The start values are set anew because a run ends at scale 1.3 and opacity 0, and a
          // replay would otherwise stay invisible. The burst grows for 0.2, then fades over 0.4,
          // uncovering the icon.
          flash: (node) => {
            node.scale = 0.3;
            node.opacity = 255;
            return tween(node)
              .to(0.2, { scale: 1.1 }, ease.sineOut)
              .to(0.4, { scale: 1.3, opacity: 0 });
          },
        }}
      />
    </Pic>
  </node>
);
