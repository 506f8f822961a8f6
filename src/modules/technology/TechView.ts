/*
 * Runs the technology screen: it builds the list, follows the selection, and sends requests to
 * raise levels one at a time or in a run. Both ways meet in _doTechUpLevel, and both kinds of
 * answer end in _onTechUpLevelNetworkCallback, which updates the data, redraws, and lets a run
 * continue. A run is a queue of list entries, one for each missing level, and its next step is
 * taken only after an answer. Reloading the list, a refusal, a lack of merit or a late answer
 * empties the queue.
 */
import { Account } from '@/cache/account/Account';
import { TechInfo } from '@/cache/technology/TechInfo';
import { LiveView } from '@/core/common/LiveView';
import { shine } from '@/core/common/shine';
import { CommonConfig } from '@/core/config/CommonConfig';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { clock, instantiate, Node, prefabRef, ref, setGrey } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { topOfTech } from '@/rules/technology';
import { StaticData } from '@/static_data/StaticData';
import { toInt } from '@/static_data/toInt';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { Master } from './Master';
import { TechItemLogic } from './TechItemLogic';
import { TechRightInfo } from './TechRightInfo';

const { NAVY_TECH_ID, ONE_KEY_UPGRADE_TECH_LEVEL, ONE_KEY_UPGRADE_TECH_VIP_LEVEL } = CommonConfig;
/** Milliseconds between two steps of a run, and after which one without an answer is over. */
const STEP = 125;
const ANSWER_TIMEOUT = 5000;

/** The hall in which the player's scholars study technologies, for merit. */
export class TechView extends LiveView {
  protected readonly _question = Protocol.C_2_S_TECHNOLOGY_LOAD;
  protected readonly _news = Protocol.S_2_C_TECHNOLOGY_LOAD;
  protected readonly _refusal = 'lk.tech.changed';

  _preTechTemplate = prefabRef();

  private _list = ref(Node, 'left/storeContents/view/content');
  private _upLevel = ref(Node, 'left/up_level');
  private _upBuilding = ref(Node, 'left/up_building');
  private _oneKeyUpLevel = ref(Node, 'left/one_key_up_level');
  private _rightInfo = ref(TechRightInfo, 'right/RightTechInfo');
  private _drawing = ref(Node, 'right/RightTechInfo/bg/icon');
  private _master = ref(Master, 'master');

  private _selectedItem: TechItemLogic | null = null;
  private _selectedData: TechInfo | null = null;
  /** The steps of a run that are still to come, and when the last one was asked for. */
  private _queue: TechItemLogic[] = [];
  /**
   * Compared with clock.awake, in milliseconds. It is set only by a step of a run, not by a single
   * upgrade.
   */
  private _askedAt = 0;

  override onLoad(): void {
    super.onLoad();
    this._upLevel.on('touch-end', this._onDoTechUpLevelClick, this);
    this._oneKeyUpLevel.on('touch-start', this._onDoAllTechUpLevelClick, this);
    this.hear(Protocol.S_2_C_TECHNOLOGY_INTERSIFY, this._onTechUpLevelNetworkCallback);
    this.hear(Protocol.S_2_C_NAVY_LEVEL_UP, this._onNavyLevelUpNetworkCallback);
    // The list is built from this event, which carries finished TechInfo objects keyed by id.
    this.on(EventEnum.TECH_LOAD_FINISH, this._onTechLoadNetworkCallback);
    this.on(EventEnum.BUILD_LEVEL_UP, this._showChoice);
  }

  override onDestroy(): void {
    // A step may still be waiting in setTimeout; it then finds an empty queue and does nothing.
    this._queue = [];
    super.onDestroy();
  }

  /** A run tells by itself how far it has come. */
  protected override _ask(): void {
    // A newly loaded list empties _queue, so asking in the middle of a run would cut it short.
    if (!this._isOnRun) {
      super._ask();
    }
  }

  // The list

  /**
   * Shows the technologies, and keeps the selection, so that the player does not pay for another
   * one.
   */
  private _onTechLoadNetworkCallback(techs: Map<number, TechInfo>): void {
    // The navy's level belongs to the role, so its entry is added here once the role has reached
    // the base level in the table.
    const navy = StaticData.instance.tech.getItemById(NAVY_TECH_ID);
    if (role().level >= toInt(navy?.LevelLimit[0]?.baseLevel ?? 0)) {
      techs.set(NAVY_TECH_ID, new TechInfo(NAVY_TECH_ID, role().navyLevel));
    }
    // The queue holds entries that the next line destroys.
    this._queue = [];
    this._list.destroyChildren();
    const items = [...techs.values()].map((info) => this._addItem(info));
    // The entries are new objects, so the earlier choice is found by id. With no earlier choice,
    // items[0] is the first of the map, which need not be the navy although that is displayed on
    // top.
    const chosen = items.find(({ techId }) => techId === this._selectedData?.techId);
    (chosen ?? items[0])?.onTechItemClick();
  }

  /** The navy comes first. */
  private _addItem(info: TechInfo): TechItemLogic {
    const node = instantiate(this._preTechTemplate);
    this._list.addChild(node, info.techId === NAVY_TECH_ID ? -1 : 0);
    const item = node.getComponent(TechItemLogic)!;
    item.init(this, info);
    return item;
  }

  onTechItemSelected(item: TechItemLogic): void {
    this._selectedItem = item;
    // This is the entry's own data object, not a copy, so a level written to one is seen through
    // the other.
    this._selectedData = item.data;
    this._showChoice();
    // Master ignores a row he already shows, so a run on one technology does not make him start a
    // new line at each step.
    this._master.show(item.data?.techInfo ?? null);
  }

  /**
   * Shows the selection; the button leads to the military building while that limits the
   * technology.
   */
  private _showChoice(): void {
    const item = this._selectedItem;
    // A building can rise before anything has been selected.
    if (!item?.data) {
      return;
    }
    // The navy depends on the role's level, so a higher building would not help it.
    const isHeldBack = item.isMaxLevel && !item.isNavyTech;
    this._rightInfo.init(item.data);
    this._upLevel.active = !isHeldBack;
    this._upBuilding.active = isHeldBack;
    setGrey(this._oneKeyUpLevel, !canRun());
  }

  _onBuilding(): void {
    role().mainCity.showBuildLevelView(BuildEnum.MILITARY);
  }

  // Single level

  private _onDoTechUpLevelClick(): void {
    const item = this._selectedItem;
    // The same level asked for twice would be refused, and end the run.
    if (!item || this._isOnRun) {
      return;
    }
    // For the navy the message differs, since another condition holds it back.
    if (item.isMaxLevel) {
      warn(item.isNavyTech ? 'lk.tech.error6' : 'lk.tech.error1');
    } else if (this._canPay(item)) {
      this._doTechUpLevel(item);
    }
  }

  /**
   * Gives the warning itself, so callers need only stop. A run asks again before each step,
   * because merit may have changed since the last one.
   */
  private _canPay({ upCost }: TechItemLogic): boolean {
    const isEnough = role().geste >= upCost;
    if (!isEnough) {
      warn('lk.tech.error2');
    }
    return isEnough;
  }

  private _doTechUpLevel({ isNavyTech, techId: id, techLevel: level }: TechItemLogic): void {
    if (isNavyTech) {
      this._want(Protocol.C_2_S_NAVY_LEVEL_UP, {}, Protocol.S_2_C_NAVY_LEVEL_UP);
    } else {
      // The level sent is the present one, not the one wanted: going from 2 to 3 sends 2.
      this._want(
        Protocol.C_2_S_TECHNOLOGY_INTERSIFY,
        { id, level },
        Protocol.S_2_C_TECHNOLOGY_INTERSIFY,
      );
    }
  }

  private _onNavyLevelUpNetworkCallback({ level }: Answers['S_2_C_NAVY_LEVEL_UP']): void {
    // The navy's answer brings no id or time. Both are added, the time in whole seconds, so that
    // one handler serves both answers.
    const tech_time = Math.floor(Date.now() / 1000);
    this._onTechUpLevelNetworkCallback({ id: NAVY_TECH_ID, level, tech_time });
  }

  private _onTechUpLevelNetworkCallback(answer: Answers['S_2_C_TECHNOLOGY_INTERSIFY']): void {
    const { id, level } = answer;
    const item = this._items.find(({ techId }) => techId === id);
    // Must be compared before the level is written below. An answer of 3 for an entry already at 3
    // means nothing was gained, and the run stops.
    if (item && level <= item.techLevel) {
      this._queue = [];
      this._onRefused(true);
      return;
    }
    const row = StaticData.instance.tech.getItemById(id);
    if (row) {
      const name = StringUtil.rich(`[${row.name}]`, 0xffff99);
      const text = getText('lk.tech.text4') + name + getText('lk.tech.text5');
      informOf(text);
    }
    if (item?.data) {
      item.data.techLevel = level;
      // Redraws the level in the list; the panel on the right is renewed separately below.
      item.init(this, item.data);
    }
    if (this._selectedData?.techId === id) {
      this._selectedData.techLevel = level;
      this._showChoice();
      shine(this._drawing);
    }
    this._goOn();
  }

  // All levels that the military building allows

  private _onDoAllTechUpLevelClick(): void {
    if (this._isOnRun) {
      return;
    }
    // The grey button still takes taps, so the condition is checked here and explained to the
    // player.
    if (!canRun()) {
      warn('tech.up.all.tips', ONE_KEY_UPGRADE_TECH_VIP_LEVEL, ONE_KEY_UPGRADE_TECH_LEVEL);
      return;
    }
    const hint = StringUtil.rich(getText('lk.tech.text8'), 0xec3232);
    MessageBox.Show(`${getText('lk.tech.text7')}\n\n${hint}`, '', () => this._doAllTechUpLevel());
  }

  private _doAllTechUpLevel(): void {
    const building = role().mainCity.getBuildLevelById(BuildEnum.MILITARY);
    // Each entry is repeated once per missing level. With building 20 and a step of 5 the top is
    // 4, so an entry at level 2 is queued twice. Its level is read only when a step is sent, so
    // the second request carries 3.
    this._queue = this._items
      .filter(({ isNavyTech }) => !isNavyTech)
      .flatMap((item) => {
        const missing = topOfTech(item.buildLevelIncrease, building) - item.techLevel;
        // An entry may already stand above the top, and Array throws on a negative length.
        return Array<TechItemLogic>(Math.max(0, missing)).fill(item);
      });
    if (this._queue.length === 0) {
      warn('tech.uplevel.error1');
    } else {
      // The first step is taken directly: _goOn would measure the time since an earlier run and
      // could drop the queue.
      this._takeStep();
    }
  }

  /** Goes on with the next step, unless the answer to the last one has taken too long. */
  private _goOn(): void {
    if (this._isOnRun) {
      setTimeout(() => this._takeStep(), STEP);
    } else {
      // Without this, an answer to a later single upgrade could revive a run that had timed out.
      this._queue = [];
    }
  }

  private get _isOnRun(): boolean {
    // False as soon as the last step has been taken from the queue, even while its answer is
    // pending.
    return this._queue.length > 0 && clock.awake - this._askedAt <= ANSWER_TIMEOUT;
  }

  private _takeStep(): void {
    const item = this._queue.shift();
    // The view or the entry may have been destroyed during the pause between steps.
    if (!this.isValid || !item?.isValid) {
      return;
    }
    if (this._canPay(item)) {
      this._askedAt = clock.awake;
      // Selects the entry, so that the panel follows the run.
      item.onTechItemClick();
      this._doTechUpLevel(item);
    } else {
      this._queue = [];
    }
  }

  private get _items(): TechItemLogic[] {
    return this._list.getComponentsInChildren(TechItemLogic);
  }
}

/**
 * Looked up at each call, so it is the role of the moment and not the one at import.
 */
const role = () => Account.get().role;
/** Whether the player may have all levels studied at once. */
const canRun = (): boolean =>
  role().vipLevel >= ONE_KEY_UPGRADE_TECH_VIP_LEVEL || role().level >= ONE_KEY_UPGRADE_TECH_LEVEL;
