/*
 * Achievement dialog with a large figure beside it, a band of two totals on top and a scrolling
 * list built from arena_achievement_row.
 */
import { Picture } from '@/engine';
import { ArenaAchievementView } from '@/modules/arena/ArenaAchievementView';
import { DialogFrame, Dim, ScrollArea, Text, ValueBand } from '@/theme';
import row from './arena_achievement_row';

/**
 * The figure reaches x -171 and the dialog starts at -210, so they overlap by 39; the figure comes
 * first to lie behind.
 */
export default (
  <node name="arena_achievement_ui" size="full">
    <ArenaAchievementView _rowPrefab={row} />
    <Dim />
    <node name="champion" size={[458, 600]} x={-400} y={-60}>
      <Picture sizing="custom" path="ui/scenes/figure/lvbu" />
    </node>
    <DialogFrame
      name="nodeDlg"
      size={[740, 600]}
      title="#60106#"
      titleName="text_1"
      close="close"
      onClose="close"
      x={160}
      y={-10}
    >
      <node name="achievement" y={222}>
        <ValueBand width={640} />
        <Text name="battles" size={22} x={-150} />
        <Text name="bestRank" size={22} x={150} />
      </node>
      <ScrollArea name="body" size={[676, 468]} spacing={8} y={-42} />
    </DialogFrame>
  </node>
);
