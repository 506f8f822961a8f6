/*
 * Builds one row of a preview block, a gold name beside its description.
 */
import { OpenLevelTxtItem } from '@/modules/main_city/OpenLevelTxtItem';
import { INK, Text } from '@/theme';

/**
 * The description starts at -94 and wraps at 330, so it ends at 236, mirroring the name's start at
 * -236.
 */
export default (
  <node name="open_level_txt_item" size={[520, 43]} anchor={[0.5, 1]}>
    <OpenLevelTxtItem />
    <Text name="item_name" color={INK.gold} anchor={[0, 1]} x={-236} y={-20} lineHeight={30} />
    <Text name="item_desc" width={330} anchor={[0, 1]} x={-94} y={-20} lineHeight={30} />
  </node>
);
