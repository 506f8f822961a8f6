import { CropsAutoJoinView } from '@/modules/crops/CropsAutoJoinView';
import { Gate } from '@/modules/crops/Gate';
import { DialogFrame, Dim, GoldButton, InputBox, Note, StepButton, Text } from '@/theme';

const FIELD = {
  name: 'edit_box',
  kind: 'number',
  placeholder: '#prefight.unlimited#',
  align: 'center',
  x: 85,
} as const;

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
      <node name="levelBar" y={-30}>
        <Text text="#1173#" size={22} align="left" x={-220} />
        <StepButton name="reduce_btn" part="stepMinus" click="onReduce" x={-10} />
        <InputBox {...FIELD} size={[130, 44]} maxLength={3} />
        <StepButton name="add_btn" part="stepPlus" click="onAdd" x={180} />
      </node>
      <node name="contributeBar" y={-84}>
        <Text text="#1194#" size={22} align="left" x={-220} />
        <InputBox {...FIELD} size={[230, 44]} maxLength={9} />
      </node>
      <node name="tipBar" y={-130}>
        <Note text="#dialog.cg.auto.tip#" size={20} />
      </node>
      <GoldButton name="ok_btn" text="#3543#" size={[200, 58]} click="onOK" y={-184} />
    </DialogFrame>
  </node>
);
