/*
 * Builds one row of the task list: a board, a state icon, the task's name and a button over the
 * whole row.
 */
import { Button, Picture } from '@/engine';
import { TaskListItem } from '@/modules/task/TaskListItem';
import { Part, Text } from '@/theme';

/**
 * File names under ui/sign/, kept in the order in which TaskListItem receives them.
 */
const SIGNS = ['公告', '限时', '奖励'];

/**
 * The _boards pair holds the plain row first and the selected one second; the board node starts
 * with the plain one.
 */
export default (
  <node name="task_list_item" size={[372, 66]}>
    <TaskListItem
      _statePictures={SIGNS.map((sign) => `ui/sign/${sign}`)}
      _boards={['ui/kit/listRow', 'ui/kit/listRowSelected']}
    />
    <Part part="ui/kit/listRow" name="board" size="full" />
    <node name="icon" size={[46, 46]} x={-152}>
      <Picture sizing="custom" />
    </node>
    <Text name="task_name" size={23} align="left" width={270} shrink x={-116} />
    <Button />
  </node>
);
