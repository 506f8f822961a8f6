/*
 * Checks the binary battle reports by writing known values to bytes and reading them back, for
 * single battles, group battles and duels. Single reports are also loaded through a stubbed fetch,
 * to see which damaged, packed or outdated files still give a report. Where forms differ by
 * version or battle type, the tests compare file lengths too, which shows that fields are really
 * absent and not just empty.
 */
import { gzipSync } from 'node:zlib';
import { sampleBattle, sampleFile } from '@test/battleReports';
import { afterEach, expect, test, vi } from 'vitest';
import BattleReport, { singleReport } from './BattleReport';
import BattleReportGroup, {
  BattleGroupTypeEnum,
  type GroupReport,
  groupReport,
} from './BattleReportGroup';
import { BattleChallengeReport, duelReport } from './ChallengeBattleReport';
import { readWhole, writeWhole } from './reportForms';

// Puts back fetch and DecompressionStream, which would otherwise stay replaced for the next case.
afterEach(() => vi.unstubAllGlobals());

test('a single report gives what was written', () => {
  expect(readWhole(singleReport, sampleFile())).toEqual(sampleBattle);
  const report = new BattleReport(sampleFile());
  const { atker, defenser } = report;
  expect(report).toMatchObject({ version: 110, reportId: '230a0514030945', result: 3 });
  // The key 8 is the unit's place on the board, while idx 1 is its position in the written list.
  expect(atker.battleUnits.get(8)).toMatchObject({ name: '黄忠', idx: 1 });
  expect([atker.getBattleLosses(), defenser.getBattleLosses()]).toEqual([0, 1000]);
  expect(report.getRewardTypeAry(2)).toEqual(sampleBattle.rewards);
});

test('older versions lack the collection and the military book', () => {
  const sizes = [110, 109, 106].map((version) => sampleFile({ version }).length);
  // Below 110 two sides lack three book fields of one byte, so 6 bytes go; below 107 four units
  // also lack a collection of two bytes, 8 more.
  expect(sizes).toEqual([sizes[0], sizes[0]! - 2 * 3, sizes[0]! - 2 * 3 - 4 * 2]);
  const { atker } = new BattleReport(sampleFile({ version: 106 }));
  expect(atker).toMatchObject({ bookId: 0, formationId: 1 });
  expect(atker.battleUnits.get(1)).toMatchObject({ collectionId: undefined, soldierId: 11 });
  expect(BattleReport.VERSION).toBe(106);
});

test('the later of two units at one place stands there; a side without soldiers is dead', () => {
  const { units } = sampleBattle.atker;
  const atker = { ...sampleBattle.atker, units: units.map((unit) => ({ ...unit, pos: 5 })) };
  const report = new BattleReport(sampleFile({ atker, atkerLeft: [] }));
  expect([...report.atker.battleUnits.values()]).toMatchObject([{ name: '黄忠', idx: 1 }]);
  // Losses are summed only over the units listed as left, so an empty list gives 0 although the
  // side is dead.
  expect([report.atker.isDead(), report.atker.getBattleLosses()]).toEqual([true, 0]);
});

const file = sampleFile();
// The third value is undefined where the callback should get no report, and the fourth is the HTTP
// status. Version 90 is below the minimum of 100 but still yields a report, so that the player can
// be told it is too old. The oversized file also starts with 90, yet its 33,554,432 unpacked bytes
// rule it out.
test.each<[string, Uint8Array, unknown, number?]>([
  ['plain', file, { reportId: '230a0514030945' }],
  ['packed', gzipSync(file), { reportId: '230a0514030945' }],
  ['too old', Uint8Array.of(90, ...file.slice(1)), { version: 90 }],
  ['cut short', file.slice(0, -1), undefined],
  ['cut short while packed', gzipSync(file).slice(0, -20), undefined],
  ['larger than any when unpacked', gzipSync(Buffer.alloc(2 ** 25).fill(90, 0, 1)), undefined],
  ['too long', Uint8Array.of(...file, 0), undefined],
  ['empty', new Uint8Array(), undefined],
  ['a web page', new TextEncoder().encode('<html>404</html>'), undefined],
  ['missing', file, undefined, 404],
  [
    'soldiers where no unit was',
    sampleFile({ atkerLeft: [{ pos: 2, leftSoldierNum: 1 }] }),
    undefined,
  ],
])('a report that is %s', async (_, body, expected, status = 200) => {
  // Makes a new Response for each call, because a body can be read only once and the report is
  // loaded twice.
  vi.stubGlobal('fetch', async () => new Response(body.slice(), { status }));
  vi.spyOn(console, 'error').mockReturnValue();
  const load = () => new Promise<unknown>((answer) => BattleReport.load('report', answer));
  const report = await load();
  if (expected) {
    expect(report).toMatchObject(expected);
  } else {
    expect(report).toBeUndefined();
  }
  // As on old iPhones.
  vi.stubGlobal('DecompressionStream', undefined);
  // Without the built-in unpacker the answer must be the same, for failures as well as for
  // readable files.
  expect(await load()).toEqual(report);
});

const team = (...names: string[]) => ({
  teamName: '先锋',
  teamNum: names.length,
  teamInfoAry: names.map((name) => {
    // A name without a comma leaves serverName undefined, which the writer needs in order to add
    // no comma.
    const [playerName = '', serverName] = name.split(',');
    return { playerName, serverName, maxWin: 3, attackEncourage: 1, defenseEncourage: 2 };
  }),
});
/**
 * The reportNum of 2 has to match the list below, as the reader takes the number of battles from
 * it.
 */
const groupBattle = (battleType: number, battleRewardAry: GroupReport['battleRewardAry']) => ({
  reportNum: 2,
  battleType,
  atkTeam: team('刘备,桃园', '张飞'),
  defTeam: team('曹操'),
  battleReportAry: [
    { attackIdx: 0, defenseIdx: 0, reportId: '230a0514030945', report: undefined },
    { attackIdx: 1, defenseIdx: 0, reportId: '230a0514030946', report: undefined },
  ],
  battleResult: 3,
  battleRewardAry,
});
const reward = { type: 2, nums: 100 };
const won = { atkIndex: 1, nums: 1, rewardAry: [reward], equipId: 7, towerOrder: 0 };

// The last number is the bytes that the rewards take. A reward has 5, a type of one and an amount
// of four, so two make 10. A member's entry adds one for the index and four for equipId and
// towerOrder: 10, twice 20. With a written count and two rewards it is 1 + 1 + 10 + 4 = 16.
test.each<[keyof typeof BattleGroupTypeEnum, GroupReport['battleRewardAry'], number]>([
  ['REMOTE_MUTI_BATTLE', [], 0],
  ['REMOTE_MUTI_BATTLE', [reward, reward], 10],
  ['BATTLE_PVP', [won, won], 20],
  ['BATTLE_NEW_INSTANCE', [{ ...won, nums: 2, rewardAry: [reward, reward] }], 16],
])('a group report of %s gives what was written: %j', (type, rewards, size) => {
  const battle = groupBattle(BattleGroupTypeEnum[type], rewards);
  const bytes = writeWhole(groupReport, battle);
  const group = new BattleReportGroup(bytes);
  expect({ ...group }).toEqual(battle);
  expect(bytes.length).toBe(
    writeWhole(groupReport, { ...battle, battleRewardAry: [] }).length + size,
  );
  if (size) {
    // Rewards run to the end of the file without a total, so a missing byte shows only as a broken
    // last record.
    expect(() => new BattleReportGroup(bytes.slice(0, -1))).toThrow(RangeError);
  }
  const report = new BattleReport(sampleFile({ reportId: '230a0514030946' }));
  group.pushReport(report);
  // Without a report no id matches, so the entries stay as they are.
  group.pushReport();
  expect(group.battleReportAry.map((entry) => entry.report)).toEqual([undefined, report]);
});

test('a group report that lists a battle twice is none', () => {
  const battle = groupBattle(BattleGroupTypeEnum.BATTLE_PVP, []);
  const [first] = battle.battleReportAry;
  // Both entries carry one id, so the set of ids has 1 member against a reportNum of 2.
  const bytes = writeWhole(groupReport, { ...battle, battleReportAry: [first!, first!] });
  expect(() => new BattleReportGroup(bytes)).toThrow(RangeError);
});

test('a duel report gives what was written', () => {
  const duelist = {
    playerName: '刘备',
    playerLevel: 60,
    generalId: 1,
    generalName: '关羽',
    generalLevel: 60,
    hurt: 500,
    bloodFlow: 3000,
  };
  const told = {
    offense: duelist,
    defence: { ...duelist, generalId: 0 },
    rounds: [{ action: 5, hurt: 3000 }],
    result: 3,
  };
  const report = new BattleChallengeReport(writeWhole(duelReport, { version: 110, ...told }));
  expect(report).toMatchObject(told);
  // Of the 3000 in bloodFlow, the 1000 taken off here leave 2000.
  report.defence.offBlood += 1000;
  expect(report.defence.blood).toBe(2000);
});
