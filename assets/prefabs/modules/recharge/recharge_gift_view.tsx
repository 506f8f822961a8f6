import { BlockInput, Layout } from '@/engine';
import { RechargeGiftView } from '@/modules/recharge/RechargeGiftView';
import { DialogFrame, Dim, GoldButton, Heading, RedButton, Rich, Stamp, Well } from '@/theme';
import giftItem from './recharge_gift_item';

/** A gift with its heading, what it asks for, and its rewards. */
const Gift = ({ index, title, y }: { index: number; title: string; y: number }) => (
  <>
    <Well size={[712, 196]} y={y} />
    <Heading text={title} width={680} y={y + 72} />
    <Rich name={`title_${index}`} align="right" x={330} y={y + 72} />
    <node name={`h_layout_${index}`} size={[0, 124]} y={y - 24}>
      <Layout type="horizontal" fits spacing={16} />
    </node>
    <Stamp name={`finish_icon_${index}`} text="已领取" size={[110, 46]} x={292} y={y - 20} />
  </>
);

export default (
  <node name="recharge_gift_ui" size="full">
    <RechargeGiftView _giftItemPrefab={giftItem} />
    <BlockInput />
    <Dim />
    <DialogFrame
      name="panel"
      size={[760, 560]}
      title="首充有礼"
      close="close_btn"
      onClose="disposeSelf"
    >
      <Gift index={0} title="首充礼包" y={128} />
      <Gift index={1} title="超级礼包" y={-76} />
      <RedButton
        name="recharge_btn"
        text="充值"
        size={[180, 58]}
        x={-130}
        y={-222}
        click="_onRechargeBtn"
      />
      <GoldButton
        name="reward_btn"
        text="领取奖励"
        size={[180, 58]}
        x={130}
        y={-222}
        click="_onRewardBtn"
      />
    </DialogFrame>
  </node>
);
