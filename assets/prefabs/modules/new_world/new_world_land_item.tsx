/*
 * Draws one land in the list: the estate with workers in front of it, a ring around it, a flag, a
 * guard and a plate with its details. The whole item is a button, and the occupy button calls the
 * same onTap. The workers, flag, guard, rings and occupy button start hidden.
 */
import { Button, Picture } from '@/engine';
import { NewWorldLandItem } from '@/modules/new_world/lands/NewWorldLandItem';
import { Tiller } from '@/modules/new_world/lands/Tiller';
import { GoldButton, INK, Note, Plate, Pulse, Seal, Text, Wave } from '@/theme';
import { Pic } from '@/theme/Pic';

/** Places of the workers, the owner's first; every second one faces left. */
const MEN = [
  [33, 16],
  [99, -17],
  [-99, 16],
  [-33, -17],
  [33, -50],
] as const;
/**
 * One size for the gold and the jade ring, which share a centre and so would overlap if both were
 * active.
 */
const RING = [412, 212] as const;

/**
 * Odd places are mirrored by a scale of -1. The anchor of 8 / 76 puts the point 8 above the bottom
 * of the figure on its place. Delays of 0, 500, 1000, 1500 and 2000 keep the workers from moving
 * in step. On the plate, owner and free begin at the same point, so one has to be hidden when the
 * other shows.
 */
export default (
  <node name="new_world_land_item" size={[400, 256]}>
    <NewWorldLandItem />
    <Button click="onTap" pressScale={0.98} />
    <Pic name="invitation" path="ui/scenes/marks/ring/gold" size={RING} active={false}>
      <Pulse />
    </Pic>
    <Pic name="own_ring" path="ui/scenes/marks/ring/jade" size={RING} active={false} />
    <node name="estate" size={[360, 250]} y={25}>
      <Picture sizing="custom" />
    </node>
    <node name="men">
      {MEN.map(([x, y], index) => (
        <node
          size={[88, 76]}
          anchor={[0.5, 8 / 76]}
          scale={[index % 2 ? -1 : 1, 1]}
          x={x}
          y={y}
          active={false}
        >
          <Tiller sizing="custom" delay={index * 500} />
        </node>
      ))}
    </node>
    <node name="flag" size={[48, 83]} x={-84} y={74} active={false}>
      <Picture sizing="custom" />
    </node>
    <Pic name="guard" path="ui/scenes/lands/guard" size={[110, 70]} x={-84} y={-42} active={false}>
      <Wave of="x" by={12} every={4} />
    </Pic>
    <GoldButton
      small
      name="occupy"
      text="#19010#"
      size={[124, 50]}
      y={-46}
      active={false}
      click="onTap"
    />
    <Plate name="plate" size={[246, 58]} y={-110}>
      <Seal name="seal" x={-101} y={12} />
      <Text name="name" align="left" x={-82} y={12} />
      <Text name="holders" align="right" color={INK.gold} x={112} y={12} />
      <Note name="owner" size={19} align="left" width={140} shrink x={-112} y={-13} />
      <Note name="free" text="#newWorld.land.free#" align="left" x={-112} y={-13} />
      <Text name="time" size={19} align="right" color={INK.gain} x={112} y={-13} />
    </Plate>
  </node>
);
