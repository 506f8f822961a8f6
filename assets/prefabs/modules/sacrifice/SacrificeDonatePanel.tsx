import { onScreen } from '@/core/common/onScreen';
import { BlockInput, Sprite } from '@/engine';
import { SacrificeDonatePanel } from '@/modules/sacrifice/SacrificeDonatePanel';
import {
  DialogFrame,
  GoldButton,
  GreenButton,
  INK,
  InputBox,
  Note,
  Part,
  Rich,
  StepButton,
  Text,
} from '@/theme';

/** Stands before the altar, whose fire stays bright above it. */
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
      <node name="itemNode" x={-204} y={86}>
        <Part part="ui/kit/cellEmpty" size={[104, 104]} />
        <node name="icon" size={[86, 86]}>
          <Sprite sizing="custom" />
        </node>
        <Text name="numLb" size={20} outline={4} align="right" width={94} shrink x={46} y={-36} />
        <Text name="nameLb" size={24} align="left" width={390} shrink x={80} y={22} />
        <Note name="donateValLb" size={21} align="left" width={390} shrink x={80} y={-18} />
      </node>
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
