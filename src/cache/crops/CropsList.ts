import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { limits } from '@/config/settings';
import { EventEnum } from '@/core/enum/EventEnum';
import { type Answer, Connection } from '@/network/Connection';
import { Anchor, type DataBuffer } from '@/network/DataBuffer';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { RecordClass } from '@/network/protocol/ProtocolBase';
import { CropsIdName, CropsInfo } from '@/network/protocol/ProtocolCrops';
import type { CropInfo } from './CropInfo';

/** Largest size of a record in either list, in bytes. */
const ID_NAME_BYTES = 6 + limits.MAX_CROPS_NAME_LEN;
const INFO_BYTES =
  30 +
  limits.MAX_ACCOUNT_NAME_LEN +
  limits.MAX_CROPS_DECLARE_MSG_LEN +
  limits.MAX_CROPS_BOARD_MSG_LEN;

/** All corps of the server. */
export abstract class CropsList extends Model {
  /** Number of corps on a page, and of details in one request. */
  static readonly CROPS_ID_NAME_PAGE_COUNT = 10;

  /** Id of the player's corps; 0 or below without one. */
  cropsId = -1;
  /** All corps, in the server's order. */
  cropsIdNameAry: CropInfo[] = [];

  private readonly _cropsInfoMap = new Map<number, CropInfo>();
  private _searchIdNameAry: CropInfo[] = [];
  private _isSearch = false;
  private _cropsIdNameTotalPage = 0;

  constructor(name: string) {
    super(name);
    this.hear(Protocol.S_2_C_LOAD_ALL_CROPS_ID_NAME_BEGIN, this._onLoadAllCropsIdNameBegin);
    this.hear(Protocol.S_2_C_LOAD_ALL_CROPS_ID_NAME, this._onLoadAllCropsIdName);
    this.hear(Protocol.S_2_C_LOAD_ALL_CROPS_ID_NAME_END, this._onLoadAllCropsIdNameEnd);
    this.hear(Protocol.S_2_C_LOAD_CROPS_INFO_PER_PAGE, this._onLoadCropsInfoPage);
    this.hear(Protocol.S_2_C_DISBAND_CROPS, this._onDisbandCrops);
  }

  /** Record for a corps; that of the player's own corps is kept. */
  protected abstract _recordOf(id: number): CropInfo;

  /** Called after details of a corps have come. */
  protected abstract _takeNews(record: CropInfo): void;

  setCropsInfo(record: CropInfo): void {
    this._cropsInfoMap.set(record.crops_id, record);
  }

  // Pages and searches

  /** Whether the details of all corps of a page are known. */
  hasCropsInfoByPage(page = 0): boolean {
    return this.getCropsIdNamePageData(page).every(({ crops_id }) =>
      this._cropsInfoMap.has(crops_id),
    );
  }

  getCropsIdNamePageData(page = 0): CropInfo[] {
    const size = CropsList.CROPS_ID_NAME_PAGE_COUNT;
    const first = Math.min(page, this._cropsIdNameTotalPage) * size;
    return this._listed.slice(first, first + size);
  }

  /** Limits the pages to corps whose names contain the text. */
  searchCrops(text: string): void {
    this._searchIdNameAry = this.cropsIdNameAry.filter(({ crops_name }) =>
      crops_name.includes(text),
    );
    this._isSearch = true;
    this._countPages(this._searchIdNameAry);
  }

  removeCrops(id: number): void {
    this._cropsInfoMap.delete(id);
    const place = this.cropsIdNameAry.findIndex(({ crops_id }) => crops_id === id);
    if (place >= 0) {
      this.cropsIdNameAry.splice(place, 1);
    }
    this._countPages(this.cropsIdNameAry);
  }

  clear(): void {
    this.cropsIdNameAry = [];
    this._cropsInfoMap.clear();
    this._searchIdNameAry = [];
    this._isSearch = false;
  }

  private get _listed(): readonly CropInfo[] {
    return this._isSearch ? this._searchIdNameAry : this.cropsIdNameAry;
  }

  private _countPages(list: readonly CropInfo[]): void {
    this._cropsIdNameTotalPage = Math.ceil(list.length / CropsList.CROPS_ID_NAME_PAGE_COUNT);
  }

  // Server messages

  private _onLoadAllCropsIdNameBegin(): void {
    this.cropsIdNameAry = [];
    this._isSearch = false;
  }

  private _onLoadAllCropsIdName({ pp }: Answer<Answers['S_2_C_LOAD_ALL_CROPS_ID_NAME']>): void {
    for (const { crops_id, crops_name } of readAll(pp, CropsIdName, ID_NAME_BYTES)) {
      if (crops_id > 0 && (crops_id === this.cropsId || crops_name !== '')) {
        const record = this._recordOf(crops_id);
        record.crops_name = crops_name;
        this.cropsIdNameAry.push(record);
        this._takeNews(record);
      }
    }
  }

  private _onLoadAllCropsIdNameEnd(): void {
    this._countPages(this.cropsIdNameAry);
    EventCenter.instance.emit(EventEnum.ALL_CROPS_ID_NAME_END);
  }

  private _onLoadCropsInfoPage({ pp }: Answer<Answers['S_2_C_LOAD_CROPS_INFO_PER_PAGE']>): void {
    const records = readAll(pp, CropsInfo, INFO_BYTES).map((details) => {
      const record = this._recordOf(details.crops_id);
      record.crops_leader_name = details.crops_leader_name;
      record.crops_level = details.crops_level;
      record.country_id = details.country_id;
      record.world_rank = details.world_rank;
      record.current_num = details.current_num;
      record.max_num = details.max_num;
      record.declare_content = details.declare_content;
      record.board_content = details.board_content;
      record.isLoaded = true;
      this._takeNews(record);
      return record;
    });
    EventCenter.instance.emit(EventEnum.CROPS_PAGE_INFO_UPDATE, records);
  }

  protected _onDisbandCrops({ crops_id }: Answers['S_2_C_DISBAND_CROPS']): void {
    this.removeCrops(crops_id);
  }
}

/**
 * Reads the records of a message that gives only the offset of its end, counted from its first
 * byte. An incomplete last record is left out.
 */
function readAll<Value extends object>(
  pp: DataBuffer,
  clazz: RecordClass<Value>,
  size: number,
): Value[] {
  if (pp.readAvailable < 4) {
    return [];
  }
  const end = pp.readUInt();
  if (end < pp.readPos + pp.readAvailable) {
    pp.seekWrite(end, Anchor.BEGIN);
  }
  const records: Value[] = [];
  while (pp.readAvailable >= size) {
    records.push(Connection.get().parsePacket(clazz, pp));
  }
  return records;
}
