/*
 * Runs the weaving hall: it shows the stock, the quality of the work and the productions left, and
 * sends orders to produce and to sell. The server's load answer fills _goods, _productTotal,
 * _selCrit and the forced cost, and the display methods draw from these fields. A button sends a
 * request and changes none of them; the handlers registered in onLoad book the answer first and
 * redraw afterwards. Plain and forced productions differ in their cost and request but end in the
 * same _onProduct.
 */
import { Account } from '@/cache/account/Account';
import { countTo } from '@/core/common/countTo';
import { LiveView } from '@/core/common/LiveView';
import { onPage } from '@/core/common/onPage';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { writeText } from '@/core/common/writeText';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { WORKSHOP_SEL_TYPE } from '@/core/enum/TypeEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import {
  Button,
  Label,
  Node,
  ProgressBar,
  RichText,
  ref,
  type Toggle,
  ToggleGroup,
  WrapMode,
} from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { ProtocolWorkShopInfo } from '@/network/protocol/ProtocolWorkShop';
import { experienceToRise, priceOfFineWork, risen, YIELDS } from '@/rules/workshop';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { outOf } from '@/utils/outOf';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { Loom } from './Loom';

const { CRIT_NONE, CRIT_ONE, CRIT_THREE } = WORKSHOP_SEL_TYPE;
/** The row of the products for whatever has none of its own. */
const USUAL_PRODUCT = 3;
const LEFT = 0x00ff6c;
/** Position at which the number of new goods appears, below the loom. */
const OUTPUT = onPage(505, 540);

/**
 * The part that the answers to plain and forced productions share, so one handler serves both.
 */
type Made = Pick<Answers['S_2_C_PRODUCT'], 'item_counts' | 'price'>;

/** The weaving hall: what it makes, with how much care, and what all of it is sold for. */
export class WorkShopView extends LiveView {
  protected readonly _question = Protocol.C_2_S_LOAD_WORKSHOP;
  protected readonly _news = Protocol.S_2_C_LOAD_WORKSHOP;
  protected readonly _refusal = 'workshop.changed';

  private _left = ref(Node, 'left');
  private _loom = ref(Loom, 'left/loom');
  private _quality = ref(Label, 'left/line/quality');
  private _has = ref(Label, 'left/line/has');
  private _hasLine = ref(ProgressBar, 'left/line/has_line');
  private _layout = ref(Node, 'right/bg/layout');
  private _count = ref(Label, 'right/attr/count_row/count_value');
  private _price = ref(Label, 'right/attr/price_row/price_value');
  private _saleBtn = ref(Button, 'right/sale');
  private _checkToggle = ref(ToggleGroup, 'right/check_toggle');
  private _residue = ref(RichText, 'right/residue_degree');
  private _productionBtn = ref(Button, 'right/production');
  private _forced = ref(Node, 'right/forced');
  private _forcedCost = ref(Label, 'right/forced/value');

  private _forceProduceCost = 0;
  private _selCrit: WORKSHOP_SEL_TYPE = CRIT_NONE;
  /**
   * Here experience is the base value from the static product row, by which the need for the next
   * quality is reckoned. What has been gathered so far is current_exp.
   */
  private _goods = { ...new ProtocolWorkShopInfo(), experience: 0 };
  private _productTotal = 0;
  private _effect: SingleEffectNode | null = null;

  override onLoad(): void {
    super.onLoad();
    // The position in YIELDS picks the node, item0 for the first, so both have to keep the same
    // order.
    for (const [index, { pieces, chance }] of YIELDS.entries()) {
      writeText(this._layout, `item${index}/lb`, `${chance}%`);
      writeText(this._layout, `item${index}/value`, pieces);
    }
    // Both stay off until the load answer: _showLeft then frees production, and _showGoods frees
    // the sale if there is stock.
    this._productionBtn.interactable = false;
    this._saleBtn.interactable = false;
    this.hear(Protocol.S_2_C_LOAD_WORKSHOP, this._onLoad);
    this.hear(Protocol.S_2_C_WORKSHOP_SELECT_CRIT, ({ selCrit }) => {
      this._selCrit = selCrit;
      this._showCrit();
    });
    this.hear(Protocol.S_2_C_PRODUCT, this._onProduct);
    this.hear(Protocol.S_2_C_FORCE_PRODUCT, this._onForceProduct);
    this.hear(Protocol.S_2_C_SALE, this._onSale);
  }

  private _onLoad(info: Answers['S_2_C_LOAD_WORKSHOP']): void {
    this._forceProduceCost = info.forceProduceCost;
    this._selCrit = info.selCrit;
    this._productTotal = info.produceNums;
    const [goods] = info.items;
    // Only the first item is used. If the list is empty, _goods keeps its former values, and just
    // the ticks and the productions left are redrawn.
    if (goods) {
      const { productCfg } = StaticData.instance;
      const row = productCfg.getItemById(goods.item_type) ?? productCfg.getItemById(USUAL_PRODUCT);
      // With neither its own row nor the usual one the base is 0, which _showQuality has to cope
      // with.
      this._goods = { ...goods, experience: row?.baseExperience ?? 0 };
      this._showGoods();
      this._showQuality();
    }
    this._showCrit();
    this._showLeft();
  }

  /** Ticks what the server counts, as finer work costs gold. */
  private _showCrit(): void {
    // Set silently, since a tick that reached onCrit would send the server's own choice back to
    // it.
    const [one, three] = this._checkToggle.toggles;
    one?.setSilently(this._selCrit === CRIT_ONE);
    three?.setSilently(this._selCrit === CRIT_THREE);
  }

  // Producing

  /** Once nothing is left for today, more of it costs gold. */
  produce(): void {
    if (this._productTotal <= 0) {
      this._offerForced();
    } else if (Account.get().role.gold < priceOfFineWork(this._selCrit)) {
      warn('world.boss.battle.text65');
    } else {
      this._want(Protocol.C_2_S_PRODUCT, this._order, Protocol.S_2_C_PRODUCT);
    }
  }

  /**
   * Built anew at each use, so an order carries the choice the server last confirmed.
   */
  private get _order() {
    return { item_type: this._goods.item_type, critical: this._selCrit };
  }

  private _offerForced(): void {
    const question = getText('dialog.workshop.text2', this._forceProduceCost);
    const tip = ConsumeTipEnum.WORKSHOP_STORM_PRODUCT;
    MessageBox.Show(question, '', () => this._forceProduct(), null, '', '', tip);
  }

  private _forceProduct(): void {
    // Checked on agreement and not before the question, as the gold may have changed while the box
    // was open.
    if (this._forceProduceCost > Account.get().role.gold) {
      warn('dialog.workshop.error1');
      return;
    }
    this._want(Protocol.C_2_S_FORCE_PRODUCT, this._order, Protocol.S_2_C_FORCE_PRODUCT);
  }

  private _onForceProduct(made: Answers['S_2_C_FORCE_PRODUCT']): void {
    // Has to be stored before _onProduct, whose _showLeft writes the new cost on the screen.
    this._forceProduceCost = made.next_force_cost;
    this._onProduct(made);
  }

  private _onProduct({ item_counts, price }: Made): void {
    void AudioMgr.instance.playSfx('7-Production');
    const goods = this._goods;
    // Each piece made counts as one point of experience. They are added to current_exp first, and
    // risen returns the quality reached with the experience to keep, which becomes the new
    // current_exp.
    const { quality, experience } = risen(
      { quality: goods.quality, experience: goods.current_exp + item_counts },
      goods.experience,
    );
    const counts = goods.counts + item_counts;
    // The price is the server's latest and applies to the whole stock, older pieces included.
    this._goods = { ...goods, counts, price, quality, current_exp: experience };
    // A forced production starts at 0 and would otherwise bring the number to -1.
    this._productTotal = Math.max(0, this._productTotal - 1);
    this._loom.work();
    this._playOutput(item_counts);
    this._showGoods();
    this._showQuality();
    this._showLeft();
  }

  private _playOutput(count: number): void {
    // Created at the first production and used again for later ones, so effects do not pile up
    // under the left node.
    if (!this._effect) {
      this._effect = new SingleEffectNode();
      this._effect.sample = 10;
      this._effect.setPosition(OUTPUT.x, OUTPUT.y);
      this._left.addChild(this._effect);
    }
    // The number made picks the effect, so 3 pieces load workshop_output_3; each possible yield
    // needs an effect of its own.
    const path = `effect/ui/workshop_output_${count}`;
    this._effect.load(path, true, WrapMode.Normal, false);
  }

  // Quality of the work

  onCrit({ isChecked }: Toggle, choice: string): void {
    // Unticking sends CRIT_NONE. The choice arrives as text and is turned into a number. _selCrit
    // waits for the server's answer, so until then production goes on with the old choice.
    const type = isChecked ? Number(choice) : CRIT_NONE;
    Connection.get().send(Protocol.C_2_S_WORKSHOP_SELECT_CRIT, { type });
  }

  // Selling

  sell(): void {
    const { counts, item_type } = this._goods;
    if (counts > 0) {
      this._want(Protocol.C_2_S_SALE, { item_type }, Protocol.S_2_C_SALE);
    }
  }

  private _onSale({ ret }: Answers['S_2_C_SALE']): void {
    if (ret === ServerRetEnum.SUCCESS) {
      // The request names no amount: a sale clears the whole stock, and the count is set to 0 here
      // without a new load.
      this._goods.counts = 0;
      this._showGoods();
    } else {
      warn('workshop.unsold');
    }
  }

  // Display

  private _showGoods(): void {
    const { counts, price } = this._goods;
    countTo(this._count, counts);
    // The total for the stock, not the price of a piece: 12 pieces at 30 show 360.
    countTo(this._price, counts * price);
    this._saleBtn.interactable = counts > 0;
  }

  private _showQuality(): void {
    const { quality, current_exp, experience } = this._goods;
    // Falls back to 2 when the need comes out as 0, because the division below would give no
    // usable progress.
    const needed = experienceToRise(quality, experience) || 2;
    this._has.text = outOf(current_exp, needed);
    this._hasLine.progress = current_exp / needed;
    this._quality.text = `${getText('lk.zf1')}:${quality}`;
  }

  private _showLeft(): void {
    const left = StringUtil.rich(this._productTotal, LEFT);
    this._residue.text = `${getText('lk.sccs')}: ${left}`;
    this._productionBtn.interactable = true;
    // Shown under the same condition by which produce() offers the forced production, so the cost
    // is visible exactly when it applies.
    this._forced.active = this._productTotal <= 0;
    this._forcedCost.text = this._forceProduceCost;
  }
}
