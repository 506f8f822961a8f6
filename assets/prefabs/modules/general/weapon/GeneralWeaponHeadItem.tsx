import { Button, Sprite } from '@/engine';
import { GeneralWeaponHeadItem } from '@/modules/general/weapon/GeneralWeaponHeadItem';
import { CellSelection, Part, Seal, Text } from '@/theme';

const SIZE = 96;
const CORNER = 31;

export default (
  <node name="GeneralWeaponHeadItem" size={[SIZE, SIZE]}>
    <GeneralWeaponHeadItem />
    <Button click="onSelect" pressScale={1} />
    <Part part="ui/kit/cells/1" name="spQuality" size={[SIZE, SIZE]} />
    <node name="spIcon" size={[84, 84]}>
      <Sprite sizing="custom" />
    </node>
    <Part part="ui/kit/shade" name="namebg" size={[88, 44]} y={-22} scale={[1, -1]} />
    <Text name="lbName" size={19} width={90} shrink outline={4} y={-33} />
    <CellSelection name="spSelected" size={SIZE} active={false} />
    <Seal name="spWeapon" text="兵" size={[24, 24]} x={CORNER} y={CORNER} active={false} />
    <Part part="ui/kit/tick" name="spChoose" x={-CORNER} y={CORNER} active={false} />
  </node>
);
