import { BlockInput } from '@/engine';
import { GeneralAppointStageExplainView } from '@/modules/general/stage/GeneralAppointStageExplainView';
import { DialogFrame, Dim, Heading, ScrollArea, Text } from '@/theme';

const WIDTH = 700;
/** The texts "#7435#" to "#7445#". */
const ROWS = Array.from({ length: 11 }, (_, row) => `#${7435 + row}#`);

export default (
  <node name="explain_ui" size="full">
    <GeneralAppointStageExplainView />
    <BlockInput />
    <Dim />
    <DialogFrame name="bg" size={[780, 580]} title="#7433#" close="close" onClose="disposeSelf">
      <ScrollArea name="body" size={[724, 486]} y={-14} spacing={12}>
        <Heading name="explain_title_ui" text="#7434#" width={WIDTH} />
        {ROWS.map((text) => (
          <Text
            name="explain_row_ui"
            text={text}
            width={WIDTH - 32}
            lineHeight={30}
            align="left"
            x={16 - WIDTH / 2}
          />
        ))}
      </ScrollArea>
    </DialogFrame>
  </node>
);
