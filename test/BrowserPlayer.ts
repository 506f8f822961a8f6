import { writeFile } from 'node:fs/promises';
import { type Browser, chromium, type Page } from 'playwright-core';
import { findChromium } from './chromium';

declare global {
  /** What the page's console can take hold of. */
  var game: typeof import('@/dev/game').game;
  /** Draws one frame and gives it as the address of a picture. */
  var takePicture: () => Promise<string>;
}

/** Without a graphics card drawing takes nearly all of the time: the page draws only for pictures. */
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

/** Somebody who plays the game in a real browser: looks for screens and taps what is on them. */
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
    await this.page.waitForFunction(
      (name) => {
        const { game } = globalThis;
        return game?.UIManager.instance.getView(game.ViewModule[name as 'MAIN_VIEW'])?.isRunning;
      },
      view,
      { timeout: seconds * 1000 },
    );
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
    await this.tap('LOGIN_FIRST_VIEW', 'btnAccount');
    await this.see('LOGIN_BY_ACCOUNT_VIEW');
    await this.type('LOGIN_BY_ACCOUNT_VIEW', 'editboxAccount', account);
    await this.type('LOGIN_BY_ACCOUNT_VIEW', 'editboxPassword', '123456');
    await this.tap('LOGIN_BY_ACCOUNT_VIEW', 'toggle_choose');
    await this.tap('LOGIN_BY_ACCOUNT_VIEW', 'btnLogin');
    await this.see('MAIN_VIEW');
  }

  /** Opens a screen without a tap, and waits until all of it is there. */
  async show(view: string, params: unknown[]): Promise<void> {
    await this.request(view, params);
    await this.see(view);
    await this.settle();
  }

  /** Asks for a screen; the parameters may be names of module types. */
  request(view: string, params: unknown[]): Promise<void> {
    return this.page.evaluate(
      ([name, values]) => {
        const { LoadingInfo, UIManager, ViewModule, MOUDLE_TYPE } = globalThis.game;
        const id = ViewModule[name as 'MAIN_VIEW'];
        const read = (value: unknown) =>
          typeof value === 'string' ? MOUDLE_TYPE[value as 'MODULE_SUPREMACY'] : value;
        const info = new LoadingInfo(id, null, null, (values as unknown[]).map(read));
        UIManager.instance.showByLoadingInfo(info);
      },
      [view, params],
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

  /** Lets answers and pictures arrive, and what moves come to its end. */
  async settle(): Promise<void> {
    await this.page.evaluate(async () => {
      const { assets, clock } = globalThis.game;
      for (let round = 0; round < 3; round++) {
        await new Promise((resolve) => setTimeout(resolve, 100));
        await assets.whenIdle();
      }
      clock.run(1, 1 / 30);
    });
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
