/*
 * Checks the screen that fights one enemy several times in a row, and the guide that lists who has
 * beaten him. `open` shows the screen and hands out its controls, and `answer` plays the server. A
 * run sends one request for one fight and waits for the answer before the next, so a test moves it
 * on answer by answer. The role is shared, and `beforeEach` refills soldiers and orders because
 * they decide how long a run may be.
 */
import guidePassItem from '@assets/prefabs/modules/campaign/guide_pass_item';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { BattleFailedEnum, BattleResultEnum, EndCauseEnum } from '@/core/enum/BattleEnum';
import { CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, EditBox, instantiate, Label, RichText, ScrollView } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { SinglePveBattleRes } from '@/network/protocol/ProtocolBattle';
import { InstanceNpcGuide, RemotInstanceNpcGuide } from '@/network/protocol/ProtocolCampaign';
import { AttackLogic } from '../AttackLogic';
import { GuidePassItem } from './GuidePassItem';

const { NORMAL, HARD } = CampaignTypeEnum;
const { WIN, FAIL, EVEN } = BattleResultEnum;
const GUAN_HAI = 76;

const { role, server, toasts } = await openTestStage();

beforeAll(() => {
  // The callback runs at once, so a tap on the start button begins the run without any further
  // condition.
  vi.spyOn(AttackLogic.instance, 'attacklogic').mockImplementation((_step, _type, attack) => {
    attack?.();
    return true;
  });
});
beforeEach(() => {
  // A test that needs other orders sets them before `open`, since the screen takes its limit from
  // them when it opens.
  Object.assign(role.charInfo!, { soldier_num: 999, military_order: 100 });
  toasts.length = 0;
});
afterEach(() => {
  clock.run(0.5);
});

async function open(type = NORMAL) {
  const view = await openView(ViewModule.REPEAT_FIGHT_VIEW, type, 1, GUAN_HAI);
  server.requests.length = 0;
  const panel = view.node.find('panel')!;
  const field = panel.find('count_edit_box')!.getComponent(EditBox)!;
  // Setting the text from code is not typing, so the handler that corrects the number is called by
  // hand.
  const enter = (text: string) => {
    field.text = text;
    view._onCountEditBox();
  };
  // Strips the tags of the rich text, so the tests compare the words and not the colours.
  const lines = () =>
    panel
      .find('report_list/view/content')!
      .getComponentsInChildren(RichText)
      .map(({ text }) => text.replace(/<[^>]*>/g, ''));
  return { panel, field, enter, lines, start: () => tap(panel.find('start_btn')!) };
}

/**
 * Puts all the given results into one answer. With no more than one result per call, the run
 * advances by a single fight.
 */
function answer(...states: BattleResultEnum[]): void {
  const reports = states.map((state) =>
    Object.assign(new SinglePveBattleRes(), { npc_id: GUAN_HAI, lost_soldiers: 12, state }),
  );
  server.answer(Protocol.S_2_C_REPEATED_PVE_BATTLE_RES, {
    battle_count: states.length,
    battle_reports: reports,
  });
}

// The first number offered is 5 or the most possible, whichever is less, and a typed 40 is cut
// down in the same way. A hard fight takes more orders: 10 allow 3 fights and 2 allow none. More
// orders need not mean more fights: 249 allow 83, but 300 allow 50.
test.each([
  [NORMAL, 30, '5', '30', '30'],
  [NORMAL, 3, '3', '3', '3'],
  [HARD, 10, '3', '3', '3'],
  [HARD, 2, '0', '0', '0'],
  [HARD, 249, '5', '83', '40'],
  [HARD, 300, '5', '50', '40'],
])('kind %i with %i orders: %s at first, %s at most; 40 becomes %s', async (...row) => {
  const [kind, military_order, first, most, typed] = row;
  Object.assign(role.charInfo!, { military_order });
  const { panel, field, enter } = await open(kind);
  const seen = [field.text];
  tap(panel.find('max_btn')!);
  seen.push(field.text);
  enter('40');
  expect([...seen, field.text]).toEqual([first, most, typed]);
});

test('new orders do not raise the most while the screen is open; without any there is no run', async () => {
  Object.assign(role.charInfo!, { military_order: 0 });
  const { field, start, panel } = await open();
  start();
  expect([server.requests, toasts]).toEqual([[], ['请填写连战的次数']]);
  Object.assign(role.charInfo!, { military_order: 80 });
  EventCenter.instance.emit(EventEnum.CHARACTER_RES_UPDATE, { money: 0, gold: 0 });
  tap(panel.find('max_btn')!);
  // 80 orders would allow a run, but the limit of 0 dates from the opening of the screen.
  expect(field.text).toBe('0');
});

test('a run ends with the first victory', async () => {
  const won = vi.fn();
  EventCenter.instance.on(EventEnum.REPEAT_FIGHT_WIN, won, 'test');
  const { start, lines } = await open();
  start();
  // The second tap falls into a running run and must not add a request; the count of three below
  // would show it.
  start();
  answer(FAIL);
  answer(EVEN);
  answer(WIN);
  expect(lines()).toEqual([
    '第1战：不敌管亥，折损12兵  观看战报',
    '第2战：与管亥不分胜负  观看战报',
    '第3战：大破管亥！  观看战报',
  ]);
  const foe = { instance_id: 1, npc_id: GUAN_HAI };
  const request = { battle_type: 1, ...foe, fight_num: 1 };
  // The start sends the first request, the defeat the second and the draw the third. The victory
  // sends no fourth, although five were planned, but asks for the enemy's new record.
  expect(server.requests).toEqual([
    ...Array(3).fill([Protocol.C_2_S_REPEATED_BATTLE_PVE, request]),
    [Protocol.C_2_S_LOOKUP_INSTANCE_NPC_INFO, foe],
  ]);
  expect(won).toHaveBeenCalledOnce();
  start();
  answer(WIN);
  // A new run clears the list, so one line stands there and not four.
  expect(lines()).toHaveLength(1);
});

test.each<[what: string, happen: () => void, toast: string[]]>([
  [
    'all fights are lost',
    () => {
      // Five is the number offered with the 100 orders from `beforeEach`, so the fifth defeat is
      // the regular end and brings no message.
      for (let fight = 0; fight < 5; fight++) {
        answer(FAIL);
      }
    },
    [],
  ],
  [
    'the soldiers run out',
    () => {
      role.charInfo!.soldier_num = 0;
      answer(FAIL);
    },
    ['城中已无士兵，连战止步。请先往军营征兵'],
  ],
  [
    'the day has no more attacks',
    () =>
      server.answer(Protocol.S_2_C_REPEATED_PVE_BATTLE_RES, {
        end_cause: EndCauseEnum.MAX_COUNT_FINISH,
        battle_count: 0,
        battle_reports: [],
      }),
    ['今日攻打次数已尽，明日再来'],
  ],
  [
    'the server refuses a fight',
    () => server.answer(Protocol.S_2_C_BATTLE_FAILED, { failed_res: BattleFailedEnum.IN_BATTLING }),
    ['正在战斗中'],
  ],
  ['the server does not answer', () => clock.run(6, 0.5), ['前方久无战报，连战止步。可再次开战']],
  [
    'the link is lost',
    () => EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS),
    ['方才断线，战果未能传回。请看部队与剩余次数'],
  ],
])('a run ends when %s, and another one can begin', async (_, happen, expected) => {
  const { start } = await open();
  start();
  happen();
  // Soldiers are given back, as the row that takes them away would otherwise block the second run
  // too.
  role.charInfo!.soldier_num = 999;
  // Long enough for a forgotten timeout to fire. A run that has ended must not complain later, and
  // the one that timed out must not do so twice.
  clock.run(6, 0.1);
  expect(toasts).toEqual(expected);
  server.requests.length = 0;
  start();
  expect(server.requests).toHaveLength(1);
});

test('the eleventh line brings the newest ones into view', async () => {
  const { enter, start, panel } = await open();
  // More than the usual five, so that the run lasts beyond the eleventh answer.
  enter('20');
  start();
  const list = panel.find('report_list')!.getComponent(ScrollView)!;
  const offsets = Array.from({ length: 11 }, () => {
    answer(FAIL);
    // One frame lets the list lay out the new line before its offset is read.
    clock.tick();
    return list.offset.y;
  });
  // The last two values belong to lines ten and eleven: the list has not moved at the tenth and
  // stands at its end with the eleventh.
  expect(offsets.slice(-2)).toEqual([0, list.maxOffset.y]);
  expect(list.maxOffset.y).toBeGreaterThan(0);
});

const recordOf = (attacker_name: string) =>
  Object.assign(new InstanceNpcGuide(), { attacker_name, level: 7, report_id: '1' });

test('a winner is shown whether he is named before the line starts or after, and his name is no markup', async () => {
  const node = instantiate(guidePassItem);
  const item = node.getComponent(GuidePassItem)!;
  const text = node.getComponentInChildren(RichText)!;
  // Set before the node enters the scene, so the item has to keep the record until it starts.
  item.data = recordOf('A');
  UIManager.instance.ui.addChild(node);
  clock.tick();
  expect(text.text).toBe('<color=#e9e7cf>A</c><color=#ffe297>  Lv.7</color>');
  // Angle brackets would be read as tags. `$&` in a replacement string would insert the matched
  // text, and `%s` is a common placeholder, so both must come through unchanged.
  item.data = recordOf('<b>$&%s');
  expect(text.text).toContain('＜b＞$&%s</c>');
  node.destroy();
});

test('the guide asks for the own country first, and shows ten places, free ones too', async () => {
  role.countryId = 3;
  server.requests.length = 0;
  const { node } = await openView(ViewModule.INSTANCE_GUIDE_VIEW, 1, GUAN_HAI);
  const request = { instance_id: 1, npc_id: GUAN_HAI, country_id: 3 };
  expect(server.requests).toEqual([
    [Protocol.C_2_S_LOOKUP_INSTANCE_NPC_GUIDE, request],
    [Protocol.C_2_S_REMOTE_INSTANCE_NPC_GUIDE, request],
  ]);
  const best = { img_type: 1, img_id: 5, power: 900, name: '甲', server_name: '一区' };
  // Reads one card by its index, from 0 to 9; the waiting icon marks a free place.
  const place = (index: number) => {
    const card = node.find(`panel/rank_${index}/guide_rank_item`)!;
    const text = (name: string) => card.find(name)!.getComponent(Label)!.text;
    return [text('server_name_lab'), text('power_name_lab'), card.find('wait_icon')!.active];
  };
  const tell = (...records: object[]) =>
    server.answer(Protocol.S_2_C_REMOTE_INSTANCE_NPC_GUIDE, {
      ...request,
      npc_guide_ary: records.map((record) => Object.assign(new RemotInstanceNpcGuide(), record)),
    });
  tell(best);
  expect([place(0), place(9)]).toEqual([
    ['[一区]', '战力 900', false],
    ['', '', true],
  ]);
  // An empty answer has to clear a card that was filled before, not leave the old winner standing.
  tell();
  expect(place(0)).toEqual(['', '', true]);
  // Lets pending work finish before the test ends.
  await settle();
});
