import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { CampaignNpcStateEnum, CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { BattleDropedInfo } from '@/network/protocol/ProtocolBattle';
import type { CampaignRow } from '@/static_data/CampaignRow';
import type { InstanceMap } from '@/static_data/InstanceMap';
import { StaticData } from '@/static_data/StaticData';
import { inform } from '@/utils/inform';
import { SpoilNews } from './SpoilNews';

const { NORMAL, ACTIVITY, SEA, HARD, ELITE } = CampaignTypeEnum;
const FIRST_CHAPTER = 1;
/** Activity chapters whose enemies keep books of skills. */
const SKILL_BOOK_CHAPTERS: readonly number[] = [147, 189];
const WIN = 1;
/** Screens that stay open until the map of an elite chapter takes their place. */
const ELITE_ENTRANCES = [ViewModule.CAMPAIGN_VIEW, ViewModule.ELITE_VIEW, ViewModule.ITEM_WAY_VIEW];

/** Progress of the player in the campaign, and the present chapter. */
export class Campaign extends Model {
  /** The chapter that he is in or on his way to; 0 for none. Elite chapters have numbers of their own. */
  curCampaignId = 0;
  curCampaignType = NORMAL;
  /** The enemy who is to be shown as soon as his chapter is there, 0 for none. */
  showCampaignNpcId = 0;
  /** The player has turned to the chapter himself. */
  isHand = false;
  /** The chapter was entered for one enemy only: no map opens. */
  isShowPreFight = false;

  private _curCampaignCount = 0;
  private _curPassNpcAry: readonly number[] = [];
  /** Whether each chapter entered since the login is completed. */
  private readonly _passCampaginMap = new Map<number, boolean>();
  /** Answers still to come that are no entries: somebody only wanted to know who is beaten. */
  private _refreshes = 0;
  /** State of the open map before the player looked at another chapter's enemy. */
  private _onMap: object | null = null;
  private readonly _spoilNews = new SpoilNews();
  /** The screen from which the next chapter was requested; who has left it meanwhile is not brought back. */
  private _entrance: ViewModule | undefined;

  constructor() {
    super('Campaign');
    this.hear(Protocol.S_2_C_INSTANCE_INFO, this._onInstanceInfo);
    this.hear(Protocol.S_2_C_ELITE_INSTANCE_PROCESS, this._onEliteInstanceProcess);
    this.hear(Protocol.S_2_C_ADD_PASS_NPCID, this._onAddPassNpcId);
    this.hear(Protocol.S_2_C_ADD_NEW_INSTANCE, this._onAddNewInstance);
    this.hear(Protocol.S_2_C_ELITE_INSTANCE_ATTACK, this._onEliteInstanceAttack);
    this.hear(Protocol.S_2_C_ACTIVITY_INSTANCE_INFO, this._onActivityInstanceInfo);
    this.on(EventEnum.RELOGIN_SUCCESS, this._onRelogin);
  }

  /** Number of beaten enemies in the chapter. */
  get curCampaignCount(): number {
    return this._curCampaignCount;
  }

  /** Beaten enemies of the chapter requested last. */
  get curPassNpcAry(): readonly number[] {
    return this._curPassNpcAry;
  }

  isNpcPass(id: number): boolean {
    return this._curPassNpcAry.includes(id);
  }

  // Entering

  /**
   * Asks to enter a chapter, or the last one that is open when the way to it is not. `is_hide` is for side ways, which
   * have no way of their own. False when the player is there already.
   */
  enterInstance(id: number, campaign_type: CampaignTypeEnum, is_hide = false): boolean {
    const isSameType = campaign_type === this.curCampaignType;
    if (isSameType && id === this.curCampaignId && !this.isShowPreFight) {
      console.log('enterInstance isloaded--->', id);
      return false;
    }
    this.curCampaignType = campaign_type;
    const entrances = campaign_type === ELITE ? ELITE_ENTRANCES : [ViewModule.CAMPAIGN_VIEW];
    this._entrance = entrances.find(isOpen);
    if (campaign_type === ELITE) {
      this.curCampaignId = id;
      Connection.get().send(Protocol.C_2_S_ELITE_INSTANCE_ENTER, { ident: id });
      return true;
    }
    if (campaign_type === ACTIVITY) {
      this.curCampaignId = id;
      const { JINENGSHU_CAMPAIGN, INSTANCE_ACTIVITY } = ACTIVITY_TYPE;
      const activity_type = SKILL_BOOK_CHAPTERS.includes(id)
        ? JINENGSHU_CAMPAIGN
        : INSTANCE_ACTIVITY;
      Connection.get().send(Protocol.C_2_S_ACTIVITY_INSTANCE_INFO, { activity_type });
      return true;
    }
    const instance_id =
      is_hide || this._isReachable(id) ? id : this.getLastCampaignIdByType(campaign_type);
    if (isSameType && instance_id === this.curCampaignId) {
      return false;
    }
    this.curCampaignId = instance_id;
    const request = { battle_type: campaign_type, instance_id };
    Connection.get().send(Protocol.C_2_S_ENTER_INSTANCE, request);
    return true;
  }

  /** Shows what stands between the player and one enemy of a chapter, wherever the player is. */
  showCampaign(campaign_id: number, npc_id = 0): void {
    const row = StaticData.instance.campaign.getById(campaign_id);
    if (!row) {
      return;
    }
    if (row.type !== NORMAL && row.type !== HARD) {
      console.log('no such kind of chapter', row.type);
      return;
    }
    this.showCampaignNpcId = npc_id;
    if (campaign_id === this.curCampaignId && row.type === this.curCampaignType) {
      void this._showPreFight();
      return;
    }
    if (UIManager.instance.getView(ViewModule.CAMPAIGN_VIEW)) {
      const { curCampaignId, curCampaignType, _curCampaignCount, _curPassNpcAry } = this;
      this._onMap ??= { curCampaignId, curCampaignType, _curCampaignCount, _curPassNpcAry };
    }
    this.isShowPreFight = this.enterInstance(campaign_id, row.type);
    if (!this.isShowPreFight) {
      console.log('no enemy to show before a fight', campaign_id);
    }
  }

  /** The chapter that the player is at. */
  enterCurCampagin(): void {
    const current = StaticData.instance.campaign.getById(Account.get().role.currentInstanceId);
    const type = current?.type === HARD ? HARD : NORMAL;
    this.enterInstance(this.getLastCampaignIdByType(type), type);
  }

  requestInstancePassedNpc(instance_id: number): void {
    this._refreshes++;
    Connection.get().send(Protocol.C_2_S_LOAD_INSTANCE_PASSED_NPC, { instance_id });
  }

  /** The eight troops keep their own progress; their map reads it here. */
  takeFronts(id: number, passed: readonly number[]): void {
    this.curCampaignId = id;
    this.curCampaignType = CampaignTypeEnum.SHI_BING;
    this._curCampaignCount = passed.length;
    this._curPassNpcAry = passed;
  }

  /** Leaves the chapter. What is known of its enemies stays. */
  clear(): void {
    this.isHand = false;
    this.curCampaignId = 0;
    this.curCampaignType = NORMAL;
    this.isShowPreFight = false;
    this.showCampaignNpcId = 0;
    this._onMap = null;
  }

  /** Leaves a chapter that was entered for one enemy only: for that of the open map, if there is one. */
  comeBack(): void {
    const before = this._onMap;
    this.clear();
    Object.assign(this, before);
  }

  /** Tells the player what a fight has brought, unless he is going to see it. */
  parseReward(drops: BattleDropedInfo): void {
    if (!Account.get().role.battle.isAwaited) {
      this._spoilNews.add(drops);
    }
  }

  // Chapters

  /** A chapter counts as passed once enough of its enemies are beaten, or one that follows it is open. */
  isPassInstance(id: number): boolean {
    const row = StaticData.instance.campaign.getById(id);
    const opened = Account.get().role.campaignProgressAry;
    if (!row || !opened.includes(id)) {
      return false;
    }
    return (
      this._passCampaginMap.get(id) === true ||
      row.parentId === 0 ||
      row.type === HARD ||
      this._openedRows().some(
        (next) => next.parentId === id && !next.bindObjectId && next.type === row.type,
      )
    );
  }

  /** The chapter of a type that was opened last; the first one while there is none. */
  getLastCampaignIdByType(type: CampaignTypeEnum): number {
    const hidesSideWays = type === NORMAL || type === HARD;
    const last = this._openedRows().findLast(
      (row) => row.type === type && !(hidesSideWays && row.bindObjectId),
    );
    return last?.ident ?? FIRST_CHAPTER;
  }

  /** The open chapters of a type on the main line, in the order of the way. */
  getCampaignListByType(type: CampaignTypeEnum): number[] {
    return this._openedRows()
      .filter((row) => row.type === type && !row.bindObjectId)
      .sort((one, other) => one.parentId - other.parentId)
      .map(({ ident }) => ident);
  }

  /** A chapter that the table does not know is left to the server. */
  private _isReachable(id: number): boolean {
    const row = StaticData.instance.campaign.getById(id);
    return !row || row.parentId === 0 || this.isPassInstance(row.parentId);
  }

  private _openedRows(): CampaignRow[] {
    const { campaign } = StaticData.instance;
    return Account.get()
      .role.campaignProgressAry.map((id) => campaign.getById(id))
      .filter((row) => row !== null);
  }

  // Messages of the server

  private async _onInstanceInfo(answer: Answers['S_2_C_INSTANCE_INFO']): Promise<void> {
    const { instance_id, npc_id_ary } = answer;
    if (this._refreshes > 0) {
      this._refreshes--;
      this._curPassNpcAry = npc_id_ary;
      EventCenter.instance.emit(EventEnum.INSTANCE_PASS_NPC);
      return;
    }
    const { role } = Account.get();
    const isSea = StaticData.instance.campaign.getById(instance_id)?.type === SEA;
    if (!isSea) {
      role.currentInstanceId = instance_id;
    } else if (role.charInfo) {
      role.charInfo.current_sea_instance_id = instance_id;
    }
    if (!(await this._arrive(instance_id, npc_id_ary))) {
      return;
    }
    if (this.isShowPreFight) {
      void this._showPreFight();
    } else {
      this._showMap();
    }
  }

  private async _onActivityInstanceInfo(
    answer: Answers['S_2_C_ACTIVITY_INSTANCE_INFO'],
  ): Promise<void> {
    if (await this._arrive(answer.instance_id, answer.npc_id_ary)) {
      this._showMap();
    }
  }

  private async _onAddPassNpcId(answer: Answers['S_2_C_ADD_PASS_NPCID']): Promise<void> {
    const { instance_id, npc_id } = answer;
    // Elite chapters have the numbers of ordinary ones.
    if (instance_id !== this.curCampaignId || this.curCampaignType === ELITE) {
      return;
    }
    this._curCampaignCount++;
    this._curPassNpcAry = [...this._curPassNpcAry, npc_id];
    await this._updatePass(instance_id);
    EventCenter.instance.emit(EventEnum.ADD_PASS_NPC_ID);
  }

  private _onAddNewInstance({ instance_id_ary }: Answers['S_2_C_ADD_NEW_INSTANCE']): void {
    const { charInfo } = Account.get().role;
    if (charInfo) {
      charInfo.counterpart_loc.push(...instance_id_ary);
      charInfo.counts += instance_id_ary.length;
    }
    EventCenter.instance.emit(EventEnum.INSTANCE_UPDATE);
  }

  /**
   * Derives the beaten enemies of an elite chapter from their number, as they are beaten in order.
   */
  private async _onEliteInstanceProcess(
    answer: Answers['S_2_C_ELITE_INSTANCE_PROCESS'],
  ): Promise<void> {
    const { ident, index } = answer;
    this.curCampaignId = ident;
    this._curCampaignCount = index;
    this._curPassNpcAry = [];
    const map = await this._loadMap(ident);
    if (!map || !this._isAt(ident)) {
      return;
    }
    map.sortMapObject();
    this._curPassNpcAry = map.getSortAryByIndex(index);
    if (this._showMap()) {
      UIManager.instance.hide(ViewModule.ELITE_VIEW);
      UIManager.instance.hide(ViewModule.DAILY_ACTIVITY_VIEW);
    }
  }

  private _onEliteInstanceAttack(answer: Answers['S_2_C_ELITE_INSTANCE_ATTACK']): void {
    const { ident, index, result } = answer;
    this.curCampaignId = ident;
    this._curCampaignCount = index + (result === WIN ? 1 : 0);
    this._curPassNpcAry = StaticData.instance.instanceMap.getSortAryByIndex(this._curCampaignCount);
    EventCenter.instance.emit(EventEnum.ELITE_ATTACK_UPDATE);
  }

  /** The answers that were on their way are lost; so is an entry. */
  private _onRelogin(): void {
    this._refreshes = 0;
    if (!UIManager.instance.getView(ViewModule.CAMPAIGN_VIEW)) {
      this.clear();
    }
  }

  // The chapter that the player is in

  /** Takes a chapter over once its map is there; false when the player has gone on meanwhile. */
  private async _arrive(id: number, passed: readonly number[]): Promise<boolean> {
    this.curCampaignId = id;
    this._curCampaignCount = passed.length;
    await this._updatePass(id);
    if (!this._isAt(id)) {
      return false;
    }
    this._curPassNpcAry = passed;
    return true;
  }

  private async _updatePass(id: number): Promise<void> {
    const map = await this._loadMap(id);
    if (map) {
      this._passCampaginMap.set(id, this._curCampaignCount >= map.getPassCounts());
    }
  }

  private _isAt(id: number): boolean {
    return this.curCampaignId === id && Account.get().role.campaign === this;
  }

  /**
   * Loads a chapter's map. The store is shared with other features, so each reader has to load his
   * own chapter first.
   */
  private async _loadMap(id: number): Promise<InstanceMap | null> {
    const { campaign, mapCfg } = StaticData.instance;
    const name =
      this.curCampaignType === ELITE
        ? `elite/${mapCfg.getEliteMapName(id)}`
        : `instance/${campaign.getById(id)?.map.file}`;
    return StaticData.instance.checkInstanceMap(name);
  }

  /** Shows the chapter's map; false when the player has gone elsewhere meanwhile. */
  private _showMap(): boolean {
    const { _entrance: entrance } = this;
    this._entrance = undefined;
    if (entrance && !isOpen(entrance)) {
      this.clear();
      return false;
    }
    UIManager.instance.show(
      ViewModule.CAMPAIGN_VIEW,
      isOpen(ViewModule.CAMPAIGN_VIEW) ? ViewShowType.UPDATE : ViewShowType.REPLACE_ALL,
      undefined,
      this.curCampaignId,
      this.curCampaignType,
    );
    EventCenter.instance.emit(EventEnum.ENTER_INSTANCE_INFO);
    return true;
  }

  private async _showPreFight(): Promise<void> {
    const id = this.curCampaignId;
    const map = await this._loadMap(id);
    if (!this._isAt(id)) {
      return;
    }
    const npc = map?.getObjectById(this.showCampaignNpcId);
    const troop = map?.getTroopById(Number.parseInt(`${npc?.troops}`, 10));
    const premise = map?.getObjectById(npc?.premiseObjectId ?? 0);
    if (premise && !this.isNpcPass(Number(premise.ident))) {
      inform('campaign.text1', premise.name);
      this._comeBackUnseen();
    } else if (npc && troop) {
      const { PASS, PLAYING } = CampaignNpcStateEnum;
      const state = this.isNpcPass(Number(npc.ident)) ? PASS : PLAYING;
      UIManager.instance.open(ViewModule.PRE_FIGHT_VIEW, id, npc, troop, state);
    } else {
      this._comeBackUnseen();
    }
  }

  /** Returns to the former chapter when no screen is open that would do so at its end. */
  private _comeBackUnseen(): void {
    if (this.isShowPreFight && !UIManager.instance.getView(ViewModule.PRE_FIGHT_VIEW)) {
      this.comeBack();
    }
  }
}

const isOpen = (screen: ViewModule): boolean => UIManager.instance.getView(screen) !== null;
