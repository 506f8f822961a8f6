import { BlockInput } from '@/engine';
import { InheritNoticeView } from '@/modules/general/demotion/InheritNoticeView';
import { DialogFrame, Dim, INK, Part, ScrollArea, Text } from '@/theme';

export default (
  <node name="inherit_notice_view" size="full">
    <InheritNoticeView />
    <BlockInput />
    <Dim />
    <DialogFrame
      name="ui_a_bg1"
      size={[720, 500]}
      title="#19208#"
      close="close"
      onClose="onCloseClick"
    >
      <ScrollArea name="scroll" size={[664, 404]} y={-14} spacing={4} />
    </DialogFrame>
    <node name="item" size={[640, 64]} active={false}>
      <Part part="ui/kit/star" name="spot" size={[20, 20]} x={-306} />
      <Text
        name="label"
        size={20}
        color={INK.cream}
        width={588}
        lineHeight={29}
        align="left"
        x={-280}
      />
    </node>
  </node>
);
