/*
 * Builds one row of the flag table, with as many places side by side as `STAND.inRow` says.
 * `FlagRack` gets the paths of the places, and each place has its own `EquipmentFlagIconItem`. The
 * flag page uses the row as its table cell, so one cell stands for several flags.
 */
import { Button, Picture, Sprite } from '@/engine';
import { EquipmentFlagIconItem } from '@/modules/equipment/flag/EquipmentFlagIconItem';
import { FlagRack } from '@/modules/equipment/flag/FlagRack';
import { STAND } from '@/modules/equipment/flag/hallPlaces';
import { INK, RedDot, Text, Value, Wave } from '@/theme';
import { Pulse } from '@/theme/Pulse';

const { width, height, inRow } = STAND;
/**
 * Numbers from 0 to `inRow - 1`, used for both the nodes and the paths so that they cannot drift
 * apart.
 */
const PLACES = Array.from({ length: inRow }, (_, place) => place);
/** The rail's middle. */
const RAIL = 17 - height / 2;

/**
 * Places are centred on the row: with four in a row the factors are -1.5, -0.5, 0.5 and 1.5
 * widths. The rail is 34 high, so `RAIL` puts its lower edge on the stand's. The flag is anchored
 * at its foot, 4 below the rail's middle, so `Wave` turns it about the foot and not about its
 * centre; the rail comes later and covers that foot. The button is last and covers the place, so
 * one tap area serves all its parts.
 */
const Place = ({ place }: { place: number }) => (
  <node name={`place${place}`} size={[width, height]} x={(place - (inRow - 1) / 2) * width}>
    <EquipmentFlagIconItem />
    <node name="selected" size={[190, 190]} y={12} active={false}>
      <Picture sizing="custom" path="ui/scenes/smithy/glow" />
      <Pulse />
    </node>
    <node name="flag" anchor={[0.5, 0]} y={RAIL - 4}>
      <node name="icon" size={[128, 128]} anchor={[0.5, 0]}>
        <Sprite sizing="custom" />
      </node>
      <Wave of="angle" />
    </node>
    <node size={[width, 34]} y={RAIL}>
      <Picture sizing="custom" path="ui/scenes/armoury/rail" />
    </node>
    <Value name="effect" size={18} width={124} shrink outline={3} y={RAIL} />
    <Text name="level" size={20} color={INK.gain} align="right" outline={4} x={58} y={RAIL + 28} />
    <Text name="time" size={18} color={INK.loss} outline={4} y={66} />
    <RedDot name="new" x={50} y={66} active={false} />
    <Button click="onTap" pressScale={1} />
  </node>
);

/**
 * The root is exactly `inRow` widths wide, which is what the centring of the places relies on.
 */
export default (
  <node name="flag_rack" size={[width * inRow, height]}>
    <FlagRack _places={PLACES.map((place) => `place${place}`)} />
    {PLACES.map((place) => (
      <Place place={place} />
    ))}
  </node>
);
