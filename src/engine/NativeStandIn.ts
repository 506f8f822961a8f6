/*
 * Answers the game's calls to a phone app from within the browser page. Method calls are logged
 * and looked up in a table of answers, while files and downloads are kept in two separate maps.
 * All of it lives in memory, so a restart, which reloads the page, begins with empty maps.
 */
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { DownloadCache, HostSystem, NativeFiles, NativeSide } from './host';

/** Plays the app around the game, so that the ways of phones can be tried without one. */
export class NativeStandIn implements NativeSide {
  settings: { remoteBundles?: string[] } | null = {};
  readonly files = new FilesInMemory();
  readonly downloads = new DownloadsInMemory();
  /** Answers or functions for the app's methods, by name; others answer with an empty text. */
  readonly answers: Record<string, string | ((...values: string[]) => string)> = {};

  constructor(readonly system: HostSystem) {}

  call(className: string, method: string, ...values: string[]): string {
    // Among the values are passwords and keys.
    console.log(`${this.system}: ${className}.${method}`);
    const answer = this.answers[method] ?? '';
    return typeof answer === 'function' ? answer(...values) : answer;
  }

  onError(handler: (...values: unknown[]) => void): void {
    // The browser passes the message first, the handler wants file and line before it. Assigning
    // here replaces an earlier handler of the page.
    window.onerror = (message, file, line, _column, error) =>
      handler(file, line, message, error?.stack ?? '');
  }

  restart(): void {
    window.location.reload();
  }
}

/** Texts by their paths; a folder is a path that ends in "/". */
class FilesInMemory implements NativeFiles {
  readonly writablePath = '/app/';
  searchPaths: string[] = [];
  readonly texts = new Map<string, string>();

  exists(path: string): boolean {
    return this.texts.has(path) || this.isFolder(path);
  }

  isFolder(path: string): boolean {
    const folder = folderOf(path);
    // A folder needs no entry of its own: with "/app/a/b.txt" stored, "/app/a" counts as one.
    return [...this.texts.keys()].some((one) => one.startsWith(folder));
  }

  createFolder(path: string): void {
    this.texts.set(folderOf(path), '');
  }

  remove(path: string): void {
    this.texts.delete(path);
    // Everything below goes too; a Map allows deleting entries while its keys are walked.
    for (const one of this.texts.keys()) {
      if (one.startsWith(folderOf(path))) {
        this.texts.delete(one);
      }
    }
  }

  read(path: string): string {
    return this.texts.get(path) ?? '';
  }

  write(path: string, text: string): void {
    this.texts.set(path, text);
  }

  move(path: string, target: string): void {
    // A missing source reads as an empty text, so the target is then created empty.
    this.write(target, this.read(path));
    this.texts.delete(path);
  }

  size(path: string): number {
    // Counts UTF-8 bytes, not characters: "é" gives 2.
    return utf8ToBytes(this.read(path)).length;
  }

  digest(path: string): string {
    return bytesToHex(sha256(utf8ToBytes(this.read(path))));
  }

  async download(address: string, path: string): Promise<void> {
    const response = await fetch(address);
    if (!response.ok) {
      throw new Error(`${address}: ${response.status}`);
    }
    this.write(path, await response.text());
  }

  list(path: string): string[] {
    const folder = folderOf(path);
    // Gives full paths from every depth, without the entries that only mark folders.
    return [...this.texts.keys()].filter((one) => one.startsWith(folder) && !one.endsWith('/'));
  }
}

class DownloadsInMemory implements DownloadCache {
  folder = '/app/downloads/';
  readonly files = new Map<string, string>();

  find(address: string): string {
    return this.files.get(address) ?? '';
  }

  remove(address: string): void {
    this.files.delete(address);
  }

  async download(address: string): Promise<string> {
    // Nothing is fetched; the address just gets a numbered path, "/app/downloads/0" for the first.
    const path = `${this.folder}${this.files.size}`;
    this.files.set(address, path);
    return path;
  }
}

function folderOf(path: string): string {
  // The closing slash keeps "/app/ab" from passing as a part of "/app/a".
  return path.endsWith('/') ? path : `${path}/`;
}
