/*
 * A tappable attribute line, whose `pressScale` of 1 keeps its size while pressed. `lbTitle` and
 * `lbName` start at the same x, so they suit alternative uses.
 */
import { Button } from '@/engine';
import { GeneralAttrItem2 } from '@/modules/general/equipment/GeneralAttrItem2';
import { Note, Stripe, Text } from '@/theme';

/**
 * Ten units inside the left edge at -97; the value ends at 87, its mirror.
 */
const LEFT = -87;

export default (
  <node name="GeneralAttrItem" size={[194, 26]}>
    <GeneralAttrItem2 />
    <Button click="onTap" pressScale={1} />
    <Stripe name="spBg" size={[194, 26]} />
    <Note name="lbTitle" size={20} align="left" x={LEFT} />
    <node name="layout">
      <Note name="lbName" size={20} align="left" x={LEFT} />
      <Text name="lbVal" size={20} align="right" x={87} />
    </node>
  </node>
);
