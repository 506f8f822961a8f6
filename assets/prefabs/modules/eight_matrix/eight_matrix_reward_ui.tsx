/*
 * Lists the rewards of the eight matrix in a scrolling dialog, in three titled groups.
 * EightMatrixRewardUI gets the cell prefab and fills the "items" node of each group.
 */
import { Layout } from '@/engine';
import { EightMatrixRewardUI } from '@/modules/eight_matrix/EightMatrixRewardUI';
import { DialogFrame, Dim, Heading, ScrollArea } from '@/theme';
import item from './eight_matrix_reward_item';

/**
 * The node name of a group comes first, then the key of its title. The order here is the order on
 * screen.
 */
const GROUPS = [
  ['layout1', '#7664#', 1],
  ['layout2', '#7663#', 2],
  ['layout3', '#7662#', 3],
] as const;
/**
 * Must equal the size of the reward cell's prefab, or the rows no longer hold seven.
 */
const CELL = 76;
const GAP = 10;
const IN_ROW = 7;
/**
 * Seven cells and the six gaps between them: 7 * 86 - 10 = 592. The dialog adds 80 and the scroll
 * area 24.
 */
const WIDTH = IN_ROW * (CELL + GAP) - GAP;

/**
 * Groups and their items start with height 0 and grow with their contents, so ten items make two
 * rows, 162 high.
 */
export default (
  <node name="eight_matrix_reward_ui" size="full">
    <EightMatrixRewardUI _itemPfb={item} />
    <Dim />
    <DialogFrame
      name="panel"
      size={[WIDTH + 80, 600]}
      title="#eightMatrix.rewards#"
      close="btnClose"
      onClose="disposeSelf"
    >
      <ScrollArea name="scrollview" size={[WIDTH + 24, 520]} spacing={14} y={-16}>
        {GROUPS.map(([name, title]) => (
          <node name={name} size={[WIDTH, 0]}>
            <Layout fits spacing={10} />
            <Heading text={title} width={WIDTH} />
            <node name="items" size={[WIDTH, 0]}>
              <Layout type="rows" fits spacing={GAP} />
            </node>
          </node>
        ))}
      </ScrollArea>
    </DialogFrame>
  </node>
);
