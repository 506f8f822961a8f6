import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';

/** Values of a child at one time. */
export interface ChildStand {
  /** Text id of the title. */
  readonly title: string;
  readonly leader: number;
  readonly attack: number;
  readonly mentality: number;
  readonly leaderInc: number;
  readonly attackInc: number;
  readonly mentalityInc: number;
  /** Id of an "Occupation" in the types table. */
  readonly occId: number;
  readonly skillId: number;
}

/** Column with a child's values, for a comparison with its former ones. */
export class ChildCompareItem extends UIItem {
  private _title = ref(Label, 'title');
  private _leader = ref(Label, 'leader');
  private _leaderInc = ref(Label, 'leaderInc');
  private _attack = ref(Label, 'attack');
  private _attackInc = ref(Label, 'attackInc');
  private _mentality = ref(Label, 'mentality');
  private _mentalityInc = ref(Label, 'mentalityInc');
  private _occ = ref(Label, 'occ');
  private _skill = ref(Label, 'skill');

  /** Index of the column. */
  index = 0;
  private _data: ChildStand | null = null;

  updateInfo(data: ChildStand): void {
    this._data = data;
    this.refresh();
  }

  refresh(): void {
    const data = this._data;
    if (!data) {
      return;
    }
    const { types, skill } = StaticData.instance;
    const nothing = getText('childskillitem.soldier0');
    this._title.text = getText(data.title);
    this._leader.text = Math.floor(data.leader);
    this._attack.text = Math.floor(data.attack);
    this._mentality.text = Math.floor(data.mentality);
    this._leaderInc.text = toTenths(data.leaderInc);
    this._attackInc.text = toTenths(data.attackInc);
    this._mentalityInc.text = toTenths(data.mentalityInc);
    this._occ.text = types.getOccupation(data.occId)?.name ?? nothing;
    this._skill.text = skill.getSkillById(data.skillId)?.name ?? nothing;
  }
}

/** Value rounded to tenths, against floating-point errors. */
const toTenths = (growth: number): string =>
  String(Math.floor(Number((10 * growth).toFixed(6))) / 10);
