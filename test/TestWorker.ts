import { ForksPoolWorker, type PoolWorker } from 'vitest/node';

/** Vitest never lets go of a spy, and so of the client it was made for: some 10 MB a file. */
const MOST_FILES = 30;

/** Runs one test file after the other on one load of the client, and makes way for a new worker in time. */
export class TestWorker extends ForksPoolWorker {
  override readonly name = 'shared';

  private _files = 0;

  override send(message: Parameters<PoolWorker['send']>[0]): void {
    if (message.type === 'run') {
      this._files += message.context.files.length;
    }
    super.send(message);
  }

  canReuse(): boolean {
    return this._files < MOST_FILES;
  }
}
