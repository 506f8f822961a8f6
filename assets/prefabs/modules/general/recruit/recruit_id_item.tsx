/*
 * Lays out a cell for a recruit: a framed icon that acts as the button, a name over its lower part
 * and a price beneath. The icon beside the price has a fixed path, while the recruit's picture is
 * left open, and the selection called mask starts hidden.
 */
import { Button, Picture, Sprite } from '@/engine';
import { GeneralRecruitIdItem } from '@/modules/general/recruit/GeneralRecruitIdItem';
import { CellSelection, INK, Part, Text } from '@/theme';

/**
 * Frame, selection and button node share this side, so they coincide. The cell is 100 wide and
 * leaves 4 on both sides.
 */
const SIZE = 92;

export default (
  <node name="recruit_id_item" size={[100, 138]}>
    <GeneralRecruitIdItem />
    <node name="btn" size={[SIZE, SIZE]} y={20}>
      <Part part="ui/kit/cells/1" name="quality" size={[SIZE, SIZE]} />
      <node name="icon" size={[80, 80]}>
        <Sprite sizing="custom" />
      </node>
      <Part part="ui/kit/shade" size={[84, 44]} y={-20} scale={[1, -1]} />
      <CellSelection name="mask" size={SIZE} active={false} />
      <Button pressScale={1} />
    </node>
    <Text name="lb" size={19} width={88} shrink outline={4} y={-12} />
    <node size={[24, 24]} x={-25} y={-40}>
      <Picture sizing="custom" path="images/common/icon/res_3" />
    </node>
    <Text name="price" size={17} color={INK.gold} x={12} y={-40} />
  </node>
);
