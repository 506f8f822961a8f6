/*
 * One past fight as a wide row: own fighter and two result lines on the left, the win or loss
 * picture in the middle, the opponent on the right and two replay buttons at the end.
 * ArenaHistoryReportItemView fills the lbl and sp nodes.
 */
import { Fighter } from '@/core/common/Fighter';
import { Sprite } from '@/engine';
import { ArenaHistoryReportItemView } from '@/modules/arena/ArenaHistoryReportItemView';
import { ListRow, Note, RoundButton, Text, Value } from '@/theme';

/**
 * Widths are tight, so shrink matters: the opponent's name may reach left to 140 - 228 = -88, just
 * 4 from the result picture's edge at -92. The rank text ends at 398 and the first replay button
 * starts at 399.
 */
export default (
  <ListRow name="arena_history_report_item_ui" size={[1096, 100]}>
    <ArenaHistoryReportItemView />
    <Fighter name="self" x={-490} />
    <Fighter name="foe" x={206} right />
    <Text text="#20004#" outline={3} align="left" x={-428} y={19} />
    <Text name="lblResult1" size={24} outline={4} x={-326} y={19} />
    <Text name="lblBuff" outline={3} align="left" width={100} shrink x={-306} y={19} />
    <Text text="#20005#" outline={3} align="left" x={-428} y={-17} />
    <Text name="lblResult2" size={24} outline={4} x={-326} y={-17} />
    <node name="spWinOrLost" size={[96, 96]} x={-140}>
      <Sprite sizing="custom" />
    </node>
    <Text name="lblName" size={22} outline={4} align="right" width={228} shrink x={140} y={18} />
    <Value name="lblPower" outline={4} align="right" x={140} y={-16} />
    <node name="spArrow" size={[20, 24]} x={286} y={18}>
      <Sprite sizing="custom" />
    </node>
    <Text name="lblRank" align="left" width={96} shrink x={302} y={18} />
    <Note name="lblTimeAnchor" size={18} align="left" width={110} shrink x={276} y={-18} />
    <RoundButton
      name="btnSingleReplay"
      colour="green"
      radius={25}
      icon="比武"
      caption="#20002#"
      x={424}
      y={12}
      click="onDuel"
    />
    <RoundButton
      name="btnBattleReplay"
      colour="green"
      radius={25}
      icon="征战"
      caption="#20003#"
      x={498}
      y={12}
      click="onBattle"
    />
  </ListRow>
);
