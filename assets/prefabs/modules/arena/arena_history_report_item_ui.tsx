import { Sprite } from '@/engine';
import { ArenaHistoryReportItemView } from '@/modules/arena/ArenaHistoryReportItemView';
import { GreenButton, ListRow, Note, RedButton, Text, Value } from '@/theme';

export default (
  <ListRow name="arena_history_report_item_ui" size={[1060, 96]}>
    <ArenaHistoryReportItemView />
    <node name="spCountry" size={[248, 78]} x={-394}>
      <Sprite sizing="custom" />
    </node>
    <Text name="lblName" size={22} width={216} shrink x={-394} y={14} />
    <Value name="lblPower" size={20} x={-394} y={-16} />
    <node name="spWinOrLost" size={[76, 40]} x={-220}>
      <Sprite sizing="custom" />
    </node>
    <Note text="#20004#" size={20} align="left" x={-168} y={20} />
    <Text name="lblResult1" size={22} align="left" x={-78} y={20} />
    <Text name="lblBuff" size={20} align="left" width={130} shrink x={-44} y={20} />
    <Note text="#20005#" size={20} align="left" x={-168} y={-20} />
    <Text name="lblResult2" size={22} align="left" x={-78} y={-20} />
    <node name="spArrow" size={[26, 30]} x={116}>
      <Sprite sizing="custom" />
    </node>
    <Text name="lblRank" size={20} align="left" width={130} shrink x={134} />
    <Note name="lblTimeAnchor" size={20} align="right" width={110} shrink x={344} />
    <GreenButton
      small
      name="btnSingleReplay"
      text="#20002#"
      size={[130, 42]}
      x={444}
      y={23}
      click="onDuel"
    />
    <RedButton
      small
      name="btnBattleReplay"
      text="#20003#"
      size={[130, 42]}
      x={444}
      y={-23}
      click="onBattle"
    />
  </ListRow>
);
