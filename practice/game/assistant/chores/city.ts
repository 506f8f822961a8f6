/*
 * Takes care of the city's routine: harvests, drafts, patrols, rewards, buildings, investments,
 * levies and salary. Whether something can be done comes from the player's own countdowns and
 * levels, or from an information request sent through `look`; the action itself goes through
 * `ask`. A lookup without an answer ends as undefined or 0 rather than as permission to act.
 * Investing is the exception, as it checks nothing beforehand and relies on the answer to its
 * request.
 */
import { CHORE_REFUSAL } from '@/core/enum/AssistantEnum';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { ASSISTANT_TYPE, DEV_STRENGTH, REWARD_DIALOG_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { priceOfDevelopment } from '@/rules/development';
import { PatrolJson } from '@/static_data/PatrolJson';
import { harvestsLeft } from '../../main_city/dailyCounts';
import type { Player } from '../../Player';
import { table } from '../../table';
import { secondsUntil } from '../../time';
import type { Chores, Errand } from './Chore';

const { RESTING, FULL, NOTHING_TO_DO } = CHORE_REFUSAL;
const { ONLINE } = REWARD_DIALOG_TYPE;
const patrol = table(PatrolJson);

/** Chores in the city. */
export const cityChores: Chores = {
  [ASSISTANT_TYPE.FARM]: {
    by: Protocol.C_2_S_FRAM_HARVEST,
    // While the field's countdown runs the result is 0, however many harvests are left today.
    left: ({ player }) =>
      secondsUntil(player.countdowns.get(CDTimeEnum.CITY_FIELD)) === 0 ? harvestsLeft(player) : 0,
    over: RESTING,
    once: ({ ask }) =>
      ask(Protocol.C_2_S_FRAM_HARVEST, {}, Protocol.S_2_C_FRAM_HARVEST)?.result === 0,
    lack: FULL,
  },

  [ASSISTANT_TYPE.FREEDRAFT]: {
    by: Protocol.C_2_S_DRAFT_FREE,
    left: ({ look }) => look(Protocol.C_2_S_DRAFT_INFO, {}, Protocol.S_2_C_DRAFT_INFO)?.free_num,
    over: RESTING,
    once: ({ ask }) => ask(Protocol.C_2_S_DRAFT_FREE, {}, Protocol.S_2_C_DRAFT_FREE)?.result === 0,
    lack: FULL,
  },

  [ASSISTANT_TYPE.PATROL]: {
    by: Protocol.C_2_S_PATROL_OK,
    left: ({ look }) => {
      const info = look(Protocol.C_2_S_PATROL_INFO, {}, Protocol.S_2_C_PATROL_INFO);
      // A missing answer stays undefined instead of turning into NaN. With a maximum of 10 and 4
      // patrols done, 6 are left.
      return info && patrol.maxAtkCount() - info.atkCount;
    },
    once: ({ ask }) => !!ask(Protocol.C_2_S_PATROL_OK, { index: 0 }, Protocol.S_2_C_PATROL_ACK),
  },

  [ASSISTANT_TYPE.GET_REWARD]: {
    by: Protocol.C_2_S_ONLINE_REWARD,
    // Two independent rewards are added up, so the result ranges from 0 to 2.
    left: (errand) => Number(isGreeted(errand)) + Number(isRewarded(errand)),
    over: RESTING,
    // Takes one reward per call, the VIP chest first. The online reward gets its turn once
    // `vip_reward_level` has caught up with `vip_level`.
    once: (errand) =>
      isGreeted(errand)
        ? !!errand.ask(Protocol.C_2_S_DRAW_VIP_REWARD, {}, Protocol.S_2_C_DRAW_VIP_REWARD)
        : !!errand.ask(
            Protocol.C_2_S_ONLINE_REWARD,
            { rewardType: ONLINE },
            Protocol.S_2_C_ONLINE_REWARD_OK,
          ),
  },

  /** Upgrades the buildings, the lowest one first. */
  [ASSISTANT_TYPE.AUTO_BUILD]: {
    by: Protocol.C_2_S_CITY_LVLUP,
    left: ({ look, player }) => {
      // The id 0 stands for no building, so the queues are not even requested when nothing can be
      // upgraded.
      if (!lowestBuilding(player)) return undefined;
      const queues = look(Protocol.C_2_S_CITY_GETBUILDTIME, {}, Protocol.S_2_C_CITY_BUILD_TIME);
      // Each queue with no time remaining allows one upgrade: times of 0, 340 and 0 give 2.
      return queues?.time_list.filter((seconds) => seconds === 0).length;
    },
    over: RESTING,
    once: ({ ask, player }) => {
      // Chosen anew for each upgrade, because the previous one may have made another building the
      // lowest.
      const build_id = lowestBuilding(player);
      const answer = ask(Protocol.C_2_S_CITY_LVLUP, { build_id }, Protocol.S_2_C_CITY_LVLUP);
      return answer?.result === 0;
    },
  },

  [ASSISTANT_TYPE.INVEST]: {
    by: Protocol.C_2_S_WORLD_INVEST,
    // Never reaches 0, so the end of this chore shows in a failed `once`.
    left: () => 1,
    once: ({ ask, choice, player: { info, level } }) => {
      const strength = choice('s1');
      const request = {
        world_area_id: info.world_area_id,
        dev_type: choice('s0'),
        invest_type: strength,
      };
      // Just the GOLD strength has a price, which depends on the player's level; the others are
      // sent with 0.
      const gold = strength === DEV_STRENGTH.GOLD ? priceOfDevelopment(strength, level) : 0;
      return !!ask(Protocol.C_2_S_WORLD_INVEST, request, Protocol.S_2_C_INVEST_RES, gold);
    },
    lack: RESTING,
  },

  [ASSISTANT_TYPE.LEVY]: {
    by: Protocol.C_2_S_COLLECTION,
    left: ({ look }) => {
      const info = look(
        Protocol.C_2_S_LOAD_COLLECTION_INFO,
        {},
        Protocol.S_2_C_LOAD_COLLECTION_INFO,
      );
      return info && info.perDayCollectionTotalNum - info.perDayCollectionNum;
    },
    once: ({ ask, choice }) => {
      const levy = ask(Protocol.C_2_S_COLLECTION, {}, Protocol.S_2_C_COLLECTION);
      // A missing setting reads as 0 and becomes option 1.
      const request = { selectEventId: choice('s0') || 1, index: 0 };
      if (levy?.collectionEventId) {
        ask(Protocol.C_2_S_EVENT_SELECT, request, Protocol.S_2_C_EVENT_SELECT);
      }
      // The levy alone decides success; the answer to the event does not matter.
      return !!levy;
    },
  },

  [ASSISTANT_TYPE.SALARY]: {
    by: Protocol.C_2_S_DRAW_SALARY,
    left: ({ look }) => {
      const office = look(
        Protocol.C_2_S_LOAD_OFFICIALPOSITION,
        {},
        Protocol.S_2_C_LOAD_OFFICIALPOSITION,
      );
      // Exactly 0 means that the salary is still waiting; a missing answer gives 0 chores.
      return office?.IsDrawSalary === 0 ? 1 : 0;
    },
    once: ({ ask }) => ask(Protocol.C_2_S_DRAW_SALARY, {}, Protocol.S_2_C_DRAW_SALARY)?.ret === 0,
    lack: NOTHING_TO_DO,
  },
};

/** Lowest building below the main city's level; 0 for none. */
function lowestBuilding({ buildings, level }: Player): number {
  // The spread makes a new array, so sorting leaves the player's buildings in their order. At
  // level 10, buildings at 7, 5 and 10 leave 7 and 5 as candidates, and the one at 5 is chosen. On
  // a tie the first one listed wins.
  const [lowest] = [...buildings]
    .filter(([id, reached]) => id !== BuildEnum.MAIN_CITY && reached < level)
    .sort(([, one], [, other]) => one - other);
  return lowest?.[0] ?? 0;
}

/** Whether the chest of the VIP level has been taken. */
const isGreeted = ({ player: { info } }: Errand) => info.vip_reward_level < info.vip_level;

/**
 * Without an answer the comparison is false, so the reward counts as not ready.
 */
const isRewarded = ({ look }: Errand) =>
  look(Protocol.C_2_S_ONLINE_REWARD_INDEX, {}, Protocol.S_2_C_ONLINE_REWARD_INDEX)?.leaveTime === 0;
