/*
 * Builds the legion's entry settings: a gate, demands on level and power, an automatic option and
 * a button to confirm. LegionSettingView sits on the root; confirming runs onOK, while closing
 * runs disposeSelf.
 */
import { Demand } from '@/modules/crops/Demand';
import { Gate } from '@/modules/crops/Gate';
import { LegionSettingView } from '@/modules/new_world/legion/LegionSettingView';
import { CheckBox, DialogFrame, Dim, GoldButton } from '@/theme';

/**
 * Level and power use the same Demand component and differ by node name, with hasSteps given to
 * the level alone.
 */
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
      <Demand name="levelBar" text="#legion.setting.level#" hasSteps y={-28} />
      <Demand name="powerBar" text="#legion.setting.power#" y={-82} />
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
