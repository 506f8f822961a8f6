import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  ease,
  instantiate,
  Layout,
  Node,
  type PrefabElement,
  ref,
  stopTweens,
  tween,
} from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { CommonRewardItem } from './CommonRewardItem';
import { playAsOne } from './playAsOne';
import { UIView } from './UIView';

/** Seconds until the first reward comes, and between two of them. */
const BANNER_TIME = 0.3;
const REWARD_GAP = 0.075;
/** Distance by which the banner slides up. */
const SLIDE = 50;
/** Largest number of rewards in a row; a larger number fills several rows of the same length. */
const MOST_IN_ROW = 9;
/** The room below the banner, and what the band has above and below the rewards. */
const MAX_HEIGHT = 364;
const MARGIN = 86;

/** Shows rewards one after another below a banner. A tap closes the window once all of them are there. */
export class CommonRewardUI extends UIView {
  _rewardItemPfb: PrefabElement | null = null;

  private _bg = ref(Node, 'bg');
  private _bgBar = ref(Node, 'bgBar');
  private _getTxtBg = ref(Node, 'getTxtBg');
  private _getTxt = ref(Node, 'getTxt');
  private _layoutNode = ref(Layout, 'layout');

  private _costDatas: readonly CostInfoData[] = [];
  private _canClose = false;

  override init(rewards: CostInfoData | readonly CostInfoData[]): void {
    this._costDatas = [rewards].flat();
  }

  override onLoad(): void {
    super.onLoad();
    this._bg.on('click', this._onClose, this);
    this._addRewards(this._costDatas);
    this._slideBannerIn();
  }

  /** Adds later gains to the rewards of the open window. */
  override onRaised(rewards: CostInfoData | readonly CostInfoData[]): void {
    for (const item of this._layoutNode.node.children) {
      stopTweens(item);
      item.scale = 1;
      item.opacity = 255;
    }
    this._addRewards([rewards].flat());
  }

  private _onClose(): void {
    if (this._canClose) {
      UIManager.instance.hide(ViewModule.COMMON_REWARD_UI);
    }
  }

  private _addRewards(rewards: readonly CostInfoData[]): void {
    const { node: row } = this._layoutNode;
    this._canClose = rewards.length === 0;
    if (!this._canClose) {
      playAsOne('43-Shine');
    }
    const items = rewards.map((reward) => {
      const item = this._rewardItemPfb ? instantiate(this._rewardItemPfb) : new Node();
      item.y = 0;
      row.addChild(item);
      item.getComponent(CommonRewardItem)?.loadData(reward);
      return item;
    });
    this._arrange();
    for (const [index, item] of items.entries()) {
      this._popIn(item, BANNER_TIME + REWARD_GAP * index, item === items.at(-1));
    }
  }

  /** The rows and the band behind them grow down from the banner. */
  private _arrange(): void {
    const { _layoutNode: layout, _bgBar: bar } = this;
    const { node } = layout;
    const { length } = node.children;
    const columns = Math.ceil(length / Math.max(1, Math.ceil(length / MOST_IN_ROW)));
    const { width = 0 } = node.children.at(0) ?? {};
    node.width = columns * (width + layout.spacingX) - layout.spacingX;
    layout.enabled = true;
    layout.updateLayout();
    // The layout is switched off, as items change their scale from here on but keep their places.
    layout.enabled = false;
    node.scale = Math.min(1, MAX_HEIGHT / node.height);
    const top = bar.y + bar.height / 2;
    bar.height = node.height * node.scale + MARGIN;
    bar.y = top - bar.height / 2;
  }

  private _slideBannerIn(): void {
    const { _bgBar: bar, _getTxt: text, _getTxtBg: plaque } = this;
    bar.scaleY = 0.05;
    bar.opacity = 50;
    tween(bar).to(0.3, { scaleY: 1, opacity: 255 }, ease.sineOut).start();

    text.opacity = 180;
    tween(text).to(0.1, { opacity: 255 }).start();
    tween(text).to(0.3, { y: text.y }, ease.sineOut).start();
    text.y -= SLIDE;

    plaque.opacity = 0;
    tween(plaque).delay(0.1).to(0.2, { y: plaque.y, opacity: 255 }, ease.sineOut).start();
    plaque.y -= SLIDE;
  }

  private _popIn(item: Node, delay: number, isLast: boolean): void {
    item.scale = 0.5;
    item.opacity = 0;
    tween(item)
      .delay(delay)
      .call(() => {
        item.opacity = 100;
      })
      .to(0.05, { scale: 1.1 })
      .to(0.1, { scale: 1, opacity: 255 })
      .call(() => {
        this._canClose ||= isLast;
      })
      .start();
  }
}
