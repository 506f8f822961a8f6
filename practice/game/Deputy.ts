import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { type AnswerId, Protocol, type RequestId } from '@/network/protocol/Protocol';
import type { Draft } from '@/network/protocol/ProtocolBase';
import type { RewardRow } from '@/static_data/RewardRow';

type Handler = { run(request: object): void }['run'];

/** Request on a player's behalf that is being answered. */
interface Inquiry {
  readonly answerId: number;
  /** Gold that may still be spent. */
  gold: number;
  /** Whether the answer is hidden from the player. */
  readonly isSilent: boolean;
  answer?: unknown;
}

/**
 * Sends requests on a player's behalf, as his client would. The features' own rules and prices
 * apply, and his client gets the answers.
 */
export class Deputy {
  private readonly _handlers = new Map<number, Handler[]>();
  /** Open requests, the latest first. */
  private readonly _inquiries: Inquiry[] = [];

  on<Message extends object>(id: RequestId<Message>, handler: (request: Message) => void): void {
    this._handlers.set(id, [...(this._handlers.get(id) ?? []), handler as Handler]);
  }

  /** Whether any feature handles such requests. */
  canAsk(id: RequestId): boolean {
    return this._handlers.has(id);
  }

  /** Sends a request, and returns its answer if there is one. `gold` limits the price. */
  ask<Request extends object, Answer extends object>(
    id: RequestId<Request>,
    request: NoInfer<Request>,
    answerId: AnswerId<Answer>,
    gold = 0,
  ): Draft<Answer> | undefined {
    const inquiry = { answerId, gold, isSilent: false };
    return this._hand(id, request, inquiry) as Draft<Answer> | undefined;
  }

  /** Requests information, whose answer does not go to the player. */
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

  /**
   * Takes a message for the player, and returns whether it may be sent; reports of these battles
   * are not shown.
   */
  hear(id: number, values: unknown): boolean {
    const [inquiry] = this._inquiries;
    if (inquiry?.answerId === id) inquiry.answer = values;
    return !inquiry || !(inquiry.isSilent || id === Protocol.S_2_C_BATTLE_RES);
  }

  /** Whether a feature may take this price; only the deputy's own requests have a limit. */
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
