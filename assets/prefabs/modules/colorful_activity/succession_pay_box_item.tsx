/*
 * A tappable cell with a caption at the top, a picture in the middle and an arrow beneath it.
 */
import { Button, Sprite } from '@/engine';
import { SuccessionPayBoxItemView } from '@/modules/colorful_activity/SuccessionPayBoxItemView';
import { CellSelection, Part, Text } from '@/theme';

/**
 * The selection and the arrow start inactive, so a new cell shows neither.
 */
export default (
  <node name="succession_pay_box_item" size={[96, 132]}>
    <SuccessionPayBoxItemView />
    <node name="day" y={50}>
      <Text name="title" size={20} outline={4} />
    </node>
    <node name="box" y={-10}>
      <CellSelection size={92} active={false} />
      <node name="icon" size={[80, 80]}>
        <Sprite sizing="custom" />
      </node>
    </node>
    <Part part="ui/kit/arrow" name="arrow" size={[24, 24]} angle={90} active={false} y={-60} />
    <Button click="onTap" />
  </node>
);
