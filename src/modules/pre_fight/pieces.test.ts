/*
 * Tests the pieces of the pre-fight board and the pop-up of a general on one shared stage. `show`
 * mounts a single prefab and `openView` a whole view; the tests then touch nodes, play the
 * server's answers or emit events, and compare what is displayed and requested. Animations and
 * delayed starts need the clock to be moved on by hand, and pictures need `settle`. The player's
 * general is sent afresh before each test, and whatever was mounted is removed after it.
 */
import armyPrefab from '@assets/prefabs/modules/pre_fight/formation_army';
import cellPrefab from '@assets/prefabs/modules/pre_fight/formation_cell';
import enemyPrefab from '@assets/prefabs/modules/pre_fight/formation_enemy_info';
import formationsPrefab from '@assets/prefabs/modules/pre_fight/formation_list_ui';
import generalsPrefab from '@assets/prefabs/modules/pre_fight/general_list_ui';
import { drag, middleOf, tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { InteractionStateEnum } from '@/core/enum/GameEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  clock,
  instantiate,
  Label,
  type Node,
  type PrefabElement,
  RichText,
  Sprite,
  screen,
} from '@/engine';
import { figuresFor } from '@/modules/battle_group/figures';
import { Protocol } from '@/network/protocol/Protocol';
import { Formations } from '@/network/protocol/ProtocolFormation';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import type { CampaignRow } from '@/static_data/CampaignRow';
import type { MapTroopRow } from '@/static_data/InstanceMap';
import { StaticData } from '@/static_data/StaticData';
import { CopyFormationList } from './CopyFormationList';
import { CopyGeneralList } from './CopyGeneralList';
import { FormationArmy } from './FormationArmy';
import { FormationCell } from './FormationCell';
import { FormationEnemyInfo } from './FormationEnemyInfo';

/**
 * Id of the one general sent to the player; the tests also use it for an enemy of the same id.
 */
const GUAN_PING = 14;

/**
 * Opened once while the module loads, so the role and the list of requests are shared by the tests
 * below.
 */
const { role, server } = await openTestStage();
/**
 * The prefab mounted last, kept so that it can be destroyed after the test.
 */
let shown: Node | null = null;

beforeEach(() => {
  // He knows kinds 1 and 3 and leads 1, so a change has to ask for 3 first and then for 1.
  const soldiers = { soldier_id_1: 1, soldier_id_2: 3, battle_soldier_id: 1 };
  const strength = { current_soldiers: 250, max_soldiers: 900, level: 50, skill_level: 3 };
  const general = Object.assign(new GeneralInfo(), {
    id: GUAN_PING,
    name: '阿斗',
    ...soldiers,
    ...strength,
  });
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals: [general] });
  // Emptied after the answer, so that a test can compare the whole list with what it has caused
  // itself.
  server.requests.length = 0;
});
afterEach(() => {
  shown?.destroy();
  UIManager.instance.hideAll();
  // Right after a screen has closed, a tap at the same place counts as its second one.
  clock.run(0.5);
});

/**
 * The node is in the tree on return, but its components have not started yet; the test of the cell
 * relies on that.
 */
function show(prefab: PrefabElement): Node {
  shown = instantiate(prefab);
  UIManager.instance.ui.addChild(shown);
  return shown;
}

/**
 * Texts of hidden sections are left out, and markup is removed: `<b>one</b> two` gives `one two`.
 */
const textsOf = (node: Node) =>
  node
    .getComponentsInChildren(RichText)
    .filter((text) => text.isRunning)
    .map(({ text }) => text.replace(/<[^>]*>/g, ''));

// A full troop has nine figures. 250 of 900 make 2.5 of them, shown as 3; 50 make half a figure,
// shown as 1.
test.each([
  [250, 3],
  [50, 1],
  [0, 0],
  [900, 9],
])('of 900 soldiers %i are shown as %i figures', (soldiers, figures) => {
  expect(figuresFor(soldiers, 900)).toBe(figures);
});

test('a cell shows the state that it had before it started, and every later one', async () => {
  const node = show(cellPrefab);
  const cell = node.getComponent(FormationCell)!;
  const picture = () => node.getComponentInChildren(Sprite)!.spriteFrame;
  // Before the start the setter only stores the state; `start` has to draw it.
  cell.state = InteractionStateEnum.ENABLE;
  await settle();
  const open = picture();
  cell.state = InteractionStateEnum.NORMAL;
  await settle();
  // Both pictures must exist and differ. Without the checks for null, one missing picture would
  // pass as a different one.
  expect([open === null, picture() === null, picture() === open]).toEqual([false, false, false]);
});

/**
 * Fills the army before the clock runs, so that it already has its data in the first frame.
 */
function showArmy(fill: (army: FormationArmy) => void): FormationArmy {
  const army = show(armyPrefab).getComponent(FormationArmy)!;
  fill(army);
  clock.run(0.2);
  return army;
}

/**
 * Counts only active figures, since a troop also keeps the nodes of those it does not show.
 */
const figuresOf = ({ node }: FormationArmy) =>
  node.find('troop')!.children.filter(({ name, active }) => active && name.startsWith('soldier_'))
    .length;

// The columns are the distance, whether the pop-up opens, and the number of drag events. A move of
// 7 still counts as a tap, one of 8 as a drag.
test.each([
  [7, true, 0],
  [8, false, 1],
])('a finger that moves %i over an own army: pop-up %s, drags %i', async (way, isOpened, drags) => {
  const army = showArmy((one) => one.updatGeneralSoliers(GUAN_PING));
  // 250 of his 900 soldiers are left, hence three figures.
  expect([army.generalId, army.soldierId, figuresOf(army)]).toEqual([GUAN_PING, 1, 3]);
  expect(army.node.find('nameLb')?.getComponent(Label)?.text).toBe('阿斗');
  const emit = vi.spyOn(EventCenter.instance, 'emit');
  const { x, y } = middleOf(army.node);
  drag({ x, y }, { x: x + way, y })();
  await settle();
  const payload = { general_id: GUAN_PING, is_list: false };
  // Other events pass through the same centre and are not counted.
  const moves = emit.mock.calls.filter(([event]) => event === EventEnum.GENERAL_HEAD_MOVE_ID);
  // With no drags the expected array is empty, so this line also proves that a tap sends no move.
  expect(moves).toEqual(Array(drags).fill([EventEnum.GENERAL_HEAD_MOVE_ID, payload]));
  expect(UIManager.instance.getView(ViewModule.GENERAL_INFO_POP_VIEW) !== null).toBe(isOpened);
});

test('an enemy has his flag on the right, and is not dragged; one who is cleared opens nothing', async () => {
  // The first general of quality 6 serves, whoever he is; the expected initial is taken from his
  // own row.
  const purple = Object.values(StaticData.instance.general.json).find(
    (row) => row.qualityType === 6,
  )!;
  const army = showArmy((one) => one.updateEnemySoliers(purple.ident, 3));
  const initial = army.node.find('troop/flag/name_txt')!;
  // No number of soldiers was given for the enemy, and he stands with all nine figures.
  expect([initial.x, initial.y, figuresOf(army)]).toEqual([-12, 31, 9]);
  expect(initial.getComponent(Label)!.text).toBe(purple.name[0]);
  army.clearData();
  tap(army.node);
  await settle();
  expect(UIManager.instance.getView(ViewModule.GENERAL_INFO_POP_VIEW)).toBeNull();
});

/**
 * Lacks the fourth soul, without which no line is shown; a row below adds either the tiger's or
 * the roc's.
 */
const SOULS = { dragonSoul: 0.0525, basaltSoul: 0.03, rosefinchSoul: 120 };
/**
 * The lines in the order of the panel: 0.0525 becomes +5.25% and 0.03 becomes -3%, while the
 * guardian's line depends on the fourth soul.
 */
const SOUL_LINES = (guardian: string, defence: number) =>
  `青龙：全军攻击 +5.25%\n朱雀：全军攻击 +120\n${guardian}：全军防御 +${defence}\n玄武：所受伤害 -3%`;
const buffs = (...types: number[]) => types.map((buffType) => ({ buffType, tooltip: '' }));

// The columns are the troop, its buff types, the texts and the number of cells in use. One soul
// alone tells nothing. Six buffs are cut to the four cells; 999 is dropped and 3 moves up, which
// leaves two.
test.each<[string, Partial<MapTroopRow>, number[] | undefined, string[], number]>([
  ['nothing special', { dragonSoul: 0.05 }, undefined, [], 0],
  ['who strikes first', { fastAttack: 1 }, [], ['敌军先手攻击'], 0],
  ['a tiger', { ...SOULS, tigerSoul: 80 }, undefined, [SOUL_LINES('白虎', 80)], 0],
  ['a roc', { ...SOULS, rocSoul: 90 }, undefined, [SOUL_LINES('大鹏', 90)], 0],
  ['at most four buffs', {}, [1, 2, 3, 4, 5, 6], [], 4],
  ['buffs without a picture take no cell', {}, [1, 999, 3], [], 2],
])('the enemy panel tells of %s', (_, troop, types, texts, cells) => {
  const node = instantiate(enemyPrefab);
  const panel = node.getComponent(FormationEnemyInfo)!;
  const [campaign] = Object.values(StaticData.instance.campaign.json);
  // Keeps a campaign without buffs apart from one with an empty list; both have to hide the
  // section.
  const Buffs: CampaignRow['Buffs'] = types && [{ Buff: buffs(...types) }];
  // Both values are set before the node joins the tree, so the panel's `start` has to pick them
  // up.
  panel.campaignInfo = { ...campaign, Buffs };
  panel.troopInfo = { ident: 1, name: '', formationId: 1, Army: [], ...troop };
  shown = node;
  UIManager.instance.ui.addChild(node);
  // Long enough for the panel to open by itself and finish its slide of 0.4 seconds.
  clock.run(0.6);
  const cellNodes = node.find('layout/buff_info')!.children.filter(({ active }) => active);
  expect([textsOf(node), node.find('layout/buff_info')!.active ? cellNodes.length : 0]).toEqual([
    texts,
    cells,
  ]);
  const isTold = texts.length + cells > 0;
  expect(node.active).toBe(isTold);
  // Closed, the panel begins at the window's right edge; open, it lies its own width further in.
  expect(node.x).toBe(
    isTold ? screen.visibleSize.width / 2 - node.width : screen.visibleSize.width / 2,
  );
});

test('two quick taps on its arrow leave the list of generals closed', () => {
  const node = show(generalsPrefab);
  const list = node.getComponent(CopyGeneralList)!;
  const { width, height } = screen.visibleSize;
  list.closeListUI();
  list._onArrowBtn();
  // The second tap comes while the list is still sliding, and has to send it back to the edge.
  clock.run(0.1);
  list._onArrowBtn();
  clock.run(0.5);
  expect(node.position).toEqual({ x: -width / 2, y: -height / 2 });
  list._onArrowBtn();
  clock.run(0.5);
  // A third tap opens it fully, so the two quick ones have not left its state reversed.
  expect(node.x).toBe(node.width - width / 2);
});

test('a formation is shown on the board once it is the one that fights', () => {
  const formations = [1, 2].map((formation_id) =>
    Object.assign(new Formations(), { formation_id }),
  );
  server.answer(Protocol.S_2_C_ALL_FORMATION_INFOS, { default_id: 1, formations });
  const node = show(formationsPrefab);
  clock.tick();
  const chosen: number[] = [];
  // Records the ids that the list reports to the board, in their order.
  node.getComponent(CopyFormationList)!.changeFormationCallback = (id) => chosen.push(id);
  const buttons = node.find('list')!.children.filter(({ active }) => active);
  expect(buttons).toHaveLength(2);
  tap(buttons[0]);
  tap(buttons[1]);
  // Formation 1 already fights and is reported at once; 2 is only requested so far.
  expect([chosen, server.requests]).toEqual([
    [1],
    [[Protocol.C_2_S_SET_DEFAULTFORMATION, { formation_id: 2 }]],
  ]);
  server.answer(Protocol.S_2_C_SET_DEFAULTFORMATION_RES, { res: 1, formation_id: 2 });
  server.answer(Protocol.S_2_C_SET_DEFAULTFORMATION_RES, { res: 0, formation_id: 2 });
  // The two answers differ only in `res`, and just one of them may report formation 2.
  expect([chosen, role.formation.defaultID]).toEqual([[1, 2], 2]);
});

const POP = ViewModule.GENERAL_INFO_POP_VIEW;
const labelAt = (node: Node, path: string) => node.find(`panel/${path}`)!.getComponent(Label)!.text;

test('the pop-up changes the soldiers of an own general when the server has', async () => {
  const { node } = await openView(POP, GUAN_PING, 1, true);
  expect([labelAt(node, 'general_name'), labelAt(node, 'rates/attr_item_0/attr_txt')]).toEqual([
    '阿斗',
    '统攻  0.80',
  ]);
  tap(node.find('panel/change_btn')!);
  const request = { general_id: GUAN_PING, soldier_id: 3 };
  expect(server.requests).toEqual([[Protocol.C_2_S_GENARAL_SET_BATTLE_SOLDIER, request]]);
  // The answer below carries no values, so the record is changed by hand and the event emitted
  // separately.
  const general = role.general.getGeneralById(GUAN_PING)!;
  general.battle_soldier_id = 3;
  server.answer(Protocol.S_2_C_UPDATE_GENARALINFO, { values: [] });
  EventCenter.instance.emit(EventEnum.GENERAL_UPDATE);
  clock.run(0.4);
  // The first text is the skill, the second the soldiers.
  expect(textsOf(node)[1]).toMatch(/^长枪兵: /);
  tap(node.find('panel/change_btn')!);
  // The pop-up now shows kind 3, so the next change leads back to 1.
  expect(server.requests.at(-1)?.[1]).toEqual({ ...request, soldier_id: 1 });
});

test('whoever commands an elite force cannot change, nor can an enemy', async () => {
  const general = role.general.getGeneralById(GUAN_PING)!;
  general.military_id = 1;
  const own = (await openView(POP, GUAN_PING, general.fighterId, true)).node;
  // A function, so that the same texts can be read again after the update.
  const told = () => [textsOf(own)[1], labelAt(own, 'rates/attr_item_0/attr_txt')];
  const force = [expect.stringMatching(/^白耳精兵: /), '统攻  1.90'];
  expect([own.find('panel/change_btn')!.active, told()]).toEqual([false, force]);
  // An update draws everything anew and must neither bring back the common soldiers nor their
  // rates.
  EventCenter.instance.emit(EventEnum.GENERAL_UPDATE);
  expect(told()).toEqual(force);
  UIManager.instance.hideAll();
  // The last argument marks him as an enemy: no button, and the name comes from the static row.
  const enemy = (await openView(POP, 5, 1, false)).node;
  expect([enemy.find('panel/change_btn')!.active, labelAt(enemy, 'general_name')]).toEqual([
    false,
    '周仓',
  ]);
});

test('an enemy keeps his own soldiers, whatever the player lets a general of that name lead', async () => {
  // The player's record has the same id but leads kind 3, while the enemy is opened with kind 1;
  // the update must not mix them up.
  role.general.getGeneralById(GUAN_PING)!.battle_soldier_id = 3;
  const { node } = await openView(POP, GUAN_PING, 1, false);
  const soldiers = textsOf(node)[1];
  EventCenter.instance.emit(EventEnum.GENERAL_UPDATE);
  clock.run(0.4);
  expect(textsOf(node)[1]).toBe(soldiers);
});
