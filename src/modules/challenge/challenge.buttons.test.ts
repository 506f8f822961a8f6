/*
 * Presses buttons of the two cup windows and names the request that each should send. A row holds
 * the name of the button, a function that brings the window into the right stage, and the request.
 * That function plays the server's part and returns the node that holds the button.
 */
import { findDeep, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView } from '@test/testStage';
import { EventCenter } from '@/cache/EventCenter';
import { ChallengeTypeEnum, ChallengeTopTypeEnum as Stage } from '@/core/enum/ChallengeEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

const { CHALLENGE_CUP, CHALLENGE_NATION } = ChallengeTypeEnum;

/** Opens a challenge cup in a stage, and selects a player if that is possible. */
const openCup = (view: CupView, cup_type: ChallengeTypeEnum, cc_type: Stage) => async () => {
  const { node } = await openView(view);
  const record = { cup_type, cc_type, remain_apply_time: 60, chip_challenge_info: [] };
  server.answer(Protocol.S_2_C_ENTER_CHALLENGE_CUP, record);
  const challenge_info = [{ is_npc: 0 }];
  server.answer(Protocol.S_2_C_REQUEST_TOP64, { cup_type, pos: -1, challenge_info });
  const lord = { pos: 0, name: '孙策', win: true, country_id: 2, is_npc: false };
  EventCenter.instance.emit(EventEnum.ON_CHALLENGE_TOP8_LOAD_SUCCESS, [lord]);
  // The seats and the bracket use different items, so the first kind that is found gets the tap; a
  // stage that shows neither goes on without a choice.
  const choice = ['challenge_player_fight_item', 'challenge_rank_item_result']
    .map((name) => findDeep(node, name))
    .find(Boolean);
  clock.run(0.1);
  if (choice) {
    tap(choice);
  }
  // The betting buttons lie under bets, the others under btns.
  return node.find(cc_type === Stage.TOP_8 ? 'bets' : 'btns')!;
};

type CupView = ViewModule.CHALLENGE_VIEW | ViewModule.CHALLENGE_NATION_VIEW;

// The same sign_in button dares a seat in one cup and joins in the other.
testButtons([
  [
    'sign_in',
    openCup(ViewModule.CHALLENGE_VIEW, CHALLENGE_CUP, Stage.TOP_64),
    'C_2_S_DARE_CHALLENGER',
  ],
  [
    'sign_in',
    openCup(ViewModule.CHALLENGE_NATION_VIEW, CHALLENGE_NATION, Stage.TOP_64),
    'C_2_S_JOIN_CHALLENGE_CUP',
  ],
  ['chip', openCup(ViewModule.CHALLENGE_VIEW, CHALLENGE_CUP, Stage.TOP_8), 'C_2_S_CHIP_MONEY'],
  [
    'auto_chip',
    openCup(ViewModule.CHALLENGE_VIEW, CHALLENGE_CUP, Stage.TOP_8),
    'C_2_S_AUTO_CHIP_MONEY',
  ],
  [
    'get_reward',
    openCup(ViewModule.CHALLENGE_VIEW, CHALLENGE_CUP, Stage.TOP_4),
    'C_2_S_GET_CHALLENGECUP_REWARD',
  ],
]);
