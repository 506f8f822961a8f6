/*
 * Drives the fight screen of the raid as a player would: the tests tap and drag on its nodes, let
 * the test server answer and move the clock on, then look at what is shown and which requests went
 * out. One stage serves all of them, while each starts with a new `CrossBattle`, so members, marks
 * and progress can be altered at will. Every test calls `openFight`, and those about the places of
 * the generals call `openFormation` on its result.
 */
import { sampleFile } from '@test/battleReports';
import { enterRaid, GENERALS, TEAM } from '@test/raidTeam';
import { middleOf, tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { EventCenter } from '@/cache/EventCenter';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CrossPlayerStatus } from '@/core/enum/CrossBattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, Label, type Node, type Point, screen } from '@/engine';
import { GeneralListUI } from '@/modules/general/com/GeneralListUI';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import BattleReport from '@/utils/BattleReport';
import { ArmyItem } from './ArmyItem';
import { FormationItem } from './FormationItem';
import { TeamFormation } from './TeamFormation';

const CONFIRM = 'spBg/bottomBar/layout/confirm';

const { role, server, toasts } = await openTestStage();

beforeEach(() => {
  Object.assign(role, { crossBattle: new CrossBattle() });
});

async function openFight(team?: { leader?: number; mark?: number }): Promise<Node> {
  enterRaid(role, server, team);
  const { node } = await openView(ViewModule.CROSSBATTLE_FIGHT_VIEW);
  // Drops what was sent while the view opened, so that a test finds only the requests of its own
  // steps.
  server.requests.length = 0;
  return node;
}
/**
 * Gives undefined for a missing node or label, so a wrong path fails in the comparison and does
 * not throw.
 */
const textAt = (node: Node | null, path: string) => node?.find(path)?.getComponent(Label)?.text;

function openFormation(fight: Node): Node {
  tap(fight.find('fight_ui_item/formation')!);
  return fight.find('team_formation_item')!;
}

/** The own places of the formation from 1 on, then those of the enemy. */
const slotsOf = (formation: Node) =>
  ['left', 'right'].flatMap((side) =>
    formation.find(`bg/${side}_formation_parent`)!.getComponentsInChildren(FormationItem),
  );
/**
 * An empty place gives an empty string, told by its hidden icon and not by its label. The
 * positions in the result therefore stay those of the slots.
 */
const generalsIn = (slots: readonly FormationItem[]) =>
  slots.map(({ node }) => (node.find('icon')?.active ? textAt(node, 'name') : ''));

test('one formation is open at a time, and its leader tells the others', async () => {
  const fight = await openFight();
  const panels = () => fight.getComponentsInChildren(TeamFormation).length;
  const formation = openFormation(fight);
  // The event comes while the panel is open already. It must add neither a second panel nor a
  // second request; after the panel has been closed, the next opening sends request number two.
  EventCenter.instance.emit(EventEnum.CROSSBATTLE_OPEN_FORMATION);
  expect([panels(), server.sent(Protocol.C_2_S_CROSSBATTLE_OPENFORMATION_REQ)]).toEqual([1, [{}]]);
  tap(formation.find('bg/close')!);
  expect(panels()).toBe(0);
  openFormation(fight);
  expect([panels(), server.sent(Protocol.C_2_S_CROSSBATTLE_OPENFORMATION_REQ).length]).toEqual([
    1, 2,
  ]);
});

test('who has inspired the team cannot do it again; the list of generals says nothing of that', async () => {
  const formation = openFormation(await openFight());
  const { index } = CrossBattle.instance.selfMember()!;
  const canInspire = () => formation.find('bg/inspire')!.getComponent(Button)!.interactable;
  // The answer names the player in `indexs`, and the button has to stay enabled all the same. Only
  // the notice with `playerIndexs` turns it off.
  const list = { err_code: 0, mark: 1, formationID: 0, indexs: [index] };
  server.answer(Protocol.S_2_C_CROSSBATTLE_OPENFORMATION_ACK, list);
  const seen = [canInspire()];
  server.answer(Protocol.S_2_C_CROSSBATTLE_INSPIRE_NTF, { mark: 1, playerIndexs: [index] });
  expect([...seen, canInspire()]).toEqual([true, false]);
});

test('nobody pays for spirit once everything is beaten', async () => {
  const fight = await openFight({ mark: 9 });
  // 2 ** 10 - 1 is 1023, the bits of all ten objects. Mark 9 tests bit 512, which is set, so both
  // buttons are off; with 511 the last object would still be open.
  CrossBattle.instance.team!.progress = 2 ** 10 - 1;
  const formation = openFormation(fight);
  const buttons = ['fight', 'inspire'].map((name) => formation.find(`bg/${name}`)!);
  expect(buttons.map((node) => node.getComponent(Button)!.interactable)).toEqual([false, false]);
});

test('each camp lies where the tables say, and the marked one is what the team attacks', async () => {
  const map = CrossBattle.instance.getRaidMap(1)!;
  const first = map.Object[1]!;
  const place = { x: first.x, y: first.y };
  // The row of the static table itself is changed, because the camps are found by identity with
  // `object === first`. It has to be changed before the view places its camps, and gets its values
  // back right after, since later tests read the same table.
  Object.assign(first, { x: 0, y: 0 });
  const fight = await openFight({ mark: 9 });
  Object.assign(first, place);
  const content = fight.find('fight_layer_item/scroll/view/content')!;
  const camps = content.getComponentsInChildren(ArmyItem);
  const corner = camps.find(({ object }) => object === first)!.node.box;
  // The content has its origin in the middle and y grows upwards, so a camp at 0, 0 of the table
  // has its upper left corner at minus half the width and plus half the height.
  expect([corner.x, corner.y + corner.height]).toEqual([-content.width / 2, content.height / 2]);
  // Marks count from 0 and the objects of the table from 1: mark 9 is object 10.
  expect(textAt(content, 'siege/plaque/name')).toBe(map.Object[10]!.name);
  // The first nine slots are the own ones, so the enemy begins at offset 9. Empty places drop out
  // as empty strings, and the rest must be as many as the army of the table has.
  const enemies = generalsIn(slotsOf(openFormation(fight)).slice(9)).filter(Boolean);
  expect(enemies).toHaveLength(map.Troop[map.Object[10]!.troops]!.Army.length);
});

/**
 * A hold of 100 ms beyond the limit, turned from milliseconds into the seconds of the clock.
 */
const IN_TIME = (CommonConfig.DRAG_LIMIT + 100) / 1000;

/** Rests a finger on a node for some seconds, and lifts it somewhere. */
function carry(from: Node, seconds: number, to: Point): void {
  screen.input.touchStart(0, middleOf(from));
  // The time passes before the first move, so the finger still rests on the node while the hold is
  // counted. A hold of 0.25 seconds has to remain without a request.
  clock.run(seconds, 1 / 50);
  screen.input.touchMove(0, to);
  screen.input.touchEnd(0, to);
}

test('a general whose lord leaves is gone from under the finger', async () => {
  const fight = await openFight();
  const slots = slotsOf(openFormation(fight));
  await settle();
  const head = fight.find('fight_ui_item/generals')!.children[1]!.find('icon')!;
  screen.input.touchStart(0, middleOf(head));
  clock.run(IN_TIME, 1 / 50);
  const dragged = () => UIManager.instance.pop.find('dragged_general');
  expect(dragged()).not.toBeNull();
  const playerStatus = [{ index: 2, status: CrossPlayerStatus.LEAVE, value: 0 }];
  const notice = { teamId: TEAM, playerStatus };
  server.answer(Protocol.S_2_C_CROSSBATTLE_MEMBERSTATUSCHANGE_NTF, notice);
  clock.tick();
  expect(dragged()).toBeNull();
  // The finger is lifted over a valid place on purpose: if the drag were still alive, this would
  // send a request to move the general.
  screen.input.touchEnd(0, middleOf(slots[4]!.node));
  expect(server.sent(Protocol.C_2_S_CROSSBATTLE_MOVEGENERAL_REQ)).toEqual([]);
});

// Slots count from 1 through both sides: 1 to 9 are the own places, 10 to 18 those of the enemy.
// Slot 14 is thus the fifth of the enemy, and a drop there is expected to send the same position 5
// as a drop on the own slot 5. A row without `leader` leaves the choice to `enterRaid`.
test.each([
  { what: 'a place', seconds: IN_TIME, slot: 5, sent: [{ playerIndex: 3, formationPos: 5 }] },
  {
    what: 'one of the enemy',
    seconds: IN_TIME,
    slot: 14,
    sent: [{ playerIndex: 3, formationPos: 5 }],
  },
  { what: 'nowhere', seconds: IN_TIME, slot: null, sent: [] },
  { what: 'a place too early', seconds: 0.25, slot: 5, sent: [] },
  { what: 'a place by a member', seconds: IN_TIME, slot: 5, leader: 1, sent: [] },
])('a general is dropped on $what', async ({ seconds, slot, leader, sent }) => {
  const fight = await openFight({ leader });
  const formation = openFormation(fight);
  await settle();
  const heads = fight.find('fight_ui_item/generals')!.children;
  const head = heads.find((node) => textAt(node, 'name') === '周仓')!;
  // The point near the corner of the screen belongs to no place, so a drop there sends nothing.
  const target = slot === null ? { x: 4, y: 4 } : middleOf(slotsOf(formation)[slot - 1]!.node);
  carry(head.find('icon')!, seconds, target);
  expect(server.sent(Protocol.C_2_S_CROSSBATTLE_MOVEGENERAL_REQ)).toEqual(sent);
  expect(UIManager.instance.pop.find('dragged_general')).toBeNull();
});

test('who stands in the formation can change his place; over himself he stays', async () => {
  const fight = await openFight();
  const slots = slotsOf(openFormation(fight));
  await settle();
  const from = slots[1]!.node.find('icon')!;
  // The first carry ends where it began. The single request expected below shows that it sent
  // nothing, and the missing detail view that it was not taken for a tap either.
  carry(from, IN_TIME, middleOf(from));
  carry(from, IN_TIME, middleOf(slots[8]!.node));
  const sent = [{ playerIndex: 2, formationPos: 9 }];
  expect(server.sent(Protocol.C_2_S_CROSSBATTLE_MOVEGENERAL_REQ)).toEqual(sent);
  expect(UIManager.instance.getView(ViewModule.CROSSBATTLE_GENERAL_DETAIL_VIEW)).toBeNull();
});

/**
 * One flaw for each row of the table below: `missing` shortens the team, `offline` goes to the
 * player, and the other two to his general.
 */
interface Change {
  missing?: boolean;
  offline?: number;
  generalId?: number;
  formationPos?: number;
}

test.each([
  ['须有五人各派一名武将，方可开战', { missing: true }],
  ['有队友离线，不能开战', { offline: 1 }],
  ['须有五人各派一名武将，方可开战', { generalId: 0 }],
  ['还有武将未上阵', { formationPos: 0 }],
  ['', {}],
])('before the attack: "%s"', async (fault, change) => {
  // What is left in `general` holds just the fields that the row names, so assigning it keeps the
  // other values of the second member's general.
  const { missing, offline = 0, ...general }: Change = change;
  const fight = await openFight();
  const { members } = CrossBattle.instance;
  Object.assign(members[1]!, { offline });
  Object.assign(members[1]!.general, general);
  // Cutting the length removes the last member in place. The second one stays, so it is the size
  // of the team alone that stops this attack.
  members.length = missing ? 4 : 5;
  tap(openFormation(fight).find('bg/fight')!);
  expect(toasts).toEqual(fault ? [fault] : []);
  expect(server.sent(Protocol.C_2_S_CROSSBATTLE_STARTFIGHT_REQ)).toHaveLength(fault ? 0 : 1);
});

test('what the enemy says is read for five seconds from the latest tap on', async () => {
  const formation = openFormation(await openFight());
  const [button, bubble] = ['enemy', 'enemy_tip_bg'].map((name) =>
    formation.find(`bg/enemy_tip/${name}`),
  );
  const seen = [];
  // The taps come at 0, 3 and 4 seconds, and the last round only looks. At 8 seconds the bubble is
  // 4 seconds old and still there, though the first showing would have ended at 5; at 10 seconds
  // it is gone.
  for (const seconds of [3, 1, 4, 2]) {
    if (seconds !== 2) {
      tap(button!);
    }
    seen.push(bubble!.active);
    clock.run(seconds);
  }
  // Shown, hidden, shown again: the first showing would have ended meanwhile.
  expect([...seen, bubble!.active]).toEqual([true, false, true, true, false]);
  tap(button!);
  tap(formation.find('bg/drop_tip/drop')!);
  const drops = formation.find('bg/drop_tip/drop_tip_bg')!;
  expect([bubble!.active, drops.active]).toEqual([false, true]);
});

test('a victory is seen on the map once the battle is over', async () => {
  const fight = await openFight({ mark: 1 });
  openFormation(fight);
  const { battle } = role;
  // The battle itself is not played here. It is enough that it is asked for, while the plaque
  // stays at the old object.
  const playing = vi.spyOn(battle, 'showBattle').mockImplementation(() => {});
  const result = { isWin: 1, mark: 1, nextMark: 4, reportId: '1', address: '', rewardItems: [] };
  server.answer(Protocol.S_2_C_CROSSBATTLE_BATTLERESULT_NTF, result);
  expect(playing).toHaveBeenCalledOnce();
  const plaque = () => textAt(fight, 'fight_layer_item/scroll/view/content/siege/plaque/name');
  const { getRaidMap } = CrossBattle.instance;
  // The method was taken off its instance, so it needs `this` back. Numbers in the table are one
  // above the marks: mark 1 is object 2, and the next mark 4 is object 5.
  const nameOf = (ident: number) => getRaidMap.call(CrossBattle.instance)!.Object[ident]!.name;
  expect(plaque()).toBe(nameOf(2));
  const detail = await openView(
    ViewModule.CROSSBATTLE_GENERAL_DETAIL_VIEW,
    CrossBattle.instance.members[1]!.general,
  );
  // Closing a window that lay over the fight is what lets the result through: the formation is
  // gone at once, and within 1.5 seconds the plaque stands at the next object.
  detail.onClose();
  expect(fight.getComponentsInChildren(TeamFormation)).toHaveLength(0);
  clock.run(1.5);
  expect(plaque()).toBe(nameOf(5));
});

test('whoever leaves is gone from all places, and a new leader gets the rights of the old one', async () => {
  const fight = await openFight({ leader: 1 });
  const slots = slotsOf(openFormation(fight));
  // Rows of absent members are hidden, not removed, so only the active ones count.
  const rows = () => fight.find('fight_ui_item/members')!.children.filter(({ active }) => active);
  const kicks = () => rows().filter((row) => row.find('kick')?.active).length;
  expect([rows().length, kicks(), generalsIn(slots)[1]]).toEqual([5, 0, '马岱']);
  const playerStatus = [
    { index: 1, status: CrossPlayerStatus.BE_LEADER, value: 0 },
    { index: 2, status: CrossPlayerStatus.LEAVE, value: 0 },
    { index: 3, status: CrossPlayerStatus.RECONNECT, value: 1 },
  ];
  const notice = { teamId: TEAM, playerStatus };
  server.answer(Protocol.S_2_C_CROSSBATTLE_MEMBERSTATUSCHANGE_NTF, notice);
  // Four rows remain and three of them can be kicked, as the new leader has no such button for
  // himself.
  expect([rows().length, kicks(), generalsIn(slots)[1]]).toEqual([4, 3, '']);
  tap(rows()[1]!.find('kick')!);
  await settle();
  // The tap on the row only asks. The request goes out once the question is confirmed.
  tap(question()!.node.find(CONFIRM)!);
  expect(server.sent(Protocol.C_2_S_CROSSBATTLE_KICKMEMBER_REQ)).toMatchObject([{ accid: 102 }]);
});

test('who is out of the team does not stay in the fight', async () => {
  const fight = await openFight();
  const showing = vi.spyOn(UIManager.instance, 'show').mockImplementation(() => {});
  // Takes the recorded calls out of the spy, so each look gives just the views shown since the
  // last one.
  const opened = () => showing.mock.calls.splice(0).map(([view]) => view);
  const { WORLD_MAP_VIEW, CROSSBATTLE_CREATE_TEAM_VIEW } = ViewModule;
  // The lobby would lead a member back at once.
  tap(fight.find('fight_ui_item/head/close_btn')!);
  expect(opened()).toEqual([WORLD_MAP_VIEW]);
  // Now the player has no team, so the lobby follows the map. At the first leaving he still had
  // one, and the map came alone.
  server.answer(Protocol.S_2_C_CROSSBATTLE_LEAVETEAM_NTF, { teamId: TEAM });
  expect(opened()).toEqual([WORLD_MAP_VIEW, CROSSBATTLE_CREATE_TEAM_VIEW]);
  showing.mockRestore();
  UIManager.instance.hideAll();
  // The fight was left twice and then closed with all other views, yet the server is told exactly
  // once.
  expect(server.sent(Protocol.C_2_S_CROSSBATTLE_LEAVEBATTLE_REQ)).toEqual([{}]);
});

test('a battle is seen to its end, though the team has parted meanwhile', async () => {
  await openFight();
  const { BATTLE_RESULT_VIEW, WORLD_MAP_VIEW } = ViewModule;
  const result = await openView(BATTLE_RESULT_VIEW, new BattleReport(sampleFile()));
  // The spy comes after the result view has opened, because from here on showing a view does
  // nothing. The dismissal has to wait until that view is disposed of.
  const showing = vi.spyOn(UIManager.instance, 'show').mockImplementation(() => {});
  server.answer(Protocol.S_2_C_CROSSBATTLE_DISMISS_NTF, { teamId: TEAM });
  expect(showing).not.toHaveBeenCalled();
  result.disposeSelf();
  expect(showing.mock.calls[0]?.[0]).toBe(WORLD_MAP_VIEW);
  showing.mockRestore();
});

test('a general explains himself under a finger', async () => {
  await openFight();
  const { general } = CrossBattle.instance.members[1]!;
  const values = { leader: 123.9, curSlodierNums: 350, maxSoldierNums: 1000 };
  Object.assign(general, values);
  const { node: detail } = await openView(ViewModule.CROSSBATTLE_GENERAL_DETAIL_VIEW, general);
  // Values are cut, not rounded: 123.9 is shown as 123. Larger numbers get a comma between the
  // thousands.
  expect([0, 3].map((row) => textAt(detail, `info_${row}/value`))).toEqual(['123', '350/1,000']);
  // Row 3 has no explanation and row 7 has one, visible just while the finger is down.
  const seen = [3, 7].map((row) => {
    screen.input.touchStart(0, middleOf(detail.find(`info_${row}`)!));
    const isExplained = detail.find('tips')!.active;
    screen.input.touchEnd(0, middleOf(detail.find(`info_${row}`)!));
    return isExplained;
  });
  expect([...seen, detail.find('tips')!.active]).toEqual([false, true, false]);
  UIManager.instance.hide(ViewModule.CROSSBATTLE_GENERAL_DETAIL_VIEW);
});

test('a member chooses whom he leads, from the list or in the window of his generals', async () => {
  const generals = GENERALS.slice(0, 2).map((id) => Object.assign(new GeneralInfo(), { id }));
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
  const fight = await openFight();
  tap(fight.find('fight_ui_item/choose')!);
  await settle();
  const choice = UIManager.instance.getView(ViewModule.CROSSBATTLE_SELECT_GENERAL_VIEW)!.node;
  // The present general is selected already.
  tap(choice.find('board/confirm')!);
  tap(choice.find('board/right/list/view/content/16')!);
  expect(textAt(choice, 'board/left/name_bg/value')).toBe('马岱');
  clock.run(6);
  tap(choice.find('board/confirm')!);

  tap(choice.find('board/left/general')!);
  await settle();
  clock.run(0.5);
  const window = UIManager.instance.getView(
    ViewModule.COMMON_VIEW,
    MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL,
  )!;
  const [list] = window.node.getComponentsInChildren(GeneralListUI);
  tap(list!.node.find('svList/view/content/14')!);
  tap(list!.node.find('btnSure')!);
  await settle();
  tap(question()!.node.find(CONFIRM)!);
  // One request for each way to choose: the present general 14 confirmed as he is, 16 tapped in
  // the list, and 14 again from the window of generals, after a question.
  const sent = [14, 16, 14].map((generalId) => ({ generalId }));
  expect(server.sent(Protocol.C_2_S_CROSSBATTLE_SELECTGENERAL_REQ)).toEqual(sent);
  server.answer(Protocol.S_2_C_CROSSBATTLE_SELECTGENERAL_ACK, { err_code: 0 });
  expect(UIManager.instance.getView(ViewModule.CROSSBATTLE_SELECT_GENERAL_VIEW)).toBeNull();
});
