import { Align } from '@/engine';
import { RoundButton } from '@/theme';

/** Bar whose origin is the lower left corner of the screen. */
export default (
  <node name="leftBottomBar">
    <Align left={0} bottom={0} />
    <RoundButton
      name="worldBtn"
      colour="green"
      radius={36}
      icon="世界"
      caption="国战"
      x={48}
      y={60}
    />
    <RoundButton
      name="mainCityBtn"
      colour="red"
      radius={36}
      icon="主城"
      caption="主城"
      x={48}
      y={60}
    />
  </node>
);
