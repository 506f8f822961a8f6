/*
 * Lays out the nodes that `GrownFacts` fills: head, three texts and seven captioned bars in
 * alternating gold and green. The node names are a contract, since the refs there look them up by
 * path, and `StateBars` looks for `bar` and `val` in each row. The rows themselves are found by
 * index, so reordering `STATES` also means reordering the pairs from `_statesOf`.
 */
import { BRUSH_FONT, Label, type PrefabContent } from '@/engine';
import { Bar, BarText, HeadFrame, Heading, Note, Part, QUALITY_INK, Text } from '@/theme';
import type { Place } from '@/theme/place';
import { StateBars } from './StateBars';

/**
 * Positions count from the middle, so the left edge is at -144 and the captions at -120 start 24
 * inside it. A new width moves the edges but not the rows.
 */
const WIDTH = 288;
/** Bars from top to bottom, by their node names. */
const STATES = [
  ['pg7', '#171#'],
  ['pg6', '#2548#'],
  ['pg5', '#172#'],
  ['pg4', '#2548#'],
  ['pg3', '#173#'],
  ['pg2', '#2548#'],
  ['pg1', '#general.newinfo.label6#'],
] as const;

interface GrownBoardProps extends Place {
  /**
   * The anchor is at the upper edge, so more height only extends the board downwards. The last row
   * is centred at -177 - 6 * 31 = -363.
   */
  height: number;
  children?: PrefabContent;
}

/**
 * Board of a grown child: its head, names and seven `StateBars`. Positions count from the middle of
 * its upper edge; the bars end at -380.
 */
export const GrownBoard = ({ height, children, ...place }: GrownBoardProps) => (
  <node size={[WIDTH, height]} anchor={[0.5, 1]} {...place}>
    <Part part="ui/kit/panelPlain" size={[WIDTH, height]} anchor={[0.5, 1]} />
    <HeadFrame name="headNode" size={96} x={-80} y={-65} />
    <node name="nameLb" anchor={[0, 0.5]} x={-18} y={-37}>
      <Label fontFamily={BRUSH_FONT} fontSize={38} maxWidth={140} shrink outlineWidth={5} />
    </node>
    <Text name="professionLb" align="left" width={140} shrink x={-18} y={-71} />
    <Text name="skillLb" color={QUALITY_INK[6]} align="left" width={140} shrink x={-18} y={-99} />
    <Heading text="#child.attributes#" width={248} y={-141} />
    <node name="stateNode" y={-177}>
      <StateBars />
      {STATES.map(([name, caption], index) => (
        <node name={name} y={-index * 31}>
          <Note text={caption} size={20} align="left" x={-120} />
          <Bar name="bar" colour={index % 2 ? 'green' : 'gold'} width={186} height={22} x={30} />
          <BarText name="val" text="--/--" x={30} />
        </node>
      ))}
    </node>
    {children}
  </node>
);
