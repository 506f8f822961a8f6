/*
 * Draws one day of the monthly sign-in: the goods in a cell, the day's number, and marks for a day
 * that is ready, selected or already collected.
 */
import { Picture } from '@/engine';
import { MonthSignInItem } from '@/modules/daily_reward/MonthSignInItem';
import { CellSelection, OfferState, Part, Pulse, Text } from '@/theme';

/**
 * Tag texts indexed by VIP level, 0 to 10: entry 3 is "VIP3". Entry 0 is a filler that keeps index
 * and level equal.
 */
const VIP = Array.from({ length: 11 }, (_, level) => (level ? `VIP${level}` : ''));
/**
 * Side of the goods cell and its selection border. The ready frame is 8 larger, 86, and so still
 * fits the 87 wide item.
 */
const SIZE = 78;

/**
 * Two nodes are called "ready": the light before the goods lies under them, the pulsing frame
 * after them lies on top. Both belong to the same state, so a lookup that stops at the first name
 * misses one.
 */
export default (
  <node name="month_sign_in_item" size={[87, 98]}>
    <MonthSignInItem _sfVip={VIP} />
    <node name="ready" size={[128, 128]}>
      <Picture sizing="custom" path="ui/scenes/offers/cellLight" />
    </node>
    <node name="goods">
      <Part part="ui/kit/cells/0" name="quality" size={[SIZE, SIZE]} />
      <node name="icon" size={[66, 66]}>
        <Picture sizing="custom" />
        <Part part="ui/kit/goldTag" name="sp_vip" size={[52, 22]} active={false} x={15} y={32}>
          <Text name="label" size={16} width={48} shrink color={0x5a2d10} />
        </Part>
      </node>
      <Text name="num" size={18} align="right" outline={4} x={33} y={-25} />
    </node>
    <Text name="day" size={16} align="left" outline={4} x={-33} y={25} />
    <CellSelection name="border" size={SIZE} />
    <node name="ready">
      <Pulse />
      <Part part="ui/kit/cellSelected" size={[SIZE + 8, SIZE + 8]} />
      <Part part="ui/kit/redDot" x={-SIZE / 2} y={SIZE / 2} />
    </node>
    <node name="sp_geted" active={false}>
      <Part part="ui/kit/tick" size={[40, 34]} />
    </node>
    <OfferState />
  </node>
);
