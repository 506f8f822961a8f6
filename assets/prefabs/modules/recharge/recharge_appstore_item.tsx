/*
 * Lays out one tile for a grid: an icon in a framed cell, an amount below it and a buy button at
 * the foot. Icon and amount carry no content here.
 */
import { Picture } from '@/engine';
import { RechargeAppstoreItem } from '@/modules/recharge/RechargeAppstoreItem';
import { GoldButton, ListRow, Part, Value } from '@/theme';

export default (
  <ListRow name="recharge_appstore_item" size={[226, 210]}>
    <RechargeAppstoreItem />
    <Part part="ui/kit/cells/4" name="cell" size={[84, 84]} y={48}>
      <node name="spIcon" size={[66, 66]}>
        <Picture sizing="custom" />
      </node>
    </Part>
    <Value name="lblGold" size={22} y={-18} />
    <GoldButton
      name="btnBuy"
      label="Label"
      text="#60304#"
      size={[150, 50]}
      click="onClickBuy"
      y={-66}
    />
  </ListRow>
);
