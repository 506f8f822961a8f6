/*
 * Runs the mansion screen: it opens the neighbouring screens, shows or hides their entrances and
 * announces a coming birth. onLoad subscribes first and then draws what the account knows, while
 * wife and children appear when the household event arrives. A screen handed to init waits in
 * `_pending` until its condition is met: the confidants open during onLoad, the wife's screen once
 * a family is reported. Birth hints go through one talk panel, loaded at the first need and reused
 * afterwards.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { CommonHeadItem } from '@/core/common/CommonHeadItem';
import { coverWindow } from '@/core/common/coverWindow';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CONFIDANT_TALK_EVENT } from '@/core/enum/ConfidantEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { RED_POINT_TYPE } from '@/core/enum/RoleEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { loadFor } from '@/core/manager/loadFor';
import { ResManager } from '@/core/manager/ResManager';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, type PointerInput, Prefab, ref, refs } from '@/engine';
import type { ConfidantTalkPanel } from '@/modules/confidant/talk/ConfidantTalkPanel';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';
import { HORSE_SEQUENCES } from './horseSequences';
import { MansionFamily } from './MansionFamily';
import { MansionHorse } from './MansionHorse';

const { STABLE_VIEW, CONFIDANT_VIEW, CHILD_SCHOOL_VIEW, CONFIDANT_WIFE_VIEW } = ViewModule;
const { COIN, GOLD } = REWARD_GOODS_TYPE;
const TALK_PLACE = { x: 160, y: 60 };

/** The yard of the mansion, with the ways to the stable, the confidants, the wife and the children's school. */
export class MansionUI extends UIView {
  /**
   * Their order counts, because each horse takes the sequence with the same index in
   * `HORSE_SEQUENCES`.
   */
  _horses = refs(MansionHorse);

  private _mainBg = ref(Node, 'mainBg');
  private _btnHorse = ref(Node, 'mainBg/btnHorse');
  private _btnSchool = ref(Node, 'mainBg/btnSchool');
  private _btnWife = ref(Node, 'mainBg/btnWife');
  private _family = ref(MansionFamily, 'mainBg');
  private _goods = ref(Node, 'head/goods');
  private _horseLock = ref(Node, 'mainBg/horseLock');
  private _lockLb = ref(Label, 'mainBg/horseLock/lockLb');
  private _stableHint = ref(Node, 'mainBg/btnHorse/red_point');
  private _schoolHint = ref(Node, 'mainBg/btnSchool/red_point');

  /** A screen that opens as soon as it can: `CONFIDANT_VIEW` or `CONFIDANT_WIFE_VIEW`. */
  private _pending: ViewModule | null = null;
  /**
   * Null until the first birth hint has loaded the prefab.
   */
  private _talkPanel: ConfidantTalkPanel | null = null;

  override init(pending: ViewModule | null = null): void {
    // This has to happen before onLoad, which already looks for a waiting `CONFIDANT_VIEW`.
    this._pending = pending;
  }

  override onLoad(): void {
    super.onLoad();
    this.watch(Protocol.C_2_S_CONFIDANT_SYS_INFO);
    this.watch(Protocol.C_2_S_CONFIDANT_NPC_INFO);
    this.watch(Protocol.C_2_S_LOAD_REWARD_RESOURCE_INFO);
    Account.get().role.confidant.lookAgain();
    this.onStale(() => Account.get().role.confidant.lookAgain());
    // Fitted once now and again whenever the node changes its size.
    this._coverWindow();
    this.node.on('resized', this._coverWindow, this);
    this.on(EventEnum.CONFIDANT_BUILDINFO_UPDATE, this._onHousehold);
    this.on(EventEnum.CONFIDANT_HINT_PREGANT, this._onBirthHint);
    this.on(EventEnum.RED_POINT_UPDATE, this._showRedPoint);
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._showGoods);
    this._showGoods();
    this._showStable();
    // The confidants need no news from the server to open, unlike the wife's screen, which waits
    // for `_onHousehold`.
    this._openPending(CONFIDANT_VIEW);
    this._horses.forEach((horse, index) => {
      horse.play(HORSE_SEQUENCES[index]);
    });
    // The prefabs reachable from the yard are fetched ahead, so that opening one of them later has
    // less to load.
    const screens = [STABLE_VIEW, CONFIDANT_VIEW, CHILD_SCHOOL_VIEW, CONFIDANT_WIFE_VIEW];
    ResManager.instance.preLoadAsset(screens, Prefab);
  }

  // Buttons

  onHorse(): void {
    UIManager.instance.open(STABLE_VIEW);
  }

  /** The confidants, the wife and the school open at the same level. */
  onFamily(_event: PointerInput, view: keyof typeof ViewModule): void {
    // With a limit of 20, level 19 gets the warning and level 20 opens the screen. The button
    // passes the key of the view, not its value.
    if (Account.get().role.level < CommonConfig.CONFIDANT_LIMIT) {
      warn('dailyMission.text', CommonConfig.CONFIDANT_LIMIT);
    } else {
      UIManager.instance.open(ViewModule[view]);
    }
  }

  onMenu({ currentTarget: { name } }: PointerInput): void {
    // The buttons share this handler and are told apart by node name, so renaming a node in the
    // layout silently disables its button.
    switch (name) {
      case 'btnBack':
        this.disposeSelf();
        break;
      case 'btnDesc':
        UIManager.instance.open(ViewModule.MANSION_DESC_VIEW);
        break;
      case 'btnChat':
        UIManager.instance.open(ViewModule.CHAT_VIEW);
    }
  }

  // Display

  private _coverWindow(): void {
    coverWindow(this._mainBg);
  }

  private _showGoods(): void {
    // The goods are assigned by position: the first item shows coins, the second gold. A third
    // would get undefined.
    this._goods.getComponentsInChildren(CommonHeadItem).forEach((item, index) => {
      item.resType = [COIN, GOLD][index];
    });
  }

  private _showStable(): void {
    // Button and lock exclude each other. The red point is a child of the button and so vanishes
    // with it, whatever its own state.
    const isOpen = Account.get().role.level >= CommonConfig.STABLE_LIMIT;
    this._btnHorse.active = isOpen;
    this._horseLock.active = !isOpen;
    this._lockLb.text = CommonConfig.STABLE_LIMIT + getText('dailyMission.text1');
    this._showRedPoint();
  }

  private _showRedPoint(): void {
    const { redPointMap, child } = Account.get().role;
    // A missing entry counts as 0 and leaves the hint off.
    this._stableHint.active = (redPointMap.get(RED_POINT_TYPE.STABLE) ?? 0) > 0;
    this._schoolHint.active = child.hasNewborn;
  }

  private _onHousehold({ wifeId, childNum }: { wifeId: number; childNum: number }): void {
    // Children alone make a family: a wifeId of 0 with two children shows both the wife's and the
    // school's entrance.
    const hasFamily = wifeId > 0 || childNum > 0;
    this._btnWife.active = hasFamily;
    this._btnSchool.active = childNum > 0;
    this._family.show(wifeId, childNum);
    if (hasFamily) {
      this._openPending(CONFIDANT_WIFE_VIEW);
    } else if (this._pending === CONFIDANT_WIFE_VIEW) {
      // The wish is kept after the warning, so a later update that does bring a family still opens
      // the screen.
      warn('child.city.text3');
    }
  }

  private _openPending(view: ViewModule): void {
    if (this._pending === view) {
      // Cleared before opening, so that the next household update does not open the same screen
      // again.
      this._pending = null;
      UIManager.instance.open(view);
    }
  }

  // The birth of a child

  private _onBirthHint(days: number): void {
    // A hint that arrives while the yard is hidden is dropped, not kept for later.
    if (!this.node.activeInScene) {
      return;
    }
    const talkDesc = markedText('wifeandson.childBornTips', days);
    if (this._talkPanel) {
      this._talk(talkDesc);
      return;
    }
    // If a second hint comes while the prefab is loading, both callbacks run. `_addTalkPanel` then
    // keeps the first panel, and the later text is shown in it.
    const onLoaded = (prefab: Prefab) => {
      this._addTalkPanel(prefab);
      this._talk(talkDesc);
    };
    // If the panel cannot be loaded, the player still gets the text as a plain notice.
    const onFailed = () => informOf(talkDesc);
    loadFor(this, ViewModule.CONFIDANT_TALK_VIEW, Prefab, onLoaded, onFailed);
  }

  private _addTalkPanel(prefab: Prefab): void {
    if (!this._talkPanel) {
      const node = prefab.instantiate();
      this.node.addChild(node);
      this._talkPanel = node.getComponent<ConfidantTalkPanel>('ConfidantTalkPanel');
    }
  }

  private _talk(talkDesc: string): void {
    if (this._talkPanel) {
      this._talkPanel.node.position = TALK_PLACE;
      // The panel is reused, so it is placed and switched on again for each talk.
      this._talkPanel.node.active = true;
      this._talkPanel.showTalk({
        talkDesc,
        filePath: `${VexaPath.GENERAL_IMG}WJ392`,
        talkEvent: CONFIDANT_TALK_EVENT.NONE,
      });
    }
  }
}
