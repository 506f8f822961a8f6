/*
 * Lays out one piece of goods on a shelf of the shop: the lined compartment with its icon above,
 * the price tag on the board below. Its sizes come from SHELF, which the exchange page uses too.
 */
import { Button, Sprite } from '@/engine';
import { SHELF } from '@/modules/arena/shop/stallPlaces';
import { BusinessmanEquipment } from '@/modules/businessman/BusinessmanEquipment';
import { Text } from '@/theme';
import { Pic } from '@/theme/Pic';

/** The middle of the compartment, and that of the tag on the board below it. */
const MIDDLE = (SHELF.down - SHELF.height) / 2;
/**
 * The compartment touches the cell's top edge, and the tag is centred 16 below the compartment's
 * lower edge.
 */
const TAG = MIDDLE - SHELF.height / 2 - 16;

export default (
  <node name="equipment" size={[SHELF.across, SHELF.down]}>
    <BusinessmanEquipment />
    <Button pressScale={1} />
    <Pic name="lining" path="" size={[SHELF.width, SHELF.height]} y={MIDDLE} />
    <node name="icon" size={[116, 116]} y={MIDDLE}>
      <Sprite sizing="custom" />
    </node>
    <Pic
      name="border"
      path="ui/scenes/shop/chosen/gold"
      size={[SHELF.width + 32, SHELF.height + 32]}
      y={MIDDLE}
      active={false}
    />
    <Pic name="tag" path="" size={[116, 34]} y={TAG} />
    <Pic name="jade" path="" size={[28, 28]} x={-38} y={TAG + 1} />
    <Text name="price" width={72} shrink x={14} y={TAG} />
  </node>
);
