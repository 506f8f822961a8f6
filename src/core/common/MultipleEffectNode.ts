import { WrapMode } from '@/engine';
import { ActionSet } from './ActionSet';
import { EffectNode } from './EffectNode';

type EffectCallback = (effect: MultipleEffectNode) => void;

/** Several named animations over one atlas, all of them looping. */
export class MultipleEffectNode extends EffectNode {
  private _path = '';
  private _callBack: EffectCallback | null = null;
  private _actions: ActionSet | null = null;
  private readonly _wrapMode = WrapMode.Loop;

  constructor() {
    super('MultipleEffectNode');
  }

  /** @param path of the description and of the atlas, without extension */
  load(path: string, callback: EffectCallback | null = null): void {
    this._path = path;
    this._callBack = callback;
    const isWanted = () => this.isValid && this._path === path;
    ActionSet.load(path, 'MultipleEffectNode', isWanted, (actions) => {
      if (actions) {
        this._onLoaded(actions);
      }
    });
  }

  /** Does nothing before the pictures have arrived, nor for an action that there is not. */
  play(action: string): void {
    const clip = this._actions?.clips.find((one) => one.name === action);
    if (clip) {
      clip.speed = this._speed;
      clip.sample = this._sample;
      this._anim.play(action, this._wrapMode);
    }
  }

  protected override _giveBack(): void {
    this._actions?.release();
    this._actions = null;
    this._callBack = null;
  }

  private _onLoaded(actions: ActionSet): void {
    this._actions?.release();
    this._actions = actions;
    this._isLoad = true;
    this._sample = actions.sample;
    for (const clip of actions.clips) {
      this._anim.addClip(clip);
    }
    this._callBack?.(this);
  }
}
