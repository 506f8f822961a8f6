import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import type { Seat } from '../../practice/game/Seat';
import type { Practice } from '../../practice/startPractice';
import { BrowserPlayer } from '../../test/BrowserPlayer';

/** What a player may have before his eyes, the foremost first. */
const SIGHTS = ['MESSAGE_BOX_VIEW', 'MAIN_VIEW', 'MENU_VIEW'] as const;
type Sight = (typeof SIGHTS)[number] | undefined;

// Milliseconds
const GLANCE = 250;
const PATIENCE = 100_000;

const PASSWORD = '123456';
const SERVER = '1';
/** What he opens and closes while he is in his city. */
const SCREENS = ['ROLE_ATTR_VIEW', 'SETTING_VIEW', 'MANSION_VIEW', 'PAY_VIEW', 'BUILD_TEAM_VIEW'];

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
    for (let turn = 0; Date.now() < end; turn++) {
      await this._doNext(SCREENS[turn % SCREENS.length]);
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

  private async _doNext(screen?: string): Promise<Sight> {
    const sight = await this._look();
    if (sight === 'MESSAGE_BOX_VIEW') {
      await this._tap(sight, 'confirm');
    } else if (sight === 'MAIN_VIEW') {
      await this._tap(sight, 'start');
    } else if (sight && screen) {
      await this._openAndClose(screen);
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

  private async _openAndClose(screen: string): Promise<void> {
    await this.player.page.evaluate((name) => {
      const { UIManager, ViewModule } = globalThis.game;
      const view = ViewModule[name as 'PAY_VIEW'];
      if (UIManager.instance.getView(view)) {
        UIManager.instance.hide(view);
      } else {
        UIManager.instance.show(view);
      }
    }, screen);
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
