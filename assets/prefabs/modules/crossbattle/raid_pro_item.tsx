import { RaidProItem } from '@/modules/crossbattle/RaidProItem';
import { Text } from '@/theme';

export default (
  <node name="raid_pro_item" size={[166, 26]}>
    <RaidProItem />
    <Text name="raid_name" size={18} align="left" x={-76} />
    <Text name="progress" size={18} align="right" x={74} />
  </node>
);
