/*
 * Asks for a gift code in one input box and leaves the rest to onConfirm. The longest input comes
 * from the settings, so that limit is changed there and not in this layout.
 */
import { limits } from '@/config/settings';
import { GiftTicketView } from '@/modules/role_attr/GiftTicketView';
import { DialogFrame, Dim, GoldButton, InputBox, Note } from '@/theme';

export default (
  <node name="gift_ticket_view" size="full">
    <GiftTicketView />
    <Dim />
    <DialogFrame name="panel" title="兑换礼包" onClose="disposeSelf" size={[560, 300]}>
      <InputBox
        name="ticket"
        placeholder="请输入礼包码"
        maxLength={limits.MAX_GIFT_TICKET_LEN}
        align="center"
        size={[440, 50]}
        y={44}
      />
      <Note text="每个礼包码只能使用一次，奖励立即到账。" y={-10} />
      <GoldButton name="btnSure" text="#8#" size={[180, 58]} y={-84} click="onConfirm" />
    </DialogFrame>
  </node>
);
