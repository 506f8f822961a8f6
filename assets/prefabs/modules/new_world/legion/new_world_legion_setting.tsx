import { Gate } from '@/modules/crops/Gate';
import { LegionSettingView } from '@/modules/new_world/legion/LegionSettingView';
import { CheckBox, DialogFrame, Dim, GoldButton, InputBox, StepButton, Text } from '@/theme';

const FIELD = {
  name: 'edit_box',
  kind: 'number',
  placeholder: '#prefight.unlimited#',
  align: 'center',
  x: 85,
} as const;

export default (
  <node name="new_world_legion_setting" size="full">
    <LegionSettingView />
    <Dim />
    <DialogFrame
      name="container"
      size={[680, 470]}
      title="#legion.setting.title#"
      close="backBtn"
      onClose="disposeSelf"
    >
      <Gate name="gate" y={102} />
      <node name="levelBar" y={-28}>
        <Text text="#legion.setting.level#" size={22} align="left" x={-240} />
        <StepButton name="reduce_btn" part="stepMinus" click="onReduce" x={-10} />
        <InputBox {...FIELD} size={[130, 44]} maxLength={3} />
        <StepButton name="add_btn" part="stepPlus" click="onAdd" x={180} />
      </node>
      <node name="powerBar" y={-82}>
        <Text text="#legion.setting.power#" size={22} align="left" x={-240} />
        <InputBox {...FIELD} size={[230, 44]} maxLength={9} />
      </node>
      <CheckBox
        name="auto"
        text="#legion.setting.auto#"
        textWidth={420}
        check="onAuto"
        x={-222}
        y={-132}
      />
      <GoldButton name="ok_btn" text="#8#" size={[200, 58]} click="onOK" y={-188} />
    </DialogFrame>
  </node>
);
