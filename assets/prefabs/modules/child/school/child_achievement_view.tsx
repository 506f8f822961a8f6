import { ChildAchievementUI } from '@/modules/child/achievement/ChildAchievementUI';
import { DialogFrame, Dim, ScrollArea } from '@/theme';
import item from './ChildAchievementListItem';

/** Achievements of a child in its cities. */
export default (
  <node name="child_achievement_view" size="full">
    <ChildAchievementUI _achieveItem={item} />
    <Dim />
    <DialogFrame
      name="panel"
      size={[620, 520]}
      title="#776#"
      close="btnClose"
      onClose="disposeSelf"
      fits="scrollview"
    >
      <ScrollArea name="scrollview" size={[560, 420]} spacing={8} y={-14} />
    </DialogFrame>
  </node>
);
