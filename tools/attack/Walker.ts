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

/** The account whose gates are all open. */
const ACCOUNT = 'old';

/** What leads on to the city, the foremost first: a screen and the button on it. */
const WAYS_ON = [
  ['MESSAGE_BOX_VIEW', 'confirm'],
  ['LOGIN_ACCOUNT_LIST_VIEW', 'btnLoginByPhone'],
  ['MAIN_VIEW', 'start'],
] as const;

// Milliseconds
const GLANCE = 200;
const PATIENCE = 60_000;

/** A player of the built client on a practice server of his own. He does only what he sees. */
export class Walker implements Visitor {
  /** Signs in for the first time. `stops` are all screens that he may pass. */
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
  /** The screen that is attacked. */
  private _place = '';
  readonly trail: Stop[] = [];
  ledger!: Ledger;
  wire!: Wire;

  private constructor(
    private _practice: Practice,
    readonly player: BrowserPlayer,
    private readonly _stops: readonly Stop[],
    /** What a client takes for true before it is told anything. */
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

  /** Everything as on the first day: a new server, and the page anew, up to the city. */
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

  /** Opens the page anew. The account is signed in by itself. */
  async turnPage(): Promise<void> {
    await this.page.reload({ waitUntil: 'commit' });
    await this.reachCity();
    await this.player.settle();
  }

  /** From a new page until he can play. */
  async reachCity(): Promise<void> {
    this.trail.length = 0;
    await this.page.waitForFunction(() => 'game' in globalThis);
    if ((await this.findBack()) === undefined) throw new Error('the city cannot be reached');
    await this.player.see('MENU_VIEW');
  }

  /** Gives the milliseconds until he is in the game and hears his server there; nothing when he is stuck. */
  async findBack(): Promise<number | undefined> {
    const start = Date.now();
    this.ledger.close();
    let isBack = false;
    while (!isBack && Date.now() - start < PATIENCE) {
      // The page may be on its way to another one.
      isBack = (await this._isInGame().catch(() => false)) && (await this._hearsServer());
      if (!isBack) await this.page.waitForTimeout(GLANCE);
    }
    return isBack ? Date.now() - start : undefined;
  }

  // Screens

  /** Attacks one screen after another. What goes wrong on one keeps nobody from the next. */
  async attackEach(
    stops: readonly Stop[],
    attack: (stop: Stop) => Promise<unknown>,
  ): Promise<void> {
    for (const stop of stops) {
      this._place = nameOf(stop);
      try {
        // What he has done before may bar the way; on a new server it is free.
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

  /** Up to the last tap on the way to a screen, which gives how he goes on until he sees it. */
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

  /** Taps a spot, and once more after a pause: see `Eyes`. */
  tap(spot: string, pause?: number): Promise<Request[][]> {
    return this.page.evaluate(([path, time]) => globalThis.eyes.tap(path, time), [
      spot,
      pause,
    ] as const);
  }

  /** Taps one thing after another on whatever is in front, until he is told to end. */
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
    // The page may be turned meanwhile.
    return { end, ended: play().catch(() => {}) };
  }

  // The way back

  /** Whether nothing stands between him and his game. If it is something to tap, he does so. */
  private async _isInGame(): Promise<boolean> {
    const way = await this.page.evaluate((ways) => {
      // The page may have been loaded anew.
      if (!globalThis.game) return false;
      const { Account, Connection, UIManager, ViewModule } = globalThis.game;
      const isOpen = (view: keyof typeof ViewModule) =>
        UIManager.instance.getView(ViewModule[view]) !== null;
      const isPlaying = Connection.get().connected && Account.get().role.charInfo !== null;
      return ways.find(([view]) => isOpen(view)) ?? (isPlaying && !isOpen('LOADING_RES_UI'));
    }, WAYS_ON);
    if (typeof way === 'boolean') return way;
    // Something may lie above it, and what he has seen may be gone by now.
    await this.player.goBackTo(way[0]).catch(() => false);
    await this.player.tap(way[0], way[1]).catch(() => {});
    return false;
  }

  /** Whether gold that the server gives him now arrives. He may not keep it. */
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

  /** Tells what is wrong with him, and how to see it again. */
  complain(fault: string, example: unknown): void {
    tell({ about: 'fault', fault, example: `--from ${this.round}, ${this._place}: ${example}` });
  }

  /** He is back after so many milliseconds, or not at all. */
  async tellReturn(way: string, time: number | undefined, longest: number): Promise<void> {
    if (time === undefined) {
      this.complain(`stuck: ${way}`, await this._keepPicture());
    } else {
      tell({ about: 'return', time });
      if (time > longest) this.complain(`slow: ${way}`, `${time} ms`);
    }
    for (const error of this.player.errors.splice(0)) this.complain(`uncaught: ${error}`, way);
  }

  /** Gives the file's name. */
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
