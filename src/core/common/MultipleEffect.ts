import { ActionEnum } from '@/core/enum/ActionEnum';
import { Animator, Component, WrapMode } from '@/engine';
import { ActionSet } from './ActionSet';

interface Play {
  action: string;
  wrapMode: WrapMode;
  ended: (() => void) | null;
}

/**
 * Plays the named actions of a figure on its node. Whoever waits for the end of an action hears it once, also
 * when there is no such action or no picture at all, so that a battle goes on.
 */
export class MultipleEffect extends Component {
  /** A factor on the pace. */
  speed = 1;
  /** Frames per second; 0 takes what the figure's description says. */
  sample = 0;
  /** Action that loops after a single one; if empty, the last frame stays. */
  defaultAction = '';
  /** A pace of its own beside the common one, so that those who stand together do not move as one. */
  pace = 1;
  /** Puts other frames in the place of the usual ones, where the figure has them under "look/action". */
  look = '';

  private _path = '';
  private _isLoading = false;
  private _actions: ActionSet | null = null;
  private _anim: Animator | null = null;
  /** Action that is played, or waits for its pictures. */
  private _play: Play | null = null;

  /** A later load takes the place of an earlier one. */
  load(path: string, ready: (() => void) | null = null): void {
    this._path = path;
    this._isLoading = true;
    const isWanted = () => this.isValid && this._path === path;
    ActionSet.load(path, 'MultipleEffect', isWanted, (actions) => {
      if (isWanted()) {
        this._onLoaded(actions);
        ready?.();
      }
    });
  }

  play(action: string, wrapMode = WrapMode.Normal, ended: (() => void) | null = null): void {
    this._play = { action, wrapMode, ended };
    if (!this._isLoading) {
      this._start(this._play);
    }
  }

  /** Plays an action as units do: standing and walking last and have no end, all others are played once. */
  act(action: ActionEnum, ended: (() => void) | null = null): void {
    if (action === ActionEnum.IDLE || action === ActionEnum.WALK) {
      this.play(action, WrapMode.Loop);
    } else if (action !== ActionEnum.NONE) {
      this.play(action, WrapMode.Normal, ended);
    }
  }

  /** Stops the action if it is the one being played; its end is not reported. */
  stop(action: string, callback: (() => void) | null = null): void {
    if (this._play?.action === action) {
      this._play = null;
      this._anim?.stop();
    }
    callback?.();
  }

  override onDetach(): void {
    this._play = null;
    this._actions?.release();
    this._actions = null;
  }

  private _onLoaded(actions: ActionSet | null): void {
    this._isLoading = false;
    this._actions?.release();
    this._actions = actions;
    if (this._play) {
      this._start(this._play);
    }
  }

  private _start({ action, wrapMode, ended }: Play): void {
    const clip = this._actions?.find(`${this.look}/${action}`) ?? this._actions?.find(action);
    if (!clip) {
      this._play = null;
      ended?.();
      return;
    }
    this._anim ??= this._findAnimator();
    this._anim.speed = this.speed * this.pace;
    clip.sample = this.sample || this._actions!.sample;
    this._anim.addClip(clip);
    this._anim.play(clip.name, wrapMode);
  }

  private _findAnimator(): Animator {
    this.node.on('animation-finished', this._onFinished, this);
    return this.getComponent(Animator) ?? this.node.addComponent(Animator);
  }

  private _onFinished(): void {
    const ended = this._play?.ended;
    this._play = null;
    if (this.defaultAction) {
      this.play(this.defaultAction, WrapMode.Loop);
    }
    ended?.();
  }
}
