import { Layout } from '@/engine';
import { BoardView } from '@/modules/common_ui/BoardView';
import { INK, ScrollArea, Text, Well } from '@/theme';

export default (
  <node name="board_ui" size={[760, 380]}>
    <BoardView />
    <Well size="full" />
    <node name="notice" size={[700, 0]} active={false}>
      <Layout fits spacing={10} paddingBottom={16} />
      <Text name="title" size={24} color={INK.heading} width={700} />
      <Text name="content" align="left" width={690} lineHeight={30} x={-350} />
    </node>
    <ScrollArea name="body" size={[720, 350]} />
  </node>
);
