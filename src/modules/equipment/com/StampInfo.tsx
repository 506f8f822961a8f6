import { Sprite } from '@/engine';
import { Part, Rich, Text } from '@/theme';
import type { Place } from '@/theme/place';
import { CommonStampInfoUI } from '../CommonStampInfoUI';

/** Description of a stamp with its bonus for the item. */
export const StampInfo = (place: Place) => (
  <node {...place}>
    <Part part="ui/kit/cellEmpty" name="iconNode" size={[96, 96]} x={-120}>
      <node name="spIcon" size={[86, 86]}>
        <Sprite sizing="custom" />
      </node>
    </Part>
    <node name="nodeAttr1" x={-56} y={20}>
      <Text name="lbVal" size={24} align="left" />
    </node>
    <node name="nodeAttr2" x={-56} y={-20}>
      <Rich name="lbVal" size={21} align="left" />
    </node>
    <CommonStampInfoUI />
  </node>
);
