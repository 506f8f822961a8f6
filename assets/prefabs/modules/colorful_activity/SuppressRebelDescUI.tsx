import { SuppressRebelDescUI } from '@/modules/colorful_activity/SuppressRebelDescUI';
import { DialogFrame, Dim, ON_PAPER, Paper, ScrollArea, Text } from '@/theme';

export default (
  <node name="SuppressRebelDescUI">
    <SuppressRebelDescUI />
    <Dim />
    <DialogFrame
      size={[680, 470]}
      title="#colorful.activity.41#"
      close="btnClose"
      onClose="onClose"
    >
      <Paper size={[620, 380]} y={-14} />
      <ScrollArea name="scrollview" size={[572, 336]} y={-14}>
        <Text name="descLb" {...ON_PAPER} align="left" width={560} lineHeight={34} x={-280} />
      </ScrollArea>
    </DialogFrame>
  </node>
);
