/*
 * Keeps the state of each stage for one player: its end, its progress and its two rewards. Setup
 * fixes the current stage and builds the list; the handlers then send that list, count progress on
 * the first stage and hand out rewards, changing the same objects in place.
 */
import { SupremacyRewardState, SupremacyRewardType } from '@/core/enum/SupremacyEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { SupremacyJson } from '@/static_data/SupremacyJson';
import { feature } from '../feature';
import { table } from '../table';
import { now } from '../time';

const { UNREACH, REACH, FINISH } = SupremacyRewardState;
const DAY = 86_400;
/** The fight power whose first report counts as progress. */
const POWER = 5000;
const CHAMPIONS = ['温酒斩华雄', '常山赵子龙', '锦马超', '江东小霸王'];

const stages = table(SupremacyJson).getAllTasks();

/**
 * The stages through which the whole server rises, each opening functions of the game. Newcomers are at
 * the first one; veterans have them all behind them, with rewards to be drawn.
 */
export default feature((player, { on, send, atLogin, gain }) => {
  const { isVeteran } = player;
  // For veterans the number of stages serves as the id of the last one, which holds while the
  // idents run from 1 without gaps.
  const curStateId = isVeteran ? stages.length : 1;
  player.supremacyStage = curStateId;
  let lastCurStateId = isVeteran ? curStateId : 0;
  // A veteran's stages all ended a day ago. For a newcomer only the current stage has an end,
  // seven days ahead, and the others carry 0.
  const stateInfos = stages.map(({ ident }) => ({
    stateId: ident,
    endTime: isVeteran ? now() - DAY : ident === curStateId ? now() + 7 * DAY : 0,
    progress: isVeteran ? 100 : 0,
    globalReward: isVeteran ? REACH : UNREACH,
    firstReward: isVeteran ? REACH : UNREACH,
  }));
  const stateOf = (id: number) => stateInfos.find(({ stateId }) => stateId === id);

  atLogin(() => {
    send(Protocol.S_2_C_SUPREMACY_SKILL_STAT, { isOpen: isVeteran ? 1 : 0 });
    // Set while the generals' last qualities are closed
    send(Protocol.S_2_C_PURPLE_GENERAL_FUNCTION, { status: isVeteran ? 0 : 1 });
    // Newcomers are asked to report until the first report has raised the progress above 0.
    if (stateInfos[0].progress === 0) {
      send(Protocol.S_2_C_SUPREMACY_REQ_CLIENT_NOTIFY_CHARCTER_POWER, { powerBound: POWER });
    }
  });

  const sendStages = () => {
    send(Protocol.S_2_C_SUPREMACY_LIST_INFO, { curStateId, lastCurStateId, stateInfos });
    // Changed only after sending, so a newcomer's first list says 0 for the former stage and later
    // lists say 1.
    lastCurStateId = curStateId;
  };
  on(Protocol.C_2_S_SUPREMACY_LIST_INFO, sendStages);
  on(Protocol.C_2_S_SUPREMACY_UPDATE_CHARACTER_POWER, () => {
    stateInfos[0].progress++;
    sendStages();
  });

  on(Protocol.C_2_S_SUPREMACY_FIRST_INFO, ({ stateId }) => {
    // Veterans are named apart because their current stage is over too, though its id is not below
    // curStateId.
    const isOver = stateId < curStateId || isVeteran;
    const players = isOver ? CHAMPIONS.map((name) => ({ name })) : [];
    send(Protocol.S_2_C_SUPREMACY_FIRST_INFO, { stateId, players });
  });

  on(Protocol.C_2_S_SUPREMACY_DRAW_REWARD, ({ stateId, rewardType }) => {
    const state = stateOf(stateId);
    const stage = stages.find(({ ident }) => ident === stateId);
    const isGlobal = rewardType === SupremacyRewardType.SERVER;
    const reward = isGlobal ? 'globalReward' : 'firstReward';
    const rows = (isGlobal ? stage?.GlobalRewards : stage?.FirstRewards)?.[0].Reward;
    // An unknown stage, a missing reward or a state other than REACH gets no answer. Since FINISH
    // is set before the gain, a second request brings nothing.
    if (!state || !rows || state[reward] !== REACH) return;
    state[reward] = FINISH;
    gain(...rows);
    const rewards = rows.map(({ costType, value, num = 0 }) => ({ costType, value, num }));
    send(Protocol.S_2_C_SUPREMACY_DRAW_REWARD, { stateId, rewardType, rewards });
  });
});
