import { ToggleGroup } from '@/engine';
import { CreateTeamHasTeamItem } from '@/modules/crossbattle/CreateTeamHasTeamItem';
import { NAMES } from '@/modules/crossbattle/portraitOrder';
import { Bar, GreenButton, Heading, Note, Value, Well } from '@/theme';
import member from './member_item';

export default (
  <Well name="create_team_right_item2" size={[348, 278]}>
    <CreateTeamHasTeamItem _memberPfb={member} />
    <Heading text="#crossBattle.ownTeam#" width={320} x={2} y={120} />
    <Value name="membem_num" size={22} align="right" x={150} y={120} />
    <node name="leader_btn_parent" y={60}>
      <GreenButton
        name="invite"
        small
        text="#7035#"
        size={[102, 48]}
        x={-106}
        click="onInviteClick"
      />
      <GreenButton name="kick" small text="#7037#" size={[102, 48]} x={2} click="onKickClick" />
    </node>
    <Note text="#crossBattle.isReady#" size={20} align="left" x={-138} />
    <Bar name="ready_bar" colour="green" width={154} x={18} />
    <Value name="ready_num" size={22} align="right" x={150} />
    <node name="members" {...NAMES}>
      <ToggleGroup check="onMemberClick" />
    </node>
  </Well>
);
