/*
 * Lays out a row of crates, one for each of the HOLDS, centred on x 0 of its node: three holds
 * would stand at -172, 0 and 172. In each crate the ware is placed between the back and the front
 * picture, so that it seems to lie inside. The border starts hidden, and a tap hands the hold's
 * index, counted from 0, to onSlot.
 */
import { Button, Picture } from '@/engine';
import { HOLDS } from '@/rules/seaTrade';
import { INK, Plate, Text, Value } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';
import { Ware } from './Ware';

const SCENE = 'ui/scenes/sea_trade/';
/** Distance of two crates. */
export const CRATE_STEP = 172;

/** The open crates for the holds of the fleet; a tap on one chooses its goods. */
export const Crates = ({ name, ...place }: Place) => (
  <node name={name} {...place}>
    {Array.from({ length: HOLDS }, (_, hold) => (
      <node name={`set_${hold}`} size={[160, 150]} x={(hold - (HOLDS - 1) / 2) * CRATE_STEP}>
        <Pic name="border" path={`${SCENE}ring/ffc84e`} size={[196, 70]} y={-58} active={false} />
        <Pic path={`${SCENE}crate/back`} size={[156, 130]} />
        <node name="icon" size={[112, 112]} y={34}>
          <Picture sizing="custom" />
          <Ware />
        </node>
        <Pic path={`${SCENE}crate/front`} size={[156, 130]} />
        <Plate size={[118, 30]} y={-30} />
        <Text name="name" width={108} shrink y={-30} />
        <Value name="value" color={INK.cream} size={26} outline={5} align="right" x={66} y={21} />
        <Button click={`onSlot:${hold}`} />
      </node>
    ))}
  </node>
);
