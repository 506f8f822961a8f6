/*
 * Row of a duel report with both duelists, the verdict and a replay button. One component draws
 * the texts of either side, mirrored by a sign. The row is balanced around x = -60 instead of 0:
 * the fighters stand at -490 and 370, both 430 away from it, which leaves the right end to the
 * button.
 */
import { Fighter } from '@/core/common/Fighter';
import { ArenaTopBattleReportItemView } from '@/modules/arena/ArenaTopBattleReportItemView';
import { ListRow, RoundButton, Text, Title, Value } from '@/theme';
import { Pic } from '@/theme/Pic';

interface SideProps {
  /**
   * Suffix of the label names: Right gives lblRankRight.
   */
  side: 'Left' | 'Right';
  /** Start of the texts. */
  x: number;
  /**
   * Direction from the outer edge to the middle of the row: 1 on the left side, -1 on the right.
   */
  inwards: 1 | -1;
}

const Side = ({ side, x, inwards }: SideProps) => {
  const align = inwards > 0 ? 'left' : 'right';
  // The rank lies 220 inwards and the power 66, so the right side, which starts at 306, has them
  // at 86 and 240.
  return (
    <>
      <Text
        name={`lblName${side}`}
        size={22}
        outline={4}
        align={align}
        width={180}
        shrink
        x={x}
        y={27}
      />
      <Title name={`lblRank${side}`} size={28} x={x + 220 * inwards} y={26} />
      <Text
        name={`lblServer${side}`}
        size={18}
        color={0xe6d3ac}
        outline={3}
        align={align}
        width={190}
        shrink
        x={x}
        y={1}
      />
      <Text name={`lblLevel${side}`} size={18} outline={3} align={align} x={x} y={-26} />
      <Value name={`lblPower${side}`} outline={4} align={align} x={x + 66 * inwards} y={-26} />
    </>
  );
};

export default (
  <ListRow name="arena_top_battle_report_item_ui" size={[1096, 100]}>
    <ArenaTopBattleReportItemView />
    <Fighter name="left" x={-490} />
    <Fighter name="right" x={370} right />
    <Side side="Left" x={-428} inwards={1} />
    <Side side="Right" x={306} inwards={-1} />
    <Pic path="ui/scenes/reports/verdict/fought" size={[84, 84]} x={-60} y={9} />
    <Text name="lblTimeAnchor" size={18} outline={4} x={-60} y={-37} />
    <RoundButton
      name="btnBattleReplay"
      colour="green"
      radius={25}
      icon="征战"
      caption="#20010#"
      x={486}
      y={12}
      click="onBattle"
    />
  </ListRow>
);
