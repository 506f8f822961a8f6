/*
 * Lists fights in a table, the latest on top, or shows a notice if there are none. What start puts
 * on the screen is the list that init has stored, so init has to run first.
 */
import { TableView } from '@/core/common/TableView';
import { UIView } from '@/core/common/UIView';
import { Node, ref } from '@/engine';
import type { Protocol_AthleticsBattleResult } from '@/network/protocol/ProtocolAthletics';

/** The latest fights for the first three places of the arena. */
export class ArenaTopBattleReportView extends UIView {
  private _table = ref(TableView, 'board/table');
  private _nobody = ref(Node, 'board/empty');

  private _battles: Protocol_AthleticsBattleResult[] = [];

  override init(battles: Protocol_AthleticsBattleResult[]): void {
    // Sorts in place, so the caller's array changes its order, too.
    this._battles = battles.sort((one, other) => other.start_time - one.start_time);
  }

  override start(): void {
    super.start();
    this._nobody.active = this._battles.length === 0;
    this._table.init(this._battles.length, this._battles);
  }
}
