import { CreateTeamMidItem } from '@/modules/crossbattle/CreateTeamMidItem';
import { ArrowButton, INK, Note, Rich, ScrollArea, Text, Well } from '@/theme';
import team from './team_item';

export default (
  <Well name="create_team_mid_item" size={[436, 278]}>
    <CreateTeamMidItem _teamPfb={team} />
    <node name="tips" x={-202} y={120}>
      <Note name="text_1" text="#7137#" size={20} align="left" />
      <Text name="text_2" text="#7136#" size={20} color={INK.gold} align="left" x={86} />
      <Rich name="text_3" size={20} align="left" y={-27} />
    </node>
    <node name="no_team" y={-10}>
      <Note text="#7029#" size={20} />
    </node>
    <ScrollArea name="has_team_scroll" size={[420, 176]} spacing={3} y={-15} />
    <ArrowButton name="page_up" left scale={[-0.7, 0.7]} x={-56} y={-120} click="pageUp" />
    <Text name="page_text" text="1/1" y={-120} />
    <ArrowButton name="page_down" scale={0.7} x={56} y={-120} click="pageDown" />
  </Well>
);
