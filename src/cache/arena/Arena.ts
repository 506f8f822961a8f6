import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { AchievementStatus } from '@/core/enum/ArenaEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { ProtocolAthleticsAchievementInfo } from '@/network/protocol/ProtocolAthletics';
import { readArenaRewards } from './ArenaPrizes';

/** Reward of a settlement, ready to be taken. */
export interface ArenaReward {
  /** The rank that earned it. */
  readonly rank: number;
  /** The things, each in words. */
  readonly reward: readonly { readonly desc: string }[];
  /** The arena points that come with it. */
  readonly integral: number;
}

/** The arena ladder: that of the own server, or one for several servers. */
export class Arena extends Model {
  isCrossAthletics = false;
  isLocalAthletics = false;
  /** Address of the fights' reports; empty for the player's own server. */
  reportAddress = '';
  /** Is taken from the first one on. */
  arenaReward: readonly ArenaReward[] = [];
  achievementList: ProtocolAthleticsAchievementInfo[] = [];
  /** Number of fights, and the player's best rank; 0 for none. */
  battleCount = 0;
  bestRank = 0;

  constructor() {
    super('Arena');
    this.hear(Protocol.S_2_C_ATHLETICS_STATUS, this._onStatus);
    this.hear(Protocol.S_2_C_ATHLETICS_VIEW_REWARD, this._onViewReward);
    this.hear(Protocol.S_2_C_ATHLETICS_DRAW_REWARD, this._onRewardDrawn);
    this.hear(Protocol.S_2_C_ATHLETICS_GET_INTEGRAL, this._onIntegral);
    this.hear(Protocol.S_2_C_LOAD_ATHLETICS_ACHIEVEMENT_INFO, this._onAchievements);
    this.hear(Protocol.S_2_C_REWARD_ATHLETICS_ACHIEVEMEN, this._onAchievementReward);
  }

  get hasFinishedAchievement(): boolean {
    return this.achievementList.some(({ state }) => state === AchievementStatus.FINISHED);
  }

  /** Asks for the player's arena points. */
  getIntegral(): void {
    Connection.get().send(
      this.isCrossAthletics
        ? Protocol.C_2_S_CROSS_SERVER_ATHLETICS_GET_INTEGRAL
        : Protocol.C_2_S_ATHLETICS_GET_INTEGRAL,
    );
  }

  private _onStatus({ is_local, status, master_address }: Answers['S_2_C_ATHLETICS_STATUS']): void {
    const isRunning = status !== 0;
    this.isLocalAthletics = isRunning && is_local !== 0;
    this.isCrossAthletics = isRunning && is_local === 0;
    this.reportAddress = master_address;
    EventCenter.instance.emit(EventEnum.MENU_BTN_ARENA_OPENED, isRunning);
  }

  private _onViewReward({ reward }: Answers['S_2_C_ATHLETICS_VIEW_REWARD']): void {
    this.arenaReward = readArenaRewards(reward);
    EventCenter.instance.emit(EventEnum.ARENA_REWARD_LOAD_SUCCESS, this.arenaReward);
    const isRunning = this.isLocalAthletics || this.isCrossAthletics;
    EventCenter.instance.emit(EventEnum.MENU_BTN_ARENA_OPENED, isRunning);
  }

  private _onRewardDrawn({ res }: Answers['S_2_C_ATHLETICS_DRAW_REWARD']): void {
    if (res === 1) {
      this.arenaReward = this.arenaReward.slice(1);
      EventCenter.instance.emit(EventEnum.MENU_BTN_ARENA_OPENED, true);
    }
  }

  private _onIntegral(answer: Answers['S_2_C_ATHLETICS_GET_INTEGRAL']): void {
    EventCenter.instance.emit(EventEnum.ARENA_INTEGRAL_LOAD_SUCCESS, answer);
  }

  private _onAchievements(answer: Answers['S_2_C_LOAD_ATHLETICS_ACHIEVEMENT_INFO']): void {
    this.achievementList = answer.achievement_list;
    this.battleCount = answer.battle_count;
    this.bestRank = answer.best_rank;
    EventCenter.instance.emit(EventEnum.ARENA_ACHIEVEMENT_REWARD_UPDATE);
  }

  private _onAchievementReward({ type, id }: Answers['S_2_C_REWARD_ATHLETICS_ACHIEVEMEN']): void {
    const taken = this.achievementList.find((one) => one.type === type && one.ach_id === id);
    if (taken) {
      taken.state = AchievementStatus.REWARDED;
    }
    EventCenter.instance.emit(EventEnum.ARENA_ACHIEVEMENT_REWARD_UPDATE);
  }
}
