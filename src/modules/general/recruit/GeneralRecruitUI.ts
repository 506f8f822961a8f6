/*
 * Runs the recruiting tab: a list of recruits with search and filters, the strip of the player's
 * own generals, and an info panel. The choice is exclusive: a recruit chosen in the list clears
 * the general to dismiss, and a head chosen in the strip clears the recruit. The chosen recruit
 * decides the price shown and whether the strip is left alone. Hiring and dismissing only send
 * requests; the answers come back as events, many of which lead to `_refresh`. That one filters
 * the recruits first, then fills the list and finds the chosen one in it again.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { ask } from '@/core/common/ask';
import { List } from '@/core/common/List';
import { toldByResult } from '@/core/common/toldByResult';
import { UIView } from '@/core/common/UIView';
import { ColorConfig } from '@/core/config/ColorConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { QUALITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { UIManager } from '@/core/manager/UIManager';
import { EditBox, ease, Label, Node, prefabRef, ref, ToggleGroup, tween } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralData, GeneralHolder } from '@/static_data/GeneralData';
import type { GeneralRow } from '@/static_data/GeneralJson';
import type { RecruitGeneralData } from '@/static_data/RecruitGeneralData';
import { StaticData } from '@/static_data/StaticData';
import { INK } from '@/theme';
import { getText } from '@/utils/getText';
import { MessageBoxOption } from '@/utils/MessageBoxOption';
import { plainText } from '@/utils/plainText';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { addPanel } from '../com/addPanel';
import { GeneralHeadItem } from '../com/GeneralHeadItem';
import { GeneralListPanel } from '../com/GeneralListPanel';
import { flyToStrip } from './flyToStrip';
import { GeneralRecruitIdItem } from './GeneralRecruitIdItem';

/** Index for no selection. */
const NONE = -1;
/**
 * Stands for an id while nobody is chosen, so no general may have it.
 */
const NOBODY = 0;
/** The step forward of a new general. */
const STEP = 40;
/** Whose recruiting belongs to the guide for new players. */
const GUIDE_GENERAL = 5;

/** The tab on which the player takes generals into his service, and sends them away. */
export class GeneralRecruitUI extends UIView {
  _prefabGeneralInfo = prefabRef();
  _prefabGeneralList = prefabRef();

  private _generalInfoNode = ref(Node, 'generalInfoNode');
  private _nodeGeneralList = ref(Node, 'nodeGeneralList');
  private _cost = ref(Node, 'costNode');
  private _costLb = ref(Label, 'costNode/costLb');
  private _editbox = ref(EditBox, 'recruitNode/editbox');
  private _list = ref(List, 'recruitNode/List');
  private _screenNode = ref(Node, 'recruitNode/screenNode');
  private _skillTC = ref(ToggleGroup, 'recruitNode/screenNode/skillTC');
  private _qualityTC = ref(ToggleGroup, 'recruitNode/screenNode/qualityTC');

  /** Selected recruit and selected general to dismiss, of whom at most one is set. */
  private _generalRecruitId = NOBODY;
  private _generalDismissId = NOBODY;
  /**
   * The head chosen in the strip. It may be destroyed while it is remembered here, hence the
   * checks of `isValid` before it is used.
   */
  private _dismissHead: GeneralHeadItem | null = null;
  /**
   * Both filters hold the place of a tab, counted from 0, or NONE; `_passesFilters` turns places
   * into table values.
   */
  private _qualityType = NONE;
  private _skilType = NONE;
  /**
   * What the list shows: the account's own map if nothing is filtered, otherwise a filtered copy.
   */
  private _recruitIds: ReadonlyMap<number, RecruitGeneralData> = new Map();
  private _selectGeneralNode: Node | null = null;
  /**
   * A place in `_recruitIds`, good only until that map changes. The id is what lasts, and
   * `_updateList` finds the place again from it.
   */
  private _selectIdx = NONE;
  private readonly _moduleType = HEAD_MODULE_TYPE.GENERAL_RECRUIT;

  override start(): void {
    super.start();
    this._onEmitEvent();
    // Both handlers are set before `_refresh` hands the list its first entries, so that these are
    // already drawn by `_renderHandler`.
    this._list.setRenderHandler(this._renderHandler, this);
    this._list.setSelectHandler(this._seletHandler, this);
    this._refresh();
    addPanel(this._prefabGeneralInfo, this._generalInfoNode, this._moduleType);
    addPanel(this._prefabGeneralList, this._nodeGeneralList, this._moduleType);
    // The buttons keep their taps for themselves.
    this.node.on('touch-end', this._hideScreen, this);
  }

  private _onEmitEvent(): void {
    // The module type limits these two events to those emitted for this tab.
    this.on(EventEnum.GENERAL_LIST_SELECT_HEAD, this._onSelectHead, this._moduleType);
    this.on(EventEnum.GENERAL_RECRUIT_INFO_UPDATE, this._onDetails, this._moduleType);
    this.on(EventEnum.GENERAL_RECRUIT_INFOS, this._refresh);
    this.on(EventEnum.GENERAL_GOT_NEW, this._refresh);
    this.on(EventEnum.GENERAL_LOAD_FINISHED, this._refresh);
    this.on(EventEnum.GENERAL_RECRUIT_DISMISS, this._refresh);
    this.on(EventEnum.GENERAL_INSIGHT_NET_BACK, this._refresh);
    this.on(EventEnum.GENERAL_RECRUIT_CRUIT, this._onRecruited);
    // More or less merit can change whether the price is payable, and so its colour.
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._showCost);
  }

  // The list of those who can come

  onSearch(): void {
    this._refresh();
  }

  private _refresh(): void {
    this._updateRecruitIds();
    this._updateList();
  }

  _updateRecruitIds(): void {
    const { recruitList } = Account.get().role.general;
    const text = this._editbox.text;
    const isFiltered = this._qualityType !== NONE || this._skilType !== NONE;
    if (!isFiltered && !text) {
      this._recruitIds = recruitList;
      return;
    }
    // The spelling of a name counts only without a filter: "madai" finds 马岱 in the full list, but
    // nobody once a quality is chosen. Behind a filter the text has to be part of the written
    // name, and an empty text matches everybody.
    const isWanted = ({ name, nameSpell, general_json }: RecruitGeneralData) =>
      isFiltered
        ? name.includes(text) && this._passesFilters(general_json)
        : name.includes(text) || nameSpell.includes(text);
    // The copy keeps the order of the account's map but does not follow its later changes, so each
    // event that alters the recruits has to lead here again.
    this._recruitIds = new Map([...recruitList].filter(([, recruit]) => isWanted(recruit)));
  }

  private _passesFilters(row: GeneralRow | null): boolean {
    const skill = StaticData.instance.skill.getSkillById(row?.skillId ?? 0);
    return (
      (this._qualityType === NONE || row?.qualityType === this._qualityType + 1) &&
      (this._skilType === NONE || skill?.type === this._skilType + 1)
    );
  }

  /** Fills the list anew; the chosen general may be gone, or out of sight. */
  _updateList(): void {
    // `indexOf` gives -1, which is NONE, if the chosen id is not among those shown. This has to be
    // settled before the array is set, because `_renderHandler` compares each index with it.
    this._selectIdx = [...this._recruitIds.keys()].indexOf(this._generalRecruitId);
    if (this._selectIdx === NONE) {
      this._forgetRecruit();
    }
    this._list.array = [...this._recruitIds.values()];
  }

  private _renderHandler(index: number, node: Node, recruit?: RecruitGeneralData): void {
    const item = node.getComponent(GeneralRecruitIdItem);
    node.active = recruit !== undefined;
    if (recruit) {
      item?.init(recruit);
    } else {
      item?.clearData();
    }
    // Set for every cell drawn, since a reused one may still carry the mark of another recruit.
    item?.selectNode(index === this._selectIdx);
    // After a new drawing the chosen recruit may sit in another node. Without this, the next
    // choice would take the mark from the wrong one.
    if (index === this._selectIdx) {
      this._selectGeneralNode = node;
    }
  }

  // Filters

  onScreen(): void {
    this._screenNode.active = true;
  }

  private _hideScreen(): void {
    this._screenNode.active = false;
  }

  _skillTcClickEvent(): void {
    // With no tab switched on the place is NONE, which lifts this filter.
    this._skilType = checkedPlace(this._skillTC);
    this._refresh();
  }

  /** Shows the selected quality. The fourth one has no tab, as it has no recruits. */
  _qualityTcClickEvent(): void {
    const place = checkedPlace(this._qualityTC);
    // Skips the missing tab: the fourth tab, at place 3, becomes 4 and so asks for quality 5,
    // while the places before it stay as they are.
    this._qualityType = place >= QUALITY_TYPE.QUALITY_3 ? place + 1 : place;
    this._refresh();
  }

  // Choosing

  _seletHandler(index: number, node: Node, recruit?: RecruitGeneralData): void {
    if (!recruit) {
      return;
    }
    this._selectIdx = index;
    // `_selectGeneralItem` reads the id from the cell and not from `recruit`, so the cell must
    // hold this recruit first.
    node.getComponent(GeneralRecruitIdItem)?.init(recruit);
    this._selectGeneralItem(node);
    node.getComponent(GeneralRecruitIdItem)?.selectNode(true);
    // Asks for the details of the recruit. By the time they come the choice may have moved on,
    // which `_onDetails` deals with.
    this.watch(Protocol.C_2_S_GENERAL_INFOS, { general_id: recruit.id });
  }

  _selectGeneralItem(node: Node): void {
    // The cell chosen last may be tapped again, and then it keeps its mark.
    if (this._selectGeneralNode !== node) {
      this._selectGeneralNode?.getComponent(GeneralRecruitIdItem)?.selectNode(false);
    }
    this._selectGeneralNode = node;
    this._generalRecruitId = node.getComponent(GeneralRecruitIdItem)?.general_data?.ident ?? NOBODY;
    this._generalDismissId = NOBODY;
    // Otherwise the strip could choose one of its own heads while it is still being listed, and
    // the recruit would be dropped through `_onSelectHead`.
    this._leaveStripAlone(true);
    if (this._dismissHead?.isValid) {
      this._dismissHead.selectStatus(false);
    }
    this._showCost();
    NewGuideMgr.instance.doNextGuide();
  }

  private _onSelectHead({ select_node }: { select_node: GeneralHolder }): void {
    this._generalDismissId = select_node.general_data?.id ?? NOBODY;
    // Only a real head can lose its mark later, so any other holder leaves just the id behind.
    this._dismissHead = select_node instanceof GeneralHeadItem ? select_node : null;
    this._forgetRecruit();
  }

  /** What is known of a recruit may come when the player has turned to one of his own generals again. */
  private _onDetails(): void {
    // Announces the own general once more, so that whoever listens turns back to him from the
    // recruit's details. The event also runs through `_onSelectHead`, which merely sets the same
    // values again.
    if (this._generalDismissId !== NOBODY && this._dismissHead?.isValid) {
      const choice = { select_node: this._dismissHead };
      EventCenter.instance.emit(EventEnum.GENERAL_LIST_SELECT_HEAD, choice, this._moduleType);
    }
  }

  /**
   * Drops node, index and id together, so that no part of an old choice is left. The general to
   * dismiss is not touched, because `_onSelectHead` has set him just before calling this.
   */
  private _forgetRecruit(): void {
    this._selectGeneralNode?.getComponent(GeneralRecruitIdItem)?.selectNode(false);
    this._selectGeneralNode = null;
    this._selectIdx = NONE;
    this._generalRecruitId = NOBODY;
    this._leaveStripAlone(false);
    this._showCost();
  }

  /** The strip of the player's own generals may still be on its way, or come anew. */
  private _leaveStripAlone(isLeftAlone: boolean): void {
    const strip = this._nodeGeneralList.getComponentInChildren(GeneralListPanel);
    if (strip) {
      strip.isLeftAlone = isLeftAlone;
    }
  }

  private _showCost(): void {
    this._cost.active = this._generalRecruitId !== NOBODY;
    this._costLb.text = this._price;
    this._costLb.node.color = this._canPay ? INK.gold : INK.loss;
  }

  /** Price of the selected general in merit. */
  private get _price(): number {
    return StaticData.instance.general.getItemById(this._generalRecruitId)?.cost ?? 0;
  }

  private get _canPay(): boolean {
    // Merit equal to the price is enough: 500 pays for 500, and 499 does not.
    return Account.get().role.geste >= this._price;
  }

  // Coming and going

  _upClickEvent(): void {
    // The checks run in a fixed order and the first to fail gives the only message: a full roster
    // comes before a missing choice, and that before too little merit.
    const { general } = Account.get().role;
    if (general.generalList.size >= general.getGenralMaxNum()) {
      warn('general.recruit.tip.1');
      return;
    }
    const general_id = this._generalRecruitId;
    // Covers both nobody being chosen and somebody who is no longer among the recruits.
    if (!general.recruitList.has(general_id)) {
      warn('createAccount.notice.select');
      return;
    }
    if (!this._canPay) {
      warn('lk.tech.error2');
      return;
    }
    // The guide moves on only after all the checks, so a refused tap does not count as its step.
    if (general_id === GUIDE_GENERAL) {
      NewGuideMgr.instance.doNextGuide();
    }
    const { C_2_S_RECRUIT_GENRAL, S_2_C_CRUITEGENERAL_RES } = Protocol;
    // The answer is named along with the request; a second tap before it has come does not pay
    // again.
    ask(C_2_S_RECRUIT_GENRAL, { general_id }, S_2_C_CRUITEGENERAL_RES, toldByResult);
  }

  _downClickEvent(): void {
    const { general: roster, equipment } = Account.get().role;
    const general_id = this._generalDismissId;
    const general = roster.getGeneralById(general_id);
    // Here too the first obstacle is the one told. A general with a post hears of it even if he is
    // the last one, and a roster of one is refused before it matters whether anybody is chosen.
    if (roster.inheritCellGenerals.has(general_id)) {
      warn('generalAppoint.error.dismiss');
    } else if (roster.generalList.size === 1) {
      warn('child.hint.text4');
    } else if (!general) {
      warn('createAccount.notice.select');
    } else if (equipment.equipWearList.get(general_id)?.size) {
      warn('child.hint.text5', nameOf(general));
    } else {
      this._askToDismiss(general);
    }
  }

  private _askToDismiss(general: GeneralData): void {
    const quality = general.general_json?.qualityType ?? QUALITY_TYPE.QUALITY_1;
    // Colours are listed from 0 and qualities count from 1. The entry is an opening tag, which the
    // next line closes behind the name.
    const colour = ColorConfig.GENERAL_RICH_TEXT_COLOR[quality - 1];
    const name = `${colour}[${plainText(nameOf(general))}]</c>`;
    const option = new MessageBoxOption(
      StringUtil.format(getText('dialog.recruit.dismiss.text1'), name),
    );
    // Sends the id of the general named in the question, not `_generalDismissId`, which may have
    // changed while the box was open.
    option.success = () => {
      ask(
        Protocol.C_2_S_DISMISSGENERAL,
        { general_id: general.id },
        Protocol.S_2_C_DISMISSGENERAL_RES,
        toldByResult,
      );
    };
    UIManager.instance.open(ViewModule.MESSAGE_BOX_VIEW, option);
  }

  /** Moves the new general's head to the others, and selects him. */
  private _onRecruited(id: number): void {
    // The head has to be found before `_refresh` fills the cells anew, as it is the starting point
    // of the flight. If it is not on the scene, nothing flies and the rest goes on.
    const item = this._list.items.find(
      (node) => node.getComponent(GeneralRecruitIdItem)?.general_data?.ident === id,
    );
    if (item?.activeInScene) {
      flyToStrip(item, this._nodeGeneralList);
    }
    // Set on the class, so the choice is kept even while the strip has no panel yet.
    GeneralListPanel.selGeneralId = id;
    this._refresh();
    this._stepForward();
  }

  private _stepForward(): void {
    // The figure belongs to the panel added in `start`; as long as that has no children, nobody
    // steps forward.
    const figure = this._generalInfoNode.children[0]?.find('headNode/iconSp/figure');
    if (figure) {
      // Two relative moves that cancel out: 40 forward in 0.2 seconds and 40 back in 0.3, wherever
      // the figure stands.
      tween(figure).by(0.2, { x: STEP }, ease.sineOut).by(0.3, { x: -STEP }).start();
    }
  }
}

/** The place of the switch that is on, from 0. */
function checkedPlace({ toggles, checked }: ToggleGroup): number {
  return checked ? toggles.indexOf(checked) : NONE;
}

/** A child goes by the name that its parents gave it. */
function nameOf({ id, isChild, general_json }: GeneralData): string {
  // Without a record of the child the table name is used, and without a table row an empty text.
  const child = isChild ? Account.get().role.child.getChildDataByGeneralId(id) : null;
  return child?.name ?? general_json?.name ?? '';
}
