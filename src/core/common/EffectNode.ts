import { Animator, Component, Node, Sprite } from '@/engine';

/** Tells an effect that its node goes, also when it goes with its parent. */
class EffectEnd extends Component {
  override onDetach = (): void => {};
}

/** A node that plays frame animations; each frame is shown in its own size. */
export abstract class EffectNode extends Node {
  /** The key of the frame rate in the description of an effect. */
  static readonly SAMPLE = 'sample';

  protected readonly _anim: Animator;
  protected _speed = 1;
  protected _sample = 20;
  protected _isLoad = false;

  constructor(name = 'EffectNode') {
    super(name);
    this.addComponent(Sprite);
    this._anim = this.addComponent(Animator);
    this.addComponent(EffectEnd).onDetach = () => this._giveBack();
  }

  /** A factor on the pace, from the next play on. */
  set speed(value: number) {
    this._speed = value;
  }

  /** Frames per second, from the next play on. */
  set sample(value: number) {
    this._sample = value;
  }

  /** Whether the pictures have arrived. */
  get isLoad(): boolean {
    return this._isLoad;
  }

  /** Gives back what was loaded. */
  protected abstract _giveBack(): void;
}
