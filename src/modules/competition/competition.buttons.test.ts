/*
 * Checks that buttons of the competition views send the request they stand for. Each row of the
 * table at the end names a button, a function that opens a view in which it can be used, and the
 * expected request. The openers feed server answers in the order the views need: the status before
 * the window opens, lists and points after it.
 */
import { findDeep, openTab, role, server, testButtons } from '@test/buttons';
import { openView, settle } from '@test/testStage';
import { vi } from 'vitest';
import { Competition } from '@/cache/competition/Competition';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { PeerList } from '@/cache/connection/PeerList';
import { CompetitionStatus } from '@/core/enum/CompetitionEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import {
  HeroStoryPlayerData,
  PlayerDetail,
  Protocol_S2C_Competition_ChallengeInfo,
  Protocol_S2C_Competition_Status,
} from '@/network/protocol/ProtocolCompetition';

/** Opens the competition at a time in a stage, with a match of the player and one to cheer for. */
const openCompetition = (status: CompetitionStatus, passed: number) => async () => {
  // A negative value puts the start in the future: -60 means that the stage begins in a minute,
  // while the sign-up is still open.
  const start = Math.floor(KeepAlive.instance.serverUTCTime) - passed;
  const record = { ...new Protocol_S2C_Competition_Status(), scheduleTime: start, openTime: start };
  server.answer(Protocol.S_2_C_COMPETITION_STATUS, { ...record, status, isLocal: 1 });
  const window = await openView(ViewModule.COMPETITION_VIEW);
  const serverID = PeerList.get().serverId;
  // accid and serverID are those of the role, so the pair counts as the player's own. nameLen
  // counts UTF-8 bytes: two characters of three bytes make 6.
  const player = { ...new PlayerDetail(), name: '刘备', nameLen: 6, accid: role.accId, serverID };
  if (status < CompetitionStatus.First) {
    // The pair is requested before it is answered, as the match to cheer for.
    Competition.instance.msg.cheerPairReq();
    server.answer(Protocol.S_2_C_COMPETITION_FIGHT_PAIR, {
      firstPlayer: player,
      secondPlayer: { ...player, accid: -1 },
      battleReportId: [],
    });
  }
  return window.node;
};

async function openCompetitionTools(): Promise<Node> {
  await openCompetition(CompetitionStatus.Top16, 10)();
  // Set after the status answer, whose record has a field of this name too. Without it, saving
  // ends in a warning.
  Competition.instance.hasSignedup = true;
  return (await openView(ViewModule.COMPETITION_TOOL_VIEW)).node;
}

/** Opens an exchange with goods that the player can pay. */
const openCompetitionExchange = (type: MOUDLE_TYPE) => async () => {
  // The price of 9 is covered by the 99 given below in both currencies, so one opener serves both
  // exchanges.
  const goods = { 1: [{ reward: [REWARD_GOODS_TYPE.COIN, 0, 5], price: 9, rank: 0 }] };
  vi.spyOn(role.activity, 'getActivityInfo').mockReturnValue(goods);
  const window = await openTab(type);
  await settle();
  server.answer(Protocol.S_2_C_COMPETITION_POINTS_INFO, { integral: 99, point: 99 });
  return findDeep(window, 'competition_exchange')!;
};

/** A hero of the last competition, whom the player can like and challenge. */
async function openHeroes(): Promise<Node> {
  const { node } = await openView(ViewModule.COMPETITION_HERO_STORY_VIEW);
  // Shared by the list and the details, so that the details belong to the listed hero.
  const id = { accid: 9, serverID: '1', serverIDLen: 1 };
  server.answer(Protocol.S_2_C_COMPETITION_CHALLENGEID, {
    freeThumbsUp: 0,
    goldThumbsUp: 0,
    fighterInfo: [],
  });
  const hero = { ...new HeroStoryPlayerData(), ...id, name: '曹操', nameLen: 6 };
  server.answer(Protocol.S_2_C_COMPETITION_CHALLENGEINFOS, { players: [hero] });
  const details = { ...new Protocol_S2C_Competition_ChallengeInfo(), ...id, generalLoc: [] };
  server.answer(Protocol.S_2_C_COMPETITION_CHALLENGEINFO, details);
  return node;
}

// The same button name may appear twice: the two exchanges differ in their opener and in the
// request.
testButtons([
  ['sign_up', openCompetition(CompetitionStatus.First, -60), 'C_2_S_COMPETITION_SIGNUP'],
  ['auto', openCompetition(CompetitionStatus.First, -60), 'C_2_S_COMPETITION_AUTOSIGNUP'],
  ['rob', openCompetition(CompetitionStatus.Top64, 10), 'C_2_S_COMPETITION_ROB_ATTACK_SIDE'],
  ['cheer_disc', openCompetition(CompetitionStatus.Top16, 10), 'C_2_S_COMPETITION_CHEER'],
  ['save', openCompetitionTools, 'C_2_S_COMPETITION_SAVE'],
  [
    'exchange',
    openCompetitionExchange(MOUDLE_TYPE.COMPETITION_POINT_EXCHANGE),
    'C_2_S_COMPETITION_POINTS_EXCHANGE',
  ],
  [
    'exchange',
    openCompetitionExchange(MOUDLE_TYPE.COMPETITION_INTEGRAL_EXCHANGE),
    'C_2_S_COMPETITION_INTERGRAL_EXCHANGE',
  ],
  ['like', openHeroes, 'C_2_S_CROSS_SERVER_COMPETITION_LIKE_16FIGHT'],
  ['god_like', openHeroes, 'C_2_S_CROSS_SERVER_COMPETITION_LIKE_16FIGHT'],
  ['fight', openHeroes, 'C_2_S_COMPETITION_CHALLENGE_16FIGHT'],
]);
