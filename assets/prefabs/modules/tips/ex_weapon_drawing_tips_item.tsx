/*
 * Puts the ExWeaponDrawingTipsItem logic on the common goods tip layout.
 */
import { ExWeaponDrawingTipsItem } from '@/modules/tips/ExWeaponDrawingTipsItem';
import { GoodsTip } from '@/modules/tips/TipFrame';

export default (
  <GoodsTip name="ex_weapon_drawing_tips_item">
    <ExWeaponDrawingTipsItem />
  </GoodsTip>
);
