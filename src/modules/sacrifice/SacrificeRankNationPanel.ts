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

/** The nations in the order of their columns. */
const NATIONS = [COUNTRY_TYPE.SHU, COUNTRY_TYPE.WU, COUNTRY_TYPE.WEI];
/** Seconds from one column to the next. */
const APART = 0.15;
/** Pixels that a chest with its plate needs. */
const BOX_HEIGHT = 100;

/** What the nations have given in each period, and the chests that the player's own has reached. */
export class SacrificeRankNationPanel extends UIView {
  // Its dialog keeps the mouse from what lies below.
  override isStopEvent = false;

  _nationNodeArr = refs(NationBar);
  _boxNodeArr = refs(NationBox);

  private _valLb = ref(Label, 'leftBar/valLb');
  private _activityTimeLb = ref(Label, 'activityTimeLb');
  private _curIcon = ref(Node);
  private _closeIcon = ref(Node);

  private _curIndex = 0;
  private _nowIdx = 0;

  override onLoad(): void {
    super.onLoad();
    for (const box of this._boxNodeArr) {
      box.showState(false, false);
    }
    this.on(EventEnum.SACRIFICE_GET_REWARD_BOX, this._loadBoxInfo);
    this.on(EventEnum.SACRIFICE_HEAVEN_TIME_LIST, this._begin);
  }

  override onEnable(): void {
    super.onEnable();
    this._begin();
  }

  /** With the present period, or the last one. */
  private _begin(): void {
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

  getDataByIdx(idx: number): HeavenTime | undefined {
    const periods = [...this.sacrificeCache.timeDataMap.values()];
    return periods[Math.max(0, Math.min(periods.length - 1, idx))];
  }

  getCurIdxData(): SacrificeCountryRankData | undefined {
    const time = this.getDataByIdx(this._curIndex);
    return time && this.sacrificeCache.countryRankMap.get(time.activityIndex);
  }

  _onClickBtn(_touch: unknown, name: string): void {
    if (name === 'btnLeft' || name === 'btnRight') {
      this._changeIndex(name === 'btnRight');
      return;
    }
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

  /** The days on which gifts are taken: the last one of a period is not among them. */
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

  /** The chests stand as high as what they need, unless that is too near to the next one. */
  private _loadLeftBar(): void {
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
      bar.lead(most > 0 && totals[index] === most);
    }
  }

  /** Only the present period has chests to open. */
  private _loadBoxInfo(): void {
    if (this._nowIdx !== this._curIndex) {
      return;
    }
    const { nationItemDatas, hasGetBoxDonateMap } = this.sacrificeCache;
    for (const [index, box] of this._boxNodeArr.entries()) {
      const threshold = nationItemDatas[index]?.donate ?? Number.POSITIVE_INFINITY;
      const canOpen = this.sacrificeCache.canOpenBox(threshold);
      box.showState(canOpen, hasGetBoxDonateMap.has(threshold));
    }
  }

  private get _highest(): number {
    return this.sacrificeCache.nationItemDatas.at(-1)?.donate ?? 0;
  }
}
