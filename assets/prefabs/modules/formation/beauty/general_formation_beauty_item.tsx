/*
 * Fills the shared place layout with a standing picture and a plate of three texts: two names at
 * opposite ends of the upper line and the gain below, shrunk to 150 units.
 */
import { Sprite } from '@/engine';
import { GeneralFormationBeautyItem } from '@/modules/formation/beauty/GeneralFormationBeautyItem';
import { PlaceNodes } from '@/modules/formation/PlaceNodes';
import { INK, Plate, Text } from '@/theme';

/**
 * An anchor of 10 / 150 on a height of 120 puts the origin 8 units above the picture's lower edge.
 */
export default (
  <PlaceNodes
    name="general_formation_beauty_item"
    item={<GeneralFormationBeautyItem closed={['lamps', 'flowers', 'jars']} />}
    plateSize={[168, 44]}
    plateY={-44}
    plate={
      <>
        <Plate size={[168, 44]} />
        <Text name="lbName" size={19} align="left" x={-74} y={10} />
        <Text name="lbGeneral" size={17} color={INK.sand} align="right" x={74} y={10} />
        <Text name="lbGain" size={17} color={0x17e47d} width={150} shrink y={-10} />
      </>
    }
  >
    <node name="lady" size={[96, 120]} anchor={[0.5, 10 / 150]} y={-16}>
      <Sprite sizing="custom" />
    </node>
  </PlaceNodes>
);
