import { Account } from '@/cache/Account';
import type { EquipmentData } from '@/cache/EquipmentData';
import { EventCenter } from '@/cache/EventCenter';
import { TableView } from '@/core/common/TableView';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { Node, ref } from '@/engine';

/** The equipment that can be worked on, what generals wear first. Its panels hear whichever piece the player chooses. */
export class IntensifyItemList extends UIView {
  private _table = ref(TableView, 'list');
  private _hint = ref(Node, 'hint');

  private _pieces: readonly EquipmentData[] = [];
  private _chosen: EquipmentData | null = null;
  /** The own id of the piece with which the screen opens. */
  private _wantedId = 0;

  get pieces(): readonly EquipmentData[] {
    return this._pieces;
  }

  get chosen(): EquipmentData | null {
    return this._chosen;
  }

  override init(dbId = 0): void {
    this._wantedId = dbId;
  }

  override start(): void {
    super.start();
    this.soon(this._fill);
    this.on(EventEnum.EQ_INTENSIFY_UPDATE_INFO, this._redraw);
    for (const event of [
      EventEnum.EQUIP_ADD_NEW_EQUIPMENT,
      EventEnum.EQUIP_LOAD_FINISHED,
      EventEnum.REFRESH_EQUIPMENT_LIST,
      EventEnum.EQUIP_INSTALL_EQUIPMENT,
      EventEnum.EQUIP_UNINSTALL_EQUIPMENT,
      EventEnum.EQUIP_EXCHANGE_EQUIPMENT_DATA,
    ] as const) {
      this.on(event, () => this.soon(this._fill));
    }
  }

  choose(item: EquipmentData | null): void {
    this._chosen = item;
    this._redraw();
    if (item) {
      EventCenter.instance.emit(EventEnum.EQ_INTENSIFY_ITEM_SELECT, { itemData: item });
    }
  }

  /** Which pieces the list shows. */
  protected accepts(_item: EquipmentData): boolean {
    return true;
  }

  /** The chosen piece stays chosen for as long as it exists. */
  private _fill(): void {
    const all = [...Account.get().role.equipment.equipList.values()];
    const pieces = all.filter((item) => item.expireTime <= 0 && this.accepts(item));
    this._pieces = pieces.sort(byWorth);
    this._hint.active = pieces.length === 0;

    const wanted = pieces.find(({ dbId }) => dbId === this._wantedId);
    const kept = this._chosen && pieces.includes(this._chosen) ? this._chosen : null;
    const next = wanted ?? kept ?? this._pieces[0] ?? null;
    const isFirst = this._table.cellCount === 0;
    this._wantedId = wanted ? 0 : this._wantedId;
    if (isFirst || this._table.cellCount !== pieces.length) {
      this._table.init(pieces.length, this);
    }
    if (next !== this._chosen) {
      this.choose(next);
    } else {
      this._redraw();
    }
  }

  private _redraw(): void {
    this._table.reload();
  }
}

/** What generals wear before the rest; then the best first, of them weapons before the other kinds and flags last. */
function byWorth(one: EquipmentData, other: EquipmentData): number {
  return (
    Number(other.generalId > 0) - Number(one.generalId > 0) ||
    other.qualityType - one.qualityType ||
    one.type - other.type ||
    other.needLvl - one.needLvl ||
    other.level - one.level
  );
}
