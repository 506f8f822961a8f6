/*
 * Builds the dialog for exchanging several portions at once: the portion on top, a row of controls
 * for the count, the price, and the cancel and confirm buttons. Single steps go to
 * `_doChangeTimes` with their amount, while the other buttons, closing included, send their name
 * to `_onClickNorBtn`.
 */
import { Portion } from '@/modules/sacrifice/Portion';
import { SacrificeOneKeyExchangePanel } from '@/modules/sacrifice/SacrificeOneKeyExchangePanel';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  Note,
  Part,
  StepButton,
  Text,
  Value,
} from '@/theme';

/**
 * Common height of the controls for the count, so that the row moves as one.
 */
const ROW = -20;

/**
 * The count is a plain label inside a field, so it changes through the buttons and not by typing.
 * The row runs from -253 to 252 and so stays centred. The price caption ends at 0 and its value
 * begins at 14, which keeps the gap constant for any length of number.
 */
export default (
  <node name="sacrifice_one_key_exchange_view" size="full">
    <SacrificeOneKeyExchangePanel />
    <Dim />
    <DialogFrame
      name="panel"
      size={[660, 400]}
      title="#3728#"
      close="btnClose"
      onClose="_onClickNorBtn:btnClose"
    >
      <Portion note="exchangeTimesLb" x={-214} y={88} />
      <GreenButton
        small
        name="btnSub10"
        text="-10"
        size={[70, 46]}
        click="_onClickNorBtn:btnSub10"
        x={-218}
        y={ROW}
      />
      <StepButton name="btnSub" part="stepMinus" held click="_doChangeTimes:-1" x={-148} y={ROW} />
      <Part part="ui/kit/field" name="lbTimes" size={[120, 46]} x={-52} y={ROW}>
        <Text name="label" size={22} />
      </Part>
      <StepButton name="btnAdd" part="stepPlus" held click="_doChangeTimes:1" x={44} y={ROW} />
      <GreenButton
        small
        name="btnAdd10"
        text="+10"
        size={[70, 46]}
        click="_onClickNorBtn:btnAdd10"
        x={114}
        y={ROW}
      />
      <GreenButton
        small
        name="btnMax"
        text="#1079#"
        size={[88, 46]}
        click="_onClickNorBtn:btnMax"
        x={208}
        y={ROW}
      />
      <Note text="#7648#" align="right" x={0} y={-74} />
      <Value name="priceLb" size={24} align="left" width={220} shrink x={14} y={-74} />
      <GreenButton
        name="btnCancel"
        text="#4048#"
        size={[180, 58]}
        click="_onClickNorBtn:btnCancel"
        x={-118}
        y={-138}
      />
      <GoldButton
        name="btnSure"
        text="#4047#"
        size={[180, 58]}
        click="_onClickNorBtn:btnSure"
        x={118}
        y={-138}
      />
    </DialogFrame>
  </node>
);
