/*
 * A block of wrapped rich text, passed to WarehouseEquipInfoView as _preContentItem.
 */
import { WarehouseEquipContentView } from '@/modules/store/WarehouseEquipContentView';
import { Rich } from '@/theme';

/**
 * The text wraps at 284 - 24 = 260.
 */
const WIDTH = 284;

export default (
  <node name="warehouse_equip_content" size={[WIDTH, 60]}>
    <WarehouseEquipContentView />
    <Rich name="desc" size={20} color={0xffff99} width={WIDTH - 24} lineHeight={30} />
  </node>
);
