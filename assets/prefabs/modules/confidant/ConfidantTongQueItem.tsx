/*
 * Builds one picture scroll whose parts hang under a node at the item's top edge. The wave sits on
 * that node, so picture, seals, name and heart move together, and their y values count down from
 * the nail. The two seals share one spot and would overlap if shown together.
 */
import { Button, Sprite } from '@/engine';
import { SCROLL } from '@/modules/confidant/places';
import { ConfidantTongQueItem } from '@/modules/confidant/search/ConfidantTongQueItem';
import { Seal, Text, Wave } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * HEIGHT is also the item's height: half of it lifts the hanging node to the top edge, and minus
 * half brings the picture back to the middle.
 */
const [WIDTH, HEIGHT] = SCROLL;
/** Middle of the scroll without its cord, from the nail. */
const MIDDLE = -254;

/**
 * The sprite gets no picture here; custom sizing leaves its size to the node.
 */
const Filled = ({ name, size, x = 0, y = 0 }: FilledProps) => (
  <node name={name} size={size} x={x} y={y}>
    <Sprite sizing="custom" />
  </node>
);

interface FilledProps {
  name: string;
  size: readonly [number, number];
  x?: number;
  y?: number;
}

/** Picture of a famous lady, on a scroll that hangs from its nail. */
export default (
  <node name="confidant_tong_que_item" size={[182, HEIGHT]}>
    <ConfidantTongQueItem />
    <node name="hung" y={HEIGHT / 2}>
      <Wave by={1} every={5} />
      <Filled name="picture" size={SCROLL} y={-HEIGHT / 2} />
      <Filled name="stateSpr" size={[34, 34]} x={-42} y={MIDDLE + 148} />
      <Seal name="wifeIcon" text="#confidant.seal.wife#" size={[32, 32]} x={42} y={MIDDLE + 150} />
      <Seal
        name="confidantIcon"
        text="#confidant.seal.friend#"
        size={[32, 32]}
        x={42}
        y={MIDDLE + 150}
      />
      <Filled name="nameSpr" size={[WIDTH - 70, 42]} y={MIDDLE - 133} />
      <Pic name="heart" path="ui/scenes/confidant/heart" size={[56, 52]} x={0} y={MIDDLE - 184}>
        <Text name="lvLabel" size={18} outline={4} y={2} />
      </Pic>
    </node>
    <Button />
  </node>
);
