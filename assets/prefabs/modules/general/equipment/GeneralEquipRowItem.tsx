/*
 * A list row of four equipment cells, passed to the component as paths that end in the cell
 * prefab's root name.
 */
import { GeneralEquipRowItem } from '@/modules/general/equipment/GeneralEquipRowItem';
import item from './GeneralEquipItem2';

/**
 * Centred by (place - 1.5) * 96: -144, -48, 48, 144.
 */
const PLACES = [0, 1, 2, 3];

export default (
  <node name="GeneralEquipRowItem" size={[384, 80]}>
    <GeneralEquipRowItem _items={PLACES.map((place) => `place${place}/GeneralEquipItem2`)} />
    {PLACES.map((place) => (
      <node name={`place${place}`} x={(place - 1.5) * 96}>
        {item}
      </node>
    ))}
  </node>
);
