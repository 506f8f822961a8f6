/*
 * Mirrors the server's account of the holy battle: the guards, the progress of tasks and
 * achievements, and the bonuses of the armies. Messages that carry a list replace it or merge into
 * it, while answers to the player's own actions patch the single guard or goal they name, and do
 * so only if it is already known. The handlers change the state first and then emit an event, so
 * listeners read the new values through the getters. Questions about categories and rewards are
 * answered by joining this state with the static tables on each call.
 */
import { Account } from '@/cache/account/Account';
import { EHolyBattleDayWeek, type EHolyBattleGuardType } from '@/core/enum/EventBattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { withCommas } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type {
  HolyBattlePair,
  HolyBattleSecretGuard,
  SecretReward,
} from '@/network/protocol/ProtocolHolyBattle';
import { getCostInfoNew } from '@/static_data/costInfo';
import type { HolyBattleEnemyRow } from '@/static_data/HolyBattleEnemyJson';
import { StaticData } from '@/static_data/StaticData';
import { congratulate } from '@/utils/congratulate';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { Battle } from './Battle';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** Posts up to this one belong to the guards who change daily. */
const LAST_DAILY = 6;
/** The progress of a goal whose reward has been taken. */
const TAKEN = -1;

/**
 * Read-only for callers at compile time only: the getters return the live arrays, whose entries
 * the handlers change in place.
 */
type Guards = readonly Readonly<HolyBattleSecretGuard>[];
type Pairs = readonly Readonly<HolyBattlePair>[];

/** The holy battle: who guards the way to the tomb, and how far the player is with its tasks. */
export class HolyBattle extends Model {
  /** Whether the player last wanted to pay for a multiple of the rewards, and which one he chose. */
  isDoubleReward = false;
  rewardIdx = 0;

  private _refreshNum = 0;
  private _arrSecretGuard: HolyBattleSecretGuard[] = [];
  /**
   * In both goal lists value1 is the ident of a goal and value2 its progress, or TAKEN. The arrays
   * are merged into and never replaced.
   */
  private readonly _arrTask: HolyBattlePair[] = [];
  private readonly _arrAchievement: HolyBattlePair[] = [];
  private _arrFightEffect: Pairs = [];

  constructor() {
    super('HolyBattle');
    this.hear(Protocol.S_2_C_HOLY_BATTLE_INFO, this._onHolyBattleInfo);
    this.hear(Protocol.S_2_C_HOLY_BATTLE_TASK_INFO, this._onHolyBattleTaskInfo);
    this.hear(Protocol.S_2_C_HOLY_BATTLE_ACHIEVEMENT_INFO, this._onHolyBattleAchievementInfo);
    this.hear(Protocol.S_2_C_HOLY_BATTLE_FIGHT_EFFECT_INFO, this._onHolyBattleFightEffectInfo);
    this.hear(Protocol.S_2_C_HOLY_BATTLE_ATTACK_GUARD, this._onHolyBattleAttackGuard);
    this.hear(Protocol.S_2_C_HOLY_BATTLE_REFRESH_GUARD, this._onHolyBattleRefreshGuard);
    this.hear(Protocol.S_2_C_HOLY_BATTLE_GET_REWARD, this._onHolyBattleGetReward);
  }

  /** Number of times that the guards were replaced. */
  get refreshNum(): number {
    return this._refreshNum;
  }

  get arrSecretGuard(): Guards {
    return this._arrSecretGuard;
  }

  get arrTask(): Pairs {
    return this._arrTask;
  }

  get arrAchievement(): Pairs {
    return this._arrAchievement;
  }

  /** Bonuses of the player's armies on the way: kinds, and per cents. */
  get arrFightEffect(): Pairs {
    return this._arrFightEffect;
  }

  // Guards

  /** Number of remaining guards of a type. */
  getGuardCount(guardType: EHolyBattleGuardType): number {
    return this._arrSecretGuard.filter(
      (guard) => guard.guardType === guardType && guard.alive === 1,
    ).length;
  }

  /**
   * The category comes from the static row of the guard's type, so a guard whose type has no row
   * belongs to no category. Fallen guards are included.
   */
  getGuards(category: EHolyBattleDayWeek): Guards {
    return this._arrSecretGuard.filter(({ guardType }) => rowOf(guardType)?.type === category);
  }

  /**
   * An index is counted within its category, so it does not identify a guard without one.
   */
  getEnemy(index: number, category: EHolyBattleDayWeek): Readonly<HolyBattleSecretGuard> | null {
    return this.getGuards(category).find((guard) => guard.index === index) ?? null;
  }

  /** The guard of a post on the map, 1 to 20. */
  getEnemyAt(post: number): Readonly<HolyBattleSecretGuard> | null {
    const { DAY, WEEK } = EHolyBattleDayWeek;
    return this.getEnemy(this.mapIndexToServerIndex(post), post > LAST_DAILY ? WEEK : DAY);
  }

  /**
   * Both categories count from 0: post 6 gives daily index 5, and post 7 gives weekly index 7 - 6
   * - 1 = 0.
   */
  mapIndexToServerIndex(post: number): number {
    return post > LAST_DAILY ? post - LAST_DAILY - 1 : post - 1;
  }

  // Tasks and achievements

  getFinishCount(isTask: number, ident: number): number {
    // A goal of which the server has told nothing counts as 0, and one whose reward was taken
    // gives -1.
    return findPair(this._goals(isTask === 1), ident)?.value2 ?? 0;
  }

  /** Whether the reward of a goal waits for the player. */
  canTake({ isTask, ident, count }: { isTask: number; ident: number; count: number }): boolean {
    // With a count of 3, progress of 3 or 5 qualifies and 2 does not. TAKEN is negative, so the
    // first test rules it out whatever the count is.
    const progress = this.getFinishCount(isTask, ident);
    return progress >= 0 && progress >= count;
  }

  hasReward(): boolean {
    const { arrTasks, arrAchievements } = StaticData.instance.holyBattleTask;
    return [...arrTasks, ...arrAchievements].some((row) => this.canTake(row));
  }

  private _goals(isTask: boolean): HolyBattlePair[] {
    return isTask ? this._arrTask : this._arrAchievement;
  }

  // News

  private _onHolyBattleInfo({ refreshNum, secretGuard }: Answers['S_2_C_HOLY_BATTLE_INFO']): void {
    this._refreshNum = refreshNum;
    // The list is replaced whole, but only the array is copied: the guards in it are still the
    // message's own objects, which later answers modify.
    this._arrSecretGuard = [...secretGuard];
    EventCenter.instance.emit(EventEnum.HOLY_BATTLE_INFO);
  }

  private _onHolyBattleTaskInfo(info: Answers['S_2_C_HOLY_BATTLE_TASK_INFO']): void {
    console.log('holy battle tasks', info);
    merge(this._arrTask, info.taskId);
    EventCenter.instance.emit(EventEnum.HOLY_BATTLE_TASK_INFO);
  }

  private _onHolyBattleAchievementInfo(info: Answers['S_2_C_HOLY_BATTLE_ACHIEVEMENT_INFO']): void {
    console.log('holy battle achievements', info);
    merge(this._arrAchievement, info.taskId);
    EventCenter.instance.emit(EventEnum.HOLY_BATTLE_ACHIEVEMENT_INFO);
  }

  private _onHolyBattleFightEffectInfo(info: Answers['S_2_C_HOLY_BATTLE_FIGHT_EFFECT_INFO']): void {
    console.log('holy battle effects', info);
    // Unlike the goals, the bonuses are not merged: each message replaces them all.
    this._arrFightEffect = info.effect;
    EventCenter.instance.emit(EventEnum.HOLY_BATTLE_FIGHT_EFFECT_INFO);
  }

  // Answers

  private _onHolyBattleAttackGuard(answer: Answers['S_2_C_HOLY_BATTLE_ATTACK_GUARD']): void {
    console.log('holy battle attack', answer);
    const guard = this._find(answer);
    // A lost attack leaves the guard standing. A beaten one stays in the list with alive at 0, so
    // getGuardCount leaves it out while getEnemy still finds it.
    if (guard && answer.isWin === 1) {
      guard.alive = 0;
    }
    const { battle } = Account.get().role;
    if (!Battle.SKIP_ALL_REPORT) {
      battle.showBattle(answer.battleReportId);
    }
    // The goods are announced after the fight, since they would reveal its result.
    battle.tellAfter(() => answer.reward.forEach(tellReward));
    // Emitted directly and not from the callback above, so it is no sign that the goods have been
    // announced.
    EventCenter.instance.emit(EventEnum.HOLY_BATTLE_ATTACK_GUARD, answer);
  }

  private _onHolyBattleRefreshGuard(answer: Answers['S_2_C_HOLY_BATTLE_REFRESH_GUARD']): void {
    console.log('holy battle refresh', answer);
    inform('refresh.quick.2');
    const guard = this._find(answer);
    if (guard) {
      const { level, imgType, imgId, freeNum } = answer;
      // The guard keeps its place in the list, its guardType and index, by which it was found, and
      // its alive mark.
      Object.assign(guard, { level, imgType, imgId });
      this._refreshNum = freeNum;
    }
    EventCenter.instance.emit(EventEnum.HOLY_BATTLE_REFRESH_GUARD);
  }

  private _onHolyBattleGetReward(answer: Answers['S_2_C_HOLY_BATTLE_GET_REWARD']): void {
    console.log('holy battle reward', answer);
    answer.reward.forEach(tellReward);
    const goal = findPair(this._goals(answer.isTask !== 0), answer.ident);
    if (goal) {
      // Marked before the event goes out, so a listener that asks hasReward no longer counts this
      // goal.
      goal.value2 = TAKEN;
    }
    EventCenter.instance.emit(EventEnum.HOLY_BATTLE_GET_REWARD, answer);
  }

  /**
   * Needs both type and index, since daily and weekly guards share index values. Returns the
   * stored guard itself, so changes to it change the list.
   */
  private _find({ guardType, index }: Pick<HolyBattleSecretGuard, 'guardType' | 'index'>) {
    return this._arrSecretGuard.find(
      (guard) => guard.guardType === guardType && guard.index === index,
    );
  }
}

/**
 * These constants stand below the class that uses them, which works because they are read only
 * when a method runs, after the module has loaded.
 */
const rowOf = (guardType: EHolyBattleGuardType): HolyBattleEnemyRow | undefined =>
  StaticData.instance.holyBattleEnemy.getEnemyByIdent(guardType);

/**
 * Returns the stored pair and no copy; merge and the reward handler rely on this to write the
 * progress.
 */
const findPair = (pairs: readonly HolyBattlePair[], ident: number): HolyBattlePair | undefined =>
  pairs.find(({ value1 }) => value1 === ident);

/** News name only what has changed. */
function merge(pairs: HolyBattlePair[], news: readonly HolyBattlePair[]): void {
  // With 1 at 2 known, news of 1 at 5 and 3 at 1 leaves 1 at 5 and 3 at 1. Goals that the news
  // omits keep their progress, and if an ident comes twice the later value wins.
  for (const { value1, value2 } of news) {
    const known = findPair(pairs, value1);
    if (known) {
      known.value2 = value2;
    } else {
      // A new object, so the list does not share its pairs with the message.
      pairs.push({ value1, value2 });
    }
  }
}

function tellReward({ costType, id, num }: SecretReward): void {
  // The number shown is the one getCostInfoNew returns, not the raw num of the reward.
  const { name, num: count } = getCostInfoNew(costType, id, num);
  congratulate(`${getText('dialog.challenge.text26')}${name}*${withCommas(count)}`);
}
