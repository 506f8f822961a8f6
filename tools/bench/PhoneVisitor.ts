import { BrowserPlayer, type ScreenName } from '@test/BrowserPlayer';
import type { Stop, Visitor } from '@test/tour/Stop';
import { approach, enter, screenOf } from '@test/tour/visit';
import type { Player } from '../../practice/game/Player';
import { type Practice, startPractice } from '../../practice/startPractice';
import { layOutTools } from './pageTools';
import { phoneWork, slowDown, type Work } from './phoneWork';

/** Veteran account, for which all features are open. */
const ACCOUNT = 'old';
const DENSITY = 2;
/**
 * Browser options that avoid a copy of each picture for lack of a graphics card, which phones do
 * not make.
 */
const WITH_CARD = ['--use-angle=swiftshader', '--ignore-gpu-blocklist'];
/** Player with a slow phone, on a practice server of his own. */
export class PhoneVisitor implements Visitor {
  static async arrive(): Promise<PhoneVisitor> {
    const practice = await startPractice();
    const player = await BrowserPlayer.open('about:blank', 1280, 720, DENSITY, WITH_CARD);
    await slowDown(player);
    await player.page.goto(practice.address);
    await player.logIn(ACCOUNT);
    await player.page.evaluate(layOutTools);
    await player.enterCity();
    return new PhoneVisitor(practice, player);
  }

  readonly trail: Stop[] = [];

  private constructor(
    private readonly _practice: Practice,
    readonly player: BrowserPlayer,
  ) {}

  get lord(): Player {
    return this._practice.game.accounts.find(ACCOUNT)!.seats[0].player;
  }

  /**
   * Work of the phone until a screen is complete. `stops` also contains the screens on the way
   * there.
   */
  async open(stop: Stop, stops: readonly Stop[]): Promise<Work> {
    await approach(this, stop, stops);
    this.trail.push(stop);
    return this._watch(screenOf(stop), () => enter(this.player, stop));
  }

  /** Work of the phone when the screen is closed and opened again. */
  openAgain(stop: Stop): Promise<Work> {
    const view = screenOf(stop);
    return this._watch(view, () =>
      this.player.page.evaluate((name) => globalThis.openings.openAgain(name), view),
    );
  }

  private async _watch(view: ScreenName, open: () => Promise<unknown>): Promise<Work> {
    const { player } = this;
    const work = await phoneWork(player, async () => {
      await open();
      await player.page.evaluate((name) => globalThis.openings.stand(name), view);
    });
    await player.settle();
    return work;
  }

  async leave(): Promise<void> {
    await this.player.leave();
    await this._practice.close();
  }
}
