/*
 * Ranking dialog with fixed captions over a scrolling list that repeats tournament_rank_row as its
 * template. The empty notice starts inactive, and the self line stands below the list.
 */
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { TournamentRankView } from '@/modules/tournament/TournamentRankView';
import { DialogFrame, Dim, ListArea, Note, Quiet, Value } from '@/theme';
import row from './tournament_rank_row';

/**
 * Text id and x of each caption, to be kept in step with tournament_rank_row. Rank and level use
 * the row's own -406 and 80; integral is right aligned at 226 there, so its caption is moved in to
 * 204.
 */
const COLUMNS = [
  [16181, -406],
  ['tournament.name', -290],
  [16182, 80],
  ['tournament.integral', 204],
  [16183, 390],
] as const;

export default (
  <node name="tournament_rank_view" size="full">
    <TournamentRankView />
    <Dim />
    <DialogFrame
      name="board"
      size={[960, 600]}
      title="#5342#"
      close="close"
      onClose="disposeSelf"
      y={-10}
    >
      {COLUMNS.map(([text, x]) => (
        <Note text={`#${text}#`} x={x} y={240} />
      ))}
      <ListArea name="list" size={[910, 430]} layout="vertical" spacing={6} y={6}>
        <SuperScrollView pfItemTemplate={row} duration={4} />
      </ListArea>
      <Quiet name="empty" text="#tournament.rank.empty#" scale={0.85} active={false} />
      <Value name="self" size={22} y={-246} />
    </DialogFrame>
  </node>
);
