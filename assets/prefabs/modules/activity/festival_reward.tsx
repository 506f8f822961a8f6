import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Align } from '@/engine';
import { FestivalGifts } from '@/modules/activity/com/FestivalGifts';
import { GoldButton, ItemFrame, Text, Value } from '@/theme';

/** Possible contents of a gift. */
const GIFTS = [Kind.COIN, Kind.MILITARY, Kind.ORDERS, Kind.SOULWILL];

/** Rewards of the festival, with a link to the place where they are earned. */
export default (
  <node name="festival_reward" size={[300, 250]}>
    <Align right={-20} bottom={14} />
    <FestivalGifts />
    {GIFTS.map((gift, index) => (
      <ItemFrame
        size={64}
        quality={2}
        picture={`images/common/icon/res_${gift}`}
        x={(index - 1.5) * 72}
        y={56}
      />
    ))}
    <node name="integral" x={-72} y={-36}>
      <Text text="#festival.integral#" align="right" x={18} />
      <Value name="value" size={28} align="left" x={26} />
    </node>
    <node name="gifts" x={62} y={-36}>
      <Text text="#festival.gifts#" align="right" x={36} />
      <Value name="value" size={28} align="left" x={44} />
    </node>
    <GoldButton name="draw" text="#festival.draw#" size={[200, 56]} y={-90} click="onDraw" />
  </node>
);
