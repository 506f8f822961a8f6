/*
 * Checks that a tap on up_level in the technology tab sends C_2_S_TECHNOLOGY_INTERSIFY.
 */
import { openTab, role, server, testButtons } from '@test/buttons';
import { vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

async function openStudies(): Promise<Node> {
  // A high building and ample merit are needed, or the tap would not lead to a request.
  vi.spyOn(role.mainCity, 'getBuildLevelById').mockReturnValue(200);
  role.geste = 9999;
  const window = await openTab(MOUDLE_TYPE.MOUDLE_TECHNOLOGY);
  server.answer(Protocol.S_2_C_TECHNOLOGY_LOAD, { techs: [{ id: 1, level: 1 }] });
  return window;
}

testButtons([['up_level', openStudies, 'C_2_S_TECHNOLOGY_INTERSIFY']]);
