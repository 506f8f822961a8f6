/*
 * A square cell with a quality backing, a picture and a count near its lower right corner.
 */
import { Sprite } from '@/engine';
import { SuccessionPaySuperRewardItemView } from '@/modules/colorful_activity/SuccessionPaySuperRewardItemView';
import { CellSelection, Part, Text } from '@/theme';

/**
 * The icon of 96 leaves a rim of 7 around it in the cell of 110.
 */
export default (
  <node name="succession_pay_super_item" size={[110, 110]}>
    <SuccessionPaySuperRewardItemView />
    <Part part="ui/kit/cells/0" name="quality" size={[110, 110]} />
    <node name="icon" size={[96, 96]}>
      <Sprite sizing="custom" />
    </node>
    <Text name="count" size={22} align="right" outline={4} width={96} shrink x={47} y={-37} />
    <CellSelection size={110} />
  </node>
);
