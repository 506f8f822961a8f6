/*
 * Builds the panel with the details of one piece of equipment: its frame, name and level, the
 * lock, eight attribute rows, three stamps, three appended rows and two buttons. The tree is
 * exported as a ready element, and the refining and injection pages place that same element in
 * their `detail_box`. `EquipmentDetail` receives the paths of the rows and stamp icons as strings,
 * built from the same counts and slot numbers as the nodes, so paths and tree have to be changed
 * together.
 */
import { Button, Picture } from '@/engine';
import { AttrRow } from '@/modules/equipment/com/AttrRow';
import { EquipmentDetail } from '@/modules/equipment/com/EquipmentDetail';
import { BindMark } from '@/modules/general/equipment/BindMark';
import {
  CheckBox,
  GreenButton,
  Heading,
  ItemFrame,
  Note,
  Part,
  RedButton,
  Stripe,
  Text,
  Value,
  Well,
} from '@/theme';

/**
 * Width of the rows and headings; in the 300 wide panel it leaves 14 on either side. Offsets in a
 * row are taken from its edges, so the title starts at 10 - 136 = -126.
 */
const WIDTH = 272;
/**
 * Distance from one row to the next. A row is one less in height, which leaves a gap of 1, and its
 * `well` of 62 spans two steps.
 */
const STEP = 31;
/**
 * Slot numbers start at 1 and go into node names, icon paths and the tap argument, while the
 * position uses the index from 0: slot 1 is at x -88, slot 3 at 88.
 */
const SLOTS = [1, 2, 3];
/**
 * Gives 0 up to count - 1, so `indices(3)` is [0, 1, 2] and `indices(0)` is empty.
 */
const indices = (count: number) => Array.from({ length: count }, (_, index) => index);

/** A value and its name; every second row is set off. */
const Row = ({ name, index, top }: { name: string; index: number; top: number }) => (
  <node name={name} size={[WIDTH, STEP - 1]} y={top - index * STEP}>
    {index % 2 === 0 && <Stripe size={[WIDTH, STEP - 1]} />}
    <Well name="well" size={[WIDTH, 62]} active={false} />
    <Note name="title" size={19} align="left" x={10 - WIDTH / 2} />
    <Text name="value" size={19} align="right" />
    <Text name="change" size={19} align="right" />
    <CheckBox name="cb" check="onCheckBoxClick" x={WIDTH / 2 - 28} />
    <node name="refine" size={[WIDTH, STEP - 1]}>
      <Part part="ui/kit/arrow" size={[16, 16]} x={WIDTH / 2 - 18} />
      <Button click="_refineClick" />
    </node>
    <AttrRow />
  </node>
);

/**
 * The rows run from y 146 down to 146 - 7 * 31 = -71. `append_attr` has its heading at 36 and its
 * rows at 2, -29 and -60, the area of rows 4 to 7, so the two cannot be shown there together. Both
 * sets use the names `row_0` to `row_2`, which is why the appended ones are addressed through
 * `append_attr/`.
 */
export default (
  <Part part="ui/kit/panelPlain" name="equipment_detail" size={[300, 588]}>
    <EquipmentDetail
      _rows={indices(8).map((index) => `row_${index}`)}
      _flagRows={indices(3).map((index) => `append_attr/row_${index}`)}
      _stampIcons={SLOTS.map((slot) => `stamps/slot_${slot}/icon`)}
    />
    <ItemFrame name="cell" size={76} x={-94} y={240} />
    <Text name="name" size={22} align="left" width={150} shrink x={-46} y={258} />
    <Value name="level" align="left" x={-46} y={226} />
    <node name="lock" x={116} y={228}>
      <node name="mark" size={[44, 60]}>
        <Part part="ui/kit/padlock" name="lockIcon" />
        <Part part="ui/kit/padlock" name="unlockIcon" opacity={110} />
        <Text name="lbTime" size={15} outline={3} y={-24} />
        <Button click="onTap" />
        <BindMark />
      </node>
    </node>
    <Heading text="#76#" width={WIDTH} y={180} />
    {indices(8).map((index) => (
      <Row name={`row_${index}`} index={index} top={146} />
    ))}
    <node name="stamps">
      <Heading text="#smithy.stamps#" width={WIDTH} y={-122} />
      {SLOTS.map((slot, index) => (
        <Part
          part="ui/kit/cellEmpty"
          name={`slot_${slot}`}
          size={[66, 66]}
          x={-88 + index * 88}
          y={-178}
        >
          <node name="icon" size={[58, 58]}>
            <Picture sizing="custom" />
          </node>
          <Button click={`_stampClickEvent:${slot}`} />
        </Part>
      ))}
    </node>
    <node name="append_attr">
      <Heading text="#11043#" width={WIDTH} y={36} />
      {indices(3).map((index) => (
        <Row name={`row_${index}`} index={index} top={2} />
      ))}
    </node>
    <GreenButton
      name="btnShare"
      small
      text="#smithy.share#"
      size={[122, 50]}
      x={-68}
      y={-248}
      click="onShare"
    />
    <RedButton
      name="btnCast"
      small
      text="#smithy.cast#"
      size={[122, 50]}
      x={68}
      y={-248}
      click="_castClickEvent"
    />
  </Part>
);
