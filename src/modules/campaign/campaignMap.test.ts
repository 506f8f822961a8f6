/*
 * Checks the campaign map, the pages of chapters and the lists of troops and skills in real
 * windows, with server answers and events given by hand. setOpened decides which chapters are open
 * and setBeaten which enemies count as beaten; enter then opens the map and afterwards notes
 * further calls to UIManager.open in opened without carrying them out. Player, server and notes
 * are shared by the tests, so the hooks empty the notes, open chapters 1 to 3 again and give
 * UIManager.open its real work back.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { afterEach, beforeEach, expect, type MockInstance, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { CampaignNpcStateEnum, CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, Sprite } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { CopyItem } from './CopyItem';
import { CopyView } from './CopyView';
import { TroopView } from './TroopView';

const { NORMAL, ELITE } = CampaignTypeEnum;
const { PASS, PLAYING, FUTURE_PLAY } = CampaignNpcStateEnum;
/** The hidden entrance of the first chapter, who bars the way to it, and the chapter behind it. */
const [ENTRANCE, GUARD, BEHIND] = [83, 81, 60];

const { role, server, toasts } = await openTestStage();
let opened: unknown[][];
let opening: MockInstance | undefined;

beforeEach(() => {
  // The stage's own lists are emptied in place, since it goes on writing to the same arrays;
  // opened belongs to this file and can be replaced.
  opened = [];
  toasts.length = 0;
  server.requests.length = 0;
  setOpened(1, 2, 3);
});
afterEach(() => {
  opening?.mockRestore();
});

/**
 * The list and its count are kept in step, so a test should change them through here.
 */
function setOpened(...chapters: number[]): void {
  role.charInfo!.counterpart_loc = chapters;
  role.charInfo!.counts = chapters.length;
}

/** Opens the map of a chapter in which some are beaten; from then on other screens are only noted. */
async function enter(id: number, type = NORMAL, ...beaten: number[]) {
  role.campaign.curCampaignId = id;
  role.campaign.curCampaignType = type;
  // The beaten enemies are set before the map opens, so that it starts out with them.
  setBeaten(...beaten);
  const view = await openView(ViewModule.CAMPAIGN_VIEW, id, type);
  await settle();
  clock.run(0.6);
  // Placed after the map is open, so that just the windows opened by later taps are noted.
  opening = vi.spyOn(UIManager.instance, 'open').mockImplementation((...request) => {
    opened.push(request);
  });
  return view.node;
}
/**
 * Changing the list does not tell the map. A test that calls this on an open map emits
 * ADD_PASS_NPC_ID afterwards.
 */
const setBeaten = (...ids: number[]) =>
  vi.spyOn(role.campaign, 'curPassNpcAry', 'get').mockReturnValue(ids);

/** The troops on the map, by their state. */
const statesOn = (map: Node) =>
  Object.fromEntries(
    map.getComponentsInChildren(TroopView).map(({ node, state }) => [node.name, state]),
  );
const labelAt = (root: Node, path: string) => root.find(path)?.getComponent(Label)?.text;
const isShown = (root: Node, path: string) => root.find(path)?.active;

test('the way opens step by step, and a tap leads to whoever can be reached', async () => {
  const map = await enter(1);
  // With nobody beaten the map shows the enemy whose turn it is and the one after him; the rest
  // are not there yet.
  expect(statesOn(map)).toEqual({ 71: PLAYING, 72: FUTURE_PLAY });
  tap(map.find('bg/72')!);
  // A tap on an enemy out of reach names the one to beat first and opens nothing.
  expect([toasts, opened]).toEqual([['请先击败黄巾力士'], []]);
  tap(map.find('bg/71')!);
  expect(opened).toMatchObject([
    [ViewModule.PRE_FIGHT_VIEW, 1, { ident: 71 }, { ident: 71 }, PLAYING],
  ]);
  expect(labelAt(map, 'bg/next/plaque/name')).toBe('黄巾力士');

  // Beating 71 moves everything on by one: 72 can be fought and 73 appears.
  setBeaten(71);
  EventCenter.instance.emit(EventEnum.ADD_PASS_NPC_ID);
  clock.run(2);
  expect(statesOn(map)).toEqual({ 71: PASS, 72: PLAYING, 73: FUTURE_PLAY });
  expect(labelAt(map, 'bg/next/plaque/name')).toBe('黄巾渠帅');
  tap(map.find('bg/71')!);
  expect(opened[1]).toContain(PASS);
});

test('what the next enemy drops covers the name of no other', async () => {
  const map = await enter(1);
  const spoils = map.find('bg/next/spoils')!;
  const covered: string[] = [];
  const places = new Set<number>();
  for (let next = 71; next <= GUARD; next++) {
    // Everybody before the next enemy counts as beaten: for 73 these are 71 and 72, and for 71
    // nobody.
    setBeaten(...Array.from({ length: next - 71 }, (_, index) => 71 + index));
    EventCenter.instance.emit(EventEnum.ADD_PASS_NPC_ID);
    clock.run(2);
    places.add(spoils.x);
    const { x, y, width, height } = spoils.worldBox;
    for (const { node } of map.getComponentsInChildren(TroopView)) {
      const plate = node.find('plate')!;
      const box = plate.worldBox;
      // Two boxes cover each other when they overlap both sideways and in height. Hidden plates do
      // not count.
      const isBeside = box.x + box.width < x || x + width < box.x;
      if (plate.active && !isBeside && box.y < y + height && y < box.y + box.height) {
        covered.push(`${next} ${node.name}`);
      }
    }
  }
  expect(covered).toEqual([]);
  // The spoils must have changed sides at least once; otherwise the check above would not have
  // tried more than one place.
  expect(places.size).toBeGreaterThan(1);
});

test('a hidden entrance leads into its own chapter, whatever is open', async () => {
  // Enemies 71 to 81, so the guard is among the beaten and the way to the entrance is free.
  const all = Array.from({ length: GUARD - 70 }, (_, index) => 71 + index);
  const map = await enter(1, NORMAL, ...all);
  tap(map.find(`bg/${ENTRANCE}`)!);
  // The chapter behind is 60, which is not among the opened chapters 1, 2 and 3, and it is asked
  // for all the same.
  expect(server.requests).toContainEqual([
    Protocol.C_2_S_ENTER_INSTANCE,
    { battle_type: NORMAL, instance_id: BEHIND },
  ]);
});

test.each([
  [1, false],
  [2, true],
])(
  'from chapter %i the button to the next one shines when it has just opened: %s',
  async (chapter, shines) => {
    // The newest normal chapter is 3, so the button shines in chapter 2 and not in chapter 1. The
    // hard chapter 201 stands last in the list but must not be taken for the newest.
    setOpened(1, 2, 3, 201);
    const map = await enter(chapter);
    expect(map.find('ui_group/next_btn/ahead')!.active).toBe(shines);
  },
);

test('buttons lead to the neighbours that are open, and to the other mode', async () => {
  setOpened(1, 2, 3, 4, 5, 6, 7, 8, 206);
  const map = await enter(6);
  const group = map.find('ui_group')!;
  // Takes the requests out of the list while reading them, so a second call gives just what came
  // since.
  const asked = () => server.requests.splice(0).map(([, values]) => values);
  clock.run(1);
  server.requests.length = 0;
  // Two opened chapters follow chapter 6, so the button offers a choice where a single one could
  // be entered directly. A second tap closes it again.
  tap(group.find('next_btn')!);
  clock.tick();
  const choice = group.find('sub_campaign_list')!;
  expect(choice.getComponentsInChildren(Label).map(({ text }) => text)).toEqual([
    '群雄割据·寿春',
    '群雄割据·宛城',
  ]);
  tap(group.find('next_btn')!);
  expect(choice.active).toBe(false);
  tap(group.find('pattern_btn')!);
  // Two quick taps on the way back must lead to one request, for chapter 5.
  tap(group.find('pre_btn')!);
  tap(group.find('pre_btn')!);
  expect([labelAt(group, 'pattern_btn/label'), asked()]).toEqual([
    '困难',
    [{ battle_type: NORMAL, instance_id: 5 }],
  ]);
});

test('the same chapter keeps its map; another one takes its place', async () => {
  const map = await enter(2);
  const troops = map.getComponentsInChildren(TroopView);
  const view = UIManager.instance.getView(ViewModule.CAMPAIGN_VIEW)!;
  view.updateView(2, NORMAL);
  // Asking for the chapter already on show must keep the very troops that are there.
  expect(map.getComponentsInChildren(TroopView)).toEqual(troops);
  const hasLost = () => map.getComponentsInChildren(TroopView).some(({ isLost }) => isLost);
  tap(map.find('bg/201')!);
  // A lost battle leaves a mark on the troop that was tapped. It is set here to prove below that
  // it does not pass on to another chapter.
  server.answer(Protocol.S_2_C_BATTLE_DROPED_INFO, { win_type: BattleResultEnum.FAIL });
  expect(hasLost()).toBe(true);
  view.updateView(3, NORMAL);
  EventCenter.instance.emit(EventEnum.ENTER_INSTANCE_INFO);
  await settle();
  clock.run(1);
  expect(Object.keys(statesOn(map))).toEqual(['301', '302']);
  // The troop views are reused for the new chapter. They are compared as sets, because their order
  // does not matter.
  expect(new Set(map.getComponentsInChildren(TroopView))).toEqual(new Set(troops));
  expect(hasLost()).toBe(false);
});

test('elite chapters have no neighbours, and strongholds in the place of camps', async () => {
  const map = await enter(1, ELITE);
  expect([isShown(map, 'ui_group'), isShown(map, 'scene_name')]).toEqual([false, true]);
  const [first] = map.getComponentsInChildren(TroopView);
  expect(first.node.find('icon')?.getComponent(Sprite)?.spriteFrame?.name).toBe('elite_camp');
});

test('after a lost link the chapter is asked about once the login has told its own list', async () => {
  await enter(2, NORMAL, 201);
  const entries = () => server.sent(Protocol.C_2_S_ENTER_INSTANCE);
  EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
  // The login alone is no reason to ask. The first list of beaten enemies after it brings one
  // request, and the second brings no more.
  expect(entries()).toEqual([]);
  EventCenter.instance.emit(EventEnum.INSTANCE_PASS_NPC);
  EventCenter.instance.emit(EventEnum.INSTANCE_PASS_NPC);
  expect(entries()).toEqual([{ battle_type: NORMAL, instance_id: 2 }]);
});

test('opened chapters fill pages; the one opened last is marked', async () => {
  const line = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16];
  setOpened(...line);
  role.currentInstanceId = 3;
  const { node } = await openView(ViewModule.COPY_VIEW);
  const names = () =>
    node
      .getComponentsInChildren(CopyItem)
      .map((item) => labelAt(item.node, 'copy_name_2'))
      .filter(Boolean);
  // The window opens on the last page, where one of 16 chapters is left over. The page still holds
  // its full number of cells, and those without a name are filtered out.
  expect(names()).toEqual(['江陵']);
  expect(node.getComponentsInChildren(CopyItem)).toHaveLength(CopyView.PAGE_COUNT);
  // On the last page the right arrow changes nothing, so the left one then leads to the full page
  // before it.
  tap(node.find('right_arrow')!);
  tap(node.find('left_arrow')!);
  expect(names()).toHaveLength(CopyView.PAGE_COUNT);
  // The second cell of this page is chapter 2, so the page is the first one. Picking a chapter
  // also closes the window.
  tap(node.getComponentsInChildren(CopyItem)[1].node);
  expect(server.requests.at(-1)).toEqual([
    Protocol.C_2_S_ENTER_INSTANCE,
    { battle_type: NORMAL, instance_id: 2 },
  ]);
  expect(UIManager.instance.getView(ViewModule.COPY_VIEW)).toBeNull();
});

test.each([
  ['army_info_ui', 74, 'army_photo/name_label', ['刀盾兵', '轻骑兵', '长枪兵']],
  ['skill_info_ui', 75, 'skill_name_txt', ['符水惑众', '伏兵', '太平要术']],
])('%s lists what the chapter brings', async (_, menu, path, names) => {
  role.campaign.curCampaignId = 1;
  const window = await openView(ViewModule.COMMON_VIEW, menu);
  await settle();
  const content = window.node.find(`container/${menu}/scroll_view/view/content`)!;
  expect(content.children.map((row) => labelAt(row, path))).toEqual(names);
  const texts = content.getComponentsInChildren(Label).map(({ text }) => text);
  // A brace left in a text would mean that a placeholder had not been filled in.
  expect(texts.join()).not.toContain('{');
});
