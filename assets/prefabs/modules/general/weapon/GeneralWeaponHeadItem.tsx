/*
 * Builds a selectable head with two marks, both hidden at first: the weapon seal at the top right
 * corner and the tick at the top left. The button covers the whole head and calls `onSelect`.
 */
import { Button } from '@/engine';
import { HEAD_CORNER, HEAD_SIZE, HeadPicture } from '@/modules/general/com/HeadPicture';
import { GeneralWeaponHeadItem } from '@/modules/general/weapon/GeneralWeaponHeadItem';
import { Part, Seal } from '@/theme';

export default (
  <node name="GeneralWeaponHeadItem" size={[HEAD_SIZE, HEAD_SIZE]}>
    <GeneralWeaponHeadItem />
    <Button click="onSelect" pressScale={1} />
    <HeadPicture />
    <Seal
      name="spWeapon"
      text="兵"
      size={[24, 24]}
      x={HEAD_CORNER}
      y={HEAD_CORNER}
      active={false}
    />
    <Part part="ui/kit/tick" name="spChoose" x={-HEAD_CORNER} y={HEAD_CORNER} active={false} />
  </node>
);
