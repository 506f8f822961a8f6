import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { type AnswerId, Protocol, type RequestId } from '@/network/protocol/Protocol';
import type { Draft } from '@/network/protocol/ProtocolBase';
import type { RewardRow } from '@/static_data/RewardRow';

type Handler = { run(request: object): void }['run'];

/** A request that is being answered. */
interface Inquiry {
  readonly answerId: number;
  /** What may still be spent on it. */
  gold: number;
  /** The player hears nothing of it. */
  readonly isSilent: boolean;
  answer?: unknown;
}

/**
 * Does things for a player as he would do them himself: by the requests of his client. So the features' own rules and
 * prices hold for whatever is done in his name, and his client hears of it.
 */
export class Deputy {
  private readonly _handlers = new Map<number, Handler[]>();
  /** The latest one is first. */
  private readonly _inquiries: Inquiry[] = [];

  on<Message extends object>(id: RequestId<Message>, handler: (request: Message) => void): void {
    this._handlers.set(id, [...(this._handlers.get(id) ?? []), handler as Handler]);
  }

  /** Whether there is a feature for such requests. */
  canAsk(id: RequestId): boolean {
    return this._handlers.has(id);
  }

  /** Has something done, and gives the answer of that id if it came. No more gold is spent than is allowed. */
  ask<Request extends object, Answer extends object>(
    id: RequestId<Request>,
    request: NoInfer<Request>,
    answerId: AnswerId<Answer>,
    gold = 0,
  ): Draft<Answer> | undefined {
    const inquiry = { answerId, gold, isSilent: false };
    return this._hand(id, request, inquiry) as Draft<Answer> | undefined;
  }

  /** Learns how things stand: the player, who has not asked, gets no answer. */
  look<Request extends object, Answer extends object>(
    id: RequestId<Request>,
    request: NoInfer<Request>,
    answerId: AnswerId<Answer>,
  ): Draft<Answer> | undefined {
    const inquiry = { answerId, gold: 0, isSilent: true };
    return this._hand(id, request, inquiry) as Draft<Answer> | undefined;
  }

  private _hand(id: number, request: object, inquiry: Inquiry): unknown {
    this._inquiries.unshift(inquiry);
    try {
      for (const handler of this._handlers.get(id) ?? []) handler(request);
    } finally {
      this._inquiries.shift();
    }
    return inquiry.answer;
  }

  /** Hears what is sent to the player, and says whether it may go to him: he watches only battles of his own. */
  hear(id: number, values: unknown): boolean {
    const [inquiry] = this._inquiries;
    if (inquiry?.answerId === id) inquiry.answer = values;
    return !inquiry || !(inquiry.isSilent || id === Protocol.S_2_C_BATTLE_RES);
  }

  /** Whether a feature may take so much; the player himself pays whatever he can. */
  mayPay(costs: readonly RewardRow[]): boolean {
    const [inquiry] = this._inquiries;
    if (!inquiry) return true;
    const gold = costs
      .filter(({ costType }) => costType === Kind.GOLD)
      .reduce((sum, { value, num }) => sum + (num || value), 0);
    if (gold > inquiry.gold) return false;
    inquiry.gold -= gold;
    return true;
  }
}
