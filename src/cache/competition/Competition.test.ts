/*
 * Checks the competition model from outside: a staged server feeds it answers, and its state, its
 * requests and its toasts are compared with what is expected. The stage is opened once, while each
 * test starts with a new model on the same role. Most tests first set a status through `begin`,
 * and those about the bracket fill it through `seat`. Where time matters, the clock is set before
 * the status arrives, because the model works out its rounds on arrival.
 */
import { openTestStage } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { RoundStage, CompetitionStatus as Status } from '@/core/enum/CompetitionEnum';
import { DataBuffer } from '@/network/DataBuffer';
import { Protocol } from '@/network/protocol/Protocol';
import {
  BattleRecord,
  CheerRecord,
  CompetitionZone,
  Protocol_S2C_Competition_Status,
  SimplePlayerData,
} from '@/network/protocol/ProtocolCompetition';
import { pack } from '../../../practice/link/codec';
import { Competition } from './Competition';

/**
 * Both are in seconds, like the times of the server; the clock of the tests takes milliseconds,
 * hence the factor 1000 below.
 */
const START = 10_000;
const DAY = 86_400;
const { NONE, READY, ROB, FORMATION, REST, BATTLE } = RoundStage;

const { server, role, toasts } = await openTestStage();

beforeEach(() => {
  Object.assign(role, { competition: new Competition() });
});

/**
 * `more` is spread last and can replace the times. The fixed openTime of 1 makes repeated calls
 * count as the same competition, unless a test passes another one.
 */
function begin(status: Status, isLocal = 1, more = {}): Competition {
  const record = { ...new Protocol_S2C_Competition_Status(), scheduleTime: START, openTime: 1 };
  server.answer(Protocol.S_2_C_COMPETITION_STATUS, { ...record, status, isLocal, ...more });
  return Competition.instance;
}

// Expected are round, part of the round, and seconds left of the round, of the part and to a
// further mark. A local Top16 round lasts 1200 seconds with borders at 120, 600 and 900: after 120
// seconds 1080 are left, 480 to the border at 600 and 780 to the one at 900. In the final between
// servers a round lasts 1800 seconds, so five of them are over at 9000.
test.each<[Status, isLocal: number, passed: number, [number, RoundStage, number, number, number]]>([
  [Status.Top16, 1, -10, [1, READY, 10, 0, 0]],
  [Status.Top16, 1, 0, [1, ROB, 1200, 120, 900]],
  [Status.Top16, 1, 120, [1, FORMATION, 1080, 480, 780]],
  [Status.Top16, 1, 600, [1, REST, 600, 300, 300]],
  [Status.Top16, 1, 900, [1, BATTLE, 300, 300, 300]],
  [Status.Top16, 1, 1200, [2, ROB, 1200, 120, 900]],
  [Status.Top16, 1, 3600, [1, NONE, 0, 0, 0]],
  [Status.Final, 0, 1199, [1, FORMATION, 601, 1, 301]],
  [Status.Final, 0, 1200, [1, REST, 600, 300, 300]],
  [Status.Final, 0, 8999, [5, BATTLE, 1, 1, 1]],
  [Status.Final, 0, 9000, [1, NONE, 0, 0, 0]],
  [Status.Top128, 1, 12_000, [9, ROB, 1200, 120, 0]],
  [Status.First, 1, 1250, [3, NONE, 550, 0, 0]],
  [Status.Close, 0, -70, [1, NONE, 70, 0, 0]],
])('in stage %i (local: %i), %i seconds after its start', (status, isLocal, passed, expected) => {
  vi.setSystemTime((START + passed) * 1000);
  const { round, roundStage, countDown, roundCountDown, otherRoundCountDown } = begin(
    status,
    isLocal,
  );
  expect([round, roundStage, countDown, roundCountDown, otherRoundCountDown]).toEqual(expected);
});

test('nobody can sign up later than a day after the opening', () => {
  const openTime = 1_000_000;
  const signUp = (now: number, scheduleTime: number) => {
    vi.setSystemTime(now * 1000);
    const { isSignUpStage, countDown } = begin(Status.First, 1, { openTime, scheduleTime });
    return [isSignUpStage, countDown];
  };
  // Signing up ends a day after the opening or at the scheduled start, whichever comes first. A
  // start on the third day leaves DAY - 60 after one minute, and a start after half a day only DAY
  // / 2 - 60. The last moment is excluded: at exactly openTime + DAY the countdown already runs to
  // the start, two days off.
  const later = openTime + 3 * DAY;
  expect(signUp(openTime + 60, later)).toEqual([true, DAY - 60]);
  expect(signUp(openTime + DAY, later)).toEqual([false, 2 * DAY]);
  expect(signUp(openTime + 60, openTime + DAY / 2)).toEqual([true, DAY / 2 - 60]);
});

test('a player belongs to the zone of his level, and has signed up until the next competition', () => {
  const level = vi.spyOn(role, 'level', 'get');
  // Pairs on both sides of each limit: a level equal to the limit still belongs to the lower zone.
  const zones = [40, 41, 120, 121, 200, 201].map((value) => {
    level.mockReturnValue(value);
    return Competition.instance.getPlayerZone();
  });
  // NONE is renamed because the name is already taken by the part of a round.
  const { NONE: nobody, LOW, MIDDLE, HIGH } = CompetitionZone;
  expect(zones).toEqual([nobody, LOW, LOW, MIDDLE, MIDDLE, HIGH]);
  expect(begin(Status.First, 1, { hasSignedup: 1 }).hasSignedup).toBe(true);
  // The order counts: this status does not mention the sign-up, which is kept because openTime is
  // still 1. The next line changes openTime, and with it the sign-up is forgotten.
  expect(begin(Status.Top128).hasSignedup).toBe(true);
  expect(begin(Status.First, 1, { openTime: 2 }).hasSignedup).toBe(false);
});

/** A bracket in which the seat with the higher number wins, up to that stage. */
function seat(stage: number, name = ''): void {
  // Seat n stands at place 31 + n of the tree, so seats 1 and 2 meet at place 16, and seats 1 to 4
  // at place 8.
  const players = Array.from({ length: 32 }, (_, index) => {
    const serialNO = index + 1;
    // The more often he can be halved evenly, the further somebody has come.
    const lostIn = 5 - Math.log2(serialNO & -serialNO);
    // A smaller round means further progress. Seat 12 has the lowest bit 4, so it loses in 5 - 2 =
    // 3, and seat 32 gets 0. Whoever has not lost by this stage shares one round with the others
    // still in, which leaves their fights undecided.
    const round = lostIn > stage ? lostIn : Math.max(0, stage - 1);
    const id = { accid: serialNO, name: name + serialNO, serverID: '1', serverIDLen: 1 };
    // A cheerNum of 0 or more would make fightPairReq ask for the pair to cheer.
    return { ...new SimplePlayerData(), ...id, serialNO, round, cheerNum: -1 };
  });
  // Two parts, so that the bracket must be put together; winners are not worked out before the end
  // has come.
  server.answer(Protocol.S_2_C_COMPETITION_FIGHT_PLAYERS, { players: players.slice(0, 16) });
  server.answer(Protocol.S_2_C_COMPETITION_FIGHT_PLAYERS, { players: players.slice(16) });
  server.answer(Protocol.S_2_C_COMPETITION_FIGHT_PLAYERS_END, {});
}
/**
 * Asking is not without effect: the model stores the winners that it works out on the way.
 */
const winnerAt = (pos: number) => Competition.instance.getPlayerInTree(pos)?.data?.name;

test('winners are worked out as far as the competition has come, and are the very players', () => {
  const model = begin(Status.Top8);
  expect(model.getPlayerInTree(1)).toBeNull();
  model.msg.fightPlayers32Req(CompetitionZone.HIGH);
  seat(Status.Top8);
  // Place 16 holds seats 1 and 2, place 8 seats 1 to 4, and place 9 seats 5 to 8; the highest seat
  // of each wins. From place 4 upward nothing has been fought yet.
  expect([16, 8, 9, 4, 2, 1].map(winnerAt)).toEqual([
    '2',
    '4',
    '8',
    undefined,
    undefined,
    undefined,
  ]);
  // Place 35 is where seat 4 starts. The comparison is by identity, so a copy of the player would
  // fail.
  expect(model.getPlayerInTree(8)?.data).toBe(model.getPlayerInTree(35)?.data);
  begin(Status.Close);
  model.msg.fightPlayers32Req(CompetitionZone.HIGH);
  seat(Status.Close);
  expect([4, 2, 1].map(winnerAt)).toEqual(['8', '16', '32']);
});

test('nobody passes for want of an opponent who is still to come', () => {
  const model = begin(Status.Top16);
  model.msg.fightPlayers32Req(CompetitionZone.HIGH);
  const players = [1, 2].map((serialNO) => {
    const round = serialNO === 1 ? Status.Top32 : Status.Top16;
    return { ...new SimplePlayerData(), serialNO, name: `${serialNO}`, round, cheerNum: -1 };
  });
  for (const player of players) {
    server.answer(Protocol.S_2_C_COMPETITION_FIGHT_PLAYERS, { players: [player] });
    // Asks in the middle of loading on purpose. If player 1 passed here for lack of an opponent,
    // he would be stored as the winner, and player 2, who has come further, could not replace him.
    winnerAt(16);
  }
  server.answer(Protocol.S_2_C_COMPETITION_FIGHT_PLAYERS_END, {});
  expect(winnerAt(16)).toBe('2');
});

test('of two zones asked for at once only the second one is left', () => {
  const { msg } = begin(Status.Close);
  msg.fightPlayers32Req(CompetitionZone.LOW);
  msg.fightPlayers32Req(CompetitionZone.HIGH);
  // Answers the first request; its bracket may be seen until the second one arrives.
  seat(Status.Close, 'low');
  expect(winnerAt(1)).toBe('low32');
  seat(Status.Close, 'high');
  // Looks at all 63 places, since a single leftover player would show that the two brackets were
  // mixed.
  expect(Array.from({ length: 63 }, (_, index) => winnerAt(index + 1)).join()).not.toContain('low');
});

test('a fight leads to the pair of its loser, and to none while only some players are known', () => {
  const model = begin(Status.Top8);
  model.msg.fightPlayers32Req(CompetitionZone.HIGH);
  server.answer(Protocol.S_2_C_COMPETITION_FIGHT_PLAYERS, {
    players: [{ ...new SimplePlayerData(), serialNO: 1 }],
  });
  // Empties the array in place, so that only requests for fights are compared below.
  server.requests.length = 0;
  model.fightPairReq(16);
  expect(server.requests).toEqual([]);
  seat(Status.Top8);
  // Place 16 is decided: seat 2 has won, so the pair of the loser, accid 1, is asked for. Place 4
  // is still open between seats 4 and 8, and the left one, accid 4, stands for the pair.
  model.fightPairReq(16);
  model.fightPairReq(4);
  // Now seat 8 is the player himself, so the same place leads to his own pair, which needs no id.
  vi.spyOn(model, 'isSelf').mockImplementation((accid) => accid === 8);
  model.fightPairReq(4);
  expect(server.requests).toEqual([
    [Protocol.C_2_S_COMPETITION_CHANGE_FIGHT_PAIR, { accid: 1, serverID: '1' }],
    [Protocol.C_2_S_COMPETITION_CHANGE_FIGHT_PAIR, { accid: 4, serverID: '1' }],
    [Protocol.C_2_S_COMPETITION_GET_FIGHT_PAIR, undefined],
  ]);
});

// Missing rounds are added behind the known ones, highest number first: [5, 6] becomes [5, 6, 8,
// 7]. Without a sign-up, or in the first stage, nothing is added.
test.each<[Status, hasSignedup: number, records: number[], completed: number[]]>([
  [Status.Top16, 1, [5, 6], [5, 6, 8, 7]],
  [Status.Top16, 1, [], [8, 7, 6, 5]],
  [Status.Top16, 0, [], []],
  [Status.First, 1, [], []],
  [Status.Close, 1, [1], [1]],
])(
  'the history of stage %i (signed up: %i) %j is completed to %j',
  (status, hasSignedup, ...lists) => {
    begin(status, 1, { hasSignedup });
    const [records, completed] = lists.map((list) => list.map((roundNumber) => ({ roundNumber })));
    // The answer's own array is completed, which is why it is read again after the call.
    const history = { number: records.length, records: records as never[] };
    server.answer(Protocol.S_2_C_COMPETITION_FIGHT_HISTORY, history);
    expect(history.records).toMatchObject(completed);
  },
);

test('a cheer is told by the bit of its round, and the new state is asked for', () => {
  vi.setSystemTime((START + 1200) * 1000);
  begin(Status.Top16, 0);
  // hasCheered tests the bit 1 << (round - 1). In round 2 that is 2, which 3 contains and 1 does
  // not.
  for (const status of [3, 1]) {
    server.answer(Protocol.S_2_C_COMPETITION_CHEER_RES, { status });
  }
  expect(toasts).toEqual([expect.stringContaining('成功'), expect.stringContaining('未')]);
  const ids = server.requests.map(([id]) => id);
  // The first two requests are compared, so nothing else may be asked for before the first cheer
  // is told.
  expect(ids.slice(0, 2)).toEqual([
    Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_CHEER_HISTORY,
    Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_CHEER_PAIR,
  ]);
});

test('cheers may come in parts, and none at all as an end alone', () => {
  const { msg } = begin(Status.Top16);
  const tell = (...rounds: number[]) =>
    server.answer(Protocol.S_2_C_COMPETITION_CHEER_HISTORY, {
      records: rounds.map((round) => ({ ...new CheerRecord(), round })),
    });
  const end = () => server.answer(Protocol.S_2_C_COMPETITION_CHEER_HISTORY_END, {});
  const stages = () => Competition.instance.cheerRecords.map(({ round }) => round);
  tell(Status.Top16);
  tell(Status.Top32);
  end();
  expect(stages()).toEqual([Status.Top16, Status.Top32]);
  // After a new request, an end without parts must clear the two records of before.
  msg.cheerHistoryReq();
  end();
  expect(stages()).toEqual([]);
});

const FOUGHT = pack(BattleRecord, { ...new BattleRecord(), winnerName: '关羽', setNumber: 2 });
/**
 * `dataLen` is given apart from the records, so that a test can announce more or fewer bytes than
 * follow.
 */
const tellBattles = (dataLen: number, ...records: Buffer[]) =>
  server.answer(
    Protocol.S_2_C_COMPETITION_BATTLE_RECORD,
    { dataLen },
    new DataBuffer(Uint8Array.from(Buffer.concat(records))),
  );

test('battles are read from the rest of their message, as far as it goes', () => {
  const { msg } = begin(Status.Top16);
  tellBattles(0);
  // Three records follow, but the length covers two; the next message announces nine and carries
  // one. With none from the first message that makes 0 + 2 + 1 = 3.
  tellBattles(2 * FOUGHT.length, FOUGHT, FOUGHT, FOUGHT);
  tellBattles(9 * FOUGHT.length, FOUGHT);
  expect(msg.battleRecords).toHaveLength(3);
  expect(msg.battleRecords[2]).toMatchObject({ winnerName: '关羽', setNumber: 2 });
});

test('of several lists of battles asked for at once only the last one is left, also when it is empty', () => {
  const { msg } = begin(Status.Top16);
  const left = [3, 1, 0].map((count) => {
    // For a count of 0 only the end is sent, and it alone must replace the list of one battle.
    if (count > 0) {
      tellBattles(count * FOUGHT.length, ...Array(count).fill(FOUGHT));
    }
    server.answer(Protocol.S_2_C_COMPETITION_BATTLE_RECORD_END, {});
    return msg.battleRecords.length;
  });
  expect(left).toEqual([3, 1, 0]);
});
