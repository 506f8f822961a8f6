/*
 * Row for one top battle, with both names in the upper line, the result and time below them and a
 * report button at the right.
 */
import { ArenaTopBattleItemView } from '@/modules/arena/ArenaTopBattleItemView';
import { GreenButton, ListRow, Note, Text, Value } from '@/theme';

const NAME = 0x66ff00;

/**
 * The upper line is built around the note at x = -64: the first name ends at -96 and the last one
 * starts at -32.
 */
export default (
  <ListRow name="arena_top_battle_item" size={[536, 72]}>
    <ArenaTopBattleItemView />
    <Text name="first_player" color={NAME} align="right" width={150} shrink x={-96} y={14} />
    <Note text="#athletics.topthree.text1#" x={-64} y={14} />
    <Text name="last_player" color={NAME} align="left" width={150} shrink x={-32} y={14} />
    <Value name="result" align="left" x={-246} y={-18} />
    <Note name="time" size={18} align="left" x={-140} y={-18} />
    <GreenButton small name="report" text="#athletics.duel#" size={[88, 44]} x={208} />
  </ListRow>
);
