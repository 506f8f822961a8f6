import { CreateTeamNoTeamItem } from '@/modules/crossbattle/CreateTeamNoTeamItem';
import { NAMES } from '@/modules/crossbattle/portraitOrder';
import { CheckBox, Heading, ListRow, Note, Text, Value, Well } from '@/theme';

export default (
  <Well name="create_team_right_item1" size={[348, 278]}>
    <CreateTeamNoTeamItem />
    <ListRow name="own" size={[206, 56]} {...NAMES}>
      <Text name="name" size={18} align="left" width={184} shrink x={-92} y={12} />
      <Text name="level" size={18} align="left" x={-92} y={-13} />
    </ListRow>
    <Heading text="#crossBattle.createTeam#" width={320} x={2} y={120} />
    <Note text="#crossBattle.levelLimit#" size={20} align="left" x={-146} y={76} />
    <Value name="level_limit" size={22} align="right" x={150} y={76} />
    <Note text="#crossBattle.memberLimit#" size={20} align="left" x={-146} y={34} />
    <CheckBox name="team_limit" text="" check="onTeamLimitClick" x={24} y={34} />
    <Note text="#crossBattle.serverLimit#" size={20} align="left" x={-146} y={-8} />
    <CheckBox name="same_server" text="" check="onServerLimitClick" x={24} y={-8} />
  </Well>
);
