/*
 * Lays out a paged team list in the upper half of a board, with tips above it and a page switch at
 * mid-height. The no_team note and the scroll area cover the same region, as alternatives for an
 * empty and a filled list.
 */
import { CreateTeamMidItem } from '@/modules/crossbattle/CreateTeamMidItem';
import { ArrowButton, INK, Note, Rich, ScrollArea, Text, Well } from '@/theme';
import team from './team_item';

/**
 * The board is 374 wide, so its left edge is at -187 and the tips start 15 inside it.
 */
const LEFT = -172;

/** The board beside the fire; its lower half belongs to the player's own team. */
export default (
  <Well name="create_team_mid_item" size={[374, 634]}>
    <CreateTeamMidItem _teamPfb={team} />
    <node name="tips" x={LEFT} y={284}>
      <Note name="text_1" text="#7137#" size={20} align="left" />
      <Text name="text_2" text="#7136#" size={20} color={INK.gold} align="left" x={52} />
      <Rich name="text_3" size={20} align="left" y={-30} />
    </node>
    <node name="no_team" y={128}>
      <Note text="#7029#" size={20} />
    </node>
    <ScrollArea name="has_team_scroll" size={[348, 210]} spacing={6} y={126} />
    <ArrowButton name="page_up" left scale={[-0.7, 0.7]} x={-56} y={-2} click="pageUp" />
    <Text name="page_text" text="1/1" y={-2} />
    <ArrowButton name="page_down" scale={0.7} x={56} y={-2} click="pageDown" />
  </Well>
);
