import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { TableView } from '@/core/common/TableView';
import { EventEnum } from '@/core/enum/EventEnum';
import type { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { Node, ref } from '@/engine';
import { PieceList } from './PieceList';
import { WorkshopRow } from './WorkshopRow';

/** Text below the name of a piece. */
export interface WorkshopNote {
  text: string;
  color: number;
}

/** A tab of the smithy that works on one piece of a list of its own. */
export abstract class WorkshopView extends PieceList {
  /** Under it the list's cells tell which piece has been chosen. */
  abstract readonly moduleType: HEAD_MODULE_TYPE;

  protected override readonly _list = ref(TableView, 'nodeEquip/svList');
  protected override readonly _hint = ref(Node, 'nodeEquip/hint');

  override start(): void {
    super.start();
    this.on(EventEnum.GENERAL_BAG_END_SELECT_EQUIP, this._selectItemEnd, this.moduleType);
    this.on(EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT, this._onDetails);
  }

  /** Other tabs work on the same pieces. */
  override onTabShown(): void {
    this.markStale();
  }

  override onRestart(): void {
    this.markStale();
  }

  // For the workshops

  abstract noteOf(item: EquipmentData): WorkshopNote;

  /** Draws all but the list. */
  protected abstract show(item: EquipmentData | null): void;

  protected choose(dbId: number): void {
    this._equipmentId = dbId;
    this.markStale();
  }

  // The list

  protected override select(item: EquipmentData | null): void {
    this._chosen = null;
    const rows = this._list.node.getComponentsInChildren(WorkshopRow);
    const row = item && rows.find(({ itemData }) => itemData === item);
    if (row) {
      row.choose();
    } else {
      this.show(null);
    }
  }

  /** The details of a piece arrive after it has been looked at. */
  private _onDetails(item: EquipmentData): void {
    if (this.pieces.includes(item)) {
      this.soon(this.redrawList);
    }
    if (item === this._chosen) {
      this.show(item);
    }
  }

  private _selectItemEnd({ itemData }: { itemData: EquipmentData | null }): void {
    if (itemData && itemData !== this._chosen) {
      this._chosen = itemData;
      this._equipmentId = itemData.dbId;
      this.redrawList();
      this.show(itemData);
    }
  }
}
