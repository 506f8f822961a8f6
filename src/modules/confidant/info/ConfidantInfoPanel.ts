/*
 * Shows one lady and decides from the kind of view, her friendship level and her relation to the
 * player which bars and buttons appear. showByType selects a lady, and later news about her
 * arrives as events; both go through _updateData, which redraws the details, the talk counter and
 * the buttons before it moves the affection bar. The button handlers act on the selected record
 * and send requests or open other views. Current record and view type are shared through inherited
 * fields.
 */
import { Account } from '@/cache/account/Account';
import type { Confidant } from '@/cache/confidant/Confidant';
import { refusedByLady } from '@/cache/confidant/refusedByLady';
import { EventCenter } from '@/cache/EventCenter';
import { ask } from '@/core/common/ask';
import { CommonConfig } from '@/core/config/CommonConfig';
import {
  CONFIDANT_BREAK_TYPE,
  CONFIDANT_PANEL_KEY,
  CONFIDANT_RELATE_TYPE,
  CONFIDANT_SHOW_TYPE,
} from '@/core/enum/ConfidantEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { addCopy, Button, instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { GiftBar } from '../gift/GiftBar';
import { isOfTerrace } from '../ladyPictures';
import { payTalk } from '../payTalk';
import { AffectionBar } from './AffectionBar';
import { ConfidantCharacterPanel } from './ConfidantCharacterPanel';
import { ConfidantDetailBar } from './ConfidantDetailBar';
import { ConfidantWifeDetailBar } from './ConfidantWifeDetailBar';
import { celebrate } from './celebrate';
import { LadyStage } from './LadyStage';

const { CONFIDANT, BEAUTY, TONG_QUE, WIFE } = CONFIDANT_SHOW_TYPE;
const { SEARCH_PANEL, TALK_PANEL } = CONFIDANT_PANEL_KEY;
const { CONFIDANT_BASE_LV, CONFIDANT_TOTAL_TALKS } = CommonConfig;
/**
 * Takes the place of a gift's ident in a talk request; an ordinary talk has 0 there.
 */
const GOODBYE_ID = -1;

/** Panel of one lady with the player's actions. */
export class ConfidantInfoPanel extends LadyStage {
  _detailPrefab = prefabRef();
  _wifeDetailPrefab = prefabRef();
  _characterPrefab = prefabRef();

  private _affection = ref(AffectionBar, 'bg/expProgressBar');
  private _btnLayout = ref(Node, 'bg/btnLayout');
  private _btnTalk = ref(Button, 'bg/btnLayout/btnTalk');
  private _byeLabel = ref(Label, 'bg/btnLayout/btnBye/label');
  private _talkNum = ref(Node, 'bg/talkNum');
  private _talkNumLb = ref(Label, 'bg/talkNum/talkNumLb');
  private _btnSearch = ref(Node, 'bg/btnSearch');
  private _btnSearchLabel = ref(Label, 'bg/btnSearch/label');
  private _tongQueBanner = ref(GiftBar, 'bg/tongQueBanner');
  private _btnBeConfidant = ref(Node, 'bg/midBtnLayout/btnBeConfidant');
  private _btnExchange = ref(Node, 'bg/midBtnLayout/btnExchange');
  private _welcomeSetBtn = ref(Node, 'bg/midBtnLayout/welcomeSetBtn');
  private _bg = ref(Node, 'bg');
  private _btnCharacter = ref(Node, 'bg/person/tongQueBeautyNode/btnCharacter');
  private _rightBarNode = ref(Node, 'bg/rightBarNode');

  /**
   * The two bars and the card are created at first need and then reused, so each stays null until
   * a lady requires it.
   */
  private _beautyDetailBar: ConfidantDetailBar | null = null;
  private _wifeDetailBar: ConfidantWifeDetailBar | null = null;
  private _characterPanel: ConfidantCharacterPanel | null = null;

  get curConfidantData(): ConfidantData | null {
    return this._curData;
  }

  private get _model(): Confidant {
    return Account.get().role.confidant;
  }

  override onLoad(): void {
    super.onLoad();
    // The affection bar calls this for each level it passes, so a gain of several levels makes the
    // board beat several times. A bar that was never created is skipped.
    this._affection.onLevel = () => {
      this._beautyDetailBar?.beat();
      this._wifeDetailBar?.beat();
      this._smile();
    };
    this.on(EventEnum.CONFIDANT_PERSON_INFO_UPDATE, this._personalInfoUpdate);
    this.on(EventEnum.CONFIDANT_INFO_UPDATE, this._countTalks);
    this.on(EventEnum.CONFIDANT_PERSONINFO_CLEAR, this._personInfoClear);
    this.on(EventEnum.CONFIDANT_LOCKSTATUS_UPDATE, this._updateLockTime);
    this.on(EventEnum.CONFIDANT_MARRY_FAILD_EFF, this._showMarryFaildEff);
  }

  // Selection

  showByType(data: ConfidantData | null, type: CONFIDANT_SHOW_TYPE): void {
    // Must come before another lady is loaded: it also empties the gains waiting in the last
    // lady's record, which would otherwise be played at a later visit.
    this._affection.clear();
    this._characterPanel?.close();
    this._curViewType = type;
    this._curData = data;
    // Set before the check for null, so the button disappears when no lady is selected.
    this._welcomeSetBtn.active =
      this._model.hasTongQueConfidant && data !== null && isOfTerrace(data);
    if (!data) {
      this._personInfoClear();
      return;
    }
    this._showBeauty(data);
    this._updateData(data);
    this._affection.node.active = true;
    // _updateData has just started the animation if the record holds a gain. Loading afterwards
    // stops it, so a newly selected lady shows her progress at once.
    this._affection.load(data);
  }

  /** Refreshes the panel, unless the news is about another lady. */
  private _personalInfoUpdate(record: ConfidantData): void {
    if (record.id === this._curData?.id) {
      // Read before _updateData, because the affection bar may reset expAdd to 0 when it loads the
      // record.
      const isGladder = record.isUpHappylv || record.expAdd > 0;
      this._curData = record;
      this._updateData(record);
      if (isGladder) {
        this._smile();
      }
    }
    // Stands outside the comparison of ids, so words of a lady who is not selected open the talk
    // panel too, provided this panel is on screen.
    if (record.talkDesc && this.node.activeInScene) {
      const params = { data: record };
      EventCenter.instance.emit(EventEnum.CONFIDANT_SHOW_PANEL, { key: TALK_PANEL, params });
    }
  }

  private _updateData(record: ConfidantData): void {
    this._showDetails(record);
    // Has to run before _showBeautyBtnInfo, which may hide the counter again.
    this._showTalkNum();
    this._showBeautyBtnInfo(record);
    const isAtHand = this._curViewType === CONFIDANT || this._curViewType === TONG_QUE;
    const canBreak = isAtHand && record.relateType === CONFIDANT_RELATE_TYPE.CONFIDANT;
    const isSeen = this.node.activeInScene;
    // Sent with false as well, so that the button goes away for a lady with whom there is nothing
    // to break off.
    EventCenter.instance.emit(EventEnum.CONFIDANT_SHOW_BREAK_BTN, canBreak && isSeen);
    // Plays the gain if the record holds one and the bar is not full; otherwise the bar jumps to
    // the present state.
    this._affection.run(record);
  }

  private _showDetails(record: ConfidantData): void {
    const isWife = this._curViewType === WIFE;
    if (isWife) {
      this._wifeDetailBar ??= this._addBar(this._wifeDetailPrefab, ConfidantWifeDetailBar);
      this._wifeDetailBar.initData(record);
    } else {
      this._beautyDetailBar ??= this._addBar(this._detailPrefab, ConfidantDetailBar);
      this._beautyDetailBar.updateData(record, this._curViewType);
    }
    // Called after the bar was created, since _showBars skips a bar that does not exist yet.
    this._showBars(!isWife, isWife);
  }

  private _addBar<Bar extends ConfidantDetailBar | ConfidantWifeDetailBar>(
    prefab: typeof this._detailPrefab,
    type: new () => Bar,
  ): Bar {
    return addCopy(this._rightBarNode, prefab, type);
  }

  private _showBars(beauty: boolean, wife: boolean): void {
    if (this._beautyDetailBar) {
      this._beautyDetailBar.node.active = beauty;
    }
    if (this._wifeDetailBar) {
      this._wifeDetailBar.node.active = wife;
    }
  }

  private _showTalkNum(): void {
    this._talkNum.active = this._curViewType === CONFIDANT || this._curViewType === WIFE;
    this._countTalks();
  }

  private _countTalks(): void {
    // More talks than the total still show 0: with a total of 10 and 12 talks held, the difference
    // of -2 becomes 0.
    const left = Math.max(0, CONFIDANT_TOTAL_TALKS - this._model.talkNum);
    this._talkNumLb.text = `${getText('wifeandson.talkleft')}${left}/${CONFIDANT_TOTAL_TALKS}`;
  }

  /**
   * Shows the buttons for a lady: gifts only for a stranger with a favourite, none for a lady from
   * a list.
   */
  private _showBeautyBtnInfo(record: ConfidantData): void {
    const { dearLv, famousType, relateType, id } = record;
    const isClose = dearLv >= CONFIDANT_BASE_LV;
    const isAtHand = this._curViewType === CONFIDANT || this._curViewType === TONG_QUE;
    // A stranger is a lady below the base level. She gets the gift bar if she has a favourite;
    // without one she keeps the ordinary buttons.
    const asksGifts = isAtHand && !isClose && famousType > 0;
    // From the base level on, a lady who has no relation yet can be made a confidant, and that
    // button then replaces the one for the exchange.
    const canJoin = isAtHand && isClose && relateType === CONFIDANT_RELATE_TYPE.NPC;
    this._tongQueBanner.node.active = asksGifts;
    this._btnLayout.active = !asksGifts && this._curViewType !== BEAUTY && id > 0;
    this._btnSearch.active = this._curViewType === BEAUTY;
    this._byeLabel.text = getText(this._curViewType === WIFE ? '183' : 'confidant.leave');
    this._btnBeConfidant.active = canJoin;
    this._btnExchange.active = !asksGifts && !canJoin;
    // Can merely switch the counter off, as _showTalkNum has already decided whether this kind of
    // view has one.
    this._talkNum.active &&= !asksGifts;
    const isRunning = this._model.isAutoTalking;
    this._btnSearchLabel.text = getText(isRunning ? 'confidant.search.stop' : '3384');
    if (asksGifts) {
      // GiftBar hears the matching answer and fills its cells from it.
      this.watch(Protocol.C_2_S_CONFIDANT_RED_FAMOUS_INFO);
    }
    if (this._curViewType !== WIFE) {
      this._loadHappyLv(record);
    }
    // This just enables the button; a lady who is neither confidant nor wife leaves it as it was.
    if (this._model.getIsConfidant(id) || this._model.getIsWife(id)) {
      this._btnTalk.interactable = true;
    }
  }

  /**
   * Hides the nodes but leaves the selected record alone.
   */
  private _personInfoClear(): void {
    this._showBars(false, false);
    this._hideLady();
    for (const { node } of [this._affection, this._tongQueBanner]) {
      node.active = false;
    }
    for (const node of [this._btnLayout, this._btnBeConfidant, this._btnSearch]) {
      node.active = false;
    }
  }

  private _updateLockTime(): void {
    this._beautyDetailBar?.updateLockTime();
  }

  private _showMarryFaildEff(): void {
    this._affection.sink();
  }

  // Buttons

  onTalk(): void {
    const record = this._curData;
    if (!record) {
      return;
    }
    // At the highest level a talk brings no further level, so the player has to confirm it first.
    if (record.dearLv >= StaticData.instance.womanLevelJson.getWomanMaxLv()) {
      MessageBox.Show(getText('wifeandson.toplevel'), '', () => this._doTalk(record));
    } else {
      this._doTalk(record);
    }
  }

  private _doTalk({ id }: ConfidantData): void {
    // The request is handed over as a callback, so payTalk controls when it is sent. Its arguments
    // mean no gift, once.
    payTalk(() => this._model.sendConfidantTalk(id, 0, 1));
  }

  onSendFamous(): void {
    // The dialog for many gifts checks the same level again before it sends.
    if (this._curData && this._curData.dearLv < CONFIDANT_BASE_LV) {
      warn('confidant.hint.text19');
    } else if (this._curData) {
      UIManager.instance.open(ViewModule.CONFIDANT_FAMOUS_PANEL, this._curData);
    }
  }

  onSend(): void {
    if (this._curData) {
      // The bar knows which gift is selected and gives the hint itself if there is none.
      this._tongQueBanner.send(this._curData.id);
    }
  }

  /** Returns from the wife's home to the confidants, or from a confidant to the bridge. */
  onBye(): void {
    if (this._curViewType === WIFE) {
      UIManager.instance.hide(ViewModule.CONFIDANT_WIFE_VIEW);
      UIManager.instance.open(ViewModule.CONFIDANT_VIEW);
    } else if (this._curData) {
      this._model.sendConfidantTalk(this._curData.id, GOODBYE_ID, 1);
      EventCenter.instance.emit(EventEnum.CONFIDANT_HIDE_TALK_PANEL);
      // Asks for the general state anew, since the goodbye may change who is there.
      Connection.get().send(Protocol.C_2_S_CONFIDANT_INFO);
    }
  }

  onBack(): void {
    if (this._model.isAutoTalking) {
      // The flag is cleared before the event, so listeners already find the search stopped.
      this._model.isAutoTalking = false;
      EventCenter.instance.emit(EventEnum.CONFIDANT_STOP_AUTO_FIND);
    }
    EventCenter.instance.emit(EventEnum.CONFIDANT_SHOW_PANEL, { key: SEARCH_PANEL });
  }

  onBeConfidant(): void {
    const { confidantsArr, confidantLimit } = this._model;
    // A limit of 0 or less does not restrict the number. With a limit of 5, the fifth confidant is
    // still accepted and a sixth is refused before a request is made.
    if (confidantLimit > 0 && confidantsArr.length >= confidantLimit) {
      warn('confidant.hint.text17');
    } else if (this._curData) {
      // Held in a constant because another lady may be selected before the answer comes; the
      // celebration is for the one who was asked.
      const lady = this._curData;
      const request = { npcId: lady.id, op: CONFIDANT_BREAK_TYPE.BE_CONFIDANT };
      ask(
        Protocol.C_2_S_CONFIDANT_FAMOUS_DEAL_WITH,
        request,
        Protocol.S_2_C_CONFIDANT_FAMOUS_DEAL_WITH,
        { ...refusedByLady, onAnswer: () => celebrate(lady) },
      );
    }
  }

  /** Opens the exchange of the ladies' places behind the generals. */
  onClickBtnExchange(): void {
    UIManager.instance.open(ViewModule.GENERAL_BEAUTY_FORMATION_VIEW);
  }

  onClickBtnSetWelcome(): void {
    UIManager.instance.open(ViewModule.CONFIDANT_WELCOME_SET_VIEW);
  }

  onClickBeautyAni(): void {
    if (this._curData) {
      UIManager.instance.open(ViewModule.CONFIDANT_BEAUTY_VIEW, this._curData);
    }
  }

  /** Shows the card with her character beside the button. */
  onCharacter(): void {
    if (!this._curData) {
      return;
    }
    if (!this._characterPanel) {
      const node = instantiate(this._characterPrefab);
      // Created once and added to the background, then moved and refilled at each later call.
      this._characterPanel = node.getComponent(ConfidantCharacterPanel);
      this._bg.addChild(node);
    }
    if (this._characterPanel) {
      const { node } = this._characterPanel;
      const { x, y } = this._btnCharacter.position;
      // Closing the card makes its node inactive, so it has to be switched on again here.
      node.active = true;
      // The button's x is relative to a node inside the person, hence the person's x is added.
      // Half the size shifts the card to the right and up: person 100, button 40 and width 300
      // give x 290.
      node.setPosition(this._person.x + x + node.width / 2, y + node.height / 2);
      this._characterPanel.initData(this._curData);
    }
  }
}
