/*
 * Shows one dropped item as a row, with its framed cell at the left and a text that shrinks to
 * 290.
 */
import { EliteDropItem } from '@/modules/campaign/elite/EliteDropItem';
import { ItemFrame, ListRow, Text } from '@/theme';

export default (
  <ListRow name="elite_drop_item" size={[400, 76]}>
    <EliteDropItem />
    <ItemFrame name="cell" size={60} quality={4} x={-158} />
    <Text name="txt" size={21} align="left" width={290} shrink x={-112} />
  </ListRow>
);
