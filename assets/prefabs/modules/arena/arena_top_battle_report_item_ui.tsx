import { Sprite } from '@/engine';
import { ArenaTopBattleReportItemView } from '@/modules/arena/ArenaTopBattleReportItemView';
import { ListRow, Note, RedButton, Text, Title, Value } from '@/theme';
import { Pic } from '@/theme/Pic';

const Side = ({ side, x }: { side: 'Left' | 'Right'; x: number }) => (
  <>
    <node name={`spCountry${side}`} size={[348, 102]} x={x}>
      <Sprite sizing="custom" />
    </node>
    <Text name={`lblName${side}`} size={22} width={180} shrink x={x - 50} y={26} />
    <Title name={`lblRank${side}`} size={26} x={x + 104} y={26} />
    <Note name={`lblServer${side}`} size={20} width={200} shrink x={x} y={-2} />
    <Note name={`lblLevel${side}`} size={20} x={x - 84} y={-30} />
    <Value name={`lblPower${side}`} size={20} x={x + 50} y={-30} />
  </>
);

export default (
  <ListRow name="arena_top_battle_report_item_ui" size={[1060, 120]}>
    <ArenaTopBattleReportItemView />
    <Side side="Left" x={-346} />
    <Pic path="ui/sign/征战" size={[54, 54]} x={-116} y={10} />
    <Note name="lblTimeAnchor" size={18} width={104} shrink x={-116} y={-36} />
    <Side side="Right" x={114} />
    <RedButton
      small
      name="btnBattleReplay"
      text="#20010#"
      size={[130, 46]}
      x={440}
      click="onBattle"
    />
  </ListRow>
);
