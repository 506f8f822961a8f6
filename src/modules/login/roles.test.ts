/*
 * Plays the making of a role and the choice among several by tapping nodes, then compares what was
 * sent, shown and stored. The tests share one stage and one fake server: requests are read from
 * server.requests, and the tests give the answers themselves with server.answer, which is how
 * refused and late ones are staged. Animations are passed by moving the engine's clock by hand.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { expect, test } from 'vitest';
import { Account } from '@/cache/account/Account';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { assets, clock, EditBox, Label, type Node } from '@/engine';
import { DiskFolder } from '@/engine/assets/DiskFolder';
import { Protocol } from '@/network/protocol/Protocol';
import type { AccountInfo } from '@/network/protocol/ProtocolAccount';

const { server, toasts } = await openTestStage();
assets.folder = new DiskFolder();

const textAt = (node: Node, path: string) => node.find(path)?.getComponent(Label)?.text;

/** Goes on to the choice of a country. */
async function openChoice(): Promise<Node> {
  const { node } = await openView(ViewModule.NEW_ROLE_VIEW);
  tap(node.find('first_view')!);
  clock.run(5, 0.05);
  expect(node.find('next_view/npc_say_node')!.active).toBe(true);
  return node;
}

test('the countries light up one after another; then the guide speaks, and cannot be cut short', async () => {
  const { node } = await openView(ViewModule.NEW_ROLE_VIEW);
  tap(node.find('first_view')!);
  const map = node.find('next_view/map_node/map_bg')!;
  const speech = node.find('next_view/npc_say_node')!;
  const order: string[] = [];
  for (let frame = 0; frame < 100; frame++) {
    clock.tick(0.05);
    for (const name of ['shu', 'wei', 'wu']) {
      if (map.find(name)!.opacity === 255 && !order.includes(name)) {
        order.push(name);
      }
    }
    // Looks at the last entry only, so a country that lit up after the speech would show: with Wu
    // late the list would read shu, wei, speech, wu, speech.
    if (speech.active && order.at(-1) !== 'speech') {
      order.push('speech');
      // The tap comes in the first frame of the speech and must not end it, which the opacity
      // after the loop proves.
      tap(speech);
    }
  }
  expect(order).toEqual(['shu', 'wei', 'wu', 'speech']);
  expect(speech.opacity).toBe(255);
});

test('who chooses Wei arrives in Wei, with the name and the general he has chosen', async () => {
  Account.get().randName = '曹子龙';
  const node = await openChoice();
  tap(node.find('next_view/rand_cuntory/btn_wei')!);
  clock.run(2, 0.05);
  const panel = node.find('round_country/country_select')!;
  expect([panel.find('zhugong')!.x, textAt(panel, 'say_bg/say')]).toEqual([
    -400,
    '宁教我负天下人！主公可愿与孤共定中原？',
  ]);
  tap(panel.find('select')!);
  clock.run(1, 0.05);
  await settle();
  const step = node.find('country_show_view/panel')!;
  // Index 2, which the request below carries as appearance_id. It is not the general's own number,
  // which is 41 at that place among Wei's companions.
  tap(step.find('general_list')!.children[2]);

  const name = step.find('name_editbox')!.getComponent(EditBox)!;
  expect(name.text).toBe('曹子龙');
  // Each name is refused before anything is sent. The second has seven visible signs but 14 UTF-16
  // units, which is over the limit of twelve, and the third has a space inside its forbidden word.
  for (const [text, toast] of [
    ['  ', '请先为主公取一个名字'],
    ['😀😀😀😀😀😀😀', '名字太长了，最多十二个字'],
    ['外 挂', '名字中有不能使用的字词，请换一个'],
  ]) {
    name.text = text;
    tap(step.find('btn_create')!);
    expect(toasts.at(-1)).toBe(toast);
  }
  expect(server.requests).toEqual([]);

  name.text = '曹操';
  tap(step.find('btn_create')!);
  // Wei has the key 2 in COUNTRIES, but the server is sent its own number for the country.
  const create = { name: '曹操', country_id: COUNTRY_TYPE.WEI, appearance_id: 2 };
  expect(server.requests).toEqual([[Protocol.C_2_S_ACCOUNT_CREATE, create]]);
  server.answer(Protocol.S_2_C_ACCOUNT_CREATE, { ret: 1 });
  expect(toasts.at(-1)).toBe('这个名字已被使用或不能使用，请换一个');
  name.text = '孟德';
  tap(step.find('btn_create')!);
  // The answer comes so late that another name is tried, too.
  clock.run(6, 0.5);
  name.text = '仲德';
  tap(step.find('btn_create')!);
  server.answer(Protocol.S_2_C_ACCOUNT_CREATE, { ret: 0 });
  // The answer belongs to 孟德, which was sent first, so that role is entered and not 仲德, which now
  // stands in the field.
  expect(server.requests.at(-1)).toEqual([Protocol.C_2_S_ENTER_GAME, { name: '孟德' }]);
  expect(Account.get().lastLoginRoleName).toBe('孟德');
  expect(UIManager.instance.getView(ViewModule.NEW_ROLE_VIEW)).toBeNull();
});

test('a role that is being made is entered, even if the player wants to go back', async () => {
  Account.get().randName = '曹子龙';
  const node = await openChoice();
  tap(node.find('next_view/rand_cuntory/btn_random')!);
  clock.run(1, 0.05);
  tap(node.find('country_show_view/panel/btn_create')!);
  server.answer(Protocol.S_2_C_ACCOUNT_CREATE, { ret: 1 });
  clock.run(3, 0.5);
  tap(node.find('country_show_view/panel/btn_create')!);
  clock.run(3, 0.5);
  // The second request is still unanswered here. Its success comes after the step back and must
  // still lead into the game, under the random name.
  tap(node.find('country_show_view/panel/btn_back')!);
  server.answer(Protocol.S_2_C_ACCOUNT_CREATE, { ret: 0 });
  expect(server.requests.at(-1)).toEqual([Protocol.C_2_S_ENTER_GAME, { name: '曹子龙' }]);
});

test('chance gives one of the three countries, and the way back leads to the choice', async () => {
  const node = await openChoice();
  tap(node.find('next_view/rand_cuntory/btn_random')!);
  clock.run(1, 0.05);
  const step = node.find('country_show_view')!;
  expect(textAt(step, 'panel/country_name')).toMatch(/蜀汉|曹魏|东吴/);
  tap(step.find('panel/btn_back')!);
  // Looked up anew from the view's root, since the variable step would still hold the node after
  // its removal.
  expect([node.find('country_show_view'), node.find('next_view/rand_cuntory')!.active]).toEqual([
    null,
    true,
  ]);
});

test('of several roles on a server the default one is entered, or the one that is tapped', async () => {
  const { node } = await openView(ViewModule.CHOOSE_ACCOUNT_VIEW);
  expect(server.requests.map(([id]) => id)).toEqual([Protocol.C_2_S_LOAD_MULTI_ACCOUNT]);
  const role = (name: string, is_default: number) =>
    ({ name, is_default, level: 1, soul: 0, vip_level: 0, gold: 0, country_id: 1 }) as AccountInfo;
  // Four entries but a count of 3: the last one must not become a row. 乙 has is_default set, so it
  // is selected at first.
  const account_info = [role('甲', 0), role('乙', 1), role('丙', 0), role('无', 0)];
  server.answer(Protocol.S_2_C_ACCOUNT_MULTI_INFO, { count: 3, account_info });
  await settle();
  const rows = () => node.find('container/body/view/content')!.children;
  const selected = () => rows().map((row) => row.find('selected')!.active);
  expect(selected()).toEqual([false, true, false]);
  tap(rows()[2]);
  expect(selected()).toEqual([false, false, true]);
  tap(node.find('container/layout/set_default')!);
  server.answer(Protocol.S_2_C_UPDATE_DEFAULT_ACCOUNT, { ret: 0 });
  expect(rows().map((row) => row.find('is_default')!.active)).toEqual([false, false, true]);
  tap(node.find('container/layout/entry')!);
  expect(server.requests.at(-1)).toEqual([Protocol.C_2_S_ENTER_GAME, { name: '丙' }]);
  expect(Account.get().lastLoginRoleName).toBe('丙');
});
