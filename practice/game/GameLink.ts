import { PROTOCOL_STRUCTS, type RequestId } from '@/network/protocol/Protocol';
import { PracticeLink } from '../link/PracticeLink';

/** Unhandled requests that have been logged. */
const named = new Set<string>();

/** Link of a player to features that may throw, or not exist yet. */
export class GameLink extends PracticeLink {
  private readonly _answered = new Set<number>();

  override on<Message extends object>(
    id: RequestId<Message>,
    handler: (request: Message) => void | Promise<void>,
  ): void {
    this._answered.add(id);
    super.on(id, async (request) => {
      try {
        await handler(request);
      } catch (error) {
        console.error(PROTOCOL_STRUCTS.get(id)?.type, error);
      }
    });
  }

  /** Logs each request without a handler, once. */
  nameUnanswered(): void {
    for (const [id, { type }] of PROTOCOL_STRUCTS) {
      if (!isRequest(id) || this._answered.has(id)) continue;
      super.on(id, () => {
        if (!named.has(type)) console.log('nobody answers', type);
        named.add(type);
      });
    }
  }
}

function isRequest(id: number): id is RequestId<object> {
  return PROTOCOL_STRUCTS.get(id)?.type.startsWith('C_2_S_') ?? false;
}
