/*
 * Drives the workshop for exclusive weapons through its real page: answers of a fake server fill
 * the list, taps on nodes stand for the player, and the tests read labels, buttons and the
 * requests sent. Each test begins with its own call of `open`, which shows the page, tells it what
 * the player holds and then empties the records of toasts and requests. The variable `page` is
 * shared by the helpers below, so they work only after `open` has set it.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, Label, type Node, RichText } from '@/engine';
import { GeneralWeaponHeadItem } from '@/modules/general/weapon/GeneralWeaponHeadItem';
import { Protocol } from '@/network/protocol/Protocol';
import { EquipmentWeaponIconItem } from './EquipmentWeaponIconItem';

/** The drawing of 关羽's weapon; its pieces follow it. */
const DRAWING = 1010;
/**
 * Gives 1011 to 1014, one type for each corner of the drawing.
 */
const PIECES = [1, 2, 3, 4].map((corner) => DRAWING + corner);
/** The common piece of the lower left corner. */
const COMMON_PIECE = 5;
const COST = 50;

const { role, server, toasts } = await openTestStage();
vi.spyOn(role, 'level', 'get').mockReturnValue(320);
vi.spyOn(role, 'countryId', 'get').mockReturnValue(1);
let page: Node;

beforeEach(() => {
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
});

type Held = readonly [type: number, num: number];

/**
 * Plays one round of the server's report: a message for each material, then the end message with
 * the stone. The clock runs on half a second so that the page can take in the new state.
 */
function tell(stone: number, ...materials: readonly Held[]): void {
  for (const [type, num] of materials) {
    server.answer(Protocol.S_2_C_EXCLUSIVE_WEAPON_RESOURCES, { objects: [{ type, num }] });
  }
  server.answer(Protocol.S_2_C_EXCLUSIVE_WEAPON_RESOURCES_END, { stone });
  clock.run(0.5, 0.1);
}

/**
 * Toasts and requests of the opening are dropped at the end, so a test compares just what its own
 * steps cause.
 */
async function open(stone: number, ...materials: readonly Held[]): Promise<void> {
  const type = MOUDLE_TYPE.MOUDLE_EQUIP_PRIVATE_WEAPON;
  const window = await openView(ViewModule.COMMON_VIEW, type);
  page = window.node.find(`container/${type}`)!;
  tell(stone, ...materials);
  toasts.length = 0;
  server.requests.length = 0;
}

const entries = () => page.getComponentsInChildren(EquipmentWeaponIconItem);
const at = (path: string) => page.find(`weaponNode/${path}`)!;
const nameLine = () => at('middleNode/nameSp/rt').getComponent(RichText)!.text;
const canCompose = () => at('bottomNode/composeBtn').getComponent(Button)!.interactable;

test('pieces of one drawing are one entry; a common one completes it on trial', async () => {
  const [first, second, , last] = PIECES;
  // Corner three is missing, so the line says 3/4 although 2 + 1 + 3 = 6 pieces are held. The
  // entry carries the type of the first piece, 1011. Type 1020 with number 0 and type 9 get no
  // entry.
  await open(
    COST,
    [first, 2],
    [second, 1],
    [last, 3],
    [COMMON_PIECE, 1],
    [DRAWING + 10, 0],
    [9, 4],
  );
  const [own, common, ...others] = entries().map(({ itemData }) => itemData);
  expect([own?.type, own?.num, common?.num, others]).toEqual([DRAWING + 1, 6, 1, []]);
  expect(nameLine()).toContain('3/4');
  expect([canCompose(), at('spNode/debrisNode/sp2').active]).toEqual([false, true]);

  // Places count from 0, so `debrisSp2` is the empty place of corner three, which the common piece
  // can fill.
  tap(at('bottomNode/debrisSp2/empty/addPic'));
  await settle();
  const question = UIManager.instance.getView(ViewModule.EQUIP_WEAPON_REPLACE)!;
  tap(question.node.find('panel/comformBtn')!);
  expect(nameLine()).toContain('4/4');
  expect([canCompose(), at('spNode/debrisNode/sp2').active]).toEqual([true, false]);
  // Putting in the common piece is a matter of the client alone until the player composes.
  expect(server.requests).toEqual([]);
});

test('a composed drawing is chosen at once, and the list still answers to taps', async () => {
  await open(COST, ...PIECES.map((piece): Held => [piece, 2]));
  tap(at('bottomNode/composeBtn'));
  await settle();
  question()!.onConfirm();
  expect(server.requests).toContainEqual([
    Protocol.C_2_S_EXCLUSIVE_WEAPON_COMPOSE,
    { targetObject: DRAWING },
  ]);
  server.answer(Protocol.S_2_C_EXCLUSIVE_WEAPON_COMPOSE, { success: 1, target: DRAWING });
  // The second report follows the answer: the drawing is there, one piece of each corner is used
  // up and no stone is left.
  tell(0, [DRAWING, 1], ...PIECES.map((piece): Held => [piece, 1]));
  expect(toasts).toEqual(['恭喜获得：青龙偃月刀图纸']);
  expect(at('gotNum').getComponent(Label)!.text).toContain('1');
  expect([at('wholeNode').active, at('bottomNode').active]).toEqual([true, false]);

  // The whole drawing now comes first, so the pieces are entry 1. They are still complete with
  // 4/4, but without stone the button stays off.
  tap(entries()[1].node);
  expect([nameLine().includes('4/4'), canCompose()]).toEqual([true, false]);
});

test('who has sold a piece finds the list as it was', async () => {
  const held = PIECES.map((piece): Held => [piece, 2]);
  await open(0, [1020, 1], [1030, 1], ...held);
  const before = entries().map(({ node }) => node);
  // Two whole drawings stand before the pieces, which makes entry 2 the one to keep selected.
  tap(before[2]);
  server.answer(Protocol.S_2_C_EXCLUSIVE_WEAPON_SELL, { ident: PIECES[0], num: 1 });
  tell(20, [1020, 1], [1030, 1], [PIECES[0], 1], ...held.slice(1));
  // The same node objects must be found again, not just equal data: the list may not be built anew
  // after a sale.
  expect(entries().map(({ node }) => node)).toEqual(before);
  expect(before.map((node) => node.find('spSelected')!.active)).toEqual([false, false, true]);
  // Two pieces less the one sold leave one for the one that is needed.
  expect(at('bottomNode/debrisSp0/got/num').getComponent(Label)!.text).toBe('1/1');
});

test('a whole drawing leads to the hall, where its weapon hangs', async () => {
  await open(0, [1030, 1]);
  tap(at('middleNode/jumpBtn'));
  await settle();
  clock.run(0.5, 0.1);
  const window = UIManager.instance.getView(ViewModule.COMMON_VIEW)!;
  const type = MOUDLE_TYPE.MOUDLE_GENERAL_PRIVATE_WEAPON;
  // The hall opens without any weapon owned, and still the head belonging to the drawing must be
  // the selected one.
  server.answer(Protocol.S_2_C_EXCLUSIVE_WEAPON_INFOS, { weapons: [] });
  clock.run(1, 0.1);
  const heads = window.node
    .find(`container/${type}`)!
    .getComponentsInChildren(GeneralWeaponHeadItem);
  const chosen = heads.filter(({ node }) => node.find('spSelected')!.active);
  expect(chosen.map(({ itemData }) => itemData?.name)).toEqual(['龙胆亮银枪']);
});

test('of a single piece no more than one can be sold', async () => {
  await open(0, [PIECES[0], 1]);
  tap(at('bottomNode/debrisSp0/got/decomposeBtn'));
  await settle();
  const panel = UIManager.instance.getView(ViewModule.EQUIP_WEAPON_DECOMPOSE)!.node.find('panel')!;
  // With one piece held, one is both the least and the most, so none of the three buttons may move
  // the number.
  for (const button of ['minusBtn', 'addBtn', 'maxBtn']) {
    tap(panel.find(button)!);
  }
  expect(panel.find('num')!.getComponent(Label)!.text).toBe('1');
  expect(panel.find('info')!.getComponent(RichText)!.text).toContain('20');
  tap(panel.find('comformBtn')!);
  const request = [Protocol.C_2_S_EXCLUSIVE_WEAPON_SELL, { ident: PIECES[0], num: 1 }];
  expect(server.requests).toEqual([request]);
});

test('the common drawing is neither taken apart nor led to a general', async () => {
  // Type 2 counts as a drawing, as its number is shown, but it has neither the node for whole
  // drawings nor the jump button.
  await open(0, [2, 1]);
  expect([at('wholeNode').active, at('middleNode/jumpBtn').active]).toEqual([false, false]);
  expect(at('gotNum').active).toBe(true);
});
