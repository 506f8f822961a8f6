/*
 * Lays out one team in the list of teams: its name over a line of level and limit, then the member
 * count and a join button whose tap goes to onJoin of TeamItem.
 */
import { TeamItem } from '@/modules/crossbattle/TeamItem';
import { GreenButton, ListRow, Note, Text, Value } from '@/theme';

/**
 * Left edge of the texts, 12 inside the row's edge at -174. The lower line is measured from it:
 * captions at 0 and 86, their values at 42 and 128.
 */
const LEFT = -162;

/**
 * The count ends at x 68 and the button begins at 80, so a longer count grows leftwards, towards
 * the name.
 */
export default (
  <ListRow name="team_item" size={[348, 66]}>
    <TeamItem />
    <Text name="team_name" size={20} align="left" width={196} shrink x={LEFT} y={14} />
    <Note name="lvl_key" text="#7041#" size={19} align="left" x={LEFT} y={-15} />
    <Note name="lvl_value" size={19} align="left" x={LEFT + 42} y={-15} />
    <Note name="limit_key" text="#7031#" size={19} align="left" x={LEFT + 86} y={-15} />
    <Note name="limit_value" size={19} align="left" width={78} shrink x={LEFT + 128} y={-15} />
    <Value name="member_num" size={22} align="right" x={68} y={13} />
    <GreenButton name="join" small text="#7040#" size={[84, 46]} x={122} click="onJoin" />
  </ListRow>
);
