/*
 * Runs the sea trade for the player: sending out a loaded fleet, helping another fleet along and
 * robbing one. Each chore reads its remaining count from the same fleet information, then makes
 * one request and judges success by the `ret` of the answer. Helping and robbing both choose among
 * the ships of other lords nearby.
 */
import { CHORE_REFUSAL } from '@/core/enum/AssistantEnum';
import { SeaRobRet } from '@/core/enum/SeaTradeEnum';
import { ASSISTANT_CHOOSE_STATE, ASSISTANT_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { goodsOf, loadsOf } from '@/rules/seaTrade';
import { goodsAt, shipsNear, type Voyage } from '../../sea_trade/seaLane';
import type { Chores, Errand } from './Chore';

const { RESTING, NOTHING_TO_DO } = CHORE_REFUSAL;
const { STATE_2, STATE_3 } = ASSISTANT_CHOOSE_STATE;

/** Chores of the sea trade. */
export const seaChores: Chores = {
  [ASSISTANT_TYPE.SEATRADE]: {
    by: Protocol.C_2_S_SEA_TRADE_START,
    left: (errand) => {
      const info = fleetOf(errand);
      // A fleet must be back before it can leave again, so at most one voyage counts at a time:
      // with 3 voyages left it is 1 in port and 0 at sea. Missing information also gives 0.
      return info && info.remainTime === 0 ? Math.min(1, info.remainVoyageNums) : 0;
    },
    over: RESTING,
    once: ({ ask, choices, player }) => {
      const goods = goodsOf(loadsOf(goodsAt(player), choices.s1));
      const request = { portId: 0, isDownWind: 0, goodCount: goods.length, goods };
      const answer = ask(Protocol.C_2_S_SEA_TRADE_START, request, Protocol.S_2_C_SEA_TRADE_START);
      return answer?.ret === 0;
    },
  },

  [ASSISTANT_TYPE.SEASHIP]: {
    by: Protocol.C_2_S_SEA_TRADE_ACCELERATE,
    left: (errand) => fleetOf(errand)?.remainAccelerateNums,
    once: (errand) => {
      const ship = othersNear(errand).find(({ canBeHelped }) => canBeHelped);
      // With no ship to help, the request still goes out, with the id 0; robbery instead stops
      // before asking.
      const request = { portId: 0, accId: ship?.owner.id ?? 0 };
      const answer = errand.ask(
        Protocol.C_2_S_SEA_TRADE_ACCELERATE,
        request,
        Protocol.S_2_C_SEA_TRADE_ACCELERATE,
      );
      return answer?.ret === 0;
    },
    lack: RESTING,
  },

  [ASSISTANT_TYPE.PIRATE]: {
    by: Protocol.C_2_S_SEA_TRADE_ROB,
    left: (errand) => fleetOf(errand)?.remainRobNums,
    once: (errand) => {
      const [victim] = victimsOf(errand);
      if (!victim) return false;
      const request = { portId: 0, accId: victim.owner.id };
      const answer = errand.ask(
        Protocol.C_2_S_SEA_TRADE_ROB,
        request,
        Protocol.S_2_C_SEA_TRADE_ROB,
      );
      // A robbery that was beaten off took place as well, so it counts as done.
      return answer?.ret === SeaRobRet.ROBBED || answer?.ret === SeaRobRet.BEATEN_OFF;
    },
    lack: NOTHING_TO_DO,
  },
};

const fleetOf = ({ look }: Errand) =>
  look(
    Protocol.C_2_S_SEA_TRADE_LOAD_SELF_INFO,
    { portId: 0 },
    Protocol.S_2_C_SEA_TRADE_LOAD_SELF_INFO,
  );

const othersNear = ({ player, lords }: Errand): Voyage[] =>
  shipsNear(player, lords()).filter(({ owner }) => owner !== player);

/** Fleets to rob, by the setting: the weakest, the richest or the strongest first. */
function victimsOf(errand: Errand): Voyage[] {
  const way = errand.choice('s0');
  // A higher worth comes first. The level is negated for the weakest first: levels 30 and 50
  // become -30 and -50, so 30 leads. Any setting other than the two named states falls back to
  // this order.
  const worth = ({ owner, loot }: Voyage) => {
    if (way === STATE_2) return loot.value;
    return way === STATE_3 ? owner.level : -owner.level;
  };
  return othersNear(errand)
    .filter(({ isSafe }) => !isSafe)
    .sort((one, other) => worth(other) - worth(one));
}
