// Common tests for buttons that spend, claim or fight: a second quick tap must not send a second
// request.
import { afterEach, beforeAll, expect, test } from 'vitest';
import type { Role } from '@/cache/role/Role';
import type { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { GameServer } from './gameServer';
import { tap } from './scene';
import { openView, question, setStage, settle } from './testStage';

/** The player and his game server, as soon as the tests run. */
export let role: Role;
export let server: GameServer;

type RequestName = keyof typeof Protocol & `C_2_S_${string}`;
/** A button by its name, the screen with it (or the very button), and what it asks for. */
type Row = readonly [button: string, open: () => Promise<Node>, request: RequestName];

/**
 * Taps each button twice, and the question that it brings up as well. Requests that no button asks for in such a way
 * are named with the reason.
 */
export function testButtons(
  rows: readonly Row[],
  _others: Partial<Record<RequestName, string>> = {},
): void {
  beforeAll(async () => {
    ({ role, server } = await setStage());
    role.mainCity.timeList = [0, 754, 0];
  });
  afterEach(() => UIManager.instance.hideAll());

  const cases = rows.map(([button, openScreen, request]) => ({ button, openScreen, request }));
  test.each(cases)('two quick taps on "$button" send $request once', async (row) => {
    const root = await row.openScreen();
    await settle();
    server.requests.length = 0;
    const button = root.name === row.button ? root : findDeep(root, row.button);
    expect(button, 'the button').toBeDefined();
    tapTwice(button!);
    await confirm();
    expect(server.sent(Protocol[row.request])).toHaveLength(1);
  });
}

/** Taps a node twice, before any answer can come. */
function tapTwice(node: Node): void {
  tap(node);
  clock.tick(0.06);
  tap(node);
}

/** Answers the question that a tap has brought up, if there is one. */
export async function confirm(): Promise<void> {
  await settle();
  const box = question();
  if (box) {
    tapTwice(findDeep(box.node, 'confirm')!);
  }
}

export function findDeep(node: Node, name: string): Node | undefined {
  for (const child of node.children.filter(({ active }) => active)) {
    const found = child.name === name ? child : findDeep(child, name);
    if (found) {
      return found;
    }
  }
  return undefined;
}

export const open = (view: ViewModule) => async (): Promise<Node> => (await openView(view)).node;

/** The screen that a tap has opened. */
export async function opened(view: ViewModule): Promise<Node> {
  await settle();
  return UIManager.instance.getView(view)!.node;
}

/** A tab of the module window. */
export async function openTab(type: MOUDLE_TYPE): Promise<Node> {
  return (await openView(ViewModule.COMMON_VIEW, type)).node;
}
