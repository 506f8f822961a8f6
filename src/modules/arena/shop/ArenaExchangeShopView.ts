import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { countTo } from '@/core/common/countTo';
import { fillInTurns } from '@/core/common/fillInTurns';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import {
  addCopy,
  Button,
  cloneNode,
  ease,
  Label,
  Node,
  Picture,
  prefabRef,
  RichText,
  ref,
  stopTweens,
  tween,
} from '@/engine';
import { getCostInfoNew } from '@/static_data/costInfo';
import { largePicture, withoutExtension } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { StaticDataUtil } from '@/utils/StaticDataUtil';
import { figureOf } from '../duel/figureOf';
import { ArenaShopCategoryView } from './ArenaShopCategoryView';
import { ArenaShopGoodsItemView } from './ArenaShopGoodsItemView';
import type { ExchangeGoods } from './exchangeGoods';
import type { Fact } from './goodsFacts';

/** Seconds until the first goods are taken up by themselves. */
const FIRST_CHOICE = 0.5;
/** Number of visible categories. */
const IN_VIEW = 2;
/** Height from which goods drop onto the stand. */
const DROP = 30;
/** People are taller than wide. */
const FIGURE_WIDTH = 157;

/** Goods with a title of their own. */
export interface ShopCategory {
  readonly title: string;
  readonly goods: readonly ExchangeGoods[];
  /** A kind of `ArenaShopCategoryView`, 0 for what arena points buy. */
  readonly kind: number;
}

/** The exchange shop: goods on the shelves of a stall, and what there is to know of those that were taken up. */
export abstract class ArenaExchangeShopView extends UIView {
  /** Whether this is the shop for arena points; the other one is for merit. */
  readonly isIntegralShop: boolean = false;
  readonly isGeneralShop: boolean = false;
  abstract readonly currency: REWARD_GOODS_TYPE;

  _categoryPrefab = prefabRef();

  protected _btnExchange = ref(Button, 'goods/exchange');
  protected _insight = ref(Node, 'property/avatar/insight');
  protected _exchangeTimes = ref(RichText, 'exchange_times');
  protected _balanceType = ref(Label, 'balance/type');
  protected _balance = ref(Label, 'balance/value');
  protected _priceTitle = ref(Label, 'condition/title');
  protected _price = ref(Label, 'condition/value');
  protected _speech = ref(Label, 'speech/label');
  private _shelves = ref(Node, 'goods/body/view/content');
  private _icon = ref(Picture, 'property/avatar/icon');
  private _list = ref(Node, 'property/list');
  private _row = ref(Node, 'property/row');
  private _content = ref(Node, 'property/content');

  /** The main city's, when the shop was entered. */
  protected _level = 0;
  protected _cell: ArenaShopGoodsItemView | null = null;

  override onLoad(): void {
    super.onLoad();
    this._level = Account.get().role.level;
  }

  override start(): void {
    super.start();
    fillInTurns(this, this._categories(), IN_VIEW, (category) => this._addCategory(category));
    this.scheduleOnce(() => {
      if (!this._cell) {
        this._cells[0]?.onGoodsItemClick();
      }
    }, FIRST_CHOICE);
  }

  protected abstract _categories(): ShopCategory[];

  /** Shows the details of the selected goods. */
  protected abstract _describe(cell: ArenaShopGoodsItemView): void;

  /** A tap on the button. */
  abstract onExchange(): void;

  /** Whether the player has them, and cannot get them again. */
  isTaken(_cell: ArenaShopGoodsItemView): boolean {
    return false;
  }

  protected get _cells(): ArenaShopGoodsItemView[] {
    return this._shelves.getComponentsInChildren(ArenaShopGoodsItemView);
  }

  private _addCategory({ title, goods, kind }: ShopCategory): void {
    const category = addCopy(this._shelves, this._categoryPrefab, ArenaShopCategoryView);
    category.armyResourceType = kind;
    category.init(goods, title, this);
  }

  onShopGoodsSelected(cell: ArenaShopGoodsItemView): void {
    for (const one of this._cells) {
      if (one.isSelected) {
        one.selected = false;
      }
    }
    cell.selected = true;
    this._cell = cell;
    this._describe(cell);
  }

  protected _showBalance(amount: number): void {
    countTo(this._balance, amount);
  }

  /** Lays the goods on the stand, with a row for each fact and, if there is one, a sentence. */
  protected _showProperty(
    cell: ArenaShopGoodsItemView,
    facts: readonly Fact[],
    content = '',
  ): void {
    this._putOnStand(cell);
    this._list.destroyChildren();
    for (const { title, value, color } of facts) {
      const row = this._addCopy(this._row);
      writeText(row, 'title', getText(title));
      writeText(row, 'value', value, color);
    }
    if (content) {
      writeText(this._addCopy(this._content), 'text', content);
    }
  }

  private _addCopy(template: Node): Node {
    const copy = cloneNode(template);
    copy.active = true;
    copy.setPosition(0, 0);
    this._list.addChild(copy);
    return copy;
  }

  private _putOnStand(cell: ArenaShopGoodsItemView): void {
    const { kind, id, num } = cell.goods;
    const { node } = this._icon;
    this._icon.path = largePictureOf(cell);
    node.width = cell.general ? FIGURE_WIDTH : node.height;
    StaticDataUtil.registTipsByCostInfo(getCostInfoNew(kind, id, num), node);
    stopTweens(node);
    node.y = DROP;
    tween(node).to(0.18, { y: 0 }, ease.backOut).start();
  }
}

/** Generals and what they wear have large pictures. */
function largePictureOf({ general, icon, goods: { kind, id } }: ArenaShopGoodsItemView): string {
  if (general) {
    return VexaPath.GENERAL_FIGURE + figureOf(general.ident);
  }
  const item =
    kind === REWARD_GOODS_TYPE.EQUIPMENT && StaticData.instance.equipment.getItemById(id);
  return item && item.type <= ITEM_TYPE.ITEM_FLAG
    ? largePicture(item.icon)
    : withoutExtension(icon);
}
