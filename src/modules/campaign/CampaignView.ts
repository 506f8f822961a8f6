/*
 * Shows one chapter and replaces it in place when another is asked for. The row chosen by init
 * leads to the map file, the map to the background picture, and the picture, one frame later, to
 * the troops. These steps may finish after the screen has closed or moved on, so the late ones
 * compare the chapter they began with to the current one. Events about beaten enemies refresh only
 * troops and buttons. After a new login the chapter is asked about again, because the list of the
 * beaten no longer fits it.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { ScaleDrag } from '@/core/common/ScaleDrag';
import { View } from '@/core/common/View';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { MenuStateEnum } from '@/core/enum/GameEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { Label, Node, ref, Sprite } from '@/engine';
import type { InstanceMapFile } from '@/static_data/InstanceMap';
import { withoutExtension } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import type { JsonFile } from '@/static_data/StaticDataInfo';
import { showAsyncImage } from '@/utils/asyncPictures';
import { warn } from '@/utils/warn';
import type { Chapter } from './Chapter';
import { ChapterButtons } from './ChapterButtons';
import { ChapterTroops } from './ChapterTroops';
import { placeOf } from './chapterName';

const { ELITE, ACTIVITY, SKILL_ACTIVITY, SHI_BING } = CampaignTypeEnum;
/** Chapters without neighbours, another mode or news about their enemies. */
const ALONE: readonly CampaignTypeEnum[] = [ELITE, ACTIVITY, SKILL_ACTIVITY, SHI_BING];
const FIRST_CHAPTER = 1;
/** Chapters in which the lands of others are seen again, in the light of the evening. */
const LATE: readonly CampaignTypeEnum[] = [CampaignTypeEnum.HARD, ELITE];
const [DAY, EVENING] = [0xffffff, 0xf0bf9c];

/** A chapter of the war: a painted land that the player drags and zooms, with the troops along its road. */
export class CampaignView extends View {
  private _scaleDrag = ref(ScaleDrag, '');
  private _bg = ref(Sprite, 'bg');
  /**
   * Sits on the same node as the background picture.
   */
  private _troops = ref(ChapterTroops, 'bg');
  private _buttons = ref(ChapterButtons, 'ui_group');
  private _sceneName = ref(Node, 'scene_name');
  private _sceneNameLabel = ref(Label, 'scene_name/scene_name_label');

  /**
   * Set by init, which has to run before start. Steps that wait for something compare against it
   * to learn whether their chapter is still shown.
   */
  private _template!: Chapter;
  private _campaignType = CampaignTypeEnum.NORMAL;
  private _curId = 0;
  /** The list of the beaten is that of another chapter. */
  private _isListForeign = false;

  /**
   * Elite chapters are looked up in a table of their own, so the type decides what an id means. An
   * elite id without a row is tried in the campaign table, and an id unknown there gives the first
   * chapter. In both cases the type is taken from the row found, not from the argument.
   */
  override init(id: number, campaign_type: CampaignTypeEnum): void {
    const { campaign, eliteCfg } = StaticData.instance;
    const elite = campaign_type === ELITE ? eliteCfg.getItemById(id) : null;
    if (elite) {
      this._template = elite;
      this._campaignType = ELITE;
    } else {
      const row = campaign.getById(id) ?? campaign.firstCampaign;
      this._template = row;
      this._campaignType = row.type;
    }
    // Taken from the row, since after a fallback it differs from the id that was asked for.
    this._curId = this._template.ident;
  }

  override updateView(id: number, campaign_type: CampaignTypeEnum): void {
    const former = this._template;
    this.init(id, campaign_type);
    // Compares the row objects themselves, which works as long as the tables hand out the same
    // object for the same chapter. A different row rebuilds the screen; the same one only brings
    // troops and buttons up to date, without loading the map or picture again.
    if (this._template !== former) {
      this._showButtons();
      this._showChapter();
    } else if (this._campaignType === SHI_BING) {
      this._troops.refresh();
    } else {
      this._troops.showCampaignNpcPreFightView();
      this._buttons.refresh();
    }
  }

  override start(): void {
    super.start();
    // Has to be handed over before _showChapter, which can lead to building the troops.
    this._troops.scaleDrag = this._scaleDrag;
    this._sceneName.active = false;
    this._listen();
    this._showButtons();
    this._showChapter();
  }

  override onDestroy(): void {
    super.onDestroy();
    const { role } = Account.get();
    // The role outlives this screen, so the state of the chapter and the team to join are taken
    // off it here.
    role.campaign.clear();
    role.troopTeam.joinObj = null;
  }

  private _listen(): void {
    this.on(EventEnum.ADD_PASS_NPC_ID, this._onPassNpc);
    this.on(EventEnum.ELITE_ATTACK_UPDATE, this._onEliteAttackUpdate);
    this.on(EventEnum.SHI_BING_ADD_PASS_NPC, this._onShibingAddPassNpc);
    this.on(EventEnum.RELOGIN_SUCCESS, this._onReloginSuccess);
    this.on(EventEnum.INSTANCE_PASS_NPC, this._onLoginList);
    this.on(EventEnum.ENTER_INSTANCE_INFO, this._onEntered);
    this.on(EventEnum.MENU_VIEW_EYE, this._onEye);
  }

  // Showing a chapter

  private _showButtons(): void {
    this._onEye();
    // Elite rows have no parentId, so the test also narrows the type to the campaign row that the
    // buttons take. For a chapter that stands alone the buttons keep their former row, but their
    // node is hidden.
    if (this._hasButtons && 'parentId' in this._template) {
      this._buttons.show(this._template);
    }
  }

  private get _hasButtons(): boolean {
    return !ALONE.includes(this._campaignType);
  }

  /** The map comes first, then its picture, and the troops a frame later. */
  private _showChapter(): void {
    // Kept for the callback of the loader, by which time the field may hold another chapter.
    const chapter = this._template;
    const path = this._mapPath;
    this._troops.leave();
    const file = StaticData.instance.getByName(path);
    // Map data kept on the row or a file loaded earlier is used at once. Only otherwise is the
    // file loaded, and the rest of the work waits for the callback.
    if (chapter.campaign_data || file) {
      this._configLoaded(chapter, null, file);
    } else {
      StaticData.instance.loadFile(path, (error, asset) => {
        this._configLoaded(chapter, error, asset);
      });
    }
    this._openMenus();
  }

  private get _mapPath(): string {
    const { _template: chapter } = this;
    // Campaign rows name their map file themselves; for elite rows the name is looked up by the
    // chapter's ident.
    return 'map' in chapter
      ? `instance/${chapter.map.file}`
      : `elite/${StaticData.instance.mapCfg.getEliteMapName(chapter.ident)}`;
  }

  private _configLoaded(chapter: Chapter, error: Error | null, file?: JsonFile | null): void {
    if (error) {
      console.error('campaignView configLoaded : ', error.message);
      return;
    }
    // Kept on the row even if the player has moved on, so the next visit needs no loading. Data
    // already there is not overwritten.
    chapter.campaign_data ??= file?.json as InstanceMapFile;
    // A map that arrives late must not be drawn over another chapter or on a closed screen.
    if (this.isValid && chapter === this._template) {
      this._displayMap(chapter.campaign_data);
    }
  }

  private _displayMap(map: InstanceMapFile): void {
    this._showSceneName();
    // Both outcomes of the picture, loaded and failed, hide the ring again; a new way out of this
    // step has to do so too.
    UIManager.instance.showLoadingRing();
    AudioMgr.instance.playBgm('fuben');
    const picture = VexaPath.IMAGES_UI + this._translateBackgroundFileName(map.background);
    showAsyncImage(
      this._bg,
      picture,
      () => this._bgLoaded(map),
      (reason) => this._bgFailed(reason),
    );
  }

  /** Tables name pictures with an extension that the real files need not have. */
  private _translateBackgroundFileName(background: string): string {
    return withoutExtension(background);
  }

  private _bgLoaded(map: InstanceMapFile): void {
    const chapter = this._template;
    UIManager.instance.hideLoadingRing();
    this._bg.node.color = LATE.includes(this._campaignType) ? EVENING : DAY;
    this._scaleDrag.init();
    // During this frame the player may close the screen or change the chapter; then nothing is
    // built.
    UpdateManager.instance.registerFrameUpdate(1, () => {
      if (this.isValid && chapter === this._template) {
        this._build(chapter, map);
      }
    });
    // Not awaited: building the troops does not depend on whether a team is joined.
    void Account.get().role.troopTeam.checkAutoJoin();
  }

  /** Tells that the picture is missing, unless the screen has closed meanwhile. */
  private _bgFailed(reason: string): void {
    // Comes before the test of validity, because the ring belongs to the UIManager and would stay
    // on after this screen has closed.
    UIManager.instance.hideLoadingRing();
    if (this.isValid) {
      console.error('campaiginView bgloaded : ', reason);
      warn('download.texttext1');
    }
  }

  private _build(chapter: Chapter, map: InstanceMapFile): void {
    this._troops.build(chapter, this._campaignType, map);
    this._buttons.refresh();
    // Ident 1 in the elite table is a different chapter, so the guide must not go on there.
    if (chapter.ident === FIRST_CHAPTER && this._campaignType !== ELITE) {
      NewGuideMgr.instance.doNextGuide();
    }
  }

  private _showSceneName(): void {
    // The name takes the place of the buttons: with IS_EYE on exactly one of the two is active,
    // with it off neither.
    this._sceneName.active = !this._hasButtons && CommonConfig.IS_EYE;
    this._sceneNameLabel.text = placeOf(this._template);
  }

  /** The eight troops have controls of their own in the place of the menu. */
  private _openMenus(): void {
    const { MENU_VIEW, RIGHT_TOP_BAR_VIEW, EIGHTTROOPS_ENTER_VIEW } = ViewModule;
    if (this._campaignType === SHI_BING) {
      UIManager.instance.open(ViewModule.EIGHTTROOPS_MAP_UI_VIEW);
      for (const view of [MENU_VIEW, RIGHT_TOP_BAR_VIEW, EIGHTTROOPS_ENTER_VIEW]) {
        UIManager.instance.hide(view);
      }
    } else if (!UIManager.instance.getView(MENU_VIEW)) {
      UIManager.instance.open(MENU_VIEW, MenuStateEnum.CAMPAIGN);
    }
  }

  // Events

  private _onPassNpc(): void {
    this._troops.showFall();
    // A beaten enemy changes the progress and may open the next chapter or the hard mode. The two
    // handlers below leave this out, as their chapters have no such buttons.
    this._buttons.refresh();
  }

  private _onEliteAttackUpdate(): void {
    this._troops.showFall();
  }

  private _onShibingAddPassNpc(): void {
    this._troops.showFall();
  }

  /**
   * The login first tells who is beaten in chapter 1: only then can this chapter be asked about. The eight troops ask
   * for themselves.
   */
  private _onReloginSuccess(): void {
    // Only marks the list as foreign. The request waits for _onLoginList, since a list that came
    // in after it would belong to another chapter.
    this._isListForeign = this._campaignType !== SHI_BING;
  }

  private _onLoginList(): void {
    if (this._isListForeign) {
      // Reset before asking, so the list that answers this request does not set off another one.
      // The old list is cleared first, so enemies of the other chapter do not count as beaten
      // here.
      this._isListForeign = false;
      const { campaign } = Account.get().role;
      campaign.clear();
      campaign.enterInstance(this._curId, this._campaignType, true);
    }
  }

  private _onEntered(): void {
    this._troops.refresh();
  }

  /** The player wants to see nothing but the land, or everything again. */
  private _onEye(): void {
    this._buttons.node.active = this._hasButtons && CommonConfig.IS_EYE;
    this._sceneName.active = !this._hasButtons && CommonConfig.IS_EYE;
  }
}
