/*
 * One line of a player's own battle record: stage, opponent, rounds, cheers and result from left
 * to right.
 */
import { Layout } from '@/engine';
import { SelfBattleRecordItem } from '@/modules/competition/SelfBattleRecordItem';
import { ListRow, Note, Text, Title } from '@/theme';
import round from './round_item';

/**
 * The fights strip is 345 wide, exactly five round items of 69. Widths keep the first columns
 * apart: the stage ends at -290, and the opponent runs from -276 to -26.
 */
export default (
  <ListRow name="self_battle_record_item" size={[920, 72]}>
    <SelfBattleRecordItem _fightPfb={round} />
    <Title name="stage" size={30} align="left" width={150} x={-440} />
    <Text name="opponent" size={22} align="left" width={250} shrink x={-276} />
    <node name="fights" size={[345, 30]} x={162}>
      <Layout type="horizontal" />
    </node>
    <Note name="cheers" size={20} align="right" width={130} shrink x={372} />
    <Text name="result" size={22} align="right" width={64} shrink x={446} />
  </ListRow>
);
