/*
 * Keeps two lists of heads in step with the confidant model and switches the right side between
 * search, info, talk and event panels. News arrives through the listeners set in onLoad: requests
 * for a panel go to _showPanel, changes of data to _updateConfidantData. The search panel is
 * created here at its first use, while the info, talk and event panels are handled by the methods
 * of PanelHost. A choice of a head marks it in its list and then opens the info panel, and ending
 * a bond starts from the record which that panel holds.
 */
import { Account } from '@/cache/account/Account';
import type { Confidant } from '@/cache/confidant/Confidant';
import type { ConfidantPanel, ShownPerson } from '@/cache/confidant/ConfidantPanel';
import { refusedByLady } from '@/cache/confidant/refusedByLady';
import { ask } from '@/core/common/ask';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import {
  CONFIDANT_BREAK_TYPE,
  CONFIDANT_PANEL_KEY,
  CONFIDANT_SHOW_TYPE,
} from '@/core/enum/ConfidantEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { GOLD_PAY_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, type PointerInput, prefabRef, ref, Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { PANEL_INDEX, PanelHost, show } from '../PanelHost';
import { ConfidantSearchPanel } from '../search/ConfidantSearchPanel';
import { AddedAttributes } from './AddedAttributes';
import { HeadList } from './HeadList';

const { CONFIDANT, BEAUTY } = CONFIDANT_SHOW_TYPE;
const { BREAK, ZHI_CHI, MO_LU } = CONFIDANT_BREAK_TYPE;
const Key = CONFIDANT_PANEL_KEY;

const RESOURCES = [REWARD_GOODS_TYPE.GOLD, REWARD_GOODS_TYPE.COIN];
/** Seconds until the sums follow a change of level. */
const SUM_LATER = 0.18;
/** Largest height of the list of heads, and its distance from the sums below. */
const HEADS = { most: 468, apart: 8 } as const;
/**
 * Start value of _curPanelType, so that the first request for the search panel in start is not
 * taken for a repeated one.
 */
const NO_PANEL = -1;

/**
 * Screen of the confidants: at the left all ladies whom the player knows, at the right the bridge
 * or one of them.
 */
export class ConfidantUI extends PanelHost {
  _searchPrefab = prefabRef();

  private _head = ref(CommonHeadView, 'bg/headNode/common_head_ui');
  private _infoToggle = ref(Toggle, 'bg/infoBar/infoToggle');
  private _confidantNode = ref(Node, 'bg/lists/confidantNode');
  private _beautyNode = ref(Node, 'bg/lists/beautyNode');
  private _confidantList = ref(HeadList, 'bg/lists/confidantNode/leftList');
  private _beautyList = ref(HeadList, 'bg/lists/beautyNode/leftList');
  private _attributes = ref(AddedAttributes, 'bg/lists/confidantNode/leftList/stateNode');
  private _numLb = ref(Label, 'bg/lists/confidantNode/leftList/numLb');

  /**
   * Decides which list is visible. The beauty list is refreshed only while this is BEAUTY.
   */
  private _curShowType = CONFIDANT;
  private _curPanelType: CONFIDANT_PANEL_KEY | typeof NO_PANEL = NO_PANEL;
  protected readonly _mouth = { x: -94, y: 140 };
  private _searchPanelTs: ConfidantSearchPanel | null = null;

  private get _model(): Confidant {
    return Account.get().role.confidant;
  }

  override onLoad(): void {
    super.onLoad();
    // The count stays hidden until _updateConfidantLimit finds a limit above 0.
    this._numLb.node.active = false;
    this._showBreakBtn(false);
    this.on(EventEnum.CONFIDANT_SHOW_PANEL, this._showPanel);
    this.on(EventEnum.CONFIDANT_INFO_UPDATE, this._updateConfidantData);
    this.on(EventEnum.CONFIDANT_PERSON_INFO_UPDATE, this._onPerson);
    this.on(EventEnum.CONFIDANT_CHOOSE_CONFIDANT, this._onChooseConfidant);
    this.on(EventEnum.CONFIDANT_NUMBER_LIMIT, this._updateConfidantLimit);
    this.on(EventEnum.CONFIDANT_HIDE_TALK_PANEL, this._hideTalk);
    this.on(EventEnum.CONFIDANT_SHOW_BREAK_BTN, this._showBreakBtn);
    this.on(EventEnum.CONFIDANT_PERSONINFO_CLEAR, this._personInfoClear);
  }

  override start(): void {
    super.start();
    this._head.resTypeAry = RESOURCES;
    this._head.closeBtn.on('click', this.disposeSelf, this);
    this._attributes.node.on('resized', this._shareRoom, this);
    this._showPanel({ key: Key.SEARCH_PANEL });
    this._updateConfidantData();
    this._updateConfidantLimit();
    // The mansion asks for the same.
    if (!UIManager.instance.getView(ViewModule.MANSION_VIEW)) {
      this.watch(Protocol.C_2_S_CONFIDANT_NPC_INFO);
      this._model.lookAgain();
      this.onStale(() => this._model.lookAgain());
    }
  }

  /** Ends an automatic search, whose results would not be seen. */
  override onDestroy(): void {
    this._model.isAutoTalking = false;
    super.onDestroy();
  }

  // Panels

  private _showPanel(panel: ConfidantPanel): void {
    // A repeated request for the search panel must not run _showSearch again, which would clear
    // the chosen head and hide the break button. Other panels do pass when repeated, since their
    // params may concern another lady.
    if (panel.key === Key.SEARCH_PANEL && this._curPanelType === Key.SEARCH_PANEL) {
      return;
    }
    this._curPanelType = panel.key;
    switch (panel.key) {
      case Key.BEAUTY_INFO:
        show(this._searchPanelTs, false);
        this._showInfo(panel.params.data, panel.params.type);
        break;
      case Key.TALK_PANEL:
        this._showTalk(panel.params.data);
        // A talk leaves the search panel as it is, so its number is brought up to date here if the
        // panel exists.
        this._searchPanelTs?.updateTalkNum();
        break;
      case Key.HINT_PANEL:
        this._openTalk()?.showHint(panel.params.str, panel.params.type);
        break;
      case Key.SEARCH_PANEL:
        this._showSearch();
        break;
      case Key.MARRY_PANEL:
        this._showEvent(panel.key);
    }
  }

  private _showSearch(): void {
    // Created at the first request and then kept; later requests just show it and update its
    // content.
    this._searchPanelTs ??= this._addPanel(
      this._searchPrefab,
      ConfidantSearchPanel,
      PANEL_INDEX.INDEX_SEARCH,
    );
    show(this._infoPanel, false);
    show(this._searchPanelTs, true);
    this._searchPanelTs?.updateInfo();
    this._showBreakBtn(false);
    // With 0 as the chosen id, heads of ladies with any other id lose their mark in both lists.
    this._chooseHead(0);
  }

  // The lists

  onClickTitleBtn({ node }: Toggle): void {
    // The tab is recognised by the name of its node. A toggle with any name but btnConfidant
    // selects the beauties.
    this._curShowType = node.name === 'btnConfidant' ? CONFIDANT : BEAUTY;
    this._confidantNode.active = this._curShowType === CONFIDANT;
    this._beautyNode.active = this._curShowType === BEAUTY;
    // The beauty list has missed the changes that came while it was hidden, so it must be
    // refreshed when it appears.
    this._updateConfidantData();
  }

  onToggleInfo(): void {
    // The hidden list gets the setting too, so that both look alike after a change of tab.
    for (const list of [this._beautyList, this._confidantList]) {
      list.showAttr(this._infoToggle.isChecked);
    }
  }

  private _onPerson(): void {
    this._updateConfidantData();
  }

  private _updateConfidantData(): void {
    const { confidantsArr, npcInfoArr } = this._model;
    // The sums depend on who is in the list and on the levels, so they are computed anew when
    // refresh reports such a change. Taking back the waiting call first joins quick changes into
    // one: news at 0 and at 0.1 seconds leads to a single sum at 0.28.
    if (this._confidantList.refresh(confidantsArr, CONFIDANT)) {
      this.unschedule(this._updateAddAttr);
      this.scheduleOnce(this._updateAddAttr, SUM_LATER);
    }
    if (this._curShowType === BEAUTY) {
      this._beautyList.refresh(npcInfoArr, BEAUTY);
    }
    this._updateConfidantLimit();
  }

  /**
   * A field with one fixed function, because unschedule must get the same function as
   * scheduleOnce. It reads the model when it runs and so shows the state after the delay.
   */
  private readonly _updateAddAttr = (): void => this._attributes.show(this._model.confidantsArr);

  /** Gives the list of heads the height that the sums leave. */
  private _shareRoom(): void {
    // Sums that are 120 high leave 468 - 120 - 8 = 340 for the heads.
    this._confidantList.height = HEADS.most - this._attributes.node.height - HEADS.apart;
  }

  private _updateConfidantLimit(): void {
    const { confidantsArr, confidantLimit } = this._model;
    this._numLb.node.active = confidantLimit > 0;
    this._numLb.text = `${getText('hint.confidant.text1')}${confidantsArr.length}/${confidantLimit}`;
  }

  private _onChooseConfidant(choice: ShownPerson): void {
    const list = choice.type === BEAUTY ? this._beautyList : this._confidantList;
    // The mark is set before the panel opens, and in the list of the lady's own type. HeadList
    // remembers the id even if her head has not been added yet.
    list.choose(choice.data.id);
    this._showPanel({ key: Key.BEAUTY_INFO, params: choice });
  }

  private _chooseHead(id: number): void {
    this._confidantList.choose(id);
    this._beautyList.choose(id);
  }

  private _personInfoClear(): void {
    this._showBreakBtn(false);
    this._updateConfidantData();
  }

  // Ending a bond

  onTouchBreakBtn({ currentTarget: { name } }: PointerInput): void {
    // The bond to end is that of the lady in the info panel. The record is held from here on, so
    // the request after the confirmation still names her if another one is shown by then.
    const record = this._infoPanel?.curConfidantData;
    if (!record) {
      warn('confidant.hint.text15');
      return;
    }
    // Any value other than 0 stops the parting, negative ones included.
    if (this._model.getExpireTime(record.id) !== 0) {
      warn('confidant.hint.text14');
      return;
    }
    const who = StringUtil.rich(record.name, record.nameColor);
    const price = StaticData.instance.types.getGoldPayValByType(GOLD_PAY_TYPE.BREAK_ZHI_CHI);
    // The keys are the node names that Partings gives its buttons by position, so its texts must
    // stand in this same order. Each entry holds the operation, the key of the question and the
    // values for it; the second question takes the price before the name.
    const ways: Record<string, readonly [CONFIDANT_BREAK_TYPE, string, ...(string | number)[]]> = {
      btnBreak1: [BREAK, 'wifeandson.saygoodbayNew', who],
      btnBreak2: [ZHI_CHI, 'wifeandson.saygoodbayNewExt', price, who],
      btnBreak3: [MO_LU, 'confidant.hint.text16', who],
    };
    const [op, key, ...values] = ways[name];
    MessageBox.Show(markedText(key, ...values), '', () => {
      // The gold is compared at the moment of confirming. Too little of it does not hold the
      // request back, it just selects the words for a refusal: the missing gold instead of the
      // general message.
      const isTooDear = op === ZHI_CHI && Account.get().role.gold < price;
      // Spreading false adds nothing, so refusedByLady then applies unchanged. Otherwise the later
      // onRefusal replaces the one before it.
      ask(
        Protocol.C_2_S_CONFIDANT_FAMOUS_DEAL_WITH,
        { npcId: record.id, op },
        Protocol.S_2_C_CONFIDANT_FAMOUS_DEAL_WITH,
        { ...refusedByLady, ...(isTooDear && { onRefusal: () => warn('seatrade.nogold') }) },
      );
    });
  }
}
