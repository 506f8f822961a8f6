import type { WebSocket } from 'ws';
import { PROTOCOL_STRUCTS } from '@/network/protocol/Protocol';
import { openFrame } from '../../practice/link/frames';
import type { Practice } from '../../practice/startPractice';

interface Witness {
  /** Runs before the server handles a request. */
  before(request: string): void;
  /** Runs after the server's immediate work for a request. */
  after(request: string): void;
}

/**
 * Connection between a practice server and its players, which can be slow, lose answers or break.
 */
export class Wire {
  /** Delay of each answer in milliseconds. */
  answerTime = 0;
  /** Whether each new link ends at once. */
  isServerAway = false;

  private readonly _links = new Set<WebSocket>();
  /** Answers that are held back; null if none are. */
  private _held: (() => void)[] | null = null;

  constructor({ game }: Practice, witness: Witness) {
    const receive = game.receive.bind(game);
    game.receive = (link, host) => {
      if (this.isServerAway) {
        link.terminate();
        return;
      }
      this._links.add(link);
      this._slowDown(link);
      link.on('message', (frame: Buffer) => witness.before(typeOf(frame)));
      receive(link, host);
      link.on('message', (frame: Buffer) => witness.after(typeOf(frame)));
    };
  }

  /** Ends all links; answers on their way are lost. */
  cut(): void {
    for (const link of this._links) link.terminate();
    this._links.clear();
  }

  /** Holds back all answers from now on. */
  hold(): void {
    this._held = [];
  }

  /** Delivers the answers that were held back. */
  letGo(): void {
    const held = this._held ?? [];
    this._held = null;
    for (const answer of held) answer();
  }

  /** Delays answers and keeps their order. */
  private _slowDown(link: WebSocket): void {
    const send = link.send.bind(link);
    let due = 0;
    link.send = (frame: Buffer) => {
      const arrive = () => this._links.has(link) && send(frame);
      due = Math.max(due, Date.now() + this.answerTime);
      const wait = due - Date.now();
      if (this._held) this._held.push(arrive);
      else if (wait <= 0) send(frame);
      else setTimeout(arrive, wait);
    };
  }
}

function typeOf(frame: Buffer): string {
  const { id } = openFrame(frame);
  return PROTOCOL_STRUCTS.get(id)?.type ?? String(id);
}
