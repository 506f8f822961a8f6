/*
 * Keeps one of the player's children selected and its board in step with the server. A choice
 * clears the board and requests the child's record; when CHILD_DATA_CHANGED brings it, the view
 * has the model show a panel, and panel events reach the board through _showPanel. _curChildData,
 * _awaited and _section hold the state of this exchange: a choice sets _awaited and empties
 * _section, an accepted record does the reverse. The selection has to be stored before a panel is
 * requested, as stage panels of other children are dropped.
 */
import { Account } from '@/cache/account/Account';
import type { Child } from '@/cache/child/Child';
import type { ChildData } from '@/cache/child/ChildData';
import type { SchoolPanel } from '@/cache/child/SchoolPanel';
import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { tellSilence } from '@/core/common/ask';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { coverWindow } from '@/core/common/coverWindow';
import { keepRows } from '@/core/common/keepRows';
import { UIView } from '@/core/common/UIView';
import { CHILD_SECTION, CHILD_PANEL_TYPE as Panel } from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { ResManager } from '@/core/manager/ResManager';
import { UIManager } from '@/core/manager/UIManager';
import { Animator, Node, prefabRef, ref, ScrollView, SpriteAtlas } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { showAniWithLoadRes } from '@/utils/asyncPictures';
import { ChildHeadItem } from '../ChildHeadItem';
import { ChildFacts } from './ChildFacts';
import { Courtyard } from './Courtyard';
import { SchoolBoard } from './SchoolBoard';

const RESOURCES = [REWARD_GOODS_TYPE.GOLD, REWARD_GOODS_TYPE.COIN];
/** Seconds to wait for a child's record. */
const ANSWER_TIMEOUT = 5;
/** Seconds in which the list scrolls to the selected head. */
const GLIDE = 0.2;
/** Effect at the end of an awakening. */
const EFFECT = `${VexaPath.CHILD_UI}QT130`;

/**
 * School of the player's children: all of them in the courtyard, and a board for the selected one.
 */
export class ChildSchoolView extends UIView {
  _childHeadPfb = prefabRef();

  private _frameBg = ref(Node, 'bg/frameBg');
  private _court = ref(Courtyard, 'bg/frameBg/court');
  private _list = ref(ScrollView, 'bg/list/listScroll');
  private _listScroll = ref(Node, 'bg/list/listScroll/view/content');
  private _board = ref(SchoolBoard, 'bg');
  private _infoNode = ref(Node, 'bg/infoNode');
  private _facts = ref(ChildFacts, 'bg/infoNode/facts');
  private _globalAni = ref(Animator, 'bg/globalAni');
  private _nobody = ref(Node, 'bg/nobody');
  private _head = ref(CommonHeadView, 'headNode/common_head_ui');

  private _curChildData: ChildData | null = null;
  /** Stage whose panel was requested last. */
  private _section: CHILD_SECTION | null = null;
  /** Selected child whose record has not come yet; panels of others are ignored meanwhile. */
  private _awaited: ChildData | null = null;

  private get _model(): Child {
    return Account.get().role.child;
  }

  override init(child: ChildData | null = null): void {
    this._curChildData = child;
  }

  override onLoad(): void {
    super.onLoad();
    coverWindow(this._frameBg);
    this._globalAni.node.active = false;
    this._globalAni.node.on('animation-finished', this._effectAniEndCall, this);
    this.on(EventEnum.CHILD_SCHOOL_SHOW_PANEL, this._showPanel);
    this.on(EventEnum.CHILD_SCHOOL_SEL_ITEM, this._choose);
    this.on(EventEnum.CHILD_SHOW_GLOABL_EFF, this._childGlobalEff);
    this.on(EventEnum.CHILD_DATA_CHANGED, this._childDataChanged);
    this.on(EventEnum.CHILD_SCHOOL_RENAME, this._onRename);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO, this._onChildren);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_INFO, this._onCities);
  }

  override start(): void {
    super.start();
    this._head.resTypeAry = RESOURCES;
    this._head.closeBtn.on('click', this.disposeSelf, this);
    this._onChildren();
    ResManager.instance.preLoadAsset(EFFECT, SpriteAtlas);
    this.watch(Protocol.C_2_S_LOAD_REWARD_RESOURCE_INFO);
    this.watch(Protocol.C_2_S_GENERAL_SCHOOL_CHILDREN_INFO);
    EventCenter.instance.emit(EventEnum.SHOW_MANSION, false);
  }

  /** Selects another child when the open school is opened again. */
  override onRaised(child?: ChildData): void {
    if (child) {
      this._choose(child);
    }
  }

  /** Refreshes the child when it returns from a lesson. */
  override onRestart(): void {
    // The board keeps the type of a lesson although the lesson is a screen of its own. Choosing
    // the same child again resets that type and empties _section, so the fresh record counts as
    // new and brings a panel back for a child below SIX.
    if (this._board.isAtLesson && this._curChildData) {
      this._choose(this._curChildData);
    }
  }

  // Selection

  /** Selects newborn children first. */
  private _onChildren(): void {
    const { childDataArr: children, curChildInfo } = this._model;
    const newborn = children.find(({ section }) => section === CHILD_SECTION.ZERO);
    // A child already selected wins over a newborn one; then come the model's current child and
    // the first of the list. If there is none of these, the result is undefined: _nobody appears
    // and the details are hidden.
    const child = this._curChildData ?? newborn ?? curChildInfo ?? children[0];
    this._nobody.active = !child;
    this._infoNode.active = child !== undefined;
    // Chooses only if no record has been accepted and none is awaited, so a repeated list does not
    // clear an open panel. After a silence both fields are empty, and the reloaded list makes the
    // same child be requested once more.
    if (child && this._section === null && !this._awaited) {
      this._choose(child);
    } else {
      this._showChildren();
    }
  }

  /** Selects a child, and requests its record. */
  private _choose(child: ChildData): void {
    // Choosing the same child again leaves its dialogue open, since clear removes the stage panels
    // but not the talk.
    if (child !== this._curChildData) {
      this._board.endTalk();
    }
    this._curChildData = child;
    this._awaited = child;
    this._section = null;
    this._board.clear();
    this._showChildren();
    this._bringToSight(child);
    Connection.get().send(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos: child.pos });
    // Drops the timer of an earlier choice; otherwise it would fire less than five seconds after
    // this one and take the new child for unanswered.
    this.unschedule(this._onSilence);
    this.scheduleOnce(this._onSilence, ANSWER_TIMEOUT);
  }

  /**
   * Handles a missing record: after a lost link it is requested again, otherwise all children are.
   */
  private readonly _onSilence = (): void => {
    // An answer does not stop the timer, so an empty _awaited here means that the record came in
    // time. Without a connection _choose starts the timer anew, which repeats the attempt every
    // five seconds until the link is back.
    const child = this._awaited;
    if (child && !Connection.get().connected) {
      this._choose(child);
    } else if (child) {
      this._awaited = null;
      tellSilence();
      this.watch(Protocol.C_2_S_GENERAL_SCHOOL_CHILDREN_INFO);
    }
  };

  private _childDataChanged(child: ChildData): void {
    // A record requested by an earlier school may come before the first choice of this one.
    const awaited = this._section === null ? this._curChildData : this._awaited;
    // While a choice is open, a record of another child only redraws the list and the figures.
    // Once a record has been accepted, awaited is null and a change of any child passes, which
    // also moves the selection to that child.
    if (awaited && awaited !== child) {
      this._showChildren();
      return;
    }
    // Has to be worked out before the fields are overwritten. It is false for mere progress within
    // a section; the panel is then redrawn only if the board shows SECTION_INFO, so a lesson or an
    // open choice stays.
    const isNew = child !== this._curChildData || child.section !== this._section;
    this._awaited = null;
    this._curChildData = child;
    this._showChildren();
    // The model itself shows the panels of grown children.
    const isAtSchool = child.section < CHILD_SECTION.SIX;
    if (isAtSchool && (isNew || this._board.type === Panel.SECTION_INFO)) {
      this._model.showChildPanelBySection(child);
    }
    this._section = child.section;
  }

  /** Refreshes the panel after a change of the offered cities. */
  private _onCities({ pos }: { pos: number }): void {
    const child = this._curChildData;
    if (!this._awaited && child?.pos === pos && child.section === CHILD_SECTION.TEN) {
      this._model.showChildPanelBySection(child);
    }
  }

  /** Starts a child's time at school after its first name. */
  private _onRename({ pos }: { pos: number }): void {
    const child = this._curChildData;
    if (child && pos === child.pos) {
      // Passes the guard there because this is the selected child, and so also ends a wait for its
      // record. The cheer comes second: seating the figures gives each its usual activity and
      // would overwrite the celebration.
      this._childDataChanged(child);
      this._court.cheer(child);
    } else {
      this._showChildren();
    }
  }

  // Display

  private _showChildren(): void {
    this._showChildList();
    const child = this._curChildData;
    if (child) {
      this._facts.show(child);
      this._court.show(this._model.childDataArr, child);
      this.showChildSelState(child);
    }
  }

  private _showChildList(): void {
    const children = this._model.childDataArr;
    const headOf = keepRows(
      this._listScroll,
      this._childHeadPfb,
      ChildHeadItem,
      children,
      ({ pos }) => pos,
    );
    for (const child of children) {
      headOf(child).initData(child, (chosen) => this._choose(chosen));
    }
  }

  showChildSelState({ pos }: ChildData): void {
    for (const head of this._heads) {
      head.doSel(head.childData?.pos === pos);
    }
  }

  /** Scrolls the list to a child that was selected elsewhere. */
  private _bringToSight({ pos }: ChildData): void {
    const { maxOffset, node, offset } = this._list;
    const head = this._heads.find(({ childData }) => childData?.pos === pos)?.node;
    if (!head || maxOffset.y === 0) {
      return;
    }
    // Counts on heads anchored at their middle and y growing upwards. With a list 600 high, a head
    // 100 high at y -850 and offset 0, room is 500 and top is 800; that lies outside 0 to 500, so
    // the list scrolls to 550 and the head ends up in the middle.
    const room = node.height - head.height;
    const top = -head.y - head.height / 2;
    if (top < offset.y || top > offset.y + room) {
      this._list.scrollToOffset({ y: top - room / 2 }, GLIDE);
    }
  }

  private get _heads(): ChildHeadItem[] {
    return this._listScroll.getComponentsInChildren(ChildHeadItem);
  }

  private _showPanel(panel: SchoolPanel): void {
    switch (panel.type) {
      case Panel.NONE:
        this._board.clear();
        break;
      case Panel.CHILD_BORN:
        if (this._curChildData) {
          this._board.showBirth(this._curChildData);
        }
        break;
      case Panel.TALK_PANEL:
        // A talk panel without data, such as the one ChildSectionInfoPanel sends before its next
        // step, closes the dialogue.
        if ('data' in panel) {
          this._board.showTalk(panel.data);
        } else {
          this._board.endTalk();
        }
        break;
      default:
        if (panel.data === this._curChildData) {
          this._board.showStage(panel);
        }
    }
  }

  /** Plays an effect over the whole screen. */
  private _childGlobalEff(path: string): void {
    showAniWithLoadRes(this._globalAni, path);
  }

  private _effectAniEndCall(): void {
    this._globalAni.node.active = false;
  }

  // Buttons

  onWife(): void {
    this.disposeSelf();
    UIManager.instance.open(ViewModule.CONFIDANT_WIFE_VIEW);
  }

  onDesc(): void {
    UIManager.instance.open(ViewModule.CHILD_DESC_VIEW);
  }
}
