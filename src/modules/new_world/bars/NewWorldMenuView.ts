/*
 * Puts the bars around the screens of the new world and decides which of them are visible. onLoad
 * adds the lower bars and wires their buttons, and start chooses the upper ones, which are chosen
 * again whenever the war changes its status. Two questions settle most of it: whether a war is
 * open, and whether the map is the screen below. The eye button hides everything at once and lets
 * _checkTopBars find the right upper bars on return. Other buttons first end an automatic fight
 * before they lead anywhere.
 */
import { Account } from '@/cache/account/Account';
import { View } from '@/core/common/View';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { TroopsStateEnum } from '@/core/enum/NewWorldEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { LoadingInfo } from '@/core/manager/helpers/LoadingInfo';
import { UIManager } from '@/core/manager/UIManager';
import { Button, instantiate, Label, Node, prefabRef, ref, Toggle } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite } from '@/theme';
import type { KitPath } from '@/theme/kit';
import { ArrivalClouds } from './ArrivalClouds';
import { HUD_ACTIONS } from './hudActions';
import { retreat } from './retreat';

/** Menu over the screens of the new world, with the state of the war and of the player's troop. */
export class NewWorldMenuView extends View {
  /** Pictures of the eye button: bars hidden, and bars shown. */
  _eyeIconAry: readonly KitPath[] = ['ui/kit/eyeShut', 'ui/kit/eyeOpen'];
  _rightBottomPrefab = prefabRef();
  _leftBottomPrefab = prefabRef();
  _mapBarPrefab = prefabRef();

  private _topBg = ref(Node, 'bg_top');
  private _yearBg = ref(Node, 'bg_year');
  private _underBg = ref(Node, 'bg_under');
  private _normalTopBar = ref(Node, 'leftTopBar');
  private _warTopBar = ref(Node, 'warLeftTopBar');
  private _nizhanNode = ref(Node, 'warLeftTopBar/nizhanNode');
  private _nizhanLb = ref(Label, 'warLeftTopBar/nizhanNode/lb');
  private _leftBar = ref(Node, 'leftBar');
  private _eyeTog = ref(Toggle, 'eyeTog');
  private _eyeIcon = ref(KitSprite, 'eyeTog/icon');
  private _settingBtn = ref(Node, 'btnSetting');
  private _cloudAni = ref(ArrivalClouds, 'cloudAni');
  private _reportBtn = ref(Node, 'report_btn');
  private _retreatBtn = ref(Node, 'retreat_btn');

  private _rightBottomBar!: Node;
  private _leftBottomBar!: Node;
  /**
   * Stays empty until the first war on the map needs the bar; after that the same node is only
   * switched on and off.
   */
  private _rightMapBar: Node | null = null;
  /** Whether the bar of activities belongs here, even if it is still loading. */
  private _hasActivities = false;

  override onLoad(): void {
    super.onLoad();
    // The flag is shared and outlives the menu, so it is set back to match the bars, which are
    // visible in a new menu.
    CommonConfig.IS_EYE = true;
    this._rightBottomBar = this._addBar(this._rightBottomPrefab);
    this._leftBottomBar = this._addBar(this._leftBottomPrefab);
    // Both calls look among nodes that already exist, so the bars have to be added before them.
    this._setWorldButtons();
    this._wireButtons();
  }

  override start(): void {
    super.start();
    this._checkTopBars();
    // Closing the clouds clears isFirstEnter, so the next menu opens without them.
    if (isOnMap() && Account.get().role.newWorld.isFirstEnter) {
      this._cloudAni.close();
    }
    this.on(EventEnum.NEW_WORLD_COUNTRY_WAR_STATUS, this._checkTopBars);
    this.on(EventEnum.NEW_WORLD_UPDATE_COUNTRY_SCORE_ICON, this._checkNizhan);
    this.on(EventEnum.NEW_WORLD_MOVE_STATUS, this._onCheckRetreatBtn);
  }

  private _addBar(prefab: ReturnType<typeof prefabRef>): Node {
    const bar = instantiate(prefab);
    this.node.addChild(bar);
    return bar;
  }

  // The lower edge

  private _setWorldButtons(): void {
    for (const [name, isShown] of Object.entries({
      worldBtn: !isOnMap(),
      mainCityBtn: isOnMap(),
    })) {
      const button = this._leftBottomBar.find(name);
      if (button) {
        button.active = isShown;
      }
    }
  }

  private _wireButtons(): void {
    for (const { node } of this.node.getComponentsInChildren(Button)) {
      const action = HUD_ACTIONS[node.name];
      if (action) {
        // The first tap during an automatic fight only ends it; the action needs a second tap.
        node.on('click', () => takeCommand() || action());
      }
    }
  }

  // The upper edge

  /** Shows the war's bar instead of the usual one on the map. */
  private _checkTopBars(): void {
    const { isWarOpening, isWarFighting } = Account.get().role.newWorld;
    // An open war away from the map still leaves the usual bar. The report button asks for more,
    // namely that the fighting has begun.
    const isAtWar = isWarOpening && isOnMap();
    this._warTopBar.active = isAtWar;
    // Hidden first, because the buff is looked up only during the fighting and would otherwise
    // outlast it.
    this._nizhanNode.active = false;
    if (isWarFighting) {
      this._checkNizhan();
    }
    this._showNormalBar(!isAtWar);
    this._showMapBar(isAtWar);
    this._reportBtn.active = isAtWar && isWarFighting;
    this._onCheckRetreatBtn();
  }

  private _showNormalBar(isShown: boolean): void {
    for (const bar of [this._normalTopBar, this._topBg, this._yearBg]) {
      bar.active = isShown;
    }
    this._showActivities(isShown);
  }

  private _showActivities(isShown: boolean): void {
    // Noted before anything is loaded, so that the callback below follows the latest wish and not
    // the one that started the loading.
    this._hasActivities = isShown;
    const bar = UIManager.instance.getView(ViewModule.RIGHT_TOP_BAR_VIEW);
    if (bar) {
      bar.node.active = isShown;
    } else if (isShown) {
      const info = new LoadingInfo(ViewModule.RIGHT_TOP_BAR_VIEW);
      info.loadCall = ({ node }) => {
        // If a war begins while the bar loads, it arrives hidden. If this menu is gone by then,
        // its wish no longer counts and the bar is shown.
        node.active = !this.isValid || this._hasActivities;
      };
      UIManager.instance.showByLoadingInfo(info);
    }
  }

  private _showMapBar(isShown: boolean): void {
    if (isShown) {
      this._rightMapBar ??= this._addBar(this._mapBarPrefab);
    }
    if (this._rightMapBar) {
      this._rightMapBar.active = isShown;
    }
  }

  /** Shows the buff of the player's country in this war. */
  private _checkNizhan(): void {
    const { ownBuff } = Account.get().role.newWorld;
    // A buff of 0 means no badge, and a buff unknown to the static data leaves the label empty.
    this._nizhanNode.active = ownBuff > 0;
    this._nizhanLb.text = StaticData.instance.redlandCityBuff.getBuffById(ownBuff)?.name ?? '';
  }

  /** Shows the retreat button while the troop is away from home. */
  private _onCheckRetreatBtn(): void {
    const { isWarOpening, isMarching, curCityId, myCityId } = Account.get().role.newWorld;
    // A troop on the march counts as away even while its present city is still its own.
    const isAway = isMarching || curCityId !== myCityId;
    this._retreatBtn.active = isWarOpening && isOnMap() && isAway;
  }

  // Buttons

  /** Hides all bars, or shows them again. */
  onEye(): void {
    const { isChecked } = this._eyeTog;
    CommonConfig.IS_EYE = isChecked;
    // Unchecked gives 0, the shut eye, and checked gives 1, the open one.
    this._eyeIcon.part = this._eyeIconAry[Number(isChecked)];
    const { _leftBottomBar, _rightBottomBar, _leftBar, _underBg, _settingBtn } = this;
    for (const bar of [_leftBottomBar, _rightBottomBar, _leftBar, _underBg, _settingBtn]) {
      bar.active = isChecked;
    }
    if (isChecked) {
      // Which upper bars belong here depends on the war, which may have changed while they were
      // hidden.
      this._checkTopBars();
    } else {
      this._warTopBar.active = false;
      this._showNormalBar(false);
      this._showMapBar(false);
    }
  }

  /** Opens the player's fights, as attacker or as defender of the present city. */
  onReport(): void {
    const { role } = Account.get();
    const holder = role.newWorld.getCityInfo(role.newWorld.curCityId)?.countryId;
    const { ATTACK, DEFENSE } = TroopsStateEnum;
    // Whoever stands in a city of his own country defends it; a city without known holder counts
    // as attacked.
    const state = holder === role.countryId ? DEFENSE : ATTACK;
    UIManager.instance.open(ViewModule.NEW_WORLD_FIGHT_HISTORY_VIEW, state);
  }

  onRetreat(): void {
    retreat();
  }

  onNizhan(): void {
    UIManager.instance.open(ViewModule.NEW_WORLD_NIZHAN_VIEW);
  }
}

const isOnMap = (): boolean => UIManager.instance.getView(ViewModule.NEW_WORLD_VIEW) !== null;

/** Ends an automatic fight of this war when the player is about to leave, and returns whether it has. */
function takeCommand(): boolean {
  const { newWorld } = Account.get().role;
  // Outside a war the automatic fight may stay switched on, and it then holds up no button.
  const isFighting = newWorld.isAutoFight && newWorld.isWarOpening;
  if (isFighting) {
    newWorld.cancelAutoMask();
  }
  return isFighting;
}
