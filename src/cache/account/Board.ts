import { webRoots } from '@/config/settings';
import { host } from '@/engine';
import { HttpRequest } from '@/login/HttpRequest';
import { StringUtil } from '@/utils/StringUtil';
import { Account } from './Account';

/** A notice that keeps players out of the game, as during maintenance. */
export interface BoardNotice {
  title: string;
  content: string;
}

/** The notice board of the app's system and edition. */
export class Board {
  static readonly BOARD_ADDR = `${webRoots.management}/rest/zolh5/%s/%s/board?version=%s`;

  private static _instance: Board | null = null;

  static get instance(): Board {
    Board._instance ??= new Board();
    return Board._instance;
  }

  private _isLoaded = false;
  private _boards: BoardNotice[] = [];

  /** The notices of the last answer. */
  get boards(): readonly BoardNotice[] {
    return this._boards;
  }

  /** Rejects with true when there are notices, and with false when the board cannot be read. */
  async requestBoard(version = '1.0.0'): Promise<void> {
    const known = this._isLoaded ? [...this._boards] : null;
    const request = this._load(version);
    if (known) {
      request.catch(() => {});
      return settle(known);
    }
    return settle(await request);
  }

  private async _load(version: string): Promise<BoardNotice[]> {
    const { platform } = Account.get().server;
    const address = StringUtil.fillMarkers(Board.BOARD_ADDR, systemName(), String(platform));
    try {
      const answer = await HttpRequest.instance.get<{ data?: BoardNotice[] }>(address, { version });
      if (!Array.isArray(answer?.data)) {
        throw answer;
      }
      console.log(answer, ' get board');
      this._isLoaded = true;
      this._boards = answer.data;
      return answer.data;
    } catch {
      console.log(' get board err');
      return Promise.reject(false);
    }
  }
}

/** Apps on a Mac are those for iOS. */
export function systemName(): string {
  return host.system === 'OS X' ? 'iOS' : host.system;
}

function settle(boards: readonly BoardNotice[]): Promise<void> {
  return boards.length > 0 ? Promise.reject(true) : Promise.resolve();
}
