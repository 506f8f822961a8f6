import { Layout } from '@/engine';
import { CommonActivityRewardItemView } from '@/modules/activity/com/CommonActivityRewardItemView';
import { GoldButton, INK, OfferRow, Part, Rich, Stamp, Text } from '@/theme';

/** Row for an exchange of goods with a limited number. */
export default (
  <OfferRow name="exchange_reward_item">
    <CommonActivityRewardItemView />
    <node name="goods">
      <node name="costs" x={-170}>
        <Layout type="horizontal" fits spacing={6} />
      </node>
      <Part part="ui/kit/arrow" size={[20, 28]} x={-37} />
      <node name="rewards" anchor={[0, 0.5]} x={-15}>
        <Layout type="horizontal" fits spacing={6} />
      </node>
    </node>
    <node name="operation" x={282}>
      <GoldButton
        name="btn"
        text="#allactivity.exchangegift#"
        size={[132, 46]}
        y={13}
        click="onOperate"
      />
      <Text name="ing" text="#3208#" size={22} color={INK.sand} />
      <Stamp name="got" text="#3191#" />
    </node>
    <Rich name="limit" x={282} y={-27} />
  </OfferRow>
);
