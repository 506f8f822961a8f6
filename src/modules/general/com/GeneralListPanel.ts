import { Account } from '@/cache/account/Account';
import { showGeneral } from '@/cache/general/showGeneral';
import { fillInTurns } from '@/core/common/fillInTurns';
import { keepRows } from '@/core/common/keepRows';
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { UIItem } from '@/core/common/UIItem';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { cloneNode, Label, Layout, Node, type Point, ref } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import type { GeneralData, GeneralHolder } from '@/static_data/GeneralData';
import { GeneralHeadAddItem } from './GeneralHeadAddItem';
import { GeneralHeadItem } from './GeneralHeadItem';

/** Number of visible heads; the others are drawn when the list is scrolled. */
const IN_VIEW = 6;
/** Drawing order behind all heads. */
const LAST = 999;
const CULL_DELAY = 0.11;
const SELECT_DELAY = 0.02;
/** Distance from the list's upper edge to the selected head. */
const HEAD_ROOM = 65;

/**
 * The strip of heads beside each tab of the generals' window. Its host sets `moduleType` before it starts; the other
 * panels of the tab hear by that type who has been chosen. All strips choose the same general.
 */
export class GeneralListPanel extends UIItem {
  /** Last selected general in any list, and that list's scroll position. */
  static selGeneralId = 0;
  static selGeneralPos: Point | null = null;

  moduleType = HEAD_MODULE_TYPE.NONE;
  /** The player has chosen somebody beside the list, so that it chooses nobody for him. */
  isLeftAlone = false;

  private _svGeneralList = ref(SuperScrollView, 'svGeneralList');
  private _lbCount = ref(Label, 'lbCount');
  /** Template of the last entry. */
  private _btnAdd = ref(Node, 'btnAdd');

  private _oldSelectHead: GeneralHolder | null = null;

  override start(): void {
    this.on(EventEnum.GENERAL_LIST_SELECT_HEAD, this._selectGeneral, this.moduleType);
    this.on(EventEnum.GENERAL_RECRUIT_DISMISS, this._initGenerals);
    this.on(EventEnum.GENERAL_INSIGHT_NET_BACK, this._initGenerals);
    this.on(EventEnum.GENERAL_RECRUIT_CRUIT, this._initGenerals);
    this.on(EventEnum.GENERAL_LOAD_FINISHED, this._initGenerals);
    this.on(EventEnum.GENERAL_ADD_GENERAL_POS_EVENT, this._updateGeneralCount);
    this.on(EventEnum.GENERAL_UPDATE_SINGLE_GENERAL, this._updateSingleGeneral);
    this.on(EventEnum.ACTIVITY_REBUILD_GENERAL, this._rebuildGeneralEvent);
    this._initGenerals();
  }

  private _initGenerals(): void {
    const { allGenerals } = Account.get().role.general;
    const { content, pfItemTemplate } = this._svGeneralList;
    const headOf = keepRows(content, pfItemTemplate, GeneralHeadItem, allGenerals, ({ id }) => id);
    const show = (general: GeneralData) => this._showHead(headOf(general), general);
    fillInTurns(this, allGenerals, IN_VIEW, show, () => this._finishList());
    this._updateGeneralCount();
    if (this.moduleType !== HEAD_MODULE_TYPE.BATTLE_PRE_FORMATION) {
      this.scheduleOnce(() => this._showEarly());
    }
  }

  private _showHead(head: GeneralHeadItem, data: GeneralData): void {
    if (!head.general_data && this._entries.length > IN_VIEW) {
      head.node.opacity = 0;
    }
    head.setData({ moduleType: this.moduleType, data });
  }

  /** Announces the selection before a long list is complete. */
  private _showEarly(): void {
    const { general } = Account.get().role;
    if (this._heads.length < general.generalList.size && !this.isLeftAlone) {
      const chosen = general.getGeneralById(GeneralListPanel.selGeneralId);
      showGeneral(chosen ?? general.allGenerals[0], this.moduleType);
    }
  }

  private _finishList(): void {
    const { _svGeneralList: list } = this;
    list.content?.getComponent(Layout)?.updateLayout();
    this.scheduleOnce(() => list.improveDC(), CULL_DELAY);
    if (!this._addEntry) {
      list.addItem({ moduleType: this.moduleType, data: null });
      this._addSlotEntry();
    }
    this._updateGeneralCount();
    this.scheduleOnce(() => this._scrollToSelect(), SELECT_DELAY);
  }

  private _addSlotEntry(): void {
    const entry = cloneNode(this._btnAdd);
    entry.name = `listItem${this._entries.length}`;
    entry.active = true;
    this._svGeneralList.content?.addChild(entry, LAST);
    entry.getComponent(GeneralHeadAddItem)?.setData();
  }

  private get _addEntry(): Node | undefined {
    return this._entries.find((node) => node.getComponent(GeneralHeadAddItem));
  }

  private _updateGeneralCount(): void {
    const { general } = Account.get().role;
    const slots = general.getGenralMaxNum();
    this._lbCount.text = `${general.generalList.size}/${slots}`;
    const { _addEntry: entry } = this;
    if (entry && slots >= CommonConfig.MAX_GENERAL_POS_COUNT) {
      entry.active = false;
    }
  }

  private _updateSingleGeneral(data: GeneralData): void {
    const head = this._heads.find(({ general_data }) => general_data?.id === data.id);
    head?.setData({ moduleType: this.moduleType, data });
  }

  private _rebuildGeneralEvent({ info }: Answers['S_2_C_REBUILD_GENERAL']): void {
    this._initGenerals();
    showGeneral(Account.get().role.general.getGeneralById(info.id) ?? null, this.moduleType);
  }

  // Choosing

  private _selectGeneral({ select_node }: { select_node: GeneralHolder }): void {
    const chosen = select_node.general_data;
    if (!chosen) {
      return;
    }
    GeneralListPanel.selGeneralId = chosen.id;
    GeneralListPanel.selGeneralPos = GeneralListPanel.selGeneralPos
      ? this._svGeneralList.offset
      : { x: 0, y: 0 };
    const old = this._oldSelectHead;
    const isSame = old?.general_data?.id === chosen.id;
    // Other panels choose without a head: the head stays the one to be unmarked.
    if (isSame && !(select_node instanceof GeneralHeadItem)) {
      return;
    }
    if (!isSame && old instanceof GeneralHeadItem && old.isValid) {
      old.selectStatus(false);
    }
    this._oldSelectHead = select_node;
  }

  /** Chooses the general who was chosen last or, if he has left, the first one. */
  private _scrollToSelect(): void {
    if (this.isLeftAlone) {
      return;
    }
    const { _svGeneralList: list } = this;
    const wanted = GeneralListPanel.selGeneralId;
    const chosen = this._heads.find(({ general_data }) => general_data?.id === wanted);
    if (chosen) {
      if (chosen !== this._oldSelectHead) {
        list.scrollToOffset({ x: 0, y: -chosen.node.y - HEAD_ROOM });
        list.improveDC();
      }
      // Whoever is chosen already is announced anew, as he is now.
      chosen.selectStatus(false);
      chosen.headClickEvent();
    } else if (this.moduleType !== HEAD_MODULE_TYPE.BATTLE_PRE_FORMATION) {
      list.scrollToTop();
      list.improveDC();
      this._heads[0]?.headClickEvent();
    }
  }

  private get _entries(): readonly Node[] {
    return this._svGeneralList.content?.children ?? [];
  }

  private get _heads(): GeneralHeadItem[] {
    return this._entries.flatMap((node) => {
      const head = node.getComponent(GeneralHeadItem);
      return head?.general_data ? [head] : [];
    });
  }
}
