/*
 * Shows the corps with a search, the player's own one above them, and buttons that follow from
 * cropsState. CropsPage keeps the entries and the selection, asks _shown and _list what to draw
 * and where, and calls _updateState after a redraw or a choice. The ids and names come first and
 * make up the entries; details follow in pages and are written into those same objects, and the
 * message that ends a page redraws the list. Events about the player's state lead to the same
 * redraw, or to _updateButtons alone.
 */
import { Account } from '@/cache/account/Account';
import type { CropInfo } from '@/cache/crops/CropInfo';
import { CDManager } from '@/cache/role/CDManager';
import { ask } from '@/core/common/ask';
import { onPage } from '@/core/common/onPage';
import { ReuseScrollCtl } from '@/core/common/ReuseScrollCtl';
import { shine } from '@/core/common/shine';
import { CropsDetailPanelTypeEnum, CropsStateEnum } from '@/core/enum/CropsEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, EditBox, Node, RichText, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { INK } from '@/theme';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { CropDetailView } from './CropDetailView';
import { CropsPage } from './CropsPage';
import { CropWorldItem } from './CropWorldItem';

/**
 * Key under which _onUpdateDisbandInfo stores the waiting time and _updateButtons reads it.
 */
const DISBAND_CD = 'disband_cd';
const CONTENT = 'centerPanel/content';
/** Positions of the apply button: alone, or beside the one that withdraws. */
const [ALONE, BESIDE] = [onPage(316, 0).x, onPage(186, 0).x];

/**
 * All corps of the server. Players without one apply or found their own; members can leave theirs.
 */
export class CropWorldView extends CropsPage<CropInfo> {
  protected readonly _menuId = MOUDLE_TYPE.MOUDLE_CROP_WORLD;

  private _detailPanel = ref(CropDetailView, 'centerPanel/crop_detail_ui');
  private _scrollView = ref(ReuseScrollCtl, `${CONTENT}/scroll`);
  private _scrollViewLimited = ref(ReuseScrollCtl, `${CONTENT}/scrollLimited`);
  private _nothing = ref(Node, `${CONTENT}/nothing`);
  private _myLegion = ref(Node, `${CONTENT}/myLegion`);
  private _myItem = ref(CropWorldItem, `${CONTENT}/myLegion/content/crop_world_item`);
  private _searchBox = ref(EditBox, `${CONTENT}/bottomBar/search_box`);
  private _searchBtn = ref(Button, `${CONTENT}/bottomBar/search_btn`);
  private _searchCancelBtn = ref(Node, `${CONTENT}/bottomBar/search_cancel_btn`);
  private _applyBtn = ref(Node, `${CONTENT}/bottomBar/apply_btn`);
  private _cancelApplyBtn = ref(Node, `${CONTENT}/bottomBar/cancel_apply_btn`);
  private _createBtn = ref(Button, `${CONTENT}/bottomBar/create_btn`);
  private _signOutBtn = ref(Button, `${CONTENT}/bottomBar/sign_out_btn`);
  private _cdTime = ref(RichText, `${CONTENT}/bottomBar/cd_time`);

  /** Result of the last search; null while the whole list is shown. */
  private _searchDatList: CropInfo[] | null = null;

  override onLoad(): void {
    super.onLoad();
    this._detailPanel.type = CropsDetailPanelTypeEnum.DECLARATION;
    this._myItem.markOwn();
    this.on(EventEnum.SELF_CROPS_INFO_UPDATE, this._onSelfDataUpdate);
    this.on(EventEnum.ALL_CROPS_ID_NAME_END, this._onLegionIdNameList);
    // The countdown text and the locked buttons depend on running times, so they are set again
    // with each update of these.
    this.on(EventEnum.CD_TIME_UPDATE, this._updateButtons);
    this.on(EventEnum.CROPS_PERSON_INFO_UPDATE, this._updateForOwnCropInfo);
    this.on(EventEnum.CROPS_STATE_UPDATE, this._updateForOwnCropInfo);
    this.on(EventEnum.CROPS_PAGE_INFO_UPDATE, this._onLoadCropsInfoPage);
    this.on(EventEnum.CROP_ADD_CROP, this._onCreateCrops);
    this.on(EventEnum.ROLE_LOAD, this._forgetQuestions);
    this.hear(Protocol.S_2_C_LOAD_CROPS_INFO_PER_PAGE_END, this._reflashList);
    this.hear(Protocol.S_2_C_EXIT_CROPS, this._onExitCrops);
    this.hear(Protocol.S_2_C_UPDATE_DISBAND_INFO, this._onUpdateDisbandInfo);
    this.hear(Protocol.S_2_C_DISBAND_CROPS, this._onDisbandCrops);
    // Draws the page with what is known already. Until the names arrive _entries is null, and the
    // list starts out empty.
    this._updateForOwnCropInfo();
    this.watch(Protocol.C_2_S_LOAD_CROPS_INFO, {});
  }

  override onDestroy(): void {
    // The entries can outlive the page, so a flag left on a waiting one would keep a later page
    // from asking for its details.
    this._forgetQuestions();
    super.onDestroy();
  }

  // The list

  protected get _list(): ReuseScrollCtl {
    // Each scroll view is filled separately: CropsPage remembers the listed ids per view and
    // creates the rows when a view is first used, for example after the player has joined a corps.
    return isMember() ? this._scrollViewLimited : this._scrollView;
  }

  protected override get _shown(): readonly CropInfo[] {
    // An empty search result is not null, so it shows an empty list and not the whole one.
    return this._searchDatList ?? this._entries ?? [];
  }

  /** Takes the list once; later messages do not reorder it while the page is open. */
  private _onLegionIdNameList(): void {
    // Copies the array but not its entries. Adding and removing here leaves the source array
    // alone, while details written into an entry are seen by whoever else holds it.
    this._entries ??= [...corps().cropsIdNameAry];
    corps().requestMyCropsInfo();
    this._reqPageInfo();
    this._reflashList();
  }

  protected _askFor(crops_id_list: number[]): void {
    Connection.get().send(Protocol.C_2_S_LOAD_CROPS_INFO_PER_PAGE, { crops_id_list });
  }

  /** Drops unanswered requests for details, so that the next page asks for them again. */
  private _forgetQuestions(): void {
    for (const entry of this._entries ?? []) {
      // Loaded entries keep the flag and waiting ones lose it, which lets _reqPageInfo pick them
      // again.
      entry.isStartLoad = entry.isLoaded;
    }
  }

  private _onLoadCropsInfoPage(page: readonly CropInfo[]): void {
    // The name is taken out so that the entry keeps the one it was listed with. The rest goes into
    // the existing object, which a search result and the selection may share. Ids that are not in
    // the list are passed over.
    for (const { crops_id, crops_name: _, ...details } of page) {
      const entry = this._find(crops_id);
      if (entry) {
        Object.assign(entry, details, { isLoaded: true });
      }
    }
  }

  private _onDisbandCrops({ crops_id }: Answers['S_2_C_DISBAND_CROPS']): void {
    // Both a list that has not arrived and an unknown id give -1, and nothing is removed.
    const place = this._entries?.findIndex((entry) => entry.crops_id === crops_id) ?? -1;
    if (place >= 0) {
      this._entries?.splice(place, 1);
    }
    this._reflashList();
  }

  // Searching

  onSearch(): void {
    const { text } = this._searchBox;
    // Finds the text anywhere in a name and heeds case: "ab" finds "Crab" but not "ABC". Empty
    // text, or a list that has not arrived, leads back to the whole list.
    const found = this._entries?.filter(({ crops_name }) => crops_name.includes(text));
    this._searchDatList = text && found ? found : null;
    this._reflashList();
  }

  onCancelSearch(): void {
    // Cleared before the redraw, because that ends in _onEditBoxHandler, which reads the field to
    // lock the search button.
    this._searchBox.text = '';
    this._searchDatList = null;
    this._reflashList();
  }

  _onEditBoxHandler(): void {
    this._searchBtn.interactable = this._searchBox.text !== '';
    // Depends on the result and not on the text, so a search can still be cancelled after the
    // field has been emptied.
    this._searchCancelBtn.active = this._searchDatList !== null;
  }

  // Player's own corps

  private _onSelfDataUpdate(): void {
    const { selfCropsInfo } = corps();
    if (selfCropsInfo) {
      this._myItem.initData(selfCropsInfo, this._selItemCallBack);
      // This item stands outside the scroll view, where _selItemCallBack sets the marks, so it is
      // kept unmarked.
      this._myItem.showSel(false);
      // Compared by id, which also holds if the list has a separate object for the same corps.
      if (this._selected?.crops_id === selfCropsInfo.crops_id) {
        this._updateInfoPanel();
      }
    }
  }

  /** Shows the player's own corps above the list. */
  private _updateForOwnCropInfo(): void {
    this._myLegion.active = isMember();
    this._scrollViewLimited.node.active = isMember();
    this._scrollView.node.active = !isMember();
    this._onSelfDataUpdate();
    this._reflashList();
  }

  private _updateInfoPanel(): void {
    this._detailPanel.updateData(this._selected);
  }

  protected _updateState(): void {
    this._updateInfoPanel();
    this._updateButtons();
  }

  private _updateButtons(): void {
    this._onEditBoxHandler();
    // Without a search the length is undefined, so the notice appears only for a search that found
    // nothing, not while the list is still loading.
    this._nothing.active = this._searchDatList?.length === 0;
    const { cropsState } = corps();
    const isFree = cropsState === CropsStateEnum.NONE;
    const isWaiting = cropsState === CropsStateEnum.APPLY;
    this._cancelApplyBtn.active = isWaiting;
    // Makes room for the button that withdraws the application, which is visible in the same
    // state.
    this._applyBtn.x = isWaiting ? BESIDE : ALONE;
    this._signOutBtn.node.active = isMember();
    this._signOutBtn.interactable = CDManager.instance.getCDTime(DISBAND_CD) <= 0;
    this._createBtn.interactable = isFree;
    // While an application waits, the apply button, the found button and the text keep their
    // visibility and content; founding is locked above.
    if (!isWaiting) {
      // The waiting time counts only for players without a corps. With 90 seconds left the apply
      // button is hidden, the found button is shown and the text counts down; at 0 the apply
      // button returns and the text is empty.
      const left = isFree ? CDManager.instance.getCDTime(CDTimeEnum.JOIN_CORPS) : 0;
      this._applyBtn.active = isFree && left <= 0;
      this._createBtn.node.active = isFree;
      this._cdTime.text = left > 0 ? restText(left) : '';
    }
  }

  // Applying, founding and leaving

  onApply(): void {
    if (!this._selected) {
      return;
    }
    const { crops_id, country_id } = this._selected;
    // Only a corps of the player's own country can be applied to; otherwise nothing is sent.
    if (country_id !== Account.get().role.countryId) {
      warn('dialog.cg.error1');
      return;
    }
    // Holds the state from before the request, which the answer is compared with below.
    const isWaiting = corps().cropsState === CropsStateEnum.APPLY;
    if (!isWaiting) {
      // A former application is over.
      corps().appliedId = 0;
    }
    const news = Protocol.S_2_C_LOAD_CROPS_PERSON_INFO;
    ask(Protocol.C_2_S_APPLY_JOIN_CROPS, { crops_id }, news, {
      // The state in the answer decides: NONE is a refusal, and APPLY after an application was
      // already waiting means that the earlier one still stands. In the other cases, a first
      // application or immediate membership, the id is remembered.
      onAnswer: ({ crops_state }) => {
        if (crops_state === CropsStateEnum.NONE) {
          warn('crops.refused');
        } else if (isWaiting && crops_state === CropsStateEnum.APPLY) {
          warn('dialog.cg.applied.already');
        } else {
          corps().appliedId = crops_id;
        }
      },
    });
  }

  onCancelApply(): void {
    ask(Protocol.C_2_S_APPLY_EXIT_CROPS, {}, Protocol.S_2_C_APPLY_EXIT_CROPS);
  }

  onCreate(): void {
    UIManager.instance.open(ViewModule.CROPS_CREATE_VIEW);
  }

  onSignOut(): void {
    const { selfCropsInfo } = corps();
    const isLeader = selfCropsInfo?.crops_leader_name === Account.get().role.accName;
    // A leader can leave only as the last member. With a current_num of 1 the question is the
    // leader's own; with 2 or more the request is not made.
    if (isLeader && selfCropsInfo.current_num > 1) {
      warn('dialog.cg.error2');
      return;
    }
    const question = getText(isLeader ? 'dialog.cg.text12' : 'dialog.cg.text11');
    MessageBox.Show(question, '', this._exitCrops);
  }

  private readonly _exitCrops = (): void => {
    ask(Protocol.C_2_S_EXIT_CROPS, {}, Protocol.S_2_C_EXIT_CROPS);
  };

  /** Adds the player's new corps to the list, and plays the founding animation. */
  private _onCreateCrops(info: CropInfo): void {
    // The corps may be listed already, so it is added only if its id is new, and then at the top.
    // If the list has not arrived, nothing is added.
    if (!this._find(info.crops_id)) {
      this._entries?.unshift(info);
    }
    // A search could filter the new corps out, and the redraw would then select the first entry
    // instead. Both fields must be set before _updateForOwnCropInfo, which redraws the list and
    // keeps the selection by id.
    this._searchDatList = null;
    this._selected = info;
    this._updateForOwnCropInfo();
    shine(this._detailPanel.emblem);
  }

  private _onExitCrops({ result }: Answers['S_2_C_EXIT_CROPS']): void {
    if (result === 0) {
      this._updateForOwnCropInfo();
    }
  }

  private _onUpdateDisbandInfo({ disband_cd }: Answers['S_2_C_UPDATE_DISBAND_INFO']): void {
    // A value of 0 or less leaves a time that was stored earlier untouched.
    if (disband_cd > 0) {
      CDManager.instance.setCD(DISBAND_CD, disband_cd);
      this._updateButtons();
    }
  }
}

const corps = () => Account.get().role.crops;
const isMember = () => corps().cropsState === CropsStateEnum.CROPS;

/** Text for the seconds until the player may join another corps. */
function restText(seconds: number): string {
  const time = StringUtil.rich(DateTimeUtil.downTime(seconds), INK.gold);
  // The outline is put around the finished sentence, so it covers the gold time as well as the
  // words.
  return StringUtil.wrapOutline(StringUtil.format(getText('legion.world.text7'), time));
}
