import { Picture } from '@/engine';
import { RechargeItem } from '@/modules/recharge/RechargeItem';
import { GoldButton, ListRow, Part, StepButton, Text, Value } from '@/theme';

export default (
  <ListRow name="recharge_item" size={[660, 84]}>
    <RechargeItem />
    <Part part="ui/kit/cells/4" name="cell" size={[68, 68]} x={-282}>
      <node name="spIcon" size={[54, 54]}>
        <Picture sizing="custom" />
      </node>
    </Part>
    <Text name="lblName" size={22} align="left" width={190} shrink x={-232} y={14} />
    <Value name="lblGold" align="left" x={-232} y={-16} />
    <node name="stepper" x={66}>
      <StepButton name="btnSub" part="stepMinus" click="onClickSub" x={-66} />
      <Part part="ui/kit/field" name="spNum" size={[76, 44]}>
        <Text name="lblNum" text="1" size={22} />
      </Part>
      <StepButton name="btnAdd" part="stepPlus" click="onClickAdd" x={66} />
    </node>
    <GoldButton small name="btnBuy" label="Label" text="#60304#" click="onClickBuy" x={258} />
  </ListRow>
);
