import { EventEnum } from '@/core/enum/EventEnum';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { POINTS_BY_SLOT, yieldOnPage } from '@/rules/resourcePoints';
import type { ResourceMapFile } from '@/static_data/AreaResJson';
import type { KeyedRows } from '@/static_data/BaseStaticDataJson';
import type { ResZoneRow } from '@/static_data/ResCfgJson';
import { StaticData } from '@/static_data/StaticData';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** The resource points of the areas: fields and silver mines that lords hold and plunder. */
export class AreaResource extends Model {
  private _list: Answers['S_2_C_AREA_RES_INFO'] | null = null;
  /** Whether the server lists points by their idents instead of their slots; unknown until something shows it. */
  private _listsIdents?: boolean;

  constructor() {
    super('AreaResource');
    this.hear(Protocol.S_2_C_AREA_RES_INFO, this.areaResInfoAck);
    this.hear(Protocol.S_2_C_RES_OWNER_INFO, this._onOwner);
  }

  areaResInfoReq(area: number, page: number): void {
    Connection.get().send(Protocol.C_2_S_REQUEST_AREA_RES_INDO, { area_id: area, page_id: page });
  }

  areaResInfoAck(data: Answers['S_2_C_AREA_RES_INFO']): void {
    this._list = data;
    // Only slots begin with 0, and only idents end with 20.
    const ids = data.res_infos.map(({ id }) => id);
    if (ids.includes(0) || ids.includes(POINTS_BY_SLOT.length)) {
      this._listsIdents = !ids.includes(0);
    }
    EventCenter.instance.emit(EventEnum.ON_RESOURCE_UPDATE, data);
  }

  /** The point that a list means. */
  listedIdent(id: number): number | undefined {
    return this._listsIdents ? id : this.indexToIdent(id);
  }

  /** The point in a slot; none outside of 0 to 19. */
  indexToIdent(index: number): number | undefined {
    return POINTS_BY_SLOT[index];
  }

  /** The slot of a point, or -1. */
  identToIndex(id: number): number {
    return POINTS_BY_SLOT.indexOf(id);
  }

  /** The yield type of a point; some pages differ from the others in some points. */
  getYieldId(id: number, page = 0): number | undefined {
    const { Resource: zones } = fileOf<{ Resource: KeyedRows<ResZoneRow> }>('ResCfg');
    return yieldOnPage(id, page, zones) ?? this._getNormalYieId(id);
  }

  /**
   * The owner of a point is told by its slot, and shows by which number the list has it. Once that is known he does not:
   * the point may have changed hands since the list came.
   */
  private _onOwner(point: Answers['S_2_C_RES_OWNER_INFO']): void {
    const { _list: list } = this;
    const { area_id, page_id, seq_no, owner_name } = point;
    if (!list || !owner_name || list.area_id !== area_id || list.page_id !== page_id) {
      return;
    }
    const isListed = (number?: number) =>
      list.res_infos.some(({ id, owner_name: name }) => id === number && name === owner_name);
    const isIdent = isListed(this.indexToIdent(seq_no));
    if (this._listsIdents === undefined && isIdent !== isListed(seq_no)) {
      this._listsIdents = isIdent;
      EventCenter.instance.emit(EventEnum.ON_RESOURCE_UPDATE, list);
    }
  }

  private _getNormalYieId(id: number): number | undefined {
    const points = Object.values(fileOf<ResourceMapFile>('ResourceMap').Object);
    return points.find(({ ident }) => Number(ident) === id)?.yieldType;
  }
}

const fileOf = <File>(name: string): File => StaticData.instance.getByName(name)?.json as File;
