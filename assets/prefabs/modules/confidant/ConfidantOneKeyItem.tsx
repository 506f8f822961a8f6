import { Button } from '@/engine';
import { ConfidantOneKeyItem } from '@/modules/confidant/gift/ConfidantOneKeyItem';
import { ListRow, Text } from '@/theme';

/** A kind of gift in the list that drops down. */
export default (
  <ListRow name="confidant_one_key_item" size={[226, 46]}>
    <ConfidantOneKeyItem />
    <Text name="listName" width={200} shrink />
    <Button />
  </ListRow>
);
