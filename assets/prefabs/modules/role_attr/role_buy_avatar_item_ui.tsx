/*
 * Adds a price and an owned stamp to the shared AvatarCell. The price text comes from the portrait
 * rules, so it is changed there; the stamp starts inactive.
 */
import { Picture } from '@/engine';
import { AvatarCell } from '@/modules/role_attr/AvatarCell';
import { PRICE_OF_PORTRAIT } from '@/rules/portraits';
import { Stamp, Value } from '@/theme';

export default (
  <AvatarCell name="role_buy_avatar_item_ui">
    <node name="price" y={-54}>
      <node size={[30, 30]} x={-28}>
        <Picture sizing="custom" path="images/common/icon/res_2" />
      </node>
      <Value text={String(PRICE_OF_PORTRAIT)} align="left" x={-8} />
    </node>
    <Stamp name="got" text="已拥有" y={10} active={false} />
  </AvatarCell>
);
