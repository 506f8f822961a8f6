/*
 * Fills a scrolling list with one head per general of the account and keeps track of who is
 * selected in it. Events that change the roster rebuild the rows, and the last step of each
 * rebuild restores or makes the selection. A selection comes in as an event on the channel of
 * `moduleType`, whether a head or another panel caused it, and the remembered holder then serves
 * as the source for unmarking, re-announcing and the raid question. The count and the button for
 * more room follow the number of slots.
 */
import { Account } from '@/cache/account/Account';
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { showGeneral } from '@/cache/general/showGeneral';
import { fillInTurns } from '@/core/common/fillInTurns';
import { keepRows } from '@/core/common/keepRows';
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, optionalRef, prefabRef, ref, ScrollView } from '@/engine';
import type { GeneralData, GeneralHolder } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { plainText } from '@/utils/plainText';
import { StringUtil } from '@/utils/StringUtil';
import { buyGeneralSlots } from './buyGeneralSlots';
import { GeneralHeadItem } from './GeneralHeadItem';

/** Largest number of visible heads. */
const IN_VIEW = 8;
/** Drawing order behind all heads. */
const LAST = 999;
/** Distance of two heads in a vertical list. */
const STEP = 100;
/** Height of heads in a row below the formation. */
const HANGING_Y = -66;
const SCROLL_DELAY = 0.01;

/**
 * A list of generals on screens of their own, from which they are picked or dragged. The prefab says what it serves
 * by `moduleType`. It may have a count, a button for more room, and one that confirms a choice for a raid.
 */
export class GeneralListUI extends UIItem {
  /**
   * Must be set before `start`, which subscribes to selections under the value it finds then.
   */
  moduleType = HEAD_MODULE_TYPE.NONE;
  _generalPrefab = prefabRef();
  /** Holds the heads. */
  _listNode = ref(Node);
  /** General to select first; 0 for the first one. */
  _scrollGeneralId = 0;

  private _listView = ref(ScrollView, 'svList');
  private _sureBtnNode = optionalRef(Node, 'btnSure');
  private _lbCount = optionalRef(Label, 'lbCount');

  private _addNode: Node | null = null;
  /**
   * Can be a holder that is not a head, or a head that has since been destroyed, so its general's
   * id is what identifies the selection.
   */
  private _oldSelectHead: GeneralHolder | null = null;

  override start(): void {
    // The wrapper drops whatever the event carries, which would otherwise arrive as `generalId`.
    const rebuild = () => this._initGenerals();
    this.on(EventEnum.GENERAL_LIST_SELECT_HEAD, this._selectGeneral, this.moduleType);
    this.on(EventEnum.GENERAL_UPDATE_SINGLE_GENERAL, this._updateSingleGeneral);
    this.on(EventEnum.GENERAL_ADD_GENERAL_POS_EVENT, this._updateGeneralCount);
    this.on(EventEnum.GENERAL_RECRUIT_CRUIT, rebuild);
    this.on(EventEnum.GENERAL_RECRUIT_DISMISS, rebuild);
    this.on(EventEnum.GENERAL_INSIGHT_NET_BACK, rebuild);
    this.on(EventEnum.GENERAL_LOAD_FINISHED, rebuild);
    this._initUI();
    this._initGenerals();
  }

  private _initUI(): void {
    this._addNode = this._listNode.find('btnAdd');
    // A list without "btnAdd" is allowed; `_addNode` then stays null and the count leaves it
    // alone.
    if (this._addNode) {
      this._addNode.zIndex = LAST;
      this._addNode.on('click', buyGeneralSlots, this);
    }
    this._sureBtnNode?.on('click', this._askForRaid, this);
  }

  // The heads

  _initGenerals(generalId = 0): void {
    // Rows are keyed by general id, so a head belongs to a general and not to a place in the list.
    // The selection waits for the final callback, because it looks heads up by the general they
    // show.
    const { allGenerals } = Account.get().role.general;
    const headOf = keepRows(
      this._listNode,
      this._generalPrefab,
      GeneralHeadItem,
      allGenerals,
      ({ id }) => id,
    );
    const show = (general: GeneralData) => this._showHead(headOf(general), general);
    fillInTurns(this, allGenerals, IN_VIEW, show, () => this._choose(generalId));
    this._updateGeneralCount();
  }

  private _showHead(head: GeneralHeadItem, general: GeneralData): void {
    head.setItemMoudleType(this.moduleType);
    head.initItem(general);
    if (this.moduleType === HEAD_MODULE_TYPE.BATTLE_PRE_FORMATION) {
      head.node.y = HANGING_Y;
    }
  }

  /** Whoever is chosen stays so, and is shown as he is now. */
  private _choose(generalId: number): void {
    // Before a battle nobody is preselected: the list just returns to its left end.
    if (this.moduleType === HEAD_MODULE_TYPE.BATTLE_PRE_FORMATION) {
      this._listView.scrollToLeft();
      return;
    }
    // `_scrollGeneralId` outranks the argument. If both are 0, the first head is clicked; if the
    // wanted general is not in the list, nothing is clicked.
    const wanted = this._scrollGeneralId || generalId;
    if (!this._chosen && this._scrollGeneralId) {
      this.scheduleOnce(() => this._scrollTo(wanted), SCROLL_DELAY);
    }
    // The screen around the list is ready to listen in the next frame.
    this.scheduleOnce(() => {
      // Evaluated after the delay, so a selection made in the meantime wins over the default
      // click. The division turns milliseconds into the seconds that `scheduleOnce` takes.
      if (this._chosen) {
        showGeneral(this._chosen.general_data, this.moduleType);
      } else {
        (wanted ? this._headOf(wanted) : this._heads[0])?.headClickEvent();
      }
    }, CommonConfig.DOUBLE_CLICK_TIME / 1000);
  }

  private _scrollTo(generalId: number): void {
    const { allGenerals } = Account.get().role.general;
    // An unknown id gives -1, which ends at offset 0, the top. Place 3 of 10 gives 3 * 100 = 300,
    // while place 9, the last, uses the largest offset so that its head is fully reached. A single
    // general counts as the first and stays at 0.
    const place = allGenerals.findIndex(({ id }) => id === generalId);
    const isLast = place === allGenerals.length - 1 && place > 0;
    const y = isLast ? this._listView.maxOffset.y : Math.max(0, place) * STEP;
    this._listView.scrollToOffset({ y });
  }

  _updateSingleGeneral(general: GeneralData): void {
    this._headOf(general.id)?.initItem(general);
  }

  _updateGeneralCount(): void {
    const { general } = Account.get().role;
    const slots = general.getGenralMaxNum();
    if (this._lbCount) {
      this._lbCount.text = `${general.generalList.size}/${slots}`;
    }
    if (this._addNode) {
      // Set in both directions on each update: the button shows below the maximum and disappears
      // once it is reached.
      this._addNode.active = slots < CommonConfig.MAX_GENERAL_POS_COUNT;
    }
  }

  _selectGeneral({ select_node }: { select_node: GeneralHolder }): void {
    const old = this._oldSelectHead;
    // Choosing the same general again keeps the old holder, so its mark is not removed.
    if (!select_node.general_data || old?.general_data?.id === select_node.general_data.id) {
      return;
    }
    // Only a living head has a mark to remove; other panels can be the holder, and a rebuild may
    // have destroyed the head.
    if (old instanceof GeneralHeadItem && old.isValid) {
      old.selectStatus(false);
    }
    this._oldSelectHead = select_node;
  }

  /**
   * Looks the head up by id at each call, so it also finds the general when another panel chose
   * him, and gives undefined once he has left the list.
   */
  private get _chosen(): GeneralHeadItem | undefined {
    return this._headOf(this._oldSelectHead?.general_data?.id);
  }

  private _headOf(generalId?: number): GeneralHeadItem | undefined {
    return this._heads.find(({ general_data }) => general_data?.id === generalId);
  }

  private get _heads(): GeneralHeadItem[] {
    // Children without the component, such as "btnAdd", are dropped here, so the first entry is a
    // real head.
    return this._listNode.children.flatMap((node) => node.getComponent(GeneralHeadItem) ?? []);
  }

  // For a raid together with other players

  private _askForRaid(): void {
    const general = this._oldSelectHead?.general_data;
    if (!general) {
      return;
    }
    const { TITLE_YELLOW, PURPLE, GENERAL_COLOR } = ColorConfig;
    // Qualities count from 1 and the colours from 0: quality 4 takes `GENERAL_COLOR[3]`. Without
    // static data the first colour is used.
    const quality = general.general_json?.qualityType ?? 1;
    const question = [
      StringUtil.rich(getText('crossBattle.text94'), TITLE_YELLOW),
      StringUtil.rich(plainText(general.name), GENERAL_COLOR[quality - 1]),
      StringUtil.rich(getText('crossBattle.text95'), TITLE_YELLOW),
      StringUtil.rich(soldierNameOf(general), PURPLE),
      StringUtil.rich(getText('crossBattle.text96'), TITLE_YELLOW),
    ];
    // The callback keeps the general named in the question, so a selection changed while the box
    // is open does not alter whom the request sends.
    MessageBox.Show(question.join(''), '', () => {
      CrossBattle.instance.msg.selectGeneralReq(general.id);
      UIManager.instance.hide(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL);
    });
  }
}

/**
 * An unknown soldier gives an empty name, and the question is still put together.
 */
const soldierNameOf = ({ fighterId }: GeneralData): string =>
  StaticData.instance.soldier.getSoldierById(fighterId)?.name ?? '';
