/*
 * Fills the shared place layout with a troop of nine soldier nodes and a plate that shows a head
 * and two lines of text. The soldiers get no place or picture here, so both have to be set at run
 * time.
 */
import { MultipleEffect } from '@/core/common/MultipleEffect';
import { Sprite } from '@/engine';
import { GeneralFormationGeneralItem } from '@/modules/formation/GeneralFormationGeneralItem';
import { PlaceNodes } from '@/modules/formation/PlaceNodes';
import { Troop } from '@/modules/formation/Troop';
import { Plate, Text } from '@/theme';

const MEN = [1, 2, 3, 4, 5, 6, 7, 8, 9];
/**
 * The icon spreads this and then sets its own size; with the order reversed, the 54 would win over
 * the 47.
 */
const HEAD = { size: [54, 54], x: -75, y: 2 } as const;

/**
 * The negative horizontal scale mirrors the soldiers, and 1.16 enlarges them.
 */
export default (
  <PlaceNodes
    name="general_formation_general_item"
    item={<GeneralFormationGeneralItem closed={['racks', 'crates', 'targets']} />}
    plateSize={[224, 54]}
    plateY={-56}
    plate={
      <>
        <Plate size={[176, 46]} x={24} />
        <node name="spQuality" {...HEAD}>
          <Sprite sizing="custom" />
        </node>
        <node name="spIcon" {...HEAD} size={[47, 47]}>
          <Sprite sizing="custom" />
        </node>
        <Text name="lbName" size={19} width={144} shrink align="left" x={-43} y={11} />
        <Text name="beautyLb" size={18} width={144} shrink align="left" x={-43} y={-11} />
      </>
    }
  >
    <node name="troop">
      <Troop />
      {MEN.map((man) => (
        <node name={`soldier_${man}`} anchor={[0.5, 0.174]} scale={[-1.16, 1.16]}>
          <Sprite />
          <MultipleEffect look="left" />
        </node>
      ))}
    </node>
  </PlaceNodes>
);
