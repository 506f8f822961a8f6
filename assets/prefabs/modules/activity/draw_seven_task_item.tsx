/*
 * One chest of the seven-day progress line, with a pulsing burst behind it, a tick over it and a
 * caption below. `DrawSevenTaskItem` receives the paths of both chest pictures.
 */
import { Picture } from '@/engine';
import { DrawSevenTaskItem } from '@/modules/activity/DrawSevenTaskItem';
import { INK, OfferState, Part, Pulse, Text } from '@/theme';

/**
 * Shared folder of the chest pictures; the open one serves as reachable, the closed one as drawn
 * and as the initial picture.
 */
const CHEST = 'ui/scenes/task/chest/';

export default (
  <node name="draw_seven_task_item" size={[118, 104]}>
    <DrawSevenTaskItem _reachable={`${CHEST}open`} _drawn={`${CHEST}closed`} />
    <node name="ready" size={[136, 136]} y={12}>
      <Picture sizing="custom" path="ui/scenes/weight/burst" />
      <Pulse />
    </node>
    <node name="goods">
      <node name="icon" size={[88, 76]} y={12}>
        <Picture sizing="custom" path={`${CHEST}closed`} />
      </node>
    </node>
    <node name="got" y={12}>
      <Part part="ui/kit/tick" size={[40, 34]} />
    </node>
    <Text name="info" size={19} color={INK.gold} outline={4} y={-40} />
    <OfferState />
  </node>
);
