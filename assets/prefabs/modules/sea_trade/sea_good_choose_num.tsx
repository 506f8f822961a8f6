/*
 * Lays out the dialog in which the player sets an amount of goods, by typing, by stepping or with
 * one button for the maximum. Closing the frame and cancelling both call disposeSelf; only the
 * confirm button calls onSure.
 */
import { GoodChoiceNumView } from '@/modules/sea_trade/GoodChoiceNumView';
import { DialogFrame, Dim, GoldButton, GreenButton, InputBox, StepButton } from '@/theme';

/**
 * The input takes two characters, so a typed amount can't pass 99. The step buttons stand 94 to
 * either side of the box at -40, which leaves room for the maximum button at 136.
 */
export default (
  <node name="sea_good_choose_num" size="full">
    <GoodChoiceNumView />
    <Dim />
    <DialogFrame name="panel" size={[520, 300]} title="#seatrade.amount#" onClose="disposeSelf">
      <StepButton name="down" part="stepMinus" click="onDown" x={-134} y={40} />
      <InputBox
        name="num"
        kind="number"
        align="center"
        maxLength={2}
        size={[130, 48]}
        x={-40}
        y={40}
      />
      <StepButton name="up" part="stepPlus" click="onUp" x={54} y={40} />
      <GreenButton
        small
        name="max"
        text="#seatrade.most#"
        size={[86, 46]}
        click="onMax"
        x={136}
        y={40}
      />
      <GreenButton
        name="btn_cancel"
        text="#2863#"
        size={[170, 56]}
        click="disposeSelf"
        x={-104}
        y={-78}
      />
      <GoldButton name="btn_sure" text="#1317#" size={[170, 56]} click="onSure" x={104} y={-78} />
    </DialogFrame>
  </node>
);
