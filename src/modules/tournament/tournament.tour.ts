/*
 * Lists the tournament's screens for the tour; the formation screen needs an opponent, so its stop
 * asks for a match and passes on the defender from the result.
 */
import { tour } from '@test/tour/Stop';
import type { Answers } from '@/network/protocol/Protocol';

export default tour(
  { see: 'TOURNAMENT_VIEW' },
  { see: 'TOURNAMENT_RANK_VIEW', from: 'TOURNAMENT_VIEW', tap: 'rank_btn' },
  {
    see: 'TOURNAMENT_FORMATION_VIEW',
    with: (_role, { Connection, Protocol }) =>
      new Promise((resolve) => {
        const { C_2_S_TOURNAMENT_ENTER_MATCH, S_2_C_TOURNAMENT_BATTLE_RESULT } = Protocol;
        const tell = ({ def_player }: Answers['S_2_C_TOURNAMENT_BATTLE_RESULT']) =>
          resolve([def_player]);
        // Listens before the request is sent, so the result can't be missed.
        Connection.get().on(S_2_C_TOURNAMENT_BATTLE_RESULT, tell, 'tour');
        Connection.get().send(C_2_S_TOURNAMENT_ENTER_MATCH, { formation_id: 1 });
      }),
  },
);
