/*
 * Shows the passes on pages, keeps one of them chosen, and opens the windows that an exploration
 * calls for. At the start it builds an item and a picture for each pass button, draws what the
 * cache holds and sends the enter request; `enterCity` then redraws and chooses a pass. State
 * lives in `AncientCity`, and events tell this view when to read it again. Windows of a running
 * exploration open only in the mode played by hand.
 */
import {
  AncientCity,
  AncientMode,
  AncientRewardType,
  AncientShopType,
} from '@/cache/ancient_city/AncientCity';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { loadFor } from '@/core/manager/loadFor';
import { UIManager } from '@/core/manager/UIManager';
import {
  addCopy,
  Button,
  instantiate,
  Node,
  PageView,
  prefabRef,
  ref,
  SpriteFrame,
  screen,
} from '@/engine';
import { LAST_FLOOR } from '@/rules/ancientCity';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { StaticData } from '@/static_data/StaticData';
import { inform } from '@/utils/inform';
import { AncientCityHead } from './AncientCityHead';
import { AncientCityPassItem } from './AncientCityPassItem';
import { describeRewards, describeRows } from './describeRewards';

const PICTURES = 'ui/scenes/ancient_pass/';

/** The ancient cities side by side: the player chooses one and goes in. */
export class AncientCityMain extends View {
  _passCityPfb = prefabRef();
  _headPfb = prefabRef();

  private _pageView = ref(PageView, 'page_view');
  private _leftArrow = ref(Node, 'left_arrow');
  private _rightArrow = ref(Node, 'right_arrow');

  /** The buttons of the passes in the order of their numbers, which begin with 1. */
  private readonly _passItems: Button[] = [];
  private _head: AncientCityHead | null = null;
  /** Whether the page of the first choice has been shown; the player turns all others. */
  private _isTurned = false;

  override onLoad(): void {
    super.onLoad();
    this._initUI();
    this._registEvent();
  }

  /**
   * The first drawing uses whatever the cache holds already; the enter event brings the next one.
   */
  override start(): void {
    super.start();
    this.updateData();
    this.onPageBackEvent();
    this.enterCityReq();
  }

  _initUI(): void {
    const { _pageView: view, node } = this;
    const { width, height } = screen.visibleSize;
    view.node.setSize(width, height);
    // Runs over a copy, because destroying a page inside the loop can change the list of the view.
    for (const page of [...view.pages]) {
      page.setSize(width, height);
      const passes = page.children.flatMap((child) => child.getComponent(Button) ?? []);
      for (const pass of passes) {
        this._addPass(pass);
      }
      // A page without passes would be an empty stop for the arrows.
      if (passes.length === 0) {
        page.destroy();
      }
    }
    this._head = addCopy(node, this._headPfb, AncientCityHead);
  }

  private _addPass(button: Button): void {
    // `push` returns the new length, so the first button gets 1. The number follows the order of
    // pages and children in the scene and also names the picture, so moving a button there gives
    // it another pass.
    const ident = this._passItems.push(button);
    const item = instantiate(this._passCityPfb);
    // Has to come before the item joins the scene, as its `onLoad` looks up name and rewards by
    // this number.
    item.getComponent(AncientCityPassItem)?.init(ident);
    button.node.addChild(item);
    button.node.on('click', () => this.onPassCityClick(ident), this);
    loadFor(this, PICTURES + ident, SpriteFrame, (leaf) => {
      button.normalPicture = leaf;
      // The chosen one takes no taps either, and must not be grey for it.
      button.disabledPicture = leaf;
    });
  }

  /**
   * The handlers for scenes, meetings and exploration rewards check the mode themselves, so the
   * same events may come in an automatic run without opening windows here.
   */
  _registEvent(): void {
    this.on(EventEnum.ON_ANCIENT_ENTER, this.enterCity);
    this.on(EventEnum.ON_ANCIENT_ENTER_SCENE, this.enterScene);
    this.on(EventEnum.ON_ANCIENT_REWARD, this.onReward);
    this.on(EventEnum.ON_ANCIENT_BUY_TIMES, this.onBuyTimes);
    this.on(EventEnum.ON_ANCIENT_MERCHANT_CHANGE, this.onMerchantChange);
    this.on(EventEnum.ON_ANCIENT_GOLD_MERCHANT_CHANGE_ALL, this.onMerchantChange);
    this.on(EventEnum.ON_ANCIENT_RESET, this.enterCityReq);
    this.on(EventEnum.ON_ANCIENT_MEET_MERCHANT, this.meetChant);
    this.on(EventEnum.ON_ANCIENT_MEET_GOLD_MERCHANT, this.meetChant);
    this.on(EventEnum.ON_ANCIENT_MEET_PLAYER, this.meetPlayer);
    this.on(EventEnum.ON_ANCIENT_FIRST_PASS_REWARD, this.firstPassReward);
    this.on(EventEnum.RELOGIN_SUCCESS, this._askAtGate);
    this.on(EventEnum.UPDATE_GAMETIME, this._onNewDay);
  }

  // The passes

  updateData(): void {
    for (const button of this._passItems) {
      const item = button.node.getComponentInChildren(AncientCityPassItem);
      // This makes the chosen button tappable again too, which is why `enterCity` and
      // `firstPassReward` choose once more right after `updateData`. A button without an item
      // stays closed.
      button.interactable = item?.canClick() ?? false;
      item?.updateData();
    }
    this._head?.updateData();
  }

  /**
   * Stores the choice in the cache, where `_choice` finds it again, and then passes over all
   * buttons so that the former choice is undone in the same go.
   */
  onPassCityClick(ident: number): void {
    AncientCity.instance.curCityId = ident;
    for (const [index, button] of this._passItems.entries()) {
      const item = button.node.getComponentInChildren(AncientCityPassItem);
      // Indexes begin with 0 and passes with 1: the button at index 2 is pass 3.
      const isChosen = index + 1 === ident;
      button.interactable = !isChosen && (item?.canClick() ?? false);
      item?.setExploreShow(isChosen);
    }
  }

  /**
   * Hides the arrow that would lead beyond the ends: of three pages, index 0 has no left arrow and
   * index 2 no right one.
   */
  onPageBackEvent(): void {
    const { pageIndex, pages } = this._pageView;
    this._leftArrow.active = pageIndex > 0;
    this._rightArrow.active = pageIndex < pages.length - 1;
  }

  onLeftArrowClick(): void {
    this._turn(-1);
  }

  onRightArrowClick(): void {
    this._turn(1);
  }

  private _turn(by: number): void {
    this._pageView.scrollToPage(this._pageView.pageIndex + by);
  }

  // The day

  enterCityReq(): void {
    AncientCity.instance.msg.enterReq();
  }

  /**
   * Runs on each enter event, so also after a reset or on a new day, and must leave the choice
   * standing if there is one.
   */
  enterCity(): void {
    this.updateData();
    const choice = this._choice;
    this.onPassCityClick(choice);
    // Later answers leave the player on the page to which he has turned.
    if (!this._isTurned) {
      this._isTurned = true;
      this._turnTo(choice);
    }
  }

  /** Turns to the page of a pass. */
  private _turnTo(ident: number): void {
    // The buttons are direct children of their pages, so the parent is the page. Its index is
    // looked up now because empty pages have been taken out.
    const page = this._passItems[ident - 1]?.node.parent;
    if (page) {
      this._pageView.scrollToPage(this._pageView.pages.indexOf(page), 0);
    }
  }

  /** The pass that was chosen last, else the first one that is not won, else the last. */
  private get _choice(): number {
    // A `curCityId` of 0 means no choice yet. With pass 1 won and passes 2 and 3 not, `last` is 3
    // and the smallest of 3, 2 and 3 gives pass 2. With all won only `last` remains, and without
    // any data the result is 1.
    const { curCityId, enterData } = AncientCity.instance;
    const cities = enterData?.citys ?? [];
    const ahead = cities.filter(({ layer }) => layer < LAST_FLOOR);
    const last = Math.max(1, ...cities.map(({ id }) => id));
    return curCityId || Math.min(last, ...ahead.map(({ id }) => id));
  }

  onBuyTimes(): void {
    this._head?.updateData();
  }

  onMerchantChange(): void {
    this._head?.updateData();
  }

  /**
   * The goods come from the static rows of the pass, not from the event, which carries just its
   * number.
   */
  firstPassReward(ident: number): void {
    this.updateData();
    this.onPassCityClick(this._choice);
    this._showGain(describeRows(StaticData.instance.ancientCity.getFirstPassReward(ident)));
  }

  /** Asks how to go on with a running exploration, since the request for the gate would end it. */
  private _askAtGate(): void {
    // With scene data present the exploration view goes on by itself: after a new login it sends a
    // move request.
    if (!AncientCity.instance.sceneData) {
      this.enterCityReq();
    }
  }

  /** Loads the new explorations of the day; an automatic run does so at its end. */
  private _onNewDay(): void {
    if (this._isByHand) {
      this._askAtGate();
    }
  }

  // An exploration that the player makes himself

  private get _isByHand(): boolean {
    return AncientCity.instance.mode === AncientMode.NORMAL;
  }

  enterScene(): void {
    const { ANCIENT_CITY_EXPLORE } = ViewModule;
    // The event comes for later floors as well; a view that is already open handles those itself.
    if (this._isByHand && !UIManager.instance.getView(ANCIENT_CITY_EXPLORE)) {
      UIManager.instance.open(ANCIENT_CITY_EXPLORE);
    }
  }

  meetChant(merchant: AncientShopType): void {
    if (this._isByHand) {
      const isGold = merchant === AncientShopType.GOLD;
      const { ANCIENT_CITY_GOLD_MERCHANT, ANCIENT_CITY_MERCHANT } = ViewModule;
      UIManager.instance.open(isGold ? ANCIENT_CITY_GOLD_MERCHANT : ANCIENT_CITY_MERCHANT);
    }
  }

  meetPlayer(): void {
    if (this._isByHand) {
      UIManager.instance.open(ViewModule.ANCIENT_CITY_MEET_PLAYER);
    }
  }

  onReward(): void {
    const { ESCAPE, FIND, FINAL } = AncientRewardType;
    const type = AncientCity.instance.rewards?.reward_type;
    // Rewards of type `CUR` are left out here, because they belong to an exploration still under
    // way and the exploration view takes note of them.
    if (this._isByHand && (type === ESCAPE || type === FIND || type === FINAL)) {
      this.showReward();
    }
  }

  /** Shows the rewards of the finished exploration. */
  showReward(): void {
    this._showGain(describeRewards(AncientCity.instance.rewards?.rewards ?? []));
  }

  private _showGain(goods: readonly CostInfoData[]): void {
    // An exploration can end with nothing, and then a short message replaces an empty reward
    // window.
    if (goods.length > 0) {
      UIManager.instance.open(ViewModule.COMMON_REWARD_UI, goods);
    } else {
      inform('ancientCity.escape.empty');
    }
  }
}
