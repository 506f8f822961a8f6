import { VexaCostEnum } from '@/core/enum/VexaCostEnum';
import { BaseStaticDataJson } from './BaseStaticDataJson';
import { groupRows } from './groupRows';
import type { JsonFile } from './StaticDataInfo';

export interface DropRow {
  ident: number;
  /** Kind of the find: an item or a skill card. */
  costType: number;
  valueId: number;
  /** The map table that holds the place. */
  campaignType: 'Campaign' | 'Raid' | 'Tower';
  mapId: number;
  /** The NPC of the map that drops it. */
  objId: number;
}

/** Places where items and skill cards drop. */
export class DropListJson extends BaseStaticDataJson<DropRow> {
  static readonly FILE_NAME = 'DropList';
  protected readonly topKey = 'Drop';

  /** Item id to the places that drop it. */
  readonly dropItemMap: ReadonlyMap<number, DropRow[]>;
  /** Skill-card id to the places that drop it. */
  readonly dropSkillMap: ReadonlyMap<number, DropRow[]>;

  constructor(file: JsonFile) {
    super(file);
    this.dropItemMap = this._groupByThing(VexaCostEnum.ITEMS);
    this.dropSkillMap = this._groupByThing(VexaCostEnum.SKILL_CARD);
  }

  private _groupByThing(costType: number): Map<number, DropRow[]> {
    const rows = Object.values(this.json).filter((row) => row.costType === costType);
    return groupRows(rows, (row) => row.valueId);
  }
}
