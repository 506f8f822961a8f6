/*
 * Lays out one log line: rich text set 8 units in from both sides, with a divider along the bottom
 * edge.
 */
import { BorrowArrowLogItem } from '@/modules/borrow_arrow/BorrowArrowLogItem';
import { Divider, Rich } from '@/theme';

const WIDTH = 370;

export default (
  <node name="borrow_arrow_log_item" size={[WIDTH, 96]}>
    <BorrowArrowLogItem />
    <Rich name="rich" align="left" width={WIDTH - 16} lineHeight={29} x={8 - WIDTH / 2} y={3} />
    <Divider name="fenge" width={WIDTH} y={-48} />
  </node>
);
