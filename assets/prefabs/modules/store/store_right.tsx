/*
 * A detail panel for one item, which chest_open_view places directly as a child instead of passing
 * it on as a prefab. StoreRightLogic works with three inactive templates and the rows node, whose
 * list stacks lines downwards.
 */
import { Button, Layout, type PrefabContent, Sprite } from '@/engine';
import { StoreRightLogic } from '@/modules/store/StoreRightLogic';
import { GreenButton, INK, Note, Part, Rich, Stripe, Text } from '@/theme';

/**
 * Width of a line, 14 less than the panel on either side.
 */
const WIDTH = 284;
/**
 * Distance from the middle to the texts at both ends: 284 / 2 - 12 = 130.
 */
const EDGE = WIDTH / 2 - 12;

/** Template for the lines of the panel. */
const Row = ({ name, children }: { name: string; children: PrefabContent }) => (
  <node name={name} size={[WIDTH, 34]} active={false}>
    <Stripe size={[WIDTH, 34]} />
    <Note name="title" size={20} align="left" x={-EDGE} />
    {children}
  </node>
);

/**
 * Both row templates have a title and a value, plain in the first and rich in the second. rows is
 * anchored at its top, so it grows down from 150. Three lines of 34 with gaps of 4 take 110.
 */
export default (
  <node name="store_right" size={[312, 500]}>
    <StoreRightLogic />
    <Part part="ui/kit/panelPlain" name="background" size={[312, 500]}>
      <Row name="template">
        <Text name="value" size={20} align="right" x={EDGE} />
      </Row>
      <Row name="template2">
        <Rich name="value" size={20} color={INK.cream} align="right" x={EDGE} />
      </Row>
      <node name="desc_template" size={[WIDTH, 76]} active={false}>
        <Text name="desc" size={20} width={WIDTH - 24} lineHeight={28} />
      </node>
      <node name="icon" size={[72, 72]} x={-100} y={196}>
        <Sprite sizing="custom" />
      </node>
      <node name="rows" size={[WIDTH, 0]} anchor={[0.5, 1]} y={150}>
        <node name="list" size={[WIDTH, 0]} anchor={[0.5, 1]}>
          <Layout type="vertical" fits spacingY={4} />
        </node>
        <node name="labels" />
      </node>
      <GreenButton small name="btnShare" text="#smithy.share#" size={[122, 44]} x={-68} y={-216} />
      <GreenButton small name="btnCast" text="#smithy.cast#" size={[122, 44]} x={68} y={-216} />
    </Part>
    <node name="btnLock" size={[170, 64]} x={50} y={196}>
      <node name="layarLock">
        <Part part="ui/kit/padlock" name="spLocked" size={[25, 30]} x={-56} />
        <Text name="lbTitle" size={20} align="left" x={-36} />
      </node>
      <Text name="lbTime" size={18} align="left" x={-36} y={-26} />
      <Button />
    </node>
  </node>
);
