/*
 * Shows the player's fights in a table, or a notice when there are none; `init` has to come before
 * `start`, which reads the stored list.
 */
import { TableView } from '@/core/common/TableView';
import { UIView } from '@/core/common/UIView';
import { Node, ref } from '@/engine';
import type { ProtocolAthleticsBattleInfo } from '@/network/protocol/ProtocolAthletics';

/** The player's own fights in the arena. */
export class ArenaHistoryReportView extends UIView {
  private _table = ref(TableView, 'board/table');
  private _nobody = ref(Node, 'board/empty');

  private _battles: ProtocolAthleticsBattleInfo[] = [];

  override init(battles: ProtocolAthleticsBattleInfo[]): void {
    // Newest first. The sort works in place, so the caller's own array is reordered too.
    this._battles = battles.sort((one, other) => other.time - one.time);
  }

  override start(): void {
    super.start();
    this._nobody.active = this._battles.length === 0;
    this._table.init(this._battles.length, this._battles);
  }
}
