/*
 * Lays out one place on the drill field: a stage with the figure on its floor, and a plate with
 * level, name and bar. The plate is a sibling of the stage, so scaling the stage leaves the
 * plate's text alone. `sweep` and `ring` start inactive, and the person's position comes from
 * STANDS in DrillPlace's module.
 */
import { Picture, Sprite } from '@/engine';
import { DrillPlace, STANDS } from '@/modules/general/drill/DrillPlace';
import { Bar, Part, Plate, Text } from '@/theme';

/**
 * Shared by `body` and `hand`, so the two pictures coincide exactly. The weapon stands between
 * them in order, which puts it over the body and under the hand; giving one picture another size
 * would break the grip. The anchor puts the origin 30 units above the lower edge.
 */
const BODY = { size: [400, 590], anchor: [0.5, 30 / 590] } as const;

/** The stage is measured in the units of the figures on it: 424 is the width of its floor. */
export default (
  <node name="drill_place">
    <DrillPlace />
    <node name="stage">
      <node name="floor" size={[460, 190]} anchor={[0.5, 110 / 190]}>
        <Sprite sizing="custom" />
      </node>
      <node name="aim" size={[220, 360]} anchor={[0.5, 30 / 360]} x={150} y={-4}>
        <Sprite sizing="custom" />
      </node>
      <node name="halo" size={[700, 700]} x={-62} y={230}>
        <Picture sizing="custom" path="ui/scenes/drill/halo" />
      </node>
      <node name="person" {...STANDS}>
        <node name="sweep" size={[340, 350]} x={130} y={375} active={false}>
          <Picture sizing="custom" path="ui/scenes/drill/blow" />
        </node>
        <node name="body" {...BODY}>
          <Sprite sizing="custom" />
        </node>
        <node name="weapon" size={[240, 620]} anchor={[0.5, 300 / 620]} x={116} y={229}>
          <Sprite sizing="custom" />
        </node>
        <node name="hand" {...BODY}>
          <Sprite sizing="custom" />
        </node>
      </node>
      <node name="ring" size={[460, 150]} active={false}>
        <Picture sizing="custom" path="ui/scenes/drill/ring" />
      </node>
    </node>
    <Plate name="plate" size={[112, 44]} x={11}>
      <Part part="ui/kit/levelDiamond" size={[50, 50]} x={-56} />
      <Text name="level" size={19} width={40} shrink outline={3} x={-56} />
      <Text name="name" size={19} width={78} shrink x={11} y={7} />
      <Bar name="bar" width={78} height={9} x={11} y={-13} />
    </Plate>
  </node>
);
