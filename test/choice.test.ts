import { beforeAll, expect, test, vi } from 'vitest';
import type { View } from '@/core/common/View';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { UITouchHelper } from '@/core/manager/UITouchHelper';
import { clock, type Node, screen, Toggle } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol, type RequestId } from '@/network/protocol/Protocol';
import { MessageBox } from '@/utils/MessageBox';
import { isQuick, QuickVisitor, wayTo } from './QuickVisitor';
import { middleOf, tap } from './scene';
import { findWalks } from './tour/findWalks';
import type { Stop } from './tour/Stop';
import { nameOf } from './tour/visit';

/** What goes back on purpose, by its screen and, unless that is all of it, a part of its path. */
const MEANT: readonly (readonly [screen: string, part: string, reason: string])[] = [
  ['CONFIDANT_VIEW', '', 'news of a search lead to whom it has found'],
  ['DRAW_SEVEN_VIEW', '', 'each record leads to the tasks of today'],
  ['MODULE_TOWER', 'rank_list', 'a touched rank is lit, and nothing else'],
  ['MOUDLE_MILITARY_BOOK', '', 'a new list of books leads to the one that is carried'],
];

/** Parts that come and go by themselves: people, what they do and say, their teams, and names of rewards. */
const ALIVE = /figure|npc_item|sweep|bubble|speech|SingleEffectNode|people_num|itemInfoPanel/;
/** The frame of the window, whose tabs have stops of their own. */
const FRAME = /^(btn_group|common_head_ui)$/;
const CLOCK = /\d:\d\d/;

/** Its answer is the way to a chapter. */
const LEADS_AWAY = Protocol.C_2_S_LOAD_INSTANCE_PASSED_NPC;
/** Seconds after which a deed without an answer is over. */
const SILENCE = 6;

const walks = await findWalks();
const stops = walks.flatMap((walk) => walk.stops);
let visitor: QuickVisitor;
/** The last tap has asked for a deed; the server does not hear of it. */
let isDeed = false;

beforeAll(async () => {
  // Festivals and merchants do not change while somebody looks.
  vi.stubEnv('PRACTICE_ACTIVITIES', 'all');
  vi.stubEnv('PRACTICE_SPEED', '1');
  // Battle reports lie on a web server.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  visitor = await QuickVisitor.arrive();
  const connection = Connection.get();
  const send = connection.send.bind(connection);
  connection.send = (id, ...values) => {
    if (!isDeed) send(id, ...values);
  };
  vi.spyOn(UITouchHelper.instance, 'noteDeed').mockImplementation(() => {
    isDeed = true;
  });
});

const EVENTS: readonly (readonly [when: string, happen: () => Promise<void>])[] = [
  [
    'after a question',
    async () => {
      MessageBox.Show('');
      await visitor.settle();
      UIManager.instance.hide(ViewModule.MESSAGE_BOX_VIEW);
      await visitor.settle();
    },
  ],
  [
    'told again',
    async () => {
      // The last request of each kind is what the screen still wants to know.
      const { requests } = visitor.practice.server;
      for (const [id, values] of new Map(requests)) {
        if (id !== LEADS_AWAY) {
          Connection.get().send(id as RequestId<object>, values as Record<string, never>);
        }
      }
      await visitor.settle();
    },
  ],
  [
    'after a lost link',
    async () => {
      const { requests } = visitor.practice.server;
      const asked = requests.length;
      await visitor.logIn();
      requests.length = asked;
    },
  ],
];

/** On each screen the player taps the second one of all that are alike. What changes by that has to stay so. */
test.each(walks)('what the player has chosen in $place stays chosen', async (walk) => {
  const lost: string[] = [];
  for (const stop of walk.stops) {
    const way = wayTo(stop, stops);
    const tried = new Set<string>();
    for (let root = isTried(way) ? await arrive(way) : undefined; root?.isValid; ) {
      const [kind, alike] = findAlike(root).find(([name]) => !tried.has(name)) ?? [];
      if (!kind || !alike) break;
      tried.add(kind);
      const former = await choose(root, alike);
      const forgotten = await findForgotten(root, former, nameOf(stop));
      if (forgotten) lost.push(`${nameOf(stop)}, ${kind}, ${forgotten}`);
      if (!root.isValid) root = await arrive(way);
    }
  }
  expect(lost).toEqual([]);
});

async function arrive(way: readonly Stop[]): Promise<Node | undefined> {
  visitor.practice.server.requests.length = 0;
  return visitor.visit(way);
}

/** Taps the second one, or the third if that is chosen already, and gives how all that looks otherwise now was before. */
async function choose(root: Node, [, ...others]: readonly Node[]): Promise<Looks> {
  const before = looksOf(root);
  const { requests } = visitor.practice.server;
  for (const node of others.slice(0, 2)) {
    const asked = requests.length;
    tap(node);
    await visitor.settle();
    if (isDeed || newest() !== root) {
      await turnBack(root);
      requests.length = asked;
      break;
    }
    const now = looksOf(root);
    const hasChanged = ([path, look]: [string, unknown]) => now.has(path) && now.get(path) !== look;
    const changed = [...before].filter(hasChanged);
    if (changed.length > 0) return new Map(changed);
  }
  return new Map();
}

/** Deeds and other screens are no choice. */
async function turnBack(root: Node): Promise<void> {
  if (isDeed) clock.run(SILENCE, 1);
  isDeed = false;
  const open = UIManager.instance['_curUIAry'];
  for (const node of open.slice(open.indexOf(root) + 1)) {
    const view = node.getComponent<View>('View');
    if (view) UIManager.instance.closeView(view);
  }
  await visitor.settle();
}

/** When something looks as before the choice again, and what. */
async function findForgotten(root: Node, former: Looks, name: string): Promise<string | undefined> {
  const meant = MEANT.filter(([screen]) => name.startsWith(screen));
  for (const [when, happen] of former.size > 0 ? EVENTS : []) {
    await happen();
    const now = root.isValid ? looksOf(root) : new Map();
    const again = [...former].find(
      ([path, look]) => now.get(path) === look && !meant.some(([, part]) => path.includes(part)),
    );
    if (again) return `${when}: ${again.join(' is ')} again`;
  }
}

const newest = (): Node | undefined => UIManager.instance['_curUIAry'].at(-1);

/** Nodes that can be tapped and whose paths differ only in numbers. */
function findAlike(root: Node): [kind: string, nodes: Node[]][] {
  const found = new Map<string, Node[]>();
  const look = (node: Node, above: string) => {
    if (!node.active || node.opacity === 0 || FRAME.test(node.name)) return;
    const kind = `${above}/${node.name.replace(/\d+/g, '')}`;
    const isHeard = node.hears('touch-start') || node.hears('touch-end') || node.hears('click');
    const target = isHeard ? screen.input.targetsAt(middleOf(node), 'touch').at(-1) : undefined;
    if (target === node || target?.isBelow(node)) {
      found.set(kind, [...(found.get(kind) ?? []), node]);
    }
    for (const child of node.children) look(child, kind);
  };
  look(root, '');
  return [...found].filter(([, nodes]) => nodes.length > 1);
}

type Looks = Map<string, unknown>;

/** What a screen shows and marks, by the paths of its nodes. */
function looksOf(node: Node, path = '', found: Looks = new Map()): Looks {
  if (ALIVE.test(node.name)) return found;
  found.set(path, node.active);
  if (!node.active) return found;
  for (const part of node.components) {
    if ('text' in part && !CLOCK.test(String(part.text))) found.set(`${path}:text`, part.text);
    if (part instanceof Toggle) found.set(`${path}:on`, part.isChecked);
  }
  for (const [place, child] of node.children.entries()) {
    looksOf(child, `${path}/${child.name}[${place}]`, found);
  }
  return found;
}

/** The shops for gold open a page to pay. */
const isTried = (way: readonly Stop[]): boolean =>
  isQuick(way) && !way.some(({ see }) => see?.startsWith('RECHARGE_'));
