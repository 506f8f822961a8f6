/*
 * Shows a ranking that arrives in three steps: a start empties the buffer, pages append to it, and
 * an end rebuilds the list from it. The screen stays as it was until the end arrives. The handlers
 * are registered in onLoad and the request goes out in start.
 */
import { fillInTurns } from '@/core/common/fillInTurns';
import { View } from '@/core/common/View';
import { addCopy, Node, prefabRef, ref, ScrollView } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { EightTroopsRankPlayer } from '@/network/protocol/ProtocolEightTroops';
import { EightTroopsRankItem } from './EightTroopsRankItem';

const IN_VIEW = 9;

/** Ranking of the eight troops for all servers, loaded in pages. */
export class EightTroopsRankView extends View {
  _rankItem = prefabRef();
  _scroll = ref(ScrollView, 'panel/scroll');

  private _nobody = ref(Node, 'panel/empty');

  private _players: EightTroopsRankPlayer[] = [];

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_EIGHT_TROOS_RANK_BEGIN, this.loadRankStart);
    this.hear(Protocol.S_2_C_EIGHT_TROOS_SUB_RANK, this.loadRankAck);
    this.hear(Protocol.S_2_C_EIGHT_TROOS_RANK_END, this.loadRankEnd);
  }

  override start(): void {
    super.start();
    this._ask();
  }

  private _ask(): void {
    this.watch(Protocol.C_2_S_EIGHT_TROOS_LOAD_RANK);
  }

  onClose(): void {
    this.disposeSelf();
  }

  loadRankStart(): void {
    // A new array, so that a fill still holding the old one does not lose its players.
    this._players = [];
  }

  loadRankAck({ players }: Answers['S_2_C_EIGHT_TROOS_SUB_RANK']): void {
    this._players.push(...players);
  }

  loadRankEnd(): void {
    const { content } = this._scroll;
    // The old rows go first; otherwise a second ranking would be added below the first.
    content?.destroyChildren();
    this._nobody.active = this._players.length === 0;
    fillInTurns(this, this._players, IN_VIEW, (player) => {
      addCopy(content, this._rankItem, EightTroopsRankItem).refresh(player);
    });
  }
}
