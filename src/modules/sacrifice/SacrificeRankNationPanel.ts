/*
 * Draws one period of the event: its dates, the chests beside a column, and the totals of three
 * nations. `_curIndex` is the period in view and `_nowIdx` the present one; both are positions in
 * the insertion order of `timeDataMap`, not activity numbers. `_begin` sets both, `_changeIndex`
 * moves only the first, and both then go through `loadData`, which repaints everything. The
 * positions are turned into an `activityIndex` only when totals are looked up.
 */
import { Account } from '@/cache/account/Account';
import type { Sacrifice } from '@/cache/Sacrifice';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { COUNTRY_TYPE, TIME_TO_STR_TYPE } from '@/core/enum/TypeEnum';
import { Label, Node, ref, refs } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { HeavenTime } from '@/network/protocol/ProtocolSacrifice';
import { CLOSING_TIME } from '@/rules/sacrifice';
import type { SacrificeCountryRankData } from '@/static_data/SacrificeCountryRankData';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { COLUMN } from './column';
import { NationBar } from './NationBar';
import { NationBox } from './NationBox';
import { orSay } from './orSay';
import { spreadOut } from './spreadOut';

/** Nations in the order of their columns. */
const NATIONS = [COUNTRY_TYPE.SHU, COUNTRY_TYPE.WU, COUNTRY_TYPE.WEI];
/** Seconds between the starts of two columns. */
const APART = 0.15;
/** Height of a chest with its plate, in pixels. */
const BOX_HEIGHT = 100;

/** Gifts of the nations in each period, with the chests of the player's nation. */
export class SacrificeRankNationPanel extends UIView {
  // The dialog behind this page already keeps the mouse from the screens below.
  override isStopEvent = false;

  /**
   * Bars are paired with `NATIONS` by position, so their order in the scene has to be Shu, Wu,
   * Wei.
   */
  _nationNodeArr = refs(NationBar);
  _boxNodeArr = refs(NationBox);

  private _valLb = ref(Label, 'leftBar/valLb');
  private _activityTimeLb = ref(Label, 'activityTimeLb');
  private _curIcon = ref(Node);
  private _closeIcon = ref(Node);

  private _curIndex = 0;
  /**
   * It is -1 while the list lacks the present period. `_curIndex` never falls below 0, so the two
   * then differ and the page counts as closed.
   */
  private _nowIdx = 0;

  override onLoad(): void {
    super.onLoad();
    for (const box of this._boxNodeArr) {
      box.showState(false, false);
    }
    this.on(EventEnum.SACRIFICE_GET_REWARD_BOX, this._loadBoxInfo);
    this.on(EventEnum.SACRIFICE_HEAVEN_INFO, this._loadBoxInfo);
    // A new list can shift the positions, so both indices are worked out again.
    this.on(EventEnum.SACRIFICE_HEAVEN_TIME_LIST, this._begin);
  }

  override onEnable(): void {
    super.onEnable();
    this._begin();
  }

  /** Starts with the present period, or else the last one. */
  private _begin(): void {
    // With periods 7, 8 and 9 and 9 as the present one, both indices become 2. If the present one
    // is 10, `_nowIdx` is -1 and the page still opens at 2. An empty list gives 0.
    const periods = [...this.sacrificeCache.timeDataMap.keys()];
    this._nowIdx = periods.indexOf(this.sacrificeCache.curActivityIdx);
    this._curIndex = this._nowIdx < 0 ? Math.max(0, periods.length - 1) : this._nowIdx;
    this.loadData();
    for (const [index, bar] of this._nationNodeArr.entries()) {
      bar.begin(index * APART);
    }
  }

  get sacrificeCache(): Sacrifice {
    return Account.get().role.sacrifice;
  }

  /**
   * The index is clamped to the list. An empty list yields position 0, which holds nothing, hence
   * `undefined`.
   */
  getDataByIdx(idx: number): HeavenTime | undefined {
    const periods = [...this.sacrificeCache.timeDataMap.values()];
    return periods[Math.max(0, Math.min(periods.length - 1, idx))];
  }

  /**
   * The result is `undefined` without periods, and also while the totals of this period are not in
   * `countryRankMap`.
   */
  getCurIdxData(): SacrificeCountryRankData | undefined {
    const time = this.getDataByIdx(this._curIndex);
    return time && this.sacrificeCache.countryRankMap.get(time.activityIndex);
  }

  _onClickBtn(_touch: unknown, name: string): void {
    if (name === 'btnLeft' || name === 'btnRight') {
      this._changeIndex(name === 'btnRight');
      return;
    }
    // The last character of the name counts chests from 1, so a name ending in 2 picks entry 1.
    // Without such a digit the index is NaN, no entry is found and nothing is sent. The request
    // names the chest by its threshold.
    const box = this.sacrificeCache.nationItemDatas[Number(name.slice(-1)) - 1]?.donate;
    if (box !== undefined) {
      ask(
        Protocol.C_2_S_SACRIFICE_HEAVEN_REWARD_BOX,
        { box },
        Protocol.S_2_C_SACRIFICE_HEAVEN_COUNTRY_REWARD_BOX,
        orSay('sacrifice.box.refused'),
      );
    }
  }

  private _changeIndex(next: boolean): void {
    const last = this.sacrificeCache.timeDataMap.size - 1;
    this._curIndex = Math.max(0, Math.min(last, this._curIndex + (next ? 1 : -1)));
    this.loadData();
  }

  loadData(): void {
    this._showPeriod();
    this._loadLeftBar();
    this._loadMidUi();
    this._loadBoxInfo();
  }

  /** Shows the days on which gifts are taken; the last day of a period is not among them. */
  private _showPeriod(): void {
    const time = this.getDataByIdx(this._curIndex);
    const dayOf = (seconds: number) => DateTimeUtil.secToString(seconds, TIME_TO_STR_TYPE.TYPE2);
    this._activityTimeLb.text = time
      ? getText(
          'dialog.specialBattle.text16',
          dayOf(time.beginTime),
          dayOf(time.endTime - CLOSING_TIME),
        )
      : '';
  }

  /** Places the chests at the heights of their thresholds, with room between neighbours. */
  private _loadLeftBar(): void {
    // Thresholds have to ascend, because `spreadOut` and `_highest` rely on it. With 100, 200 and
    // 600 the heights are 58, 116 and 348; the middle chest then moves up to 158 to keep 100
    // pixels from the first.
    const thresholds = this._boxNodeArr.map(
      (_, index) => this.sacrificeCache.nationItemDatas[index]?.donate ?? 0,
    );
    const heights = thresholds.map(
      (threshold) => (COLUMN.height * threshold) / Math.max(1, this._highest),
    );
    const places = spreadOut(heights, BOX_HEIGHT, COLUMN.height);
    this._valLb.text = 0;
    for (const [index, box] of this._boxNodeArr.entries()) {
      box.showThreshold(thresholds[index]);
      box.node.y = places[index];
    }
    for (const bar of this._nationNodeArr) {
      // The bars get the heights before spreading, so their marks stay true to the thresholds even
      // where a chest has moved.
      bar.markHeights(heights);
    }
  }

  private _loadMidUi(): void {
    const isNow = this._nowIdx === this._curIndex;
    const rank = this.getCurIdxData();
    this._curIcon.active = isNow;
    this._closeIcon.active = !isNow;
    const totals = NATIONS.map((nation) => rank?.pointOf(nation) ?? 0);
    const most = Math.max(...totals);
    for (const [index, bar] of this._nationNodeArr.entries()) {
      bar.show(totals[index], this._highest, rank?.rankOf(NATIONS[index]) ?? []);
      // Nations with equal totals lead together, and none leads while all totals are 0.
      bar.lead(most > 0 && totals[index] === most);
    }
  }

  /** Shows the state of the chests, which can be opened only in the present period. */
  private _loadBoxInfo(): void {
    if (this._nowIdx !== this._curIndex) {
      return;
    }
    const { nationItemDatas, hasGetBoxDonateMap } = this.sacrificeCache;
    for (const [index, box] of this._boxNodeArr.entries()) {
      // A chest without data gets an infinite threshold, which no total can reach.
      const threshold = nationItemDatas[index]?.donate ?? Number.POSITIVE_INFINITY;
      const canOpen = this.sacrificeCache.canOpenBox(threshold);
      box.showState(canOpen, hasGetBoxDonateMap.has(threshold));
    }
  }

  private get _highest(): number {
    // Without data this is 0, which is why `_loadLeftBar` divides by at least 1.
    return this.sacrificeCache.nationItemDatas.at(-1)?.donate ?? 0;
  }
}
