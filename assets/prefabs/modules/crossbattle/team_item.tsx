import { TeamItem } from '@/modules/crossbattle/TeamItem';
import { GreenButton, ListRow, Note, Text, Value } from '@/theme';

export default (
  <ListRow name="team_item" size={[416, 56]}>
    <TeamItem />
    <Text name="team_name" size={19} align="left" width={230} shrink x={-194} y={12} />
    <Note name="lvl_key" text="#7041#" size={18} align="left" x={-194} y={-13} />
    <Note name="lvl_value" size={18} align="left" x={-150} y={-13} />
    <Note name="limit_key" text="#7031#" size={18} align="left" x={-100} y={-13} />
    <Note name="limit_value" size={18} align="left" x={-56} y={-13} />
    <Value name="member_num" size={22} align="right" x={92} />
    <GreenButton name="join" small text="#7040#" size={[88, 44]} x={156} click="onJoin" />
  </ListRow>
);
