/*
 * Shows one raid as a camp picture with a plate across its foot, where the raid's name and
 * progress share a line; picture and texts come from RaidProItem.
 */
import { Picture } from '@/engine';
import { RaidProItem } from '@/modules/crossbattle/RaidProItem';
import { Plate, Text } from '@/theme';

export default (
  <node name="raid_pro_item">
    <RaidProItem />
    <node name="camp" size={[130, 92]} y={22}>
      <Picture sizing="custom" />
    </node>
    <Plate name="plate" size={[130, 30]} y={-18} />
    <Text name="raid_name" size={19} align="left" y={-18} />
    <Text name="progress" size={19} align="right" y={-18} />
  </node>
);
