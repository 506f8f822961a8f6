import { InheritGeneralItem } from '@/modules/general/demotion/InheritGeneralItem';
import { ListRow, Text } from '@/theme';

const ROW = [178, 54] as const;

export default (
  <node name="inherit_general_item" size={ROW}>
    <InheritGeneralItem />
    <ListRow name="normal" size={ROW} />
    <ListRow name="selected" kind="selected" size={ROW} active={false} />
    <Text name="generalName" size={22} width={160} shrink />
  </node>
);
