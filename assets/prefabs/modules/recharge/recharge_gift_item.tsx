/*
 * Lays out one reward, an item frame above its name, 106 high like the strips in the gift view.
 */
import { RechargeGiftItem } from '@/modules/recharge/RechargeGiftItem';
import { ItemFrame, Text } from '@/theme';

export default (
  <node name="recharge_gift_item" size={[132, 106]}>
    <RechargeGiftItem />
    <ItemFrame name="cell" size={74} quality={4} y={14} />
    <Text name="item_name" size={20} width={136} shrink y={-40} />
  </node>
);
