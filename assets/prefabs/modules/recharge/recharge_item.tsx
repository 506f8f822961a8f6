/*
 * Lays out one row: an icon, a name over an amount, a stepper for the number to buy, and a buy
 * button above the price. The number starts at 1, and both step buttons only call handlers.
 */
import { Picture } from '@/engine';
import { RechargeItem } from '@/modules/recharge/RechargeItem';
import { GoldButton, INK, ListRow, Part, StepButton, Text, Value } from '@/theme';

/**
 * Stepper parts are placed from its own node at x = 66, so the minus button lands on 4 and the
 * plus button on 128. Cell and buy button each end 10 inside the row.
 */
export default (
  <ListRow name="recharge_item" size={[576, 112]}>
    <RechargeItem />
    <Part part="ui/kit/cells/4" name="cell" size={[92, 92]} x={-232}>
      <node name="spIcon" size={[84, 84]}>
        <Picture sizing="custom" />
      </node>
    </Part>
    <Text name="lblName" size={22} align="left" width={150} shrink x={-174} y={16} />
    <Value name="lblGold" size={22} align="left" x={-174} y={-18} />
    <node name="stepper" x={66}>
      <StepButton name="btnSub" part="stepMinus" click="onClickSub" x={-62} />
      <Part part="ui/kit/field" name="spNum" size={[68, 44]}>
        <Text name="lblNum" text="1" size={22} />
      </Part>
      <StepButton name="btnAdd" part="stepPlus" click="onClickAdd" x={62} />
    </node>
    <GoldButton
      name="btnBuy"
      label="Label"
      text="#60304#"
      size={[116, 52]}
      click="onClickBuy"
      x={220}
      y={12}
    />
    <Text name="lblPrice" size={22} color={INK.gold} x={220} y={-34} />
  </ListRow>
);
