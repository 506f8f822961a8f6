/*
 * Dialog for the automatic admission of applicants: a gate, a level demand and a contribution
 * demand, confirmed through onOK. Closing goes to disposeSelf and skips onOK.
 */
import { CropsAutoJoinView } from '@/modules/crops/CropsAutoJoinView';
import { Demand } from '@/modules/crops/Demand';
import { Gate } from '@/modules/crops/Gate';
import { DialogFrame, Dim, GoldButton, Note } from '@/theme';

/**
 * Dim precedes the board so that it darkens the page but not the dialog.
 */
export default (
  <node name="crop_auto_join_ui" size="full">
    <CropsAutoJoinView />
    <Dim />
    <DialogFrame
      name="board"
      size={[680, 470]}
      title="#1191#"
      close="backBtn"
      onClose="disposeSelf"
    >
      <Gate name="gate" y={102} />
      <Demand name="levelBar" text="#1173#" hasSteps y={-30} />
      <Demand name="contributeBar" text="#1194#" y={-84} />
      <node name="tipBar" y={-130}>
        <Note text="#dialog.cg.auto.tip#" size={20} />
      </node>
      <GoldButton name="ok_btn" text="#3543#" size={[200, 58]} click="onOK" y={-184} />
    </DialogFrame>
  </node>
);
