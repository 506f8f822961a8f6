import type { ValuesOf } from '@/network/Connection';
import type { AnswerId, RequestId } from '@/network/protocol/Protocol';
import { warn } from '@/utils/warn';
import { ask } from './ask';
import { UIView } from './UIView';

/**
 * A screen of what changes without the player. It asks the server how things are whenever its tab is shown. A server that
 * cannot do what the player wants tells how things are instead of an answer; then the player reads so.
 */
export abstract class LiveView extends UIView {
  /** The question, the news that answer it, and the key of what the player reads when he is refused. */
  protected abstract readonly _question: RequestId<Record<never, never>>;
  protected abstract readonly _news: AnswerId<object>;
  protected abstract readonly _refusal: string;

  override onTabShown(): void {
    this._ask();
  }

  protected _ask(): void {
    this.watch(this._question);
  }

  /** Asks for what the player wants. */
  protected _want<Message extends object>(
    request: RequestId<Message>,
    values: ValuesOf<NoInfer<Message>>,
    answer: AnswerId<object>,
  ): void {
    ask(request, values, answer, {
      refusal: this._news,
      onRefusal: (isCertain) => {
        if (this.isValid) {
          this._onRefused(isCertain);
        }
      },
    });
  }

  /** Called when a request is refused, or has no answer. */
  protected _onRefused(isCertain: boolean): void {
    if (isCertain) {
      warn(this._refusal);
    }
  }
}
