import { onScreen } from '@/core/common/onScreen';
import { BlockInput } from '@/engine';
import { Portion } from '@/modules/sacrifice/Portion';
import { SacrificeDonatePanel } from '@/modules/sacrifice/SacrificeDonatePanel';
import { DialogFrame, GoldButton, GreenButton, INK, InputBox, Rich, StepButton } from '@/theme';

/** Dialog for the number of portions, low enough to leave the altar's fire in view. */
export default (
  <node name="SacrificeDonatePanel" size="full">
    <SacrificeDonatePanel />
    <BlockInput />
    <DialogFrame
      name="panel"
      size={[620, 380]}
      title="#sacrifice.give#"
      close={null}
      {...onScreen(752, 510)}
    >
      <Portion note="donateValLb" x={-204} y={86} />
      <StepButton name="btnSub" part="stepMinus" held click="_doChangeTimes:-1" x={-146} y={-10} />
      <InputBox
        name="editbox"
        kind="number"
        align="center"
        size={[130, 46]}
        ended="_editEnd"
        x={-46}
        y={-10}
      />
      <StepButton name="btnAdd" part="stepPlus" held click="_doChangeTimes:1" x={54} y={-10} />
      <GreenButton
        small
        name="btnMax"
        text="#1079#"
        size={[88, 46]}
        click="_onClickNorBtn:btnMax"
        x={136}
        y={-10}
      />
      <Rich name="donateValLb" size={22} color={INK.gain} y={-64} />
      <GreenButton
        name="btnCancel"
        text="#4048#"
        size={[180, 58]}
        click="_onClickNorBtn:btnCancel"
        x={-118}
        y={-130}
      />
      <GoldButton
        name="btnSure"
        text="#2393#"
        size={[180, 58]}
        click="_onClickNorBtn:btnSure"
        x={118}
        y={-130}
      />
    </DialogFrame>
  </node>
);
