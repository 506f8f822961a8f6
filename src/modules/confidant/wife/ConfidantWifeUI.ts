/*
 * Shows the married household: the wife's panel, the children, an expected birth and the buttons
 * for a divorce. State comes from the account's role, and events and server answers only trigger a
 * new look at it. The wife and the children are refreshed along separate paths, since their data
 * arrives independently. Births and talks pass through one panel event, which this view both sends
 * and hears. A divorce is first checked here, then confirmed in a message box, and only then
 * requested.
 */
import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import type { ConfidantPanel } from '@/cache/confidant/ConfidantPanel';
import { EventCenter } from '@/cache/EventCenter';
import { ask } from '@/core/common/ask';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { coverWindow } from '@/core/common/coverWindow';
import { CHILD_SECTION } from '@/core/enum/ChildEnum';
import { CONFIDANT_PANEL_KEY, CONFIDANT_SHOW_TYPE } from '@/core/enum/ConfidantEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { FAMOUS_GOODS_TYPE, GOLD_PAY_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { addCopy, Label, Node, type PointerInput, prefabRef, ref } from '@/engine';
import { ChildListPanel } from '@/modules/child/ChildListPanel';
import { Protocol } from '@/network/protocol/Protocol';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { plainText } from '@/utils/plainText';
import { warn } from '@/utils/warn';
import { PanelHost, show } from '../PanelHost';
import { Family } from './Family';

const { TALK_PANEL, PREGNANT_PANEL, BORN_PANEL } = CONFIDANT_PANEL_KEY;
const RESOURCES = [REWARD_GOODS_TYPE.GOLD, REWARD_GOODS_TYPE.COIN];
/** Delay of one frame, so that the room is drawn before the wife. */
const NEXT_FRAME = 0.016;

/**
 * Children whose birth has been announced. The server reports them as newborn until they are named.
 */
const greeted = new WeakSet<ChildData>();

/** Kind of divorce. */
interface Parting {
  readonly question: string;
  part(): void;
}

/** Home of the player with his wife and children. */
export class ConfidantWifeUI extends PanelHost {
  _childListPrefab = prefabRef();

  private _wifeBg = ref(Node, 'bg/wifeBg');
  private _family = ref(Family, 'bg/wifeBg/family');
  private _head = ref(CommonHeadView, 'bg/headNode/common_head_ui');
  private _childListPos = ref(Node, 'bg/childListPos');
  private _btnReset = ref(Node, 'bg/bottomNode/breakBtnPanel/btnBreak3');
  private _expecting = ref(Node, 'bg/expecting');
  private _daysLeft = ref(Label, 'bg/expecting/label');
  private _btnFriends = ref(Node, 'bg/btnFriends');

  protected readonly _mouth = { x: -294, y: 192 };
  /**
   * Wife as last shown. It is undefined without a marriage, but also while her id is known and her
   * record has not arrived.
   */
  private _wife: ConfidantData | undefined;
  /**
   * Created when the children are first shown, and reused afterwards.
   */
  private _childList: ChildListPanel | null = null;

  override onLoad(): void {
    super.onLoad();
    coverWindow(this._wifeBg);
    // Hidden until `_showDaysLeft` turns it on; the other methods can only turn it off.
    this._expecting.active = false;
    this.on(EventEnum.CONFIDANT_SHOW_PANEL, this._showPanel);
    this.on(EventEnum.CONFIDANT_PERSONINFO_CLEAR, this._updateWife);
    this.on(EventEnum.CONFIDANT_PERSON_INFO_UPDATE, this._onPerson);
    this.on(EventEnum.CONFIDANT_BUILDINFO_UPDATE, this._onHousehold);
    this.on(EventEnum.CONFIDANT_HINT_PREGANT, this._showDaysLeft);
    this.on(EventEnum.CHILD_SCHOOL_SEL_ITEM, this._onChild);
    this.on(EventEnum.CHILD_DATA_CHANGED, this._showFamily);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO, this._showChildren);
  }

  override start(): void {
    super.start();
    this._head.resTypeAry = RESOURCES;
    this._head.closeBtn.on('click', this.disposeSelf, this);
    this._fill();
  }

  /**
   * `_updateWife` must run before the scheduled `_showWife`, which reads `_wife`. What is already
   * known is shown at once, and the request for the children brings a second refresh with the
   * answer.
   */
  private _fill(): void {
    this._updateWife();
    this._showChildren();
    this.scheduleOnce(() => this._showWife(), NEXT_FRAME);
    this._askForChildren();
  }

  private _showWife(): void {
    this._showInfo(this._wife ?? null, CONFIDANT_SHOW_TYPE.WIFE);
    show(this._infoPanel, this._wife !== undefined);
  }

  /**
   * Takes the wife from the account and adapts whatever depends on her existence or kind. Her info
   * panel is only hidden here, so callers that want it shown have to call `_showWife` as well.
   */
  private _updateWife(): void {
    const { confidant } = Account.get().role;
    this._wife = confidant.getWifeData();
    this._showBreakBtn(this._wife !== undefined);
    this._btnReset.active = this._wife?.famousType === FAMOUS_GOODS_TYPE.NOR;
    this._btnFriends.active = this._wife === undefined;
    // With `&&=` a hidden sign stays hidden, while a visible one disappears together with the
    // wife.
    this._expecting.active &&= this._wife !== undefined;
    // The id is tested instead of the record, because a wife without a record is the very one who
    // must be asked for. `_onPerson` then completes the screen.
    if (confidant.wifeId > 0) {
      this.watch(Protocol.C_2_S_CONFIDANT_PERSONAL_INFO, { npcId: confidant.wifeId });
    }
    if (!this._wife) {
      show(this._infoPanel, false);
    }
  }

  /** Refreshes the wife, whose first record may come late. */
  private _onPerson({ id }: ConfidantData): void {
    // Only fills the gap left by a missing record. Once a wife is shown, news about persons does
    // not rebuild her panel from here.
    if (!this._wife && Account.get().role.confidant.getIsWife(id)) {
      this._updateWife();
      this._showWife();
    }
  }

  /** A wedding or a divorce may have been lost with the link. */
  private _onHousehold(): void {
    // Compares ids, not records, so an unchanged household causes no redraw. If 6 is shown and the
    // account now has no wife, 6 differs from undefined and the screen is refreshed; without a
    // wife on both sides nothing happens.
    if (this._wife?.id !== Account.get().role.confidant.getWifeData()?.id) {
      this._updateWife();
      this._showWife();
    }
  }

  private _showDaysLeft(days: number): void {
    this._expecting.active = this._wife !== undefined;
    this._daysLeft.text = getText('confidant.pregnant', days);
  }

  // The children

  private _askForChildren(): void {
    this.watch(Protocol.C_2_S_GENERAL_SCHOOL_CHILDREN_INFO);
  }

  private _showChildren(): void {
    // Takes the sign away when the pregnancy is over; it does not turn it on, since the number of
    // days comes with another event.
    this._expecting.active &&= Account.get().role.child.isWifePregnant;
    this._childList ??= this._addChildList();
    this._childList.updataData();
    this._showFamily();
    this._checkNewborn();
  }

  private _addChildList(): ChildListPanel {
    return addCopy(this._childListPos, this._childListPrefab, ChildListPanel);
  }

  private _showFamily(): void {
    const { childDataArr: children } = Account.get().role.child;
    this._family.show(children);
    // An empty list is no more than a dark shape on the wall.
    this._childListPos.opacity = children.length > 0 ? 255 : 0;
  }

  private _checkNewborn(): void {
    // Finds one newborn at a time, so of two the second is announced at the next refresh. The set
    // lies outside the class and therefore outlasts the view, and being weak it does not keep
    // dropped records in memory.
    const newborn = Account.get().role.child.childDataArr.find(
      (child) => child.section === CHILD_SECTION.ZERO && !greeted.has(child),
    );
    if (newborn) {
      greeted.add(newborn);
      this._onChild(newborn);
    }
  }

  /** Announces a birth, once for each child. */
  private _onChild(child: ChildData): void {
    // Reached from `_checkNewborn` and from the event for a selected child. Moving the section on
    // to ONE makes a second call for the same record do nothing.
    if (child.section === CHILD_SECTION.ZERO) {
      EventCenter.instance.emit(EventEnum.CONFIDANT_SHOW_PANEL, { key: BORN_PANEL, params: {} });
      child.section = CHILD_SECTION.ONE;
    }
  }

  // Panels

  private _showPanel(panel: ConfidantPanel): void {
    // Panels with other keys are ignored. The pregnancy key matches here and again below, since it
    // both shows the event and needs fresh data.
    if (panel.key === TALK_PANEL) {
      this._showTalk(panel.params.data);
    } else if (panel.key === BORN_PANEL || panel.key === PREGNANT_PANEL) {
      this._showEvent(panel.key);
    }
    if (panel.key === PREGNANT_PANEL) {
      // They tell when the new one is due.
      this._askForChildren();
    }
  }

  onGo(): void {
    this.disposeSelf();
    UIManager.instance.open(ViewModule.CHILD_SCHOOL_VIEW);
  }

  onFriends(): void {
    this.disposeSelf();
    UIManager.instance.open(ViewModule.CONFIDANT_VIEW);
  }

  // Parting

  onTouchBreakBtn({ currentTarget: { name } }: PointerInput): void {
    // The reasons for refusal are tested in order and only the first is told: a pregnant wife who
    // is also locked gives the message about the pregnancy. Any expire time other than 0 counts as
    // locked, negative ones included.
    const { confidant, child } = Account.get().role;
    const wife = confidant.getWifeData();
    if (!wife) {
      warn('wifeandson.nowifecannot');
    } else if (child.isWifePregnant) {
      warn('wifeandson.nooutmerry');
    } else if (confidant.getExpireTime(wife.id) !== 0) {
      warn('wifeandson.saybyebye.error3');
    } else {
      // The name of the tapped node is the key, so the scene's buttons must be called exactly
      // btnBreak1, btnBreak2 and btnBreak3. With another name the lookup gives undefined and the
      // destructuring throws.
      const { question, part } = partingsFrom(plainText(wife.name))[name];
      MessageBox.Show(question, '', part);
    }
  }
}

/** Kinds of divorce by button name. */
function partingsFrom(name: string): Readonly<Record<string, Parting>> {
  // Building the table sends nothing. Each `part` is a closure that runs only when the message box
  // calls it, while both prices are looked up on every tap.
  const { confidant } = Account.get().role;
  const priced = (key: string, type: GOLD_PAY_TYPE) => {
    const price = StaticData.instance.types.getGoldPayValByType(type);
    return markedText(key, name, price, name);
  };
  return {
    btnBreak1: {
      question: priced('wifeandson.outmarriedNew', GOLD_PAY_TYPE.DIVORCE),
      part: () => confidant.sendConfidantDevice(false),
    },
    btnBreak2: {
      question: priced('wifeandson.outmarriedNewExt', GOLD_PAY_TYPE.DIVORCE_GOOD),
      part: () => confidant.sendConfidantDevice(true),
    },
    btnBreak3: {
      question: markedText('confidant.hint.text25', name),
      part: () => ask(Protocol.C_2_S_CONFIDANT_WIFE_RESET, {}, Protocol.S_2_C_CONFIDANT_WIFE_RESET),
    },
  };
}
