import { Button, Sprite } from '@/engine';
import { CellSelection, Part, Plate, Text } from '@/theme';
import type { Place } from '@/theme/place';
import { GeneralEquipDressItem } from './GeneralEquipDressItem';

const SIZE = 84;
/** The slots by their item types, down the left side and then down the right one. */
const SLOTS = [
  ['11', '战旗'],
  ['1', '武器'],
  ['2', '铠甲'],
  ['3', '战马'],
  ['4', '兵书'],
  ['5', '披风'],
  ['6', '盾牌'],
  ['7', '饰品'],
] as const;
const SIDE = 4;

/** For a component that fills them: where they are below its node. */
export const SLOT_PATHS = SLOTS.map(([type]) => `slots/${type}`);

interface BodySlotsProps extends Place {
  /** Distance between the two columns, and between two slots. */
  width: number;
  step: number;
  slotScale?: number;
}

/** Places for all that a general wears, at both sides of him. */
export const BodySlots = ({ width, step, slotScale = 1, ...place }: BodySlotsProps) => (
  <node name="slots" {...place}>
    {SLOTS.map(([type, caption], index) => (
      <BodySlot
        name={type}
        caption={caption}
        slotScale={slotScale}
        x={index < SIDE ? -width / 2 : width / 2}
        y={(1.5 - (index % SIDE)) * step}
      />
    ))}
  </node>
);

interface BodySlotProps extends Place {
  caption: string;
  slotScale: number;
}

/** A place on a general's body for one item, named by the item's type. Its words keep their size in a small one. */
const BodySlot = ({ caption, slotScale, ...place }: BodySlotProps) => (
  <node size={[SIZE, SIZE]} scale={slotScale} {...place}>
    <GeneralEquipDressItem />
    <Button click="onTap" />
    <Part part="ui/kit/cellEmpty" size={[SIZE, SIZE]} />
    <node name="spBg" size={[54, 54]} opacity={110}>
      <Sprite sizing="custom" />
    </node>
    <Part part="ui/kit/cells/1" name="spFrame" size={[SIZE, SIZE]} active={false} />
    <node name="spIcon" size={[74, 74]}>
      <Sprite sizing="custom" />
    </node>
    <Part part="ui/kit/plusDisc" name="btnAdd" size={[26, 26]} x={25} y={25} active={false} />
    <node name="spLock" active={false}>
      <Part part="ui/kit/padlock" size={[30, 36]} y={10} />
      <Text name="lbOpen" size={19 / slotScale} outline={4} y={-24} />
    </node>
    <node name="spLvBG" x={-36} y={28} active={false}>
      <Text name="lbLvl" size={19 / slotScale} align="left" outline={4} />
    </node>
    <CellSelection name="spSelected" size={SIZE} active={false} />
    <Plate size={[64, 28]} y={-54} />
    <Text text={caption} size={19 / slotScale} y={-54} />
  </node>
);
