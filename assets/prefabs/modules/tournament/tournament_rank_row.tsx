/*
 * Line of the ranking, with texts for the player from rank to power. The medal and the rank number
 * share x -406, so they are alternatives, and the "own" background is drawn over the plain one.
 */
import { Sprite } from '@/engine';
import { TournamentRankRowView } from '@/modules/tournament/TournamentRankRowView';
import { ListRow, Note, Seal, Text, Value } from '@/theme';

/**
 * Shared by the root and both backgrounds, so that the own one covers the plain one exactly.
 */
const SIZE = [900, 56] as const;

export default (
  <node name="tournament_rank_row" size={SIZE}>
    <TournamentRankRowView />
    <ListRow size={SIZE} />
    <ListRow kind="own" name="own" size={SIZE} />
    <node name="medal" size={[38, 44]} x={-406}>
      <Sprite sizing="custom" />
    </node>
    <Text name="rank" size={24} x={-406} />
    <Seal name="country" x={-352} />
    <Text name="name" size={22} align="left" width={228} shrink x={-326} />
    <Note name="server" align="left" width={124} shrink x={-86} />
    <Note name="level" x={80} />
    <Value name="integral" size={22} align="right" x={226} />
    <Text name="power" align="right" x={430} />
  </node>
);
