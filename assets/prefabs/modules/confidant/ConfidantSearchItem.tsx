import { Button, Sprite } from '@/engine';
import { ConfidantSearchItem } from '@/modules/confidant/search/ConfidantSearchItem';
import { Plate, Seal, Text, Wave } from '@/theme';
import { Pic } from '@/theme/Pic';

const UMBRELLA = [230, 216] as const;

/**
 * Person on the bridge, positioned by the handrail. What can be tapped reaches from the name plate
 * to the top of the umbrella, and leaves the way to the terrace free.
 */
export default (
  <node name="confidant_search_item" size={[170, 340]} anchor={[0.5, 0.165]}>
    <ConfidantSearchItem />
    <Pic
      name="light"
      path="ui/scenes/weight/burst"
      size={[420, 420]}
      x={20}
      y={170}
      active={false}
    />
    <node name="umbrella" size={UMBRELLA} x={42} y={176}>
      <Sprite sizing="custom" />
      <Wave by={4} every={5} />
    </node>
    <node name="person" size={[270, 360]} x={19} y={122}>
      <Sprite sizing="custom" />
    </node>
    <node name="cover" size={UMBRELLA} x={-2} y={134} active={false}>
      <Sprite sizing="custom" />
    </node>
    <node name="plate">
      <Plate name="board" size={[90, 34]} />
      <Text name="name" size={20} outline={3} x={14} />
      <Seal name="seal" x={-30} />
      <Pic name="heart" path="ui/scenes/confidant/heart" size={[44, 41]} x={-30}>
        <Text name="level" size={18} outline={4} y={2} />
      </Pic>
    </node>
    <Button pressScale={0.98} />
  </node>
);
