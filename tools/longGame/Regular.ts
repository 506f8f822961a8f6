/*
 * Simulates a lord who returns visit after visit, by adding a longer list of wishes to those
 * methods that he inherits. A wish looks at the player's state or asks the server for it, decides
 * whether an action pays, and sends its requests inside `_do`, which books the time and notes the
 * costs. Many wishes have a timer on the diary's clock, so costly checks are not repeated at each
 * turn. Several actions repeat a request until the state stops changing, so they need requests
 * that take effect at once. `rest` separates the visits.
 */
import { CHORE_REFUSAL } from '@/core/enum/AssistantEnum';
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { LevelLimitTypeEnum } from '@/core/enum/CampaignEnum';
import { RAPID_TYPE } from '@/core/enum/GeneralEnum';
import { EQUIP_ACTION, ITEM_TYPE } from '@/core/enum/ItemEnum';
import {
  ASSISTANT_TYPE,
  EFFECT_TYPE as Effect,
  FEAST_COST_TYPE,
  REWARD_GOODS_TYPE as Kind,
} from '@/core/enum/TypeEnum';
import { VexaCostEnum } from '@/core/enum/VexaCostEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { INSIGHT_FOODS } from '@/rules/insight';
import { rebirthsForLevel } from '@/rules/rebirth';
import { priceOfTech, STUDIED } from '@/rules/technology';
import { EliteCfgJson } from '@/static_data/EliteCfgJson';
import { EquipmentJson } from '@/static_data/EquipmentJson';
import { GeneralJson } from '@/static_data/GeneralJson';
import { LevelLimit } from '@/static_data/LevelLimit';
import { ShopItemJson } from '@/static_data/ShopItemJson';
import type { TaskRow } from '@/static_data/Task';
import type { TechRow } from '@/static_data/TechJson';
import { armyOf } from '../../practice/battle/armies';
import { Battle } from '../../practice/battle/Battle';
import { rowOf } from '../../practice/game/equipment/items';
import { priceOfGeneral } from '../../practice/game/general/generals';
import { tellPower } from '../../practice/game/power';
import { goodsAt } from '../../practice/game/sea_trade/seaLane';
import { table } from '../../practice/game/table';
import { armyOfGuard, guardsOf } from '../../practice/game/tower/towerFloors';
import { rowsOf } from '../../practice/tables';
import { Newcomer } from '../firstHour/Newcomer';
import { Costs } from './Costs';
import { armyHabits } from './habits/army';
import { courtHabits } from './habits/court';
import { estateHabits } from './habits/estate';
import { eventHabits } from './habits/events';
import { familyHabits } from './habits/family';
import { gearHabits } from './habits/gear';
import type { Habits } from './habits/Habit';
import type { takeSeat } from './takeSeat';

/** Seconds before an action that needs some thought is repeated. */
const PAUSE = 300;
/** Seconds before an action that is done once a visit is repeated. */
const ONCE_A_VISIT = 3 * 3600;
/**
 * Time booked for each habit kept, however many requests it sends.
 */
const SECONDS_OF_HABIT = 5;
const SECONDS_BETWEEN_FIGHTS = 60;
/**
 * At or below this number of soldiers he drafts again. A single draft may ask for far more, up to
 * DRAFT.
 */
const MANY_SOLDIERS = 60_000;
const DRAFT = 200_000;
/** Silver that is not spent in the tavern. */
const SAVINGS = 400_000;
/**
 * Trials against the last guard of a tower floor, and the number of victories that make him climb.
 */
const [TRIALS, GOOD_CHANCE] = [5, 3];
/**
 * Credits whose rewards are asked for at each collection, whether he has reached them or not.
 */
const CREDITS = [20, 40, 60, 80, 100, 120];
/** Settings with which the assistant talks to everybody in the tavern. */
const GUESTS = JSON.stringify({ tavern: { isGeneral: 1, isNpc: 1, isBackNpc: 1, nNpc: [] } });
/** Number of confidants that is enough. */
const ENOUGH_CONFIDANTS = 4;

/**
 * Most important buildings of the army with their lowest levels, as a share of the city's level.
 */
const USEFUL = [
  [BuildEnum.SHOP, 1],
  [BuildEnum.MILITARY, 1],
  [BuildEnum.FIELD, 0.3],
] as const;
/**
 * Goods that he prefers to silver when he loads his ships.
 */
const DELICACIES = [Kind.WINE, Kind.PEARL, Kind.JADE];
/** Lord's skills that he learns, by kind. */
const SKILLS: readonly (readonly [kind: number, effects: readonly Effect[]])[] = [
  [1, [Effect.PHYSICS_ATTACK_PERCENT, Effect.PLAN_ATTACK_PERCENT, Effect.TACTICS_ATTACK_PERCENT]],
  [2, [Effect.PHYSICS_DEFENSE_PERCENT, Effect.PLAN_DEFENSE_PERCENT]],
  [3, [Effect.LEVY_PERCENT]],
];

/**
 * Row of the assistant's table; a chore is asked for only once the player's level has reached
 * `level`.
 */
interface Chore {
  readonly ident: ASSISTANT_TYPE;
  /** Level of the main city. */
  readonly level: number;
}

/**
 * The tables are read once when the module loads and are shared by all simulated lords, so nothing
 * here may change their rows.
 */
const generals = table(GeneralJson).json;
const gear = table(EquipmentJson).json;
const wares = table(ShopItemJson).json;
const limits = table(LevelLimit);
/** Tasks of the assistant, without those that the lord decides himself. */
const chores = Object.values(rowsOf<Chore>('Types', 'Assistant.0.Type')).filter(
  ({ ident }) => ![ASSISTANT_TYPE.TRAIL_TOWER, ASSISTANT_TYPE.AUTO_BUILD].includes(ident),
);
const targets = Object.values(rowsOf<TaskRow>('Task', 'Task')).filter(({ isTarget }) => isTarget);
const elites = Object.values(table(EliteCfgJson).json);
const techs = rowsOf<TechRow>('Tech', 'Tech');
/**
 * Habits are kept in this order. Of two habits with the same name, the one from the later group
 * replaces the earlier one, so names must differ between groups.
 */
const HABITS: Habits = {
  ...estateHabits,
  ...courtHabits,
  ...familyHabits,
  ...gearHabits,
  ...armyHabits,
  ...eventHabits,
};

/**
 * Simulated lord who goes on after the first hour: he comes every day, uses all features, and pays
 * nothing.
 */
export class Regular extends Newcomer {
  /**
   * Reads `player`, which exists by then because the constructor of the base class runs before the
   * fields of this class are set.
   */
  readonly costs = new Costs(this.player.goods);
  /**
   * Counts successful calls of `_claim`, for `victories`.
   */
  private _tasks = 0;
  /**
   * Counts won elite fights, for `victories`.
   */
  private _elites = 0;

  /**
   * The list is built once for each lord, because every `_nowAndThen` keeps its next time in a
   * closure. Building the list anew would forget all pauses. The entries with `_isTime` keep their
   * times under a name instead.
   */
  protected override readonly _wishes = [
    () => this._claim(),
    () => this._openEnvelope(),
    () => this._draft(),
    // The assistant repeats only fights that the lord has won himself.
    this._nowAndThen(() => this._keepHabits(), ONCE_A_VISIT),
    this._nowAndThen(() => this._fightElite()),
    this._nowAndThen(() => this._doChores()),
    () => this._buildUseful(),
    () => this._build(BuildEnum.MAIN_CITY),
    () => this._buildNeeded(),
    () => this._buildAny(),
    () => this._fillPlaces(),
    this._nowAndThen(() => this._improveTeam()),
    this._nowAndThen(() => this._shop()),
    () => this._dress(),
    this._nowAndThen(() => this._drillAll()),
    this._nowAndThen(() => this._study()),
    this._nowAndThen(() => this._train()),
    () => this._isTime('fight', SECONDS_BETWEEN_FIGHTS) && this._fightAnywhere(),
    this._nowAndThen(() => this._climb()),
    () => this._isTime('arena', SECONDS_BETWEEN_FIGHTS) && this._challenge(),
    this._nowAndThen(() => this._collectVitality()),
    this._nowAndThen(() => this._sweep(this._has(Kind.ORDERS)), SECONDS_BETWEEN_FIGHTS),
    this._nowAndThen(() => this._forgeAll()),
    this._nowAndThen(() => this._feast()),
    this._nowAndThen(() => this._goals().some((goal) => this._pursue(goal))),
  ];

  /** `without` names habits that he does not have. */
  constructor(
    private readonly _seat: ReturnType<typeof takeSeat>,
    wait: (seconds: number) => void,
    private readonly _without: readonly string[] = [],
  ) {
    super(_seat, wait);
  }

  /** Passes a number of seconds until his next visit. */
  rest(seconds: number): void {
    // The time passes before the login, so that the login already belongs to the new visit.
    this._pass(seconds);
    this._game.logIn();
  }

  /**
   * `tellPower` hands its result to a callback instead of returning it. The value is read right
   * afterwards, so the callback has to run at once; otherwise the power would be 0.
   */
  get power(): number {
    let power = 0;
    tellPower(this.player, (_id, values) => {
      power = (values as { allPowerVal: number }).allPowerVal;
    });
    return power;
  }

  /**
   * The first road is the latest chapter, as `_fightAnywhere` relies on too. Without any road the
   * chapter is 0.
   */
  get chapter(): number {
    return this._roads()[0] ?? 0;
  }

  /**
   * Number of completed tasks, and of enemies and floors that he has beaten for the first time: in
   * the campaign, the tower and the ancient cities.
   */
  get victories(): number {
    const { beaten, towerFloor, depths } = this.player;
    // Each entry of `beaten` is a set of enemies, so beating the same one again adds nothing. Sets
    // of 10 and 4 enemies give 14; tower floor 7 with depths 3 and 5 gives 15. With 2 tasks and 1
    // elite fight the result is 32.
    const enemies = [...beaten.values()].reduce((sum, { size }) => sum + size, 0);
    const floors = [...depths.values()].reduce((sum, floor) => sum + floor, towerFloor);
    return this._tasks + this._elites + enemies + floors;
  }

  /**
   * Targets are tried only when the inherited claim found nothing, so one call raises `_tasks` by
   * one at most.
   */
  protected override _claim(): boolean {
    const isDone = super._claim() || this._claimTarget();
    this._tasks += Number(isDone);
    return isDone;
  }

  /**
   * Asks for the reward of one target after another and lets the server judge which is complete:
   * the reward message in the reply means success. `some` stops there, so further targets wait for
   * later calls.
   */
  private _claimTarget(): boolean {
    const { C_2_S_DRAW_NEW_TASK_REWARD, S_2_C_DRAW_NEW_TASK_REWARD } = Protocol;
    return targets.some(({ ident: task_id }) =>
      this._game.ask(C_2_S_DRAW_NEW_TASK_REWARD, { task_id }).has(S_2_C_DRAW_NEW_TASK_REWARD),
    );
  }

  /** Missing conditions for the next level of his main city. */
  get lacks(): string {
    const { level, beaten } = this.player;
    return limits
      .getLevelLimitByLevel(level)
      .Condition.flatMap(({ type, value0, value1 }) => {
        // Conditions of other types name an enemy: `value0` is the key in `beaten`, `value1` the
        // enemy in its set. For buildings they are the building and its lowest level: building 3
        // at level 10 with 12 required gives "building 3 of 12". Fulfilled conditions vanish, so
        // an empty text means that nothing is lacking.
        if (type !== LevelLimitTypeEnum.BUILD) {
          return beaten.get(value0)?.has(value1) ? [] : `enemy ${value1}`;
        }
        return this._levelOf(value0) < value1 ? `building ${value0} of ${value1}` : [];
      })
      .join(', ');
  }

  /**
   * Wraps a wish so that it is tried once per pause and returns false in between. The first call
   * always tries, as `next` starts at 0.
   */
  private _nowAndThen(act: () => boolean, pause = PAUSE): () => boolean {
    let next = 0;
    return () => {
      if (this.diary.time < next) return false;
      // Set before the wish acts, so a try that comes to nothing waits as well. After a try at
      // second 1000 with a pause of 300, the next one is at 1300 or later.
      next = this.diary.time + pause;
      return act();
    };
  }

  /**
   * Adds the watch on costs to all actions, inherited ones included. Goods are compared before and
   * after the action, so what is paid outside `_do` is not counted, and a `_do` within another
   * would count its costs twice.
   */
  protected override _do(what: string, seconds: number, act: () => void): void {
    super._do(what, seconds, () => this.costs.watch(act));
  }

  /**
   * Keeps each habit whose level he has reached, except those in `_without`. The result is true
   * even if no habit applied.
   */
  private _keepHabits(): boolean {
    for (const [name, { from, keep }] of Object.entries(HABITS)) {
      if (this.player.level < from || this._without.includes(name)) continue;
      this._do(name, SECONDS_OF_HABIT, () => keep(this._seat.lord));
    }
    return true;
  }

  // City

  private _doChores(): boolean {
    // Sends the settings for ships and tavern first, so that they are in place when the chores
    // below are carried out.
    this._loadShips();
    const { level: reached, confidants } = this.player;
    const ids = chores
      .filter(({ level }) => level <= reached)
      .map(({ ident }) => ident)
      .filter(
        (ident) => ident !== ASSISTANT_TYPE.AUTO_CONFIDANT || confidants.size < ENOUGH_CONFIDANTS,
      );
    const { C_2_S_ASSISTANT_EXECUTABLE_INFO, S_2_C_ASSISTANT_EXECUTABLE_INFO } = Protocol;
    const request = { count: ids.length, ids };
    const { errCodes } = this._look(
      C_2_S_ASSISTANT_EXECUTABLE_INFO,
      request,
      S_2_C_ASSISTANT_EXECUTABLE_INFO,
    );
    // The codes are matched to the chores by position, so the request must keep the order of
    // `ids`. If only the second of three chores is refused, the first and third remain.
    const open = ids.filter((_, i) => errCodes[i] === CHORE_REFUSAL.NONE);
    for (const ident of open) {
      const finish = Protocol.C_2_S_ASSISTANT_FINISH;
      // The name of the enum member serves as the name of the action.
      this._do(ASSISTANT_TYPE[ident], 10, () => this._game.ask(finish, { ident }));
    }
    return open.length > 0;
  }

  /**
   * Tries the buildings in the order of the list and goes on to the next if one cannot be built.
   * At level 20, SHOP and MILITARY are due below level 20, and FIELD below 6.
   */
  private _buildUseful(): boolean {
    return USEFUL.some(
      ([id, share]) => this._levelOf(id) < share * this.player.level && this._build(id),
    );
  }

  /** Loads the ships with goods for insight, or else for silver. */
  private _loadShips(): void {
    const goods = goodsAt(this.player).filter(({ costType }) => costType === Kind.COIN);
    // Takes the last fitting delicacy in the order of `goodsAt`, provided that he has more than 16
    // times its cost: at a cost of 5000 he needs over 80000 silver. Otherwise the last goods that
    // bring silver are taken.
    const best =
      goods.findLast(
        ({ toType, costValue }) =>
          DELICACIES.includes(toType) && 16 * costValue < this._has(Kind.COIN),
      ) ?? goods.findLast(({ toType }) => toType === Kind.COIN);
    // Gives the same pair of goods and 4 four times in one flat list, as in [7, 4, 7, 4, 7, 4, 7,
    // 4]. If no goods fit, ident 1 is used.
    const s1 = Array.from({ length: 4 }, () => [best?.ident ?? 1, 4]).flat();
    const settingInfo = JSON.stringify({ [ASSISTANT_TYPE.SEATRADE]: { cfg: { s0: 1, s1 } } });
    this._game.ask(Protocol.C_2_S_ASSISTANT_SETTING, { settingInfoLen: 0, settingInfo });
    this._game.ask(Protocol.C_2_S_GAME_CONFIG, { config_len: 0, config_info: GUESTS });
  }

  /**
   * Food limits the draft: with 150000 food he asks for 150000 soldiers, with 500000 for 200000.
   * Without food nothing is asked.
   */
  private _draft(): boolean {
    const num = Math.min(this._has(Kind.FOOD), DRAFT);
    if (this.player.info.soldier_num > MANY_SOLDIERS || num === 0) return false;
    this._do('draft', 5, () => this._game.ask(Protocol.C_2_S_DRAFT_SOLDIER, { num }));
    return true;
  }

  /**
   * Asks for the reward of every listed task and credit without checking which are due, so refused
   * requests are normal here. It returns true in any case, and only its timer keeps it from
   * repeating.
   */
  private _collectVitality(): boolean {
    const { C_2_S_VITALITY_LOAD, S_2_C_VITALITY_INFO } = Protocol;
    const { VitalityItem } = this._look(C_2_S_VITALITY_LOAD, {}, S_2_C_VITALITY_INFO);
    this._do('vitality', 6, () => {
      for (const { id } of VitalityItem) {
        this._game.ask(Protocol.C_2_S_VITALITY_TASK_REWARD, { ident: id });
      }
      for (const credit of CREDITS) {
        this._game.ask(Protocol.C_2_S_VITALITY_TAKE_REWARD, { credit });
      }
      this._game.ask(Protocol.C_2_S_VITALITY_CHECKIN, {});
    });
    return true;
  }

  // Army

  /** Replaces the weakest general with a better one. */
  private _improveTeam(): boolean {
    // Needs at least one fighter, since the weakest is read without a check.
    const { generals: all, formations, defaultFormation, recruits, info, items } = this.player;
    const team = this._fighters();
    const weakest = team.toSorted((one, other) => one.quality_type - other.quality_type)[0];
    const idle = all
      .filter((general) => !team.includes(general))
      .sort((one, other) => other.quality_type - one.quality_type);
    const [best] = [...recruits.keys()]
      .filter((id) => priceOfGeneral(id) <= this._has(Kind.MILITARY))
      .sort((one, other) => generals[other].qualityType - generals[one].qualityType);
    // A recruit must beat both the weakest fighter and the best idle general. With a weakest of 3
    // and an idle general of 4, only a recruit of 5 or more is worth his merit; the idle one is
    // put in the team instead.
    const quality = Math.max(weakest.quality_type, idle[0]?.quality_type ?? 0);
    if (best && generals[best].qualityType > quality) {
      // When the number of generals is at its limit, the idle one of lowest quality leaves first
      // to make room. Fighters are never dismissed here.
      const last = idle.at(-1);
      if (last && all.length >= info.general_nums_max) {
        this._game.ask(Protocol.C_2_S_DISMISSGENERAL, { general_id: last.id });
      }
      const recruit = Protocol.C_2_S_RECRUIT_GENRAL;
      this._do('recruit', 10, () => this._game.ask(recruit, { general_id: best }));
      // The recruit is idle at first. A later call finds him among the idle generals and puts him
      // in the place of the weakest.
      return true;
    }
    const places = [...(formations.get(defaultFormation)?.generals ?? [])];
    // Places are pairs of position and general's id. The newcomer to the team takes over the
    // position of the weakest, and an equal quality is no reason to change.
    const place = places.find(([, id]) => id === weakest.id);
    if (!place || !idle[0] || idle[0].quality_type <= weakest.quality_type) return false;
    const request = {
      formation_id: defaultFormation,
      genaral_battle_id: idle[0].id,
      formation_pos: place[0],
    };
    const change = Protocol.C_2_S_FORMATION_GENARAL_BATTLE;
    this._do('formation', 20, () => this._game.ask(change, request));
    // The items of the replaced general become free for others.
    for (const item of items) if (item.generalId === weakest.id) item.generalId = 0;
    return true;
  }

  /** Buys better gear than the generals wear, and sells unused items. */
  private _shop(): boolean {
    // Goes through a copy, because sales may shorten the player's own list during the loop.
    for (const item of [...this.player.items]) {
      const { type, qualityType } = rowOf(item);
      const isGear = item.generalId === 0 && type <= ITEM_TYPE.ITEM_JEWELRY;
      // Unworn gear that would still improve some fighter is kept.
      if (!isGear || this._isBetter(type, qualityType)) continue;
      const request = { ep_db_id: item.id, num: 1 };
      const sell = Protocol.C_2_S_SALE_EQUIPMENT_FROM_WAREHOUSE;
      this._do('shop', 1, () => this._game.ask(sell, request));
    }
    const { C_2_S_SHOP_ITEM_INFO, S_2_C_SHOP_ITEM_INFO } = Protocol;
    const { item_list } = this._look(C_2_S_SHOP_ITEM_INFO, {}, S_2_C_SHOP_ITEM_INFO);
    const found = item_list.find(({ id, is_buy }) => {
      // Goods that are not equipment have no row and are passed over, as are wares without an
      // entry in the table.
      const { buyType, buyCost, resourceType, value } = wares[id] ?? {};
      const row = resourceType === Kind.EQUIPMENT ? gear[value] : undefined;
      const isMeant =
        row && row.type <= ITEM_TYPE.ITEM_JEWELRY && row.needLevel <= this.player.level;
      if (is_buy || !isMeant || buyType !== Kind.COIN) return false;
      // He spends less than half of his silver on one piece: with 50000 silver the price must be
      // below 25000.
      return buyCost < this._has(Kind.COIN) / 2 && this._isBetter(row.type, row.qualityType);
    });
    if (!found) return false;
    const { id } = found;
    this._do('shop', 6, () => this._game.ask(Protocol.C_2_S_SHOP_ITEM_BUY, { id }));
    return true;
  }

  /**
   * True if at least one fighter wears nothing of this type or something of lower quality. Equal
   * quality does not count as better.
   */
  private _isBetter(type: number, quality: number): boolean {
    return this._fighters().some(({ id }) => {
      const worn = this.player.items.find(
        (item) => item.generalId === id && rowOf(item).type === type,
      );
      return !worn || rowOf(worn).qualityType < quality;
    });
  }

  /**
   * Drills all fighters as long as there is merit, and lets them be reborn at their highest level.
   */
  private _drillAll(): boolean {
    const { level: most, generals: all } = this.player;
    const style = 0;
    this._do('drill', 20, () => {
      for (const general of this._fighters()) {
        const { id: general_id } = general;
        // Joins rebirths and level in one number, so that a rebirth counts as progress even if the
        // level falls: level 40 after one rebirth is 1040, level 1 after two is 2001. The loop
        // below ends when a request leaves this number unchanged.
        const reached = () => general.level + 1000 * general.reincarnation_times;
        if (general.level >= most && general.reincarnation_times >= rebirthsForLevel(most))
          continue;
        for (const { id } of all) {
          this._game.ask(Protocol.C_2_S_OVER_TRAIN_GENERAL, { general_id: id, style });
        }
        this._game.ask(Protocol.C_2_S_ADD_TRAIN_GENERAL, { general_id, style });
        const request = { general_id, style, sfType: RAPID_TYPE.GESTE, level: 1 };
        for (let before = 0; before !== reached(); ) {
          before = reached();
          this._game.ask(Protocol.C_2_S_SUDDEN_FLIGHT, request);
        }
      }
    });
    return true;
  }

  /** Studies technology for a tenth of his merit at a time, and the lord's own skills. */
  private _study(): boolean {
    const { techs: known, skillPoints, deeds } = this.player;
    const pointsOf = (effect: Effect) => skillPoints.get(effect) ?? 0;
    this._do('study', 20, () => {
      for (const id of STUDIED) {
        // Starts at -1 so that an unknown technology, at level 0, is tried too. The loop ends when
        // the level stays the same or the price is too high.
        for (let before = -1; before !== (known.get(id) ?? 0); ) {
          before = known.get(id) ?? 0;
          const price = priceOfTech(techs[id].Cost[0].increase, before);
          // The limit shrinks with each payment: 50000 merit allows a price of 5000, and the 45000
          // left after it allow only 4500. Thus merit remains for recruits.
          if (price > this._has(Kind.MILITARY) / 10) break;
          this._game.ask(Protocol.C_2_S_TECHNOLOGY_INTERSIFY, { id, level: before });
        }
      }
      for (const [skill_type, effects] of SKILLS) {
        for (let before = -1; before !== deeds.ever('skill'); ) {
          before = deeds.ever('skill');
          // The point goes to the effect that has the fewest, the first one if equal, so the
          // effects of a kind grow evenly. With 3, 2 and 2 points the second is chosen.
          const [effect_type] = effects.toSorted((one, other) => pointsOf(one) - pointsOf(other));
          this._game.ask(Protocol.C_2_S_MASTER_ALLOC_SKILL, { skill_type, effect_type });
        }
      }
    });
    return true;
  }

  /** Improves the soldiers, skills and insight of his fighters. */
  private _train(): boolean {
    this._do('train', 20, () => {
      for (const { id: general_id } of this._fighters()) {
        this._game.ask(Protocol.C_2_S_TRANSFER_SOLDIER, { general_id });
        for (const is_spec of [0, 1]) {
          this._game.ask(Protocol.C_2_S_GENERAL_SKILL_LEVEL_UP, { general_id, is_spec });
        }
      }
      // Insight is asked for all generals, not just the fighters.
      for (const { id: general_id } of [...this.player.generals]) {
        this._game.ask(Protocol.C_2_S_GENERAL_EPIPHANY, { general_id });
      }
      // Comes last, so that insight can take its food before the rest is exchanged.
      this._barter();
    });
    return true;
  }

  /** Exchanges food that no general's insight needs for the next better kind. */
  private _barter(): void {
    const { generals: all } = this.player;
    for (const [i, { name, kind }] of INSIGHT_FOODS.slice(0, 5).entries()) {
      // The highest need of a single general is kept back, not the sum of all needs.
      const needed = Math.max(...all.map(({ id }) => generals[id][name] ?? 0));
      // With 95 held and 30 needed, 65 are free: 6 exchanges at 10 each for the first two kinds, 3
      // at 20 each for the others. Stocks are read anew for each kind, so what one exchange brings
      // can go into the next.
      const num = Math.floor((this._has(kind) - needed) / (i < 2 ? 10 : 20));
      const barter = Protocol.C_2_S_EPIPHANY_MATERIAL_EXCHANGE;
      if (num > 0) this._game.ask(barter, { id: i + 1, num });
    }
  }

  /**
   * Concerns worn pieces below the level of SHOP, and does nothing if there are none. The time
   * booked grows by 2 seconds per piece.
   */
  private _forgeAll(): boolean {
    const highest = this._levelOf(BuildEnum.SHOP);
    const pieces = this.player.items.filter((item) => item.generalId > 0 && item.level < highest);
    if (pieces.length === 0) return false;
    this._do('forge', 2 * pieces.length, () => {
      for (const piece of pieces) {
        const request = {
          ep_db_id: piece.id,
          action_id: EQUIP_ACTION.UPGRADE,
          is_force: 1,
          up_level: 1,
        };
        for (let before = 0; before !== piece.level; ) {
          // Each request asks for one level. A request that leaves the level unchanged ends the
          // work on this piece, whatever the reason.
          before = piece.level;
          this._game.ask(Protocol.C_2_S_EQUIPMENT_ACTION, request);
        }
      }
    });
    return true;
  }

  /** Gives a feast for the general with the fewest soldiers, as long as there are goods for it. */
  private _feast(): boolean {
    const { REWARD_ORDER, SILVER_COINS } = FEAST_COST_TYPE;
    const sum = () => this._fighters().reduce((total, one) => total + one.countrol_level, 0);
    this._do('feast', 15, () => {
      // The sum over all fighters shows whether a round helped anybody. The first round without a
      // gain ends the feast, and -1 lets the loop start even at a sum of 0.
      for (let before = -1; before !== sum(); ) {
        before = sum();
        const [{ id: general_id }] = this._fighters().sort(
          (one, other) => one.countrol_level - other.countrol_level,
        );
        // Chosen anew in each round: above SAVINGS he pays with silver, and once the silver has
        // fallen to that amount he uses REWARD_ORDER.
        const type = this._has(Kind.COIN) > SAVINGS ? SILVER_COINS : REWARD_ORDER;
        this._game.ask(Protocol.C_2_S_REWARD_GENERAL, { general_id, type });
        this._game.ask(Protocol.C_2_S_SENIOR_REWARD_GENERAL, { general_id, upLevel: 1 });
      }
    });
    return true;
  }

  // Battles

  /** Fights in any chapter where he can win, the latest first. */
  private _fightAnywhere(): boolean {
    // Stops at the first chapter in which `_fight` reports success, so one call brings one such
    // fight at most.
    return this._roads().some((chapter) => this._fight(chapter));
  }

  /**
   * Tries the next floor in simulated battles before he enters, and these trials do not touch the
   * game. Above the highest floor there are no guards, so he stays out.
   */
  private _climb(): boolean {
    const layerId = this.player.towerFloor + 1;
    const guards = layerId > VexaCostEnum.TOWER_MAX_LAYER ? [] : guardsOf(layerId);
    const own = armyOf(this.player);
    if (guards.length === 0 || own.units.length === 0) return false;
    const last = armyOfGuard(layerId, guards.length - 1);
    // Each trial has its own seed, 0 to 4. Three victories of five are enough, two are not.
    const wins = Array.from({ length: TRIALS }, (_, seed) => new Battle(own, last, seed)).filter(
      ({ result }) => result === BattleResultEnum.WIN,
    );
    if (wins.length < GOOD_CHANCE) return false;
    this._do('tower', 40, () => {
      this._game.ask(Protocol.C_2_S_ENTER_TRIALS_TOWER, { isForce: 0, layerId });
      // The guards are attacked in their order, without a look at the results in between, and he
      // leaves the tower in any case.
      for (const { ident: npcId } of guards) {
        this._game.ask(Protocol.C_2_S_ATTACK_TRIALS_TOWER_NPC, { layerId, npcId });
      }
      this._game.ask(Protocol.C_2_S_LEAVE_TRIALS_TOWER, {});
    });
    return true;
  }

  /** Fights in the first elite chapter that he has not won, until he loses. */
  private _fightElite(): boolean {
    // Chapters are searched in the order of the table, and the first one within his level without
    // `auto_attack` is chosen.
    const ident = elites
      .filter(({ needLevel }) => needLevel <= this.player.level)
      .find(({ ident }) => !this._lookAtElite(ident).auto_attack)?.ident;
    // Nothing is booked when no chapter is open or when its attacks are used up.
    if (!ident || this._lookAtElite(ident).attack_left === 0) return false;
    const { C_2_S_ELITE_INSTANCE_ATTACK, S_2_C_ELITE_INSTANCE_ATTACK } = Protocol;
    const request = { ident, is_show: 0 };
    this._do('elite', 60, () => {
      const attack = () =>
        this._look(C_2_S_ELITE_INSTANCE_ATTACK, request, S_2_C_ELITE_INSTANCE_ATTACK)?.result;
      // Each victory counts and leads to another attack. A defeat or a missing reply ends the
      // series, so running out of attacks cannot keep it going.
      while (attack()) this._elites++;
    });
    return true;
  }

  /**
   * Asks the server each time instead of keeping the answer, because fights change it.
   */
  private _lookAtElite(ident: number) {
    const { C_2_S_ELITE_INSTANCE_INFO, S_2_C_ELITE_INSTANCE_INFO } = Protocol;
    return this._look(C_2_S_ELITE_INSTANCE_INFO, { ident }, S_2_C_ELITE_INSTANCE_INFO);
  }
}
