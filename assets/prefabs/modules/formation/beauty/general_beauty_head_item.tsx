/*
 * Lays out a square head cell in layers: ground, picture, shade, texts, type mark and the
 * selection frame, which starts hidden and comes last to lie over the rest.
 */
import { Sprite } from '@/engine';
import { GeneralBeautyHeadItem } from '@/modules/formation/beauty/GeneralBeautyHeadItem';
import { CellSelection, Part, Text } from '@/theme';

const SIZE = 96;

/**
 * The shade is mirrored vertically and covers the lower half, from -44 to 0, behind the name at
 * -33.
 */
export default (
  <node name="general_beauty_head_item" size={[SIZE, SIZE]}>
    <GeneralBeautyHeadItem />
    <Part part="ui/kit/cells/2" name="ground" size={[SIZE, SIZE]} />
    <node name="spIcon" size={[84, 84]}>
      <Sprite sizing="custom" />
    </node>
    <Part part="ui/kit/shade" size={[88, 44]} y={-22} scale={[1, -1]} />
    <Text name="lbName" size={19} width={90} shrink outline={4} y={-33} />
    <Text name="lbLvl" size={16} align="right" outline={4} x={42} y={35} />
    <node name="typeSp" size={[26, 26]} x={-31} y={31}>
      <Sprite sizing="custom" />
    </node>
    <CellSelection name="spSelected" size={SIZE} active={false} />
  </node>
);
