/*
 * Works out from one chapter row which ways out of it the player has, and shows a button for each.
 * Both show and refresh, as well as the events after battles, end in _checkBtn, which stores the
 * neighbours and the other mode beside setting the buttons. The tap handlers rely on these stored
 * results and do not search again. They ask the role's campaign to enter a chapter; the row here
 * changes only when show is called with the new one.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { CampaignSoldierSkillEnum, CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { SUPREMACY_FUNTION_TYPE } from '@/core/enum/SupremacyEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { loadFor } from '@/core/manager/loadFor';
import { UIManager } from '@/core/manager/UIManager';
import {
  Button,
  clock,
  instantiate,
  Label,
  Node,
  prefabRef,
  RichText,
  ref,
  Sprite,
  SpriteFrame,
  setGrey,
} from '@/engine';
import type { CampaignRow } from '@/static_data/CampaignRow';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { placeOf } from './chapterName';
import { passedOf } from './passedOf';
import { SubCampaignList } from './SubCampaignList';

const { NORMAL, HARD } = CampaignTypeEnum;
/** Seconds after a tap in which another one counts for nothing. */
const TAP_PAUSE = 0.3;
/** The tabs of the module window that tell about a chapter's enemies. */
const SOLDIER_MENU = 74;
const SKILL_MENU = 75;
/** Round the name of the chapter. */
const CONTOUR = 0x2d0806;

/** Lead from a chapter to its neighbours and its other mode, and tell about its enemies. */
export class ChapterButtons extends UIItem {
  /**
   * This prefab and the pictures below are public because they are filled in from outside.
   */
  _subCampaignListPrefab = prefabRef();
  /**
   * Pictures of the button to the normal chapter, at rest and pressed, followed by those for the
   * hard one.
   */
  _patternIconAry: readonly string[] = [];

  private _plate = ref(Node, 'campaign_bg');
  private _name = ref(RichText, 'campaign_bg/campaign_name');
  private _progress = ref(Label, 'campaign_bg/progress');
  private _hardSeal = ref(Node, 'campaign_bg/hard');
  private _preBtn = ref(Node, 'pre_btn');
  private _preName = ref(Label, 'pre_btn/label');
  private _nextBtn = ref(Node, 'next_btn');
  private _nextName = ref(Label, 'next_btn/label');
  private _ahead = ref(Node, 'next_btn/ahead');
  private _patternBtn = ref(Button, 'pattern_btn');
  private _patternIcon = ref(Sprite, 'pattern_btn');
  private _patternName = ref(Label, 'pattern_btn/label');
  private _enemyInfoBtn = ref(Node, 'enemy_info_btn');
  private _listPlace = ref(Node, 'next_sub_campaign_pos');

  private _row: CampaignRow | null = null;
  private _preCampagin: CampaignRow | null = null;
  private _nextCampagins: readonly CampaignRow[] = [];
  /** The chapter in its other mode. */
  private _changeCampaignId = 0;
  /**
   * Engine time in seconds of the last entry by the arrows.
   */
  private _clickTime = 0;
  private _subCampaignList: SubCampaignList | null = null;

  override onLoad(): void {
    super.onLoad();
    // Nothing is known about the chapter yet, so no button may be seen before the first show.
    this._hideAll();
    this._preBtn.on('click', this._onPreBtn, this);
    this._nextBtn.on('click', this._onNextBtn, this);
    this._patternBtn.node.on('click', this._onPatternBtn, this);
    this._enemyInfoBtn.on('click', this._onEnemyInfoBtn, this);
    this._plate.on('touch-start', this._openCampaign, this);
    this.on(EventEnum.BATTLE_SINGLE_EXIT, this._checkBtn);
    this.on(EventEnum.REPEAT_FIGHT_WIN, this._checkBtn);
    this.on(EventEnum.INSTANCE_UPDATE, this._checkBtn);
  }

  /** Serves another chapter; the list of its followers is closed. */
  show(row: CampaignRow): void {
    // Has to be set before _checkBtn, which reads it.
    this._row = row;
    if (this._subCampaignList) {
      this._subCampaignList.node.active = false;
    }
    // Needed because _checkBtn does not reach every button: it returns early for types other than
    // normal and hard, and leaves the enemy button alone while no chapter is current. Without
    // this, buttons of the former chapter would remain.
    this._hideAll();
    this._checkBtn();
  }

  private _hideAll(): void {
    for (const button of [this._preBtn, this._nextBtn, this._patternBtn.node, this._enemyInfoBtn]) {
      button.active = false;
    }
  }

  /** Shows what the player has opened and beaten meanwhile. */
  refresh(): void {
    this._checkBtn();
  }

  private _checkBtn(): void {
    const row = this._row;
    // Events can arrive before the first show.
    if (!row) {
      return;
    }
    // A battle has replaced or stopped the music.
    AudioMgr.instance.playBgm('fuben');
    this._showName(row);
    // Other types get their name and progress, but no ways out.
    if (row.type !== HARD && row.type !== NORMAL) {
      return;
    }
    this._checkPre(row);
    this._checkNext(row);
    this._checkPattern(row);
    this._checkEnemyInfo();
  }

  private _showName(row: CampaignRow): void {
    this._name.text = StringUtil.richOutLine(placeOf(row), CONTOUR, 5);
    this._progress.text = passedOf(row);
    this._hardSeal.active = row.type === HARD;
  }

  // Neighbours

  private _checkPre({ ident }: CampaignRow): void {
    this._preCampagin = StaticData.instance.campaign.getPreCampagin(ident);
    this._preBtn.active = this._preCampagin !== null;
    if (this._preCampagin) {
      this._preName.text = placeOf(this._preCampagin);
    }
  }

  private _checkNext({ ident, type }: CampaignRow): void {
    const { campaign } = StaticData.instance;
    const opened = Account.get().role.campaignProgressAry;
    const following =
      type === HARD ? campaign.getNextHardCampagins(ident) : campaign.getNextCampagins(ident);
    // A follower counts only if it is opened and not bound to an object. With followers 12, 13 and
    // 14 and only 12 and 13 opened, two remain, so the button bears the general label and a tap
    // offers the list.
    this._nextCampagins = following.filter(
      (row) => !row.bindObjectId && opened.includes(row.ident),
    );
    const [next] = this._nextCampagins;
    this._nextBtn.active = next !== undefined;
    const isOnRoad = (id: number) => {
      const row = campaign.getById(id);
      return row?.type === NORMAL && !row.bindObjectId;
    };
    // The arrow stands beside the latest chapter.
    this._ahead.active = next !== undefined && next.ident === opened.findLast(isOnRoad);
    if (next) {
      this._nextName.text =
        this._nextCampagins.length > 1 ? getText('campaign.next') : placeOf(next);
    }
  }

  private _onPreBtn(): void {
    if (this._preCampagin && this._isTapDue()) {
      this._enter(this._preCampagin);
    }
  }

  private _onNextBtn(): void {
    const [next, ...others] = this._nextCampagins;
    // The pause runs from the last entry, not from opening or closing the list, because only
    // _enter sets the time.
    if (!next || !this._isTapDue()) {
      return;
    }
    // One follower is entered straight away; a choice is offered from two on.
    if (others.length > 0) {
      this._offerNext();
    } else {
      this._enter(next);
    }
  }

  private _isTapDue(): boolean {
    // The engine's clock counts milliseconds, hence the division. After an entry at 10 s a tap at
    // 10.2 s is dropped, and one at 10.4 s counts.
    return clock.now / 1000 - this._clickTime >= TAP_PAUSE;
  }

  private _enter({ ident, type }: CampaignRow): void {
    const { campaign } = Account.get().role;
    this._clickTime = clock.now / 1000;
    // Set first, so that it already holds while enterInstance runs.
    campaign.isHand = true;
    campaign.enterInstance(ident, type);
  }

  /** More than one chapter follows: the player chooses, or puts the choice away again. */
  private _offerNext(): void {
    if (this._subCampaignList?.node.active) {
      this._subCampaignList.node.active = false;
      return;
    }
    // Made at the first need and reused afterwards. Its chapters are given anew at each opening,
    // since others may have been opened in between.
    this._subCampaignList ??= this._makeList();
    if (this._subCampaignList) {
      this._subCampaignList.node.active = true;
      this._subCampaignList.campaignAry = this._nextCampagins;
    }
  }

  private _makeList(): SubCampaignList | null {
    const node = instantiate(this._subCampaignListPrefab);
    // The marker is a child of the same node, so its position can be taken over without
    // conversion.
    node.position = this._listPlace.position;
    this.node.addChild(node);
    return node.getComponent(SubCampaignList);
  }

  // The other mode

  private _checkPattern({ ident, type, parentId }: CampaignRow): void {
    const { campaigns } = StaticData.instance.campaign;
    const isPassed = () => Account.get().role.campaign.isPassInstance(ident);
    // A hard chapter names its normal one as parent, so the way there is found by searching for
    // that parent. If hard 105 has parent 5, the button on 105 leads to 5, and the one on 5 leads
    // to 105 once 5 is beaten; until then the id is 0.
    const twin = campaigns.find((row) => row.type === HARD && row.parentId === ident);
    if (type === HARD) {
      this._changeCampaignId = parentId;
    } else {
      this._changeCampaignId = twin && isPassed() ? twin.ident : 0;
    }
    this._patternBtn.node.active = this._changeCampaignId !== 0;
    if (this._changeCampaignId) {
      this._showPattern(type === HARD ? NORMAL : HARD);
    }
  }

  /**
   * The target is the mode the button leads to, the opposite of the one on show: a normal chapter
   * shows the hard pictures.
   */
  private _showPattern(target: CampaignTypeEnum): void {
    const [normal, normalPressed, hard, hardPressed] = this._patternIconAry;
    const isHard = target === HARD;
    showAsyncImage(this._patternIcon, isHard ? hard : normal);
    loadFor(this, isHard ? hardPressed : normalPressed, SpriteFrame, (frame) => {
      this._patternBtn.pressedPicture = frame;
    });
    this._patternName.text = getText(isHard ? 'campaign.hard' : 'campaign.normal');
    // A tap then tells what it takes.
    const { supremacy } = Account.get().role;
    // The answer only sets the grey here, so it is asked with false, unlike at the tap.
    const isOpen = supremacy.isFunctionOpen(SUPREMACY_FUNTION_TYPE.HARD_INSTANCE, false);
    setGrey(this._patternBtn.node, isHard && !isOpen);
  }

  private _onPatternBtn(): void {
    const row = StaticData.instance.campaign.getById(this._changeCampaignId);
    // Also catches the id 0, for which no chapter is meant.
    if (!row) {
      console.log('_onPatternBtn--->no campaignid', this._changeCampaignId);
      return;
    }
    const { campaign, supremacy } = Account.get().role;
    // Going back to the normal mode needs no permission; only the hard one asks whether the
    // function is open.
    if (row.type !== HARD || supremacy.isFunctionOpen(SUPREMACY_FUNTION_TYPE.HARD_INSTANCE)) {
      campaign.enterInstance(row.ident, row.type);
    }
  }

  // Enemies

  private _checkEnemyInfo(): void {
    const { curCampaignId } = Account.get().role.campaign;
    // Goes by the chapter the role is in, not by the row shown. Without one the button stays as it
    // was.
    if (curCampaignId) {
      this._enemyInfoBtn.active = whatIsShown(curCampaignId) !== CampaignSoldierSkillEnum.NONE;
    }
  }

  private _onEnemyInfoBtn(): void {
    const shown = whatIsShown(Account.get().role.campaign.curCampaignId);
    // The first value is the tab to open, the second the list of tabs. Skills alone give 75 and
    // "75", soldiers alone 74 and "74", and both give 74 and "74, 75".
    const menu = shown === CampaignSoldierSkillEnum.SKILL ? SKILL_MENU : SOLDIER_MENU;
    const menus =
      shown === CampaignSoldierSkillEnum.BOTH ? `${SOLDIER_MENU}, ${SKILL_MENU}` : String(menu);
    UIManager.instance.open(ViewModule.COMMON_VIEW, menu, menus);
  }

  private _openCampaign(): void {
    UIManager.instance.open(ViewModule.COPY_VIEW);
  }
}

/**
 * Used for showing the button as well as for the tap, so the tabs opened agree with the reason it
 * is visible.
 */
const whatIsShown = (chapter: number): CampaignSoldierSkillEnum =>
  StaticData.instance.campaign.getCampaignIsHaveSoldierOrSkill(chapter);
