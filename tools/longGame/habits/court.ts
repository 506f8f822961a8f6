/*
 * Keeps up a lord's ties to others by sending requests to the server at each visit. The entries
 * depend on his level and on where he belongs: below NEW_WORLD_LEVEL he looks for a corps, and
 * from that level on he leaves it, goes abroad and serves in a legion. Rewards are mostly asked
 * for without checking first whether they are due, and their answers are ignored. The only count
 * kept between visits is `court` in `player.today`, which selects the affair for his gift.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { AFFAIRS_BASE_VALUE } from '@/rules/nation';
import { NEW_WORLD_LEVEL } from '@/rules/newWorld';
import { corpsOf } from '../../../practice/game/crops/CorpsHall';
import type { Habits } from './Habit';

/** Technology "军团武备", which strengthens all armies of a corps. */
const ARMS = 31;
/** Share of his silver that he gives to his nation. */
const GIFT = 0.02;
/**
 * Affairs have the ids 1 to 6, and his gifts go through them in turn.
 */
const AFFAIRS = 6;
/** Number of offices at which generals arrive. */
const CALLING_OFFICES = 10;

/** Habits of society: in a corps, at court, among the nobility and in the new world. */
export const courtHabits: Habits = {
  corps: {
    from: 11,
    keep({ player, lords, ask }) {
      // The limit by level fits `newWorld`, which leaves the corps from the same level on; without
      // it the two habits would undo each other.
      if (player.corps || player.isAbroad || player.level >= NEW_WORLD_LEVEL) return;
      // Of the corps of his own country that have room and accept him, the one with the highest
      // level is chosen. If none is left, `best` is undefined and he waits for another visit.
      const [best] = corpsOf(lords())
        .corps.filter((corps) => corps.country === player.info.country_id && !corps.isFull)
        .filter((corps) => corps.welcomes(player))
        .sort((one, other) => other.level - one.level);
      if (!best) return;
      const { C_2_S_APPLY_JOIN_CROPS, S_2_C_CONFIRM_APPLY } = Protocol;
      ask(C_2_S_APPLY_JOIN_CROPS, { crops_id: best.id }, S_2_C_CONFIRM_APPLY);
      const { C_2_S_DEFAULT_CONTRIBUTE, S_2_C_DEFAULT_CONTRIBUTE } = Protocol;
      // Reached only in a visit that began without a corps, because members return at the top.
      ask(C_2_S_DEFAULT_CONTRIBUTE, { tech_id: ARMS }, S_2_C_DEFAULT_CONTRIBUTE);
    },
  },

  nation: {
    from: 20,
    keep({ player, ask }) {
      // Rounded down to whole silver: 1,000,000 silver gives 20,000.
      const contribute = Math.floor(GIFT * player.goods.get(Kind.COIN));
      // The count runs through the affairs: 0 gives affair 1, 5 gives affair 6, and 6 gives affair
      // 1 again.
      const affairId = 1 + (player.today.get('court') % AFFAIRS);
      // Counted even if the gift turns out too small, so the turn moves on regardless.
      player.today.add('court');
      // The least gift grows with his level, so a lord with little silver gives nothing but still
      // asks for his salary and largess.
      if (contribute >= AFFAIRS_BASE_VALUE * player.level) {
        const { C_2_S_CONTRIBUTE_AFFAIRS, S_2_C_CONTRIBUTE_AFFAIRS } = Protocol;
        ask(C_2_S_CONTRIBUTE_AFFAIRS, { affairId, contribute }, S_2_C_CONTRIBUTE_AFFAIRS);
      }
      ask(Protocol.C_2_S_GET_SALARY, {}, Protocol.S_2_C_GET_SALARY);
      ask(Protocol.C_2_S_DRAW_LARGESS_REWARD, {}, Protocol.S_2_C_LARGESS_BENIFIT);
    },
  },

  offices: {
    from: 10,
    keep({ ask }) {
      const { C_2_S_BATTLE_PROTECT_RECRUIT_GENERAL, S_2_C_BATTLE_PROTECT_RECRUIT_GENERAL } =
        Protocol;
      // Offices are numbered from 0 to 9. All are asked, since a refusal at one says nothing about
      // the next.
      for (let index = 0; index < CALLING_OFFICES; index++) {
        const answer = S_2_C_BATTLE_PROTECT_RECRUIT_GENERAL;
        ask(C_2_S_BATTLE_PROTECT_RECRUIT_GENERAL, { index }, answer);
      }
    },
  },

  nobility: {
    from: 250,
    keep({ ask }) {
      const { C_2_S_BATTLE_PROTECT_LEVEL_REWARD, S_2_C_BATTLE_PROTECT_LEVEL_REWARD } = Protocol;
      const { C_2_S_BATTLE_PROTECT_WEEK_REWARD, S_2_C_BATTLE_PROTECT_WEEK_REWARD } = Protocol;
      ask(C_2_S_BATTLE_PROTECT_LEVEL_REWARD, {}, S_2_C_BATTLE_PROTECT_LEVEL_REWARD);
      ask(C_2_S_BATTLE_PROTECT_WEEK_REWARD, {}, S_2_C_BATTLE_PROTECT_WEEK_REWARD);
    },
  },

  /** Leaves his corps, travels to the new world, and does his duties in a legion. */
  newWorld: {
    from: NEW_WORLD_LEVEL,
    keep({ player, ask }) {
      // The steps build on each other: out of the corps, into the new world, into a legion, and
      // then the duties. Each of the first three is skipped once its state is reached, so later
      // visits go straight to signing in.
      if (player.corps) ask(Protocol.C_2_S_EXIT_CROPS, {}, Protocol.S_2_C_EXIT_CROPS);
      if (!player.isAbroad) ask(Protocol.C_2_S_NEWWORLD_ENTER, {}, Protocol.S_2_C_NEWWORLD_ENTER);
      if (!player.legion) {
        const { C_2_S_NEWWORLD_AUTO_JOIN_LEGION, S_2_C_NEWWORLD_APPLY_JOIN_LEGION } = Protocol;
        ask(C_2_S_NEWWORLD_AUTO_JOIN_LEGION, {}, S_2_C_NEWWORLD_APPLY_JOIN_LEGION);
      }
      ask(Protocol.C_2_S_NEWWORLD_SIGNIN, {}, Protocol.S_2_C_NEWWORLD_SIGN_IN);
      const { C_2_S_NEWWORLD_GET_OCCUPANCY_REWARD, S_2_C_NEWWORLD_OCCUPANCY_REWARD } = Protocol;
      ask(C_2_S_NEWWORLD_GET_OCCUPANCY_REWARD, {}, S_2_C_NEWWORLD_OCCUPANCY_REWARD);
      const { C_2_S_NEWWORLD_OCCUPY_SINGLE_MINE, S_2_C_NEWWORLD_OCCUPY_SINGLE_MINE } = Protocol;
      ask(C_2_S_NEWWORLD_OCCUPY_SINGLE_MINE, {}, S_2_C_NEWWORLD_OCCUPY_SINGLE_MINE);
      ask(Protocol.C_2_S_NEWWORLD_GET_CITY_REWARD, {}, Protocol.S_2_C_NEWWORLD_GET_CITY_REWARD);
      const { C_2_S_NEWWORLD_GET_COUNTRY_WAR_REWARD, S_2_C_NEWWORLD_GET_COUNTRY_WAR_REWARD } =
        Protocol;
      const answer = S_2_C_NEWWORLD_GET_COUNTRY_WAR_REWARD;
      // With `use_gold` at 0, the reward is requested without gold.
      ask(C_2_S_NEWWORLD_GET_COUNTRY_WAR_REWARD, { use_gold: 0 }, answer);
    },
  },
};
