import { UIItem } from '@/core/common/UIItem';
import { BtnTypeEnum, OperationTypeNum } from '@/core/enum/ActivityEnum';
import {
  Button,
  ease,
  instantiate,
  Label,
  Layout,
  Node,
  optionalRef,
  RichText,
  ref,
  tween,
} from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { type Offering, OfferState } from '@/theme';
import { getText } from '@/utils/getText';
import { RewardIcon, rewardIcon } from './RewardIcon';

const OPERATIONS: Record<OperationTypeNum, string> = {
  [OperationTypeNum.DRAW]: 'allactivity.getreward',
  [OperationTypeNum.GOT]: 'allactivity.isget',
  [OperationTypeNum.EXCHANGE]: 'allactivity.exchangegift',
  [OperationTypeNum.GET]: 'monthcard.text1',
};

/** More icons than these get smaller; in an exchange they share the row with its price. */
const IN_ROW = 4.6;
const IN_EXCHANGE = 3;
const TITLE = 0xffffdd;
const FADED = 0x9a8468;

/** Row of an activity with a condition or a price, the rewards, and a button to claim them. */
export class CommonActivityRewardItemView extends UIItem {
  private _offer = ref(OfferState, '.');
  private _lantern = ref(Node, 'got/lantern');
  private _title = optionalRef(Label, 'title');
  private _costs = optionalRef(Layout, 'goods/costs');
  private _limit = optionalRef(RichText, 'limit');
  private _rewards = ref(Layout, 'goods/rewards');
  private _btn = ref(Button, 'operation/btn');
  private _btnText = ref(Label, 'operation/btn/label');
  private _ing = ref(Node, 'operation/ing');
  private _got = ref(Node, 'operation/got');

  /** Unused icons, kept for rows with more rewards. */
  private readonly _nodeList: Node[] = [];
  private _callback: (() => void) | null = null;
  private _shown: BtnTypeEnum | null = BtnTypeEnum.ING;
  private _operation = OperationTypeNum.DRAW;

  override onDetach(): void {
    for (const icon of this._nodeList) {
      icon.destroy();
    }
  }

  setTitle(text: string): void {
    if (this._title) {
      this._title.text = text;
    }
  }

  setRewards(rewards: readonly CostInfoData[]): void {
    this._showGoods(this._rewards, rewards);
  }

  /** Shows the price of an exchange in place of a title. */
  setExchangeReward(costs: readonly CostInfoData[]): void {
    if (this._costs) {
      this._showGoods(this._costs, costs);
    }
  }

  setExchangeLimitNum(text: string): void {
    if (this._limit) {
      this._limit.text = text;
    }
  }

  // Button, or the sign that takes its place

  /** Enables or disables the button. */
  setBtn(canPress: boolean): void {
    this._btn.interactable = canPress;
    this._dress();
  }

  setBtnText(operation: OperationTypeNum, times = 0): void {
    this._btnText.text = getText(OPERATIONS[operation]) + (times > 0 ? `x${times}` : '');
    this._operation = operation;
    this._dress();
  }

  setBtnClickCallback(callback: () => void): void {
    this._callback = callback;
  }

  onOperate(): void {
    this._callback?.();
  }

  showBtn(type = BtnTypeEnum.BTN): void {
    this._shown = type;
    this._dress();
  }

  hideBtn(): void {
    this.showBtn(BtnTypeEnum.ING);
  }

  hideAllHtn(): void {
    this._shown = null;
    this._dress();
  }

  /** Plays the animation for rewards that the player has just claimed. */
  celebrate(): void {
    settle(this._lantern, 1.4, 0.2);
    settle(this._got, 1.6, 0.18);
    for (const [index, icon] of this._rewards.node.children.entries()) {
      settle(icon, 1.25, 0.2, index * 0.06);
    }
  }

  /** Shows the button, or a stamp in its place once the rewards are claimed. */
  private _dress(): void {
    const hasButton = this._shown === BtnTypeEnum.BTN;
    const canPress = hasButton && this._btn.interactable;
    const isGot =
      this._shown === BtnTypeEnum.GOT ||
      (hasButton && !canPress && this._operation === OperationTypeNum.GOT);
    this._btn.node.active = hasButton && !isGot;
    this._ing.active = this._shown === BtnTypeEnum.ING;
    this._got.active = isGot;
    this._offer.state = stateOf(isGot, canPress);
    if (this._title) {
      this._title.node.color = isGot ? FADED : TITLE;
    }
  }

  private _showGoods({ node: row }: Layout, goods: readonly CostInfoData[]): void {
    for (const icon of row.children.slice(goods.length)) {
      icon.removeFromParent();
      this._nodeList.push(icon);
    }
    while (row.children.length < goods.length) {
      row.addChild(this._nodeList.pop() ?? instantiate(rewardIcon));
    }
    for (const [index, one] of goods.entries()) {
      row.children[index].getComponent(RewardIcon)?.show(one);
    }
    row.scale = Math.min(1, (this._costs ? IN_EXCHANGE : IN_ROW) / goods.length);
  }
}

function stateOf(isGot: boolean, canPress: boolean): Offering {
  if (isGot) {
    return 'got';
  }
  return canPress ? 'ready' : 'waiting';
}

/** Shrinks a node from a larger scale to its normal size. */
function settle(node: Node, from: number, seconds: number, delay = 0): void {
  node.scale = from;
  tween(node).delay(delay).to(seconds, { scale: 1 }, ease.sineOut).start();
}
