/*
 * Builds the dialog in which amounts are chosen to raise equipment: a scrolling list of rows, the
 * two currencies with their costs, and the button that carries it out. The list starts with no
 * rows; a complete one is kept beside it as the inactive `itemNode`, with its own
 * `IntensifyChoice` for the minus, plus and maximum buttons.
 */
import { Picture } from '@/engine';
import { GeneralExchangePopView } from '@/modules/equipment/exchange/GeneralExchangePopView';
import { IntensifyChoice } from '@/modules/equipment/exchange/IntensifyChoice';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  INK,
  ItemFrame,
  ListRow,
  ON_PAPER,
  Paper,
  Part,
  ScrollArea,
  StepButton,
  Text,
  Well,
} from '@/theme';

/**
 * Size of a row, whose width is also that of the list. With a spacing of 5, seven rows fill the
 * list's height exactly: 7 * 60 + 6 * 5 = 450.
 */
const ROW = [724, 60] as const;

/** Amount of a currency, and the costs of the selection. */
const Currency = ({ name, picture, x }: { name: string; picture: string; x: number }) => (
  <node name={name} x={x}>
    <node size={[32, 32]} x={-80}>
      <Picture sizing="custom" path={picture} />
    </node>
    <Text name="own" align="right" {...ON_PAPER} x={26} />
    <Text name="cost" align="left" {...ON_PAPER} x={28} />
  </node>
);

/**
 * `equipBtn` has no `click`, unlike the row's buttons and the close button, so it is left to be
 * wired by name. In each currency `own` ends at x 26 and `cost` begins at 28, so the two read as
 * one text however long either gets.
 */
export default (
  <node name="general_equipment_intensify_view" size="full">
    <GeneralExchangePopView />
    <Dim />
    <DialogFrame
      name="panel"
      size={[780, 644]}
      title="#11160#"
      close="backBtn"
      onClose="disposeSelf"
    >
      <ListRow name="itemNode" size={[...ROW]} active={false}>
        <IntensifyChoice />
        <ItemFrame name="cell" size={52} x={-326} />
        <Text name="lblName" align="left" width={180} shrink x={-290} />
        <Text name="lblLv" align="right" x={-36} />
        <Part part="ui/kit/arrow" size={[14, 14]} x={-20} />
        <Text name="next" color={INK.gain} align="left" x={-6} />
        <StepButton name="delBtn" part="stepMinus" click="onDel" x={108} />
        <Well name="count" size={[76, 42]} x={172}>
          <Text name="value" />
        </Well>
        <StepButton name="addBtn" part="stepPlus" click="onAdd" x={236} />
        <GreenButton small name="maxBtn" text="#1079#" size={[80, 42]} click="onMax" x={308} />
      </ListRow>
      <ScrollArea name="list" size={[ROW[0], 450]} spacing={5} y={52} />
      <Paper name="currency" size={[460, 52]} x={-132} y={-244}>
        <Currency name="money" picture="images/common/icon/res_1" x={-110} />
        <Currency name="jade" picture="images/common/icon/res_16" x={118} />
      </Paper>
      <GoldButton name="equipBtn" text="#smithy.raise#" size={[220, 62]} x={238} y={-244} />
    </DialogFrame>
  </node>
);
