import { onScreen } from '@/core/common/onScreen';
import { CreateTeamNoTeamItem } from '@/modules/crossbattle/CreateTeamNoTeamItem';
import { nameAt } from '@/modules/crossbattle/seats';
import { CheckBox, Heading, ListRow, Note, SpeechBubble, Text, Value } from '@/theme';

/** The lord alone at his fire. */
export default (
  <node name="create_team_right_item1">
    <CreateTeamNoTeamItem />
    <ListRow name="own" size={[200, 52]} {...nameAt(0)}>
      <Text name="name" size={19} width={188} shrink y={12} />
      <Text name="level" size={19} y={-12} />
    </ListRow>
    <SpeechBubble size={[270, 60]} text="#crossBattle.roast#" {...onScreen(646, 426)} />
    <Heading text="#crossBattle.createTeam#" width={348} {...onScreen(1026, 424)} />
    <Note text="#crossBattle.levelLimit#" size={20} align="left" {...onScreen(864, 467)} />
    <Value name="level_limit" size={22} align="right" {...onScreen(1188, 467)} />
    <Note text="#crossBattle.memberLimit#" size={20} align="left" {...onScreen(864, 508)} />
    <CheckBox name="team_limit" text="" check="onTeamLimitClick" {...onScreen(1048, 508)} />
    <Note text="#crossBattle.serverLimit#" size={20} align="left" {...onScreen(864, 549)} />
    <CheckBox name="same_server" text="" check="onServerLimitClick" {...onScreen(1048, 549)} />
  </node>
);
