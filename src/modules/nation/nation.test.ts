/*
 * Tests the nation's hall against a simulated server: entry, affairs, officials and treasury. Most
 * tests open the hall through openHall with a chosen office, feed it server answers, and then
 * compare labels, toasts and sent requests. The role, the server and the clock are shared by the
 * whole file, so tests set the office, gold or silver they depend on. Helpers inside the groups
 * build the answers that their page expects.
 */
import { findDeep } from '@test/buttons';
import { middleOf, tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { describe, expect, test } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, EditBox, Label, type Node, Slider, screen, Toggle } from '@/engine';
import { DataBuffer } from '@/network/DataBuffer';
import { Protocol } from '@/network/protocol/Protocol';
import { OfficerInfo } from '@/network/protocol/ProtocolNation';
import { pack } from '../../../practice/link/codec';

/** Office numbers: the king may not add funds for nothing; office 7 may neither add nor give. */
const [NONE, KING, CHANCELLOR, WORKS] = [0, 1, 2, 7];
const { role, server, toasts } = await openTestStage();
/**
 * Looked up anew on each call, since tests close and reopen the hall; null while it is not open.
 */
const hall = () => UIManager.instance.getView(ViewModule.NATION_MAIN_VIEW);
const textOf = (root: Node, name: string) => findDeep(root, name)!.getComponent(Label)!.text;

const holder = (officer: number, playerName: string) => ({
  officer,
  playerName,
  playerNameLen: 0,
  isHasAuth: 0,
});
/**
 * Sends a successful answer with the player's own office first and then the holders; without
 * holders the list is empty.
 */
const tellOffices = (officer: number, ...officerInfos: ReturnType<typeof holder>[]) =>
  server.answer(Protocol.S_2_C_LOAD_MAIN_INFO, { ret: 0, officer, officerInfos });

async function openHall(officer = NONE, page = 'affairs'): Promise<Node> {
  // Comes before opening, because pages read the player's rights while loading.
  role.nation.nationPosType = officer;
  const { node } = await openView(ViewModule.NATION_MAIN_VIEW);
  tap(findDeep(node, page)!);
  await settle();
  // Forgets the requests caused by opening, so that a test sees just those of its own actions.
  server.requests.length = 0;
  return node;
}

describe('the court', () => {
  test.each([
    [1, '等级不足，宫门卫士不肯放行'],
    [2, '主公尚未入朝，不能参与国事'],
    [3, '王座空悬，今日罢朝'],
  ])('answer %i turns the player away', async (ret, says) => {
    // The answer carries NONE, so an office that is still CHANCELLOR afterwards proves that a
    // refused answer changes no data.
    role.nation.nationPosType = CHANCELLOR;
    server.answer(Protocol.S_2_C_LOAD_MAIN_INFO, { ret, officer: NONE, officerInfos: [] });
    await settle();
    expect(toasts).toEqual([says]);
    expect(role.nation.nationPosType).toBe(CHANCELLOR);
    expect(hall()).toBeNull();
  });

  test('the hall opens with who sits where, and follows when offices change hands', async () => {
    // The hall is not opened by hand here: the successful answer itself opens it.
    tellOffices(CHANCELLOR, holder(KING, '刘备'), holder(CHANCELLOR, role.accName));
    await settle();
    const plateOf = (office: number) => hall()!.node.find(`court/plates/${office}`)!;
    // Office 3 has no holder in the answer, so its plate shows the text for a vacant seat.
    expect([1, 2, 3].map((office) => textOf(plateOf(office), 'holder'))).toEqual([
      '刘备',
      role.accName,
      '虚位',
    ]);
    tap(findDeep(hall()!.node, 'officials')!);
    // The player moves from office 2 to office 7 while another page is open; the plates must still
    // follow, and a toast tells him of the change.
    tellOffices(WORKS, holder(CHANCELLOR, '孔明'), holder(WORKS, role.accName));
    expect(textOf(plateOf(CHANCELLOR), 'holder')).toBe('孔明');
    expect(toasts).toEqual(['有人功勋更高，主公改任司空']);
  });

  test('news that come after the hall has closed do not open it again', async () => {
    const view = await openHall(CHANCELLOR);
    // Both pages are visited so that their requests are still unanswered when the hall closes.
    for (const page of ['officials', 'treasury']) {
      tap(findDeep(view, page)!);
    }
    hall()!.disposeSelf();
    // Two late answers, one for each page visited, must leave the hall closed; the next one, after
    // them, opens it again.
    for (let page = 0; page < 2; page++) {
      tellOffices(CHANCELLOR);
    }
    await settle();
    expect(hall()).toBeNull();
    tellOffices(CHANCELLOR);
    await settle();
    expect(hall()).not.toBeNull();

    // A request that stays unanswered does not keep it shut later.
    tap(findDeep(hall()!.node, 'officials')!);
    hall()!.disposeSelf();
    // Lets 11 seconds pass without an answer, after which news of the offices opens the hall
    // again.
    clock.run(11);
    tellOffices(CHANCELLOR);
    await settle();
    expect(hall()).not.toBeNull();
  });
});

test('a largess outlives a lost link, unless it was being taken then', () => {
  // The first login event finds the largess offered but not asked for, so the offer stays. With
  // isLargessAsked set, the second one withdraws it.
  server.answer(Protocol.S_2_C_KING_LARGESS, { year: 184, season: 1 });
  EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
  expect(role.nation.isShowLagress).toBe(true);
  role.nation.isLargessAsked = true;
  EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
  expect(role.nation.isShowLagress).toBe(false);
});

describe('affairs', () => {
  // Takes the id of the doubled affair, then the affairs' values in the order of the rows.
  const load = (doubleAffairId: number, ...affairVals: number[]) =>
    server.answer(Protocol.S_2_C_LOAD_AFFAIRS, { doubleAffairId, affairVals });
  const boxOf = (view: Node) => findDeep(view, 'editbox')!.getComponent(EditBox)!;
  const items = (view: Node) => findDeep(view, 'itemLayout')!.children;

  // The least gift is twice the player's level. A null in the last column means that the gift is
  // refused: nothing is sent, and a toast names the least amount.
  test.each([
    ['less than the least', () => `${2 * role.level - 1}`, null],
    ['the least', () => `${2 * role.level}`, () => 2 * role.level],
    ['a fraction', () => `${2 * role.level}.5`, () => 2 * role.level],
    ['words first', () => 'a100000', null],
    ['nothing', () => '', null],
  ])('a gift of %s', async (_, typed, given) => {
    const view = await openHall();
    boxOf(view).type(typed());
    tap(findDeep(view, 'btnGive')!);
    // No affairs have been loaded, so the gift goes to affair 1. The fraction case expects a whole
    // number, with the .5 cut off.
    const gifts = given ? [{ affairId: 1, contribute: given() }] : [];
    expect(server.sent(Protocol.C_2_S_CONTRIBUTE_AFFAIRS)).toEqual(gifts);
    expect(toasts).toEqual(given ? [] : [`杯水车薪，至少须捐银两${2 * role.level}`]);
  });

  test('the doubled affair is selected, and an unknown one changes nothing', async () => {
    const view = await openHall();
    // Values are shown relative to 10,000: 9,990 appears as -10, and 153,800 as 143,800. The
    // doubled affair 3 is the third row.
    load(3, 10_000, 9_990, 10_000 + 143_800, 10_000);
    const state = () =>
      items(view).map((item) => [textOf(item, 'value'), item.find('selSpr')!.active]);
    const expected = [
      ['0', false],
      ['-10', false],
      ['143,800', true],
      ['0', false],
    ];
    expect(state()).toEqual(expected);
    // None of the four rows has id 9, so the selection and the seal must both stay on the third.
    load(9, 10_000, 9_990, 10_000 + 143_800, 10_000);
    expect(state()).toEqual(expected);
    expect(items(view).map((item) => item.find('seal')!.active)).toEqual([
      false,
      false,
      true,
      false,
    ]);
  });

  test('minus and plus go by tenths of the silver, and a gift that is taken empties the field', async () => {
    // A tenth of 1000 is 100, which makes three additions and one reduction read 100, 200, 300,
    // 200.
    role.money = 1000;
    const view = await openHall();
    load(1, 10_000, 10_000, 10_000, 10_000);
    const amounts = ['add', 'add', 'add', 'reduce'].map((button) => {
      tap(findDeep(view, button)!);
      return boxOf(view).text;
    });
    expect(amounts).toEqual(['100', '200', '300', '200']);
    // A refused gift keeps the typed amount; the successful answer below resets both the field and
    // the slider.
    server.answer(Protocol.S_2_C_CONTRIBUTE_AFFAIRS, { ret: 1, affairId: 1 });
    expect(boxOf(view).text).toBe('200');
    const taken = { ret: 0, affairId: 1, affairVal: 10_002, gainFeat: 4 };
    server.answer(Protocol.S_2_C_CONTRIBUTE_AFFAIRS, taken);
    expect(boxOf(view).text).toBe('0');
    expect(findDeep(view, 'progressBar')!.getComponent(Slider)!.progress).toBe(0);
    expect(toasts).toEqual(['未能捐献，银两分文未动', '国事有成，功勋+4']);
  });
});

describe('officials', () => {
  /** Records of a message, preceded by its id and the offset at which they end. */
  function page(...names: string[]): DataBuffer {
    // Offices and ranks count up from 1 with the names, so the second name of a page holds office
    // 2.
    const records = names.map((playerName, index) =>
      pack(OfficerInfo, { playerName, officer: 1 + index, feat: 1000, rank: 1 + index }),
    );
    const body = Buffer.concat(records);
    const message = new DataBuffer();
    message.writeInt(Protocol.S_2_C_LOAD_KING_OFFICER_INFO);
    // The offset counts from the first byte of the message: 4 bytes of id and 2 of the offset
    // itself make the 6 ahead of the records.
    message.writeUShort(6 + body.length);
    // The 80 zero bytes lie behind the stated end and must not turn into officials.
    message.writeBinary(Buffer.concat([body, Buffer.alloc(80)]));
    // Skips the id, which leaves the reader at the offset, where readOfficials starts.
    message.readInt();
    return message;
  }
  // Follows the order that the page relies on: the player's own data and the begin, then the pages
  // of records, then the end that draws the list.
  function tell(isDrawSalary: number, ...pages: DataBuffer[]): void {
    const own = { selfFeat: 36_000, selfFeatRank: 7, isDrawSalary };
    server.answer(Protocol.S_2_C_LOAD_KING_OFFICER_INFO_BEGIN, own);
    for (const pp of pages) {
      server.answer(Protocol.S_2_C_LOAD_KING_OFFICER_INFO, {}, pp);
    }
    server.answer(Protocol.S_2_C_LOAD_KING_OFFICER_INFO_END, {});
  }
  const namesIn = (view: Node) =>
    findDeep(view, 'scrollview')!
      .find('view/content')!
      .children.map((row) => textOf(row, 'name'));

  test('several messages are one list, and a shorter one leaves nothing of it', async () => {
    const view = await openHall(WORKS, 'officials');
    // Two pages of two and one names must join into three rows.
    tell(0, page('刘备', '孔明'), page('云长'));
    expect(namesIn(view)).toEqual(['刘备', '孔明', '云长']);
    // Going from three rows to two would expose a leftover row; the empty name must keep its row
    // too.
    tell(0, page('', '孔明'));
    expect(namesIn(view)).toEqual(['', '孔明']);
    const own = findDeep(view, 'myItem')!;
    const columns = ['office', 'name', 'rank', 'achieve', 'money'];
    // Rank 7 and the 36,000 before the slash come from the begin message, not from a record.
    expect(columns.map((column) => textOf(own, column))).toEqual([
      '司空',
      role.accName,
      '7',
      '36,000/36,000',
      '黄金58',
    ]);
  });

  test('who loses his office while he looks sees who has it now', async () => {
    const view = await openHall(WORKS, 'officials');
    tell(0, page('刘备'));
    server.requests.length = 0;
    // In the first round the own row still shows office 7 while the news says 0, so the list is
    // requested. The answer brings the row up to date, and the same news in the second round
    // requests nothing.
    for (let times = 0; times < 2; times++) {
      tellOffices(NONE);
      tell(0, page('孔明'));
    }
    expect(server.sent(Protocol.C_2_S_LOAD_KING_OFFICER_INFO)).toHaveLength(1);
    expect(namesIn(view)).toEqual(['孔明']);
    expect(textOf(findDeep(view, 'myItem')!, 'office')).toBe('在野');
    expect(findDeep(view, 'btnGet')!.getComponent(Button)!.interactable).toBe(false);
  });

  // Columns: office, whether the salary is drawn, whether the button works, and its label. Without
  // an office the button is blocked but keeps the label of an undrawn salary.
  test.each([
    ['due', WORKS, 0, true, '领取俸禄'],
    ['drawn', WORKS, 1, false, '已领取'],
    ['not for him', NONE, 0, false, '领取俸禄'],
  ])('the salary is %s', async (_, office, isDrawn, canDraw, label) => {
    const view = await openHall(office, 'officials');
    tell(isDrawn, page('刘备'));
    const button = findDeep(view, 'btnGet')!;
    expect([button.getComponent(Button)!.interactable, textOf(button, 'label')]).toEqual([
      canDraw,
      label,
    ]);
  });
});

describe('the treasury', () => {
  // By default the largess can still be given, since isCanLargess 0 means exactly that.
  const load = (resourceVal: number, autoLargess = 0, isCanLargess = 0) =>
    server.answer(Protocol.S_2_C_LOAD_TREASURY, {
      ...{ resourceVal, autoLargess, isCanLargess },
      ...{ money: 120_000, gold: 20, food: 80_000, soul: 500 },
    });

  async function hold(button: Node, seconds: number): Promise<void> {
    const place = middleOf(button);
    screen.input.touchStart(0, place);
    // Advances in half seconds and settles after each, so that scheduled repetitions and what they
    // open can take effect. Durations round up to whole steps: 2.2 seconds become five steps, or
    // 2.5 seconds.
    for (let passed = 0; passed < seconds; passed += 0.5) {
      clock.run(0.5);
      await settle();
    }
    screen.input.touchEnd(0, place);
    await settle();
  }

  // The first two rows stand on either side of the threshold of 500,000; the third shows that a
  // high value does not replace the right.
  test.each([
    [CHANCELLOR, 500_000, true, true],
    [CHANCELLOR, 499_999, false, true],
    [WORKS, 900_000, false, false],
  ])('office %i with %i: what can be given away', async (office, value, mayGive, maySwitch) => {
    const view = await openHall(office, 'treasury');
    load(value);
    // Relies on findDeep not finding nodes that are hidden.
    const isSeen = (name: string) => findDeep(view, name) !== undefined;
    expect([isSeen('btnReward'), isSeen('btnAutoReward')]).toEqual([mayGive, maySwitch]);
  });

  test('a held finger asks for the price once, and then adds again and again', async () => {
    role.gold = 500;
    const view = await openHall(CHANCELLOR, 'treasury');
    load(600_000);
    const button = findDeep(view, 'btnAdd')!;
    // The repetition at 1 second opens the question and ends the hold. The release then finds the
    // question open, so nothing has been sent.
    await hold(button, 3);
    expect(server.sent(Protocol.C_2_S_INJECT_FUNDS)).toEqual([]);
    question()!.onConfirm();
    await settle();
    // Confirming sends the first request and must not bring up another question.
    expect(question()).toBeNull();
    expect(server.sent(Protocol.C_2_S_INJECT_FUNDS)).toHaveLength(1);
    server.answer(Protocol.S_2_C_INJECT_FUNDS, { ret: 0, resourceVal: 610_000 });
    clock.run(1);
    // Now that the price is confirmed, repetitions from 1 second on and the release send further
    // requests, which together with the first exceed three.
    await hold(button, 2.2);
    expect(server.sent(Protocol.C_2_S_INJECT_FUNDS).length).toBeGreaterThan(3);
  });

  // Gold of 49 is one short of the price of 50. The last row has gold enough, so that it is the
  // full treasury that refuses.
  test.each([
    ['without the right', WORKS, 500, 0, '国库重地，唯有司库之臣可以添金'],
    ['without gold', CHANCELLOR, 49, 0, '黄金不足，充实国库须50黄金'],
    ['to a full one', CHANCELLOR, 500, 1_000_000, '国库已满，再添便要堆到门外了'],
  ])('nothing is added %s', async (_, office, gold, value, says) => {
    role.gold = gold;
    const view = await openHall(office, 'treasury');
    load(value);
    tap(findDeep(view, 'btnAdd')!);
    await settle();
    // Optional because without the right no question appears; the other two refusals come after
    // confirming.
    question()?.onConfirm();
    expect(toasts).toEqual([says]);
    expect(server.sent(Protocol.C_2_S_INJECT_FUNDS)).toEqual([]);
  });

  // Showing the server's state must switch the toggle without running its handler, which would
  // send a request.
  test('what the server tells of automatic largesses asks for none', async () => {
    const view = await openHall(CHANCELLOR, 'treasury');
    load(600_000, 1);
    expect(findDeep(view, 'btnAutoReward')!.getComponent(Toggle)!.isChecked).toBe(true);
    expect(server.sent(Protocol.C_2_S_AUTO_LARGESS)).toEqual([]);
  });
});
