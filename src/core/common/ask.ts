import { UIManager } from '@/core/manager/UIManager';
import { UITouchHelper } from '@/core/manager/UITouchHelper';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { clock, type Node, type PointerInput, screen } from '@/engine';
import { type Answer, Connection, type ValuesOf } from '@/network/Connection';
import type { AnswerId, RequestId } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { Listening } from './Listening';
import { tellAside } from './tellAside';

/** Shortest time in seconds for which a tapped button is blocked, so that a quick second tap has no effect. */
const BLOCK_TIME = 0.35;
/** Seconds until a button shows that it waits. */
const DIM_AFTER = 0.3;
const DIM = 0.6;
/** Seconds without an answer after which a request counts as refused, and seconds after a message that usually means a refusal. */
const ANSWER_TIMEOUT = 5;
const REFUSAL_DELAY = 1;
/** Some deeds tell by themselves that no answer comes: milliseconds before, or after asking why, within some frames. */
const JUST_NOW = 100;
const EXPLANATION = 60;

/** Answers that have found their question. Each ends one, the one that has waited longest. */
const taken = new WeakSet<object>();

type AnswerOf<Id> = Id extends AnswerId<infer Message> ? Answer<Message> : never;

interface Options<Id> {
  /**
   * Message that the server sends in place of a refused answer. It can also arrive without a
   * request.
   */
  readonly refusal?: AnswerId<object>;
  /** Buttons that rest together with the tapped one, since they decide the same. */
  readonly locks?: readonly Node[];
  /**
   * Runs after the answer, even if the screen has closed; updates of the screen belong into `hear`.
   */
  onAnswer?(answer: AnswerOf<Id>): void;
  /**
   * Runs after a refusal or without an answer. Only if the server has told its `refusal` is it certain that nothing has
   * come of the deed, and the player reads so; this tells him more. Else the answer may just be late, and he reads that,
   * unless he is told more. After a lost link screens repeat their requests anyway.
   */
  onRefusal?(isCertain: boolean): void;
}

/** For `onRefusal`: warns only of what is certain. */
export const warnIfRefused = (key: string) => (isCertain: boolean) => {
  if (isCertain) {
    warn(key);
  }
};

/**
 * Sends a request that spends, claims or fights. The button whose tap is being handled, or that has asked the player
 * before, takes no further tap until the answer, or one of several that may come. A few deeds have none: `[]`.
 */
export function ask<Message extends object, Id extends AnswerId<object>>(
  request: RequestId<Message>,
  values: ValuesOf<NoInfer<Message>>,
  answer: Id | readonly Id[],
  options: Options<NoInfer<Id>> = {},
): void {
  screen.root.addComponent(Question).begin([answer].flat(), options);
  UITouchHelper.instance.noteDeed();
  Connection.get().send(request, values);
}

/**
 * Whether a control or something on it still rests. It keeps taps off by itself; lists ask, since they hear a tap before
 * their rows do.
 */
export function isResting(control: Node): boolean {
  return screen.root.components.some(
    (part) =>
      part instanceof Question &&
      part.buttons.some((button) => button === control || button.isBelow(control)),
  );
}

class Question extends Listening {
  private _isOpen = true;
  private readonly _since = clock.now;
  private _deadline = clock.awake + ANSWER_TIMEOUT * 1000;
  private _opacity = 1;
  buttons: readonly Node[] = [];
  /** Fingers that have come down since and are kept off until they leave; the one that asked may still be there. */
  private readonly _fingers = new Set<number>();
  private _onRefusal?: (isCertain: boolean) => void;
  private _hasNews = false;

  begin(answers: readonly AnswerId<object>[], options: Options<AnswerId<object>>): void {
    const { touched: button } = UITouchHelper.instance;
    // What goes on without the player needs no words.
    const tell = button ? warnIfRefused('server.changed') : undefined;
    this._onRefusal = options.onRefusal ?? tell;
    this.buttons = [...new Set([button ?? [], options.locks ?? []].flat())];
    for (const node of this.buttons) {
      for (const event of ['touch-start', 'touch-end', 'touch-cancel'] as const) {
        node.on(event, this._keepOff, this, true);
        this.atEnd(() => node.off(event, this._keepOff, this));
      }
    }
    for (const id of answers) {
      this.hear(id, (answer) => {
        if (this._isOpen && !taken.has(answer)) {
          taken.add(answer);
          this._end();
          if (options.onAnswer) {
            // The player's action continues, so its button stays blocked.
            UITouchHelper.instance.touched = button;
            options.onAnswer(answer);
          }
        }
      });
    }
    if (answers.length === 0) {
      this._end();
    }
    if (options.refusal) {
      this.hear(options.refusal, () => {
        this._hasNews = true;
        this._deadline = Math.min(this._deadline, clock.awake + REFUSAL_DELAY * 1000);
      });
    }
  }

  override update(): void {
    const waited = (clock.now - this._since) / 1000;
    if (!this._isOpen) {
      if (waited >= (this._fingers.size > 0 ? ANSWER_TIMEOUT : BLOCK_TIME)) {
        this.destroy();
      }
    } else if (!Connection.get().connected) {
      this._end();
    } else if (clock.awake > this._deadline) {
      this._end();
      this._onRefusal?.(this._hasNews);
      if (!this._hasNews) {
        tellSilence();
      }
    } else if (waited > DIM_AFTER) {
      this._dim(DIM);
    }
  }

  private _end(): void {
    this._isOpen = false;
    this._dim(1);
    this.update();
  }

  private _keepOff(event: PointerInput): void {
    const { id } = event.touch;
    const isKept = event.type === 'touch-start' ? this._fingers.add(id) : this._fingers.delete(id);
    if (isKept) {
      event.stopPropagationImmediate();
    }
  }

  private _dim(opacity: number): void {
    for (const node of this.buttons) {
      node.opacity = (node.opacity / this._opacity) * opacity;
    }
    this._opacity = opacity;
  }
}

/** The answer may only be late, so nobody says that there was a refusal. */
export function tellSilence(): void {
  const since = clock.now - JUST_NOW;
  UpdateManager.instance.registerFrameUpdate(EXPLANATION, () => {
    if (UIManager.instance.toldAt <= since) {
      tellAside(getText('server.silent'));
    }
  });
}
