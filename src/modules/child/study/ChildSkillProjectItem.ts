/*
 * Shows one skill lesson as an entry that can be ticked: initData fills in the names, and the view
 * reads the row and the tick back through the getters.
 */
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Toggle } from '@/engine';
import type { TrainSeriesRow } from '@/static_data/ChildTrainSeriesJson';
import { StaticData } from '@/static_data/StaticData';

/** Lesson of a series, with the soldiers that it leads to. */
export class ChildSkillProjectItem extends UIItem {
  private _name = ref(Label, 'name');
  private _soldier1 = ref(Label, 'soldier1');
  private _soldier2 = ref(Label, 'soldier2');
  private _toggle = ref(Toggle, '');

  /**
   * Set by initData, which has to run before id or json is read.
   */
  private _row!: TrainSeriesRow;

  get id(): number {
    return this._row.ident;
  }

  get json(): TrainSeriesRow {
    return this._row;
  }

  get isChosen(): boolean {
    return this._toggle.isChecked;
  }

  initData(row: TrainSeriesRow): void {
    const { soldier } = StaticData.instance;
    this._row = row;
    this._name.text = row.name;
    // A soldier id without a row gives an empty label.
    this._soldier1.text = soldier.getSoldierById(row.soldier1)?.name ?? '';
    this._soldier2.text = soldier.getSoldierById(row.soldier2)?.name ?? '';
  }

  choose(): void {
    this._toggle.isChecked = true;
  }

  /** Marks the lesson that the child has just had. */
  praise(): void {
    pop(this.node);
  }
}
