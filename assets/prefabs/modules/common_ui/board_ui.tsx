/*
 * Lays notices on a sheet of paper. "notice" starts inactive and stands beside the scroll area,
 * not inside it.
 */
import { Layout } from '@/engine';
import { BoardView } from '@/modules/common_ui/BoardView';
import { ON_PAPER, Paper, ScrollArea, Text } from '@/theme';

/**
 * The notice starts with height 0 and leaves its height to the fitting Layout, which stacks title
 * and content.
 */
export default (
  <node name="board_ui" size={[760, 340]}>
    <BoardView />
    <Paper size={[760, 340]} />
    <node name="notice" size={[680, 0]} active={false}>
      <Layout fits spacing={10} paddingBottom={20} />
      <Text name="title" {...ON_PAPER} size={26} width={680} />
      <Text
        name="content"
        {...ON_PAPER}
        size={22}
        align="left"
        width={670}
        lineHeight={34}
        x={-335}
      />
    </node>
    <ScrollArea name="body" size={[700, 290]} />
  </node>
);
