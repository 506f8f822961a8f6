import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';
import { ATTACKS } from '@/rules/raid';
import type { RaidObjectRow } from '@/static_data/RaidMap';
import { INK } from '@/theme';

/** An object of a raid, with the attacks that the player has left on it. */
export class RaidProItem extends UIItem {
  private _raidName = ref(Label, 'raid_name');
  private _progress = ref(Label, 'progress');

  private _row: RaidObjectRow | null = null;
  private _index = 0;
  private _battleID = 0;

  override init(row: RaidObjectRow, index: number, battleID: number): void {
    this._row = row;
    this._index = index;
    this._battleID = battleID;
    this._raidName.text = row.name;
    this.updateData();
  }

  updateData(): void {
    if (!this._row) {
      return;
    }
    const { instance: raid } = CrossBattle;
    const left = raid.getNpcAttackNum(this._row.ident, this._battleID);
    this._progress.text = `${left}/${ATTACKS}`;
    const isBeaten = (raid.getProgress(this._battleID) & (1 << this._index)) !== 0;
    this._raidName.node.color = isBeaten ? INK.gain : left > 0 ? INK.cream : INK.dim;
    this._progress.node.color = left > 0 ? INK.gold : INK.dim;
  }
}
