/*
 * A list row with one shrinking line, wholly a button.
 */
import { Button } from '@/engine';
import { ListRow, Text } from '@/theme';

export default (
  <ListRow name="report_item_group" size={[560, 50]}>
    <Text name="label" size={20} width={520} shrink />
    <Button />
  </ListRow>
);
