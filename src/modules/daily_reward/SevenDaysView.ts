import { DAYS } from '@/cache/daily_reward/SevenTasks';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { cloneNode, Label, Node, ref } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import type { Offering } from '@/theme';
import { getText } from '@/utils/getText';
import { DayPlaque } from './DayPlaque';
import { GiftItem } from './GiftItem';

/** Gifts for seven days: the player looks at one of them, and takes it once its day has come. */
export abstract class SevenDaysView extends UIView {
  protected _timeLb = ref(Label, 'timeLb');
  protected _time = ref(Label, 'timeBar/time');
  private _plaques = DAYS.map((day) => ref(DayPlaque, `days/day_${day}`));
  private _itemsBar = ref(Node, 'itemsBar');
  private _item = ref(Node, 'itemsBar/item');
  private _getShow = ref(Node, 'getShow');
  private _waiting = ref(Label, 'waiting');
  private _btnGet = ref(Node, 'btnGet');
  private _words = ref(Label, 'itemInfoPanel/label');

  /** The day that is shown. */
  private _day = 0;
  /** The day that the player has turned to himself, until he takes its gift. */
  private _ownDay = 0;

  override start(): void {
    super.start();
    for (const [index, plaque] of this._plaques.entries()) {
      plaque.node.on('click', () => {
        this._ownDay = index + 1;
        this._choose(this._ownDay);
      });
    }
    this._refresh();
  }

  _onClickBtnGet(): void {
    this._ownDay = 0;
    this._request(this._day);
  }

  protected abstract _rewardsOf(day: number): readonly CostInfoData[];
  protected abstract _stateOf(day: number): Offering;
  protected abstract _request(day: number): void;
  /** Host's words about a day. */
  protected abstract _wordsOf(day: number): string;
  protected _showTime(): void {}

  /** Why the gift of a day cannot be taken now. */
  protected _whyNot(day: number): string {
    return getText('seven.days.waiting', day);
  }

  /** Shows all days anew, and the gift that can be taken, unless the player looks at another one. */
  protected readonly _refresh = (): void => {
    const states = DAYS.map((day) => this._stateOf(day));
    for (const [index, plaque] of this._plaques.entries()) {
      const [first] = this._rewardsOf(index + 1);
      plaque.show(first, states[index]);
    }
    const next = states.indexOf('ready') + 1 || states.lastIndexOf('got') + 2;
    this._showTime();
    this._choose(this._ownDay || Math.min(next, DAYS.length));
  };

  /** The gifts of a day have just been given. */
  protected _celebrate(day: number): void {
    const plaque = this._plaques[day - 1];
    if (plaque) {
      pop(plaque.node);
    }
  }

  private _choose(day: number): void {
    this._day = day;
    for (const [index, plaque] of this._plaques.entries()) {
      plaque.isChosen = index + 1 === day;
    }
    const state = this._stateOf(day);
    this._btnGet.active = state === 'ready';
    this._getShow.active = state === 'got';
    this._waiting.node.active = state === 'waiting';
    this._waiting.text = this._whyNot(day);
    this._words.text = this._wordsOf(day);
    this._showItems(this._rewardsOf(day));
  }

  private _showItems(rewards: readonly CostInfoData[]): void {
    this._item.active = false;
    for (const old of this._itemsBar.children.filter((node) => node !== this._item)) {
      old.destroy();
    }
    for (const reward of rewards) {
      const item = cloneNode(this._item);
      item.active = true;
      this._itemsBar.addChild(item);
      item.getComponent(GiftItem)?.show(reward);
    }
  }
}
