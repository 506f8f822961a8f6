/*
 * An attribute line with title and rich value, passed to WarehouseEquipInfoView as _preAttrItem.
 */
import { WarehouseEquipAttrView } from '@/modules/store/WarehouseEquipAttrView';
import { INK, Note, Rich, Stripe } from '@/theme';

/**
 * Equals the width of the attrs area in StoreUI.
 */
const WIDTH = 284;

export default (
  <node name="warehouse_equip_attr" size={[WIDTH, 35]}>
    <WarehouseEquipAttrView />
    <Stripe size={[WIDTH, 35]} />
    <Note name="title" size={20} align="left" x={12 - WIDTH / 2} />
    <Rich name="value" size={20} color={INK.cream} align="right" x={WIDTH / 2 - 12} />
  </node>
);
