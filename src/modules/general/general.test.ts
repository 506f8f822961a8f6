/*
 * Drives the general tab, a general picker and the rule for raising soldiers on one test stage
 * that the tests share. Server answers go in through `server.answer`, taps and clock steps move
 * the screen on, and the expectations read labels and marks from the nodes. `openTab` or the
 * picker test stores the node under test in `page`, from which `heads`, `marked` and `textAt`
 * read, so they work only once it is set. The roster, the chosen id and the toasts are put back
 * before each test.
 */
import pickerPrefab from '@assets/prefabs/modules/general/com/general_list_ui';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { GeneralUpdateEnum } from '@/core/enum/GeneralEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { assets, clock, instantiate, Label, type Node, ScrollView, screen } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { MessageBox } from '@/utils/MessageBox';
import { canTransferSoldiers } from './com/canTransferSoldiers';
import { GeneralHeadAddItem } from './com/GeneralHeadAddItem';
import { GeneralHeadItem } from './com/GeneralHeadItem';
import { GeneralListPanel } from './com/GeneralListPanel';
import { GeneralListUI } from './com/GeneralListUI';

const { role, server, toasts } = await openTestStage();
let page: Node;

// The chosen id is static and outlives a window, so without the reset one test would choose for
// the next. The toasts are emptied in place because the stage holds the same array.
beforeEach(() => {
  GeneralListPanel.selGeneralId = 0;
  load(THREE);
  role.generalMaxNum = 10;
  toasts.length = 0;
});

/** 姜维, 周仓 and 关平 in the order of the list. */
const THREE = [509, 105, 14];

/**
 * Quality and skill come from the static table, the rest is fixed, so the numbers expected below
 * start here: leader 100 and skill level 3.
 */
function load(ids: readonly number[]): void {
  const generals = ids.map((id) => {
    const { skillId: skill_id, qualityType } = StaticData.instance.general.json[id];
    const fields = { id, level: 50, quality_type: qualityType, skill_id, skill_level: 3 };
    const soldiers = { soldier_id_1: 1, soldier_id_2: 3, battle_soldier_id: 3 };
    return Object.assign(new GeneralInfo(), fields, soldiers, { leader: 100, max_soldiers: 900 });
  });
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
}

/**
 * Leaves `page` at the tab's own node. The twenty frames and the wait for assets let the list and
 * its pictures finish before anything is read.
 */
async function openTab(type = MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL): Promise<Node> {
  const window = await openView(ViewModule.COMMON_VIEW, type);
  await settle();
  for (let frame = 0; frame < 20; frame++) {
    clock.tick();
  }
  await assets.whenIdle();
  page = window.node.find(`container/${type}`)!;
  return page;
}

/**
 * Heads that carry no general are left out, so the count is that of the generals shown.
 */
const heads = () => page.getComponentsInChildren(GeneralHeadItem).filter((head) => head.generlData);
/**
 * Gives a list and not one id, so that a second marked head would fail the test.
 */
const marked = () =>
  heads()
    .filter((head) => head.node.find('spSelected')!.active)
    .map((head) => head.generlData?.id);
const textAt = (path: string) => page.find(path)?.getComponentInChildren(Label)?.text;
const row = (index: number) => `nodeGeneralInfo/generalInfoNode/listLayout/${index}/lbVal`;

test('the window chooses the best general, shows who he is, and remembers whom the player chose', async () => {
  await openTab();
  expect(heads().map((head) => head.generlData?.id)).toEqual(THREE);
  // Row 0 holds the name, row 2 the leader value and row 7 the skill level.
  expect([marked(), textAt(row(0)), textAt(row(2)), textAt(row(7))]).toEqual([
    [509],
    '姜维',
    '100',
    '3',
  ]);
  tap(heads()[2].node);
  expect([marked(), textAt(row(0))]).toEqual([[14], '关平']);

  // Only the windows go. The static choice stays, and the reopened tab has to find 14 by it and
  // not fall back to 509.
  UIManager.instance.hideAll();
  await openTab();
  expect([marked(), textAt(row(0))]).toEqual([[14], '关平']);
});

test('whoever comes back from another tab sees what the general has gained there', async () => {
  await openTab();
  const turnTo = async (tab: number) => {
    // The tab lies at `container/<type>` in the window, so two parents up is the window with its
    // row of tab buttons.
    tap(page.parent!.parent!.find('btn_group/view/content')!.children[tab]);
    await settle();
    clock.run(0.5);
  };
  await turnTo(1);
  const values = [{ general_id: 509, type: GeneralUpdateEnum.LEADER, value: 150 }];
  // Arrives while the other tab is in front, so the first tab has to show 150 instead of 100 when
  // it returns.
  server.answer(Protocol.S_2_C_UPDATE_GENARALINFO, { values });
  await turnTo(0);
  expect(textAt(row(2))).toBe('150');
});

test('what becomes of the chosen general is seen at once', async () => {
  await openTab();
  const values = [
    { general_id: 509, type: GeneralUpdateEnum.LEADER, value: 150 },
    { general_id: 509, type: GeneralUpdateEnum.CURRENT_SOLDIER_NUM, value: 700 },
  ];
  // Both changes come in one message, and a single frame has to be enough to show them.
  server.answer(Protocol.S_2_C_UPDATE_GENARALINFO, { values });
  clock.tick();
  expect([textAt(row(2)), textAt(row(8))]).toEqual(['150', '700']);

  // The level goes from 3 to 4, and both the row in the tab and the skill window opened from it
  // must agree on 4.
  server.answer(Protocol.S_2_C_GENERAL_SKILL_LEVEL_UP, { general_id: 509, skill_level: 4 });
  tap(page.find('nodeGeneralInfo/generalInfoNode/listLayout/6/skillBtn')!);
  await settle();
  const skill = UIManager.instance.getView(ViewModule.GENERAL_SKILL_INFO_VIEW)!.node;
  const level = skill.find('container/lbLevel')!.getComponent(Label)!.text;
  expect([textAt(row(7)), level]).toEqual(['4', '4级']);
});

test('his life is written upright, beginning at the right', async () => {
  await openTab();
  const rows = textAt('nodeGeneralInfo/generalInfoNode/life/text')!.split('\n');
  // The label holds ordinary lines, so a column is read by taking the same place, counted from the
  // right, in each line. The last column ends in two wide spaces; without that padding its lines
  // would be shorter and the columns would shift.
  const columns = [-1, -2, -3].map((column) => rows.map((row) => row.at(column)).join(''));
  expect(columns).toEqual(['天水麒麟儿　尽得武侯', '兵书　九伐中原　一计', '害三贤　胆大如斗　　']);
});

test('even a long name hangs above his life', async () => {
  // Seven characters, given to the cached general before the tab opens, so that the board is laid
  // out for them from the start.
  role.general.getGeneralById(509)!.name = '司马仲达小公子';
  await openTab();
  const info = page.find('nodeGeneralInfo/generalInfoNode')!;
  const name = info.find('listLayout/0')!;
  expect(name.y - name.find('board')!.height).toBeGreaterThanOrEqual(info.find('life')!.y);
});

test('two changes in a row leave one list with one chosen head and one entry for more', async () => {
  await openTab();
  tap(heads()[1].node);
  // The second event comes before a frame has passed, while the first may still be filling the
  // list. Heads added twice would make more than three.
  EventCenter.instance.emit(EventEnum.GENERAL_RECRUIT_DISMISS);
  EventCenter.instance.emit(EventEnum.GENERAL_RECRUIT_DISMISS);
  for (let frame = 0; frame < 20; frame++) {
    clock.tick();
  }
  expect([heads().length, marked()]).toEqual([3, [105]]);
  const entries = page.getComponentsInChildren(GeneralHeadAddItem);
  expect(entries.filter(({ node }) => node.active)).toHaveLength(1);
  tap(heads()[0].node);
  expect(marked()).toEqual([509]);
});

// The rows stand on both sides of the limits: 1,000 gold is asked at 10 slots and 5,000 at 40, one
// less is refused, and office 98 fails where 99 passes.
test.each([
  { slots: 10, gold: 999, office: 99, says: '黄金不足，无法扩充武将席位' },
  { slots: 40, gold: 4999, office: 99, says: '黄金不足，无法扩充武将席位' },
  { slots: 10, gold: 1000, office: 98, says: '官职未到，尚不能扩充武将席位' },
  { slots: 10, gold: 1000, office: 99, asks: '花费1,000黄金扩充十个武将席位？' },
  { slots: 40, gold: 5000, office: 99, asks: '花费5,000黄金扩充十个武将席位？' },
])('$gold gold and office $office for more than $slots slots: $says$asks', async (row) => {
  role.generalMaxNum = row.slots;
  role.gold = row.gold;
  const { prestigeConfig } = StaticData.instance;
  // A copy, so that the changed rank does not get into the shared static data.
  const office = { ...prestigeConfig.official[0], ident: row.office };
  vi.spyOn(prestigeConfig, 'getOfficerByExp').mockReturnValue(office);
  const ask = vi.spyOn(MessageBox, 'Show').mockImplementation(() => {});
  await openTab();
  tap(page.getComponentsInChildren(GeneralHeadAddItem).find(({ node }) => node.active)!.node);
  // Either one toast and no question, or a question and no toast.
  expect([toasts, ask.mock.lastCall?.[0]]).toEqual([row.says ? [row.says] : [], row.asks]);
});

// Soldier 1 rises at level 20 but not at 19, and 102 at tower 40 but not at 39, though its level
// is left at 1. Soldier 104 stays put however high the values are.
test.each([
  { soldier: 1, level: 19, can: false },
  { soldier: 1, level: 20, can: true },
  { soldier: 102, rebirths: 10, money: 1000, tower: 39, can: false },
  { soldier: 102, rebirths: 10, money: 1000, tower: 40, can: true },
  { soldier: 104, level: 300, rebirths: 50, money: 1e6, tower: 300, can: false },
])('soldiers $soldier at level $level, tower $tower can rise: $can', (row) => {
  const { soldier, level = 1, rebirths = 0, money = 0, tower = 0, can } = row;
  role.money = money;
  role.towerTierCount = tower;
  const general = new GeneralData();
  Object.assign(general, { soldier_id_1: soldier, level, reincarnation_times: rebirths });
  expect(canTransferSoldiers(general)).toBe(can);
});

test('a picker chooses whom it was told to, and brings him into view', async () => {
  load([509, 508, 105, 16, 14]);
  const picker = instantiate(pickerPrefab);
  const list = picker.getComponent(GeneralListUI)!;
  // Set before the picker enters the scene, so that the wish is known when the list first builds.
  list._scrollGeneralId = 105;
  screen.root.addChild(picker);
  clock.run(0.5);
  page = picker;
  expect([marked(), picker.getComponentInChildren(ScrollView)!.offset.y]).toEqual([[105], 48]);
  // Heads are counted with no frame in between: still five, not ten.
  EventCenter.instance.emit(EventEnum.GENERAL_RECRUIT_DISMISS);
  expect(heads()).toHaveLength(5);
  // The picker was hung on the screen by hand, not opened as a view, so the test takes it down
  // itself.
  picker.destroy();
});

test('the stage says who has joined, and what those ask for who only would', async () => {
  const stages: unknown[] = [];
  // Nothing opens; whatever would be passed to the view is kept in order of opening.
  const open = vi.spyOn(UIManager.instance, 'open').mockImplementation((_view, ...prizes) => {
    stages.push(...prizes);
  });
  const [GUEST, FRIEND] = [71, 65];
  for (const genaralId of [GUEST, FRIEND]) {
    server.answer(Protocol.S_2_C_ADD_GENARAL_CRUITED, { genaralId });
  }
  // Both generals were announced alike, but only this one is then recruited, so his stage asks for
  // nothing while the other's names 500 and offers a way on.
  server.answer(Protocol.S_2_C_CRUITEGENERAL_RES, { res: 0, general_id: FRIEND });
  clock.run(1.1);
  expect(stages).toMatchObject([
    { title: '静候招募', saying: '备下500战功，便可招至麾下。', onGo: expect.any(Function) },
    { title: '良将来投', saying: '', onGo: undefined },
  ]);
  // The manager is a single shared instance, so its real `open` has to come back.
  open.mockRestore();
});
