/*
 * Builds the task screen: a chapter panel with a progress ring on top, a scrolling list of tasks
 * below, and three buttons along the foot. NewTaskView receives the chapter pictures as a list and
 * fills the named nodes, while the list creates its rows from new_task_item. The order of the
 * nodes matters, as the list is laid between two layers of a scroll picture.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { ToastPlace } from '@/core/common/ToastPlace';
import { BlockInput, BRUSH_FONT, Button, Label, Picture } from '@/engine';
import { AdviserPlace, BEHIND_TABLE, CouncilTent } from '@/modules/new_task/CouncilTent';
import { NewTaskView } from '@/modules/new_task/NewTaskView';
import { GreenButton, ListArea, ON_PAPER, Plate, RedDot, Text } from '@/theme';
import { Pic } from '@/theme/Pic';
import item from './new_task_item';

/**
 * Pictures are numbered from 1, so index 0 holds sight/1 and index 11 holds sight/12. NewTaskView
 * gets them in this order.
 */
const SIGHTS = Array.from({ length: 12 }, (_, index) => `ui/scenes/task/sight/${index + 1}`);
/** Turns the ring so that it is open at its foot. */
const TURN = 144;

/** The chapter on its map; places from its middle. */
const Title = () => (
  <node name="task_title" size={[860, 250]} {...onScreen(842, 216)}>
    <Picture sizing="custom" path="ui/scenes/task/map" />
    <node name="title_icon" size={[156, 156]} x={-304} y={4}>
      <Picture sizing="custom" />
    </node>
    <Pic path="ui/scenes/task/ring/well" size={[190, 190]} x={-304} y={4} />
    <node name="task_progress" size={[190, 190]} x={-304} y={4} angle={TURN} scale={[-1, 1]}>
      <Picture sizing="custom" path="ui/scenes/task/ring/gold" fillFrom="clock" fill={0} />
    </node>
    <Pic name="unfinish_icon" path="ui/scenes/task/chest/closed" size={[120, 104]} x={350} y={30} />
    <Pic name="finish_icon" path="ui/scenes/task/chest/open" size={[120, 104]} x={350} y={30} />
    <node name="txt_layer">
      <Text name="chapter" size={20} align="left" {...ON_PAPER} color={0x9a2a1c} x={-184} y={78} />
      <node name="task_name" anchor={[0, 0.5]} color={0x3a1a10} x={-186} y={40}>
        <Label
          fontFamily={BRUSH_FONT}
          fontSize={46}
          letterSpacing={6}
          outlineWidth={1}
          outlineColor={0xefdfb8}
        />
      </node>
      <Plate size={[84, 32]} x={-304} y={-84} />
      <Text name="task_count" size={22} x={-304} y={-84} />
      <Text text="#5336#" size={18} align="left" {...ON_PAPER} color={0x7a5030} x={-184} y={-4} />
      {[0, 1].map((column) => (
        <Text
          name={`reward_value_${column}`}
          size={20}
          lineHeight={27}
          align="left"
          anchor={[0, 1]}
          {...ON_PAPER}
          x={-184 + column * 200}
          y={-18}
        />
      ))}
    </node>
    <node name="task_bg_btn" size="full">
      <Button click="onTitle" pressScale={1} />
    </node>
  </node>
);

/**
 * Silk and rods have the same size and place, with the list between them, so rows lie on the silk
 * and slip under the rods when scrolled. The list shows three rows: 3 * 74 + 2 * 6 = 234 of its
 * 236. Each red dot stands 80 right of and 20 above the centre of its button, near the upper
 * corner: main_point at 510, 664 belongs to the button at 430, 684, and sign_point to the one at
 * 850. Move a button and its dot together. Toasts come late in the order so that they appear over
 * the scene.
 */
export default (
  <node name="new_task_view" size="full">
    <NewTaskView _titleIconAry={SIGHTS} />
    <BlockInput />
    <CouncilTent />
    <AdviserPlace speech={[184, 70]} size={[204, 112]} {...onScreen(120, BEHIND_TABLE)} />
    <Title />
    <Pic path="ui/scenes/edict/silk" size={[1280, 316]} {...onScreen(640, 496)} />
    <ListArea name="task_list" size={[1172, 236]} layout="rows" spacing={6} {...onScreen(640, 492)}>
      <SuperScrollView pfItemTemplate={item} />
    </ListArea>
    <Pic path="ui/scenes/edict/rods" size={[1280, 316]} {...onScreen(640, 496)} />
    <GreenButton
      small
      text="主线任务"
      size={[170, 50]}
      {...onScreen(430, 684)}
      click="onMainTasks"
    />
    <GreenButton
      name="daily_btn"
      small
      text="#5338#"
      size={[170, 50]}
      {...onScreen(640, 684)}
      click="onDaily"
    />
    <GreenButton small text="活跃度" size={[170, 50]} {...onScreen(850, 684)} click="onVitality" />
    <RedDot name="main_point" active={false} {...onScreen(510, 664)} />
    <RedDot name="sign_point" active={false} {...onScreen(930, 664)} />
    <node name="toasts" {...onScreen(640, 72)}>
      <ToastPlace />
    </node>
    <CommonHead title="#5334#" />
  </node>
);
