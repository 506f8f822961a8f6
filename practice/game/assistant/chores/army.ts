/*
 * Handles the assistant's military work: drilling generals, refighting beaten enemies, climbing
 * the tower, raiding cities and collecting the rewards of missions and the arena. Each entry first
 * works out in `left` how often it can act, from the player's state or through `look`, and `once`
 * then sends the request and judges the answer by its result code, its rewards or its mere
 * arrival. The helpers at the end are shared by both steps where these must agree on the same
 * target, as with idle generals, elite chapters and hard fights. They are evaluated anew on each
 * call, so `once` chooses from the current state.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHORE_REFUSAL } from '@/core/enum/AssistantEnum';
import { CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import {
  ASSISTANT_TYPE,
  DISPATCH_STATUS_TYPE,
  ELITE_IDENT,
  GOLD_PAY_TYPE,
} from '@/core/enum/TypeEnum';
import { VexaCostEnum } from '@/core/enum/VexaCostEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { priceOfRush, TOWER_FIGHT } from '@/rules/tower';
import { CampaignJson } from '@/static_data/CampaignJson';
import { canRaid } from '../../area/lordRaid';
import { findEnemy } from '../../campaign/chapters';
import { fightsLeft } from '../../campaign/enemyFights';
import { orderPurchases } from '../../main_city/dailyCounts';
import type { Player } from '../../Player';
import { powerOf } from '../../power';
import { armyPowerOf } from '../../rank/ranks';
import { table, typeValue } from '../../table';
import { secondsUntil } from '../../time';
import { guardsOf } from '../../tower/towerFloors';
import { strikesLeft } from '../../world_boss/strikes';
import type { Chores, Errand } from './Chore';

const { NOTHING_TO_DO } = CHORE_REFUSAL;
const { TOWER_MAX_LAYER } = VexaCostEnum;
/** Number of tower floors in one go. */
const FLOORS_AT_ONCE = 5;
/** Strength of an attacked city relative to the player's army, by setting. */
const STRENGTHS = [0.1, 0.8, 1, 1.25, 9];
const campaigns = table(CampaignJson);
/** Elite chapters, the last and best-paid one first. */
const ELITES = Object.keys(ELITE_IDENT).map(Number).reverse();

/** Chores for generals and troops. */
export const armyChores: Chores = {
  [ASSISTANT_TYPE.TRAINNUM]: {
    by: Protocol.C_2_S_ADD_TRAIN_GENERAL,
    // Limited by both generals and free places: with 5 idle generals, 3 places and 1 of them
    // taken, the result is min(5, 3 - 1) = 2.
    left: ({ player }) => {
      const idle = idleGenerals(player);
      const drilling = player.generals.filter(isDrilling).length;
      return Math.min(idle.length, player.info.train_nums - drilling);
    },
    over: NOTHING_TO_DO,
    once: ({ ask, player }) => {
      const general_id = idleGenerals(player)[0]?.id ?? 0;
      const request = { general_id, style: 0 };
      const answer = ask(Protocol.C_2_S_ADD_TRAIN_GENERAL, request, Protocol.S_2_C_ADD_GENERAL_RES);
      return answer?.res === 0;
    },
  },

  [ASSISTANT_TYPE.ELITE_CAMP]: {
    by: Protocol.C_2_S_ELITE_INSTANCE_AUTO_ATTACK,
    // Undefined if no chapter allows automatic attacks, which means that the player has nothing
    // for this chore yet; 0 means that the chosen chapter's attacks are used up.
    left: (errand) => masteredElite(errand)?.attack_left,
    once: (errand) => {
      const { ident = 0 } = masteredElite(errand) ?? {};
      const request = { ident, attack_num: 1 };
      const answer = errand.ask(
        Protocol.C_2_S_ELITE_INSTANCE_AUTO_ATTACK,
        request,
        Protocol.S_2_C_ELITE_INSTANCE_AUTO_ATTACK,
      );
      return answer?.count === 1;
    },
  },

  /** Attacks strong enemies of hard chapters while orders and soldiers last. */
  [ASSISTANT_TYPE.HARD_CAMP]: {
    by: Protocol.C_2_S_INSTANCE_SWEEP,
    // Beaten enemies without remaining fights give 0, finished for today; no beaten enemies at all
    // give undefined.
    left: ({ player }) =>
      hardVictories(player).length > 0 ? hardFights(player).length : undefined,
    once: ({ ask, player }) => {
      // The list holds one entry per fight, so its head is the next fight. If it is empty, no
      // request is sent and the try fails.
      const [request] = hardFights(player);
      const answer =
        request && ask(Protocol.C_2_S_INSTANCE_SWEEP, request, Protocol.S_2_C_INSTANCE_SWEEP_RES);
      return (answer?.drop_items.length ?? 0) > 0;
    },
  },

  [ASSISTANT_TYPE.BUY_FREE_ORDER]: {
    by: Protocol.C_2_S_BUY_MILITARY_ORDERS,
    // Offered just while no purchase has been counted, so the assistant does not go on to further
    // ones.
    left: ({ player }) => (orderPurchases(player) === 0 ? 1 : 0),
    once: ({ ask }) =>
      ask(Protocol.C_2_S_BUY_MILITARY_ORDERS, {}, Protocol.S_2_C_BUY_MILITYORDER_RES)?.result === 0,
  },

  [ASSISTANT_TYPE.TOWER]: {
    by: Protocol.C_2_S_AUTORUSH_TOWER_EXCHANGE,
    left: (errand) => towerOf(errand)?.leftfreeRushNum,
    once: ({ ask, choice }) => {
      // The setting selects both the kind of rush in the request and its price, so the two have to
      // use the same value.
      const type = choice('s0');
      const answer = ask(
        Protocol.C_2_S_AUTORUSH_TOWER_EXCHANGE,
        { type },
        Protocol.S_2_C_AUTORUSH_TOWER_EXCHANGE,
        priceOfRush(type, typeValue('GoldPay', GOLD_PAY_TYPE.FORCE_TOWER)),
      );
      return (answer?.layReward.length ?? 0) > 0;
    },
    lack: CHORE_REFUSAL.LACKS_GOLD,
  },

  /** Climbs the tower until a guard wins. */
  [ASSISTANT_TYPE.TRAIL_TOWER]: {
    by: Protocol.C_2_S_ENTER_TRIALS_TOWER,
    left: (errand) => {
      // Without tower information the tower counts as fully climbed, which gives 0 floors instead
      // of a blind attempt. Two floors below the top the result is min(2, 5) = 2.
      const passed = towerOf(errand)?.curMaxLayerNo ?? TOWER_MAX_LAYER;
      return Math.min(TOWER_MAX_LAYER - passed, FLOORS_AT_ONCE);
    },
    once: climbFloor,
    lack: CHORE_REFUSAL.TOO_STRONG,
  },

  /** Attacks a foreign city of the chosen strength whenever the army is ready. */
  [ASSISTANT_TYPE.CITY_FIGHT]: {
    by: Protocol.C_2_S_REQUEST_BATLE_PVP,
    left: ({ player }) => (secondsUntil(player.countdowns.get(CDTimeEnum.MILITARY)) === 0 ? 1 : 0),
    over: CHORE_REFUSAL.RESTING,
    once: (errand) => {
      const request = { attacked_name_len: 0, attacked_name: findVictim(errand)?.name ?? '' };
      // Any answer counts as success, whatever the outcome of the battle, since the attack has
      // taken place either way.
      return !!errand.ask(Protocol.C_2_S_REQUEST_BATLE_PVP, request, Protocol.S_2_C_BATTLE_RES);
    },
  },

  /** Collects the results of the elite forces' missions. */
  [ASSISTANT_TYPE.DISPATCH]: {
    by: Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_REWARD,
    left: (errand) => {
      // Missions in the state WILL are ignored. If no others remain the result is undefined;
      // otherwise it is 1 when at least one is in the state GET, and 0 while none is.
      const states = missionsOf(errand).filter((state) => state !== DISPATCH_STATUS_TYPE.WILL);
      return states.length > 0 ? Number(states.includes(DISPATCH_STATUS_TYPE.GET)) : undefined;
    },
    over: CHORE_REFUSAL.RESTING,
    once: ({ ask }) => {
      const answer = ask(
        Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_REWARD,
        { rate: 1 },
        Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH_LIST,
      );
      return (answer?.items.length ?? 0) > 0;
    },
  },

  /** Attacks the demon with the army saved for it. */
  [ASSISTANT_TYPE.WORLD_BOSS]: {
    by: Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK,
    left: ({ player }) => strikesLeft(player),
    once: ({ ask }) =>
      !!ask(
        Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK,
        {},
        Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK,
      ),
  },

  [ASSISTANT_TYPE.ARENA_REWARD]: {
    by: Protocol.C_2_S_ATHLETICS_DRAW_REWARD,
    left: ({ look }) => {
      const { C_2_S_ATHLETICS_VIEW_REWARD, S_2_C_ATHLETICS_VIEW_REWARD } = Protocol;
      const rewards = look(C_2_S_ATHLETICS_VIEW_REWARD, {}, S_2_C_ATHLETICS_VIEW_REWARD)?.reward;
      // The rewards arrive as JSON text. `JSON.parse` throws on missing or empty text, so that is
      // read as an empty list, giving 0.
      return JSON.parse(rewards || '[]').length;
    },
    over: NOTHING_TO_DO,
    once: ({ ask }) =>
      ask(Protocol.C_2_S_ATHLETICS_DRAW_REWARD, {}, Protocol.S_2_C_ATHLETICS_DRAW_REWARD)?.res ===
      1,
  },
};

const towerOf = ({ look }: Errand) =>
  look(Protocol.C_2_S_LOAD_TRIALS_TOWER_INFO, {}, Protocol.S_2_C_LOAD_TRIALS_TOWER_INFO);

/** States of the elite forces' missions. */
const missionsOf = ({ look }: Errand) =>
  look(
    Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST,
    {},
    Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST,
  )?.task.map(({ state }) => state) ?? [];

/** Fights the guards of the next floor, and returns whether all were beaten. */
function climbFloor({ ask, player }: Errand): boolean {
  const layerId = player.towerFloor + 1;
  const entry = ask(
    Protocol.C_2_S_ENTER_TRIALS_TOWER,
    { isForce: 0, layerId },
    Protocol.S_2_C_ENTER_TRIALS_TOWER,
  );
  // `every` stops at the first guard who is not beaten, so no further attacks follow a defeat. A
  // refused entry skips the guards altogether.
  const isPassed =
    entry?.ret === 0 &&
    guardsOf(layerId).every(({ ident }) => {
      const request = { layerId, npcId: ident };
      const answer = ask(
        Protocol.C_2_S_ATTACK_TRIALS_TOWER_NPC,
        request,
        Protocol.S_2_C_ATTACK_TRIALS_TOWER_NPC,
      );
      return answer?.ret === TOWER_FIGHT.WON;
    });
  // Sent after victory, defeat and refused entry alike, so that the player does not remain inside
  // the tower.
  ask(Protocol.C_2_S_LEAVE_TRIALS_TOWER, {}, Protocol.S_2_C_LEAVE_TRIALS_TOWER);
  // This request updates the client's floor.
  ask(Protocol.C_2_S_LOAD_TRIALS_TOWER_INFO, {}, Protocol.S_2_C_LOAD_TRIALS_TOWER_INFO);
  return isPassed;
}

/** Lord whose army is closest to the chosen strength, without skills that simulated lords lack. */
function findVictim({ player, lords, choice }: Errand): Player | undefined {
  // A missing setting is 0 and selects the weakest target, a tenth of the player's own power. With
  // power 1000 and setting 3 the target is 1250, so a lord with 1300 (distance 50) is preferred to
  // one with 1100 (distance 150).
  const wanted = armyPowerOf(player, powerOf) * STRENGTHS[choice('s0')];
  const distance = (lord: Player) => Math.abs(armyPowerOf(lord, powerOf) - wanted);
  const [first, ...others] = lords().filter((lord) => canRaid(player, lord));
  // On a tie the earlier lord stays. If nobody can be raided, `first` is undefined and so is the
  // result.
  return others.reduce((best, one) => (distance(one) < distance(best) ? one : best), first);
}

/**
 * Both the count of taken places and the list of idle generals use this test, so no general is
 * counted in both.
 */
const isDrilling = ({ train_time }: Player['generals'][number]) =>
  train_time === CommonConfig.DRILL_TIME;

/** Generals who can still gain levels on the drill field, the best first. */
const idleGenerals = ({ generals, level }: Player) =>
  generals
    .filter((general) => !isDrilling(general) && general.level < level)
    .sort((one, other) => other.quality_type - one.quality_type);

/** Best elite chapter that can be fought automatically. */
function masteredElite({ look }: Errand) {
  // The search ends at the first chapter with automatic attacks, even if its `attack_left` is 0;
  // lower chapters are not tried instead.
  for (const ident of ELITES) {
    const info = look(
      Protocol.C_2_S_ELITE_INSTANCE_INFO,
      { ident },
      Protocol.S_2_C_ELITE_INSTANCE_INFO,
    );
    if (info?.auto_attack) return info;
  }
  return undefined;
}

/** The beaten enemies of hard chapters. */
const hardVictories = (player: Player) =>
  [...player.beaten]
    .filter(([chapter]) => campaigns.getById(chapter)?.type === CampaignTypeEnum.HARD)
    .flatMap(([instance_id, enemies]) => [...enemies].map((npc_id) => ({ instance_id, npc_id })));

/** One request for each of today's remaining fights against them. */
const hardFights = (player: Player) =>
  hardVictories(player).flatMap(({ instance_id, npc_id }) => {
    const enemy = findEnemy(instance_id, npc_id);
    // Enemies without a `qtyLimit`, those with a `Legion` and those not found get no fights. Two
    // remaining enemies with 3 and 1 fights left yield four requests of one fight each.
    const isAlone = enemy?.npc.qtyLimit && !enemy.npc.Legion;
    const left = isAlone ? fightsLeft(player, instance_id, enemy) : 0;
    return Array.from({ length: left }, () => ({ instance_id, npc_id, fight_num: 1 }));
  });
