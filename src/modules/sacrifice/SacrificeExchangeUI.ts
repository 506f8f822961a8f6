/*
 * Lists the goods, shows the details of the chosen one and opens the purchase dialog for it. News
 * of the event or of a gift runs _refresh, which refills the cells and then the details, while a
 * finished exchange makes the matching cell pop. A tap on a cell changes only the chosen number
 * and the details. That number is all the view stores about the choice; the data is looked up in
 * the model at each use, so it stays right after the map is reloaded.
 */
import { Account } from '@/cache/account/Account';
import type { Payload } from '@/cache/EventCenter';
import type { Sacrifice } from '@/cache/Sacrifice';
import { countTo } from '@/core/common/countTo';
import { fillCell } from '@/core/common/fillCell';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, Label, Node, prefabRef, ref, Sprite } from '@/engine';
import type { SacrificeDonateData } from '@/static_data/SacrificeDonateData';
import { INK, KitSprite } from '@/theme';
import { getText } from '@/utils/getText';
import { outOf } from '@/utils/outOf';
import { warn } from '@/utils/warn';
import { SacrificeExchangeItem } from './SacrificeExchangeItem';

/** Shop of the altar, which takes the points earned by gifts. */
export class SacrificeExchangeUI extends UIView {
  _itemPrefab = prefabRef();

  private _goods = ref(Node, 'panel/goods/scroll/view/content');
  private _points = ref(Label, 'panel/points');
  private _speech = ref(Label, 'panel/speech/label');
  private _quality = ref(KitSprite, 'panel/property/iconBg');
  private _icon = ref(Sprite, 'panel/property/icon');
  private _name = ref(Label, 'panel/property/nameBar/value');
  private _num = ref(Label, 'panel/property/numBar/value');
  private _timesDesc = ref(Label, 'panel/property/timesDesc');
  private _price = ref(Label, 'panel/property/donateBar/value');
  private _condition = ref(Label, 'panel/property/conditionBar/value');

  /** Number of the chosen goods. */
  private _chosen = 1;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.SACRIFICE_HEAVEN_INFO, this._refresh);
    this.on(EventEnum.SACRIFICE_HEAVEN_DONATE, this._refresh);
    this.on(EventEnum.SACRIFICE_EXCHANGE_ITEM, this._onExchanged);
    // Fills the view at once from what the model already holds, without waiting for an event.
    this._refresh();
  }

  onClose(): void {
    this.disposeSelf();
  }

  onExchange(): void {
    const { _data: data } = this;
    // The map may have no goods under the chosen number, for example before the goods are loaded.
    if (!data) {
      return;
    }
    // Stock is checked before points, so sold-out goods are reported as such even to a player who
    // also lacks points.
    if (data.buyNum >= data.limitNum) {
      warn('sacrifice.shop.gone');
    } else if (this._model.sacrificeNum < data.donate) {
      warn('sacrifice.desc.text12');
    } else {
      UIManager.instance.open(ViewModule.SACRIFICE_ONE_KEY_EXCHANGE_VIEW, { data });
    }
  }

  private get _model(): Sacrifice {
    return Account.get().role.sacrifice;
  }

  private get _data(): SacrificeDonateData | undefined {
    return this._model.exchangeDataMap.get(this._chosen);
  }

  /** Reads the goods anew, since a new run of the event may have others. */
  private _refresh(): void {
    const entries = [...this._model.exchangeDataMap.values()];
    // Cells are matched to goods by position and reused. With eight cells and six goods the last
    // two are destroyed; with fewer cells than goods new ones are added.
    const items = entries.map((_, index) => this._itemAt(index));
    for (const left of this._goods.children.slice(entries.length)) {
      left.destroy();
    }
    for (const [index, item] of items.entries()) {
      // Each cell needs its data before _showChosen runs, which reads the shop number of the cells
      // it finds.
      item.loadData(entries[index], this._choose);
    }
    countTo(this._points, this._model.sacrificeNum);
    this._showChosen();
  }

  private _itemAt(index: number): SacrificeExchangeItem {
    // Works because the indexes come in rising order from 0: a node appended at the end then lands
    // exactly at this index.
    if (!this._goods.children[index]) {
      this._goods.addChild(instantiate(this._itemPrefab));
    }
    const node = this._goods.children[index];
    return node.getComponent(SacrificeExchangeItem) ?? node.addComponent(SacrificeExchangeItem);
  }

  /**
   * An arrow function, so that it keeps its owner when the cells call it as a plain callback.
   */
  private readonly _choose = ({ data }: SacrificeExchangeItem): void => {
    this._chosen = data.shopId;
    this._showChosen();
  };

  private _showChosen(): void {
    for (const item of this._goods.getComponentsInChildren(SacrificeExchangeItem)) {
      item.showSel(item.data.shopId === this._chosen);
    }
    // If the chosen goods are gone, no cell is marked and the details keep what they showed last.
    const { _data: data } = this;
    if (data) {
      const { name, num, color } = data.itemInfo;
      fillCell(this._quality, this._icon, this._num, data.itemInfo);
      this._name.text = name;
      this._name.node.color = color;
      // Set after fillCell, which gets the same label, so that the plain number is what remains.
      this._num.text = num;
      this._timesDesc.text = `${getText('sacrifice.desc.text11')} ${outOf(data.buyNum, data.limitNum)}`;
      this._price.text = data.donate;
      this._showCondition(data);
    }
  }

  /** Shows whether the player can buy the goods, or what he lacks. */
  private _showCondition({ donate, buyNum, limitNum }: SacrificeDonateData): void {
    // A price of 300 with 180 points leaves 120 missing; zero or less means that the points
    // suffice.
    const missing = donate - this._model.sacrificeNum;
    const isMet = buyNum < limitNum && missing <= 0;
    this._condition.node.color = isMet ? INK.gain : INK.loss;
    // The limit takes precedence over missing points, in the same order as in onExchange.
    if (buyNum >= limitNum) {
      this._condition.text = getText('sacrifice.shop.gone');
    } else {
      this._condition.text = isMet
        ? getText('sacrifice.shop.met')
        : getText('sacrifice.shop.missing', missing);
    }
  }

  private _onExchanged({ id }: Payload<EventEnum.SACRIFICE_EXCHANGE_ITEM>): void {
    const items = this._goods.getComponentsInChildren(SacrificeExchangeItem);
    // The goods may have been replaced since the purchase; without a matching cell there is
    // neither a pop nor thanks.
    const item = items.find(({ data }) => data.shopId === id);
    if (item) {
      pop(item.node);
      this._speech.text = getText('sacrifice.shop.thanks');
    }
  }
}
