/*
 * Lays out the offers of an exchange under a title for each level group and keeps track of the one
 * selected. init groups the rows, copies them into the scroll view and selects the first; later
 * choices arrive through onToggle, which announces them by an event. refresh lets the goods check
 * their rank limits once the player's rank is known.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import {
  addCopy,
  instantiate,
  Label,
  Node,
  prefabRef,
  ref,
  ScrollView,
  type Toggle,
  ToggleGroup,
} from '@/engine';
import { getText } from '@/utils/getText';
import { ExchangeGood, type ExchangeRow } from './ExchangeGood';

/** Offers by their lowest level. */
export type ExchangeGoods = Readonly<Record<string, readonly ExchangeRow[]>>;

/** Goods of an exchange, of which the player selects one. */
export class ExchangeList extends UIItem {
  _titlePfb = prefabRef();
  _goodPfb = prefabRef();

  private _scroll = ref(ScrollView, 'scroll');
  private _nothing = ref(Node, 'empty');

  private _selectGood: ExchangeGood | null = null;

  get selectGood(): ExchangeGood | null {
    return this._selectGood;
  }

  override init(goods?: ExchangeGoods): void {
    const groups = groupByLevel(goods ?? {});
    for (const [level, rows] of groups) {
      this._addTitle(level);
      for (const row of rows) {
        addCopy(this._scroll.content, this._goodPfb, ExchangeGood).init(row, level);
      }
    }
    const [first] = this._toggles;
    this._nothing.active = !first;
    if (first) {
      first.isChecked = true;
      // Called directly as well, so that a good is selected and announced from the start.
      this.onToggle(first);
    }
  }

  private _addTitle(level: number): void {
    const title = instantiate(this._titlePfb);
    const label = title.getComponentInChildren(Label);
    if (label) {
      const locked = level + getText('horse.zhuanji.text14') + getText('generalsoul.text12');
      label.text = level === 0 ? getText('athletics.exchange.text9') : locked;
    }
    this._scroll.content?.addChild(title);
  }

  private get _toggles(): Toggle[] {
    return this._scroll.content?.getComponent(ToggleGroup)?.toggles ?? [];
  }

  onToggle({ node }: Toggle): void {
    this._selectGood = node.getComponent(ExchangeGood);
    EventCenter.instance.emit(EventEnum.COMPETITION_ON_GOOD_SELECT);
  }

  refresh(): void {
    for (const { node } of this._toggles) {
      node.getComponent(ExchangeGood)?.refresh();
    }
  }
}

/**
 * Groups offers by level; those within the player's level come first, as group 0. Each row gets its
 * index on the server.
 */
function groupByLevel(goods: ExchangeGoods): Map<number, ExchangeRow[]> {
  const groups = new Map<number, ExchangeRow[]>();
  const { level } = Account.get().role;
  const keys = Object.keys(goods)
    .map(Number)
    .sort((one, other) => one - other);
  for (const key of keys) {
    // At player level 50 the keys 30 and 50 fall into group 0, while 60 keeps its own. As the keys
    // ascend, group 0 is the first in the map whenever it exists.
    const groupLevel = level < key ? key : 0;
    const group = groups.get(groupLevel) ?? [];
    groups.set(groupLevel, group);
    for (const [index, row] of (goods[key] ?? []).entries()) {
      // Keeps the real key even for rows in group 0, as ExchangeTab needs it together with the
      // index to ask for the exchange.
      row.levelKey = key;
      row.index = index;
      group.push(row);
    }
  }
  return groups;
}
