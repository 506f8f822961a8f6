/*
 * Lays out the task screen, with a list of tasks on the left and the chosen task's details on a
 * sheet of paper at the right, below the council tent and its adviser. TaskView sits on the root
 * and receives the row prefab for the list. The details and the empty-list text share the point
 * onPage(850, 528), so they overlap whenever both are showing.
 */
import { CommonRewardItem } from '@/core/common/CommonRewardItem';
import { BELOW, onPage } from '@/core/common/onPage';
import { BlockInput, BRUSH_FONT, Label, Layout } from '@/engine';
import { AdviserPlace, BEHIND_TABLE, CouncilTent } from '@/modules/new_task/CouncilTent';
import { TaskView } from '@/modules/task/TaskView';
import {
  GoldButton,
  Heading,
  ItemFrame,
  ON_PAPER,
  Panel,
  Paper,
  RedButton,
  ScrollArea,
  Text,
} from '@/theme';
import row from './task_list_item';

/**
 * Shared look of the four small captions on the paper. The colour comes after the ON_PAPER spread
 * on purpose: a later key wins, so moving it before the spread would let a colour from ON_PAPER
 * replace it.
 */
const CAPTION = { size: 19, align: 'left', ...ON_PAPER, color: 0x9a2a1c } as const;

/**
 * The two buttons btn and go_btn have the same size and place, so the later one, go_btn, covers
 * the other while both are active. Reward cells stand at -262 + place * 92, that is -262 and -170,
 * leaving 16 between cells of 76. The difficulty row starts with no width and a left anchor, so
 * its icons spread to the right from x = 140.
 */
export default (
  <node name="task_ui" size={[1224, 568]}>
    <TaskView _rowPrefab={row} />
    <BlockInput />
    <CouncilTent y={BELOW} />
    <AdviserPlace speech={[216, 48]} size={[230, 102]} {...onPage(850, BEHIND_TABLE)} />
    <Panel size={[408, 572]} {...onPage(226, 418)} />
    <Heading name="title" text="#1697#" width={372} {...onPage(226, 160)} />
    <ScrollArea name="task_list_ui" size={[380, 496]} {...onPage(226, 432)} />
    <Paper name="task_detail_ui" size={[800, 306]} {...onPage(850, 528)}>
      <Text text="#1698#" {...CAPTION} x={-368} y={112} />
      <node name="task_name" anchor={[0, 0.5]} color={0x3a1a10} x={-300} y={112}>
        <Label
          fontFamily={BRUSH_FONT}
          fontSize={42}
          letterSpacing={4}
          outlineWidth={1}
          outlineColor={0xefdfb8}
        />
      </node>
      <Text text="#1699#" {...CAPTION} x={80} y={112} />
      <node name="item_difficulty" size={[0, 30]} anchor={[0, 0.5]} x={140} y={112}>
        <Layout type="horizontal" fits spacing={4} />
      </node>
      <Text text="#1700#" {...CAPTION} x={-368} y={54} />
      <Text
        name="task_desc"
        size={22}
        lineHeight={34}
        align="left"
        anchor={[0, 1]}
        width={640}
        {...ON_PAPER}
        x={-300}
        y={70}
      />
      <Text text="#1701#" {...CAPTION} x={-368} y={-32} />
      <Text
        name="task_reward"
        size={22}
        align="left"
        width={640}
        shrink
        {...ON_PAPER}
        x={-300}
        y={-32}
      />
      {[0, 1].map((place) => (
        <ItemFrame name={`cell_${place}`} size={76} quality={4} x={-262 + place * 92} y={-94}>
          <CommonRewardItem />
        </ItemFrame>
      ))}
      <GoldButton name="btn" size={[180, 60]} x={100} y={-98} click="_onTaskBtn" />
      <RedButton name="go_btn" text="#5335#" size={[180, 60]} x={100} y={-98} click="onGo" />
    </Paper>
    <Text name="empty" text="#5337#" size={24} outline={4} {...onPage(850, 528)} />
  </node>
);
