/*
 * Runs the shop page where merit is the currency. The merit is read from the player's role
 * whenever it is needed, and an event redraws the balance and the price when it changes. Equipment
 * is bought one piece at a time after a question, while the other goods open a box in which the
 * player chooses how much merit to spend. The answers of the server report success or failure, and
 * a success ends in _thank.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { HyperTextData } from '@/core/common/HyperTextData';
import { pop } from '@/core/common/pop';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { ref, withCommas } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { INK, QUALITY_INK } from '@/theme';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { ArenaExchangeShopView, type ShopCategory } from './ArenaExchangeShopView';
import { ArenaShopCategoryView as Category } from './ArenaShopCategoryView';
import type { ArenaShopGoodsItemView } from './ArenaShopGoodsItemView';
import { ArmChangeConfirmView } from './ArmChangeConfirmView';
import { goodsForMerit } from './exchangeGoods';
import { contentOfArmyGoods, factsOfArmyGoods } from './goodsFacts';

const RED = INK.loss;

/** The shop of the army: what the player has done for his country buys equipment, resources, stamps and gifts. */
export class MeritShopView extends ArenaExchangeShopView {
  override readonly isGeneralShop = true;
  override readonly currency = Kind.EXPLOIT;

  private _amount = ref(ArmChangeConfirmView, 'exchange_box_ui');

  override onLoad(): void {
    super.onLoad();
    // Hidden until onExchange has filled it with the chosen goods.
    this._amount.node.active = false;
    this.on(EventEnum.ON_CITY_DEFENSE_CREDIT_UPDATE, this._onMerit);
    this.hear(Protocol.S_2_C_BUY_EQUIPMENT, this._onBought);
    // The two answers name the kind in different fields, resource_type and etched_type; the arrows
    // bring both into the form that _onExchanged takes.
    this.hear(Protocol.S_2_C_CITY_DEFENSE_BATTLE_EXCHANGE_RESOURCE_RES, (answer) =>
      this._onExchanged(answer.res, answer.resource_type),
    );
    this.hear(Protocol.S_2_C_CITY_DEFENSE_BATTLE_EXCHANGE_ETCHED_RES, (answer) =>
      this._onExchanged(answer.res, answer.etched_type),
    );
  }

  override start(): void {
    super.start();
    // The role already knows the merit, so the balance can be shown without a query.
    this._showBalance(Account.get().role.merit);
    this._balanceType.text = getText('cities.battle.text83');
    // This page keeps no count of exchanges, so the inherited label for it is hidden.
    this._exchangeTimes.node.active = false;
    this._insight.active = false;
  }

  protected override _categories(): ShopCategory[] {
    return StaticData.instance.cityFightExchange.getExchangeTypes().map(({ ident, label }) => {
      // The ident of a type doubles as the key for the goods. An ident that goodsForMerit does not
      // know gives an empty category.
      return { title: label, kind: ident, goods: goodsForMerit(ident, this._level) };
    });
  }

  protected override _describe(cell: ArenaShopGoodsItemView): void {
    this._showProperty(cell, factsOfArmyGoods(cell), contentOfArmyGoods(cell));
    this._showPrice(cell);
  }

  /** Shows the price; for a resource, the amount for all of the player's merit. */
  private _showPrice({
    armyResourceType,
    resourceCost,
    resourceNum,
  }: ArenaShopGoodsItemView): void {
    const isResource = armyResourceType === Category.RESOURCE_TYPE;
    this._priceTitle.text = getText(
      isResource ? 'cities.battle.text94' : 'athletics.exchange.text3',
    );
    // Rounding comes last, so merit that is no multiple of the price still counts: 25 merit at a
    // price of 10 for 3 gives 7.5, shown as 8. At 600 units for a point, 1000 merit shows 600,000.
    this._price.text = isResource
      ? Math.round((Account.get().role.merit / resourceCost) * resourceNum)
      : resourceCost;
  }

  override onExchange(): void {
    const { _cell: cell } = this;
    if (!cell) {
      return;
    }
    const { goods, armyResourceType, resourceCost, resource, resourceId } = cell;
    // Covers the price of one unit; a larger amount is checked in _exchange, once the player has
    // chosen it.
    if (Account.get().role.merit < resourceCost) {
      warn('etched.zhuzao.text26');
    } else if (armyResourceType === Category.ITEM_TYPE) {
      const name = StringUtil.rich(resource.name, RED);
      const question = StringUtil.format(
        getText('etched.zhuzao.text22'),
        withCommas(resourceCost),
        name,
      );
      MessageBox.Show(question, '', () => {
        // No refusal is passed along, because the answer itself carries the result in ret, which
        // _onBought reads.
        ask(
          Protocol.C_2_S_BUY_EQUIPMENT,
          { equipmentTypeId: resourceId },
          Protocol.S_2_C_BUY_EQUIPMENT,
        );
      });
    } else {
      // The box calls back with the merit to spend, not with a number of goods. The callback keeps
      // this cell, whatever is selected later.
      this._amount.init(goods, armyResourceType, (merit) => this._exchange(cell, merit));
      this._amount.node.active = true;
    }
  }

  private _exchange({ armyResourceType, goods }: ArenaShopGoodsItemView, credit_num: number): void {
    // The merit may have shrunk while the box was open: 1000 chosen with 990 left gives the
    // warning and sends nothing.
    if (credit_num > Account.get().role.merit) {
      warn('cities.battle.text87');
    } else if (armyResourceType === Category.ETCHED_TYPE) {
      // For a stamp the goods carry the quality as their id, so id goes into the field quality.
      ask(
        Protocol.C_2_S_CITY_DEFENSE_BATTLE_EXCHANGE_ETCHED,
        {
          etched_type: goods.kind,
          quality: goods.id,
          credit_num,
        },
        Protocol.S_2_C_CITY_DEFENSE_BATTLE_EXCHANGE_ETCHED_RES,
      );
    } else {
      // Resources and famous gifts share this request. A resource is told by its kind alone and
      // sends the ident 0; a gift sends its own id.
      ask(
        Protocol.C_2_S_CITY_DEFENSE_BATTLE_EXCHANGE_RESOURCE,
        {
          resource_type: goods.kind,
          ident: goods.id,
          credit_num,
        },
        Protocol.S_2_C_CITY_DEFENSE_BATTLE_EXCHANGE_RESOURCE_RES,
      );
    }
  }

  // Answers

  private _onMerit(merit: number): void {
    // The balance uses the merit from the event, but _showPrice reads the role, so the role must
    // hold the new merit before the event is sent.
    this._showBalance(merit);
    if (this._cell) {
      this._showPrice(this._cell);
    }
  }

  private _onExchanged(res: number, kind: Kind): void {
    if (res === ServerRetEnum.SUCCESS) {
      // The answer brings the kind only, so the toast names the type; a kind missing in the table
      // leaves the name empty.
      const name = StaticData.instance.types.getCostTypeById(kind)?.name ?? '';
      inform('cities.battle.text88', name);
      this._thank();
    } else {
      warn('etched.zhuzao.text28');
    }
  }

  /** The player's bag has taken the piece by itself. */
  private _onBought({ ret, equipmentTypeId }: Answers['S_2_C_BUY_EQUIPMENT']): void {
    const item = StaticData.instance.equipment.getItemById(equipmentTypeId);
    if (ret !== ServerRetEnum.SUCCESS) {
      warn('etched.zhuzao.text28');
    } else if (item) {
      const text = getText('cities.battle.text88', item.name);
      // The name is shown in the ink of the piece's quality, which is why this message goes
      // through showHyperText and not inform.
      const color = QUALITY_INK[item.qualityType];
      UIManager.instance.showHyperText([new HyperTextData(text, color)]);
      this._thank();
    }
  }

  private _thank(): void {
    if (this._cell) {
      pop(this._cell.node);
      this._speech.text = getText('arena.shop.thanks', this._cell.resource.name);
    }
  }
}
