import { UIView } from '@/core/common/UIView';
import { Node, type PointerInput, ref, refs } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { nextStone } from '@/rules/rebuild';
import type { AttrStoneRow } from '@/static_data/AttrStoneData';
import { StaticData } from '@/static_data/StaticData';
import { warn } from '@/utils/warn';
import { RATES } from '../com/rates';
import { IntensifyInjectionBox } from './IntensifyInjectionBox';
import { StoneComposeBox } from './StoneComposeBox';
import { StoneMenuEntry } from './StoneMenuEntry';
import { StoneRow } from './StoneRow';

/** Makes greater attribute stones of lesser ones: a row for each rate. */
export class StoneSynthesisBox extends UIView {
  /** Rows in the order of `RATES`. */
  _items = refs(StoneRow);
  /** The menu has room for the least stones of a kind; greater ones are won, or made of these. */
  _entries = refs(StoneMenuEntry);

  private _selectMenu = ref(Node, 'panel/selectMenu');
  private _hcBox = ref(StoneComposeBox, 'hcBox');

  /** The stone that is chosen in each row. */
  private readonly _chosen: (AttrStoneRow | undefined)[] = [];
  /** The row whose menu is open, or was last. */
  private _curType = 0;

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_ATT_STONE_INFO, this._initShowInfo);
    if (this._middleNode?._attStoneList) {
      this._initShowInfo();
    }
  }

  /** The tab round this panel holds the list of stones. */
  private get _middleNode(): IntensifyInjectionBox | null {
    return this.node.parent?.getComponent(IntensifyInjectionBox) ?? null;
  }

  private _getAttrNumberById(stone: number): number {
    return this._middleNode?._getAttrNumberById(stone) ?? 0;
  }

  // The rows

  /** Selects a stone in each row that can be composed. */
  private _initShowInfo(): void {
    for (const index of this._items.keys()) {
      const stones = this._getAttStoneInfoByType(index);
      const isEnough = ({ ident, compNum }: AttrStoneRow) =>
        this._getAttrNumberById(ident) >= compNum;
      this._initItemInfo(index, this._chosen[index] ?? stones.find(isEnough) ?? stones[0]);
    }
  }

  private _initItemInfo(index: number, stone: AttrStoneRow | undefined): void {
    if (!stone) {
      return;
    }
    const next = nextStone(StaticData.instance.attrStone.json, stone);
    const stock = (row: AttrStoneRow) => ({
      stone: row,
      count: this._getAttrNumberById(row.ident),
    });
    this._chosen[index] = stone;
    this._items[index].show(stock(stone), next ? stock(next) : null);
  }

  /** The stones that the menu of a row offers, the least first. */
  private _getAttStoneInfoByType(index: number): AttrStoneRow[] {
    return Object.values(StaticData.instance.attrStone.json)
      .filter(({ effectType }) => effectType === RATES[index].kind)
      .slice(0, this._entries.length);
  }

  // The menu

  _touchItemCallBack(_event: PointerInput, row: string): void {
    const isOpen = this._selectMenu.active && this._curType === Number(row);
    this._curType = Number(row);
    this._changeStateAndAddItem(!isOpen);
  }

  private _changeStateAndAddItem(isOpen: boolean): void {
    this._selectMenu.active = isOpen;
    this._selectMenu.y = this._items[this._curType].node.y;
    for (const [place, stone] of this._getAttStoneInfoByType(this._curType).entries()) {
      this._entries[place].show(stone);
    }
  }

  _smenuClickCallBack(_event: PointerInput, place: string): void {
    const stone = this._getAttStoneInfoByType(this._curType)[Number(place)];
    this._initItemInfo(this._curType, stone);
    this._changeStateAndAddItem(false);
  }

  // Composing

  _btnHcCallBack(_event: PointerInput, row: string): void {
    this._changeStateAndAddItem(false);
    const stone = this._chosen[Number(row)];
    const next = stone && nextStone(StaticData.instance.attrStone.json, stone);
    const count = this._getAttrNumberById(stone?.ident ?? 0);
    if (!stone || !next) {
      return;
    }
    if (count < stone.compNum) {
      warn('dialog.attStone.text9', stone.compNum);
    } else {
      this._hcBox.open(stone, next, count);
    }
  }
}
