import type { ScreenName } from '@test/BrowserPlayer';
import type { View } from '@/core/common/View';
import type { Label, Node } from '@/engine';

interface Opener {
  /** Waits for a screen with its pictures and texts, and with the answers to its questions. */
  stand(screen: ScreenName): Promise<void>;
  /** Closes a screen with everything above it, and opens it with the same arguments. */
  openAgain(screen: ScreenName): void;
  /** Opens a screen a number of times, as quickly as possible. */
  openOften(screen: ScreenName, times: number): Promise<void>;
  /** Empties all caches; only the number of cached texts stays the same. */
  letGo(): Promise<void>;
}

declare global {
  var openings: Opener;
}

/** Installs the tools. Runs in the page before screens are opened. */
export function layOutTools(): void {
  /** Milliseconds within which a screen must be complete. */
  const SCREEN_TIMEOUT = 30_000;
  /** Number of texts that the renderer keeps. */
  const KNOWN_TEXTS = 1000;
  const { assets, clock, Connection, Protocol, screen, UIManager, ViewModule } = globalThis.game;
  // The browser would keep logged objects in memory.
  console.log = () => {};
  const manager = UIManager.instance;
  const show = manager.showByLoadingInfo.bind(manager);
  const wishes = new Map<string, Parameters<typeof show>[0]>();
  manager.showByLoadingInfo = (wish) => {
    wishes.set(wish.viewModule, wish);
    show(wish);
  };
  const find = (name: ScreenName) => manager.getView(ViewModule[name]);

  const labelsBelow = (node: Node): Label[] => {
    const label = node.getComponent<Label>('Label');
    const below = node.children.filter(({ active }) => active).flatMap(labelsBelow);
    return label ? [label, ...below] : below;
  };

  /** Waits for the answers to all earlier questions. */
  const answers = async () => {
    const link = Connection.get();
    if (!link.connected) return;
    await new Promise((resolve) => {
      link.on(Protocol.S_2_C_KEEP_ALIVE, resolve, 'bench');
      link.send(Protocol.C_2_S_KEEP_ALIVE);
    });
    link.off(Protocol.S_2_C_KEEP_ALIVE, 'bench');
  };
  const frames = async (name: ScreenName) => {
    const end = Date.now() + SCREEN_TIMEOUT;
    do {
      await new Promise(requestAnimationFrame);
      if (Date.now() > end) throw new Error(`${name} does not open`);
    } while (!find(name)?.isRunning || assets.isLoading || !screen.isComplete);
  };

  globalThis.openings = {
    async stand(name) {
      await frames(name);
      await answers();
      await frames(name);
    },
    openAgain(name) {
      const wish = wishes.get(ViewModule[name]);
      const view = find(name);
      if (!wish || !view) throw new Error(`${name} has closed`);
      const open: Node[] = manager['_curUIAry'];
      for (const above of open.slice(open.indexOf(view.node)).reverse()) {
        manager.closeView(above.getComponent<View>('View')!);
      }
      manager.showByLoadingInfo(wish);
    },
    async openOften(name, times) {
      for (let time = 0; time < times; time++) {
        this.openAgain(name);
        for (let round = 0; round < 2; round++) {
          await assets.whenIdle();
          await answers();
          clock.run(0.5, 1 / 4);
        }
        screen.renderer?.render(screen.root.view);
      }
    },
    async letGo() {
      const labels = labelsBelow(screen.root);
      const texts = labels.map((label) => label.text);
      for (let number = 0; number < KNOWN_TEXTS; ) {
        for (const label of labels) label.text = `${number++}`;
        screen.renderer?.render(screen.root.view);
      }
      labels.forEach((label, index) => {
        label.text = texts[index];
      });
      clock.run(90, 1 / 4);
      // The renderer has its own clock.
      const now = performance.now.bind(performance);
      for (let minute = 0; minute < 3; minute++) {
        performance.now = () => now() + (minute + 1) * 60_000;
        for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
      }
    },
  };
}
