/*
 * Plays the search for confidants through the opened view against a test server: the terrace,
 * leaving a place by hand, and tours that meet chosen people by themselves. Stage, role, server
 * and toasts are created once and shared, so state and pending timers can outlast a test. Before
 * each test the same company is sent, the view is opened and the recorded requests and toasts are
 * emptied. The tests then feed in answers and clock time and check labels, questions, requests or
 * the role's state.
 */
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ConfidantInfo } from '@/network/protocol/ProtocolConfidant';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { ConfidantSearchPanel } from './ConfidantSearchPanel';
import { ConfidantTongQueItem } from './ConfidantTongQueItem';

/** Ids of 蔡文姬, of 甄姬, who is won by gifts, and of 绸缎商, 粮商 and 摇橹老翁. */
const [CAI, ZHEN] = [4, 3];
const [SILK, GRAIN, OARSMAN] = [24, 25, 107];

const { role, server, toasts } = await openTestStage();
vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
let panel: ConfidantSearchPanel;

/**
 * Answers as the server would with a place and the people there; the other fields keep the
 * defaults of the message. The shift yields -2147483648, since it works on signed 32-bit numbers.
 */
const tell = (placeId: number, npc: number[]) =>
  server.answer(Protocol.S_2_C_CONFIDANT_INFO, {
    ...new Protocol_S2C_ConfidantInfo(),
    cdTime: 1 << 31,
    placeId,
    npc,
  });

beforeEach(async () => {
  role.gold = 1000;
  tell(2, [OARSMAN, SILK, ZHEN, CAI, GRAIN]);
  const { node } = await openView(ViewModule.CONFIDANT_VIEW);
  for (const npcId of [ZHEN, CAI]) {
    const state = { npcId, level: 1, exp: 0, happyLevel: 0, lockTime: 0 };
    server.answer(Protocol.S_2_C_CONFIDANT_PERSONAL_INFO, state);
  }
  const [first] = node.find('bg/rightView')!.children;
  panel = first.getComponent(ConfidantSearchPanel)!;
  // Drops what opening the view has caused, so that a test counts only its own requests and
  // toasts.
  server.requests.length = 0;
  toasts.length = 0;
});

test('the terrace shows who has become a confidant, and who has left', () => {
  const [first] = StaticData.instance.womenJson.getTongQueIds();
  panel.onTongQue();
  const scroll = panel.node.getComponentsInChildren(ConfidantTongQueItem)[0].node;
  const seal = scroll.find('hung/confidantIcon')!;
  // The terrace stays open between the two answers, and the seal is looked up just once. The test
  // thus also requires that the existing scroll is updated, not replaced.
  const seen = [[{ ident: first, level: 12, happyLv: 0 }], []].map((confidants) => {
    server.answer(Protocol.S_2_C_CONFIDANT_INFO, {
      ...new Protocol_S2C_ConfidantInfo(),
      confidants,
    });
    return seal.active;
  });
  expect(seen).toEqual([true, false]);
});

test('whose scroll was only looked at is no acquaintance yet', () => {
  const ids = StaticData.instance.womenJson.getTongQueIds();
  // Level 0 stands for a lady merely looked at, level 1 for one who has been met. As only one lady
  // is changed, the level equals the expected count.
  const known = [0, 1].map((level) => {
    const state = { npcId: ids[0], level, exp: 0, happyLevel: 0, lockTime: 0 };
    server.answer(Protocol.S_2_C_CONFIDANT_PERSONAL_INFO, state);
    panel.onTongQue();
    const [label] = panel.node
      .getComponentsInChildren(Label)
      .filter(({ node }) => node.name === 'known');
    return label?.text;
  });
  expect(known).toEqual([0, 1].map((met) => getText('confidant.terrace.known', ids.length, met)));
});

test.each([
  ['甘夫人', 10, 'confidant.hint.text2'],
  ['蔡文姬', CAI, 'confidant.hint.text1'],
  ['貂蝉', 1, null],
  ['绸缎商', SILK, 'confidant.hint.text3'],
  ['颍川荀氏', 93, 'confidant.hint.text4'],
  ['摇橹老翁', OARSMAN, null],
])('whether the player is asked before he leaves %s behind', async (_name, id, key) => {
  tell(2, [id]);
  panel.onOther();
  await settle();
  const box = question()?.node;
  const text = box?.getComponentsInChildren(RichText).map((one) => one.text);
  // A null key means that no question may appear; both sides are then null.
  expect(text?.join() ?? null).toEqual(key && expect.stringContaining(getText(key)));
  // While the question is open nothing may have been sent; without a question the search goes out
  // at once.
  expect(server.sent(Protocol.C_2_S_CONFIDANT_SEARCH)).toHaveLength(key ? 0 : 1);
});

test('a search that leads nowhere else was one too many for today', () => {
  const search = (placeId: number, npc: number[]) => {
    panel.onOther();
    question()?.onConfirm();
    tell(placeId, npc);
    clock.run(1);
  };
  // Leads from place 2 to place 3, which is a real change and brings no toast. The next search
  // names place 3 again and does.
  search(3, [OARSMAN]);
  expect(toasts).toEqual([]);
  search(3, [OARSMAN, 0]);
  expect(toasts).toEqual(['街上还是方才那些人，过些时候再来吧']);
});

test('searches by themselves meet the chosen ones, each once, and search on for gold', () => {
  const [nMap, cMap] = [
    [SILK, GRAIN],
    [ZHEN, CAI],
  ].map((ids) => new Map(ids.map((id) => [id, id])));
  EventCenter.instance.emit(EventEnum.CONFIDANT_START_AUTO_FIND, { times: 4, nMap, cMap });
  const visits: unknown[] = [];
  for (let step = 0; step < 4; step++) {
    // Reads the latest request, which must exist: the tour has to send a new one in each of the
    // four steps.
    const [id, request] = server.requests.at(-1)!;
    const { npcId } = Object(request);
    visits.push(npcId ?? id);
    // Emptied before the answer, so that the next step cannot mistake this request for a new one.
    server.requests.length = 0;
    if (id === Protocol.C_2_S_CONFIDANT_TALK) {
      const talk = { npcId, op: 0, ident: 1, happlyLevel: 0, num: 1, add_exp: 40 };
      server.answer(Protocol.S_2_C_CONFIDANT_TALK, talk);
    } else if (id === Protocol.C_2_S_CONFIDANT_NPC_REWARD) {
      server.answer(Protocol.S_2_C_CONFIDANT_NPC_REWARD, { npcId, rewardId: 1 });
    }
    clock.run(1);
  }
  // The order is that of the people in the place, not that of the choice: the merchant, CAI, then
  // the second merchant. ZHEN is chosen too but passed over, and with nobody left the tour
  // searches for gold.
  expect(visits).toEqual([SILK, CAI, GRAIN, Protocol.C_2_S_CONFIDANT_ADVANCED_SEARCH]);
  UIManager.instance.hide(ViewModule.CONFIDANT_VIEW);
  expect(role.confidant.isAutoTalking).toBe(false);
});

test('a search for gold that brings nobody ends the tour, as does a meeting that the server does not grant', () => {
  const tour = (id: number) => {
    const nMap = new Map([[id, id]]);
    EventCenter.instance.emit(EventEnum.CONFIDANT_START_AUTO_FIND, {
      times: 4,
      nMap,
      cMap: new Map(),
    });
  };
  // What the last test has asked for runs out.
  clock.run(6, 0.1);
  toasts.length = 0;
  tell(2, [SILK]);
  // The chosen one is not in this place, so the tour must search at once; the answer then brings
  // no new people.
  tour(GRAIN);
  server.answer(Protocol.S_2_C_CONFIDANT_ADVANCED_SEARCH, { ret: 1 });
  clock.run(2, 0.1);
  expect([role.confidant.isAutoTalking, toasts]).toEqual([
    false,
    [getText('confidant.search.over')],
  ]);
  tour(SILK);
  // The person is taken out of the list as soon as the tour turns to him, before the server has
  // answered.
  expect(role.confidant.npcIdArr).toEqual([-1]);
  // No reward arrives in this time, so the tour ends and he is put back.
  clock.run(7, 0.1);
  expect([role.confidant.isAutoTalking, role.confidant.npcIdArr]).toEqual([false, [SILK]]);
  tour(SILK);
  server.answer(Protocol.S_2_C_CONFIDANT_NPC_REWARD, { npcId: SILK, rewardId: 1 });
  // This time the reward was granted before the stop, so he must not come back.
  panel.stopAutoFind();
  expect(role.confidant.npcIdArr, 'whom he has met is gone').toEqual([-1]);
});

test('who takes nothing but gifts is no company for it', () => {
  const cMap = new Map([[ZHEN, ZHEN]]);
  const choice = { times: 4, nMap: new Map<number, number>(), cMap };
  EventCenter.instance.emit(EventEnum.CONFIDANT_START_AUTO_FIND, choice);
  // She is present in the place, yet the tour does not even start; a single toast tells the
  // player.
  expect([role.confidant.isAutoTalking, toasts.length]).toEqual([false, 1]);
  expect(server.sent(Protocol.C_2_S_CONFIDANT_ADVANCED_SEARCH)).toEqual([]);
});
