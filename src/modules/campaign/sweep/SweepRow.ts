import { TableViewCell } from '@/core/common/TableViewCell';
import { ref } from '@/engine';
import { GeneralSweepItem } from './GeneralSweepItem';
import { GeneralSweepItemSkip, type Way } from './GeneralSweepItemSkip';
import { SweepFoe } from './SweepFoe';

/** A row of the sweep list: an enemy, or another way to what the player is looking for. */
export class SweepRow extends TableViewCell {
  private _enemy = ref(GeneralSweepItem, 'item0');
  private _way = ref(GeneralSweepItemSkip, 'item1');

  override init(index: number, rows: readonly (SweepFoe | Way)[]): void {
    this.reload(index, rows);
  }

  override reload(index: number, rows: readonly (SweepFoe | Way)[]): void {
    const row = rows[index];
    const isFoe = row instanceof SweepFoe;
    this._enemy.node.active = isFoe;
    this._way.node.active = !isFoe;
    if (isFoe) {
      this._enemy.show(row);
    } else {
      this._way.show(row);
    }
  }
}
