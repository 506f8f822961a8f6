/*
 * Plays the tavern through its views, with a server that answers only when a test says so and a
 * clock that moves only by hand. Most tests enter with chosen guests, tap or start a run, and then
 * compare the ids of the requests and the messages shown. The stage, the role and these two lists
 * are shared by the whole file, so beforeEach sets back what the tests change, and enter empties
 * the lists once the view is open. Further groups cover the saved settings, the points for
 * generals and the panel that starts a run.
 */
import { middleOf, tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import type { Tavern } from '@/cache/tavern/Tavern';
import { EventEnum } from '@/core/enum/EventEnum';
import { TAVERN_NPC_TYPE as Type } from '@/core/enum/TavernEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, EditBox, isGrey, Label, type Node, screen, Toggle } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';

/** A veteran, 黄石公, a guest of the festival, 文凤卿, and 张飞. */
const [VETERAN, TEACHER, RETURNER, SPECIAL, ZHANG_FEI] = [1, 108, 202, 301, 203];
const PUPIL = 509;

const { role, server, toasts } = await openTestStage();
// Holds for the whole file, so the god and the teaching are open in each test.
vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
let tavern: Tavern;

beforeEach(() => {
  ({ tavern } = role);
  role.gold = 1000;
  Object.assign(tavern, { isAuto: false, autoCount: 0, autoGeneralList: [], autoNpcList: [] });
  Object.assign(tavern, { isGeneral: false, isNpc: false, isBackNpc: false, isDrink: false });
  const general = { id: PUPIL, reincarnation_times: 2, tavern_add_leader: 0, battle_soldier_id: 1 };
  const generals = [Object.assign(new GeneralInfo(), general)];
  // Sends the pupil anew with 0 points learned, so that what one test teaches him does not count
  // in the next.
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
  toasts.length = 0;
});

type Guest = [npcId: number, npcType: Type];
const infosOf = (guests: Guest[]) => guests.map(([npcId, npcType]) => ({ npcId, npcType }));

/** Sends the state of the tavern. */
const tell = (guests: Guest[], talkCounts = 0, immortal = 0) =>
  server.answer(Protocol.S_2_C_TAVERN_LOAD_TAVERN_INFO, {
    immortal,
    cityId: 1,
    talkCounts,
    immNpcs: [{ npcId: SPECIAL, recruitCount: 130, isRecruited: 0 }],
    npcInfos: infosOf(guests),
  });

/**
 * The state is told after entering, as the server would answer the view's opening.
 */
async function enter(guests: Guest[], talkCounts = 0, immortal = 0): Promise<Node> {
  tavern.enter();
  tell(guests, talkCounts, immortal);
  await settle();
  // Longer than the half second after which new guests are seated.
  clock.run(0.6);
  // Emptied only now, so that the requests made by entering do not show up in what a test expects.
  server.requests.length = 0;
  toasts.length = 0;
  return UIManager.instance.getView(ViewModule.TAVERN_VIEW)!.node;
}

const { C_2_S_TAVERN_TALK_WITH_NPC: TALK, C_2_S_TAVERN_INVITE_FOR_DRINK: DRINK } = Protocol;
const sent = () => server.requests.map(([id]) => id);
/**
 * The index follows the order in which the rows were added, not the places at the tables.
 */
const tapGuest = (view: Node, index: number) =>
  tap(view.find('npcPanel')!.children[index].find('mainBg')!);
const textAt = (node: Node, path: string) => node.find(path)!.getComponent(Label)!.text;
/**
 * Does nothing when no question is open. The first settle lets the box appear, the second lets the
 * consequences of the tap happen.
 */
async function confirm(): Promise<void> {
  await settle();
  const box = question()?.node;
  if (box) {
    tap(box.find('spBg/bottomBar/layout/confirm')!);
    await settle();
  }
}
/**
 * A res of 1 grants the talk; a test passes 0 to have it refused.
 */
const answerTalk = ([npcId, npcType]: Guest, talkCounts: number, res = 1) =>
  server.answer(Protocol.S_2_C_TAVERN_TALK_WITH_NPC, { res, talkCounts, npcType, npcId });

describe('settings', () => {
  test.each([
    [[1], true],
    ['1', true],
    [1, true],
    [[], false],
    ['0', false],
    ['', false],
    [null, false],
    ['yes', false],
    [undefined, false],
  ])('%j reads as %s', (isBackNpc, isSet) => {
    // The 1 counts in a list, as text or as a bare number. Other text, an empty list and a missing
    // value all read as false.
    tavern.parseTavernData({ tavern: { isBackNpc } });
    expect(tavern.isBackNpc).toBe(isSet);
  });

  test('are written as they are read, beside those of other versions', () => {
    const config = { other: 1, tavern: { later: 2 } };
    Object.assign(tavern, {
      isDrink: true,
      isBackNpc: true,
      autoCount: 25,
      autoNpcList: [TEACHER],
    });
    tavern.saveTavernData(config);
    // Keys that this code does not know, here other and later, have to survive the saving. Note
    // the two forms of a set flag: '1' for isDrink, but [1] for isBackNpc.
    expect(config).toMatchObject({
      other: 1,
      tavern: { later: 2, isDrink: '1', isNpc: '0', isBackNpc: [1], count: '25', nNpc: [TEACHER] },
    });
    // Changed before reading, so that the values expected below can only come from the config.
    Object.assign(tavern, { isDrink: false, autoCount: 0, autoNpcList: [] });
    tavern.parseTavernData(config);
    expect(tavern).toMatchObject({ isDrink: true, autoCount: 25, autoNpcList: [TEACHER] });
  });

  test.each([null, 'old', [1]])('%j in their place is not read, and replaced', (old) => {
    tavern.isDrink = true;
    const config = { tavern: old };
    tavern.parseTavernData(config);
    tavern.saveTavernData(config);
    // The way through JSON matters for the old value [1]: fields set on an array would be lost in
    // the text, so the list must really have been replaced by an object.
    expect(JSON.parse(JSON.stringify(config))).toMatchObject({ tavern: { isDrink: '1' } });
  });
});

test('the door opens with the level of the main hall that announces it', async () => {
  // The level is looked up by the name of the function instead of being written down, and the test
  // then stands one level below it.
  const opened = StaticData.instance.levelFunction
    .getLevelFunctions()
    .find(({ funcItemAry }) => funcItemAry.some(({ name }) => name === '酒馆'))!;
  const level = vi.spyOn(role, 'level', 'get').mockReturnValue(opened.level - 1);
  server.requests.length = 0;
  tavern.enter();
  // Too low a level leads to a message only; not even the state is asked for.
  expect([sent(), toasts]).toEqual([[], ['需先将主城升至7级']]);
  level.mockReturnValue(opened.level);
  expect(await enter([[VETERAN, Type.NORMAL]])).toBeTruthy();
  level.mockRestore();
});

describe('talks by hand', () => {
  test('the door leads in, and nothing else', async () => {
    // News about the tavern alone must not open its view.
    tell([[VETERAN, Type.NORMAL]]);
    await settle();
    expect(UIManager.instance.getView(ViewModule.TAVERN_VIEW)).toBeNull();
    const view = await enter([
      [VETERAN, Type.NORMAL],
      [ZHANG_FEI, Type.GENERAL],
      [RETURNER, Type.BACK],
      [9999, Type.NORMAL],
    ]);
    // Not each guest that is sent gets a row: of these four, two do.
    expect(view.find('npcPanel')!.children).toHaveLength(2);
    expect(textAt(view, 'board/leftTimes')).toBe(`${getText('dialog.tavern.leftTimes')}6`);
  });

  test('free ones begin at once, one at a time; later ones ask for their price', async () => {
    const guests: Guest[] = [
      [VETERAN, Type.NORMAL],
      [2, Type.NORMAL],
    ];
    // Five talks are made, so the sixth is still free.
    const view = await enter(guests, 5);
    tapGuest(view, 0);
    // Comes while the first request is open, and is therefore dropped without being kept for
    // later.
    tapGuest(view, 1);
    expect(sent()).toEqual([TALK]);
    answerTalk(guests[0], 6);
    tap(view.find('popPanelNode/tavern_talk_panel/panel/btnOk')!);
    clock.run(0.5);
    // The sixth talk is made by now, so this tap only brings up the question, and the list of
    // requests stays as it was until confirm.
    tapGuest(view, 0);
    await settle();
    expect(sent()).toEqual([TALK]);
    await confirm();
    expect(sent()).toEqual([TALK, TALK]);
  });

  test('a price that has risen since the question is asked for anew', async () => {
    const guest: Guest = [VETERAN, Type.NORMAL];
    const view = await enter([guest], 7);
    tapGuest(view, 0);
    await settle();
    // Raises the count from 7 to 9, and with it the price, while the question is open.
    tell([guest], 9);
    // Agrees to the old price. That sends nothing and brings up a second question, which the next
    // confirm answers.
    await confirm();
    expect(sent()).toEqual([]);
    clock.tick(0.4);
    await confirm();
    expect(sent()).toEqual([TALK]);
  });

  test('whoever lacks the gold spends nothing', async () => {
    const view = await enter([[VETERAN, Type.NORMAL]], 20);
    // Lowered only after entering. The question still appears, and the gold is found wanting when
    // it is answered.
    role.gold = 1;
    tapGuest(view, 0);
    await confirm();
    expect([sent(), toasts]).toEqual([[], [getText('politics.notgoal')]]);
  });
});

describe('talks by themselves', () => {
  const GENERAL: Guest = [ZHANG_FEI, Type.GENERAL];
  const OTHER: Guest = [202, Type.GENERAL];

  async function start(guests: Guest[], settings: Partial<Tavern>, talks = 0): Promise<Node> {
    const view = await enter(guests, talks);
    // Three talks unless the test says otherwise. The settings are written directly, and the event
    // stands for the panel that would send it.
    Object.assign(tavern, { autoCount: 3, ...settings });
    EventCenter.instance.emit(EventEnum.TAVERN_AUTO_DRINK);
    return view;
  }

  test('go on until all are made', async () => {
    await start([GENERAL, [VETERAN, Type.NORMAL]], {
      isGeneral: true,
      isDrink: true,
      autoCount: 2,
    });
    answerTalk(GENERAL, 1);
    // Time for the next step. The veteran is of the NORMAL type, which a run never talks with, so
    // it drinks.
    clock.run(1);
    expect(sent()).toEqual([TALK, DRINK]);
    // Brings a general whom the settings want, so the next step is a talk again.
    server.answer(Protocol.S_2_C_TAVERN_INVITE_FOR_DRINK, {
      immortal: 10,
      npcInfos: infosOf([OTHER]),
    });
    clock.run(1);
    answerTalk(OTHER, 2);
    // Both talks are used up. Five more seconds show that only the closing message follows, and no
    // further request.
    clock.run(5);
    expect([sent(), toasts]).toEqual([[TALK, DRINK, TALK], [getText('dialog.tavern.text33')]]);
    expect(tavern.isAuto).toBe(false);
  });

  test('end when the server sends nobody new', async () => {
    const [old, answer] = [[[VETERAN, Type.NORMAL]] as Guest[], { immortal: 0 }];
    await start(old, { isGeneral: true, isDrink: true });
    // Answers three times, although only the first drink was asked for. The same veteran coming
    // back ends the run, and the later answers neither start it again nor repeat the message.
    for (let drink = 0; drink < 3; drink++) {
      server.answer(Protocol.S_2_C_TAVERN_INVITE_FOR_DRINK, { ...answer, npcInfos: infosOf(old) });
      clock.run(1);
    }
    expect([sent(), toasts]).toEqual([[DRINK], [getText('dialog.tavern.text42')]]);
  });

  test('go on when the app comes back to the front with the answer still on its way', async () => {
    await start([GENERAL, OTHER], { isGeneral: true });
    // One single tick of 60 seconds, as after a long sleep. It must not use up the 5000 ms for the
    // answer, unlike the time that passes in small steps in the case of the silent server below.
    clock.tick(60);
    answerTalk(GENERAL, 1);
    clock.run(1);
    expect([sent(), toasts]).toEqual([[TALK, TALK], []]);
  });

  test.each<[string, (view: Node) => void]>([
    ['the player says stop', (view) => tap(view.find('btnOneKeyDrink')!)],
    ['he has left', () => UIManager.instance.hideAll()],
    ['a talk is refused', () => answerTalk(GENERAL, 1, 0)],
    [
      'the gold is spent',
      () => {
        // Takes effect at the next step, after the first talk has been answered.
        role.gold = 0;
      },
    ],
    ['the server says nothing more', () => clock.run(6, 0.1)],
    [
      'the link is lost',
      () => {
        // Down for a single reading only: that is enough to end the run, even though the link is
        // back right after.
        vi.spyOn(Connection.get(), 'connected', 'get').mockReturnValueOnce(false);
        clock.tick();
      },
    ],
  ])('nothing goes on when %s', async (_case, happen) => {
    // Eight talks are made, so the next ones cost gold; with free ones the case of the spent gold
    // would not stop anything.
    const view = await start([GENERAL, OTHER], { isGeneral: true }, 8);
    happen(view);
    // Arrives after the event in each case, and must not set the run going again.
    answerTalk(GENERAL, 9);
    clock.run(10, 0.1);
    // Loading the state again is expected when an answer is lost, and is no step of the run.
    const asked = sent().filter((id) => id !== Protocol.C_2_S_TAVERN_LOAD_TAVERN_INFO);
    expect([asked, tavern.isAuto]).toEqual([[TALK], false]);
  });

  test('a run begun anew does not take the steps of the last one as well', async () => {
    const view = await start([GENERAL, OTHER], { isGeneral: true });
    answerTalk(GENERAL, 1);
    // Stops the run while the step after the first answer is still due.
    tap(view.find('btnOneKeyDrink')!);
    // Stopping by hand has set the count to 0, so it needs a new value before the second start.
    tavern.autoCount = 3;
    EventCenter.instance.emit(EventEnum.TAVERN_AUTO_DRINK);
    clock.run(2);
    // One talk from each run. A third would mean that the step still due from the stopped run had
    // been taken too.
    expect(sent()).toEqual([TALK, TALK]);
  });

  test.each([
    ['who can learn it', 3, [Protocol.C_2_S_TAVERN_ALLOCATE_POINTS], true],
    ['nobody when all have learned enough', 15, [], false],
  ])('a god teaches %s', async (_case, known, asked, isGoing) => {
    // What the pupil has learned already: 3 leaves room for more, 15 does not.
    role.general.getGeneralById(PUPIL)!.tavern_add_leader = known;
    const god: Guest = [TEACHER, Type.GOD];
    // Two pupils are chosen, but beforeEach sends only PUPIL, so the other one has to be passed
    // over.
    await start([god, [VETERAN, Type.NORMAL]], { isNpc: true, autoGeneralList: [7, PUPIL] });
    answerTalk(god, 1);
    expect([sent(), tavern.isAuto]).toEqual([[TALK, ...asked], isGoing]);
    // The talk is counted only when the points find a pupil: 3 becomes 2. Otherwise the run ends
    // with its 3 untouched.
    expect(tavern.autoCount).toBe(isGoing ? 2 : 3);
  });
});

describe('points for the generals', () => {
  // The amounts in the order of the requests, so the length of the list also tells how many were
  // sent.
  const asked = () => server.requests.map(([, values]) => (values as { addNum: number }).addNum);

  const tellPoints = (leader: number) =>
    server.answer(Protocol.S_2_C_GENERAL_SOUL_TAVERN_ATTRI, {
      leader,
      attack: 0,
      mentality: 0,
      soldierNum: 0,
    });

  async function choose(leader: number): Promise<Node> {
    tellPoints(leader);
    const { node } = await openView(ViewModule.TAVERN_GENERAL_VIEW);
    server.requests.length = 0;
    tap(node.find('generalScroll/view/content')!.children[0]);
    return node;
  }
  // A finger on the middle of the button for the given time. Outside means that it is lifted in
  // the corner of the screen.
  function hold(view: Node, seconds: number, isOutside = false): void {
    const place = middleOf(view.find('btnSure')!);
    screen.input.touchStart(0, place);
    clock.run(seconds);
    screen.input.touchEnd(0, isOutside ? { x: 0, y: 0 } : place);
  }

  test.each([
    ['a tap', 100, 0.1, 5],
    ['a finger that stays', 100, 1.07, 15],
    ['a finger that stays on, as far as he can learn,', 100, 5, 20],
    ['a tap with fewer points than a step', 3, 0.1, 3],
  ])('%s gives them', async (_case, pool, seconds, given) => {
    const view = await choose(pool);
    hold(view, seconds);
    // One request for the whole touch, with the sum of its steps: 1.07 seconds give 15 at once,
    // not three times 5. The steps end at 20 for this pupil, or at 3 when the pool holds no more.
    expect(asked()).toEqual([given]);
    // No answer has been sent here, so the points move from the pool to the pupil before the
    // server agrees.
    expect(tavern.leaderAttr).toBe(pool - given);
    expect(role.general.getGeneralById(PUPIL)!.tavern_add_leader).toBe(given);
  });

  test.each([false, true])(
    'what the server does not grant comes back, also when it tells the rest first: %s',
    async (isToldFirst) => {
      const view = await choose(100);
      hold(view, 0.1);
      // The tap has taken 5 of the 100. If the server tells the full 100 before it refuses, those
      // 5 must not be added again, which would make 105.
      if (isToldFirst) {
        tellPoints(100);
      }
      // An addNum of 0 grants nothing of what was asked.
      const refusal = { generalId: PUPIL, attriType: EFFECT_TYPE.LEADER, addNum: 0 };
      server.answer(Protocol.S_2_C_TAVERN_ATTRI_ADD, refusal);
      expect([tavern.leaderAttr, toasts]).toEqual([100, []]);
      expect(role.general.getGeneralById(PUPIL)!.tavern_add_leader).toBe(0);
      // The row on screen has to follow too, not just the data behind it.
      expect(textAt(view.find('generalScroll/view/content')!.children[0], 'leaderAdd')).toBe(
        '[+0]',
      );
    },
  );

  test('a finger that slides off the button gives nothing', async () => {
    const view = await choose(100);
    // Held for two seconds, long enough for several steps, yet lifting it elsewhere leaves all 100
    // in the pool.
    hold(view, 2, true);
    expect([asked(), tavern.leaderAttr]).toEqual([[], 100]);
  });
});

describe('the panel for talks by themselves', () => {
  const toggleAt = (panel: Node, path: string) =>
    panel.find(`frame/${path}`)!.getComponent(Toggle)!;
  const write = (panel: Node, text: string) => {
    const box = panel.find('frame/editbox')!.getComponent(EditBox)!;
    box.text = text;
    // Setting the text alone does not count as typing; the panel tidies it up on this event, so
    // the result is read afterwards.
    box.node.emit('editing-ended', box);
    return box.text;
  };

  test('takes digits only, and no talks for an answer', async () => {
    const { node } = await openView(ViewModule.TAVERN_ONE_KEY_PANEL);
    tap(node.find('frame/btnOk')!);
    expect(toasts).toEqual([getText('dialog.recruit.autotalkingexplain')]);
    // The three go into the same box one after the other. Text without a digit leaves the 12 from
    // before, and leading zeros are dropped.
    expect(['a1b2', 'abc', '007'].map((text) => write(node, text))).toEqual(['12', '12', '7']);
  });

  test('all gods are chosen together, or one by one', async () => {
    const { node } = await openView(ViewModule.TAVERN_ONE_KEY_PANEL);
    const all = toggleAt(node, 'toggleGodAll');
    const gods = node.find('frame/toggleLayout')!.children.map((one) => one.getComponent(Toggle)!);
    const count = () => gods.filter(({ isChecked }) => isChecked).length;
    tap(all.node);
    expect(count()).toBe(gods.length);
    // Taking one god out clears the common toggle, but leaves the others chosen.
    tap(gods[3].node);
    expect([all.isChecked, count()]).toEqual([false, gods.length - 1]);
    // With the last one back, the common toggle sets itself again.
    tap(gods[3].node);
    expect(all.isChecked).toBe(true);
  });

  test('begins only when the player agrees', async () => {
    const begin = vi.fn();
    // The function serves as its own target, and the same pair is needed to take it off at the
    // end.
    EventCenter.instance.on(EventEnum.TAVERN_AUTO_DRINK, begin, begin);
    const { node } = await openView(ViewModule.TAVERN_ONE_KEY_PANEL);
    tap(toggleAt(node, 'toggleGeneral').node);
    write(node, '9');
    tap(node.find('frame/btnOk')!);
    await settle();
    // The settings are stored as soon as the button is tapped; only the start waits for the
    // player's consent.
    expect([tavern.autoCount, tavern.isGeneral, begin.mock.calls.length]).toEqual([9, true, 0]);
    await confirm();
    expect(begin).toHaveBeenCalledOnce();
    expect(UIManager.instance.getView(ViewModule.TAVERN_ONE_KEY_PANEL)).toBeNull();
    // The event centre outlives the test, so the listener would otherwise hear the runs of others.
    EventCenter.instance.off(EventEnum.TAVERN_AUTO_DRINK, begin, begin);
  });
});

test('what a guest gives follows the level and the events that are known after him', () => {
  const level = vi.spyOn(role, 'level', 'get').mockReturnValue(0);
  tell([[VETERAN, Type.NORMAL]]);
  const [guest] = tavern.npcInfoMap.values();
  // Reads the number behind the star anew at each call. The guest stays the same object
  // throughout, so a changed result shows that his reward is worked out when it is read.
  const merit = () => Number(guest.rewardList[0].text.split('*')[1]);
  expect(merit()).toBe(0);
  level.mockReturnValue(10);
  const usual = merit();
  expect(usual).toBeGreaterThan(0);
  const event = vi.spyOn(role.activity, 'isBuiltInExit').mockReturnValue(true);
  // Compared with the amount at the same level, so the doubling can only come from the event.
  expect(merit()).toBe(2 * usual);
  event.mockRestore();
  level.mockRestore();
});

test('a special general joins with his own talk, and not with that of the next one', async () => {
  const [first, next]: Guest[] = [
    [SPECIAL, Type.PERMANENT],
    [303, Type.PERMANENT],
  ];
  await enter([first, next]);
  // Names SPECIAL both times, also before the answer for the other guest. The whole exchange has
  // to leave exactly two messages.
  const join = () =>
    server.answer(Protocol.S_2_C_GENERAL_EXTRA_TAVERN_GENERAL_STATE, {
      res: 1,
      npcId: SPECIAL,
      generalId: ZHANG_FEI,
    });
  join();
  answerTalk(first, 1);
  join();
  answerTalk(next, 2);
  expect(toasts).toEqual([getText('tavern.hint.text5'), getText('tavern.hint.text6')]);
});

test('the special generals show how near they are, but for those who have joined', async () => {
  tell([]);
  tavern.speGeneralInfoMap.get(302)!.isRecruit = true;
  const { node } = await openView(ViewModule.TAVERN_SPE_GENERAL_PANEL);
  const rows = node.find('frame/scrollview/view/content')!.children;
  // The general who has joined is the second row. It is switched off and not removed, so there are
  // still six.
  expect(rows.map(({ active }) => active)).toEqual([true, false, true, true, true, true]);
  // The count is not capped: 130 of 100 is shown as it was sent.
  expect(textAt(rows[0], 'expLb')).toBe('130/100');
  expect(rows.map((row) => isGrey(row))).toEqual([false, false, false, true, true, true]);
});
