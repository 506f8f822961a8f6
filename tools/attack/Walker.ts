import { BrowserPlayer } from '@test/BrowserPlayer';
import { TOUR } from '@test/tour';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import type { Seat } from '../../practice/game/Seat';
import type { Practice } from '../../practice/startPractice';

/** What a player may have before his eyes, the foremost first. */
const SIGHTS = ['MESSAGE_BOX_VIEW', 'LOGIN_ACCOUNT_LIST_VIEW', 'MAIN_VIEW', 'MENU_VIEW'] as const;
type Sight = (typeof SIGHTS)[number] | undefined;
/** The buttons that lead on. */
const WAYS_ON: Partial<Record<NonNullable<Sight>, string>> = {
  MESSAGE_BOX_VIEW: 'confirm',
  LOGIN_ACCOUNT_LIST_VIEW: 'btnLoginByPhone',
  MAIN_VIEW: 'start',
};

// Milliseconds
const GLANCE = 250;
const PATIENCE = 100_000;

const PASSWORD = '123456';
const SERVER = '1';

/** A player of the built client who does only what he sees: he taps buttons, and says yes to questions. */
export class Walker {
  /** Makes an account with a grown city, and signs in up to the start screen. */
  static async send({ game, address }: Practice, name: string): Promise<Walker> {
    const account = game.accounts.add(name, PASSWORD);
    account.servers.push(SERVER);
    const seat = game.addRole(account, { serverId: SERVER, name, isVeteran: true });
    const player = await BrowserPlayer.open(address, 640, 360);
    await player.logIn(name);
    return new Walker(player, seat);
  }

  private constructor(
    readonly player: BrowserPlayer,
    private readonly _seat: Seat,
  ) {}

  /** Opens the page anew, where his account is signed in by itself. */
  async openPage(): Promise<void> {
    await this.player.page.reload();
    await this.player.page.waitForFunction(() => 'game' in globalThis);
  }

  async play(milliseconds: number): Promise<void> {
    const end = Date.now() + milliseconds;
    while (Date.now() < end) {
      await this._doNext(TOUR[Math.floor(Math.random() * TOUR.length)]);
    }
  }

  /** Gives the milliseconds until he is in his city and hears his server there; nothing when he is stuck. */
  async findBack(): Promise<number | undefined> {
    const start = Date.now();
    while (Date.now() - start < PATIENCE) {
      if ((await this._doNext()) === 'MENU_VIEW' && (await this._hearsServer())) {
        return Date.now() - start;
      }
    }
    return undefined;
  }

  private async _doNext(screen?: (typeof TOUR)[number]): Promise<Sight> {
    const sight = await this._look();
    const wayOn = sight && WAYS_ON[sight];
    if (wayOn) {
      await this._tap(sight, wayOn);
    } else if (sight && screen) {
      await this._visit(screen);
    }
    await this.player.page.waitForTimeout(GLANCE);
    return sight;
  }

  private _look(): Promise<Sight> {
    return this.player.page.evaluate((sights) => {
      const { UIManager, ViewModule } = globalThis.game;
      return sights.find((view) => UIManager.instance.getView(ViewModule[view]));
    }, SIGHTS);
  }

  /** What he has seen may be gone by now. */
  private async _tap(view: string, path: string): Promise<void> {
    await this.player.tap(view, path).catch(() => {});
  }

  /** Opens a screen, taps somewhere on it, and leaves it. */
  private async _visit([view, ...params]: (typeof TOUR)[number]): Promise<void> {
    await this.player.request(view, params);
    await this.player.page.waitForTimeout(GLANCE);
    const { width, height } = this.player.page.viewportSize()!;
    await this.player.page.mouse.click(Math.random() * width, Math.random() * height);
    await this.player.page.waitForTimeout(GLANCE);
    await this.player.close(view, params);
  }

  /** Whether gold that the server gives him now arrives. */
  private async _hearsServer(): Promise<boolean> {
    this._seat.buy({ gold: 1 });
    const gold = this._seat.player.goods.get(REWARD_GOODS_TYPE.GOLD);
    const hasArrived = (amount: number) => globalThis.game.Account.get().role.gold === amount;
    const answer = this.player.page.waitForFunction(hasArrived, gold, { timeout: 2000 });
    return answer.then(
      () => true,
      () => false,
    );
  }
}
