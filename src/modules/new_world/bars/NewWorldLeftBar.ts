/*
 * Fills the rows of the left bar from the player's new world data and folds the list away. On
 * start it draws everything once and then redraws single groups of rows when their events arrive.
 * Waiting times run in three countdowns, each of which passes the seconds left to the method that
 * writes its row. The same bar serves the map, the area screen and the resource screen, and start
 * decides by the open views which buttons it offers and whether the list begins folded.
 */
import { Account } from '@/cache/account/Account';
import { CountDown } from '@/core/common/CountDown';
import { UIItem } from '@/core/common/UIItem';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref, refs, stopTweens, tween } from '@/engine';
import { goHome } from '@/modules/new_world/ways';
import { Protocol } from '@/network/protocol/Protocol';
import { OCCUPATIONS, PLUNDERS } from '@/rules/lands';
import { INK } from '@/theme';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';

/** Seconds before a war from which its countdown is red. */
const SOON = 600;
/** Position of the folded list, and the seconds of the fold. */
const FOLDED_X = -216;
const FOLD_TIME = 0.25;

/** Counters of the player's remaining actions and waiting times, and of the countries' cities. */
export class NewWorldLeftBar extends UIItem {
  /** Number of cities of each country, by its id. */
  _cities = refs(Label);

  private _areaBtn = ref(Node, 'board/row/areaBtn');
  private _resourceBtn = ref(Node, 'board/row/resourceBtn');
  private _list = ref(Node, 'list/slide');
  private _layout = ref(Node, 'list/slide/layout');
  private _btn = ref(Node, 'list/slide/btn');
  private _occupations = ref(Label, 'list/slide/layout/item0/lb1');
  private _cooldown = ref(Label, 'list/slide/layout/item1/lb1');
  private _plunders = ref(Label, 'list/slide/layout/item2/lb1');
  private _spies = ref(Label, 'list/slide/layout/item3/lb1');
  private _seeks = ref(Label, 'list/slide/layout/item4/lb1');
  private _warTitle = ref(Label, 'list/slide/layout/item5/lb0');
  private _warTime = ref(Label, 'list/slide/layout/item5/lb1');
  private _season = ref(Label, 'list/slide/layout/season/lb0');
  private _seasonTime = ref(Label, 'list/slide/layout/season/lb1');

  private _isFolded = false;
  /**
   * A countdown calls the first function with the seconds left and the second at its end. Where
   * run returns false, the callers write the zero themselves, so that no old time stays in the
   * row.
   */
  private readonly _restCountDown = new CountDown(
    this,
    (left) => this._showRest(left),
    () => this._showRest(0),
  );
  private readonly _warCountDown = new CountDown(
    this,
    (left) => this._showWarTime(left),
    () => this._showWarTime(0),
  );
  private readonly _seasonCountDown = new CountDown(
    this,
    (left) => this._showSeason(left),
    () => this._showSeason(0),
  );

  override start(): void {
    const { NEW_WORLD_VIEW, NEW_WORLD_AREA_VIEW, NEW_WORLD_RESOURCE_VIEW } = ViewModule;
    const isOpen = (view: ViewModule) => UIManager.instance.getView(view) !== null;
    const isOnMap = isOpen(NEW_WORLD_VIEW);
    // The map offers both ways, the other two screens only the way to each other: on the resource
    // screen the area button is left, and the reverse.
    this._areaBtn.active = isOnMap || isOpen(NEW_WORLD_RESOURCE_VIEW);
    this._resourceBtn.active = isOnMap || isOpen(NEW_WORLD_AREA_VIEW);
    if (!isOnMap) {
      // Other screens have tappable places below the list, so it is folded there.
      this._fold(0);
    }
    this._showLands();
    this._showSpies();
    this._showTimes();
    this._showCities();
    this.on(EventEnum.NEW_WORLD_RES_LAND_OCCUPY_UPDATE, this._showLands);
    this.on(EventEnum.NEW_WORLD_RES_LAND_PLUNDER_UPDATE, this._showLands);
    this.on(EventEnum.NEW_WORLD_SPY_SEEK_TIME, this._showSpies);
    this.on(EventEnum.NEW_WORLD_COUNTRY_WAR_TIME, this._showTimes);
    this.on(EventEnum.NEW_WORLD_COUNTRY_WAR_STATUS, this._showTimes);
    this.on(EventEnum.NEW_WORLD_ALL_CITY_UPDATE, this._showCities);
    // Several attacks can succeed within a frame, and a recount goes through all cities, so it is
    // put off and done once for them.
    this.on(EventEnum.NEW_WORLD_ATTACK_SUC, () => this.soon(this._showCities));
    this.watch(Protocol.C_2_S_NEWWORLD_GET_PLAYER_SPY_INFO);
    this.watch(Protocol.C_2_S_NEWWORLD_REQUEST_PERSONAL_RESOURCE_INFO);
  }

  // Buttons

  onResource(): void {
    if (!UIManager.instance.getView(ViewModule.NEW_WORLD_RESOURCE_VIEW)) {
      UIManager.instance.show(ViewModule.NEW_WORLD_RESOURCE_VIEW, ViewShowType.REPLACE_ALL);
    }
  }

  onArea(): void {
    goHome();
  }

  onSeason(): void {
    UIManager.instance.open(ViewModule.NEW_WORLD_REWARD_POP_VIEW);
  }

  onFold(): void {
    this._fold(FOLD_TIME);
  }

  private _fold(seconds: number): void {
    // The state turns before the slide starts, so a second tap during the slide already aims at
    // the opposite end.
    this._isFolded = !this._isFolded;
    // The panel has to be visible before it slides in; when it slides out, it goes inactive only
    // at the end.
    this._layout.active = true;
    this._btn.scaleX = -this._btn.scaleX;
    // Without this a quick second tap would leave two tweens pulling the list to different places.
    stopTweens(this._list);
    tween(this._list)
      .to(seconds, { x: this._isFolded ? FOLDED_X : 0 })
      .call(() => {
        this._layout.active = !this._isFolded;
      })
      .start();
  }

  // Counters

  private _showLands(): void {
    // Before the server has told of any land personalRes is empty: the occupations then read 0 of
    // the limit, and the plunders stay blank.
    const { personalRes, resAttackTime } = Account.get().role.newWorld;
    this._occupations.text = `${personalRes?.occupy_num ?? 0}/${OCCUPATIONS}`;
    this._plunders.text = personalRes ? `${personalRes.plunder_num}/${PLUNDERS}` : '';
    if (!this._restCountDown.run(resAttackTime)) {
      this._showRest(0);
    }
  }

  /** Shows the time until the player can drive another lord off his land. */
  private _showRest(left: number): void {
    this._cooldown.text = DateTimeUtil.downTime(left);
  }

  private _showSpies(): void {
    const { leftSpyNum, leftSeekNum } = Account.get().role.newWorld.spy.data;
    this._spies.text = `${leftSpyNum}/${CommonConfig.BASE_SPY_NUM}`;
    this._seeks.text = `${leftSeekNum}/${CommonConfig.BASE_SEEK_NUM}`;
  }

  private _showCities(): void {
    // One count for each label, at country id minus one: cities of the countries 1, 1 and 3 give
    // 2, 0, 1. Starting from zeros keeps a country without cities at 0.
    const counts = this._cities.map(() => 0);
    for (const { countryId } of Account.get().role.newWorld.cityMap.values()) {
      counts[countryId - 1]++;
    }
    this._cities.forEach((label, index) => {
      label.text = counts[index];
    });
  }

  // Times

  /** Shows the time until the next war, or until the end of the running one. */
  private _showTimes(): void {
    const { newWorld } = Account.get().role;
    const { isWarFighting, seasonEndTime, seasonName } = newWorld;
    const start = newWorld.battleRealStartTime();
    this._warTitle.text = getText(isWarFighting ? 'newworld.tip.18' : 'newworld.tip.17');
    // While a war is fought the target is its end, which is its start plus the length of the
    // battle; otherwise it is the start itself.
    if (!this._warCountDown.run(isWarFighting ? start + CommonConfig.BATTLE_ACTION_TIME : start)) {
      this._showWarTime(0);
    }
    this._season.text = seasonName;
    if (!this._seasonCountDown.run(seasonEndTime)) {
      this._showSeason(0);
    }
  }

  private _showWarTime(left: number): void {
    // Red at 600 seconds but not yet at 601, and no longer at 0. A running war is left out, since
    // its countdown tells the end.
    const isSoon = left > 0 && left <= SOON && !Account.get().role.newWorld.isWarFighting;
    this._warTime.node.color = isSoon ? INK.loss : INK.gain;
    this._warTime.text = timeText(left);
  }

  private _showSeason(left: number): void {
    // Whole days only: one and a half days show as 1, and below one day the 0 leads to the clock
    // time instead.
    const days = Math.floor(left / CommonConfig.DAY);
    this._seasonTime.text = days ? getText('newWorld.season.days', days) : timeText(left);
  }
}

/** Text of a countdown; empty once it has run out. */
const timeText = (left: number): string =>
  left > 0 ? DateTimeUtil.downTime(left) : getText('newworld.tip.19');
