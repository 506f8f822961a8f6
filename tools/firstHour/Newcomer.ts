/*
 * Plays the practice server as a simulated beginner and keeps a diary of it. Each call of playOn
 * walks down a list of wishes until one reports success; most of these end in _do, which lets time
 * pass, sends the request and books the change in silver. Decisions rest on the live state of the
 * player and on answers of the server, and looking things up takes no play time. Besides the
 * diary, the wishes share two memories: which actions are already learnt, and when each was last
 * done.
 */
import type { play } from '@test/playFeatures';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ArenaChallengeResult } from '@/core/enum/ArenaEnum';
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { CampaignTypeEnum, LevelLimitTypeEnum } from '@/core/enum/CampaignEnum';
import { RAPID_TYPE } from '@/core/enum/GeneralEnum';
import { EQUIP_ACTION, ITEM_TYPE } from '@/core/enum/ItemEnum';
import { NewTaskRewardEnum } from '@/core/enum/TaskEnum';
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { type AnswerId, Protocol, type RequestId } from '@/network/protocol/Protocol';
import { MAX_CHALLENGE_TIMES } from '@/rules/arena';
import { CampaignJson } from '@/static_data/CampaignJson';
import type { InstanceMapFile, MapObjectRow } from '@/static_data/InstanceMap';
import { LevelLimit } from '@/static_data/LevelLimit';
import type { TaskRow } from '@/static_data/Task';
import type { TaskGoal } from '@/static_data/TaskGoal';
import { TaskSection } from '@/static_data/TaskSectionJson';
import { Battle } from '../../practice/battle/Battle';
import { type Enemy, findEnemy } from '../../practice/game/campaign/chapters';
import { musterAgainst } from '../../practice/game/campaign/firstFight';
import type { Item } from '../../practice/game/equipment/Item';
import { rowOf } from '../../practice/game/equipment/items';
import { priceOfGeneral } from '../../practice/game/general/generals';
import { ENVELOPE_TIMES, harvestsLeft } from '../../practice/game/main_city/dailyCounts';
import { placesOf } from '../../practice/game/places';
import { table } from '../../practice/game/table';
import { rowsOf } from '../../practice/tables';
import { Diary } from './Diary';

/** Additional seconds for an action that the player does for the first time. */
const SECONDS_TO_LEARN = 20;
/**
 * Least number of seconds between two signs of life sent to the server.
 */
const KEEP_ALIVE = 15;
/**
 * Seconds between two fights, the lowest chance of victory for a fight, and the number of trials
 * that estimate it.
 */
const [SECONDS_BETWEEN_FIGHTS, GOOD_CHANCE, TRIALS] = [75, 0.6, 10];
/**
 * The same ten seeds serve for every estimate, so chances of different enemies are compared under
 * equal luck.
 */
const SEEDS = Array.from({ length: TRIALS }, (_, seed) => seed);
/** Number of orders from which on enemies are fought again. */
const MANY_ORDERS = 70;
const SECONDS_BETWEEN_SWEEPS = 240;
const SECONDS_BETWEEN_CHALLENGES = 60;
/**
 * Number of fights in one sweep, and also the number of orders below which none is tried.
 */
const SWEEP = 10;
/** Silver below which he levies and harvests, and above which he builds anything. */
const [LITTLE_SILVER, MUCH_SILVER] = [2500, 8000];
/**
 * Bounds two things: he drafts with no more soldiers than this, and with no less food.
 */
const FEW_SOLDIERS = 500;
const DRAFT = 20_000;
export const FIRST_GENERAL = 14;
const SECONDS_OF_GROWTH = 31;

/**
 * The order counts: the first of these that lags behind is built first.
 */
const USEFUL = [BuildEnum.GROUND, BuildEnum.SHOP, BuildEnum.MILITARY];
const campaigns = table(CampaignJson);
const limits = table(LevelLimit);
const sections = table(TaskSection);
const tasks = rowsOf<TaskRow>('Task', 'Task');

type Goal = TaskGoal & { readonly ident: number };
/** Practice server with the player's seat. */
export type Table = Pick<ReturnType<typeof play>, 'player' | 'ask' | 'logIn'>;

/**
 * Simulated newcomer who plays the practice server by its own rules: he follows his tasks, spends
 * what he has and fights enemies that he can beat. He never needs gold.
 */
export class Newcomer {
  readonly diary = new Diary();
  /** Results of his challenges in the arena. */
  readonly challenges: boolean[] = [];
  /**
   * Names of actions done before, which need no more learning. Opened envelopes are kept here too,
   * as "after" with their time.
   */
  private readonly _known = new Set<string>();
  /**
   * Time of the last action of each name. The names asked for in _isTime must be those given to
   * _do, or the pause is never noticed.
   */
  private readonly _when = new Map<string, number>();
  private _aliveAt = 0;

  /** Actions by priority; each returns whether there was something to do. */
  protected readonly _wishes: readonly (() => boolean)[] = [
    // The guide leads a new player there first.
    () => this.player.deeds.ever('victory') === 0 && this._fight(),
    () => this._claim(),
    () => this._gather(),
    () => this._build(BuildEnum.MAIN_CITY),
    () => this._fillPlaces(),
    () => this._dress(),
    () => this._drill(),
    () => this._isTime('fight', SECONDS_BETWEEN_FIGHTS) && this._fight(),
    () => this._isTime('arena', SECONDS_BETWEEN_CHALLENGES) && this._challenge(),
    () =>
      this._has(Kind.ORDERS) > MANY_ORDERS &&
      this._isTime('sweep', SECONDS_BETWEEN_SWEEPS) &&
      this._sweep(),
    () => this._buildNeeded(),
    () => this._has(Kind.COIN) > MUCH_SILVER && this._buildAny(),
    () => this._goals().some((goal) => this._pursue(goal)),
    () => this._fight(),
    () => this._forge(),
    () => this._buildAny(),
    () => this._sweep(),
  ];

  /** `wait` advances the server's clock by some seconds. */
  constructor(
    protected readonly _game: Table,
    private readonly _wait: (seconds: number) => void,
  ) {
    // Comes before any wish, since these read the player and send requests.
    _game.logIn();
  }

  /**
   * Read anew from the game at each use, so that no wish works with an outdated player.
   */
  get player() {
    return this._game.player;
  }

  /** Performs the next action, and returns whether there was any. */
  playOn(): boolean {
    // Stops at the first wish that returns true. A wish that returns false may still have used up
    // time, as a drill without gain does, and the next one gets its turn.
    const isDone = this._wishes.some((wish) => wish());
    // Without this the clock would stand still when nothing can be done, and pauses or growth
    // would never end.
    if (!isDone) this._pass(10);
    return isDone;
  }

  // Time

  protected _pass(seconds: number): void {
    this.diary.time += seconds;
    this._wait(seconds);
    // One long action sends one sign of life and not several: after 40 seconds there is a single
    // message.
    if (this.diary.time - this._aliveAt < KEEP_ALIVE) return;
    this._aliveAt = this.diary.time;
    this._game.ask(Protocol.C_2_S_KEEP_ALIVE, { time: 0 });
  }

  protected _isTime(what: string, pause: number): boolean {
    // An action never done counts as done at second 0, so the first challenge in the arena has to
    // wait for its 60 seconds as well.
    return this.diary.time - (this._when.get(what) ?? 0) >= pause;
  }

  /** Performs an action that takes some seconds, and books its silver. */
  protected _do(what: string, seconds: number, act: () => void): void {
    // The time passes before the request, so the server sees it at the end of the action. A first
    // claim of a task takes 25 seconds, later ones 5.
    this._pass(this._known.has(what) ? seconds : seconds + SECONDS_TO_LEARN);
    this._known.add(what);
    this._when.set(what, this.diary.time);
    // Taken after the wait, so that silver which changes while time passes is not booked under
    // this action.
    const before = this._has(Kind.COIN);
    act();
    this.diary.book(what, this._has(Kind.COIN) - before);
  }

  protected _has(kind: Kind): number {
    return this.player.goods.get(kind);
  }

  protected _look<Request extends object, Answer extends object>(
    id: RequestId<Request>,
    request: NoInfer<Request>,
    answer: AnswerId<Answer>,
  ): Answer {
    // Sends the request outside _do, so it costs no seconds and leaves no trace in the diary.
    // NoInfer lets the id alone decide the type of the request.
    return this._game.ask(id, request).get(answer) as Answer;
  }

  // Tasks

  private _chapter() {
    const { C_2_S_CHAPTER_TASK_LOAD_INFO, S_2_C_CHAPTER_TASK_LOAD_INFO } = Protocol;
    return this._look(C_2_S_CHAPTER_TASK_LOAD_INFO, {}, S_2_C_CHAPTER_TASK_LOAD_INFO);
  }

  private _mainTasks() {
    const { C_2_S_LOAD_MAIN_TASK, S_2_C_LOAD_MAIN_TASK } = Protocol;
    return this._look(C_2_S_LOAD_MAIN_TASK, {}, S_2_C_LOAD_MAIN_TASK).task_info_ary;
  }

  /** Claims all earned rewards. */
  protected _claim(): boolean {
    // One reward is claimed per call, in the order chapter, task of the chapter, main task; the
    // rest wait for later turns.
    const { chapter_id, chapter_status, task_ary } = this._chapter();
    const isWhole = chapter_status === NewTaskRewardEnum.FINISH;
    const done = task_ary.find(({ reward_status }) => reward_status === NewTaskRewardEnum.FINISH);
    if (isWhole || done) {
      // The number -1 stands for the reward of the whole chapter in place of a single task.
      const task_id = isWhole ? -1 : (done?.task_id ?? 0);
      const draw = Protocol.C_2_S_CHAPTER_TASK_DRAW_REWARD;
      this._do('tasks', 5, () => this._game.ask(draw, { chapter_id, task_id }));
      this.diary.rejoice(isWhole ? `chapter ${chapter_id}` : `task ${task_id}`);
      return true;
    }
    const main = this._mainTasks().find(({ is_complete }) => is_complete !== 0);
    if (!main) return false;
    const { task_id } = main;
    this._do('tasks', 5, () => {
      this._game.ask(Protocol.C_2_S_ACCEPT_MAIN_TASK, { task_id });
      this._game.ask(Protocol.C_2_S_DRAW_MAIN_TASK_REWARD, { task_id });
    });
    this.diary.rejoice(`task ${task_id}`);
    return true;
  }

  /** Goals of his current tasks. */
  protected _goals(): readonly Goal[] {
    const { chapter_id, task_ary } = this._chapter();
    const section = sections.getSelectionById(chapter_id);
    const open = task_ary.filter(
      ({ reward_status }) => reward_status === NewTaskRewardEnum.UNFINISHED,
    );
    // Tasks of the chapter come before main tasks, and playOn pursues them in this order. A
    // chapter without a section adds no goals.
    return [
      ...open.flatMap(({ task_id }) => section?.Task[task_id] ?? []),
      ...this._mainTasks().map(({ task_id }) => tasks[task_id]),
    ];
  }

  /**
   * Returns false for a goal that he cannot further now, so that the search goes on with the next
   * one.
   */
  protected _pursue({ goal, of = 0, total }: Goal): boolean {
    switch (goal) {
      case 'building':
        // A building that has reached the level asked for is left alone, even if its task is still
        // open.
        return this._levelOf(of) < total && this._build(of);
      case 'forge':
      case 'gear':
        return this._forge();
      case 'skill':
        return this._learn();
      case 'recruit':
      case 'generals':
        return this._recruit();
      case 'victory':
        // Victories are collected by fighting beaten enemies again; new ones have a wish of their
        // own.
        return this._sweep();
      case 'levy':
        return this._levy();
      case 'draft':
        this._do('draft', 6, () => this._game.ask(Protocol.C_2_S_DRAFT_FREE, {}));
        return true;
      case 'patrol':
        this._do('patrol', 8, () => this._game.ask(Protocol.C_2_S_PATROL_OK, { index: 0 }));
        return true;
      case 'raid':
      case 'occupy':
      case 'plunder':
      case 'feast':
        // These tasks are about the world map and the table, whose rules are not played here; they
        // only take time.
        this._do(goal, 30, () => this.player.deeds.add(goal));
        return true;
      default:
        return false;
    }
  }

  // City

  /** Collects the products of the city that he needs. */
  private _gather(): boolean {
    const { info } = this.player;
    // The order is by urgency: envelopes first, a levy when silver is short, then the harvest, and
    // soldiers last.
    if (this._openEnvelope()) return true;
    if (this._has(Kind.COIN) < LITTLE_SILVER && this._levy()) return true;
    if (harvestsLeft(this.player) > 0 && this._isTime('harvest', SECONDS_OF_GROWTH)) {
      this._do('harvest', 4, () => this._game.ask(Protocol.C_2_S_FRAM_HARVEST, {}));
      return true;
    }
    if (info.soldier_num > FEW_SOLDIERS || this._has(Kind.FOOD) < FEW_SOLDIERS) return false;
    // Turns all food into the draft up to the limit: 3000 food asks for 3000 soldiers, 50000 for
    // 20000.
    const num = Math.min(this._has(Kind.FOOD), DRAFT);
    this._do('draft', 6, () => this._game.ask(Protocol.C_2_S_DRAFT_SOLDIER, { num }));
    return true;
  }

  protected _openEnvelope(): boolean {
    // Due once the diary's time, in seconds since the start, has passed the envelope's time, and
    // as long as that envelope is unopened.
    const isDue = (at: number) => this.diary.time > at && !this._known.has(`after ${at}`);
    const index = ENVELOPE_TIMES.find(isDue);
    if (!index) return false;
    // Marked before the request, so that each envelope is tried just once, whatever the server
    // answers.
    this._known.add(`after ${index}`);
    const take = Protocol.C_2_S_GET_WALLET_REWARD;
    this._do('envelopes', 3, () => this._game.ask(take, { index }));
    this.diary.rejoice('envelope');
    return true;
  }

  private _levy(): boolean {
    const { C_2_S_LOAD_COLLECTION_INFO, S_2_C_LOAD_COLLECTION_INFO } = Protocol;
    const levies = this._look(C_2_S_LOAD_COLLECTION_INFO, {}, S_2_C_LOAD_COLLECTION_INFO);
    if (levies.perDayCollectionNum >= levies.perDayCollectionTotalNum) return false;
    this._do('levies', 4, () => this._game.ask(Protocol.C_2_S_COLLECTION, {}));
    return true;
  }

  protected _levelOf(id: number): number {
    // A building without an entry counts as being at the player's level, and so never seems to lag
    // behind.
    return this.player.buildings.get(id) ?? this.player.level;
  }

  /** Builds a level; returns false if silver, builders or a condition are missing. */
  protected _build(build_id: number): boolean {
    const [level, silver] = [this._levelOf(build_id), this._has(Kind.COIN)];
    // Asked directly and not through _do, because the server decides whether it can be built: a
    // refusal costs no time. The unchanged level is the sign of a refusal.
    this._game.ask(Protocol.C_2_S_CITY_LVLUP, { build_id });
    if (this._levelOf(build_id) === level) return false;
    // Booked by hand, since the silver was spent before _do begins. The empty action below only
    // lets time pass; its change of 0 is not recorded.
    this.diary.book('buildings', this._has(Kind.COIN) - silver);
    this._do('build', 5, () => {});
    if (build_id === BuildEnum.MAIN_CITY) this.diary.rejoice(`LEVEL ${level + 1}`);
    return true;
  }

  /** Builds what the next level of the main city requires, and what helps the army. */
  protected _buildNeeded(): boolean {
    const { level } = this.player;
    // A condition names the building in `value0` and its required level in `value1`; the first one
    // not yet met is taken.
    const asked = limits
      .getLevelLimitByLevel(level)
      .Condition.filter(({ type }) => type === LevelLimitTypeEnum.BUILD)
      .find(({ value0, value1 }) => this._levelOf(value0) < value1);
    // At level 20 a useful building is late below level 15. It is built when no condition is open.
    const late = USEFUL.find((id) => this._levelOf(id) < 0.75 * level);
    const id = asked?.value0 ?? late;
    return id !== undefined && this._build(id);
  }

  protected _buildAny(): boolean {
    // Only the lowest building is tried; if the server refuses it, the wish fails and no other is
    // asked for. The keys are copied, so sorting does not touch the player's buildings.
    const [lowest] = [...this.player.buildings.keys()].sort(
      (one, other) => this._levelOf(one) - this._levelOf(other),
    );
    return this._build(lowest);
  }

  // Army

  protected _fighters() {
    const { generals, formations, defaultFormation } = this.player;
    const ids = [...(formations.get(defaultFormation)?.generals.values() ?? [])];
    // The filter makes a new list, which _drill may sort without disturbing the player's own. The
    // fighters are the same objects as in that list, and _fillPlaces relies on this to find an
    // idle general.
    return generals.filter(({ id }) => ids.includes(id));
  }

  private _recruit(): boolean {
    // The dearest general that his merit can pay for comes first.
    const [general_id] = [...this.player.recruits.keys()]
      .filter((id) => priceOfGeneral(id) <= this._has(Kind.MILITARY))
      .sort((one, other) => priceOfGeneral(other) - priceOfGeneral(one));
    if (!general_id) return false;
    const recruit = Protocol.C_2_S_RECRUIT_GENRAL;
    this._do('recruit', 10, () => this._game.ask(recruit, { general_id }));
    this.diary.rejoice(`general ${general_id}`);
    return true;
  }

  /** Fills the free places of the formation before a fight. */
  protected _fillPlaces(): boolean {
    const { generals, formations, defaultFormation: formation_id } = this.player;
    const formation = formations.get(formation_id);
    if (!formation) return false;
    const formation_pos = placesOf(formation_id, formation.level).find(
      (place) => !formation.generals.has(place),
    );
    if (!formation_pos) return false;
    const idle = generals.find((general) => !this._fighters().includes(general));
    // With nobody idle he recruits; the new general takes the free place on a later turn.
    if (!idle) return this._recruit();
    const request = { formation_id, genaral_battle_id: idle.id, formation_pos };
    const place = Protocol.C_2_S_FORMATION_GENARAL_BATTLE;
    this._do('formation', 8, () => this._game.ask(place, request));
    return true;
  }

  protected _dress(): boolean {
    const { items, level } = this.player;
    // Gear that nobody wears, of a type no higher than jewelry, and that his level permits.
    const isFree = (item: Item) =>
      item.generalId === 0 &&
      rowOf(item).type <= ITEM_TYPE.ITEM_JEWELRY &&
      rowOf(item).needLevel <= level;
    for (const item of items.filter(isFree)) {
      const { type, qualityType, name } = rowOf(item);
      const wearer = this._fighters().find(({ id }) => {
        const worn = items.find((one) => one.generalId === id && rowOf(one).type === type);
        // An empty slot or a lower quality makes a wearer. Equal quality does not, or two pieces
        // of the same worth would be exchanged forever.
        return !worn || rowOf(worn).qualityType < qualityType;
      });
      if (!wearer) continue;
      const request = { genaral_id: wearer.id, item_id: item.id };
      this._do('dress', 4, () => this._game.ask(Protocol.C_2_S_EQUIP_ITEM, request));
      this.diary.rejoice(name);
      // Ends after one piece, so that each takes its own time and the next choice sees the new
      // state.
      return true;
    }
    return false;
  }

  /** Drills the weakest fighter as long as there is merit. */
  private _drill(): boolean {
    const { generals, level: most } = this.player;
    const [weakest] = this._fighters().sort((one, other) => one.level - other.level);
    // Needs at least one fighter. The level is copied here, as `weakest` itself changes during the
    // drill.
    const { id: general_id, level } = weakest;
    // The square of the level may take up to half of the merit: at level 10 he needs 200 or more.
    if (level >= most || level ** 2 > this._has(Kind.MILITARY) / 2) return false;
    this._do('drill', 6, () => {
      for (const { id } of generals) {
        this._game.ask(Protocol.C_2_S_OVER_TRAIN_GENERAL, { general_id: id, style: 0 });
      }
      this._game.ask(Protocol.C_2_S_ADD_TRAIN_GENERAL, { general_id, style: 0 });
      // One request for each level that is missing: from 7 to 10 there are three.
      for (let step = level; step < most; step++) {
        const request = { general_id, style: 0, sfType: RAPID_TYPE.GESTE, level: 1 };
        this._game.ask(Protocol.C_2_S_SUDDEN_FLIGHT, request);
      }
    });
    // False without a gain, so that playOn passes on to other wishes and does not drill in vain at
    // every turn.
    return weakest.level > level;
  }

  private _forge(): boolean {
    const highest = this._levelOf(BuildEnum.SHOP);
    // Worn pieces alone are improved, and none beyond the level of the SHOP building.
    const piece = this.player.items.find((item) => item.generalId > 0 && item.level < highest);
    if (!piece) return false;
    const { level, id: ep_db_id } = piece;
    const request = { ep_db_id, action_id: EQUIP_ACTION.UPGRADE, is_force: 1, up_level: 1 };
    this._do('forge', 2, () => this._game.ask(Protocol.C_2_S_EQUIPMENT_ACTION, request));
    // `piece` is the player's own object, so its level shows whether the request had an effect;
    // the copy from before is what it is measured against.
    return piece.level > level;
  }

  private _learn(): boolean {
    const count = this.player.deeds.ever('skill');
    const request = { skill_type: 1, effect_type: EFFECT_TYPE.PHYSICS_ATTACK_PERCENT };
    this._do('skill', 4, () => this._game.ask(Protocol.C_2_S_MASTER_ALLOC_SKILL, request));
    // Success is read from the count of deeds, which must have grown through the request.
    return this.player.deeds.ever('skill') > count;
  }

  // Campaign

  /**
   * Simulates a fight without its consequences; the returned function tells whether a seed brings a
   * victory.
   */
  private _imagine(chapter: number, { npc, army: foe }: Enemy): (seed: number) => boolean {
    // The army is mustered once for an enemy, and the returned function then runs one battle for
    // each seed.
    const { army } = musterAgainst(this.player, chapter, Number(npc.ident));
    return (seed) => new Battle(army, foe, seed).result === BattleResultEnum.WIN;
  }

  /** Open chapters of the main road, the latest first. */
  protected _roads(): readonly number[] {
    const isOnRoad = (id: number) => {
      const { type, bindObjectId } = campaigns.getById(id) ?? {};
      return type === CampaignTypeEnum.NORMAL && !bindObjectId;
    };
    // The filter has made a copy, so turning it around leaves the player's list as it is.
    return this.player.info.counterpart_loc.filter(isOnRoad).reverse();
  }

  /** Fights the next enemy of the road if it can be beaten. */
  protected _fight(instance_id = this._roads()[0] ?? 0): boolean {
    const { beaten, deeds } = this.player;
    const before = beaten.get(instance_id) ?? new Set();
    const map: InstanceMapFile['Object'] = rowsOf(`instance/chapter_${instance_id}`, 'Object');
    // The next enemy is one not yet beaten and without a Legion, whose predecessor, if it has one,
    // is beaten.
    const isNext = ({ type, ident, premiseObjectId, Legion }: MapObjectRow) =>
      type > 0 &&
      !Legion &&
      !before.has(ident) &&
      (!premiseObjectId || before.has(premiseObjectId));
    const npc_id = Object.values(map).find(isNext)?.ident ?? 0;
    const next = findEnemy(instance_id, npc_id);
    // Six of the ten trials must end in victory; with five he leaves the enemy for later and uses
    // the turn otherwise.
    if (!next || SEEDS.filter(this._imagine(instance_id, next)).length < GOOD_CHANCE * TRIALS)
      return false;
    const victories = deeds.ever('victory');
    const request = { battle_type: 0, instance_id, npc_id, is_force_atk: 0, is_show: 1 };
    this._do('fight', 40, () => this._game.ask(Protocol.C_2_S_REQUEST_BATTLE_PVE, request));
    if (deeds.ever('victory') > victories) this.diary.rejoice(`beats ${next.npc.name}`);
    // True after a defeat as well, because the time was spent; just the entry of joy depends on
    // the victory.
    return true;
  }

  /** Fights a beaten enemy again, several times at once. */
  protected _sweep(fight_num = SWEEP): boolean {
    const { beaten } = this.player;
    if (this._has(Kind.ORDERS) < SWEEP) return false;
    // Turns around both the chapters and the enemies in them, so that the latest beaten come
    // first.
    const known = [...beaten]
      .reverse()
      .flatMap(([chapter, ids]) =>
        [...ids].reverse().map((npcId) => ({ chapter, npcId, enemy: findEnemy(chapter, npcId) })),
      );
    // Stricter than for a first fight: all ten trials must be won. The search stops at the first
    // match, which spares the battles against earlier enemies.
    const found = known.find(
      ({ chapter, enemy }) =>
        enemy && !enemy.npc.qtyLimit && SEEDS.every(this._imagine(chapter, enemy)),
    );
    if (!found) return false;
    const request = { instance_id: found.chapter, npc_id: found.npcId, fight_num };
    this._do('sweep', 12, () => this._game.ask(Protocol.C_2_S_INSTANCE_SWEEP, request));
    return true;
  }

  // Arena

  /** Challenges the next player above him. */
  protected _challenge(): boolean {
    if (this.player.level < CommonConfig.ARENA_OPEN_LEVEL) return false;
    const { C_2_S_ENTER_ATHLETICS, S_2_C_ENTER_ATHLETICS } = Protocol;
    const arena = this._look(C_2_S_ENTER_ATHLETICS, {}, S_2_C_ENTER_ATHLETICS);
    if (arena.challenge_times >= MAX_CHALLENGE_TIMES || arena.cd_time > 0) return false;
    // A greater number is a lower rank, so the first after sorting is the nearest: of 12, 15 and
    // 19 he takes 19. The list must not be empty.
    const [{ id }] = [...arena.challangers].sort((one, other) => other.rank - one.rank);
    const { C_2_S_ATHLETICS_CHALLENGE_PLAYER, S_2_C_ATHLETICS_BATTLE_DATA } = Protocol;
    this._do('arena', 20, () => {
      const { rank, battle } = this._look(
        C_2_S_ATHLETICS_CHALLENGE_PLAYER,
        id,
        S_2_C_ATHLETICS_BATTLE_DATA,
      );
      const isWon = battle.player_result === ArenaChallengeResult.PLAYER_WIN;
      // Defeats are recorded here too, while the diary hears of victories alone.
      this.challenges.push(isWon);
      if (isWon) this.diary.rejoice(`rank ${rank} of the arena`);
    });
    return true;
  }
}
