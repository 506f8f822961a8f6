import { Account } from '@/cache/account/Account';
import { isPlayer } from '@/cache/account/isPlayer';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { VexaConfig } from '@/config/VexaConfig';
import { ask } from '@/core/common/ask';
import { EventEnum } from '@/core/enum/EventEnum';
import { KnightTowerAttackResultEnum, KnightTowerTeamEnum } from '@/core/enum/KnightTowerEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { NpcMutiBattleTeamInfo } from '@/network/protocol/ProtocolKnightTower';
import { FIGHT_SECONDS } from '@/rules/knightTower';
import { StaticData } from '@/static_data/StaticData';
import { inform } from '@/utils/inform';
import { NoticeUtil } from '@/utils/NoticeUtil';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** Level from which the tower has bosses for the player. */
const OPEN_LEVEL = 100;
/** Number of frames in which the city opens its own screens. */
const CITY_FRAMES = 60;

/** The knight tower: which boss the player has chosen, the teams against him, and the fight of his own team. */
export class KnightTower extends Model {
  /** The team to join, which an invitation in the chat has named; -1 for none. */
  _chatAutoJoinTeamId = -1;
  teamState = KnightTowerTeamEnum.NONE;
  /** Strikes of the player in the running fight. */
  fightNum = 0;

  private _isFirstInConnect = false;
  private readonly _teamInfoMap = new Map<number, NpcMutiBattleTeamInfo>();
  private _selfteamId = -1;
  private _selfTeamMemberInfo: Answers['S_2_C_KNIGHT_TOWER_PLAYER_INFO'] | null = null;
  private _teamNumInfo: Answers['S_2_C_KNIGHT_TOWER_TEAM_NUM'] | null = null;
  /**
   * Whether the tower was open when the boss was requested; a player who has left it meanwhile is
   * not brought back.
   */
  private _isAtTower = false;
  private _isBattle = false;
  /** The player comes back into the fight by his city: the game loads on the way there. */
  private _isOnTheWay = false;
  /** The seconds that were left of the fight at a moment of the server's clock. */
  private _downTime = FIGHT_SECONDS;
  private _countedFrom = 0;
  /** Members who have left the running fight, by server and name. */
  private readonly _away = new Set<string>();

  constructor() {
    super('KnightTower');
    this.hear(Protocol.S_2_C_KNIGHT_TOWER_CUR_BOSS_ID, ({ boss_level }) =>
      this.takeLevel(boss_level),
    );
    this.hear(Protocol.S_2_C_KNIGHT_TOWER_TEAM_NUM, this._onKnightTowerTeamNum);
    this.hear(Protocol.S_2_C_KNIGHT_TOWER_TEAM_INFO, this._onKnightTowerTeamInfo);
    this.hear(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_INFO, this._onKnightTowerPlayerInfo);
    this.hear(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_COUNT, this._onKnightTowerPlayerCount);
    this.hear(Protocol.S_2_C_KNIGHT_TOWER_TEAM_DISMISS, this._onKnightTowerTeamDismiss);
    this.hear(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_LEAVE, this._onKnightTowerPlayerLeave);
    this.hear(Protocol.S_2_C_KNIGHT_TOWER_TEAM_START, this._onKnightTowerTeamStart);
    this.hear(Protocol.S_2_C_KNIGHT_TOWER_TEAM_RECONNECT, this._onKnightTowerTeamReconnect);
    this.hear(Protocol.S_2_C_KNIGHT_TOWER_RESULT, this._onKnightTowerResult);
    this.hear(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_LEAVE_BATTLE, this._onPlayerLeaveBattle);
    this.hear(Protocol.S_2_C_KNIGHT_TOWER_TEAM_RECONNECT_NOTICE, this._onTeamReconnectNotice);
    this.on(EventEnum.MAINCITY_LOAD, this._onMainCity);
    this.on(EventEnum.RELOGIN_SUCCESS, this._onRelogin);
  }

  /** Whether the server has told which teams there are, or has led the player back into his fight. */
  get isFirstInConnect(): boolean {
    return this._isFirstInConnect;
  }

  /** The teams against the chosen boss, by their ids. */
  get teamInfoMap(): ReadonlyMap<number, NpcMutiBattleTeamInfo> {
    return this._teamInfoMap;
  }

  /** The player's own team comes first. */
  getTeamInfoAry(): NpcMutiBattleTeamInfo[] {
    const isOwn = ({ create_id }: NpcMutiBattleTeamInfo) => create_id === this._selfteamId;
    return [...this._teamInfoMap.values()].sort((one, other) => +isOwn(other) - +isOwn(one));
  }

  /** -1 without a team. */
  get selfTeamId(): number {
    return this._selfteamId;
  }

  get selfTeamInfo(): NpcMutiBattleTeamInfo | null {
    return this._teamInfoMap.get(this._selfteamId) ?? null;
  }

  get selfTeamMemberInfo(): Answers['S_2_C_KNIGHT_TOWER_PLAYER_INFO'] | null {
    return this._selfTeamMemberInfo;
  }

  /** The chosen boss and his difficulty. */
  get teamNumInfo(): Answers['S_2_C_KNIGHT_TOWER_TEAM_NUM'] | null {
    return this._teamNumInfo;
  }

  /** Whether the player's team fights. */
  get isBattle(): boolean {
    return this._isBattle;
  }

  /** Seconds left of the fight; it runs on while nobody looks. */
  get downTime(): number {
    if (!this._isBattle) {
      return this._downTime;
    }
    const passed = Math.floor(KeepAlive.instance.serverUTCTime - this._countedFrom);
    return Math.max(0, this._downTime - passed);
  }

  isSelf(serverId: string, name: string): boolean {
    return isPlayer(name, serverId);
  }

  isAway(serverId: string, name: string): boolean {
    return this._away.has(keyOf(serverId, name));
  }

  /** Leads to the tower: into the running fight, else to a boss, who is the player's last one unless he is named. */
  enterKnightTower(ident = chosenBoss()): void {
    if (this._isBattle && this._teamNumInfo) {
      this._showFight();
      return;
    }
    // A player who waits with his team stays with the boss whom it will fight.
    const chosen = this._selfteamId === -1 ? ident : (this._teamNumInfo?.ident ?? ident);
    if (chosen !== undefined) {
      this._ask(chosen);
      return;
    }
    const boss = StaticData.instance.knightTower
      .getBossListByLevel(Account.get().role.level)
      .at(-1);
    if (boss) {
      this._ask(boss.ident);
    } else {
      inform('crossBattle.text45', OPEN_LEVEL);
    }
  }

  /** Forgets teams and fight, unless the fight still runs. */
  clear(): void {
    if (this._isBattle) {
      return;
    }
    this._countDown(FIGHT_SECONDS);
    this._teamInfoMap.clear();
    this._leaveTeam();
    this._teamNumInfo = null;
    this.fightNum = 0;
    this._isFirstInConnect = false;
    this._away.clear();
  }

  /** Takes another boss, before the tower. */
  chooseBoss(ident: number): void {
    this._ask(ident);
    this._isAtTower = true;
  }

  private _ask(ident: number): void {
    this._isAtTower = false;
    ask(Protocol.C_2_S_KNIGHT_TOWER_TEAM_NUM, { ident }, Protocol.S_2_C_KNIGHT_TOWER_TEAM_NUM);
  }

  private _countDown(seconds: number): void {
    this._downTime = seconds;
    this._countedFrom = KeepAlive.instance.serverUTCTime;
  }

  /** Teams and fight may have ended unheard. If they have not, the server tells of them anew. */
  private _onRelogin(): void {
    this._chatAutoJoinTeamId = -1;
    this._isBattle = false;
    this._teamInfoMap.clear();
    this._leaveTeam();
  }

  private _leaveTeam(): void {
    this._selfteamId = -1;
    this._selfTeamMemberInfo = null;
    this.teamState = KnightTowerTeamEnum.NONE;
  }

  // The boss

  /** Takes how hard the next fight shall be. */
  takeLevel(level: number): void {
    if (this._teamNumInfo && !this._isBattle) {
      this._teamNumInfo.chaos_level = level;
      towerView()?.updateKnightTowerTeamNum();
    }
  }

  private _onKnightTowerTeamNum(choice: Answers['S_2_C_KNIGHT_TOWER_TEAM_NUM']): void {
    if (choice.is_re_connect || this._isBattle) {
      if (choice.is_re_connect) {
        this._teamNumInfo = choice;
      }
      this._isFirstInConnect = true;
      this._isBattle = true;
      this._showFight();
      return;
    }
    if (choice.ident !== this._teamNumInfo?.ident) {
      this._teamInfoMap.clear();
    }
    const { ident, chaos_level } = choice;
    this._teamNumInfo = { ...choice, chaos_level: levelFor(ident, chaos_level) };
    if (this._chatAutoJoinTeamId > -1) {
      Connection.get().send(Protocol.C_2_S_KNIGHT_TOWER_TEAM_NUM_INFO, { ident });
      return;
    }
    const view = towerView();
    const hasLeft = this._isAtTower && !view;
    this._isAtTower = false;
    if (view) {
      view.updateKnightTowerTeamNum();
    } else if (hasLeft) {
      this.clear();
    } else {
      UIManager.instance.show(ViewModule.KNIGHT_TOWER_VIEW, ViewShowType.REPLACE_ALL);
    }
  }

  // Teams

  /** Teams that the list leaves out stay: only their dismissal ends them. */
  private _onKnightTowerTeamInfo({
    battle_team_info_ary,
  }: Answers['S_2_C_KNIGHT_TOWER_TEAM_INFO']): void {
    for (const team of battle_team_info_ary) {
      if (this.isSelf(team.server_id, team.name)) {
        this._selfteamId = team.create_id;
        this.teamState = KnightTowerTeamEnum.TEAM_LEADER;
      }
      this._teamInfoMap.set(team.create_id, team);
    }
    if (this._chatAutoJoinTeamId > -1) {
      const view = towerView();
      if (view) {
        view.autoJoinTeam();
        return;
      }
      UIManager.instance.show(ViewModule.KNIGHT_TOWER_VIEW);
    }
    this._isFirstInConnect = true;
    EventCenter.instance.emit(EventEnum.KNIGHT_TOWER_TEAM_INFO);
  }

  private _onKnightTowerPlayerInfo(info: Answers['S_2_C_KNIGHT_TOWER_PLAYER_INFO']): void {
    this._selfteamId = info.create_id;
    this._selfTeamMemberInfo = info;
    if (this.selfTeamInfo && this._teamNumInfo) {
      this._teamNumInfo.chaos_level = this.selfTeamInfo.limit_level;
    }
    if (this.teamState !== KnightTowerTeamEnum.TEAM_LEADER) {
      this.teamState = KnightTowerTeamEnum.TEAM_MEMBER;
    }
    EventCenter.instance.emit(EventEnum.KNIGHT_TOWER_PLAYER_INFO);
  }

  private _onKnightTowerPlayerCount({
    create_id,
    count,
  }: Answers['S_2_C_KNIGHT_TOWER_PLAYER_COUNT']): void {
    const team = this._teamInfoMap.get(create_id);
    if (team) {
      team.player_count = count;
      EventCenter.instance.emit(EventEnum.KNIGHT_TOWER_TEAM_INFO);
    }
  }

  private _onKnightTowerTeamDismiss({
    create_id,
  }: Answers['S_2_C_KNIGHT_TOWER_TEAM_DISMISS']): void {
    const isOwn = create_id === this._selfteamId;
    if (isOwn && this._isBattle) {
      return;
    }
    this._teamInfoMap.delete(create_id);
    if (isOwn) {
      this._leaveTeam();
    }
    EventCenter.instance.emit(EventEnum.KNIGHT_TOWER_TEAM_INFO);
  }

  /** Handles the player's own departure; others are not reported by this message. */
  private _onKnightTowerPlayerLeave(): void {
    this._leaveTeam();
    EventCenter.instance.emit(EventEnum.KNIGHT_TOWER_TEAM_INFO);
    EventCenter.instance.emit(EventEnum.KNIGHT_TOWER_PLAYER_INFO);
  }

  // The fight

  /**
   * The knights ride, so the fight runs: not every server tells its leader so, or a player whose link was lost.
   * @param areFirst whether the fight has just begun
   */
  noteRides(areFirst: boolean): void {
    if (!this._isBattle && areFirst) {
      this._begin();
    }
    this._isBattle = true;
  }

  private _begin(): void {
    this._isBattle = true;
    this.fightNum = 0;
    this._away.clear();
    this._countDown(FIGHT_SECONDS);
  }

  /** Calls the members to the fight; its leader sees it already. */
  private _onKnightTowerTeamStart(): void {
    this._begin();
    if (!UIManager.instance.getView(ViewModule.KNIGHT_FIGHT_VIEW)) {
      this._showFight();
    }
  }

  /** Opens a running fight without restarting the screen. An invitation cannot interrupt it. */
  private _showFight(): void {
    this._chatAutoJoinTeamId = -1;
    const { KNIGHT_FIGHT_VIEW, LOADING_VIEW, LOADING_RES_UI } = ViewModule;
    this._isOnTheWay = UIManager.instance.getView(LOADING_RES_UI) !== null;
    if (!this._isOnTheWay) {
      UIManager.instance.show(KNIGHT_FIGHT_VIEW, ViewShowType.REPLACE_ALL, LOADING_VIEW, true);
    }
  }

  private _onMainCity(): void {
    if (this._isOnTheWay) {
      UpdateManager.instance.registerFrameUpdate(CITY_FRAMES, () => this._leaveCity());
    }
  }

  /** The fight may have ended meanwhile. */
  private _leaveCity(): void {
    if (this._isOnTheWay && this._isBattle) {
      this._showFight();
    }
  }

  private _onKnightTowerTeamReconnect({
    over_time,
    num,
  }: Answers['S_2_C_KNIGHT_TOWER_TEAM_RECONNECT']): void {
    this._isBattle = true;
    this.fightNum = num;
    this._countDown(over_time);
    if (!this._teamNumInfo) {
      return;
    }
    const { KNIGHT_FIGHT_VIEW } = ViewModule;
    const isOpen = UIManager.instance.getView(KNIGHT_FIGHT_VIEW) !== null;
    UIManager.instance.show(KNIGHT_FIGHT_VIEW, isOpen ? ViewShowType.UPDATE : ViewShowType.PUSH);
  }

  /** Shows the rewards in a message if the fight's screen, which shows the result, is closed. */
  private _onKnightTowerResult({ state, reward_ary }: Answers['S_2_C_KNIGHT_TOWER_RESULT']): void {
    this._isBattle = false;
    this.clear();
    const isSeen = UIManager.instance.getView(ViewModule.KNIGHT_FIGHT_VIEW) !== null;
    if (!isSeen && state === KnightTowerAttackResultEnum.WIN) {
      for (const { costType, value, num } of reward_ary) {
        NoticeUtil.showReward(costType, value, num);
      }
    }
  }

  private _onPlayerLeaveBattle({
    server_id,
    name,
  }: Answers['S_2_C_KNIGHT_TOWER_PLAYER_LEAVE_BATTLE']): void {
    this._away.add(keyOf(server_id, name));
    EventCenter.instance.emit(EventEnum.KNIGHT_TOWER_PLAYER_INFO);
  }

  private _onTeamReconnectNotice({
    server_id,
    name,
  }: Answers['S_2_C_KNIGHT_TOWER_TEAM_RECONNECT_NOTICE']): void {
    this._away.delete(keyOf(server_id, name));
    EventCenter.instance.emit(EventEnum.KNIGHT_TOWER_PLAYER_INFO);
  }
}

const keyOf = (serverId: string, name: string) => `${serverId} ${name}`;

const towerView = () => UIManager.instance.getView(ViewModule.KNIGHT_TOWER_VIEW);

/** The boss against whom the player has last made a team. */
function chosenBoss(): number | undefined {
  const { KNIGHT_SELECT_BOSS_ID: boss } = VexaConfig;
  return boss === -1 ? undefined : boss;
}

/** Who has never met a boss has chosen no difficulty yet: the highest that suits him is a good one. */
function levelFor(ident: number, chosen: number): number {
  const { knightTower } = StaticData.instance;
  const boss = knightTower.getBossById(ident);
  if (!boss || knightTower.getTroopByIdLevel(ident, chosen)) {
    return chosen;
  }
  const levels = knightTower.getBossTroopList(boss).map(({ level }) => level);
  return levels.findLast((level) => level <= Account.get().role.level) ?? levels[0];
}
