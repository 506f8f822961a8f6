import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import type { TableView } from '@/core/common/TableView';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import type { Node } from '@/engine';

/** A list of equipment of which one piece is worked on. It keeps up with what the player owns. */
export abstract class PieceList extends UIView {
  protected abstract readonly _list: TableView;
  protected abstract readonly _hint: Node;

  protected _chosen: EquipmentData | null = null;
  /** The own id of the piece that is chosen when the list has been made anew; 0 for the first. */
  protected _equipmentId = 0;
  private _pieces: readonly EquipmentData[] = [];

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
    for (const event of EQUIPMENT_CHANGES) {
      this.on(event, this.markStale);
    }
    this.markStale();
  }

  /** The list is made anew in the next frame, with what there is then. */
  protected markStale(): void {
    this.soon(this._loadEquipments);
  }

  protected redrawList(): void {
    this._list.reload();
  }

  /** Whether a piece can be worked on here. */
  protected abstract accepts(item: EquipmentData): boolean;

  protected findPieces(): EquipmentData[] {
    const { equipList } = Account.get().role.equipment;
    return [...equipList.values()].filter((item) => this.accepts(item));
  }

  /** The list has been made anew, and this piece is in view. */
  protected abstract select(item: EquipmentData | null): void;

  private _loadEquipments(): void {
    this._pieces = this.findPieces();
    this._hint.active = this._pieces.length === 0;
    const { y } = this._list.offset;
    this._list.init(this._pieces.length, this);
    this._list.scrollToOffset({ y });
    const wanted = this._pieces.findIndex(({ dbId }) => dbId === this._equipmentId);
    const place = Math.max(0, wanted);
    this._updateScrollOffset(place);
    this.select(this._pieces[place] ?? null);
  }

  private _updateScrollOffset(place: number): void {
    const top = place * (this._list.cellSize + this._list.spacing);
    const room = this._list.node.height - this._list.cellSize;
    const { y } = this._list.offset;
    if (top < y || top > y + room) {
      this._list.scrollToOffset({ y: top - room / 2 });
    }
    this._list.updateCells();
  }
}

/** Events that add equipment, take it away, or give it to another general. */
export const EQUIPMENT_CHANGES = [
  EventEnum.EQUIP_ADD_NEW_EQUIPMENT,
  EventEnum.EQUIP_LOAD_FINISHED,
  EventEnum.REFRESH_EQUIPMENT_LIST,
  EventEnum.EQUIP_INSTALL_EQUIPMENT,
  EventEnum.EQUIP_UNINSTALL_EQUIPMENT,
  EventEnum.EQUIP_EXCHANGE_EQUIPMENT_DATA,
] as const;
