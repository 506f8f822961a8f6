/*
 * Lays out a card for a seal with its picture, name, corner seal and share button, and a button on
 * the root that covers the whole card. The lower part holds two sets of texts in the same area,
 * the effect rows in layout and the lines in notGetNode, so they are alternatives rather than
 * neighbours. The selection frame has the card's full size and starts hidden.
 */
import { Button, Sprite } from '@/engine';
import { EffectRows } from '@/modules/general/seal/EffectRows';
import { GeneralSealBigItem } from '@/modules/general/seal/GeneralSealBigItem';
import { INK, ListRow, Note, Part, RoundButton, Seal, Text } from '@/theme';

/**
 * The name may take WIDTH - 20 = 194, which leaves 10 on both sides.
 */
const [WIDTH, HEIGHT] = [214, 242];

export default (
  <node name="GeneralSealBigItem" size={[WIDTH, HEIGHT]}>
    <GeneralSealBigItem />
    <Button click="onTouch" pressScale={1} />
    <ListRow size={[WIDTH, HEIGHT]} />
    <Part part="ui/kit/shade" size={[WIDTH - 16, 130]} y={46} />
    <node name="sp" size={[124, 124]} x={3} y={56}>
      <Sprite sizing="custom" />
    </node>
    <Text name="lb" size={19} width={WIDTH - 20} shrink outline={3} y={-16} />
    <EffectRows name="layout" title="lb_name" width={190} step={21} size={18} columns={1} y={-42} />
    <node name="notGetNode">
      <Text name="lbVal" size={18} color={INK.gain} width={WIDTH - 20} shrink y={-46} />
      <Note name="lbVal1" size={18} width={WIDTH - 16} shrink y={-72} />
      <Text name="lbVal0" size={18} y={-98} />
    </node>
    <Seal name="spGet" text="藏" size={[28, 28]} x={-84} y={98} />
    <RoundButton name="btnShare" radius={18} icon="卷轴" x={82} y={96} click="onShare" />
    <Part part="ui/kit/cellSelected" name="spSelected" size={[WIDTH, HEIGHT]} active={false} />
  </node>
);
