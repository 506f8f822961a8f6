import { clock } from '@/engine';

/** Milliseconds after which no answer comes any more. */
const ANSWER_TIME = 10_000;

/**
 * Questions of one kind whose answers do not say to which of them they belong. The server answers in their order, but a
 * busy one leaves some out.
 */
export class Unanswered<Question> {
  private _asked: readonly { readonly question: Question; readonly since: number }[] = [];

  add(question: Question): void {
    this._asked = [...this._waiting, { question, since: clock.awake }];
  }

  has(isMeant = (_question: Question) => true): boolean {
    return this._waiting.some(({ question }) => isMeant(question));
  }

  /** Gives the question that has just been answered, the oldest that can be meant. Those before it get no answer any more. */
  take(isMeant = (_question: Question) => true): Question | undefined {
    const place = this._waiting.findIndex(({ question }) => isMeant(question));
    const answered = this._waiting[place];
    this._asked = this._waiting.slice(place + 1);
    return answered?.question;
  }

  clear(): void {
    this._asked = [];
  }

  private get _waiting() {
    return this._asked.filter(({ since }) => clock.awake - since < ANSWER_TIME);
  }
}
