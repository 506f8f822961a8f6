import { BlockInput } from '@/engine';
import { StableDescUI } from '@/modules/stable/StableDescUI';
import { DialogFrame, Dim, Note, Part, ScrollArea, Text } from '@/theme';

const WIDTH = 680;

export default (
  <node name="stable_desc_view" size="full">
    <StableDescUI />
    <BlockInput />
    <Dim />
    <Text
      name="descLb"
      width={WIDTH - 40}
      lineHeight={32}
      align="left"
      x={32 - WIDTH / 2}
      active={false}
    />
    <node name="layout2" size={[WIDTH, 40]} active={false}>
      <Part part="ui/kit/stripe" size="full" />
      <Note name="descLb2" align="left" x={12 - WIDTH / 2} />
    </node>
    <DialogFrame name="panel" size={[760, 540]} title="#horse.title#" close="btnClose">
      <ScrollArea name="scrollview" size={[WIDTH, 440]} y={-14} spacing={10} />
    </DialogFrame>
  </node>
);
