/*
 * Loads the achievement record of one chapter, shows it, and claims its rewards. `start` asks for
 * the record and sets up the items a frame later; the record in turn causes the chapter's map to
 * be read. Drawing needs the items, the record and the map, so both paths end in `_refresh`, which
 * does nothing until all are there. Choosing a chapter or receiving a reward asks for the record
 * again. Subclasses supply the type of chapter, the remembered choice and their own items.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { List } from '@/core/common/List';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import type { CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { Button, instantiate, Label, Node, prefabRef, RichText, ref, Sprite } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { AchievementNpc } from '@/network/protocol/ProtocolCampaign';
import type { InstanceMap } from '@/static_data/InstanceMap';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { StringUtil } from '@/utils/StringUtil';
import { warnOf } from '@/utils/warn';
import { placeOf } from '../chapterName';
import { AchievementCopyItem } from './AchievementCopyItem';
import { ChallengeGeneralItem } from './ChallengeGeneralItem';
import { IntegralListItem, type IntegralReward } from './IntegralListItem';

type AchievementRecord = Answers['S_2_C_LOAD_ACHIEVEMENT'];

/**
 * The items are made once and reused for each chapter, so this is also the most that can be shown.
 */
const MOST_REWARDS = 12;
/** Seconds from a reward to the record that knows of it. */
const RELOAD_DELAY = 0.5;

const CLAIMED = 0x8c8989;
/**
 * Also the colour of the player's score.
 */
const CLAIMABLE = 0xfeffaa;
const OUT_OF_REACH = 0xffffff;

/** Achievements of a chapter, in front of the chapter's land. */
export abstract class AchievementPage extends UIView {
  _integralItemPrefab = prefabRef();

  private _land = ref(Sprite, 'land');
  private _list = ref(List, 'copy_list_ui');
  private _place = ref(Label, 'copy_progress_ui/place_txt');
  private _progress = ref(Label, 'copy_progress_ui/progress_txt');
  private _rewardRow = ref(Node, 'integral_info_ui/list/view/content');
  private _score = ref(RichText, 'integral_info_ui/cur_count_txt');
  private _getBtn = ref(Button, 'integral_info_ui/get_btn');
  /**
   * Its cells must exist when `_makeItems` returns, because `_initialise` hides them straight
   * afterwards.
   */
  protected _challenges = ref(Node, 'challenge_count_ui');

  /**
   * Requests, rows and static data lookups all go by this id, so it has to be set before
   * `_request` is called.
   */
  protected _chapter = 0;
  private _record: AchievementRecord | null = null;
  private _map: InstanceMap | null = null;
  /**
   * Stays false if `_makeItems` finds nothing to show, which keeps `_refresh` from drawing.
   */
  private _isInitialised = false;
  private _rewardItems: IntegralListItem[] = [];
  /** Asked for, in the order in which the answers come. */
  private readonly _claimed: IntegralListItem[] = [];

  /**
   * Decides which chapters the list holds and which one `start` falls back on.
   */
  protected abstract readonly _type: CampaignTypeEnum;
  /** The chapter that the player has picked last, also in an earlier window; 0 for none. */
  protected abstract _picked: number;

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_LOAD_ACHIEVEMENT, this._onRecord);
    this.hear(Protocol.S_2_C_DRAW_ACHIEVE_REWARD, this._onReward);
    // `||` and not `??`, since 0 stands for no choice and must lead to the last chapter of this
    // type.
    this._chapter = this._picked || Account.get().role.campaign.getLastCampaignIdByType(this._type);
    this._request();
    UpdateManager.instance.registerFrameUpdate(1, () => this._initialise());
  }

  /** The next enemy who is looked at from here is one of a chapter that has to be entered first. */
  override onDisable(): void {
    if (!UIManager.instance.getView(ViewModule.CAMPAIGN_VIEW)) {
      Account.get().role.campaign.clear();
    }
  }

  /** Makes what the tab fills; false when the player has nothing to see in it yet. */
  protected abstract _makeItems(): boolean;

  /**
   * Called from `_refresh` alone, when items, record and map are ready. An override has to call
   * this one too, or challenges, rewards and progress stay as they were.
   */
  protected _showDetails(record: AchievementRecord, map: InstanceMap): void {
    this._showChallenges(record, map);
    this._showRewards(record);
    this._progress.text = `${record.instance_process}%`;
  }

  private _initialise(): void {
    // The callback comes a frame after `start`, when the window may already be gone, so validity
    // is tested before anything is made.
    if (!this.isValid || !this._makeItems()) {
      return;
    }
    for (const { node } of this._cells) {
      node.active = false;
    }
    this._rewardItems = Array.from({ length: MOST_REWARDS }, () => this._makeRewardItem());
    this._getBtn.node.on('click', this._claim, this);
    this._isInitialised = true;
    this._refresh();
    UpdateManager.instance.registerFrameUpdate(1, () => this._buildList());
  }

  private _makeRewardItem(): IntegralListItem {
    const node = instantiate(this._integralItemPrefab);
    node.active = false;
    this._rewardRow.addChild(node);
    // Works whether or not the prefab already carries the component.
    return node.getComponent(IntegralListItem) ?? node.addComponent(IntegralListItem);
  }

  // Chapters

  private _buildList(): void {
    if (!this.isValid) {
      return;
    }
    // Reversed, so that the last chapter of the campaign list stands at the top.
    const chapters = Account.get().role.campaign.getCampaignListByType(this._type).reverse();
    this._list.setRenderHandler(this._showChapter, this);
    this._list.setSelectHandler(this._pick, this);
    this._list.array = chapters;
    // At least 1, because a single chapter would otherwise give 0 / 0 below.
    const last = Math.max(1, chapters.length - 1);
    // Fraction 1 is the top of the list and 0 its end: of five chapters, the one at index 1 gives
    // 1 - 1 / 4 = 0.75.
    this._list.scrollView?.scrollToFraction({ y: 1 - chapters.indexOf(this._chapter) / last });
  }

  private _showChapter(_index: number, node: Node, id: number): void {
    node.getComponent(AchievementCopyItem)?.showChapter(id, id === this._chapter);
  }

  private _pick(_index: number, _node: Node, id: number): void {
    // Set before the loop and the request; rows that are drawn later compare themselves with it in
    // `_showChapter`.
    this._chapter = id;
    this._picked = id;
    for (const item of this._list.node.getComponentsInChildren(AchievementCopyItem)) {
      item.isChosen = item.chapter === id;
    }
    this._request();
  }

  // The record

  private _request(): void {
    const request = { instance_id: this._chapter };
    this.watch(Protocol.C_2_S_LOAD_ACHIEVEMENT, request);
  }

  private async _onRecord(record: AchievementRecord): Promise<void> {
    if (!this.node.activeInScene) {
      return;
    }
    this._record = record;
    // Remembered across the wait, since the player can pick another chapter while the map is being
    // read; the map is then dropped.
    const chapter = this._chapter;
    const file = StaticData.instance.campaign.getById(chapter)?.map.file;
    UIManager.instance.showLoadingRing();
    const map = await StaticData.instance.readInstanceMap(`instance/${file}`);
    UIManager.instance.hideLoadingRing();
    // After another choice the record of that chapter comes next.
    if (this.isValid && chapter === this._chapter) {
      this._map = map;
      this._refresh();
    }
  }

  private _refresh(): void {
    const { _record: record, _map: map } = this;
    const row = StaticData.instance.campaign.getById(this._chapter);
    if (this._isInitialised && record && map && row) {
      showAsyncImage(this._land, picturePath(map.data.background));
      this._place.text = placeOf(row);
      this._showDetails(record, map);
    }
  }

  private get _cells(): ChallengeGeneralItem[] {
    // `_initialise` hides the cells before they are first filled, so this search has to reach
    // inactive nodes as well.
    return this._challenges.getComponentsInChildren(ChallengeGeneralItem);
  }

  private _showChallenges(record: AchievementRecord, map: InstanceMap): void {
    const challenges = StaticData.instance.campaign.getCampaignChallengeById(this._chapter);
    for (const [index, cell] of this._cells.entries()) {
      // Cells and challenges are paired by index. With 12 cells and 7 challenges, cells 0 to 6 are
      // filled and 7 to 11 hidden.
      const challenge = challenges[index];
      cell.node.active = challenge !== undefined;
      if (challenge) {
        cell.campaignId = this._chapter;
        cell.challengeInfoCfg = challenge;
        cell.generalObject = map.getObjectById(challenge.objectId);
        // An enemy without an entry in the record counts as 0 times.
        cell.challengeNum = deedsAgainst(record, challenge.objectId)?.times ?? 0;
      }
    }
  }

  // Rewards

  private get _rewards(): readonly IntegralReward[] {
    return StaticData.instance.campaign.getCampaignRewardById(this._chapter);
  }

  private _showRewards(record: AchievementRecord): void {
    // Items follow the order of the rewards, and `_claim` relies on the same index to find the
    // item of a reward.
    for (const [index, item] of this._rewardItems.entries()) {
      const reward = this._rewards[index];
      item.node.active = reward !== undefined;
      item.isEff = reward !== undefined && isClaimable(record, reward);
      if (reward) {
        item.showReward(reward, colourOf(record, reward));
      }
    }
    // One claimable reward is enough, as a click claims all that are within reach.
    this._getBtn.interactable = this._rewards.some((reward) => isClaimable(record, reward));
    const score = StringUtil.rich(record.cur_score, CLAIMABLE);
    this._score.text = getText('dialog.achievement.score') + score;
  }

  /**
   * Sends one request for each claimable reward. The button is disabled first, so a second click
   * cannot send them again; the next record that is shown decides whether it comes back.
   */
  private _claim(): void {
    const { _record: record } = this;
    this._getBtn.interactable = false;
    for (const [index, reward] of this._rewards.entries()) {
      if (record && isClaimable(record, reward)) {
        this._claimed.push(this._rewardItems[index]);
        const request = { instance_id: this._chapter, start_score: reward.needScore };
        ask(Protocol.C_2_S_DRAW_ACHIEVE_REWARD, request, Protocol.S_2_C_DRAW_ACHIEVE_REWARD, {
          // A refusal loads the record again, which also sets the button anew.
          onRefusal: () => this.isValid && this._request(),
        });
      }
    }
  }

  private _onReward({ result }: Answers['S_2_C_DRAW_ACHIEVE_REWARD']): void {
    if (!this.node.activeInScene) {
      return;
    }
    // Taken off the queue before the result is looked at, so a failed answer uses up its place and
    // the next one still meets its own item.
    const item = this._claimed.shift();
    if (result !== ServerRetEnum.SUCCESS) {
      const text = getText('dialog.achievement.getfaith');
      warnOf(text);
      return;
    }
    inform('dialog.achievement.getsuccess');
    if (item?.node.activeInScene) {
      pop(item.node);
    }
    this.scheduleOnce(() => this._request(), RELOAD_DELAY);
  }
}

/** Achievements against an enemy of the chapter. */
export const deedsAgainst = (
  { npc_list }: AchievementRecord,
  id: number,
): AchievementNpc | undefined => npc_list.find(({ npc_id }) => npc_id === id);

/**
 * With a score of 50 and the reward for 10 already drawn, the one for 20 can be claimed and the
 * one for 60 cannot. A score equal to the need is enough.
 */
const isClaimable = (
  { reward_list, cur_score }: AchievementRecord,
  { needScore }: IntegralReward,
): boolean => !reward_list.includes(needScore) && cur_score >= needScore;

/**
 * Being drawn is tested first, because such a reward is also not claimable and would otherwise
 * look out of reach.
 */
function colourOf(record: AchievementRecord, reward: IntegralReward): number {
  if (record.reward_list.includes(reward.needScore)) {
    return CLAIMED;
  }
  return isClaimable(record, reward) ? CLAIMABLE : OUT_OF_REACH;
}
