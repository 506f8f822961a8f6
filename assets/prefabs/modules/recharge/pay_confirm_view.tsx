/*
 * Asks the player to confirm a payment; confirm calls onConfirm, cancel just disposes of the view.
 */
import { PayConfirmView } from '@/modules/recharge/PayConfirmView';
import { DialogFrame, Dim, GoldButton, GreenButton, Rich, Well } from '@/theme';

/**
 * The text is 520 wide in a well of 560, 20 free on each side, and five lines of 40 fill its
 * height of 200.
 */
export default (
  <node name="pay_confirm_view" size="full">
    <PayConfirmView />
    <Dim />
    <DialogFrame name="panel" size={[620, 380]} title="充值确认" close={null}>
      <Well size={[560, 200]} y={30} />
      <Rich name="content" size={22} width={520} lineHeight={40} y={30} />
      <GreenButton
        name="cancel"
        text="#9#"
        size={[180, 58]}
        x={-128}
        y={-124}
        click="disposeSelf"
      />
      <GoldButton name="confirm" text="#8#" size={[180, 58]} x={128} y={-124} click="onConfirm" />
    </DialogFrame>
  </node>
);
