import { Button, Sprite } from '@/engine';
import { ConfidantHeadItem } from '@/modules/confidant/window/ConfidantHeadItem';
import { CellSelection, HeadFrame, Text } from '@/theme';

/** Head in the list of ladies. */
export default (
  <node name="confidant_head_item" size={[112, 117]}>
    <ConfidantHeadItem />
    <HeadFrame name="head" size={88} quality={6} y={13}>
      <Text name="levelLb" size={18} align="right" outline={4} x={40} y={-31} />
      <node name="stateIcon" size={[28, 28]} x={-29} y={-29}>
        <Sprite sizing="custom" />
      </node>
      <CellSelection name="selIcon" size={88} />
    </HeadFrame>
    <Text name="name" size={19} width={108} shrink y={-43} />
    <Button />
  </node>
);
