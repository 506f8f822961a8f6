/*
 * Lays out one treasure chest with its closed and opened look, a glow for selection, a red dot and
 * a tooltip. At the start only the closed look is active. The tap area belongs to the node of the
 * closed look, so hiding that node also takes away the tap.
 */
import { Button } from '@/engine';
import { SevenStarBoxChestItem } from '@/modules/seven_star_box/SevenStarBoxChestItem';
import { STARS } from '@/modules/seven_star_box/StarPanel';
import { Pulse, RedDot, Text, Tooltip } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Names of the chest pictures, turned into paths in this order. The component gets them as a plain
 * array, so moving a name changes the picture that belongs to an index.
 */
const LACQUERS = ['crimson', 'lacquer', 'teal', 'violet', 'silver', 'gold', 'ebony'];

/**
 * The tooltip is anchored at its left edge and starts at 58, just past the chest's half width of
 * 56. Its label sits at 95, half of 190, to be centred in it.
 */
export default (
  <node name="SevenStarBoxChestItem" size={[112, 82]}>
    <SevenStarBoxChestItem _bgFrames={LACQUERS.map((name) => `${STARS}chest/${name}`)} />
    <node name="select" active={false}>
      <Pic path="ui/scenes/boards/blaze" size={[168, 140]}>
        <Pulse />
      </Pic>
    </node>
    <Pic name="open" path="" size={[76, 76]} opacity={150} active={false} />
    <node name="close">
      <Pic name="picture" path="" size={[76, 76]} />
      <node name="btn" size={[104, 80]}>
        <Button click="onOpen" />
      </node>
    </node>
    <Pic name="openPoint" path={`${STARS}flash`} size={[34, 34]} x={-42} y={-26} active={false} />
    <node name="openbg" active={false}>
      <Text text="#3191#" size={20} outline={4} y={-24} />
    </node>
    <RedDot x={38} y={28} active={false} />
    <Tooltip name="itemInfoPanel" size={[190, 46]} anchor={[0, 0.5]} x={58} active={false}>
      <Text name="label" width={170} shrink x={95} />
    </Tooltip>
  </node>
);
