/*
 * Shows a general's army level and the next one with their bonuses, what the step costs in
 * treasures and how much of each the player holds, and starts the feast. `show` has to run before
 * `showStocks`, since it remembers the general and lays out the costs that `showStocks` then marks
 * by position. The same cost nodes are handed on when feasting, so the amounts checked against the
 * stocks are those on display. Stocks and the lord's level are read afresh from the account on
 * each call.
 */
import { Account } from '@/cache/account/Account';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  Component,
  instantiate,
  Label,
  Node,
  type Point,
  prefabRef,
  ref,
  refs,
  Sprite,
  withCommas,
} from '@/engine';
import { FEAST_TYPE_3_LVL } from '@/rules/feast';
import type { GeneralData } from '@/static_data/GeneralData';
import type { RewardRow } from '@/static_data/RewardRow';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { bounceNumber } from '../drill/bounceNumber';
import { feastWithTreasures } from './feastWithTreasures';
import { GeneralFeastCostItem } from './GeneralFeastCostItem';
import { serveDish } from './serveDish';
import { stockOf, treasuresFor } from './stocks';

const { ONE_KEY_REWARD_NEW } = ConsumeTipEnum;

/** A feast with treasures: one army level for four of them at once. */
export class SeniorFeast extends Component {
  _itemPrefab = prefabRef();
  /** Bonuses of the feasts so far: soldiers, leadership, strength and intellect. */
  _bonuses = refs(Label);
  /** Bonuses of the next level. */
  _nextBonuses = refs(Label);
  /**
   * Icons and stock labels run parallel to the list from `treasuresFor`, so there must be at least
   * as many of both as that list has entries.
   */
  _icons = refs(Sprite);
  _stocks = refs(Label);

  private _level = ref(Label, 'attrsNode0/lvlLb');
  private _nextTitle = ref(Label, 'attrsNode1/lb3');
  private _treasures = ref(Node, 'treasures');
  private _layoutIcons = ref(Node, 'layoutIcons');
  private _fullNode = ref(Node, 'fullNode');
  private _tips = ref(Node, 'tips');
  private _needLvLb = ref(Label, 'needLvLb');
  private _feastBtn = ref(Node, 'feastBtn');

  private _general: GeneralData | null = null;
  /**
   * Cost items taken off the list, kept for the next one. They have no parent while they lie here.
   */
  private readonly _nodePool: Node[] = [];

  /**
   * Pooled items hang below no node, so they would outlive the page if they were not destroyed one
   * by one.
   */
  override onDestroy(): void {
    for (const item of this._nodePool) {
      item.destroy();
    }
  }

  show(general: GeneralData): void {
    this._general = general;
    const { countrol_level: level } = general;
    // The top is reached when the table of army levels has no row for the next one.
    const isTop = !hasLevel(level + 1);
    const next = StaticData.instance.seniorArmiesLevel.itemsJson.get(level + 1);
    // The lord's own level holds a general back at exactly this one step. With the threshold at
    // 300, a general of 300 waits under a lord of 299 and goes on under one of 300.
    const isLocked = level === FEAST_TYPE_3_LVL && Account.get().role.level < FEAST_TYPE_3_LVL;
    this._level.text = level;
    this._nextTitle.text = getText(isTop ? 'general.feast.tip.1' : 'dialog.award.text4');
    write(this._bonuses, bonusesAt(level));
    // At the top there is no next row, so both columns show the same bonuses instead of zeros.
    write(this._nextBonuses, bonusesAt(isTop ? level : level + 1));
    this._fullNode.active = isTop;
    this._needLvLb.node.active = isLocked && !isTop;
    this._needLvLb.text = getText('general.cost.title.2', next?.levelLimit ?? 0);
    for (const node of [this._feastBtn, this._tips, this._layoutIcons, this._treasures]) {
      node.active = !isTop && !isLocked;
    }
    // At the top the old cost items stay in the list, which has just been hidden.
    if (next) {
      this._showCosts(next.Cost);
    }
  }

  showStocks(): void {
    const { general } = Account.get().role;
    if (!this._general || !general.costItemsData) {
      return;
    }
    // Looks one level ahead, because a feast is paid for by the level it leads to: at 300 the list
    // for 301 applies, which is already that of the great treasures.
    treasuresFor(this._general.countrol_level + 1).forEach(({ stock, icon }, index) => {
      const count = stockOf(stock);
      this._stocks[index].text = count;
      showAsyncImage(this._icons[index], icon);
      this._layoutIcons.children[index]?.getComponent(GeneralFeastCostItem)?.markStock(count);
    });
  }

  /** Lets everybody see that the general has gained a level. */
  celebrate(place: Point): void {
    for (const { node } of this._icons) {
      serveDish(node, place);
    }
    bounceNumber(this._level.node);
  }

  onFeast(): void {
    const { general: roster, tipSetting } = Account.get().role;
    // Looked up again by id, so a general who has left the roster since `show` ends the matter
    // here.
    const general = roster.getGeneralById(this._general?.id ?? 0);
    if (!general) {
      return;
    }
    // While the question has not been silenced, the view that asks it takes over and gets the cost
    // list along with the general.
    if (!tipSetting.getResult(ONE_KEY_REWARD_NEW)) {
      const { _layoutIcons: costs } = this;
      UIManager.instance.open(ViewModule.GENERAL_FEAST_TIPS, general, costs, ONE_KEY_REWARD_NEW);
    } else if (hasLevel(general.countrol_level + 1)) {
      feastWithTreasures(general, this._layoutIcons);
    } else {
      warn('wifeandson.arrive100');
    }
  }

  private _showCosts(costs: readonly RewardRow[]): void {
    // Walks a copy, since taking an item off its parent changes `children` during the loop.
    for (const item of [...this._layoutIcons.children]) {
      item.getComponent(GeneralFeastCostItem)?.clearData();
      item.removeFromParent();
      this._nodePool.push(item);
    }
    for (const cost of costs) {
      const item = this._nodePool.pop() ?? instantiate(this._itemPrefab);
      this._layoutIcons.addChild(item);
      item.getComponent(GeneralFeastCostItem)?.initItem(cost);
    }
  }
}

const hasLevel = (level: number): boolean =>
  StaticData.instance.armiesLevel.getArmCostByLevel(level) !== undefined;

/**
 * The order is fixed by the labels: soldiers from one table, then three effects from the other. A
 * missing row or effect counts as 0.
 */
function bonusesAt(level: number): number[] {
  const { armiesLevel, seniorArmiesLevel } = StaticData.instance;
  const effects = seniorArmiesLevel.itemsJson.get(level)?.Effect;
  const { LEADER, ATTACK, MENTAL } = EFFECT_TYPE;
  return [
    armiesLevel.getArmCostByLevel(level)?.troop ?? 0,
    ...[LEADER, ATTACK, MENTAL].map((type) => effects?.get(type) ?? 0),
  ];
}

/**
 * Needs a value for every label; a surplus of values would go unnoticed.
 */
function write(labels: readonly Label[], values: readonly number[]): void {
  labels.forEach((label, index) => {
    label.text = `+${withCommas(values[index])}`;
  });
}
