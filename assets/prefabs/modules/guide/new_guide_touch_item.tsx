import { Animator, BlockInput, Mask, tween } from '@/engine';
import { NewGuideTouchItem } from '@/modules/guide/NewGuideTouchItem';
import { Part, Pulse } from '@/theme';

export default (
  <node name="new_guide_touch_item" size="full" active={false}>
    <NewGuideTouchItem />
    <node name="invertedMask" size={[100, 100]}>
      <Mask inverted />
      <BlockInput />
      <Part part="ui/kit/dim" name="bg" size={[5000, 5000]} />
    </node>
    <Part part="ui/kit/avatarRing" name="circle">
      <Pulse />
    </Part>
    <Part part="ui/kit/cellSelected" name="oblong">
      <Pulse />
    </Part>
    <node name="effCircle" />
    <node name="effArrow">
      <Part part="ui/kit/arrow" angle={-90}>
        <Animator
          playOnLoad
          defaultClip="point"
          motions={{
            point: (node) => tween(node).by(0.4, { y: 14 }).by(0.4, { y: -14 }).forever(),
          }}
        />
      </Part>
    </node>
  </node>
);
