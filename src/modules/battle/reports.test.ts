/*
 * Plays fights and their results against a test stage, with server messages answered by hand and a
 * stubbed fetch that hands out the report held in `file`. A test usually sets `file` or the role,
 * sends the message that a fight has ended, waits with `arrive`, and then checks open views,
 * toasts or sent requests. The tests for the result view skip the download and build a report from
 * sample bytes. All tests share one stage and one role.
 */
import { sampleBattle, sampleFile } from '@test/battleReports';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { GameData } from '@/cache/account/GameData';
import { PeerList } from '@/cache/connection/PeerList';
import { EventCenter } from '@/cache/EventCenter';
import type { Role } from '@/cache/role/Role';
import {
  BattleReportTypeEnum,
  BattleResultEnum,
  ReportFieldTypeEnum,
} from '@/core/enum/BattleEnum';
import { SeasonEnum } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { ResManager } from '@/core/manager/ResManager';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label } from '@/engine';
import { DiskFolder } from '@/engine/assets/DiskFolder';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_RankPowerProgress } from '@/network/protocol/ProtocolRank';
import { StaticData } from '@/static_data/StaticData';
import BattleReport from '@/utils/BattleReport';
import { BattleUtil } from '@/utils/BattleUtil';
import { getText } from '@/utils/getText';

const ID = '230a0514030945';
const { SINGLE, GROUP } = BattleReportTypeEnum;
const { BATTLE_VIEW, BATTLE_RESULT_VIEW, LOADING_REPORT_VIEW } = ViewModule;

let role: Role;
/** File of the report service. */
let file: Uint8Array | null;

const stage = await openTestStage();
({ role } = stage);
PeerList.get();
stage.server.answer(Protocol.S_2_C_PEER_LOCAL_SERVERID, { id: '3', name: '', peer_name: '' });
// Reads `file` at the time of the call, so a test can change the report between two fights. Each
// response gets its own copy of the bytes, and null becomes a 404.
vi.stubGlobal(
  'fetch',
  async () => new Response(file?.slice() ?? null, { status: file ? 200 : 404 }),
);
beforeEach(() => {
  file = sampleFile();
  stage.toasts.length = 0;
  stage.server.requests.length = 0;
  role.battle.skipReport = false;
});

const isOpen = (view: ViewModule) => UIManager.instance.getView(view) !== null;

/** Waits until everything has been fetched, or was found to be missing. */
async function arrive(): Promise<void> {
  // A fixed number of rounds instead of a wait for some view, because in many cases nothing is
  // meant to open. Each round lets timers and pending promises run, which needs real timers.
  for (let round = 0; round < 30; round++) {
    await new Promise((resolve) => setTimeout(resolve));
    await settle();
  }
}

const fought = (changes = {}) =>
  stage.server.answer(Protocol.S_2_C_BATTLE_RES, {
    battle_type: SINGLE,
    report_id: ID,
    server_id_len: 0,
    server_id: '7',
    ...changes,
  });

/**
 * Differs from the good file in its first byte alone, so that byte must be what gets it refused.
 */
const old = Uint8Array.of(90, ...sampleFile().slice(1));
// Each row holds the file served, the changed fields of the message, the keys of the expected
// toasts and whether the battle is shown. The two rows with unusual ids are served a good file, so
// there it is the id that keeps the battle closed, and without a toast.
test.each<[string, Uint8Array | null, object, string[], boolean]>([
  ['is there', sampleFile(), {}, [], true],
  ['is missing', null, {}, ['battle.download.error'], false],
  ['is cut short', sampleFile().slice(0, 80), {}, ['battle.download.error'], false],
  ['is too old', old, {}, ['bug.other4'], false],
  ['was never written', sampleFile(), { report_id: '0000000000000' }, [], false],
  ['is that of teams, and missing', null, { battle_type: GROUP }, ['battle.download.error'], false],
  ['has an id that is no id', sampleFile(), { report_id: '24../../x' }, [], false],
])('after a fight whose report %s', async (_, sent, changes, warnings, isShown) => {
  vi.spyOn(console, 'error').mockReturnValue();
  file = sent;
  fought(changes);
  await arrive();
  expect([stage.toasts, isOpen(BATTLE_VIEW)]).toEqual([
    warnings.map((key) => getText(key)),
    isShown,
  ]);
  // Holds for every row: a failed download must not leave the loading view over the game.
  expect(isOpen(LOADING_REPORT_VIEW)).toBe(false);
});

test('a fight that is not to be shown can be seen later', async () => {
  role.battle.skipReport = true;
  fought();
  await arrive();
  expect(isOpen(BATTLE_VIEW)).toBe(false);
  // The test leaves `skipReport` as it is: asking for the last battle must show it all the same.
  role.battle.playLastBattle();
  await arrive();
  expect(isOpen(BATTLE_VIEW)).toBe(true);
});

test('what a fight has brought is told neither while its report nor while its pictures are on their way', async () => {
  // With preloading replaced by nothing, the loading view stays until the test hides it. The clock
  // runs once before the report arrives and once after, to cover both waits.
  const pictures = vi.spyOn(ResManager.instance, 'preLoadAsset').mockReturnValue();
  const tell = vi.fn();
  fought();
  role.battle.tellAfter(tell);
  clock.run(4);
  await arrive();
  clock.run(4);
  expect(tell).not.toHaveBeenCalled();
  UIManager.instance.hide(LOADING_REPORT_VIEW);
  clock.tick();
  expect(tell).toHaveBeenCalledTimes(1);
  pictures.mockRestore();
});

test('the report of a later fight takes the place of the fight that is shown', async () => {
  fought();
  await arrive();
  // Both fights carry the same report id, so the new name appears only if the file is fetched
  // again and the open view is filled anew.
  file = sampleFile({ atker: { ...sampleBattle.atker, name: '孙权' } });
  fought();
  await arrive();
  const name = UIManager.instance.getView(BATTLE_VIEW)!.node.find('title/left_name')!;
  expect(name.getComponent(Label)!.text).toBe('孙权(Lv.60)');
});

test('why no fight has begun, and what one has brought', () => {
  const emit = vi.spyOn(EventCenter.instance, 'emit').mockReturnValue();
  const parseReward = vi.spyOn(role.campaign, 'parseReward').mockReturnValue();
  for (const failed_res of [1, 2]) {
    stage.server.answer(Protocol.S_2_C_BATTLE_FAILED, { failed_res });
  }
  // One toast and one event are expected for both codes together, not for each.
  expect(stage.toasts).toEqual([getText('battle.failed.text1')]);
  expect(emit.mock.calls).toEqual([[EventEnum.CORP_BATTLE_START]]);
  for (const win_type of [BattleResultEnum.FAIL, BattleResultEnum.WIN]) {
    stage.server.answer(Protocol.S_2_C_BATTLE_DROPED_INFO, { win_type });
  }
  expect(parseReward).toHaveBeenCalledTimes(1);
  emit.mockRestore();
});

test('a battle lies where it is fought, in the season that the city shows', () => {
  const { campaign } = role;
  // The path depends on the season and the current campaign as well as on the kind, so both are
  // set before each question. The last case below shows that a sea raid lies on the river even
  // while the campaign is 3, which gives a pass in PVE.
  const landOf = (kind: ReportFieldTypeEnum, chapter: number, season: SeasonEnum) => {
    GameData.instance.season = season;
    campaign.curCampaignId = chapter;
    return BattleUtil.getSingleBattleBgPath({ kind });
  };
  const { PVE, PVP_SEA_ROB } = ReportFieldTypeEnum;
  const [SISHUI_PASS, ITS_HARD_TWIN] = [3, 203];
  const { SUMMER, WINTER } = SeasonEnum;
  expect([
    landOf(PVE, 1, SUMMER),
    landOf(PVE, SISHUI_PASS, SUMMER),
    landOf(PVE, ITS_HARD_TWIN, WINTER),
    landOf(PVP_SEA_ROB, SISHUI_PASS, WINTER),
  ]).toEqual(
    ['summer', 'pass_summer', 'pass_winter', 'river_winter'].map((l) => `images/battle_bg/${l}`),
  );

  const folder = new DiskFolder();
  // A numeric enum also lists its names among its values; only the numbers are kinds.
  const kinds = Object.values(ReportFieldTypeEnum).filter((kind) => typeof kind === 'number');
  const all = [SUMMER, WINTER].flatMap((season) => [
    ...kinds.map((kind) => landOf(kind, 0, season)),
    ...StaticData.instance.campaign.campaigns.map(({ ident }) => landOf(PVE, ident, season)),
  ]);
  // Keeps the paths without a picture, so a failure names them.
  expect(all.filter((path) => !folder.find(path, '.webp'))).toEqual([]);
  campaign.clear();
});

// The result

const openResult = (changes = {}) =>
  openView(BATTLE_RESULT_VIEW, new BattleReport(sampleFile(changes)));
const { WIN, FAIL, EVEN } = BattleResultEnum;

// The result is told from the attacker's view, and 刘备 attacks 曹操. For 曹操 a FAIL is therefore a
// victory, with text1 and one reward. 孙权 took no part and sees the attacker's side as his own.
test.each([
  ['刘备', WIN, 'battle.result.text1', 1],
  ['刘备', FAIL, 'battle.result.text2', 0],
  ['曹操', FAIL, 'battle.result.text1', 1],
  ['曹操', WIN, 'battle.result.text2', 0],
  ['孙权', WIN, 'battle.result.text1', 1],
  ['刘备', EVEN, 'battle.result.text3', 0],
])('%s sees the result %d as "%s"', async (player, result, text, rewards) => {
  role.accName = player;
  const { node } = await openResult({ result });
  clock.run(3);
  expect(node.find('outcome')!.getComponent(Label)!.text).toBe(getText(text));
  expect(node.find('result_info/rewards')!.children).toHaveLength(rewards);
  expect(node.find('result_info/own/name')!.getComponent(Label)!.text).toBe(
    player === '曹操' ? '曹操' : '刘备',
  );
});

test('a report is shared under the names of both lords', async () => {
  const { node } = await openResult();
  const list = node.find('result_info/buttons/share_list')!;
  tap(list.find('share_2')!);
  expect(stage.server.requests.at(-1)).toEqual([
    Protocol.C_2_S_CHAT_MSG,
    expect.objectContaining({ msg_type: 2, content: expect.stringMatching(/,刘备,曹操$/) }),
  ]);
  expect(list.active).toBe(false);
});

test('a report of another server is shared with the address where it lies', async () => {
  // Catches the report as it is handed on for display, since only one fetched through `showBattle`
  // knows the server it came from.
  const play = vi.spyOn(role.battle, 'realShowBattle').mockReturnValue();
  role.battle.showBattle(ID, 'far:9');
  await arrive();
  const report = play.mock.calls[0][1]!;
  play.mockRestore();
  const { node } = await openView(BATTLE_RESULT_VIEW, report);
  tap(node.find('result_info/buttons/share_list/share_2')!);
  expect(stage.server.requests.at(-1)?.[1]).toMatchObject({
    content: `http://far:9/BattleReport/${report.reportId},刘备,曹操`,
  });
});

// With five generals, totals of 150 and 270 are 30 and 54 levels each. Training generals is
// offered first at 0, last at 150 and no longer at 270.
test.each([
  [0, 0, []],
  [1, 0, ['招募武将', '排兵布阵', '装备强化']],
  [60, 0, ['武将培养', '科技研究', '士兵进阶', '宴请武将']],
  [60, 150, ['科技研究', '士兵进阶', '宴请武将', '武将培养']],
  [60, 270, ['科技研究', '士兵进阶', '宴请武将', '军印升级']],
])(
  'at level %d, with generals of %d levels, it offers the ways to power that are most neglected: %j',
  async (level, general_level_total, ways) => {
    vi.spyOn(role, 'level', 'get').mockReturnValue(level);
    const { node } = await openResult();
    const answer = (equip_level_total: number) =>
      stage.server.answer(Protocol.S_2_C_RANK_POWER_PROGRESS, {
        ...new Protocol_S2C_RankPowerProgress(),
        general_num_total: 5,
        general_level_total,
        equip_level_total,
      });
    answer(9999);
    // Only the first answer counts.
    answer(0);
    const layout = node.find('ways/items')!;
    // A hidden layout counts as offering nothing, whatever its children say.
    const shown = layout.children.filter(({ active }) => layout.active && active);
    expect(shown.map((way) => way.getComponentInChildren(Label)!.text)).toEqual(ways);
  },
);

test('a fight is neither shown nor told on the server to which the player has gone meanwhile', async () => {
  // A battle view still open from an earlier test would make the check at the end fail.
  UIManager.instance.hideAll();
  const tell = vi.fn();
  fought();
  role.battle.tellAfter(tell);
  // Comes while the report is still on its way, so both the battle and the waiting callback must
  // be dropped.
  role.resetVars();
  clock.run(4);
  await arrive();
  clock.run(4);
  expect([isOpen(BATTLE_VIEW), tell.mock.calls]).toEqual([false, []]);
});
