import type { WebSocket } from 'ws';
import { PROTOCOL_STRUCTS } from '@/network/protocol/Protocol';
import { openFrame } from '../../practice/link/frames';
import type { Practice } from '../../practice/startPractice';

interface Witness {
  /** A request is there, and the server has not seen it yet. */
  before(request: string): void;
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
  /** Answers that wait until they are let go. */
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

  /** Ends all links. Answers that are still on their way are lost. */
  cut(): void {
    for (const link of this._links) link.terminate();
    this._links.clear();
  }

  /** From now on no answer arrives. */
  hold(): void {
    this._held = [];
  }

  /** All that has been held arrives. */
  letGo(): void {
    const held = this._held ?? [];
    this._held = null;
    for (const answer of held) answer();
  }

  /** No answer overtakes another. */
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
