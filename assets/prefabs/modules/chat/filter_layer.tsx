/*
 * Shows two groups of switches, one for channels and one for invitations, separated by a line.
 * `FilterLayer` gets the names of both group nodes, so these must agree with the `name` given to
 * `Boxes`. The switches start checked and report through `filterMenuClick`.
 */
import { BlockInput, Layout } from '@/engine';
import { FilterLayer } from '@/modules/chat/FilterLayer';
import { CheckBox, Divider, INK, Part, Text } from '@/theme';

/** Channels and kinds of invitations, with the ids of their names. */
const CHANNELS = [
  [1, 40042],
  [2, 40043],
  [3, 40044],
  [4, 40045],
  [13, 40047],
  [14, 40048],
  [15, 40049],
  [5, 40046],
] as const;
/**
 * These numbers must differ from those in `CHANNELS`, because both groups use the same handler and
 * the number is what tells the switches apart.
 */
const TEAMS = [
  [21, 40050],
  [22, 40051],
  [23, 40052],
  [24, 40053],
] as const;

interface BoxesProps {
  name: string;
  boxes: readonly (readonly [number, number])[];
  /**
   * Space for one switch; its text gets 40 less, so 142 leaves 102.
   */
  width: number;
  /**
   * Upper edge of the group, which is anchored at its top left corner.
   */
  y: number;
}

/** Switches side by side; those that are hidden leave no gap. */
const Boxes = ({ name, boxes, width, y }: BoxesProps) => (
  <node name={name} size={[430, 100]} anchor={[0, 1]} x={-210} y={y}>
    <Layout type="rows" spacingY={10} />
    {boxes.map(([channel, text]) => (
      <CheckBox
        name={`tog_${channel}`}
        text={`#${text}#`}
        textWidth={width - 40}
        check={`filterMenuClick:${channel}`}
        isChecked
      />
    ))}
  </node>
);

export default (
  <Part part="ui/kit/panelPlain" name="filter_layer" size={[470, 330]} x={41} y={-10}>
    <FilterLayer _groups={['group_nodes', 'got_nodes']} />
    <BlockInput />
    <Text name="title" text="#40055#" size={24} color={INK.heading} align="left" x={-206} y={130} />
    <Text name="note" text="#40056#" size={18} color={INK.dim} align="left" x={-98} y={129} />
    <Boxes name="got_nodes" boxes={CHANNELS} width={142} y={104} />
    <Divider name="line_1" width={420} y={-2} />
    <Text name="team" text="#40057#" color={INK.sand} align="left" x={-206} y={-28} />
    <Boxes name="group_nodes" boxes={TEAMS} width={200} y={-50} />
  </Part>
);
