/*
 * Draws one battle as a row: "line_1" holds status and round, "line_2" the two sides with a sign
 * and a text between them. "tips2" lies over the space of the losing side, so only one of the two
 * can be read at a time.
 */
import { BattleRecordItem } from '@/modules/competition/BattleRecordItem';
import { GreenButton, HeadFrame, ListRow, Note, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Widths and shrink keep the columns apart. The winner's name runs from -268 to at most -118, and
 * the sign's left edge is at -98 - 19 = -117; widening one means moving the other.
 */
export default (
  <ListRow name="battle_record_item" size={[980, 74]}>
    <BattleRecordItem />
    <node name="line_1">
      <Text name="status" size={22} align="left" width={100} shrink x={-472} y={14} />
      <Note name="round" size={20} align="left" width={100} shrink x={-472} y={-14} />
    </node>
    <node name="line_2">
      <HeadFrame name="win_head" size={56} x={-336} />
      <Note name="server" size={20} align="left" width={160} shrink x={-300} y={-16} />
      <Note name="country" size={20} align="left" x={-300} y={15} />
      <Text name="win_player" size={22} align="left" width={150} shrink x={-268} y={15} />
      <Pic name="arrok" path="ui/sign/征战" size={[38, 38]} x={-98} />
      <Text name="tips" size={22} color={0x5fd08a} align="left" x={-72} />
      <HeadFrame name="lose_head" size={56} x={46} />
      <Note name="lose_server" size={20} align="left" width={160} shrink x={82} y={-16} />
      <Note name="lose_country" size={20} align="left" x={82} y={15} />
      <Text name="lose_player" size={22} align="left" width={226} shrink x={114} y={15} />
    </node>
    <Note name="tips2" text="#competition.battle.alone#" size={20} align="left" x={30} />
    <GreenButton small name="report" text="#7006#" click="onReport" x={420} />
  </ListRow>
);
