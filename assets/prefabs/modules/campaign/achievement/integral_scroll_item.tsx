/*
 * Lays out one reward row, with the item at the left, its text beside it and the required score on
 * a plate at the right.
 */
import { IntegralListItem } from '@/modules/campaign/achievement/IntegralListItem';
import { ItemFrame, ListRow, Part, Text } from '@/theme';

export default (
  <ListRow name="integral_scroll_item" size={[290, 76]}>
    <IntegralListItem />
    <ItemFrame name="cell" size={56} quality={3} x={-106} />
    <Text name="integral_value_txt" align="left" width={134} shrink x={-68} />
    <Part part="ui/kit/levelPlate" size={[62, 30]} x={106} />
    <Text name="integral_key_txt" size={19} x={106} />
  </ListRow>
);
