import {
  SUPREMACY_FUNTION_TYPE,
  SupremacyRewardState,
  SupremacyRewardType,
} from '@/core/enum/SupremacyEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { SupremacyJson } from '@/static_data/SupremacyJson';
import { mapOf } from '../campaign/chapters';
import { feature } from '../feature';
import type { Player } from '../Player';
import { table } from '../table';
import { now } from '../time';
import { isFunctionOpen } from './functions';

const { UNREACH, REACH, FINISH } = SupremacyRewardState;
const DAY = 86_400;
const DAYS_OF_STAGE = 7;
const DONE = 100;
/** Fight power from which the client reports it. */
const POWER = 5000;
const CHAMPIONS = ['温酒斩华雄', '常山赵子龙', '锦马超', '江东小霸王'];

/** Goal of each stage: a campaign chapter or a level. */
const GOALS: readonly { readonly chapter?: number; readonly level?: number }[] = [
  { chapter: 1 },
  { chapter: 4 },
  { level: 130 },
  { level: 160 },
  { level: 200 },
  { level: 240 },
];
const stages = table(SupremacyJson).getAllTasks();

/** Progress of the lord in a stage, in whole percent. */
function progressOf({ beaten, level }: Player, stage: number): number {
  const { chapter, level: wanted = 1 } = GOALS[stage - 1];
  const share = chapter
    ? (beaten.get(chapter)?.size ?? 0) / (mapOf(chapter)?.getPassCounts() ?? 1)
    : level / wanted;
  return Math.min(DONE, Math.floor(DONE * share));
}

/**
 * Stages of the server, each of which opens functions of the game. On this server only the player's
 * own goals count. A veteran account has completed all, with rewards to take.
 */
export default feature((player, { on, send, atLogin, gain }) => {
  const { isVeteran } = player;
  let curStateId = isVeteran ? stages.length : 1;
  let lastCurStateId = isVeteran ? curStateId : 0;
  player.supremacyStage = curStateId;
  const stateInfos = stages.map(({ ident }) => ({
    stateId: ident,
    endTime: isVeteran ? now() - DAY : ident === curStateId ? now() + DAYS_OF_STAGE * DAY : 0,
    progress: isVeteran ? DONE : 0,
    globalReward: isVeteran ? REACH : UNREACH,
    firstReward: isVeteran ? REACH : UNREACH,
  }));
  const stateOf = (id: number) => stateInfos.find(({ stateId }) => stateId === id);

  const sendStages = () => {
    const state = stateOf(curStateId);
    // A stage lasts until the player completes it, however long that takes.
    if (state?.globalReward === UNREACH && state.endTime < now()) {
      state.endTime = now() + DAYS_OF_STAGE * DAY;
    }
    send(Protocol.S_2_C_SUPREMACY_LIST_INFO, { curStateId, lastCurStateId, stateInfos });
    // 1 while special generals and the highest qualities are closed: the former come with the gods.
    const status = Number(!isFunctionOpen(player, SUPREMACY_FUNTION_TYPE.TAVERN_GOD));
    send(Protocol.S_2_C_PURPLE_GENERAL_FUNCTION, { status });
    // The last stage teaches to build several levels in one go.
    const isOpen = Number(stateInfos.every(({ progress }) => progress === DONE));
    send(Protocol.S_2_C_SUPREMACY_SKILL_STAT, { isOpen });
    lastCurStateId = curStateId;
  };

  /** Updates the progress, and starts the next stage after a completed one. */
  const advance = () => {
    const state = stateOf(curStateId);
    if (!state || state.globalReward !== UNREACH) return;
    const progress = progressOf(player, curStateId);
    if (progress === state.progress) return;
    state.progress = progress;
    if (progress === DONE) {
      Object.assign(state, { endTime: now() - 1, globalReward: REACH });
      const next = stateOf(curStateId + 1);
      if (next) {
        next.endTime = now() + DAYS_OF_STAGE * DAY;
        player.supremacyStage = ++curStateId;
      }
    }
    sendStages();
  };
  player.deeds.onAdd(advance);

  atLogin(() => {
    if (!isVeteran) {
      send(Protocol.S_2_C_SUPREMACY_REQ_CLIENT_NOTIFY_CHARCTER_POWER, { powerBound: POWER });
    }
  });
  on(Protocol.C_2_S_SUPREMACY_LIST_INFO, sendStages);
  on(Protocol.C_2_S_SUPREMACY_UPDATE_CHARACTER_POWER, sendStages);

  on(Protocol.C_2_S_SUPREMACY_FIRST_INFO, ({ stateId }) => {
    const isOver = stateOf(stateId)?.progress === DONE;
    const players = isOver ? CHAMPIONS.map((name) => ({ name })) : [];
    send(Protocol.S_2_C_SUPREMACY_FIRST_INFO, { stateId, players });
  });

  on(Protocol.C_2_S_SUPREMACY_DRAW_REWARD, ({ stateId, rewardType }) => {
    const state = stateOf(stateId);
    const stage = stages.find(({ ident }) => ident === stateId);
    const isGlobal = rewardType === SupremacyRewardType.SERVER;
    const reward = isGlobal ? 'globalReward' : 'firstReward';
    const rows = (isGlobal ? stage?.GlobalRewards : stage?.FirstRewards)?.[0].Reward;
    if (!state || !rows || state[reward] !== REACH) return;
    state[reward] = FINISH;
    gain(...rows);
    const rewards = rows.map(({ costType, value, num = 0 }) => ({ costType, value, num }));
    send(Protocol.S_2_C_SUPREMACY_DRAW_REWARD, { stateId, rewardType, rewards });
  });
});
