/*
 * Builds the strip of ten formation buttons, each with an icon, a name and a hidden selection
 * mark. The component receives their paths from the same list of names that creates the nodes, and
 * finds them below the node list. An arrow at the left edge belongs to the strip too.
 */
import { Button, Layout, Sprite } from '@/engine';
import { CopyFormationList } from '@/modules/pre_fight/CopyFormationList';
import { arrowsOf, PanelArrow } from '@/modules/pre_fight/PanelArrow';
import { CellSelection, INK, Part, Text } from '@/theme';

/**
 * Size of the icon and its selection. The button is 2 narrower and the gap is 2, so neighbours
 * stand 70 apart and their icons touch without overlapping.
 */
const SIZE = 70;
/**
 * The node is anchored at its lower left corner and placed at 640 - 536 = 104, so its right edge
 * always lies at 640.
 */
const WIDTH = 536;
/**
 * Names run from a211_1 to a211_10, one above the index.
 */
const BUTTONS = Array.from({ length: 10 }, (_, index) => `a211_${index + 1}`);

export default (
  <node name="formation_list_ui" size={[WIDTH, 100]} anchor={[0, 0]} x={640 - WIDTH} y={-360}>
    <CopyFormationList
      _arrow={arrowsOf('right')}
      _buttons={BUTTONS.map((name) => `list/${name}`)}
    />
    <Part part="ui/kit/panelPlain" size="full" />
    <Text text="#1340#" size={20} color={INK.heading} width={20} lineHeight={24} x={20} y={50} />
    <node name="list" size={[WIDTH - 44, SIZE]} x={WIDTH / 2 + 16} y={50}>
      <Layout type="horizontal" spacing={2} />
      {BUTTONS.map((name) => (
        <node name={name} size={[SIZE - 2, SIZE]}>
          <node name="icon" size={[SIZE, SIZE]} y={6}>
            <Sprite sizing="custom" />
          </node>
          <Text name="name" size={18} outline={4} y={-24} />
          <CellSelection size={SIZE} active={false} />
          <Button />
        </node>
      ))}
    </node>
    <PanelArrow way="right" x={-16} y={50} />
  </node>
);
