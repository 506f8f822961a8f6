/*
 * Plays the ancient city for the assistant in two ways: it fights through the first open city not
 * yet won, or sweeps the last won one automatically. Requests go out through `ask`, while the
 * conquest and the secret room step read their progress from `player.exploration`, so entering or
 * sweeping has to come first and the reward request last. Neither chore is offered while an
 * exploration is already under way. The sweep follows the settings: `s0` caps the runs, `s1`
 * allows purchases, `s3` opens secret rooms and `s5` chooses how the reward is raised.
 */
import { SilkStrategy } from '@/cache/ancient_city/AncientCityOneKeyConfig';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHORE_REFUSAL } from '@/core/enum/AssistantEnum';
import { ASSISTANT_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import {
  PRICE_OF_REPAIR,
  PRICE_OF_SWEEP,
  priceOfExploration,
  purchasesOfDay,
} from '@/rules/ancientCity';
import type { Exploration } from '../../ancient_city/Exploration';
import {
  explorationsBought,
  explorationsLeft,
  isWon,
  openCities,
} from '../../ancient_city/explorations';
import type { Player } from '../../Player';
import type { Chores, Errand } from './Chore';

/**
 * LARGE is paid for a draw sent with `is_double: 0`, SMALL for one sent with `is_double: 1`; see
 * `drawRate`.
 */
const { EXPLORE_SECRETS_BIG_RATE_COST: LARGE, EXPLORE_SECRETS_SMALL_RATE_COST: SMALL } =
  CommonConfig;
/** Multiplier from which the final reward is accepted. */
const ENOUGH = 5;

export const ancientCityChores: Chores = {
  /** Explores the first incomplete city until a troop wins. */
  [ASSISTANT_TYPE.ANCIENT_BATTLE]: {
    by: Protocol.C_2_S_ANCIENT_CITY_ATTACK,
    // Gives 1 or 0, so a single conquest is offered at a time, however many explorations are left.
    left: ({ player }) => {
      const isFree = !player.exploration && explorationsLeft(player) > 0;
      return Number(isFree && cityAhead(player) !== undefined);
    },
    over: CHORE_REFUSAL.NOTHING_TO_DO,
    once: conquer,
    lack: CHORE_REFUSAL.TOO_STRONG,
  },

  /** Explores the deepest completed city automatically, by the settings. */
  [ASSISTANT_TYPE.EXPLORE]: {
    by: Protocol.C_2_S_ANCIENT_CITY_SWEEP,
    // The cap `s0` counts bought explorations too; without it, just those already available are
    // used. With 1 left and 2 more to buy, `s0` = 2 gives min(3, 2) = 2, and `s0` = 0 gives min(3,
    // 1) = 1.
    left: (errand) => {
      const { player, choice } = errand;
      if (player.exploration || !cityBehind(player)) return undefined;
      const left = explorationsLeft(player);
      return Math.min(left + purchases(errand), choice('s0') || left);
    },
    once: (errand) => {
      const { player, ask } = errand;
      const city = cityBehind(player);
      if (!city) return false;
      // An exploration is bought just when none is left, because the price depends on how many
      // were bought before. The sweep below decides whether the chore goes on.
      if (explorationsLeft(player) <= 0) {
        const price = priceOfExploration(explorationsBought(player));
        const { C_2_S_ANCIENT_CITY_BUY_TIMES, S_2_C_ANCIENT_CITY_BUY_TIMES } = Protocol;
        ask(C_2_S_ANCIENT_CITY_BUY_TIMES, {}, S_2_C_ANCIENT_CITY_BUY_TIMES, price);
      }
      const request = { id: city.ident, bAuto: 0 };
      const { C_2_S_ANCIENT_CITY_SWEEP, S_2_C_ANCIENT_CITY_SWEEP } = Protocol;
      if (!ask(C_2_S_ANCIENT_CITY_SWEEP, request, S_2_C_ANCIENT_CITY_SWEEP, PRICE_OF_SWEEP)) {
        return false;
      }
      // The room and the draws belong to the running exploration, so both come before the reward
      // is collected.
      if (errand.choice('s3')) lookIntoRoom(errand);
      drawRate(errand);
      const { C_2_S_ANCIENT_CITY_GET_REWARD, S_2_C_ANCIENT_CITY_GET_REWARD } = Protocol;
      return !!ask(C_2_S_ANCIENT_CITY_GET_REWARD, { is_double: 0 }, S_2_C_ANCIENT_CITY_GET_REWARD);
    },
    lack: CHORE_REFUSAL.LACKS_GOLD,
  },
};

/**
 * With cities 1 and 2 won and 3 open, `cityAhead` is 3 and `cityBehind` is 2. These can be
 * constants below the chores because they are called later, whereas `conquer` is read while the
 * object is built and must stay a hoisted function.
 */
const cityAhead = (player: Player) => openCities(player).find(({ ident }) => !isWon(player, ident));
const cityBehind = (player: Player) =>
  openCities(player).findLast(({ ident }) => isWon(player, ident));

/**
 * Explores a city, and returns whether it was completed. After a defeat the day's exploration is
 * still available.
 */
function conquer({ player, ask }: Errand): boolean {
  const request = { city_id: cityAhead(player)?.ident ?? 0, layer: 1, force: 0 };
  const { C_2_S_ANCIENT_CITY_ENTER_SCENE, S_2_C_ANCIENT_CITY_ENTER_SCENE } = Protocol;
  ask(C_2_S_ANCIENT_CITY_ENTER_SCENE, request, S_2_C_ANCIENT_CITY_ENTER_SCENE);
  // Read after entering, and kept for the whole loop: the loop sees progress through changes to
  // this same object.
  const way = player.exploration;
  // The condition does all the work. `isThrough` is tested before each move, so no move is sent
  // once the city is completed.
  while (way && !way.isThrough && passes(way, ask));
  if (way?.isThrough) {
    const { C_2_S_ANCIENT_CITY_GET_REWARD, S_2_C_ANCIENT_CITY_GET_REWARD } = Protocol;
    return !!ask(C_2_S_ANCIENT_CITY_GET_REWARD, { is_double: 0 }, S_2_C_ANCIENT_CITY_GET_REWARD);
  }
  // Also reached if entering gave no exploration.
  ask(Protocol.C_2_S_ANCIENT_CITY_QUIT_SCENE, {}, Protocol.S_2_C_ANCIENT_CITY_QUEST_TIMES);
  return false;
}

/**
 * Passes an encounter, and returns whether the exploration continues. Other lords and merchants are
 * skipped.
 */
function passes(way: Exploration, ask: Errand['ask']): boolean {
  ask(Protocol.C_2_S_ANCIENT_CITY_MOVE, { has_secret_room: 0 }, Protocol.S_2_C_ANCIENT_CITY_MOVE);
  if (way.present !== 'troop') return true;
  const { C_2_S_ANCIENT_CITY_ATTACK, S_2_C_ANCIENT_CITY_BATTLE_RES } = Protocol;
  // A missing answer counts as a defeat and ends the loop in `conquer`.
  return ask(C_2_S_ANCIENT_CITY_ATTACK, {}, S_2_C_ANCIENT_CITY_BATTLE_RES)?.res === 1;
}

/** Number of further explorations that the settings allow to buy. */
const purchases = ({ player, choice }: Errand): number =>
  choice('s1') ? purchasesOfDay(player.info.vip_level) - explorationsBought(player) : 0;

/** Continues into a secret room if there is one. */
function lookIntoRoom({ player, ask }: Errand): void {
  const way = player.exploration;
  if (way?.room !== 'found') return;
  const { C_2_S_ANCIENT_CITY_REPAIR_SECRET_ROOM, S_2_C_ANCIENT_CITY_REPAIR_SECERT_ROOM } = Protocol;
  ask(
    C_2_S_ANCIENT_CITY_REPAIR_SECRET_ROOM,
    {},
    S_2_C_ANCIENT_CITY_REPAIR_SECERT_ROOM,
    PRICE_OF_REPAIR,
  );
  // The room is entered as the next layer: from floor 2 the request asks for layer 3.
  const request = { city_id: way.city.ident, layer: way.floor + 1, force: 0 };
  const { C_2_S_ANCIENT_CITY_ENTER_SCENE, S_2_C_ANCIENT_CITY_ENTER_SCENE } = Protocol;
  ask(C_2_S_ANCIENT_CITY_ENTER_SCENE, request, S_2_C_ANCIENT_CITY_ENTER_SCENE);
}

/** Raises the final reward up to the multiplier in the settings. */
function drawRate({ ask, choice }: Errand): void {
  const silk: SilkStrategy = choice('s5');
  if (silk === SilkStrategy.NEVER) return;
  const isSmall = silk === SilkStrategy.ONCE20;
  const { C_2_S_ANCIENT_CITY_CHANGE_REWARD, S_2_C_ANCIENT_CITY_CHANGE_REWARD } = Protocol;
  const draw = () =>
    ask(
      C_2_S_ANCIENT_CITY_CHANGE_REWARD,
      { is_double: Number(isSmall) },
      S_2_C_ANCIENT_CITY_CHANGE_REWARD,
      isSmall ? SMALL : LARGE,
    )?.rate ?? ENOUGH;
  // The draw comes before the test of the strategy, so the other strategies draw exactly once.
  // With ALWAYS, rates of 2, 3 and 5 mean three draws. A missing answer is taken as ENOUGH, which
  // keeps a refused request from repeating forever.
  while (draw() < ENOUGH && silk === SilkStrategy.ALWAYS);
}
