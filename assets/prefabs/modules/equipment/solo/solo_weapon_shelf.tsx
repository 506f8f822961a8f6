/*
 * Builds a shelf of four weapon places standing on a rail. SoloWeaponShelf finds the places by the
 * names place0 to place3, made from the same list that creates them.
 */
import { Picture, Sprite } from '@/engine';
import { EquipmentSoloWeaponItem } from '@/modules/equipment/solo/EquipmentSoloWeaponItem';
import { SoloWeaponShelf } from '@/modules/equipment/solo/SoloWeaponShelf';
import { CellSelection, INK, Part, Text } from '@/theme';

/**
 * The 1.5 used for x below is the middle of these four indexes, so a change in their number must
 * change it too.
 */
const PLACES = [0, 1, 2, 3];
/**
 * Distance between centres: x runs -138, -46, 46, 138, with 10 left between cells of 82.
 */
const STEP = 92;
const SIZE = 82;

/**
 * The shade behind the time text is flipped upside down by its scale of -1 in y.
 */
const Item = ({ place }: { place: number }) => (
  <node name={`place${place}`} size={[SIZE, SIZE]} x={(place - 1.5) * STEP} y={5}>
    <EquipmentSoloWeaponItem />
    <Part part="ui/kit/cells/0" name="quality" size={[SIZE, SIZE]} />
    <node name="spIcon" size={[72, 72]}>
      <Sprite sizing="custom" />
    </node>
    <Text name="level" size={18} align="left" outline={4} x={-34} y={28} />
    <Part part="ui/kit/shade" name="bg" size={[76, 30]} y={-24} scale={[1, -1]} />
    <node name="expire_icon" size={[22, 22]} x={28} y={28}>
      <Picture sizing="custom" path="ui/sign/沙漏" />
    </node>
    <Text name="time_lable" size={16} color={INK.loss} width={78} shrink outline={3} y={-29} />
    <CellSelection name="spSelected" size={SIZE} active={false} />
  </node>
);

export default (
  <node name="solo_weapon_shelf" size={[372, 100]}>
    <SoloWeaponShelf _items={PLACES.map((place) => `place${place}`)} />
    <node size={[372, 14]} y={-43}>
      <Picture sizing="custom" path="ui/scenes/armoury/rail" />
    </node>
    {PLACES.map((place) => (
      <Item place={place} />
    ))}
  </node>
);
