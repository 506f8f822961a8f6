import { BlockInput } from '@/engine';
import { EightMatrixDescUI } from '@/modules/eight_matrix/EightMatrixDescUI';
import { DialogFrame, Dim, INK, ScrollArea, Text } from '@/theme';

const LINES = [7624, 7625, 7626, 7627, 7628, 7629, 7630];
const WIDTH = 540;

export default (
  <node name="eight_matrix_desc_ui" size="full">
    <EightMatrixDescUI />
    <BlockInput />
    <Dim />
    <DialogFrame
      size={[WIDTH + 80, 480]}
      title="#eightMatrix.rules#"
      close="btnClose"
      onClose="disposeSelf"
    >
      <ScrollArea size={[WIDTH, 390]} spacing={12} y={-16}>
        {LINES.map((id, index) => (
          <Text
            text={`#${id}#`}
            size={index === 0 ? 22 : 20}
            color={index === 0 ? INK.gold : INK.cream}
            align="left"
            width={WIDTH - 10}
            lineHeight={30}
            x={-WIDTH / 2}
          />
        ))}
      </ScrollArea>
    </DialogFrame>
  </node>
);
