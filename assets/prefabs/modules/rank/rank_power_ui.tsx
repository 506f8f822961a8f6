/*
 * A dialog with an adviser beside it, whose list SuperScrollView fills with copies of
 * rank_power_item.
 */
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { Picture } from '@/engine';
import { RankPowerView } from '@/modules/rank/RankPowerView';
import { DialogFrame, Dim, ListArea, SpeechBubble } from '@/theme';
import item from './rank_power_item';

/**
 * Rows of 560 leave 8 free on either side of the 576 wide list. With 84 of height and 8 of spacing
 * a row takes 92, so five fit fully into 500.
 */
export default (
  <node name="rank_power_ui" size="full">
    <RankPowerView />
    <Dim />
    <node name="adviser" size={[458, 600]} x={-376} y={-60}>
      <Picture sizing="custom" path="ui/scenes/figure/zhugeliang" />
    </node>
    <DialogFrame
      name="board"
      size={[640, 600]}
      title="#5320#"
      x={190}
      y={-10}
      onClose="disposeSelf"
    >
      <ListArea name="list" size={[576, 500]} y={-14} layout="vertical" spacing={8}>
        <SuperScrollView pfItemTemplate={item} />
      </ListArea>
    </DialogFrame>
    <SpeechBubble size={[330, 100]} text="#power.up.hint#" x={-402} y={266} />
  </node>
);
