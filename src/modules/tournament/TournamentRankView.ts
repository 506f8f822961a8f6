/*
 * Gathers a ranking that arrives in several messages and shows it once the closing one has come.
 * The first message starts a new buffer, each page adds to it, and the last hands it to the list
 * and writes the player's own standing.
 */
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { UIView } from '@/core/common/UIView';
import { Label, Node, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { ProtocolTournamentLoadRankPlayer } from '@/network/protocol/ProtocolTournament';
import { getText } from '@/utils/getText';
import { rankText } from '@/utils/rankText';

/** Ranking of the tournament, loaded page by page. */
export class TournamentRankView extends UIView {
  private _list = ref(SuperScrollView, 'board/list');
  private _nobody = ref(Node, 'board/empty');
  private _self = ref(Label, 'board/self');

  private _players: ProtocolTournamentLoadRankPlayer[] = [];

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_TOURNAMENT_LOAD_RANK_BEGIN, () => {
      // A new array is used instead of emptying the old one, which the list was given after the
      // previous load.
      this._players = [];
    });
    this.hear(Protocol.S_2_C_TOURNAMENT_LOAD_RANK, ({ count, players }) => {
      // Only the first count entries are valid for the buffer; with a count of 3, a fourth entry
      // is dropped.
      this._players.push(...players.slice(0, count));
    });
    this.hear(Protocol.S_2_C_TOURNAMENT_LOAD_RANK_END, this._onEnd);
    // Asked last, when the handlers for the answers are in place.
    this._ask();
  }

  private _ask(): void {
    this.watch(Protocol.C_2_S_TOURNAMENT_LOAD_RANK);
  }

  private _onEnd({ my_rank, my_force }: Answers['S_2_C_TOURNAMENT_LOAD_RANK_END']): void {
    this._list.releaseAllItem();
    void this._list.setData(this._players, true);
    this._nobody.active = this._players.length === 0;
    this._self.text = getText('athletics.rank.self', rankText(my_rank), my_force);
  }
}
