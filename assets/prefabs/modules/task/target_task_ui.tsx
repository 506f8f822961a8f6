/*
 * Builds a dialog with two alternative bodies: a row of three target tasks, or a rich text with
 * one button. The second body, jump, starts hidden, and so do the three task items and the empty
 * notice, so a freshly made dialog shows just its frame and the hint until TargetTaskView fills
 * it.
 */
import { Button, Picture } from '@/engine';
import { TargetTaskItem } from '@/modules/task/TargetTaskItem';
import { TargetTaskView } from '@/modules/task/TargetTaskView';
import { DialogFrame, Dim, INK, Note, Quiet, RedButton, Rich, Text } from '@/theme';

/**
 * Picture paths handed whole to each task item. The order matters to whoever picks by index: 0 is
 * the done token, and 1 to 3 are one, two and three, so ui/scenes/task/token/two sits at index 2.
 */
const TOKENS = ['done', 'one', 'two', 'three'].map((name) => `ui/scenes/task/token/${name}`);

/**
 * Items are centred on the middle one: (index - 1) * 216 gives x = -216, 0 and 216, and a width of
 * 200 leaves gaps of 16. Their names end in 0, 1 and 2.
 */
export default (
  <node name="target_task_ui" size="full">
    <TargetTaskView />
    <Dim />
    <DialogFrame
      name="panel"
      size={[720, 400]}
      title="#2826#"
      close="close_btn"
      onClose="disposeSelf"
    >
      <node name="h_layout">
        {[0, 1, 2].map((index) => (
          <node
            name={`target_task_item_${index}`}
            size={[200, 280]}
            x={(index - 1) * 216}
            y={-14}
            active={false}
          >
            <TargetTaskItem _pictures={TOKENS} />
            <node name="icon" size={[172, 218]} y={34}>
              <Picture sizing="custom" />
            </node>
            <Text name="name" size={24} color={INK.gold} width={196} shrink y={-104} />
            <Button />
          </node>
        ))}
        <Note name="hint" text="#2827#" size={20} y={-166} />
        <Quiet name="empty" text="#targettask.none#" scale={0.66} y={-14} active={false} />
      </node>
      <node name="jump" active={false}>
        <Rich name="tips" size={24} width={600} lineHeight={40} y={50} />
        <RedButton name="btn" size={[200, 62]} y={-112} click="_onBtn" />
      </node>
    </DialogFrame>
  </node>
);
