/*
 * Lists buttons with the request that each should send. The two openers bring a screen into a
 * state where nothing blocks the tap, and each row of the table pairs a button's node with an
 * opener and the expected message.
 */
import { open, role, server, testButtons } from '@test/buttons';
import { openView } from '@test/testStage';
import { vi } from 'vitest';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

/** More than any office needs. */
const EXP = 1_000_000;

const tellOffice = () => {
  server.answer(Protocol.S_2_C_BATTLE_PROTECT_PRESTIGE_INFO, { exp: EXP, point: 0, recruits: [] });
  server.answer(Protocol.S_2_C_LOAD_OFFICIALPOSITION, { IsDrawSalary: 0, curCanGetPrestige: 0 });
};

async function openStairs(): Promise<Node> {
  vi.spyOn(role, 'level', 'get').mockReturnValue(300);
  tellOffice();
  // An empty purse keeps onSalary from stopping at the coin limit.
  role.money = 0;
  const { node } = await openView(ViewModule.PROTECT_VIEW);
  const record = { level: 9, exp: 0, week_exp: 0, week_reward: 0, level_reward: 0, times: [] };
  server.answer(Protocol.S_2_C_BATTLE_PROTECT_INFO, record);
  // The first telling came before the screen was open; this one reaches its handlers and makes the
  // salary due.
  tellOffice();
  return node;
}

async function openOffice(): Promise<Node> {
  role.prestige = EXP;
  role.countryId = COUNTRY_TYPE.SHU;
  const node = await open(ViewModule.OFFICER_VIEW)();
  tellOffice();
  return node;
}

// Other nodes named icon lie under per and top, so that row starts its search from middle.
testButtons([
  ['item_5', openStairs, 'C_2_S_BATTLE_PROTECT_LEVEL_REWARD'],
  ['icon', async () => (await openStairs()).find('middle')!, 'C_2_S_BATTLE_PROTECT_WEEK_REWARD'],
  ['salary_btn', openStairs, 'C_2_S_DRAW_SALARY'],
  ['btn_getfl', openOffice, 'C_2_S_DRAW_SALARY'],
  ['recruit', openOffice, 'C_2_S_BATTLE_PROTECT_RECRUIT_GENERAL'],
]);
