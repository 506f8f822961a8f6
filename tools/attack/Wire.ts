import type { WebSocket } from 'ws';
import { PROTOCOL_STRUCTS } from '@/network/protocol/Protocol';
import { openFrame } from '../../practice/link/frames';
import type { Practice } from '../../practice/startPractice';

interface Witness {
  /** A request is there, and the server has not seen it yet. */
  before(): void;
  /** The server has done what it will do at once. */
  after(request: string): void;
}

/** All that lies between a practice server and its players. It can be slow, lose answers, or break. */
export class Wire {
  /** Milliseconds that each answer takes. */
  answerTime = 0;
  /** Each new link ends at once. */
  isServerAway = false;

  private readonly _links = new Set<WebSocket>();

  constructor({ game }: Practice, witness: Witness) {
    const receive = game.receive.bind(game);
    game.receive = (link, host) => {
      if (this.isServerAway) {
        link.terminate();
        return;
      }
      this._links.add(link);
      this._slowDown(link);
      link.on('message', () => witness.before());
      receive(link, host);
      link.on('message', (frame: Buffer) => witness.after(typeOf(frame)));
    };
  }

  /** Ends all links. Answers that are still on their way are lost. */
  cut(): void {
    for (const link of this._links) link.terminate();
    this._links.clear();
  }

  /** No answer overtakes another. */
  private _slowDown(link: WebSocket): void {
    const send = link.send.bind(link);
    let due = 0;
    link.send = (frame: Buffer) => {
      due = Math.max(due, Date.now() + this.answerTime);
      const wait = due - Date.now();
      if (wait <= 0) send(frame);
      else setTimeout(() => this._links.has(link) && send(frame), wait);
    };
  }
}

function typeOf(frame: Buffer): string {
  const { id } = openFrame(frame);
  return PROTOCOL_STRUCTS.get(id)?.type ?? String(id);
}
