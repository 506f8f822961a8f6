/*
 * Lets the player pick a number of tokens, shows what they would bring and sends the sale. init
 * finds the token before onLoad shows it and sets the limits. From then on two things can arrive
 * in either order: a change of the stock, which moves the upper limit, and the answer to the sale,
 * which closes the view. The number sent is kept apart so that both can be told from each other.
 */
import { Account } from '@/cache/account/Account';
import { AdjustNumBase } from '@/core/common/AdjustNumBase';
import { ask } from '@/core/common/ask';
import { qualityOf } from '@/core/common/goods';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { EditBox, Label, type PointerInput, RichText, ref, Sprite } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { priceOfTokens } from '@/rules/tokens';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfo } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import type { TokenRow } from '@/static_data/TokenData';
import { KitSprite, QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { congratulate } from '@/utils/congratulate';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';

const ONE = 1;

/** Sells tokens of one general. It stays until the server has paid. */
export class TokenSellView extends AdjustNumBase {
  override _editNum = ref(EditBox, 'panel/input');
  override _tip = ref(Label, 'panel/result');

  private _border = ref(KitSprite, 'panel/goods/border');
  private _avatar = ref(Sprite, 'panel/goods/avatar');
  private _name = ref(Label, 'panel/goods/info/name');
  private _count = ref(RichText, 'panel/goods/info/count');

  private _token: TokenRow | null = null;
  private _sold = 0;

  override init(ident: number): void {
    this._token = StaticData.instance.token.getItemById(ident);
  }

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.MATERIAL_UPDATE, this._follow);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_TOKEN_SELL, this._onSold);
    if (this._token) {
      this._showGoods(getCostInfo(REWARD_GOODS_TYPE.TOKEN, this._token.ident));
    }
    this._setUp(this._owned, null, (count) => this._promise(count));
    // The lower limit is set before onMin, which goes by it.
    this.min = ONE;
    this.onMin();
  }

  /** Changes the number by a step, which can be below 0. */
  onStep(_event: PointerInput, step: string): void {
    this.step = Number(step);
    this.onAdd();
  }

  override confirm(): void {
    // Without tokens there is nothing to sell, so a number below 1 sends no request.
    if (!this._token || this._value < ONE) {
      return;
    }
    // Kept because the number in the box can still change before the answer comes. Being above 0,
    // it also tells _follow that a sale was sent.
    this._sold = this._value;
    ask(
      Protocol.C_2_S_GENERAL_EXTRA_TOKEN_SELL,
      {
        ident: this._token.ident,
        num: this._value,
      },
      Protocol.S_2_C_GENERAL_EXTRA_TOKEN_SELL,
    );
  }

  private get _owned(): number {
    const { material } = Account.get().role;
    return material.getResourceCount(REWARD_GOODS_TYPE.TOKEN, this._token?.ident);
  }

  private _showGoods(goods: CostInfoData): void {
    const quality = qualityOf(goods) ?? 0;
    this._border.part = `ui/kit/cells/${quality}`;
    showAsyncImage(this._avatar, goods.icon);
    this._name.text = goods.name;
    this._name.node.color = QUALITY_INK[quality];
    this._count.text = getText('store.own', this._owned);
  }

  private _promise(count: number): string {
    const price = this._priceOf(count);
    return price ? getText('store.sell.gain', price.name, price.num) : '';
  }

  /**
   * Null when there is no token or no price for it; the promise is then an empty text.
   */
  private _priceOf(count: number): CostInfoData | null {
    const price = this._token && priceOfTokens(this._token, count);
    return price && getCostInfo(price.costType, price.value);
  }

  /** Tokens may come or go while the player thinks. */
  private _follow(): void {
    const owned = this._owned;
    this._count.text = getText('store.own', owned);
    this.max = owned;
    // Selling all 5 of 5 tokens can bring the stock to 0 before the answer is here. As 5 were
    // sent, the view stays open for _onSold; with nothing sent, the tokens went elsewhere and it
    // closes with a warning.
    if (owned === 0 && this._sold === 0) {
      warn('store.gone');
      this.disposeSelf();
    }
  }

  private _onSold({ ident }: Answers['S_2_C_GENERAL_EXTRA_TOKEN_SELL']): void {
    const price = this._priceOf(this._sold);
    // An answer about another token leaves the view open.
    if (price && ident === this._token?.ident) {
      congratulate(price.desc);
      this.disposeSelf();
    }
  }
}
