import { AttrStoneData, type AttrStoneRow } from './AttrStoneData';
import { SimpleDataJson } from './SimpleDataJson';

/** The stones that improve an item's rates when injected. */
export class AttrStoneJson extends SimpleDataJson<AttrStoneRow, AttrStoneData> {
  static readonly FILE_NAME = 'AttrStone';
  protected readonly topKey = 'AttStone';
  protected readonly _dataClass = AttrStoneData;
}
