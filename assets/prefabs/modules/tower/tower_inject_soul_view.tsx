/*
 * Lays out the dialog for injecting souls: the amount held, a number field with minus, plus and
 * max buttons, a note on the chance, and the inject button. TowerSoulInjectPopView sits on the
 * root, while CommonEditBox is attached to the number field itself. Every control names its
 * handler as a string, and closing the frame goes through disposeSelf.
 */
import { CommonEditBox } from '@/core/common/CommonEditBox';
import { Picture } from '@/engine';
import { TowerSoulInjectPopView } from '@/modules/tower/soul/TowerSoulInjectPopView';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  InputBox,
  Note,
  RoundButton,
  StepButton,
  Value,
  Wave,
} from '@/theme';

/**
 * The halo and the soul icon share the centre -206, 34, and the Wave belongs to the icon alone, so
 * the halo stays put. The step buttons stand 126 to each side of the field: 66 - 126 = -60 and 66
 * + 126 = 192.
 */
export default (
  <node name="tower_inject_soul_view" size="full">
    <TowerSoulInjectPopView />
    <Dim />
    <DialogFrame name="panel" size={[680, 400]} title="#souls.inject#" onClose="disposeSelf">
      <RoundButton name="btn_rules" icon="help" radius={24} x={-292} y={146} click="onRules" />
      <node size={[250, 250]} color={0x78c8ff} x={-206} y={34}>
        <Picture sizing="custom" path="ui/scenes/souls/halo" />
      </node>
      <node size={[132, 132]} x={-206} y={34}>
        <Picture sizing="custom" path="images/common/icon/res_12" />
        <Wave of="y" />
      </node>
      <Note text="#souls.held#" size={22} align="left" x={-82} y={110} />
      <Value name="held" size={26} align="left" width={180} shrink x={22} y={110} />
      <StepButton name="reduce" part="stepMinus" x={-60} y={44} click="onReduce" />
      <InputBox name="num_editbox" kind="number" align="center" size={[190, 56]} x={66} y={44}>
        <CommonEditBox />
      </InputBox>
      <StepButton name="add" part="stepPlus" x={192} y={44} click="onAdd" />
      <GreenButton name="max" text="#3965#" size={[92, 50]} x={268} y={44} click="onMax" />
      <Note text="#souls.chance#" size={20} width={400} lineHeight={28} x={104} y={-24} />
      <GoldButton
        name="btn_inject"
        text="#souls.injectNow#"
        size={[260, 72]}
        y={-128}
        click="onInject"
      />
    </DialogFrame>
  </node>
);
