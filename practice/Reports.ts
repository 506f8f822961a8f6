import { existsSync, mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';

/** Folder shared by all practice servers on this machine, since only one of them gets the port. */
const FOLDER = join(tmpdir(), 'practice-battle-reports');
/** Port at which clients look for reports, on their game server's host. */
const PORT = 5280;
/** Milliseconds until the next attempt to get the port. */
const RETRY_PAUSE = 2000;
/** Size in bytes from which files are compressed. */
const PACKED_FROM = 1024;

/** Stores battle reports, and serves them to clients. */
export class Reports {
  private readonly _files: string[] = [];
  private readonly _server = createServer(async ({ url = '' }, response) => {
    const [, id = ''] = /^\/BattleReport\/\w{6}\/(\w+)\.bat$/.exec(url) ?? [];
    response.setHeader('Access-Control-Allow-Origin', '*');
    try {
      response.end(await readFile(fileOf(id)));
    } catch {
      response.writeHead(404).end();
    }
  });
  private _retry?: NodeJS.Timeout;

  constructor() {
    const open = () => this._server.listen(PORT, '127.0.0.1');
    this._server.on('error', () => {
      this._retry = setTimeout(open, RETRY_PAUSE);
    });
    open();
  }

  /** Stores a report under a new id, by which clients find it, and returns the id. */
  save(write: (id: string) => Uint8Array): string {
    let time = Date.now();
    while (existsSync(fileOf(reportId(time)))) time++;
    const id = reportId(time);
    const report = write(id);
    mkdirSync(FOLDER, { recursive: true });
    writeFileSync(fileOf(id), report.length < PACKED_FROM ? report : gzipSync(report));
    this._files.push(fileOf(id));
    return id;
  }

  close(): void {
    clearTimeout(this._retry);
    this._server.close();
    for (const file of this._files) rmSync(file, { force: true });
  }
}

const fileOf = (id: string) => join(FOLDER, id);

/**
 * Id made from the time of the fight: the month in hexadecimal, the milliseconds without leading
 * zeros.
 */
function reportId(time: number): string {
  const date = new Date(time);
  const month = (date.getMonth() + 1).toString(16);
  const parts = [date.getDate(), date.getHours(), date.getMinutes(), date.getSeconds()];
  const digits = [date.getFullYear() % 100, month, ...parts].map((part) =>
    `${part}`.padStart(2, '0'),
  );
  return digits.join('') + date.getMilliseconds();
}
