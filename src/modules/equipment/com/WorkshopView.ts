import { Account } from '@/cache/Account';
import type { EquipmentData } from '@/cache/EquipmentData';
import { TableView } from '@/core/common/TableView';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import type { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { Node, ref } from '@/engine';
import { WorkshopRow } from './WorkshopRow';

/** What a row says below the name of its piece. */
export interface WorkshopNote {
  text: string;
  color: number;
}

/** A tab of the smithy that works on one piece of a list of its own. */
export abstract class WorkshopView extends UIView {
  /** Under it the list's cells tell which piece has been chosen. */
  abstract readonly moduleType: HEAD_MODULE_TYPE;

  private _list = ref(TableView, 'nodeEquip/svList');
  private _hint = ref(Node, 'nodeEquip/hint');

  private _pieces: readonly EquipmentData[] = [];
  private _chosen: EquipmentData | null = null;
  /** The own id of the piece that is chosen when the list has been made anew; 0 for the first. */
  private _equipmentId = 0;

  get pieces(): readonly EquipmentData[] {
    return this._pieces;
  }

  get chosen(): EquipmentData | null {
    return this._chosen;
  }

  override init(dbId = 0): void {
    this._equipmentId = dbId;
  }

  override start(): void {
    super.start();
    this.on(EventEnum.GENERAL_BAG_END_SELECT_EQUIP, this._selectItemEnd, this.moduleType);
    this.on(EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT, this._onDetails);
    for (const event of CHANGES) {
      this.on(event, this.markStale);
    }
    this.markStale();
  }

  /** Other tabs work on the same pieces. */
  override onTabShown(): void {
    this.markStale();
  }

  override onRestart(): void {
    this.markStale();
  }

  // For the workshops

  /** Whether a piece can be worked on here. */
  protected abstract accepts(item: EquipmentData): boolean;

  abstract noteOf(item: EquipmentData): WorkshopNote;

  /** Draws all but the list. */
  protected abstract show(item: EquipmentData | null): void;

  /** The list is made anew in the next frame, with what there is then. */
  protected markStale(): void {
    this.soon(this._loadEquipments);
  }

  protected redrawList(): void {
    this._list.reload();
  }

  protected choose(dbId: number): void {
    this._equipmentId = dbId;
    this.markStale();
  }

  // The list

  private _loadEquipments(): void {
    const { equipList } = Account.get().role.equipment;
    this._pieces = [...equipList.values()].filter((item) => this.accepts(item));
    this._hint.active = this._pieces.length === 0;
    const { y } = this._list.offset;
    this._list.init(this._pieces.length, this);
    this._list.scrollToOffset({ y });
    this._updateScrollOffset();
  }

  private _updateScrollOffset(): void {
    const wanted = this._pieces.findIndex(({ dbId }) => dbId === this._equipmentId);
    const place = Math.max(0, wanted);
    const top = place * (this._list.cellSize + this._list.spacing);
    const room = this._list.node.height - this._list.cellSize;
    const { y } = this._list.offset;
    if (top < y || top > y + room) {
      this._list.scrollToOffset({ y: top - room / 2 });
    }
    this._list.updateCells();
    this._chosen = null;
    const rows = this._list.node.getComponentsInChildren(WorkshopRow);
    const row = rows.find(({ itemData }) => itemData === this._pieces[place]);
    if (row) {
      row.choose();
    } else {
      this.show(null);
    }
  }

  /** What a new piece can do is told after the piece itself. */
  private _onDetails(item: EquipmentData): void {
    if (item === this._chosen) {
      this._list.reload();
      this.show(item);
    }
  }

  private _selectItemEnd({ itemData }: { itemData: EquipmentData | null }): void {
    if (itemData && itemData !== this._chosen) {
      this._chosen = itemData;
      this._equipmentId = itemData.dbId;
      this._list.reload();
      this.show(itemData);
    }
  }
}

const CHANGES = [
  EventEnum.EQUIP_ADD_NEW_EQUIPMENT,
  EventEnum.EQUIP_LOAD_FINISHED,
  EventEnum.REFRESH_EQUIPMENT_LIST,
  EventEnum.EQUIP_INSTALL_EQUIPMENT,
  EventEnum.EQUIP_UNINSTALL_EQUIPMENT,
  EventEnum.EQUIP_EXCHANGE_EQUIPMENT_DATA,
] as const;
