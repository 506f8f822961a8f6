import { BrowserPlayer } from '@test/BrowserPlayer';
import type { Stop, Visitor } from '@test/tour/Stop';
import { approach, enter, nameOf, screenOf, visit } from '@test/tour/visit';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { Dice } from '../../practice/battle/Dice';
import { messageOf } from '../../practice/game/messages';
import { type Practice, startPractice } from '../../practice/startPractice';
import { type Facts, openEyes, type Request } from './eyes';
import { Ledger } from './Ledger';
import { tell } from './notes';
import { Wire } from './Wire';

/** Veteran account, for which all features are open. */
const ACCOUNT = 'old';

/** Steps to the city by priority: a screen and the button on it. */
const WAYS_ON = [
  ['MESSAGE_BOX_VIEW', 'confirm'],
  ['LOGIN_ACCOUNT_LIST_VIEW', 'btnLoginByPhone'],
  ['MAIN_VIEW', 'start'],
] as const;

// Milliseconds
const GLANCE = 200;
const PATIENCE = 60_000;

/** Player of the built client on a practice server of his own. He uses only what is visible. */
export class Walker implements Visitor {
  /** Signs in for the first time. `stops` are all screens on his possible ways. */
  static async send(stops: readonly Stop[]): Promise<Walker> {
    const practice = await startPractice();
    const player = await BrowserPlayer.open(practice.address, 640, 360);
    await player.logIn(ACCOUNT);
    await player.page.addInitScript(openEyes);
    await player.page.evaluate(openEyes);
    const ignorance = await player.page.evaluate(() => {
      globalThis.game.Account.get().role.resetVars();
      return globalThis.eyes.knowledge();
    });
    const walker = new Walker(practice, player, stops, ignorance);
    await walker.begin();
    return walker;
  }

  round = 0;
  /** Name of the attacked screen. */
  private _place = '';
  readonly trail: Stop[] = [];
  ledger!: Ledger;
  wire!: Wire;

  private constructor(
    private _practice: Practice,
    readonly player: BrowserPlayer,
    private readonly _stops: readonly Stop[],
    /** Data of a client that the server has told nothing yet. */
    readonly ignorance: Facts,
  ) {}

  get page() {
    return this.player.page;
  }

  get lord() {
    return this._seat.player;
  }

  private get _seat() {
    return this._practice.game.accounts.find(ACCOUNT)!.seats[0];
  }

  /** Starts a new server, reloads the page and goes to the city. */
  async begin(): Promise<void> {
    const port = Number(new URL(this._practice.address).port);
    await this.page.goto('about:blank');
    await this._practice.close();
    this._practice = await startPractice({ port });
    this.ledger = new Ledger(() => this._seat);
    this.wire = new Wire(this._practice, this.ledger);
    await this.page.goto(this._practice.address, { waitUntil: 'commit' });
    await this.reachCity();
    await this.player.settle();
  }

  /** Reloads the page; the account is signed in automatically. */
  async turnPage(): Promise<void> {
    await this.page.reload({ waitUntil: 'commit' });
    await this.reachCity();
    await this.player.settle();
  }

  /** Goes from a new page to the city. */
  async reachCity(): Promise<void> {
    this.trail.length = 0;
    await this.page.waitForFunction(() => 'game' in globalThis);
    if ((await this.findBack()) === undefined) throw new Error('the city cannot be reached');
    await this.player.see('MENU_VIEW');
  }

  /**
   * Milliseconds until he is in the game and receives news from his server; undefined if he is
   * stuck.
   */
  async findBack(): Promise<number | undefined> {
    const start = Date.now();
    this.ledger.close();
    let isBack = false;
    while (!isBack && Date.now() - start < PATIENCE) {
      // The page may be navigating.
      isBack = (await this._isInGame().catch(() => false)) && (await this._hearsServer());
      if (!isBack) await this.page.waitForTimeout(GLANCE);
    }
    return isBack ? Date.now() - start : undefined;
  }

  // Screens

  /** Attacks one screen after another; a failure on one does not stop the others. */
  async attackEach(
    stops: readonly Stop[],
    attack: (stop: Stop) => Promise<unknown>,
  ): Promise<void> {
    for (const stop of stops) {
      this._place = nameOf(stop);
      try {
        // Earlier actions may block the way, so a failure is repeated on a new server.
        await attack(stop).catch(() => this.begin().then(() => attack(stop)));
      } catch (error) {
        const [line] = String(error).split('\n');
        this.complain(`not attacked: ${line}`, await this._keepPicture());
        await this.begin();
      }
    }
  }

  visit(stop: Stop): Promise<void> {
    return visit(this, stop, this._stops);
  }

  /** Goes up to the last tap before a screen, and returns the function that completes the way. */
  async approach(stop: Stop): Promise<() => Promise<void>> {
    await approach(this, stop, this._stops);
    this.trail.length = 0;
    return async () => {
      await enter(this.player, stop);
      await this.player.see(screenOf(stop));
    };
  }

  views(): Promise<string[]> {
    return this.page.evaluate(() => globalThis.eyes.views());
  }

  spots(view?: string): Promise<string[]> {
    return this.page.evaluate((name) => globalThis.eyes.spots(name), view);
  }

  /** Taps a spot, and once more after a pause; see `Eyes`. */
  tap(spot: string, pause?: number): Promise<Request[][]> {
    return this.page.evaluate(([path, time]) => globalThis.eyes.tap(path, time), [
      spot,
      pause,
    ] as const);
  }

  /** Taps random things on the front screen until `end` is called. */
  tapAbout(dice: Dice, longestPause: number): { end(): void; ended: Promise<void> } {
    let isPlaying = true;
    const play = async () => {
      while (isPlaying) {
        const spots = await this.spots();
        if (spots.length > 0 && isPlaying) await this.tap(dice.choose(spots));
        await this.page.waitForTimeout(dice.between(0, longestPause));
      }
    };
    const end = () => {
      isPlaying = false;
    };
    // The page may have been reloaded meanwhile.
    return { end, ended: play().catch(() => {}) };
  }

  // Return to the game

  /** Whether the game is usable. If a button stands in the way, it is tapped. */
  private async _isInGame(): Promise<boolean> {
    // A random tap may have removed his account from this device.
    if ((await this.views()).includes('LOGIN_FIRST_VIEW')) {
      await this.player.goBackTo('LOGIN_FIRST_VIEW');
      await this.player.signIn(ACCOUNT);
    }
    const way = await this.page.evaluate((ways) => {
      // The page may have been reloaded.
      if (!globalThis.game) return false;
      const { Account, Connection, screen, UIManager, ViewModule } = globalThis.game;
      const isOpen = (view: keyof typeof ViewModule) =>
        UIManager.instance.getView(ViewModule[view]) !== null;
      const isPlaying = Connection.get().connected && Account.get().role.charInfo !== null;
      // The notice of a lost link takes all taps for a moment after the link is back.
      const notice = screen.root.find('Canvas/UIRoot/tips/reconnect_view');
      const isCovered = isOpen('LOADING_RES_UI') || notice?.active === true;
      return ways.find(([view]) => isOpen(view)) ?? (isPlaying && !isCovered);
    }, WAYS_ON);
    if (typeof way === 'boolean') return way;
    // Another screen may cover it, and the target may have disappeared.
    await this.player.goBackTo(way[0]).catch(() => false);
    await this.player.tap(way[0], way[1]).catch(() => {});
    return false;
  }

  /** Whether a gift of gold from the server arrives; it is taken back afterwards. */
  private async _hearsServer(): Promise<boolean> {
    const { player, send } = this._seat;
    const give = (gold: number) => {
      player.goods.add(Kind.GOLD, gold);
      messageOf(Kind.GOLD)(player, send);
    };
    give(1);
    const gold = player.goods.get(Kind.GOLD);
    const hasArrived = (amount: number) => globalThis.game.Account.get().role.gold === amount;
    try {
      await this.page.waitForFunction(hasArrived, gold, { timeout: 2000 });
      return true;
    } catch {
      return false;
    } finally {
      give(-1);
    }
  }

  /** Reports a fault of the player, and how to reproduce it. */
  complain(fault: string, example: unknown): void {
    tell({ about: 'fault', fault, example: `--from ${this.round}, ${this._place}: ${example}` });
  }

  /** Reports a return after some milliseconds; undefined if he did not come back. */
  async tellReturn(way: string, time: number | undefined, longest: number): Promise<void> {
    if (time === undefined) {
      this.complain(`stuck: ${way}`, await this._keepPicture());
    } else {
      tell({ about: 'return', time });
      if (time > longest) this.complain(`slow: ${way}`, `${time} ms`);
    }
    for (const error of this.player.errors.splice(0)) this.complain(`uncaught: ${error}`, way);
  }

  /** Saves a screenshot and returns its file name. */
  private async _keepPicture(): Promise<string> {
    const file = `shots/attack-${Date.now()}.png`;
    await this.player.keepPicture(file);
    return file;
  }

  async leave(): Promise<void> {
    await this.player.leave();
    await this._practice.close();
  }
}
