/*
 * Lays out the player's own team: its member count, the buttons to invite and kick, a readiness
 * bar and the members. It is placed in screen coordinates that fall on the lower half of the team
 * board.
 */
import { onScreen } from '@/core/common/onScreen';
import { ToggleGroup } from '@/engine';
import { CreateTeamHasTeamItem } from '@/modules/crossbattle/CreateTeamHasTeamItem';
import { Bar, GreenButton, Heading, Note, Value } from '@/theme';
import member from './member_item';

/**
 * invite and kick share leader_btn_parent, so one switch hides both. The ToggleGroup on members
 * reports choices to onMemberClick, so member toggles belong under that node.
 */
export default (
  <node name="create_team_right_item2">
    <CreateTeamHasTeamItem _memberPfb={member} />
    <Heading text="#crossBattle.ownTeam#" width={348} {...onScreen(1026, 424)} />
    <Value name="membem_num" size={22} align="right" {...onScreen(1188, 424)} />
    <node name="leader_btn_parent" {...onScreen(1026, 478)}>
      <GreenButton
        name="invite"
        small
        text="#7035#"
        size={[106, 48]}
        x={-116}
        click="onInviteClick"
      />
      <GreenButton name="kick" small text="#7037#" size={[106, 48]} click="onKickClick" />
    </node>
    <Note text="#crossBattle.isReady#" size={20} align="left" {...onScreen(864, 538)} />
    <Bar name="ready_bar" colour="green" width={180} {...onScreen(1034, 538)} />
    <Value name="ready_num" size={22} align="right" {...onScreen(1188, 538)} />
    <node name="members">
      <ToggleGroup check="onMemberClick" />
    </node>
  </node>
);
