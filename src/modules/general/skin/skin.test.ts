/*
 * Drives the skin screen, its bonus panel, the chest dialog and the reveal by taps and server
 * answers, and reads the outcome from the scene and the recorded requests. The stage is opened
 * once and shared by the tests. The helpers open and openChest therefore set up their own data and
 * then empty server.requests, so that a test sees just what its own taps send. Opening a view
 * takes time, which is why settle is awaited before a new one is read.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { expect, test } from 'vitest';
import { EquipmentData } from '@/cache/equipment/EquipmentData';
import type { EquipmentRewardData } from '@/cache/equipment/EquipmentRewardData';
import { GeneralUpdateEnum } from '@/core/enum/GeneralEnum';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, Label, type Node, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { StaticData } from '@/static_data/StaticData';
import { KitCard } from '@/theme';
import { DialogUtil } from '@/utils/DialogUtil';
import { CollectedGeneralBoxItemView } from './CollectedGeneralBoxItemView';
import { CollectedGeneralBoxView } from './CollectedGeneralBoxView';

const { ITEM_COLLECTED_GENERAL_BOX, ITEM_NEW_ROLE_GENERAL_BOX, ITEM_ROLE_GENERAL_BOX } = ITEM_TYPE;

/** 吕布, of whom there are three looks besides his own, at two qualities. */
const LVBU = { red: 461, purple: 561 } as const;
/**
 * Idents of his three other looks, in the order in which the missing ones fill the places.
 */
const [GOD_OF_WAR, SHOT, SUNSET] = [611, 613, 615];

const { role, server, toasts } = await openTestStage();
let screen: Node;

/** Opens his looks: those that the player has collected, and the one that he wears. */
async function open(skinList: number[], worn = 0, id: number = LVBU.purple): Promise<void> {
  // The quality is read from the static table, so that the quality check on use fits the chosen
  // id.
  const { qualityType } = StaticData.instance.general.getItemById(id)!;
  const record = { id, quality_type: qualityType, general_skin_id: worn, leader: 300, attack: 411 };
  const generals = [Object.assign(new GeneralInfo(), record)];
  // Both answers have to arrive before the view opens, because its init reads the general and his
  // skins from the roster once.
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_ALL_SKIN_LIST, { skinList });
  screen = (await openView(ViewModule.GENERAL_COLLECTION_VIEW, id)).node;
  server.requests.length = 0;
}

const at = (path: string) => screen.find(path)!;
const textAt = (path: string, root = screen) => root.find(path)!.getComponent(Label)!.text;
const richAt = (path: string) => at(path).getComponent(RichText)!.text;
const places = () => at('generalLayout').children;
/**
 * Left arrow first, then right.
 */
const arrows = () => [at('btnLeft').active, at('btnRight').active];
/** Texts of all places, with the worn skin in brackets. */
const shown = () =>
  places().map((place) => {
    // An owned look gives its name, a missing one its name after a question mark, and a furled
    // scroll an empty text.
    const has = place.find('hasNode')!;
    if (has.active) {
      const name = textAt('name', has);
      return has.find('usingNode')!.active ? `[${name}]` : name;
    }
    const veiled = place.find('noneNode/veiled')!;
    return veiled.active ? `? ${textAt('name', veiled)}` : '';
  });

test('his looks hang three to a page, and what he wears is explained once it has been seen', async () => {
  // Three collected looks and his own make four, so there are two pages, and the worn one stands
  // alone on the second.
  await open([GOD_OF_WAR, SHOT, SUNSET], SUNSET);
  expect([shown(), arrows()]).toEqual([
    ['吕布', '吕布·战神', '吕布·辕门射戟'],
    [false, true],
  ]);
  // The worn look is not on page 1, so nothing has set _current and the name is still blank.
  expect(textAt('midBar/name')).toBe('');

  tap(at('btnRight'));
  expect([shown(), arrows()]).toEqual([
    ['[吕布·白门落日]', '', ''],
    [true, false],
  ]);
  expect([textAt('midBar/name'), textAt('statusNode/skill')]).toEqual(['吕布·白门落日', '困兽']);
  // The record says 411 for attack and the look adds 12. The growth is cut to one decimal, while
  // the gain of 0.52 keeps both of its own.
  expect([richAt('statusNode/attack'), richAt('statusNode/attackInc')]).toEqual([
    '<color=#ffffb0>411</c><color=#66ff33>+12</c>',
    '<color=#ffffb0>3.4</c><color=#66ff33>+0.52</c>',
  ]);
  tap(at('btnLeft'));
  // Back on page 1 the worn look is out of sight, yet its details remain.
  expect(textAt('midBar/name')).toBe('吕布·白门落日');

  tap(at('statusNode/skill'));
  await settle();
  expect(UIManager.instance.getView(ViewModule.GENERAL_SKILL_INFO_VIEW)).not.toBeNull();
});

// With nothing collected not even his own look is listed, so three missing ones fill the page.
// With one collected his own joins it, and one place is left for the first missing look. With two
// the page is full and no missing look appears.
test.each([
  { collected: [], places: ['? 吕布·战神', '? 吕布·辕门射戟', '? 吕布·白门落日'] },
  { collected: [SHOT], places: ['[吕布]', '吕布·辕门射戟', '? 吕布·战神'] },
  { collected: [GOD_OF_WAR, SHOT], places: ['[吕布]', '吕布·战神', '吕布·辕门射戟'] },
])('with $collected.length looks there is one page', async ({ collected, places: expected }) => {
  await open(collected);
  expect([shown(), arrows()]).toEqual([expected, [false, false]]);
});

test('he puts looks on and off, as far as his quality allows', async () => {
  // Places count from 0, and here place 0 is his own look.
  const use = (place: number) => tap(places()[place].find('hasNode/btnUse')!);
  await open([GOD_OF_WAR, SHOT], 0, LVBU.red);
  // GOD_OF_WAR asks for a higher quality than this general has: a toast appears and no request is
  // sent.
  use(1);
  expect([toasts, server.requests]).toEqual([
    ['武将须达<color=#a750ff>紫色</c>品质，方可穿戴此装'],
    [],
  ]);
  use(2);
  const wears = { skinId: SHOT, generalId: LVBU.red };
  expect(server.requests).toEqual([[Protocol.C_2_S_GENERAL_EXTRA_SKIN_USE, wears]]);
  // The request alone changes nothing on the screen; the mark moves with the answer below.
  expect(shown()[0]).toBe('[吕布]');

  server.answer(Protocol.S_2_C_GENERAL_EXTRA_SKIN_USE, wears);
  expect(shown()).toEqual(['吕布', '吕布·战神', '[吕布·辕门射戟]']);
  // Wearing a look also changes the icon of the general in the roster, not just this screen.
  expect(role.general.getGeneralById(LVBU.red)?.generalIconFile).toContain('lvbu_yuanmen');
  // A changed attack has to reach the open screen without a page turn.
  const values = [{ general_id: LVBU.red, type: GeneralUpdateEnum.ATTACK, value: 500 }];
  server.answer(Protocol.S_2_C_UPDATE_GENARALINFO, { values });
  expect(richAt('statusNode/attack')).toContain('>500<');
  // His own look goes out as skinId 0, not as its ident.
  use(0);
  expect(server.requests.at(-1)).toEqual([
    Protocol.C_2_S_GENERAL_EXTRA_SKIN_USE,
    { skinId: 0, generalId: LVBU.red },
  ]);
});

test('the bonus of the collection is what the server says, and that of the worn look', async () => {
  await open([GOD_OF_WAR]);
  const askForBonus = async (allEffectList: { effectId: number; effectValue: number }[]) => {
    tap(at('btnInc'));
    // The tap only asks; the panel opens with this answer, so it has to be given before the view
    // is looked up.
    server.answer(Protocol.S_2_C_GENERAL_EXTRA_SKIN_LIST, { allEffectList });
    await settle();
    const pop = UIManager.instance.getView(ViewModule.GENERAL_COLLECTION_ADDITION_VIEW)!.node;
    const texts = ['all', 'own'].map((name) => {
      const path = name === 'all' ? 'panel/allStatusLb' : 'panel/statusLb';
      return pop.find(path)!.getComponent(RichText)!.text;
    });
    // The mask closes the panel, so that the next call reads a newly opened one.
    tap(pop.find('mask')!);
    return texts;
  };
  // The three blanks at the end belong to each entry, since the panel joins entries without a
  // separator.
  const attack = '<color=#ffffb0>武力</c> + <color=#ed7516>30</c>   ';
  const soldiers = '<color=#ffffb0>兵力</c> + <color=#ed7516>800</c>   ';
  // He wears his own look, which has no effects, so the second text is the fallback while the
  // first stays empty.
  expect(await askForBonus([])).toEqual(['', '无']);
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_SKIN_USE, {
    skinId: GOD_OF_WAR,
    generalId: LVBU.purple,
  });
  // The first text holds just the one effect that the server sent, the second both effects of the
  // look now worn. They are independent of each other.
  expect(await askForBonus([{ effectId: 28, effectValue: 30 }])).toEqual([
    attack,
    attack + soldiers,
  ]);
});

const CHEST = 7;
/** Opens a chest of the bag: its kind, and the things in it. */
async function openChest(type: ITEM_TYPE, costType: Kind, ...values: number[]): Promise<Node> {
  const rewards = values.map((value) => ({ costType, value, num: 1 }) as EquipmentRewardData);
  const chest = Object.assign(new EquipmentData(), { dbId: CHEST, name: '匣', type, rewards });
  // The dialog is given the id alone, so the chest has to be in the store before it opens.
  role.equipment.storeItemsList.set(CHEST, chest);
  DialogUtil.showSpecialDialog(ViewModule.COLLECTED_GENERAL_VIEW, null, CHEST);
  await settle();
  server.requests.length = 0;
  return dialog()!.node;
}

const dialog = () => UIManager.instance.getView(ViewModule.WAREHOUSE_DIALOG_VIEW);
const cardsOf = (root: Node) => root.getComponentsInChildren(CollectedGeneralBoxItemView);
const selectedOf = (root: Node) =>
  cardsOf(root).findIndex(({ node }) => node.getComponent(KitCard)?.isSelected);
const confirm = (root: Node) => root.find('bg/bottom_parent/layout/confirm')!;
function tipOf(root: Node): string | null {
  const tips = root.getComponentsInChildren(CollectedGeneralBoxView)[0].node.find('tips')!;
  // Null stands for a hidden tip, which differs from a tip without text.
  return tips.active ? tips.getComponent(RichText)!.text : null;
}

test('a chest of looks tells what becomes of one that the player has, and asks for the chosen place', async () => {
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_ALL_SKIN_LIST, { skinList: [SHOT] });
  // No look has the ident 9999, so three rewards make two cards, and card 0 is SHOT.
  const box = await openChest(ITEM_COLLECTED_GENERAL_BOX, Kind.GENERAL_SKIN, 9999, SHOT, SUNSET);
  expect([cardsOf(box).length, selectedOf(box)]).toEqual([2, 0]);
  expect(tipOf(box)).toBe('若已拥有，则折换资财　黄金*100 万能秘籍*5');
  tap(cardsOf(box)[1].node);
  // The player lacks SUNSET, so the tip about the exchange goes away.
  expect([selectedOf(box), tipOf(box)]).toEqual([1, null]);
  tap(confirm(box));
  // The index counts rewards, not cards: SUNSET is card 1 but reward 2, because the unknown 9999
  // still takes place 0.
  expect(server.requests).toEqual([
    [Protocol.C_2_S_USE_GENERAL_SKIN_CHEST, { index: 2, ep_db_id: CHEST }],
  ]);
  // The dialog waits for the answer before it closes.
  expect(dialog()).not.toBeNull();
  server.answer(Protocol.S_2_C_USE_GENERAL_SKIN_CHEST, { index: 2, ep_db_id: CHEST });
  expect(dialog()).toBeNull();
});

test('a chest of generals gives somebody new, or souls', async () => {
  const known = LVBU.purple;
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, {
    is_over: -1,
    generals: [Object.assign(new GeneralInfo(), { id: known })],
  });
  const first = await openChest(ITEM_NEW_ROLE_GENERAL_BOX, Kind.GENERAL, known, 20);
  // In this kind of chest a general whom the player has cannot be chosen: the selection starts at
  // card 1, and a tap on card 0 does not move it.
  expect([selectedOf(first), tipOf(first)]).toEqual([1, '乱世初临，择一良将同行']);
  tap(cardsOf(first)[0].node);
  expect(selectedOf(first)).toBe(1);
  UIManager.instance.hideAll();

  const box = await openChest(ITEM_ROLE_GENERAL_BOX, Kind.GENERAL, known, 20);
  // The other kind lets him be chosen and tells what he turns into.
  expect([selectedOf(box), tipOf(box)]).toEqual([0, '若已拥有，则折换资财　将魂*1,000']);
  tap(confirm(box));
  const choice = { index: 0, ep_db_id: CHEST };
  expect(server.requests).toEqual([[Protocol.C_2_S_USE_GENERAL_CHEST, choice]]);
  server.answer(Protocol.S_2_C_USE_GENERAL_CHEST, { ...choice, num: 1000 });
  // The number in the toast is the one from the answer.
  expect([toasts, dialog()]).toEqual([['获得将魂 1000'], null]);
});

test('a chest with nothing to choose cannot be confirmed, and one that is gone closes', async () => {
  // Coins are no choice in a chest of generals, so there is no card and the button is disabled.
  const box = await openChest(ITEM_ROLE_GENERAL_BOX, Kind.COIN, 100);
  expect([cardsOf(box).length, confirm(box).getComponent(Button)?.interactable]).toEqual([
    0,
    false,
  ]);
  UIManager.instance.hideAll();
  // No chest with this id is in the store, so the dialog does not stay open.
  DialogUtil.showSpecialDialog(ViewModule.COLLECTED_GENERAL_VIEW, null, 12345);
  await settle();
  expect(dialog()).toBeNull();
});

test('a new look is revealed once the light has broken out; a tap ends it at any time', async () => {
  // The view opens by this answer alone, without a tap.
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_SKIN_ACTIVITE, { skin_id: GOD_OF_WAR, is_skin: 1 });
  await settle();
  const view = () => UIManager.instance.getView(ViewModule.COLLECTED_GENERAL_EFFECT_VIEW);
  const stage = view()!.node;
  const look = stage.find('bg')!;
  expect(look.active).toBe(false);
  // The look appears after the clock has been run on by hand; before that its node is inactive.
  clock.run(2);
  await settle();
  expect([look.active, textAt('writing/title', look), textAt('foot/name', look)]).toEqual([
    true,
    '吕布·战神',
    '吕布',
  ]);
  expect(stage.find('effect_node')!.children).toHaveLength(1);
  tap(stage);
  expect(view()).toBeNull();
});
