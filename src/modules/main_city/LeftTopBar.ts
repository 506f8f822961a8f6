/*
 * Keeps the player's figures in the upper bar current. At start each part is filled once, and then
 * events are tied to the same handlers, which read Account or GameData anew and take nothing from
 * the event. Goods are the exception to immediate display: while a battle is awaited, _isHeld is
 * set and update asks again each frame until they may be shown. The buttons open screens or switch
 * between the two worlds.
 */
import { Account } from '@/cache/account/Account';
import { GameData } from '@/cache/account/GameData';
import { countGoods } from '@/core/common/countGoods';
import { countTo } from '@/core/common/countTo';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, optionalRef, type PointerInput, ref, Sprite } from '@/engine';
import { NewTaskTips } from '@/modules/new_task/NewTaskTips';
import { NEW_WORLD_LEVEL } from '@/rules/newWorld';
import { showAsyncImage } from '@/utils/asyncPictures';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { expShare } from './expShare';

const { FOOD, MILITARY, COIN, GOLD } = REWARD_GOODS_TYPE;

/** A name has what the bar leaves beside all else, up to twelve large signs. */
const BESIDE_NAME = 1084;
const LONGEST_NAME = 264;
/**
 * Indexed by the season of GameData, which counts from 0.
 */
const SEASON_SIGNS = ['春', '夏', '秋', '冬'];

/** Whether a button leads into the other world. */
export const isWayOpen = (): boolean => Account.get().role.level >= NEW_WORLD_LEVEL;

/** Player's portrait, level and goods along the upper edge of the screen. */
export class LeftTopBar extends UIItem {
  private _expBar = ref(Sprite, 'player_icon_node/player_mask/exp_bar');
  private _roleIcon = ref(Sprite, 'player_icon_node/player_icon/icon');
  private _roleRedPoint = ref(Node, 'player_icon_node/red_point');
  private _levelLabel = ref(Label, 'player_icon_node/level_btn/level');
  private _nameLabel = ref(Label, 'title/name');
  private _vipLevelLabel = ref(Label, 'title/vip_btn/vip_level');
  private _powerLb = ref(Label, 'power_btn/power');
  private _food = ref(Label, 'resources/food/num');
  private _geste = ref(Label, 'resources/geste/num');
  private _money = ref(Label, 'resources/money/num');
  private _gold = ref(Label, 'resources/gold/num');
  private _militaryCount = ref(Label, 'resources/military/num');
  private _yearLabel = ref(Label, 'calendar/year');
  private _seasonIcon = ref(Label, 'calendar/season_btn/season');
  private _mailRedPoint = ref(Node, 'mail_btn/red_point');
  private _newWorldNode = ref(Node, 'new_btn');
  private _oldWorldNode = ref(Node, 'old_btn');
  /**
   * The bar may lack this button, so every use checks for it first.
   */
  private _taskTips = optionalRef(NewTaskTips, 'task_btn');

  /** Whether new numbers wait until the player has seen the reward. */
  private _isHeld = false;

  override start(): void {
    // Sets the name's width limit at once, without waiting for a first change of size.
    this.onResize();
    const { accName } = Account.get().role;
    this._nameLabel.text = accName;
    this._onMasterAvatarChange();
    this._onUpdateMaster();
    // Called directly and not through _onResUpdate, so that the bar starts with numbers even while
    // a battle is awaited.
    this._showGoods();
    this._onGeneralPowerUpgrade();
    this._accountInfoUpdate();
    this._onUpdateGameTime();
    this._newMailRedPointUpdate();
    this._checkShowBtnNewWorld();
    this._onChapterTaskLoadInfo();
    // Level, experience, red point and order limit all come from `master`, so these three events
    // share one handler.
    this.on(EventEnum.UPDATE_MASTER_ALL_INFO, this._onUpdateMaster);
    this.on(EventEnum.UPDATE_MASTER_LEVEL, this._onUpdateMaster);
    this.on(EventEnum.UPDATE_MASTER_EXP, this._onUpdateMaster);
    this.on(EventEnum.UPDATE_MASTER_AVATAR_SUCCESS, this._onMasterAvatarChange);
    this.on(EventEnum.NEW_TASK_UPDATE, this._onChapterTaskLoadInfo);
    this.on(EventEnum.UPDATE_TARGET_TASK, this._onChapterTaskLoadInfo);
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._onResUpdate);
    this.on(EventEnum.GENERAL_POWER_UPGRADE, this._onGeneralPowerUpgrade);
    this.on(EventEnum.ACCOUNT_INFO_UPDATE, this._accountInfoUpdate);
    this.on(EventEnum.UPDATE_GAMETIME, this._onUpdateGameTime);
    this.on(EventEnum.NEW_MAIL_TIPS, this._newMailRedPointUpdate);
    // The pair of world buttons depends on the player's level and on the world he is in, hence a
    // second event for the same check.
    this.on(EventEnum.BUILD_LEVEL_UP, this._checkShowBtnNewWorld);
    this.on(EventEnum.NEW_WORLD_PLAYER_STATUS, this._checkShowBtnNewWorld);
  }

  override onResize(): void {
    // A bar 1280 wide leaves 196 for the name; from 1348 on it gets the full 264.
    this._nameLabel.maxWidth = Math.min(LONGEST_NAME, this.node.width - BESIDE_NAME);
  }

  /**
   * No event subscribed here tells that the wait is over, so it is polled. In the first frame in
   * which the battle is no longer awaited, _onResUpdate clears the flag and writes the goods.
   */
  override update(): void {
    if (this._isHeld) {
      this._onResUpdate();
    }
  }

  // Buttons

  /** Opens the screen that a button names, such as "PAY_VIEW". */
  onOpen(_event: PointerInput, view: keyof typeof ViewModule): void {
    // The button passes the key as text, and the lookup turns it into the value that the manager
    // takes.
    UIManager.instance.open(ViewModule[view]);
  }

  /** Tells where there is more of a resource. */
  onMore(_event: PointerInput, resource: string): void {
    // The button's resource arrives as a string, hence the conversion.
    UIManager.instance.open(ViewModule.RES_WAY_VIEW, Number(resource));
  }

  onSeason(): void {
    informOf(this._calendarText);
  }

  /** Leads into the other world. */
  onWorldBtn(): void {
    const { newWorld } = Account.get().role;
    // The direction follows from the world the player is in now, not from the button that was
    // tapped.
    if (newWorld.isInOldWorld) {
      newWorld.enterNewWorld();
    } else {
      newWorld.returnToOldWorld();
    }
  }

  // The player

  private _onMasterAvatarChange(): void {
    const { imgType, imgId } = Account.get().role.master;
    const picture = Formula.generalIcon(imgType, imgId);
    // If there is no picture for the avatar, the one shown so far stays.
    if (picture) {
      showAsyncImage(this._roleIcon, picture);
    }
  }

  private _onUpdateMaster(): void {
    const { master } = Account.get().role;
    this._levelLabel.text = `${getText('playerinfo.accname')}:${master.level}`;
    this._expBar.fill = expShare(master);
    this._roleRedPoint.active = master.isRedPoint;
    // The number behind the slash is the limit from `master`, so a change there must rewrite the
    // orders as well.
    this._onUpdateMilitray();
  }

  private _onGeneralPowerUpgrade(): void {
    countTo(this._powerLb, Account.get().role.fightForce);
  }

  private _accountInfoUpdate(): void {
    const { accName, vipLevel } = Account.get().role;
    this._nameLabel.text = accName;
    this._vipLevelLabel.text = `VIP${vipLevel}`;
  }

  // Possessions

  private _onResUpdate(): void {
    this._isHeld = Account.get().role.battle.isAwaited;
    if (!this._isHeld) {
      this._showGoods();
    }
    // Orders are not held back: they are rewritten even while the four goods keep their old
    // numbers.
    this._onUpdateMilitray();
  }

  private _showGoods(): void {
    // Here `geste` goes with the kind MILITARY; the military orders are a different number,
    // written by _onUpdateMilitray.
    const { food, geste, money, gold } = Account.get().role;
    countGoods(this._food, FOOD, food);
    countGoods(this._geste, MILITARY, geste);
    countGoods(this._money, COIN, money);
    countGoods(this._gold, GOLD, gold);
  }

  private _onUpdateMilitray(): void {
    const { militaryOrder, master } = Account.get().role;
    this._militaryCount.text = `${militaryOrder}/${master.maxOrders}`;
  }

  // The rest

  private get _calendarText(): string {
    const { year, season } = GameData.instance;
    // The text keys count from 1 and the season from 0: season 0 takes "word1", season 3 takes
    // "word4".
    return getText(`wifeandson.redfamous.welcome.word${season + 1}`, year);
  }

  private _onUpdateGameTime(): void {
    const { year, season } = GameData.instance;
    this._yearLabel.text = getText('maincity.year', year);
    this._seasonIcon.text = SEASON_SIGNS[season];
  }

  private _newMailRedPointUpdate(): void {
    this._mailRedPoint.active = Account.get().role.mail.isHasNewMail;
  }

  private _checkShowBtnNewWorld(): void {
    // Once the way is open exactly one of the two buttons shows, the one to the world where the
    // player is not. Before that both are hidden.
    const { isInOldWorld } = Account.get().role.newWorld;
    this._newWorldNode.active = isWayOpen() && isInOldWorld;
    this._oldWorldNode.active = isWayOpen() && !isInOldWorld;
  }

  /** Shows the next task. After the last one the button still leads to the main tasks. */
  private _onChapterTaskLoadInfo(): void {
    const { newTask } = Account.get().role;
    // Three cases in this order: a tip is shown as it is; task data without a tip means that no
    // task is left to show; with neither, the button is hidden.
    const tip = newTask.getTaskInfoShowTips();
    if (this._taskTips && tip) {
      this._taskTips.showTaskTips(tip);
    } else if (this._taskTips && newTask.taskInfo) {
      this._taskTips.showNoTask();
    } else if (this._taskTips) {
      this._taskTips.node.active = false;
    }
  }
}
