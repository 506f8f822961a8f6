import { writeFile } from 'node:fs/promises';
import { type Browser, chromium, type Page } from 'playwright-core';
import type { Role } from '@/cache/role/Role';
import type { View } from '@/core/common/View';
import { ViewShowType } from '@/core/enum/ViewEnum';
import type { ViewModule } from '@/core/enum/ViewModule';
import type { Box } from '@/engine';
import { findChromium } from './chromium';

export type ScreenName = keyof typeof ViewModule;
/** Finds what a screen is opened with among all that the client knows. Runs in the page, and sees nothing else. */
export type Finder<Params> = (role: Role, game: typeof globalThis.game) => Params | Promise<Params>;

/** Milliseconds within which something to be tapped turns up. */
const TAP_TIMEOUT = 10_000;

/** The screens that make up the city. */
export const CITY: readonly ScreenName[] = ['MAIN_CITY_VIEW', 'MENU_VIEW', 'RIGHT_TOP_BAR_VIEW'];

declare global {
  /** Object in the page's console. */
  var game: typeof import('@/dev/game').game;
  /** Draws one frame and gives it as the address of a picture. */
  var takePicture: () => Promise<string>;
  /** Draws a frame and gives the colours of parts of the page, four numbers a pixel. */
  var readPixels: (...boxes: Box[]) => Uint8ClampedArray[];
}

/** Lets the page draw only for pictures, since drawing is slow without a graphics card. */
function drawOnlyWhenLookedAt(): void {
  let isLooking = false;
  globalThis.takePicture = async () => {
    isLooking = true;
    do {
      await new Promise((resolve) => requestAnimationFrame(resolve));
    } while (!globalThis.game.screen.isComplete);
    isLooking = false;
    return document.querySelector('canvas')?.toDataURL() ?? '';
  };
  const pen = new OffscreenCanvas(1, 1).getContext('2d', { willReadFrequently: true });
  globalThis.readPixels = (...boxes) => {
    const { renderer, root, canvas, frameSize } = globalThis.game.screen;
    if (!renderer || !canvas || !pen) throw new Error('there is no picture');
    isLooking = true;
    renderer.render(root.view);
    isLooking = false;
    const density = canvas.width / frameSize.width;
    return boxes.map((box) => {
      const [x, y, width, height] = [box.x, box.y, box.width, box.height].map((length) =>
        Math.round(length * density),
      );
      pen.canvas.width = Math.max(1, width);
      pen.canvas.height = Math.max(1, height);
      pen.drawImage(canvas, -x, -y);
      return pen.getImageData(0, 0, pen.canvas.width, pen.canvas.height).data;
    });
  };
  const context = WebGL2RenderingContext.prototype;
  // A canvas that is not even cleared costs the browser nothing.
  const draws = ['clear', 'drawElements', 'drawArrays', 'drawElementsInstanced'] as const;
  for (const name of draws) {
    const draw = context[name] as (...values: number[]) => void;
    context[name] = function (this: WebGL2RenderingContext, ...values: number[]) {
      if (isLooking) draw.apply(this, values);
    };
  }
}

/** Player in a real browser, who looks for screens and taps what is on them. */
export class BrowserPlayer {
  /** Errors that nobody has caught. */
  readonly errors: string[] = [];

  private constructor(
    private readonly _browser: Browser,
    readonly page: Page,
  ) {
    page.on('pageerror', (error) => this.errors.push(error.stack ?? error.message));
  }

  static async open(
    address: string,
    width = 1280,
    height = 720,
    deviceScaleFactor = 1,
    args: string[] = [],
  ): Promise<BrowserPlayer> {
    const browser = await chromium.launch({ executablePath: findChromium(), args });
    const player = new BrowserPlayer(
      browser,
      await browser.newPage({ viewport: { width, height }, deviceScaleFactor }),
    );
    // tsx wraps functions with a helper of its own, also those that run in the page.
    await player.page.addInitScript('globalThis.__name = (named) => named');
    await player.page.addInitScript(drawOnlyWhenLookedAt);
    await player.page.goto(address);
    return player;
  }

  /** Waits until a screen is open, by its name in `ViewModule`. */
  async see(view: string, seconds = 60): Promise<void> {
    const isOpen = (name: string) => {
      const { game } = globalThis;
      return game?.UIManager.instance.getView(game.ViewModule[name as 'MAIN_VIEW'])?.isRunning;
    };
    await this.page.waitForFunction(isOpen, view, { timeout: seconds * 1000 }).catch(() => {
      throw new Error(`${view} has not opened within ${seconds} seconds`);
    });
  }

  /** Whether a screen is open and shows a node, given by its path. */
  sees(view: string, way: string): Promise<boolean> {
    return this.page.evaluate(
      ([name, path]) => {
        const { UIManager, ViewModule } = globalThis.game;
        const screen = UIManager.instance.getView(ViewModule[name as 'MAIN_VIEW']);
        return screen?.node.find(path)?.active ?? false;
      },
      [view, way],
    );
  }

  /** Lets seconds of the game pass at once, as soon as its pictures are there. */
  async pass(seconds: number): Promise<void> {
    await this.page.evaluate(async (time) => {
      await globalThis.game.assets.whenIdle();
      globalThis.game.clock.run(time, 1 / 30);
    }, seconds);
  }

  /** Taps a node of a screen, given by its path or by its name alone. */
  async tap(view: string, path: string): Promise<void> {
    const place = await this.page.evaluate(
      ([name, way]) => globalThis.game.placeOf(name, way),
      [view, path],
    );
    await this.page.mouse.click(place.x, place.y);
  }

  async type(view: string, path: string, text: string): Promise<void> {
    await this.tap(view, path);
    await this.page.keyboard.type(text);
    await this.page.keyboard.press('Enter');
  }

  /** Closes the notices and signs in, up to the start screen. */
  async logIn(account: string): Promise<void> {
    await this.see('NOTICE_UI');
    await this.tap('NOTICE_UI', 'btnClose');
    await this.see('LOGIN_FIRST_VIEW');
    await this.signIn(account);
  }

  /** Signs in where this device knows no account, up to the start screen. */
  async signIn(account: string): Promise<void> {
    await this.tap('LOGIN_FIRST_VIEW', 'btnAccount');
    await this.see('LOGIN_BY_ACCOUNT_VIEW');
    await this.type('LOGIN_BY_ACCOUNT_VIEW', 'editboxAccount', account);
    await this.type('LOGIN_BY_ACCOUNT_VIEW', 'editboxPassword', '123456');
    await this.tap('LOGIN_BY_ACCOUNT_VIEW', 'toggle_choose');
    await this.tap('LOGIN_BY_ACCOUNT_VIEW', 'btnLogin');
    await this.see('MAIN_VIEW');
  }

  /** Closes the notices and goes on without an account, up to the start screen. */
  async logInAsGuest(): Promise<void> {
    await this.see('NOTICE_UI');
    await this.tap('NOTICE_UI', 'btnClose');
    await this.see('LOGIN_FIRST_VIEW');
    await this.tap('LOGIN_FIRST_VIEW', 'btnGuest');
    await this.see('LOGIN_GUEST_TIPS_VIEW');
    await this.tap('LOGIN_GUEST_TIPS_VIEW', 'btnOK');
    await this.see('MAIN_VIEW');
  }

  /** Creates a role, from the start screen to the first companion of a country. */
  async makeRole(country: 'shu' | 'wei' | 'wu'): Promise<void> {
    await this.tap('MAIN_VIEW', 'start');
    await this.see('NEW_ROLE_VIEW');
    for (const step of [`btn_${country}`, 'select', 'btn_create']) {
      await this.tapInFront(step);
    }
  }

  /** Goes from the start screen to the city, and closes the news of the day. */
  async enterCity(): Promise<void> {
    await this.tap('MAIN_VIEW', 'start');
    await this.see('MAIN_CITY_VIEW', 120);
    await this.see('MENU_VIEW');
    await this.see('PATFACE_VIEW');
    await this.goHome();
    await this.settle();
  }

  /** Closes everything, as if he had not entered the game yet. */
  leaveCity(): Promise<void> {
    return this.page.evaluate(() => globalThis.game.UIManager.instance.hideAll());
  }

  /** Leaves whatever is open for the city. */
  async goHome(): Promise<void> {
    if (await this.goBackTo(CITY[0])) return;
    await this.page.evaluate(
      (replaceAll) =>
        globalThis.game.UIManager.instance.show(
          globalThis.game.ViewModule.MAIN_CITY_VIEW,
          replaceAll,
        ),
      ViewShowType.REPLACE_ALL,
    );
    for (const view of CITY) await this.see(view);
    await this.settle();
  }

  /** Closes all screens above one, but for those of the city. False: it is not open. */
  goBackTo(view: string): Promise<boolean> {
    return this.page.evaluate(
      ([name, city]) => {
        const { clock, UIManager, ViewModule } = globalThis.game;
        const open = UIManager.instance['_curUIAry'].map(
          (node) => node.getComponent<View>('View')!,
        );
        const place = open.findIndex(
          ({ viewModule }) => viewModule === ViewModule[name as 'MAIN_VIEW'],
        );
        const kept = city.map((name) => ViewModule[name]);
        for (const view of open.slice(place + 1).reverse()) {
          if (place >= 0 && !kept.includes(view.viewModule)) UIManager.instance.closeView(view);
        }
        // The next tap is no second one on what has closed.
        clock.run(0.5, 1 / 30);
        return place >= 0;
      },
      [view, CITY] as const,
    );
  }

  /** Taps a node of the newest screen that shows it, as soon as there is one. */
  async tapInFront(path: string): Promise<void> {
    const find = (way: string) => {
      const { UIManager, ViewModule, placeOf } = globalThis.game;
      const names = Object.entries(ViewModule);
      for (const node of [...UIManager.instance['_curUIAry']].reverse()) {
        const id = node.getComponent<View>('View')?.viewModule;
        try {
          return placeOf(names.find(([, path]) => path === id)?.[0] ?? '', way);
        } catch {}
      }
      return null;
    };
    const place = await this.page
      .waitForFunction(find, path, { timeout: TAP_TIMEOUT })
      .catch(() => {
        throw new Error(`No screen shows "${path}"`);
      });
    const { x, y } = (await place.jsonValue())!;
    await this.page.mouse.click(x, y);
  }

  /** Opens a screen without a tap, and waits until all of it is there. */
  async show(view: string, params: Parameters<this['request']>[1]): Promise<void> {
    await this.request(view, params);
    await this.see(view);
    await this.settle();
  }

  /** Asks for a screen. The parameters may be names of module types, or found by a function that runs in the page. */
  async request(
    view: string,
    params: readonly unknown[] | Finder<readonly unknown[]>,
  ): Promise<void> {
    const found =
      typeof params === 'function'
        ? await this.page.evaluateHandle(`(${params})(game.Account.get().role, game)`)
        : params;
    await this.page.evaluate(
      ([name, values]) => {
        const { LoadingInfo, UIManager, ViewModule, MOUDLE_TYPE } = globalThis.game;
        const id = ViewModule[name as 'MAIN_VIEW'];
        const read = (value: unknown) =>
          typeof value === 'string' ? (MOUDLE_TYPE[value as 'MODULE_SUPREMACY'] ?? value) : value;
        const info = new LoadingInfo(id, null, null, (values as unknown[]).map(read));
        UIManager.instance.showByLoadingInfo(info);
      },
      [view, found] as const,
    );
  }

  async close(view: string, params: unknown[]): Promise<void> {
    await this.page.evaluate(
      ([name, value]) => {
        const { UIManager, ViewModule, MOUDLE_TYPE } = globalThis.game;
        const id = MOUDLE_TYPE[value as 'MODULE_SUPREMACY'] ?? value;
        UIManager.instance.hide(ViewModule[name as 'MAIN_VIEW'], id);
      },
      [view, params[0]],
    );
  }

  /**
   * Waits until answers and pictures have arrived and animations have ended, several times, as each
   * can start others.
   */
  async settle(rounds = 3): Promise<void> {
    await this.page.evaluate(async (most) => {
      const { assets, clock, Connection, Protocol } = globalThis.game;
      const link = Connection.get();
      // Whatever was asked before is answered before this.
      const heartbeat = () =>
        new Promise<unknown>((resolve) => {
          setTimeout(resolve, link.connected ? 1000 : 100);
          link.on(Protocol.S_2_C_KEEP_ALIVE, resolve, 'settle');
          if (link.connected) link.send(Protocol.C_2_S_KEEP_ALIVE);
        });
      for (let round = 0; round < most; round++) {
        await heartbeat();
        await assets.whenIdle();
        clock.run(1, 1 / 30);
      }
      link.off(Protocol.S_2_C_KEEP_ALIVE, 'settle');
    }, rounds);
  }

  /** Keeps what the game draws, without the fields and pages that lie above it. */
  async keepPicture(path: string): Promise<void> {
    const picture = await this.page.evaluate(() => globalThis.takePicture());
    await writeFile(path, picture.slice(picture.indexOf(',') + 1), 'base64');
  }

  async leave(): Promise<void> {
    await this._browser.close();
  }
}
