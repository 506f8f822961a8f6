import { Picture } from '@/engine';
import { RechargeGiftItem } from '@/modules/recharge/RechargeGiftItem';
import { Note, Part } from '@/theme';

export default (
  <node name="recharge_gift_item" size={[116, 124]}>
    <RechargeGiftItem />
    <Part part="ui/kit/cells/4" name="cell" size={[84, 84]} y={16}>
      <node name="icon" size={[60, 60]}>
        <Picture sizing="custom" />
      </node>
    </Part>
    <Note name="item_name" width={128} shrink y={-44} />
  </node>
);
