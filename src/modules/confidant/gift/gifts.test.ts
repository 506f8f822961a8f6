/*
 * Plays the gift panel, the dialog for many gifts and the stranger's bar against a test server.
 * Each test feeds in messages as if the server had sent them, taps nodes found by their path, and
 * then compares the shown texts, the toasts or the talk requests that went out. The helpers meet,
 * openGifts and talks cover the common steps, and settle is awaited wherever views need time to
 * react.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { CONFIDANT_SHOW_TYPE } from '@/core/enum/ConfidantEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, EditBox, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ConfidantInfo } from '@/network/protocol/ProtocolConfidant';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';

/** Ids of 貂蝉, and of 甄姬, who accepts only rare gifts from a stranger. */
const [DIAO, ZHEN] = [1, 3];
/**
 * Ordinary gifts, which the gift panel can offer.
 */
const [ROUGE, FAN, MIRROR] = [1, 2, 3];
/**
 * The gift panel offers neither of these: PILLOW is a rare gift, which the last test sends to a
 * stranger.
 */
const [PILLOW, NO_GIFT] = [19, 999];

const { role, server, toasts } = await openTestStage();
// Whatever function is asked about counts as open, so no lock on a feature stands in the way of
// the views.
vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);

/**
 * Makes a lady known through the same message the game would get, then returns the record the
 * model keeps for her. The non-null assertion relies on the model handling the answer at once.
 */
function meet(npcId: number, level: number): ConfidantData {
  const state = { npcId, level, exp: 0, happyLevel: 0, lockTime: 0 };
  server.answer(Protocol.S_2_C_CONFIDANT_PERSONAL_INFO, state);
  return role.confidant.npcInfoMap.get(npcId)!;
}
type Gifts = readonly (readonly [ident: number, count: number])[];
/**
 * Builds the body of both gift list messages, in which the number of entries travels beside the
 * entries.
 */
const listed = (gifts: Gifts) => ({
  count: gifts.length,
  famous: gifts.map(([ident, count]) => ({ ident, count })),
});
const textAt = (node: Node, path: string) => node.find(path)!.getComponent(Label)!.text;
/**
 * Picks the values of the talk requests out of everything sent, so an empty array means that
 * nothing was given.
 */
const talks = () =>
  server.requests.flatMap(([id, values]) => (id === Protocol.C_2_S_CONFIDANT_TALK ? [values] : []));

async function openGifts(gifts: Gifts, level = 30): Promise<Node> {
  const { node } = await openView(ViewModule.CONFIDANT_FAMOUS_PANEL, meet(DIAO, level));
  server.answer(Protocol.S_2_C_CONFIDANT_FAMOUS_INFO, listed(gifts));
  await settle();
  // Requests made while the view opened are dropped, so that talks() reports just what the test
  // causes.
  server.requests.length = 0;
  return node;
}

test('only ordinary gifts that are there are offered, each kind once', async () => {
  const view = await openGifts([
    [FAN, 2],
    [ROUGE, 0],
    [NO_GIFT, 5],
    [PILLOW, 5],
    [MIRROR, 1],
    [FAN, 3],
  ]);
  // The two entries for FAN are added up, 2 + 3 = 5, while ROUGE with 0 pieces, the unknown id and
  // the rare PILLOW get no cell.
  const cells = view.find('frame/scroll/view/content')!.children;
  const shown = cells.map((cell) => [textAt(cell, 'name'), textAt(cell, 'gift/numLb')]);
  expect(shown).toEqual([
    ['素绢团扇', '5'],
    ['鎏金铜镜', '1'],
  ]);
  // The first cell is selected without a tap.
  expect(textAt(view, 'frame/itemBg/itemName')).toBe('素绢团扇');
  tap(cells[1]);
  tap(view.find('frame/sendBtn')!);
  expect(talks()).toEqual([{ npcId: DIAO, ident: MIRROR, num: 1 }]);
  expect(UIManager.instance.getView(ViewModule.CONFIDANT_FAMOUS_PANEL)).toBeNull();
});

test('who has no gift is told where there are some', async () => {
  const view = await openGifts([]);
  expect([view.find('frame/empty')!.active, view.find('frame/itemBg')!.active]).toEqual([
    true,
    false,
  ]);
  // Both buttons must give the same hint, hence two equal toasts and no request.
  for (const name of ['sendBtn', 'oneKeySendBtn']) {
    tap(view.find(`frame/${name}`)!);
  }
  expect([toasts, talks()]).toEqual([Array(2).fill(getText('confidant.hint.text13')), []]);
});

test('many gifts at once are no more than are left when the player decides', async () => {
  const gifts = await openGifts([[ROUGE, 8]]);
  tap(gifts.find('frame/oneKeySendBtn')!);
  await settle();
  const dialog = UIManager.instance.getView(ViewModule.CONFIDANT_ONE_KEY_FAMOUS)!;
  const view = dialog.node;
  const field = view.find('bg/editbox')!.getComponent(EditBox)!;
  expect([field.text, textAt(view, 'bg/tip')]).toEqual(['1', '亲密 +10']);
  // One ROUGE adds 10, so the limit of 8 owned pieces gives +80.
  dialog.onMax();
  expect([field.text, textAt(view, 'bg/tip')]).toEqual(['8', '亲密 +80']);
  // Another screen has sent some gifts meanwhile.
  server.answer(Protocol.S_2_C_CONFIDANT_FAMOUS_INFO, listed([[ROUGE, 3]]));
  // The dialog still holds 8 while the shared map now says 3, so the count is refused instead of
  // being lowered.
  tap(view.find('bg/btnSure')!);
  expect([talks(), toasts]).toEqual([[], [getText('confidant.gift.gone')]]);
});

test('most gifts at once are as many as lead to the highest level', async () => {
  const { womanLevelJson: levels, famous } = StaticData.instance;
  const top = levels.getWomanMaxLv();
  // One level below the top with no experience, just one level's need is left, and 9999 pieces
  // keep the stock from being the limit.
  const gifts = await openGifts([[MIRROR, 9999]], top - 1);
  tap(gifts.find('frame/oneKeySendBtn')!);
  await settle();
  UIManager.instance.getView(ViewModule.CONFIDANT_ONE_KEY_FAMOUS)!.onMax();
  tap(UIManager.instance.getView(ViewModule.CONFIDANT_ONE_KEY_FAMOUS)!.node.find('bg/btnSure')!);
  const { iconType } = role.confidant.npcInfoMap.get(DIAO)!;
  // Rounded up like the dialog's own result, because a last gift that is partly wasted still
  // completes the level.
  const num = Math.ceil(levels.getExpLimit(top, iconType) / famous.getItemById(MIRROR)!.effect);
  expect(talks()).toEqual([{ npcId: DIAO, ident: MIRROR, num }]);
});

test('who can become no dearer gets many gifts never, and one after a question', async () => {
  const gifts = await openGifts([[ROUGE, 8]], StaticData.instance.womanLevelJson.getWomanMaxLv());
  tap(gifts.find('frame/oneKeySendBtn')!);
  await settle();
  // At the highest level no gift is useful, so the dialog answers with a toast and sends nothing.
  tap(UIManager.instance.getView(ViewModule.CONFIDANT_ONE_KEY_FAMOUS)!.node.find('bg/btnSure')!);
  tap(gifts.find('frame/sendBtn')!);
  await settle();
  // The single gift is not sent yet either: its request waits for the answer to the question.
  expect([toasts, talks()]).toEqual([[getText('confidant.hint.text12')], []]);
  question()!.onConfirm();
  expect(talks()).toEqual([{ npcId: DIAO, ident: ROUGE, num: 1 }]);
});

test('the bar for a stranger keeps its choice until that gift is used up', async () => {
  server.answer(Protocol.S_2_C_CONFIDANT_INFO, new Protocol_S2C_ConfidantInfo());
  const { node } = await openView(ViewModule.CONFIDANT_VIEW);
  const lady = meet(ZHEN, 2);
  role.confidant.npcIdArr.push(ZHEN);
  const choice = { data: lady, type: CONFIDANT_SHOW_TYPE.CONFIDANT };
  EventCenter.instance.emit(EventEnum.CONFIDANT_CHOOSE_CONFIDANT, choice);
  // Each call replaces the whole list of rare gifts, as a new message from the server does.
  const tell = (gifts: Gifts) =>
    server.answer(Protocol.S_2_C_CONFIDANT_RED_FAMOUS_INFO, listed(gifts));
  tell([
    [11, 1],
    [PILLOW, 2],
  ]);
  await settle();
  const banner = node.find('bg/rightView/confidant_info_panel/bg/tongQueBanner')!;
  const cells = () => banner.find('giftScroll/view/content')!.children;
  const send = () => {
    clock.run(1);
    // Cleared before the tap, so each call of send returns its own request alone.
    server.requests.length = 0;
    tap(banner.find('btnSend')!);
    const joy = { npcId: ZHEN, op: 1, ident: PILLOW, num: 1, add_exp: 0, happlyLevel: 0 };
    server.answer(Protocol.S_2_C_CONFIDANT_TALK, joy);
    return talks();
  };
  tap(cells()[1]);
  expect(send()).toEqual([{ npcId: ZHEN, ident: PILLOW, num: 1 }]);
  // PILLOW moves from the second place to the first and the number of cells changes, so the choice
  // must survive a rebuild.
  tell([[PILLOW, 1]]);
  await settle();
  expect(send()).toEqual([{ npcId: ZHEN, ident: PILLOW, num: 1 }]);
  // Without PILLOW in the list nothing is selected, although another gift is there, so the tap
  // ends in a hint.
  tell([[11, 1]]);
  await settle();
  expect(send()).toEqual([]);
  expect(toasts.at(-1)).toBe(getText('confidant.hint.text13'));
});
