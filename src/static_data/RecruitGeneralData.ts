import { isChildGeneral } from './GeneralData';
import type { GeneralRow } from './GeneralJson';
import { handedIn } from './handedIn';
import { StaticData } from './StaticData';

/** A general whom the player can recruit: one whom he has met, or has sent away. */
export class RecruitGeneralData {
  id = 0;
  lvl = 0;
  general_json: GeneralRow | null = null;
  /** The name in letters, by which the list is searched. */
  nameSpell = '';
  private _name = '';

  updateInfo({ id, lvl }: { id: number; lvl: number }): void {
    this.id = id;
    this.lvl = lvl;
    this.general_json = StaticData.instance.general.getItemById(id);
    this.nameSpell = this.general_json?.nameSpell ?? '';
  }

  get name(): string {
    this._name ||= this._findName();
    return this._name;
  }

  private _findName(): string {
    const child = isChildGeneral(this.general_json)
      ? handedIn.player().child.getChildDataByGeneralId(this.id)
      : null;
    return child?.name ?? this.general_json?.name ?? '';
  }
}
