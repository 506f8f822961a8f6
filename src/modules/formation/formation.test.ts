/*
 * Plays through the formation screens on a test stage: generals on the drill ground, confidants
 * behind them, and the pairs that bind the two. Before each test the server's answers restore the
 * same generals, formations and confidants. The tests then tap and drag on the screen and compare
 * the recorded requests and toasts. A request changes nothing until the test itself answers it, so
 * several steps in a row often start from the same placement.
 */
import { drag, middleOf, tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { FORMATE_RES } from '@/core/enum/FormationEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { assets, clock, Label, type Node, type Point, Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { GeneralHeadItem } from '../general/com/GeneralHeadItem';
import { GeneralListPanel } from '../general/com/GeneralListPanel';
import { GeneralBeautyAutoSetItem } from './beauty/GeneralBeautyAutoSetItem';
import { GeneralBeautyHeadItem } from './beauty/GeneralBeautyHeadItem';
import { placeAt } from './drillGround';
import { GeneralFormationItem } from './GeneralFormationItem';

const { role, server, toasts } = await openTestStage();
/**
 * The node in which spot, textAt and headOf search. openTab sets it, and tests of other views
 * assign it themselves.
 */
let page: Node;

/** 姜维, 周仓 and 关平; the first two stand on 2 and 4. */
const [JIANG, ZHOU, GUAN] = [509, 105, 14];
/** Beauties: 貂蝉 and 大乔 stand behind 2 and 5. */
const [DIAO, QIAO, ZHEN] = [1, 2, 3];
/** 鱼鳞: 2, 4 and 5 are open at level 5, 6 and 8 are not. */
const [FISH, GEESE] = [1, 2];

beforeEach(() => {
  const generals = [JIANG, ZHOU, GUAN].map((id) =>
    Object.assign(new GeneralInfo(), { id, level: 50, battle_soldier_id: 3, soldier_id_1: 3 }),
  );
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
  const place = (formation_id: number, ids: Record<number, number>) => ({
    formation_id,
    open_loc_info: 0,
    lvl: 5,
    general_nums: 0,
    formationInfos: Object.entries(ids).map(([index, general_id]) => {
      // Object.entries gives the places as strings, while the message needs numbers.
      return { index: Number(index), general_id };
    }),
  });
  // JIANG and ZHOU stand in the first formation and the second is empty; GUAN is free in both.
  const formations = [place(FISH, { 2: JIANG, 4: ZHOU }), place(GEESE, {})];
  server.answer(Protocol.S_2_C_ALL_FORMATION_INFOS, { default_id: FISH, formations });
  const confidants = [DIAO, QIAO, ZHEN].map((ident, i) => ({ ident, level: 9 - i, happyLv: 1 }));
  server.answer(Protocol.S_2_C_CONFIDANT_INFO, { talkNum: 0, npc: [], confidants });
  // Pairs the ids with places 2, 4, 5, 6 and 8 in order, so DIAO gets 2, QIAO gets 5 and the
  // others stay at 0.
  const battle = [DIAO, 0, QIAO, 0, 0].map((id, i) => ({ index: [2, 4, 5, 6, 8][i], id }));
  server.answer(Protocol.S_2_C_LOAD_ALL_BOSOM_FRIEND_BATTLE, {
    battle_info: [{ formation_id: FISH, open_loc_info: 0, lvl: 5, num: 5, battle }],
  });
  // The chosen formation and the chosen general outlive a test, so both are reset by hand.
  role.formation.selectId = 0;
  GeneralListPanel.selGeneralId = 0;
  // Emptied last, to drop whatever the answers above have caused. The arrays are cut in place
  // because the stage keeps writing to the same ones.
  server.requests.length = 0;
  toasts.length = 0;
});

async function openTab(): Promise<void> {
  const type = MOUDLE_TYPE.MOUDLE_GENERAL_FORMATION;
  const window = await openView(ViewModule.COMMON_VIEW, type);
  await settle();
  // Lets some frames pass and then waits for the assets, so that the page is complete before it is
  // searched.
  for (let frame = 0; frame < 20; frame++) {
    clock.tick();
  }
  await assets.whenIdle();
  page = window.node.find(`container/${type}`)!;
  // Requests sent while opening do not belong to what a test expects.
  server.requests.length = 0;
}

/** The middle of a place on the screen. */
const spot = (place: number): Point =>
  page.find('stage/formationInfoNode/listNode')!.toWorld(placeAt(place));
const textAt = (path: string) => page.find(path)?.getComponentInChildren(Label)?.text;
const headOf = (id: number) =>
  page.getComponentsInChildren(GeneralHeadItem).find((head) => head.general_data?.id === id)!.node;
/**
 * Drags sideways first and then up or down: from (10, 20) to (300, 90) the pointer passes (300,
 * 20). Someone carried out of a column thus leaves it before moving vertically.
 */
const carry = (from: Point, to: Point) => drag(from, { x: to.x, y: from.y }, to)();

const PUT_IN = Protocol.C_2_S_FORMATION_GENARAL_BATTLE;
const TAKE_OUT = Protocol.C_2_S_FORMATION_REMOVEGENARAL;
/**
 * The expected request for putting a general on a place of the first formation; take below is its
 * counterpart for removing one.
 */
const put = (genaral_battle_id: number, formation_pos: number) => [
  PUT_IN,
  { formation_id: FISH, genaral_battle_id, formation_pos },
];
const take = (genaral_battle_id: number) => [
  TAKE_OUT,
  { formation_id: FISH, genaral_battle_id, replace_genaral_id: 0 },
];
/**
 * A point beside the ground and the lists, where a drop means taking someone away.
 */
const OUTSIDE: Point = { x: 900, y: 560 };
/** Waits until the last touched place is unlocked without an answer. */
const unlock = () => clock.run(6, 1);

test('generals are carried to their places, from one to another, and off the ground', async () => {
  await openTab();
  carry(middleOf(headOf(GUAN)), spot(5));
  // The request stays unanswered, so JIANG still stands on 2 afterwards and can be dragged from
  // there again.
  carry(spot(2), spot(4));
  unlock();
  carry(spot(2), OUTSIDE);
  unlock();
  // Drops beside the open places: on a locked one, from the list, on the head itself, and up the
  // list.
  carry(spot(2), spot(6));
  carry(middleOf(headOf(GUAN)), OUTSIDE);
  carry(middleOf(headOf(GUAN)), middleOf(headOf(GUAN)));
  // Three requests for six drags: the last three drops ask for nothing.
  expect(server.requests).toEqual([put(GUAN, 5), put(JIANG, 4), take(JIANG)]);
});

test('the button takes out who stands, and puts the others on the chosen place', async () => {
  await openTab();
  // On opening, the button already offers to take out JIANG, who stands on 2.
  expect([textAt('btnFormation'), textAt('stage/formationInfoNode/spBg/upLb')]).toEqual([
    '下 阵',
    '全军攻击提高4%',
  ]);
  // A new member replaces nobody while a place is free.
  tap(spot(2));
  tap(headOf(GUAN));
  expect(textAt('btnFormation')).toBe('上 阵');
  // Place 2 is chosen but taken. With 4 taken as well, GUAN goes to 5, the open place that is
  // left.
  tap(page.find('btnFormation')!);
  unlock();
  tap(spot(4));
  expect(textAt('btnFormation')).toBe('下 阵');
  // The tap on 4 has made ZHOU the chosen general, so he is the one taken out.
  tap(page.find('btnFormation')!);
  expect(server.requests).toEqual([put(GUAN, 5), take(ZHOU)]);
});

test('whoever is tapped on the ground is chosen in the list, which then offers the others anew', async () => {
  await openTab();
  tap(headOf(GUAN));
  tap(spot(4));
  const isChosen = (id: number) => headOf(id).find('spSelected')!.active;
  expect([isChosen(ZHOU), isChosen(GUAN)]).toEqual([true, false]);
  // GUAN had been chosen before the tap on the ground, so this checks that his head can be chosen
  // a second time. He stands nowhere, hence the offer to put him in.
  tap(headOf(GUAN));
  expect(textAt('btnFormation')).toBe('上 阵');
});

test('two taps send a general off; taps on his plate are his, and drawing anew is no tap', async () => {
  await openTab();
  // Lies off the place's diamond: 60 + 2 * 56 is 172, more than the 151 that isOnPlace allows. The
  // tap can therefore reach the general through his plate alone.
  const plate = { x: spot(2).x - 60, y: spot(2).y - 56 };
  tap(plate);
  // Both events make the screen draw again after a single tap; the empty list of requests below
  // shows that this does not count as a second one.
  EventCenter.instance.emit(
    EventEnum.GENERAL_FORMATION_GENERAL_CHANGE,
    role.formation.getDefaultFormation()!,
  );
  EventCenter.instance.emit(EventEnum.GENERAL_INSIGHT_NET_BACK, GUAN);
  expect(server.requests).toEqual([]);
  tap(plate);
  clock.tick(0.1);
  // The last two taps hit different spots, the plate and the ground, but belong to the same
  // general.
  tap(spot(2));
  expect(server.requests).toEqual([take(JIANG)]);
});

/** The server tells whether a general has left his place. */
const answerLeaving = (
  genaral_id: number,
  effect_formation_pos: number,
  change_res: FORMATE_RES = FORMATE_RES.DOWN_SUCC,
) =>
  server.answer(Protocol.S_2_C_FORMATION_GENARAL_CHANGE_RES, {
    formation_id: FISH,
    formation_pos: -1,
    effect_genaral_id: 0,
    genaral_id,
    effect_formation_pos,
    change_res,
  });

test('who was taken out stays chosen: the button puts him back, and takes out nobody else', async () => {
  await openTab();
  tap(headOf(ZHOU));
  tap(page.find('btnFormation')!);
  // Empties place 4 on the client, after which the button must change its offer for ZHOU.
  answerLeaving(ZHOU, 4);
  unlock();
  expect(textAt('btnFormation')).toBe('上 阵');
  tap(page.find('btnFormation')!);
  // The second press puts ZHOU back on 4; JIANG, who still stands on 2, is left alone.
  expect(server.requests).toEqual([take(ZHOU), put(ZHOU, 4)]);
});

test('the server decides whether the last general may leave the formation that fights', async () => {
  // The test before ended with an unanswered request, so its lock is left to run out first.
  unlock();
  // Removes ZHOU, which leaves JIANG as the last general of the default formation.
  answerLeaving(ZHOU, 4);
  await openTab();
  tap(page.find('btnFormation')!);
  answerLeaving(JIANG, 2, FORMATE_RES.DOWN_FAIL);
  // The request goes out although he is the last one; the refusal and its toast follow from the
  // server's answer.
  expect([server.requests, toasts]).toEqual([[take(JIANG)], ['出战阵型中至少要有一名武将']]);
  unlock();
  carry(spot(2), OUTSIDE);
  // This time the server agrees, and the formation may become empty. No further toast appears.
  answerLeaving(JIANG, 2);
  expect(role.formation.getDefaultFormation()?.generals.size).toBe(0);
  expect(toasts).toHaveLength(1);
});

test('another formation shows its own places and members; only a change that was made is told', async () => {
  await openTab();
  // The generals whose heads in the list carry the sign of standing in the shown formation.
  const members = () => [JIANG, ZHOU, GUAN].filter((id) => headOf(id).find('formationSp')!.active);
  expect(members()).toEqual([JIANG, ZHOU]);
  const [, geese] = page.getComponentsInChildren(GeneralFormationItem);
  tap(geese.node.find('sp')!);
  // Tapping a formation shows it, but the default changes only with the server's answer below.
  expect([role.formation.selectId, textAt('btnFormation')]).toEqual([GEESE, '上 阵']);
  expect(members()).toEqual([]);
  tap(page.find('btnSelect')!);
  expect(server.requests).toEqual([[Protocol.C_2_S_SET_DEFAULTFORMATION, { formation_id: GEESE }]]);
  const answer = (res: ServerRetEnum) =>
    server.answer(Protocol.S_2_C_SET_DEFAULTFORMATION_RES, { res, formation_id: GEESE });
  // A failed change leaves the old default in place and shows no toast.
  answer(ServerRetEnum.FAILED);
  expect([role.formation.defaultID, toasts]).toEqual([FISH, []]);
  answer(ServerRetEnum.SUCCESS);
  expect([role.formation.defaultID, toasts]).toEqual([GEESE, ['默认阵型已更换']]);
});

test('a formation chosen for the confidants is the one that the generals show afterwards', async () => {
  const battle_info = [FISH, GEESE].map((formation_id) => {
    return { formation_id, open_loc_info: 0, lvl: 5, num: 0, battle: [] };
  });
  // Gives the confidants both formations, so that their screen has a second sign to tap.
  server.answer(Protocol.S_2_C_LOAD_ALL_BOSOM_FRIEND_BATTLE, { battle_info });
  await openTab();
  // Accepts an opened view as well as a plain object around page.
  const signsOf = ({ node }: { node: Node }) => node.getComponentsInChildren(GeneralFormationItem);
  const confidants = await openView(ViewModule.GENERAL_BEAUTY_FORMATION_VIEW);
  tap(signsOf(confidants)[1]!.node.find('sp')!);
  UIManager.instance.hide(ViewModule.GENERAL_BEAUTY_FORMATION_VIEW);
  // After the confidants' screen is hidden, the selection mark on the generals' page must have
  // moved as well.
  const chosen = signsOf({ node: page }).filter((sign) => sign.node.find('spSelected')!.active);
  expect(chosen.map(({ itemData }) => itemData?.formation_id)).toEqual([GEESE]);
});

test('confidants are placed, exchanged and taken away, always with all five places', async () => {
  role.formation.selectId = GEESE; // which has no places for them yet
  ({ node: page } = await openView(ViewModule.GENERAL_BEAUTY_FORMATION_VIEW));
  await settle();
  server.requests.length = 0;
  const heads = page.getComponentsInChildren(GeneralBeautyHeadItem);
  const pictureOf = (id: number) =>
    heads.find(({ beautyData }) => beautyData?.id === id)!.node.find('spIcon')!;
  const press = () => tap(page.find('btnFormate')!);
  // The server says nothing.
  const wait = () => clock.run(6);

  // ZHEN joins on the empty place 4; the others stay where they are.
  tap(pictureOf(ZHEN));
  tap(spot(4));
  press();
  wait();
  // DIAO stands on 2 and is sent to 5, so QIAO moves to 2 in exchange. ZHEN is absent from this
  // request because the first one was not answered.
  tap(pictureOf(DIAO));
  tap(spot(5));
  press();
  wait();
  // DIAO is still the chosen confidant and stands on 2, so the button takes her off.
  tap(spot(2));
  press();
  // From place to place: QIAO moves from 5 to the empty 4, which leaves 0 on 5.
  carry(spot(5), spot(4));
  wait();
  // Dropped outside, QIAO leaves the formation; dragged out of the list on the next line, she
  // causes no request.
  carry(spot(5), OUTSIDE);
  carry(middleOf(pictureOf(QIAO)), OUTSIDE);
  wait();
  // Two quick taps send off QIAO on 5 and give the same placement as the drag outside.
  tap(spot(5));
  clock.tick(0.1);
  tap(spot(5));
  const placements = server.requests.map(([, values]) => values);
  // Takes the expected confidants for places 2, 4, 5, 6 and 8 in that order, with 0 for an empty
  // place.
  const ids = (...five: number[]) => {
    const battle = five.map((id, i) => ({ pos: [2, 4, 5, 6, 8][i], id }));
    return { formation_id: FISH, num: 5, battle };
  };
  expect(placements).toEqual([
    ids(DIAO, ZHEN, QIAO, 0, 0),
    ids(QIAO, 0, DIAO, 0, 0),
    ids(0, 0, QIAO, 0, 0),
    ids(DIAO, QIAO, 0, 0, 0),
    ids(DIAO, 0, 0, 0, 0),
    ids(DIAO, 0, 0, 0, 0),
  ]);
});

test('the list of confidants can be narrowed to what they strengthen, and to nothing else', async () => {
  const confidants = [{ ident: QIAO, level: 1, happyLv: 1 }];
  // Leaves QIAO as the one confidant, so a single kind should remain available.
  server.answer(Protocol.S_2_C_CONFIDANT_INFO, { talkNum: 0, npc: [], confidants });
  ({ node: page } = await openView(ViewModule.GENERAL_BEAUTY_FORMATION_VIEW));
  await settle();
  const { attrType } = role.confidant.confidantsMap.get(QIAO)!;
  const kinds = page
    .getComponentsInChildren(Toggle)
    .filter(({ node, interactable }) => /^tog[0-5]$/.test(node.name) && interactable);
  // The toggle's number is one below the type, so type 3 would belong to tog2.
  expect(kinds.map(({ node }) => node.name)).toEqual([`tog${attrType - 1}`]);
});

test('a drag belongs to the screen on which it began', async () => {
  ({ node: page } = await openView(ViewModule.GENERAL_BEAUTY_FORMATION_VIEW));
  // Both screens listen to the same drag event, and the pop-up lies above the formation.
  const { node: popUp } = await openView(ViewModule.GENERAL_BEAUTY_AUTO_SET_VIEW);
  const head = popUp.getComponentsInChildren(GeneralBeautyHeadItem)[0];
  server.requests.length = 0;
  // The target is a place on the screen below, which must not take a confidant dragged from the
  // pop-up.
  carry(middleOf(head.node.find('spIcon')!), spot(4));
  UIManager.instance.hide(ViewModule.GENERAL_BEAUTY_AUTO_SET_VIEW);
  // With the pop-up closed, a drag left over on the lower screen would now end on place 4 and send
  // a request.
  carry(OUTSIDE, spot(4));
  expect(server.requests).toEqual([]);
});

test('generals and confidants are bound, exchanged and parted by hand', async () => {
  const { node: popUp } = await openView(ViewModule.GENERAL_BEAUTY_AUTO_SET_VIEW);
  const bosomFriendBind = [
    { generalId: JIANG, bosomFriendId: DIAO },
    { generalId: 0, bosomFriendId: QIAO },
    { generalId: 0, bosomFriendId: 0 },
  ];
  server.answer(Protocol.S_2_C_CONFIDANT_BIND_GENERAL, { bosomFriendBind });
  await settle();
  server.requests.length = 0;
  // Three rows hold the pairs and the fourth, at index 3, is the offer.
  const pairs = popUp.getComponentsInChildren(GeneralBeautyAutoSetItem).map(({ node }) => node);
  const general = (index: number) =>
    middleOf(popUp.getComponentsInChildren(GeneralHeadItem)[index].node);
  const beauty = (index: number) =>
    middleOf(popUp.getComponentsInChildren(GeneralBeautyHeadItem)[index].node.find('spIcon')!);
  // Within a row, head0 is the general's half and head1 the confidant's.
  const half = (pair: number, head: 'head0' | 'head1') =>
    middleOf(pairs[pair].find(`setNode/${head}`)!);
  // A point in the column of pairs that lies on no row, so a drop there parts whoever is carried.
  const between = { x: middleOf(pairs[0]).x, y: middleOf(popUp).y + 260 };

  carry(general(0), middleOf(pairs[0])); // he is there
  // The second pair has no general yet, so JIANG joins QIAO at pos 1. The answer never comes, and
  // the later drags still start from the original list.
  carry(general(0), middleOf(pairs[1]));
  carry(half(0, 'head0'), middleOf(pairs[3])); // one more pair is only offered
  // QIAO replaces DIAO beside JIANG in the first pair.
  carry(half(1, 'head1'), middleOf(pairs[0]));
  carry(half(0, 'head1'), between);
  // Dragged out of the column, QIAO is found in the second pair and removed from it, which leaves
  // 0 and 0 at pos 1.
  carry(beauty(1), between);
  carry(beauty(1), beauty(0)); // up the column
  carry(general(1), between); // belongs to nobody
  const bind = Protocol.C_2_S_CONFIDANT_BIND_GENERAL;
  expect(server.requests).toEqual([
    [bind, { generalId: JIANG, bosomFriendI: QIAO, pos: 1 }],
    [bind, { generalId: JIANG, bosomFriendI: QIAO, pos: 0 }],
    [bind, { generalId: JIANG, bosomFriendI: 0, pos: 0 }],
    [bind, { generalId: 0, bosomFriendI: 0, pos: 1 }],
  ]);
});

test('a pair that was bought is told once, and fetched', async () => {
  await openView(ViewModule.GENERAL_BEAUTY_AUTO_SET_VIEW);
  server.requests.length = 0;
  const bought = (bindGeneralNum: number) =>
    server.answer(Protocol.S_2_C_CONFIDANT_BIND_GENERAL_NUM, { bindGeneralNum });
  const list = (length: number) => {
    const bosomFriendBind = Array.from({ length }, () => ({ generalId: 0, bosomFriendId: 0 }));
    server.answer(Protocol.S_2_C_CONFIDANT_BIND_GENERAL, { bosomFriendBind });
  };
  // No list has arrived yet, so there is nothing to compare the number with.
  bought(2);
  // Four rows are the 3 free pairs and 1 bought one, so the message below with 1 brings no news.
  list(4);
  bought(1);
  expect([toasts, server.requests]).toEqual([[], []]);
  // Two bought pairs would need 5 rows but 4 are shown, so this is told and the list requested.
  // The same number right after it adds neither toast nor request.
  bought(2);
  bought(2);
  expect([toasts, server.requests.length]).toEqual([['购买成功'], 1]);
  // The list has caught up with 5 rows; a third bought pair would need 6 and is told anew.
  list(5);
  bought(3);
  expect(toasts).toEqual(['购买成功', '购买成功']);
});
