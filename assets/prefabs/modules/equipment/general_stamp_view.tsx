/*
 * Builds a small dialog around `StampInfo`, with a dimmed page behind it. Its close button is
 * named `btnClose` and calls `disposeSelf`.
 */
import { StampInfo } from '@/modules/equipment/com/StampInfo';
import { GeneralStampPopView } from '@/modules/equipment/GeneralStampPopView';
import { DialogFrame, Dim } from '@/theme';

export default (
  <node name="general_stamp_view" size="full">
    <GeneralStampPopView />
    <Dim />
    <DialogFrame
      name="panel"
      size={[440, 220]}
      title="#smithy.stamps#"
      close="btnClose"
      onClose="disposeSelf"
    >
      <StampInfo name="nodeStamp" y={-14} />
    </DialogFrame>
  </node>
);
