/*
 * One team in the list, with its name, level, limit, head count and a button to join.
 */
import { KnightTowerTeamListItem } from '@/modules/knight_tower/KnightTowerTeamListItem';
import { GreenButton, ListRow, Note, Text, Value } from '@/theme';

/**
 * Limit may run from -196 to -84 before it shrinks, which keeps it 8 clear of the level at -76.
 */
export default (
  <ListRow name="team_list_item" size={[420, 68]}>
    <KnightTowerTeamListItem />
    <Text name="name" size={20} align="left" x={-196} y={14} width={236} shrink />
    <Value name="level" size={18} align="left" x={-76} y={-15} />
    <Note name="limit" size={18} align="left" x={-196} y={-15} width={112} shrink />
    <Value name="count" size={24} align="right" x={90} />
    <GreenButton small name="join" text="加入" size={[94, 46]} x={150} click="onJoin" />
  </ListRow>
);
