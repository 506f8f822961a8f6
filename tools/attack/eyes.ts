import type { View } from '@/core/common/View';
import type { Point } from '@/engine';

/** Known or shown values by their paths. */
export type Facts = Record<string, string | number | boolean | null>;

/** Request that a tap has sent. */
export interface Request {
  readonly name: string;
  readonly content: string;
  /** Whether it spends, claims or fights; others only ask for data. */
  readonly isDeed: boolean;
}

/** Functions in the page with which an attack sees and taps. */
export interface Eyes {
  /** Names of the open screens, the newest last. */
  views(): string[];
  /**
   * Spots that a finger can hit, on one screen or anywhere, as names from the scene's root down,
   * with numbers where siblings have the same name.
   */
  spots(view?: string): string[];
  /**
   * Taps a spot, and once more after a pause in milliseconds. Returns the immediate requests of
   * each tap: none for a spot that cannot be hit now, and no second entry if the machine is too
   * busy for the pause.
   */
  tap(spot: string, pause?: number): Promise<Request[][]>;
  /** Data of the player that the client has received. */
  knowledge(): Facts;
  /** Texts with numbers on one screen. */
  numbers(view: string): Facts;
}

declare global {
  var eyes: Eyes;
}

/** Runs in the page before the client does, so it must not use anything outside of itself. */
export function openEyes(): void {
  type Node = (typeof globalThis.game)['screen']['root'];
  // Milliseconds
  const FRAME = 1000 / 60;
  const LATE = 250;

  // Only every third frame is drawn, which leaves time for the other players on this machine.
  const nextFrame = globalThis.requestAnimationFrame.bind(globalThis);
  globalThis.requestAnimationFrame = (step) => {
    const wait = (time: number) => {
      if (Math.round(time / FRAME) % 3 === 0) step(time);
      else nextFrame(wait);
    };
    return nextFrame(wait);
  };

  const nameOf = (node: Node): string => {
    const twins = node.parent?.children.filter(({ name }) => name === node.name) ?? [];
    return twins.length > 1 ? `${node.name}[${twins.indexOf(node)}]` : node.name;
  };
  const pathOf = (node: Node): string =>
    node.parent ? `${pathOf(node.parent)}/${nameOf(node)}` : '';
  const nodeAt = (path: string): Node | undefined =>
    path
      .split('/')
      .slice(1)
      .reduce<Node | undefined>(
        (node, name) => node?.children.find((child) => nameOf(child) === name),
        globalThis.game.screen.root,
      );

  const middleOf = (node: Node) => node.toWorld(node.middle);

  function canHit(node: Node): boolean {
    const { input, visibleSize } = globalThis.game.screen;
    const middle = middleOf(node);
    const isInWindow =
      middle.x > 0 && middle.x < visibleSize.width && middle.y > 0 && middle.y < visibleSize.height;
    return isInWindow && input.targetsAt(middle, 'touch').at(-1) === node;
  }

  /** Taps quickly, and returns the immediate requests. */
  function touch(place: Point): Request[] {
    const { Connection, Protocol, screen } = globalThis.game;
    const link = Connection.get();
    const { send } = link;
    const names = Object.entries(Protocol);
    // `ask` adds one of these for each action.
    const countDeeds = () =>
      screen.root.components.filter((part) => part.constructor.name === 'Question').length;
    let deeds = countDeeds();
    const sent: Request[] = [];
    link.send = new Proxy(send, {
      apply(_send, _link, request: Parameters<typeof send>) {
        const [id, values = {}] = request;
        const name = names.find(([, value]) => value === id)?.[0] ?? String(id);
        sent.push({ name, content: JSON.stringify(values), isDeed: countDeeds() > deeds });
        deeds = countDeeds();
        send.apply(link, request);
      },
    });
    screen.input.touchStart(1, place);
    screen.input.touchEnd(1, place);
    link.send = send;
    return sent;
  }

  /** Visible nodes, on one screen or anywhere. */
  function nodesOf(view?: string): Node[] {
    const found: Node[] = [];
    const visit = (node: Node) => {
      if (!node.active || node.opacity === 0) return;
      found.push(node);
      node.children.forEach(visit);
    };
    if (!view) visit(globalThis.game.screen.root);
    for (const { name, node } of openViews()) if (name === view) visit(node);
    return found;
  }

  function openViews(): { name: string; node: Node }[] {
    const { UIManager, ViewModule } = globalThis.game;
    const modules = Object.entries(ViewModule);
    return UIManager.instance['_curUIAry'].map((node) => {
      const view = node.components.find((part): part is View => 'viewModule' in part);
      return { name: modules.find(([, path]) => path === view?.viewModule)?.[0] ?? '', node };
    });
  }

  /** Whether a value is ignored, like raw bytes and values that only the clock changes. */
  const isSilent = (name: string) =>
    /^pp$|time|second|date|now$|cd|countdown|current_exp|At$/i.test(name);

  globalThis.eyes = {
    views: () => openViews().map(({ name }) => name),
    spots: (view) =>
      nodesOf(view)
        .filter((node) => node.hears('touch-end') && canHit(node))
        .map(pathOf),
    async tap(spot, pause) {
      const node = nodeAt(spot);
      if (!node?.activeInScene || !canHit(node)) return [];
      const { clock } = globalThis.game;
      const place = middleOf(node);
      const start = clock.now;
      const sent = [touch(place)];
      if (pause) {
        await new Promise((resolve) => setTimeout(resolve, pause));
        if (clock.now - start < LATE) sent.push(touch(place));
      }
      return sent;
    },
    knowledge() {
      const facts: Facts = {};
      const seen = new Set<unknown>();
      const visit = (value: unknown, path: string) => {
        if (value === null || ['string', 'number', 'boolean'].includes(typeof value)) {
          facts[path] = value as Facts[string];
        } else if (typeof value === 'object' && value && !seen.has(value)) {
          seen.add(value);
          // Objects of the scene are not part of the knowledge.
          if ('components' in value) return;
          const parts = value instanceof Map ? value : Object.entries(value);
          for (const [name, part] of parts) {
            if (!isSilent(String(name))) visit(part, `${path}.${name}`);
          }
        }
      };
      const { role } = globalThis.game.Account.get();
      // Details of items are asked for only when somebody looks; the next reading has them.
      for (const item of role.equipment.allEquipList.values()) {
        if (!item.isLookedAt) item._loadSingleEquipInfo();
      }
      visit(role, 'role');
      return facts;
    },
    numbers(view) {
      const facts: Facts = {};
      for (const node of nodesOf(view)) {
        for (const part of node.components) {
          const text = 'text' in part ? String(part.text) : '';
          // Countdowns are removed.
          const rest = text.replace(/\d+(:\d+)+|\d+(秒|分|小时)/g, '#');
          if (/\d/.test(rest)) facts[pathOf(node)] = rest;
        }
      }
      return facts;
    },
  };
}
