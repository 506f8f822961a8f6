/*
 * Ranking dialog with a list of rows, the player's own standing below and buttons for changing the
 * page.
 */
import { ArenaRankView } from '@/modules/arena/ArenaRankView';
import { ArrowButton, DialogFrame, Dim, Note, ScrollArea, Text } from '@/theme';
import row from './arena_rank_item';

/**
 * Eight rows of 56 with seven gaps of 6 come to 490, exactly the list's height.
 */
export default (
  <node name="arena_rank_ui" size="full">
    <ArenaRankView _rowPrefab={row} />
    <Dim />
    <DialogFrame name="board" size={[830, 620]} title="#5342#" close="close" onClose="close" y={-8}>
      <ScrollArea name="rows" size={[776, 490]} spacing={6} y={17} />
      <Note name="self" size={20} align="left" x={-376} y={-272} />
      <node name="pages" x={270} y={-272}>
        <ArrowButton name="btn_pre" left x={-80} click="onPrevious" />
        <Text name="page" size={22} />
        <ArrowButton name="btn_next" x={80} click="onNext" />
      </node>
    </DialogFrame>
  </node>
);
