/*
 * Runs the smelting tab: taps become requests, and the answers bring the state that is shown. The
 * fields hold what the server last said; no tap changes them, only answers do. Loading and
 * smelting replace the whole state through `_setPrivateValue`, while the answers to a purchase, an
 * option or a sale touch just their own fields and redraw what depends on them. Gold and stock are
 * checked here before a request goes out, but the result is the server's.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { countTo } from '@/core/common/countTo';
import { LiveView } from '@/core/common/LiveView';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { SMELTING_ENUM, SMELTING_GOODS_TYPE } from '@/core/enum/SmeltingEnum';
import { ASSISTANT_SET_STATE } from '@/core/enum/TypeEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import {
  Button,
  Label,
  Node,
  Picture,
  ProgressBar,
  ref,
  Toggle,
  WrapMode,
  withCommas,
} from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { experienceToRise, FIERCE_FIRE, priceOfStock, TOUCH_OF_GOLD } from '@/rules/smelting';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { outOf } from '@/utils/outOf';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { Furnace } from './Furnace';

/**
 * Both serve twice, as keys into the `item` of an answer and as the `type` of a sale.
 */
const { COPPER, GOLD } = SMELTING_GOODS_TYPE;
const { OPEN, CLOSE } = ASSISTANT_SET_STATE;

/** Products of copper, by the level of the furnace. */
const GOODS = [
  { lang: 'smelt.copper.0', icon: 'copper_0' },
  { lang: 'smelt.copper.1', icon: 'copper_1' },
  { lang: 'smelt.copper.2', icon: 'copper_2' },
  { lang: 'smelt.copper.3', icon: 'copper_3' },
  { lang: 'smelt.copper.4', icon: 'copper_4' },
] as const;
/** Levels between two of them. */
const LEVELS = 50;
/**
 * Divided by `LEVELS` this gives 4, the last index of `GOODS`. A higher cap of 250 or more needs
 * another entry there, or the lookup in `_showGoodsInfo` finds nothing and throws.
 */
const TOP_LEVEL = 200;

const COST = 0xffcc00;

/**
 * What the answers to loading and to smelting have in common, so that one method can take over
 * either.
 */
type State = Pick<Answers['S_2_C_DO_SMELT'], 'times' | 'exp' | 'level' | 'item'>;

/** The furnace: it makes goods of copper and gold, which are sold for silver. */
export class SmeltingView extends LiveView {
  /**
   * Goes out whenever `_ask` loads the state anew, as after a refused smelting.
   */
  protected readonly _question = Protocol.C_2_S_LOAD_SMELT_INFO;
  protected readonly _news = Protocol.S_2_C_LOAD_SMELT_INFO;
  protected readonly _refusal = 'workshop.changed';

  private _topNode = ref(Node, 'top');
  private _furnace = ref(Furnace, 'furnace');
  private _quality = ref(Label, 'top/quality');
  private _hasLine = ref(ProgressBar, 'top/line/has_line');
  private _lineText = ref(Label, 'top/line/text');
  private _times = ref(Label, 'top/smelting_times');
  private _addBtn = ref(Node, 'top/add');
  private _goldName = ref(Label, 'top/goods_1/name');
  private _goldPrice = ref(Label, 'top/goods_1/price');
  private _goldSale = ref(Button, 'top/goods_1/sale');
  private _copperIcon = ref(Picture, 'top/goods_2/icon');
  private _copperName = ref(Label, 'top/goods_2/name');
  private _copperPrice = ref(Label, 'top/goods_2/price');
  private _copperSale = ref(Button, 'top/goods_2/sale');
  private _critToggle = ref(Toggle, 'top/toggle1');
  private _goldToggle = ref(Toggle, 'top/toggle2');

  private _exp = 0;
  private _level = 0;
  /**
   * The options as the server has confirmed them. A toggle can differ from them while its request
   * is under way.
   */
  private _selectCritical = CLOSE;
  private _selectGold = CLOSE;
  private _smeltTimes = 0;
  private _copperNum = 0;
  private _goldNum = 0;
  /**
   * Gold for the next purchase of smelting times. The 50 holds only until the first state arrives;
   * later each purchase brings the new price.
   */
  private _buyPrice = 50;
  private _anim: SingleEffectNode | null = null;

  override onLoad(): void {
    super.onLoad();
    // Stays hidden until the first answer, so that nobody buys at the preset price.
    this._addBtn.active = false;
    this._initProtocol();
  }

  private _initProtocol(): void {
    this.hear(Protocol.S_2_C_LOAD_SMELT_INFO, this._onLoadSmeltInfoNetworkCallback);
    this.hear(Protocol.S_2_C_DO_SMELT, this._onDoSmeltNetworkCallback);
    this.hear(Protocol.S_2_C_SMELT_SELECT_GOLD, this._onSmeltSelectedGoldNetworkCallback);
    this.hear(Protocol.S_2_C_SMELT_SELECT_CRIT, this._onSmeltSelectedCritNetworkCallback);
    this.hear(Protocol.S_2_C_SELL_SMELT, this._onSmeltSaleNetworkCallback);
    this.hear(Protocol.S_2_C_SMELT_BUY_TIMES, this._onBuySmeltTimesNetworkCallback);
  }

  private _onLoadSmeltInfoNetworkCallback(info: Answers['S_2_C_LOAD_SMELT_INFO']): void {
    this._selectCritical = info.selCrit;
    this._selectGold = info.selGold;
    this._buyPrice = info.price;
    this._showToggleStatus();
    this._setPrivateValue(info);
  }

  /**
   * Takes the numbers over as totals, not as gains, and a kind missing from `item` counts as 0.
   * They must all be stored before the display methods run, since the estimate needs both stock
   * and level.
   */
  private _setPrivateValue({ times, exp, level, item }: State): void {
    this._smeltTimes = times;
    this._exp = exp;
    this._level = level;
    this._copperNum = item[COPPER] ?? 0;
    this._goldNum = item[GOLD] ?? 0;
    this._showGoodsInfo();
    this._showSmeltTimes();
    this._showAddBtn();
  }

  // Smelting

  _onSmeltClick(): void {
    // Only options that are switched on cost gold; with both off a smelting needs none.
    const cost =
      (this._selectCritical === OPEN ? FIERCE_FIRE : 0) +
      (this._selectGold === OPEN ? TOUCH_OF_GOLD : 0);
    // The gold for the options is checked before the times left. With no time left and too little
    // gold for the options, the player gets the warning and no offer to buy.
    if (cost > Account.get().role.gold) {
      warn('dialog.workshop.error1');
    } else if (this._smeltTimes > 0) {
      this._want(Protocol.C_2_S_DO_SMELT, {}, Protocol.S_2_C_DO_SMELT);
    } else {
      this._onAddSmeltTimesClick();
    }
  }

  /** Handles the answer; after a refusal it loads the state again, which must have changed. */
  private _onDoSmeltNetworkCallback(answer: Answers['S_2_C_DO_SMELT']): void {
    // Leaves before `item` is read, so a refused smelting changes neither stock nor times.
    if (answer.result !== SMELTING_ENUM.SUCCESS) {
      this._onRefused(true);
      this._ask();
      return;
    }
    void AudioMgr.instance.playSfx('7-Production');
    // The answer holds totals, so the gains must be worked out before `_setPrivateValue`
    // overwrites the old stock. From 10 copper and 2 gold to 13 and 3 the gains are 3 and 1, and
    // the effect for 3 is played.
    const copper = (answer.item[COPPER] ?? 0) - this._copperNum;
    const gold = (answer.item[GOLD] ?? 0) - this._goldNum;
    this._setPrivateValue(answer);
    this._furnace.blaze();
    this._playOutput(Math.max(copper, gold));
  }

  private _playOutput(count: number): void {
    // One node is made at the first output and loaded again for each later one, so they do not
    // pile up under `top`.
    if (!this._anim) {
      this._anim = new SingleEffectNode();
      this._anim.sample = 10;
      this._anim.setPosition(-220, 0);
      this._topNode.addChild(this._anim);
    }
    const path = `effect/ui/smelt_output_${count}`;
    this._anim.load(path, true, WrapMode.Normal, false);
  }

  // More of it

  _onAddSmeltTimesClick(): void {
    const price = this._buyPrice;
    if (price > Account.get().role.gold) {
      warn('dialog.workshop.error1');
      return;
    }
    const cost = StringUtil.rich(getText('continue.charge.text5', price), COST);
    const option = new MessageBoxOption(
      `${getText('dialog.smelting.text13')}${cost}\n${getText('notice.delcdtime2')}`,
    );
    option.cost = price;
    option.success = () => {
      ask(Protocol.C_2_S_SMELT_BUY_TIMES, {}, Protocol.S_2_C_SMELT_BUY_TIMES);
    };
    MessageBox.Show(option);
  }

  /**
   * `times` is the new total, and `price` is that of the next purchase. Stock and level are not
   * part of this answer and stay as they are.
   */
  private _onBuySmeltTimesNetworkCallback(answer: Answers['S_2_C_SMELT_BUY_TIMES']): void {
    this._smeltTimes = answer.times;
    this._buyPrice = answer.price;
    this._showSmeltTimes();
    this._showAddBtn();
  }

  // Options: each request switches one over

  onToggleChanged(toggle: Toggle): void {
    // The tap has already flipped the toggle, so a refusal sets it back to the stored option. It
    // can arrive after the view is gone, hence the look at `isValid`.
    const onRefusal = () => this.isValid && this._showToggleStatus();
    if (toggle === this._critToggle) {
      ask(Protocol.C_2_S_SMELT_SELECT_CRIT, {}, Protocol.S_2_C_SMELT_SELECT_CRIT, { onRefusal });
    } else {
      ask(Protocol.C_2_S_SMELT_SELECT_GOLD, {}, Protocol.S_2_C_SMELT_SELECT_GOLD, { onRefusal });
    }
  }

  /**
   * Stores the state that the answer names instead of flipping its own, so the same answer twice
   * does no harm.
   */
  private _onSmeltSelectedCritNetworkCallback({
    selCrit,
  }: Answers['S_2_C_SMELT_SELECT_CRIT']): void {
    this._selectCritical = selCrit;
    this._showToggleStatus();
  }

  private _onSmeltSelectedGoldNetworkCallback({
    selGold,
  }: Answers['S_2_C_SMELT_SELECT_GOLD']): void {
    this._selectGold = selGold;
    this._showToggleStatus();
  }

  /**
   * Must stay silent: a change that called `onToggleChanged` would send another request and switch
   * the option over again.
   */
  private _showToggleStatus(): void {
    this._critToggle.setSilently(this._selectCritical === OPEN);
    this._goldToggle.setSilently(this._selectGold === OPEN);
  }

  // Selling

  onSaleClick(_event: unknown, kind: string): void {
    // The button hands its kind over as text, so the comparison is made with text. Whatever is not
    // copper counts as gold.
    const type = kind === String(COPPER) ? COPPER : GOLD;
    if (this._countOf(type) <= 0) {
      return;
    }
    const key = type === COPPER ? 'dialog.smelting.text14' : 'dialog.smelting.text15';
    const price = withCommas(this._getGoodsPrice(type));
    MessageBox.Show(getText(key, price), '', () => {
      this._want(Protocol.C_2_S_SELL_SMELT, { type }, Protocol.S_2_C_SELL_SMELT);
    });
  }

  /**
   * `money` is what the server really paid and may differ from the estimate in the question. The
   * answer brings no stock, so the sold kind is set to 0 here.
   */
  private _onSmeltSaleNetworkCallback({ type, money }: Answers['S_2_C_SELL_SMELT']): void {
    const silver = withCommas(money);
    inform('dialog.smelting.text16', silver);
    if (type === COPPER) {
      this._copperNum = 0;
    } else {
      this._goldNum = 0;
    }
    this._showGoodsInfo();
  }

  private _countOf(type: SMELTING_GOODS_TYPE): number {
    return type === COPPER ? this._copperNum : this._goldNum;
  }

  /** Expected price of a whole stock; the server decides on the exact one. */
  private _getGoodsPrice(type: SMELTING_GOODS_TYPE): number {
    // `collectionInfo` may be absent; its two bonuses then count as 0.
    const { mainCity, collectionInfo } = Account.get().role;
    return priceOfStock(type, this._countOf(type), this._level, {
      mint: mainCity.getBuildLevelById(BuildEnum.MINT),
      mallCenter: mainCity.getBuildLevelById(BuildEnum.MALL_CENTER),
      skill: collectionInfo?.smeltMasterAdd ?? 0,
      prosperity: collectionInfo?.prosperity ?? 0,
    });
  }

  // Display

  private _showGoodsInfo(): void {
    const needed = experienceToRise(this._level);
    this._quality.text = getText('dialog.smelting.text10', this._level);
    // Where no experience is needed the bar stays empty, which also avoids a division by zero.
    this._hasLine.progress = needed > 0 ? this._exp / needed : 0;
    this._lineText.text = outOf(this._exp, needed);

    this._goldName.text = getText('dialog.smelting.text5', this._goldNum);
    this._showPrice(this._goldPrice, GOLD);
    this._goldSale.interactable = this._goldNum > 0;

    // Level 49 gives index 0, 50 gives 1 and 199 gives 3; 350 is first cut to 200 and gives 4.
    const { lang, icon } = GOODS[Math.floor(Math.min(this._level, TOP_LEVEL) / LEVELS)]!;
    this._copperIcon.path = `${VexaPath.UI}smelt/${icon}`;
    this._copperName.text = getText(lang, this._copperNum);
    this._showPrice(this._copperPrice, COPPER);
    this._copperSale.interactable = this._copperNum > 0;
  }

  /**
   * The label runs to the new price over a short time, and `write` makes the text for the numbers
   * it shows on the way.
   */
  private _showPrice(label: Label, type: SMELTING_GOODS_TYPE): void {
    const write = (price: number) => getText('dialog.smelting.text6', price);
    countTo(label, this._getGoodsPrice(type), write);
  }

  private _showSmeltTimes(): void {
    this._times.text = getText('dialog.smelting.text2', this._smeltTimes);
  }

  private _showAddBtn(): void {
    this._addBtn.active = true;
  }
}
