/*
 * Assembles the team lobby from a frame and four part prefabs handed to CreateTeamView, with empty
 * parent nodes as places for them. The large action buttons live here, in a toggle group used as a
 * switch between no team, leader and member.
 */
import { onScreen } from '@/core/common/onScreen';
import { BlockInput, Toggle, ToggleGroup } from '@/engine';
import { CreateTeamView } from '@/modules/crossbattle/CreateTeamView';
import { GoldButton, GreenButton, RedButton, WindowGround } from '@/theme';
import left from './create_team_left_item';
import mid from './create_team_mid_item';
import noTeam from './create_team_right_item1';
import hasTeam from './create_team_right_item2';
import frame from './lobby_frame';

/**
 * Shared by the inner mid_parent and modes, so button offsets count from the board's centre. The
 * left and right parents need no position, as their parts place themselves on the screen.
 */
const BOARD = onScreen(1026, 374);
/**
 * Same size and place for the main button of each mode, so switching modes does not move it.
 */
const GREAT = { size: [300, 84], y: -248 } as const;

/**
 * Used by both leader and member. Its offset (116, -104) from the board lands at screen (1142,
 * 478), in line with invite and kick, which stand 116 apart.
 */
const LEAVE = (
  <GreenButton
    name="leave"
    small
    text="#crossBattle.leave#"
    size={[106, 48]}
    x={116}
    y={-104}
    click="onLeaveClick"
  />
);

/**
 * Buttons sit inside the checkmark nodes, so a mode's buttons show while its toggle is checked;
 * no_team starts checked.
 */
export default (
  <node name="crossbattle_create_team_view" size="full">
    <CreateTeamView
      _commonFirstUI={frame}
      _leftPfb={left}
      _midPfb={mid}
      _noTeamPfb={noTeam}
      _hasTeamPfb={hasTeam}
    />
    <BlockInput />
    <WindowGround />
    <node name="bg" />
    <node name="mid_parent">
      <node name="left_parent" />
      <node name="mid_parent" {...BOARD} />
      <node name="right_parent" />
    </node>
    <node name="modes" {...BOARD}>
      <ToggleGroup />
      <node name="no_team">
        <Toggle isChecked />
        <node name="checkmark">
          <GoldButton
            name="create"
            text="#crossBattle.createTeam#"
            {...GREAT}
            click="onCreateTeamClick"
          />
        </node>
      </node>
      <node name="leader">
        <Toggle />
        <node name="checkmark">
          {LEAVE}
          <RedButton name="fight" text="#crossBattle.toWar#" {...GREAT} click="onFightClick" />
        </node>
      </node>
      <node name="member">
        <Toggle />
        <node name="checkmark">
          {LEAVE}
          <GoldButton name="ready" text="#crossBattle.ready#" {...GREAT} click="onReadyClick" />
        </node>
      </node>
    </node>
  </node>
);
