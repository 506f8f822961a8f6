import { mkdirSync } from 'node:fs';
import type { Player } from '../../practice/game/Player';
import { type Practice, startPractice } from '../../practice/startPractice';
import { BrowserPlayer } from '../BrowserPlayer';
import { type Finding, findingsOf } from './findings';
import { readScreen } from './readScreen';
import type { Stop, Visitor } from './Stop';
import { nameOf, screenOf, visit } from './visit';
import { type WindowName, windows } from './windows';

/** The account whose gates are all open. */
const ACCOUNT = 'old';

/** Number of looks at a screen; a finding that changes between them is only an animation. */
const LOOKS = 4;
const placeOf = ({ what, path }: Finding) => `${what} ${path}`;

/** Milliseconds after which a way to a screen is given up. */
const WAY_TIMEOUT = 90_000;
const giveUp = () => new Promise<null>((resolve) => setTimeout(resolve, WAY_TIMEOUT, null).unref());

/** Look of a screen for a player, and faults on the way there. */
export interface Seen {
  readonly name: string;
  readonly findings: readonly Finding[];
  readonly errors: readonly string[];
}

/** A veteran who is shown all screens, on a practice server of his own with every activity on. */
export class Tourist implements Visitor {
  /**
   * @param isHasty Whether he saves time by a smaller picture, and keeps pictures of faults only.
   */
  static async send(window: WindowName, isHasty = false): Promise<Tourist> {
    const practice = await startPractice();
    const { width, height, density } = windows[window];
    const pixels = isHasty ? 1 : density;
    const player = await BrowserPlayer.open(practice.address, width, height, pixels);
    mkdirSync(`shots/${window}`, { recursive: true });
    await player.logIn(ACCOUNT);
    await player.enterCity();
    return new Tourist(practice, player, window, isHasty);
  }

  readonly trail: Stop[] = [];

  private constructor(
    private readonly _practice: Practice,
    readonly player: BrowserPlayer,
    private readonly _window: WindowName,
    private readonly _isHasty: boolean,
  ) {}

  get lord(): Player {
    return this._practice.game.accounts.find(ACCOUNT)!.seats[0].player;
  }

  /** Looks at a screen. Among all stops are those on the way there. */
  async see(stop: Stop, stops: readonly Stop[]): Promise<Seen> {
    const { player } = this;
    const name = nameOf(stop);
    const errors: string[] = [];
    const look = this._look(stop, stops).catch((error) => {
      errors.push(String(error));
      return [];
    });
    const findings = await Promise.race([look, giveUp()]);
    if (!findings) errors.push('nothing happens any more');
    return { name, findings: findings ?? [], errors: [...errors, ...player.errors.splice(0)] };
  }

  private async _look(stop: Stop, stops: readonly Stop[]): Promise<Finding[]> {
    const { player, _window: window } = this;
    const keepPicture = () => player.keepPicture(`shots/${window}/${nameOf(stop)}.png`);
    try {
      await visit(this, stop, stops);
    } catch (error) {
      await keepPicture();
      throw error;
    }
    let findings = await this._read(stop);
    for (let look = 1; look < LOOKS && findings.length > 0; look++) {
      await player.settle();
      const again = new Set((await this._read(stop)).map(placeOf));
      findings = findings.filter((finding) => again.has(placeOf(finding)));
    }
    if (findings.length > 0 || !this._isHasty) await keepPicture();
    return findings;
  }

  private async _read(stop: Stop): Promise<Finding[]> {
    const seen = await this.player.page.evaluate(readScreen, screenOf(stop));
    return findingsOf(seen, windows[this._window]).filter(({ what }) => what !== stop.isFine);
  }

  async leave(): Promise<void> {
    await this.player.leave();
    await this._practice.close();
  }
}
