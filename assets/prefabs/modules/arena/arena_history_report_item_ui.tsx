import { Sprite } from '@/engine';
import { ArenaHistoryReportItemView } from '@/modules/arena/ArenaHistoryReportItemView';
import { GreenButton, ListRow, Note, RedButton, Text, Value } from '@/theme';

export default (
  <ListRow name="arena_history_report_item_ui" size={[1060, 96]}>
    <ArenaHistoryReportItemView />
    <node name="spCountry" size={[220, 78]} x={-408}>
      <Sprite sizing="custom" />
    </node>
    <Text name="lblName" size={22} width={196} shrink x={-408} y={14} />
    <Value name="lblPower" size={20} x={-408} y={-16} />
    <node name="spWinOrLost" size={[70, 37]} x={-256}>
      <Sprite sizing="custom" />
    </node>
    <Note text="#20004#" size={20} align="left" x={-210} y={20} />
    <Text name="lblResult1" size={22} align="left" x={-122} y={20} />
    <Text name="lblBuff" size={20} align="left" width={110} shrink x={-92} y={20} />
    <Note text="#20005#" size={20} align="left" x={-210} y={-20} />
    <Text name="lblResult2" size={22} align="left" x={-122} y={-20} />
    <node name="spArrow" size={[26, 30]} x={44}>
      <Sprite sizing="custom" />
    </node>
    <Text name="lblRank" size={20} align="left" width={106} shrink x={62} />
    <Note name="lblTimeAnchor" size={20} align="right" width={94} shrink x={264} />
    <GreenButton
      small
      name="btnSingleReplay"
      text="#20002#"
      size={[118, 46]}
      x={336}
      click="onDuel"
    />
    <RedButton
      small
      name="btnBattleReplay"
      text="#20003#"
      size={[118, 46]}
      x={460}
      click="onBattle"
    />
  </ListRow>
);
