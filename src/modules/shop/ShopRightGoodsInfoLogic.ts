/*
 * Shows the picture, price and properties of the goods selected in the shop. ShopView calls
 * setData with the goods, or with null to empty the stand. setData stores the description first,
 * because iconUpdate and the row builders read it from the field, and then clears the old rows
 * before new ones are added. Which rows appear depends on the kind of goods and, for equipment, on
 * its type. All rows are clones of three templates and pass through _add.
 */
import { VexaPath } from '@/config/VexaPath';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { ITEM_EFFECT_TYPE, ITEM_TYPE } from '@/core/enum/ItemEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import {
  cloneNode,
  ease,
  Label,
  Node,
  Picture,
  ref,
  stopTweens,
  tween,
  withCommas,
} from '@/engine';
import { isStamp } from '@/rules/shop';
import { largePicture, picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { countOf, type GoodsDescription, inkFor, type ShopGoods, tagFor } from './ShopGoods';

const {
  EFFECT_PHYSICS_ATTACK,
  EFFECT_PHYSICS_DEF,
  EFFECT_PLAN_ATTACK,
  EFFECT_PLAN_DEF,
  EFFECT_STRATEGY_ATTACK,
  EFFECT_STRATEGY_DEF,
  EFFECT_SOLDIER_NUM,
} = ITEM_EFFECT_TYPE;
/**
 * Attack and defence of the same sort share a colour. Effects that are missing here are written in
 * white by _createMainAttr.
 */
const ATTRIBUTE_COLOURS: Partial<Record<number, number>> = {
  [EFFECT_PHYSICS_ATTACK]: 0xff3333,
  [EFFECT_PHYSICS_DEF]: 0xff3333,
  [EFFECT_PLAN_ATTACK]: 0x33ccff,
  [EFFECT_PLAN_DEF]: 0x33ccff,
  [EFFECT_STRATEGY_ATTACK]: 0xffff00,
  [EFFECT_STRATEGY_DEF]: 0xffff00,
  [EFFECT_SOLDIER_NUM]: 0x20e74c,
};
const CONTENTS = 0xffff99;
const DUELS = 0x00ff6c;
/** Height from which goods drop onto the stand. */
const DROP = 30;

/** The goods that the player has picked up, on a stand, and what there is to know of them. */
export class ShopRightGoodsInfoLogic extends UIView {
  private _icon = ref(Picture, 'bg/icon');
  private _nbSingleRowBody = ref(Node, 'desc');
  private _rowTemplate = ref(Node, 'rowTemplate');
  private _descTemplate = ref(Node, 'descTemplate');
  private _mainTemplate = ref(Node, 'template2');
  private _price = ref(Picture, 'price');
  private _money = ref(Picture, 'price/money');
  private _cost = ref(Label, 'price/value');
  private _hint = ref(Node, 'hint');

  private _itemConfig: GoodsDescription | null = null;

  /** None clears the stand. */
  setData(goods: ShopGoods | null): void {
    this._hint.active = !goods;
    this._price.node.active = goods !== null;
    // Must be set before iconUpdate and _describe, which would otherwise show the previous goods.
    this._itemConfig = goods?.ob_json ?? null;
    this.iconUpdate();
    // _add counts the children to place its stripes, so the old rows have to go first.
    this._nbSingleRowBody.destroyChildren();
    if (goods) {
      this._showPrice(goods);
      this._describe(goods);
    }
  }

  private _showPrice({ buy_type, buy_cost }: ShopGoods): void {
    this._price.path = tagFor(buy_type);
    this._money.path = `${VexaPath.IMAGES_UI}common/icon/res_${buy_type}`;
    this._cost.text = buy_cost;
    this._cost.node.color = inkFor(buy_type);
  }

  private _describe(goods: ShopGoods): void {
    const { ob_json, shop_item } = goods;
    const { resourceType: kind } = shop_item;
    // The name heads the list for every kind; the branches below add what is particular to it.
    this._createRow(getText('battleFlag.text1'), ob_json.name);
    if (kind === REWARD_GOODS_TYPE.EQUIPMENT) {
      this._describeEquipment(ob_json);
    } else if (kind === REWARD_GOODS_TYPE.RARE) {
      this._createRow(getText('cailiao1.textExt'), this._getConfigByAttr('effect'));
    } else if (isStamp(kind)) {
      this._createRow(getText('baoxiang.text2'), this._getConfigByAttr('level'));
    } else {
      // Goods of the remaining kinds have no properties to list, so their amount is given instead.
      const count = withCommas(countOf(goods));
      this._createRow(getText('cailiao1.text2'), count);
    }
  }

  /** Equipment has a large picture. */
  iconUpdate(): void {
    const { icon = '', type = 0, needLevel } = this._itemConfig ?? {};
    // Only some descriptions carry needLevel, and its absence alone rules out the large picture. A
    // cleared stand has neither, so it takes the ordinary path with an empty icon name.
    const isWearable = needLevel !== undefined && type <= ITEM_TYPE.ITEM_FLAG;
    this._icon.path = isWearable ? largePicture(icon) : picturePath(icon);
    const { node } = this._icon;
    // Without this, a drop still under way from the last selection would go on moving the same
    // node.
    stopTweens(node);
    node.y = DROP;
    node.opacity = 0;
    tween(node).to(0.18, { y: 0, opacity: 255 }, ease.sineIn).start();
  }

  private _describeEquipment({ type = 0, Content }: GoodsDescription): void {
    // The comparisons here rely on the numeric order of ITEM_TYPE: jewellery and all below it,
    // then the types up to armour, then the rest. A new type falls into a group by its number
    // alone.
    if (type <= ITEM_TYPE.ITEM_JEWELRY) {
      const level = getText('lvl.gift.text8', this._getConfigByAttr('needLevel'));
      this._createRow(getText('eq3'), level);
      this._createMainAttr();
      return;
    }
    const level = this._getConfigByAttr('level');
    // A missing level reads as 0 and gets no row.
    if (level > 0) {
      this._createRow(getText('baoxiang.text2'), level);
    }
    if (type <= ITEM_TYPE.ITEM_ARMOUR) {
      this._createMainAttr();
      this._createRow(getText('jq4'), getText('jq.limit'), DUELS);
    } else {
      // Only the first entry of Content is shown; without one the row stays empty.
      this._createMultiRow(Content?.[0]?.content ?? '', CONTENTS);
    }
  }

  private _getConfigByAttr(name: 'effect' | 'level' | 'needLevel'): number {
    // Fields that a description lacks count as 0, so callers can print or compare the result
    // directly.
    return this._itemConfig?.[name] ?? 0;
  }

  private _createMainAttr(): void {
    const { effectType = 0, effectValue = 0 } = this._itemConfig ?? {};
    const name = StaticData.instance.types.getEffectTypeName(effectType);
    const row = this._add(this._mainTemplate);
    const colour = ATTRIBUTE_COLOURS[effectType] ?? 0xffffff;
    writeText(row, 'title', getText('eq4'));
    // An effectValue of 50 is written as the effect's name followed by "+50".
    writeText(row, 'value', `${name}+${withCommas(effectValue)}`, colour);
  }

  private _createRow(title: string, value: string | number, color?: number): void {
    const row = this._add(this._rowTemplate);
    writeText(row, 'title', title);
    writeText(row, 'value', value, color);
  }

  private _createMultiRow(text: string, color?: number): void {
    writeText(this._add(this._descTemplate), 'desc', text, color);
  }

  /** Every second row is set off. */
  private _add(template: Node): Node {
    const row = cloneNode(template);
    const stripe = row.find('stripe');
    if (stripe) {
      // Counted before the row is added: the first row sees 0 children and has the stripe, the
      // second sees 1 and has none, the third has it again. Rows whose template lacks a stripe
      // still count.
      stripe.active = this._nbSingleRowBody.children.length % 2 === 0;
    }
    row.active = true;
    this._nbSingleRowBody.addChild(row);
    return row;
  }
}
