import { ExWeaponDrawingTipsItem } from '@/modules/common_ui/tips/ExWeaponDrawingTipsItem';
import { GoodsTip } from '@/modules/common_ui/tips/TipFrame';

export default (
  <GoodsTip name="ex_weapon_drawing_tips_item">
    <ExWeaponDrawingTipsItem />
  </GoodsTip>
);
