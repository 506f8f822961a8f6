import { SoldierSkinBoxItemView } from '@/modules/general/arm/SoldierSkinBoxItemView';
import { ListRow, Text } from '@/theme';

const ROW = [200, 56] as const;

export default (
  <node name="skin_item_ui" size={ROW}>
    <SoldierSkinBoxItemView />
    <ListRow name="normal" size={ROW} />
    <ListRow name="selected" kind="selected" size={ROW} active={false} />
    <Text name="name" size={22} width={180} shrink />
  </node>
);
