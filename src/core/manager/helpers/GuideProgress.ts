import { compareKeys } from '@/static_data/NewGuideJson';

/**
 * Progress of the player's guide in the server's format: the last forced step, the finished hints,
 * and the special steps, such as "2-5:w-2;w-3:a#b".
 */
export class GuideProgress {
  /** The last forced step that is finished. */
  finished = '';
  /** Hints that were followed, in their order. */
  readonly hints = new Set<string>();
  /** The last finished step of each special group, by the step that it was reached from. */
  readonly special = new Map<string, string>();

  read(text: string): void {
    const [finished, hints = '', special = ''] = text.split(':');
    this.finished = finished;
    for (const key of hints.split(';').filter(Boolean)) {
      this.hints.add(key);
    }
    for (const entry of special.split('&').filter(Boolean)) {
      const [key, last = ''] = entry.split('#');
      this.special.set(key, last);
    }
  }

  /** The special steps are the server's to keep. */
  write(): string {
    const hints = [...this.hints].join(';');
    return hints ? `${this.finished}:${hints}` : this.finished;
  }

  /** Whether the forced steps have come at least so far. */
  hasReached(key: string): boolean {
    return this.finished !== '' && compareKeys(this.finished, key) >= 0;
  }

  isSpecialFinished(key: string): boolean {
    const last = this.special.get(key);
    return last !== undefined && compareKeys(last, key) >= 0;
  }
}
