import type { ScreenName } from '@test/BrowserPlayer';
import type { View } from '@/core/common/View';
import type { Label, Node } from '@/engine';

interface Opener {
  /** Waits for a screen with its pictures and texts, and with the answers to what it has asked for. */
  stand(screen: ScreenName): Promise<void>;
  /** Closes a screen, with what has opened above it, and asks for it as it was asked for before. */
  openAgain(screen: ScreenName): void;
  /** Does so many times, as quickly as it goes. */
  openOften(screen: ScreenName, times: number): Promise<void>;
  /** Lets everything go that is only kept for a while; of texts the same number is always kept. */
  letGo(): Promise<void>;
}

declare global {
  var openings: Opener;
}

/** Runs in the page, before screens are opened there. */
export function layOutTools(): void {
  /** Milliseconds within which a screen stands. */
  const PATIENCE = 30_000;
  /** So many texts the renderer remembers. */
  const KNOWN_TEXTS = 1000;
  const { assets, clock, Connection, Protocol, screen, UIManager, ViewModule } = globalThis.game;
  // The browser keeps what is written there.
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

  /** Whatever was asked before is answered before this. */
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
    const end = Date.now() + PATIENCE;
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
      // The renderer has a clock of its own.
      const now = performance.now.bind(performance);
      for (let minute = 0; minute < 3; minute++) {
        performance.now = () => now() + (minute + 1) * 60_000;
        for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
      }
    },
  };
}
