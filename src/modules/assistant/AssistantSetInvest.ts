/*
 * Lets the player choose an item and a kind of development from two drop-downs, and shows the
 * price of the kind. init restores both from the settings, and the choices then stay in _item and
 * _kind until _store writes them, so closing the panel discards them.
 */
import { Account } from '@/cache/account/Account';
import { DEV_STRENGTH } from '@/core/enum/TypeEnum';
import { Label, ref } from '@/engine';
import { canDevelop } from '@/rules/development';
import { StaticData } from '@/static_data/StaticData';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { AssistantListBtn } from './AssistantListBtn';
import { AssistantListData } from './AssistantListData';
import { AssistantSetBase } from './AssistantSetBase';

/** Settings for developments in the player's area, with their price. */
export class AssistantSetInvest extends AssistantSetBase {
  private _kinds = ref(AssistantListBtn, 'panel/nodeType/listBtn');
  private _items = ref(AssistantListBtn, 'panel/nodeItem/listBtn');
  private _goldName = ref(Label, 'panel/nodeGold/lbGoldName');
  private _goldNum = ref(Label, 'panel/nodeGold/lbGoldNum');

  private _kind = 0;
  private _item = 0;

  override init(...[data, name]: Parameters<AssistantSetBase['init']>): void {
    super.init(data, name);
    const { cityDevelopJson, types } = StaticData.instance;
    const items = Object.values(cityDevelopJson.json).map(entryOf);
    const kinds = Object.values(types.getCityDevelopTypes()).map(entryOf);
    // Settings hold positions in the lists, not idents. A value that hits no entry falls back to
    // 0: undefined becomes NaN, and items[NaN] is undefined.
    this._item = items[Number(data.s0)] ? Number(data.s0) : 0;
    this._kind = kinds[Number(data.s1)] ? Number(data.s1) : 0;
    this._items.initData(items[this._item], items, (index) => {
      this._item = index;
      return true;
    });
    // Unlike an item, a kind can be refused, in which case the drop-down keeps its old name.
    this._kinds.initData(kinds[this._kind], kinds, (index) => this._chooseKind(index));
    this._showPrice();
  }

  /** Gold is not for every lord. */
  private _chooseKind(kind: number): boolean {
    const { level, vipLevel } = Account.get().role;
    if (!canDevelop(kind, level, vipLevel)) {
      warn('assistant.invest.gold');
      return false;
    }
    // _showPrice reads _kind, so this comes first.
    this._kind = kind;
    this._showPrice();
    return true;
  }

  private _showPrice(): void {
    // The kind is a list position compared with DEV_STRENGTH, so the order of the kinds has to
    // agree with those values.
    const goods = this._kind === DEV_STRENGTH.GOLD ? 'world.dev.gold' : 'world.dev.silver';
    this._goldName.text = getText(goods);
    this._goldNum.text = Formula.devCost(this._kind);
  }

  protected override _store(): void {
    this._data.s0 = this._item;
    this._data.s1 = this._kind;
  }
}

/**
 * May stand below the class because init calls it only after the module has been evaluated.
 */
const entryOf = ({ name, ident }: { name: string; ident: number }) =>
  new AssistantListData(name, ident);
