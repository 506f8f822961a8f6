/*
 * Plays the appointment stage against a test server: posts by level, raising the stage, choosing a
 * general, and a general's way onto a post and off it again. The tests share one role, server and
 * list of toasts, and open() gives each a fresh stage at the wanted level. Answers are fed in by
 * hand, and the tests then look at the nodes on the page and at the requests sent.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeAll, expect, test, vi } from 'vitest';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { GeneralPosTypeEnum } from '@/core/enum/GeneralEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, type Node, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { ProtocolInheritGeneralCell } from '@/network/protocol/ProtocolGeneralAppoint';
import { getText } from '@/utils/getText';
import { GeneralAppointPosView } from './GeneralAppointPosView';
import { GeneralAppointStageChooseGeneralAvatarView as Avatar } from './GeneralAppointStageChooseGeneralAvatarView';

const { GENERAL, ADVISER } = GeneralPosTypeEnum;
/** 周仓, white; on the stage he is red. */
const [ZHOU_CANG, RED_ZHOU_CANG] = [5, 405];
/** Two white warriors, a green one and a red one. */
const [GUAN_PING, MA_DAI, GREEN_MA_DAI, RED_GUAN_PING] = [14, 16, 216, 414];

const { role, server, toasts } = await openTestStage();
/**
 * Read by the mocked getter at each access, so a new value counts at once for the whole page.
 */
let lordLevel = 0;
let page: Node;

beforeAll(() => {
  vi.spyOn(role, 'level', 'get').mockImplementation(() => lordLevel);
});

/**
 * Gives the player these generals, each at level 50, by way of the server's usual answer.
 */
const own = (...ids: number[]) => {
  const generals = ids.map((id) => Object.assign(new GeneralInfo(), { id, level: 50 }));
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
};
const cellAt = (type: GeneralPosTypeEnum, pos: number, general_id = 0) =>
  Object.assign(new ProtocolInheritGeneralCell(), { type, pos, general_id });

/** Opens the stage with five posts of each type; the first holds a general. */
async function open(level: number, stage: object = {}, holder = 0): Promise<void> {
  // The level must be set before the view opens, because the posts are drawn by it.
  lordLevel = level;
  const view = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_GENERAL_POINT);
  page = view.node.find(`container/${MOUDLE_TYPE.MOUDLE_GENERAL_POINT}`)!;
  const inherit_cell = [GENERAL, ADVISER].flatMap((type) =>
    [0, 1, 2, 3, 4].map((pos) => cellAt(type, pos, type === GENERAL && pos === 0 ? holder : 0)),
  );
  const base_general_cell = [0, 1, 2, 3, 4].map((pos) => ({ pos, general_id: 0 }));
  // The given stage is spread last, so a test can replace even the cells made here.
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY, {
    base_general_cell,
    inherit_cell,
    ...stage,
  });
  await settle();
  // Opening sends requests of its own; they are dropped so that the tests can compare the whole
  // list with what they caused.
  server.requests.length = 0;
  toasts.length = 0;
}

const row = (name: 'main_general' | 'adviser') =>
  page.find(`bottom/${name}/body/view/content`)!.children;
const posts = () => page.getComponentsInChildren(GeneralAppointPosView);

test.each([
  [179, 1, '180'],
  [180, 2, '200'],
  [239, 4, '240'],
  [240, 5, null],
])(
  'at level %i %i posts of each kind are open; the next ones open at %s',
  async (level, count, next) => {
    // The levels lie on both sides of a step: 179 still has one post and waits for 180, while 240
    // has all five and waits for nothing.
    await open(level);
    const ends = next ? ['general_wait_pos_ui', 'general_last_pos_ui'] : ['general_last_pos_ui'];
    const names = [...Array(count).fill('general_pos_ui'), ...ends];
    for (const name of ['main_general', 'adviser'] as const) {
      expect(row(name).map((node) => node.name)).toEqual(names);
    }
    // The node after the open posts is the waiting one. At level 240 it is the end piece, which
    // has no open_level, so the label is undefined.
    const label = row('adviser')[count].find('open_level')?.getComponent(Label)?.text;
    expect(label).toBe(next ? getText('generalAppoint.openPos.lv', next) : undefined);
  },
);

// Level 5 asks for a lord at level 200 and two purple generals.
test.each([
  ['enough of all', 4, 200, 2, true, null],
  ['too few generals', 4, 200, 1, false, 'generalAppoint.lackPurpleNum'],
  ['a low lord', 4, 199, 2, true, 'generalAppoint.lackCityLv'],
  ['too little of both', 4, 199, 1, false, 'generalAppoint.lackCityLv'],
  ['the last level', 10, 320, 12, true, 'point.general.stagle.new1'],
])(
  'raising the stage with %s',
  async (_case, stage_lvl, level, pur_gen_num, looksReady, refusal) => {
    await open(level, { stage_lvl, pur_gen_num });
    const up = page.find('header_2/up')!;
    // The button goes by the number of generals alone, so it looks ready for the low lord although
    // the tap is refused.
    expect(up.getComponent(Button)!.interactable).toBe(looksReady);
    tap(up);
    await settle();
    // A refusal opens no box, so there is nothing to confirm.
    const box = question();
    box?.onConfirm();
    expect(toasts).toEqual(refusal ? [getText(refusal)] : []);
    expect(server.requests.map(([id]) => id)).toEqual(
      refusal ? [] : [Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE],
    );
  },
);

test('a stage without a level is still to be opened', async () => {
  // Level 0 has no row in the table, which is what shows header_1. The first level is bought
  // through the same request as the later ones.
  await open(200, { stage_lvl: 0, pur_gen_num: 1 });
  expect(['header_1', 'header_2'].map((name) => page.find(name)!.active)).toEqual([true, false]);
  tap(page.find('header_1/btn_active')!);
  await settle();
  question()!.onConfirm();
  expect(server.requests).toHaveLength(1);
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE, { level: 1, ret: 0 });
  expect(page.find('header_2/attack')!.getComponent(RichText)!.text).toContain('+2%');
  // The answer names level 9 on purpose: with ret 2 the label has to stay at Lv1.
  const poor = { level: 9, ret: 2 };
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE, poor);
  expect(toasts).toEqual([getText('generalAppoint.upgrade.material.notEnough')]);
  expect(page.find('header_2/stage/level')!.getComponent(Label)!.text).toBe('Lv1');
});

test('who is chosen last is seated: neither models nor holders of posts can be chosen', async () => {
  own(ZHOU_CANG, GUAN_PING, MA_DAI, GREEN_MA_DAI, RED_GUAN_PING);
  // Five generals are owned; the model and the holder of the first post fall away, which leaves
  // both 马岱 and the white 关平.
  const models = [{ pos: 0, general_id: RED_GUAN_PING }];
  await open(200, { base_general_cell: models }, ZHOU_CANG);
  // The second post of the first row, hence pos 1 in the request.
  tap(posts()[1].node);
  await settle();
  const pop = UIManager.instance.getView(ViewModule.GENERAL_POINT_CHOOSE_GENERAL_VIEW)!;
  const avatars = pop.node.getComponentsInChildren(Avatar);
  const names = avatars.map(({ node }) => node.find('name')!.getComponent(Label)!.text);
  expect(names).toEqual(['马岱', '马岱', '关平']);
  // Two taps in a row show that the second takes over both the highlight and the choice.
  tap(avatars[0].node);
  tap(avatars[2].node);
  expect(avatars.map(({ node }) => node.find('active')!.active)).toEqual([false, false, true]);
  tap(pop.node.find('container/confirm')!);
  expect(server.requests).toEqual([
    [
      Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UP,
      { type: GENERAL, pos: 1, general_id: GUAN_PING },
    ],
  ]);
  expect(UIManager.instance.getView(ViewModule.GENERAL_POINT_CHOOSE_GENERAL_VIEW)).toBeNull();
});

test('a general is another one as long as he stands on the stage', async () => {
  own(ZHOU_CANG, MA_DAI);
  await open(200);
  const { general } = role;
  const owned = () => [...general.generalList.keys()];
  const infoOf = (id: number) => Object.assign(new GeneralInfo(), { id });
  // On the stage 周仓 goes from id 5 to 405; the cell remembers 5 and his level for the way back.
  const cell = { ...cellAt(GENERAL, 0, RED_ZHOU_CANG), old_general_id: ZHOU_CANG, old_level: 50 };
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UP, {
    inherit_cell: cell,
    general_info: Object.assign(infoOf(RED_ZHOU_CANG), { name: '阿虎' }),
  });
  await settle();
  // The account has to swap the ids too: 405 is owned in place of 5.
  expect(owned().sort()).toEqual([MA_DAI, RED_ZHOU_CANG]);
  expect([...general.inheritCellGenerals.keys()]).toEqual([RED_ZHOU_CANG]);
  const holder = posts()[0].node.find('general')!;
  expect([holder.active, holder.find('name')!.getComponent(Label)!.text]).toEqual([true, '阿虎']);

  // The server's clock is an hour ahead.
  const now = Math.floor(Date.now() / 1000) + 3600;
  // The rest is measured by this clock: 75 seconds, shown as 00:01:15. By the local clock it would
  // be 3675 seconds, or 01:01:15.
  vi.spyOn(KeepAlive.instance, 'serverUTCTime', 'get').mockReturnValue(now);
  // Here old_general_id is the one who leaves the stage, 405, and general_info brings back 5.
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN, {
    pos_type: GENERAL,
    pos: 0,
    cd_time: now + 75,
    old_general_id: RED_ZHOU_CANG,
    general_info: infoOf(ZHOU_CANG),
  });
  await settle();
  // Without a comparer sort goes by text, so 16 stands before 5.
  expect(owned().sort()).toEqual([MA_DAI, ZHOU_CANG]);
  expect(general.inheritCellGenerals.size).toBe(0);
  const [{ node: post }] = posts();
  expect(post.find('count_down/cd_lable')!.getComponent(Label)!.text).toBe('00:01:15');

  // Tapping a resting post asks whether to end the rest, and only the confirmation sends the
  // request.
  tap(post);
  await settle();
  question()!.onConfirm();
  expect(server.requests.at(-1)).toEqual([
    Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_CD,
    { pos_type: GENERAL, pos: 0 },
  ]);
  const free = { pos_type: GENERAL, pos: 0, cd_time: 0 };
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_CD, free);
  // The node found before the answer is still the one on the page, because a cooldown answer
  // renews the post in place.
  expect(['count_down', 'add'].map((name) => post.find(name)!.active)).toEqual([false, true]);
});
