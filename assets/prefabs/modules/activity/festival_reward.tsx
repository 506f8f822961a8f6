import { Align, Picture } from '@/engine';
import { FestivalGifts } from '@/modules/activity/com/FestivalGifts';
import { GoldButton, Text, Value } from '@/theme';

/** What the player has earned at the festival, and the way to it. */
export default (
  <node name="festival_reward" size={[300, 250]}>
    <Align right={-20} bottom={14} />
    <FestivalGifts />
    <node size={[272, 152]} y={62}>
      <Picture sizing="custom" path="ui/scenes/activity/gifts/feast" />
    </node>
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
