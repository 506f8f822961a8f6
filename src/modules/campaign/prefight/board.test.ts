/*
 * Drives the formation board with simulated fingers and server answers, then checks the requests
 * sent, the toasts and what the board shows. The stage is opened once and shared, while the setup
 * before each test sends the same generals and formations, opens the view anew and empties the
 * records. Moves are judged by their requests, and changes of the troops by the answers the test
 * feeds in.
 */
import { drag, middleOf, tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { FORMATE_RES } from '@/core/enum/FormationEnum';
import { InteractionStateEnum } from '@/core/enum/GameEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, type Node, type Point, ScrollView } from '@/engine';
import { FormationArmy } from '@/modules/pre_fight/FormationArmy';
import { FormationCell } from '@/modules/pre_fight/FormationCell';
import { Protocol } from '@/network/protocol/Protocol';
import { Formations } from '@/network/protocol/ProtocolFormation';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { StaticData } from '@/static_data/StaticData';

/** Ids of the three generals, for whose places the first formation is open. */
const GUAN_PING = 14;
const ZHOU_CANG = 5;
const JIANG_WEI = 509;

/**
 * The arrays of requests and toasts live as long as the stage, which is why they are emptied
 * before every test.
 */
const { role, server, toasts } = await openTestStage();
let board: Node;

beforeEach(async () => {
  const generals = [GUAN_PING, ZHOU_CANG, JIANG_WEI].map((id) =>
    Object.assign(new GeneralInfo(), {
      id,
      battle_soldier_id: 1,
      max_soldiers: 9,
      current_soldiers: 9,
    }),
  );
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
  // Two of the three generals stand on the board, and Zhou Cang is left in the list to be carried
  // up.
  const first = [
    { index: 4, general_id: JIANG_WEI },
    { index: 5, general_id: GUAN_PING },
  ];
  // The index gives the ids 1 and 2; the second formation has nobody in it, so switching to it
  // must clear the board.
  const formations = [first, []].map((formationInfos, index) =>
    Object.assign(new Formations(), { formation_id: index + 1, lvl: 1, formationInfos }),
  );
  server.answer(Protocol.S_2_C_ALL_FORMATION_INFOS, { default_id: 1, formations });
  const map = (await StaticData.instance.readInstanceMap('instance/chapter_1'))!;
  const npc = map.getObjectById(82)!;
  const place = StaticData.instance.campaign.getById(1)!;
  const { PRE_FIGHT_FORMATION_VIEW } = ViewModule;
  const troop = map.getTroopById(npc.troops)!;
  board = (await openView(PRE_FIGHT_FORMATION_VIEW, place, npc, troop, null)).node;
  await settle();
  // Lets the opening of the view pass before a test touches anything.
  clock.run(1.5, 0.1);
  // Emptied after the opening, so that whatever it sent or announced is not counted as the work of
  // a test.
  server.requests.length = 0;
  toasts.length = 0;
});
// Lets half a second pass, so that movements begun by one test do not run on into the next.
afterEach(() => {
  clock.run(0.5);
});

const cellOf = (seat: number) =>
  board.getComponentsInChildren(FormationCell).find(({ locationId }) => locationId === seat)!.node;
/**
 * Gives null when nobody stands on the place, and several tests rely on that.
 */
const armyAt = (seat: number) => board.find(`board/left_army_${seat}`);
const headOf = (general: number) => board.find(`general_list_ui/svList/view/content/${general}`)!;
const list = () => board.find('general_list_ui')!;
/** Carries somebody from a node to a place, by way of the middle of the board. */
const carry = (from: Node, to: Point) => drag(middleOf(from), { x: 640, y: 400 }, to)();

/**
 * The request expected when a general is put on a place; without a second argument it is Guan
 * Ping.
 */
const up = (formation_pos: number, genaral_battle_id = GUAN_PING) => [
  Protocol.C_2_S_FORMATION_GENARAL_BATTLE,
  { formation_id: 1, genaral_battle_id, formation_pos },
];
const DOWN = [
  Protocol.C_2_S_FORMATION_REMOVEGENARAL,
  { formation_id: 1, genaral_battle_id: GUAN_PING, replace_genaral_id: 0 },
];
/**
 * A point off the board, where letting go takes a placed general down.
 */
const BESIDE = { x: 640, y: 560 };

// Places 2, 4 and 5 are open in the first formation and 7 is closed. Dropping on a closed place
// counts as dropping beside the board. Place 4 is already taken by Jiang Wei, yet one request for
// the newcomer is enough.
test.each<[who: string, from: () => Node, to: () => Point, requests: unknown[][]]>([
  ['a placed general to an open place', () => armyAt(5)!, () => middleOf(cellOf(2)), [up(2)]],
  ['a placed general to a closed one', () => armyAt(5)!, () => middleOf(cellOf(7)), [DOWN]],
  ['a placed general off the board', () => armyAt(5)!, () => BESIDE, [DOWN]],
  [
    'a general of the list to an open place',
    () => headOf(ZHOU_CANG),
    () => middleOf(cellOf(4)),
    [up(4, ZHOU_CANG)],
  ],
  ['a general of the list beside the board', () => headOf(ZHOU_CANG), () => BESIDE, []],
])('carrying %s', (_, from, to, requests) => {
  carry(from(), to());
  // The picture that follows the finger must be gone after the release, even when nothing was
  // sent.
  expect([server.requests, board.find('moveSp')!.active]).toEqual([requests, false]);
});

test('the player reads why the last general stays on the board', () => {
  const answer = (change_res: FORMATE_RES, genaral_id: number, effect_formation_pos: number) =>
    server.answer(Protocol.S_2_C_FORMATION_GENARAL_CHANGE_RES, {
      change_res,
      formation_id: 1,
      genaral_id,
      formation_pos: -1,
      effect_genaral_id: 0,
      effect_formation_pos,
    });
  // Takes Jiang Wei away first, which leaves Guan Ping as the last one on the board.
  answer(FORMATE_RES.DOWN_SUCC, JIANG_WEI, 4);
  carry(armyAt(5)!, BESIDE);
  // The refusal comes from the server: the drag is let go first, and this answer brings the toast
  // while the army stays on place 5.
  answer(FORMATE_RES.DOWN_FAIL, GUAN_PING, 5);
  expect([armyAt(5) !== null, toasts]).toEqual([true, ['出战阵型中至少要有一名武将']]);
});

test.each([
  [40, 20, true],
  [60, 0, false],
])(
  'the list of generals makes room for whoever is carried %i right and %i up: %s',
  (x, y, closes) => {
    // Measured before the drag, because the heads move along with the list.
    const start = middleOf(headOf(ZHOU_CANG));
    const open = list().x;
    const letGo = drag(start, { x: start.x + x, y: start.y + y });
    clock.run(0.5);
    // Looked at while the finger is still down, since the list makes room during the carrying and
    // not after it.
    expect(list().x < open).toBe(closes);
    letGo();
  },
);

test.each([
  [-60, 10, false],
  [40, 20, true],
])(
  'on a long list of generals a finger that goes %i right and %i up takes one with it: %s',
  (x, y, takes) => {
    // Pretends that the list has 9 units to scroll, so that a drag may mean scrolling as well as
    // picking up. At 60 left and 10 up nobody is taken, while 40 right and 20 up lifts the general
    // out.
    const room = vi.spyOn(ScrollView.prototype, 'maxOffset', 'get').mockReturnValue({ x: 9, y: 0 });
    const start = middleOf(headOf(ZHOU_CANG));
    const open = list().x;
    const letGo = drag(start, { x: start.x + x, y: start.y + y });
    clock.run(0.5);
    // Both signs have to agree: the list gives way exactly when the carried picture appears.
    expect([list().x < open, board.find('moveSp')!.active]).toEqual([takes, takes]);
    letGo();
    // The getter is replaced on the prototype, so every scroll view would keep the false value
    // without this.
    room.mockRestore();
  },
);

test('a tap on a head opens the exchange of equipment, one on an army tells of its general', async () => {
  tap(headOf(ZHOU_CANG));
  await settle();
  expect(UIManager.instance.getView(ViewModule.GENERAL_EXCHANGE_VIEW)).not.toBeNull();
  // Closed, with time to disappear, before the board beneath is tapped.
  UIManager.instance.hide(ViewModule.GENERAL_EXCHANGE_VIEW);
  clock.run(0.5);
  tap(armyAt(5)!);
  await settle();
  expect(UIManager.instance.getView(ViewModule.GENERAL_INFO_POP_VIEW)).not.toBeNull();
  // Neither tap may be taken for a drag that moves a general.
  expect(server.requests).toEqual([]);
});

test('generals touched on another screen are not in hand here afterwards', async () => {
  const head = { general_id: ZHOU_CANG, is_list: true };
  // Sent through the shared event centre, just as a head on some other screen would do it. If the
  // board took Zhou Cang for held, the tap on the empty place 2 or the drag from it would act on
  // him.
  EventCenter.instance.emit(EventEnum.GENERAL_HEAD_MOVE_ID, head);
  tap(cellOf(2));
  await settle();
  expect(UIManager.instance.getView(ViewModule.GENERAL_EXCHANGE_VIEW)).toBeNull();
  carry(cellOf(2), middleOf(cellOf(4)));
  expect(server.requests).toEqual([]);
});

test('the board follows what the server says, and shows another formation with its own places', () => {
  const open = () =>
    [1, 2, 3, 4, 5, 6, 7, 8, 9].filter(
      (seat) => cellOf(seat).getComponent(FormationCell)!.state === InteractionStateEnum.ENABLE,
    );
  // The places come from the formation data and include 2, where nobody stands.
  expect(open()).toEqual([2, 4, 5]);
  server.answer(Protocol.S_2_C_FORMATION_GENARAL_CHANGE_RES, {
    change_res: FORMATE_RES.UP_SUCC,
    formation_id: 1,
    genaral_id: ZHOU_CANG,
    formation_pos: 4,
    effect_genaral_id: 0,
    effect_formation_pos: 0,
  });
  // Gives the board time to exchange the armies before they are read.
  clock.run(0.3, 0.1);
  // Place 4 has passed from Jiang Wei to Zhou Cang, while Guan Ping on 5 is untouched.
  const shown = [4, 5].map((seat) => armyAt(seat)!.getComponent(FormationArmy)!.generalId);
  expect(shown).toEqual([ZHOU_CANG, GUAN_PING]);

  tap(board.find('formation_list_ui/list/a211_2')!);
  server.answer(Protocol.S_2_C_SET_DEFAULTFORMATION_RES, { res: 0, formation_id: 2 });
  // The second formation is empty, so both places lose their armies; the one toast belongs to this
  // test, as the setup emptied the list.
  expect([armyAt(4), armyAt(5), toasts.length]).toEqual([null, null, 1]);
  expect(role.formation.defaultID).toBe(2);
});
