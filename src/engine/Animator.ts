import { type AnimationClip, WrapMode } from './assets/AnimationClip';
import { Component } from './Component';
import { clock } from './clock';
import type { Node } from './Node';
import { Sprite } from './Sprite';
import { stopTweens, type Tween, tween } from './Tween';

/** A movement that a prefab defines under a name: written as a tween of the node, not yet started. */
export type Motion = (node: Node) => Tween;

const MOTION = 'animator';

/**
 * Plays clips by name: pictures that follow one another on the node's sprite, or motions of the node.
 * The node announces 'animation-finished' after a play that does not loop, and 'animation-stopped' after any.
 */
export class Animator extends Component {
  /** Motions by name; the node itself and, by its path, everything below it can move. */
  motions: Readonly<Record<string, Motion>> = {};
  /** Clip that `play` uses without a name, and that `playOnLoad` starts. */
  defaultClip = '';
  playOnLoad = false;
  /** A factor on the pace of every clip. */
  speed = 1;

  private readonly _clips = new Map<string, AnimationClip>();
  private _current: AnimationClip | null = null;
  private _playing = '';
  private _paused = false;
  private _loops = false;
  private _passed = 0;
  private _isNew = false;
  private _sprite: Sprite | null = null;

  get clips(): readonly AnimationClip[] {
    return [...this._clips.values()];
  }

  get currentClip(): AnimationClip | null {
    return this._current;
  }

  get isPlaying(): boolean {
    return this._playing !== '' && !this._paused;
  }

  /** The name of a clip is the name it was made with, unless another is given. */
  addClip(clip: AnimationClip, name = clip.name): void {
    this._clips.set(name, clip);
    this.defaultClip ||= name;
  }

  override start(): void {
    if (this.playOnLoad && this._playing === '') {
      this.play();
    }
  }

  /** Plays from the beginning. A clip that does not exist still reports its end, since others wait for it. */
  play(name = this.defaultClip, wrapMode = WrapMode.Default): void {
    this._halt();
    this._playing = name || 'none';
    this._paused = false;
    this._passed = 0;
    this._isNew = true;
    const clip = this._clips.get(name);
    if (clip) {
      const mode = wrapMode === WrapMode.Default ? clip.wrapMode : wrapMode;
      this._loops = mode === WrapMode.Loop;
      this._current = clip;
      this._showFrame(0);
      return;
    }
    const motion = this.motions[name] ?? (() => tween(this.node).delay(0));
    // An endless one has no end to report.
    tween(this.node)
      .parallel(motion(this.node))
      .call(() => this._finish())
      .tag(MOTION)
      .start();
  }

  stop(): void {
    if (this._playing !== '') {
      this._halt();
      this.node.emit('animation-stopped', this);
    }
  }

  pause(): void {
    this._paused = true;
  }

  resume(): void {
    this._paused = false;
  }

  override update(seconds: number): void {
    const clip = this._current;
    if (!clip || this._paused) {
      return;
    }
    const time = this._isNew ? Math.min(seconds, clock.fresh) : seconds;
    this._isNew = false;
    this._passed += time * this.speed * clip.speed * clip.sample;
    const count = clip.frames.length;
    if (this._passed < count || (this._loops && count > 0)) {
      this._showFrame(Math.floor(this._passed) % count);
      return;
    }
    this._showFrame(count - 1);
    this._finish();
  }

  override onDetach(): void {
    this._halt();
  }

  private _showFrame(index: number): void {
    this._sprite ??= this.node.getComponent(Sprite) ?? this.node.addComponent(Sprite);
    this._sprite.spriteFrame = this._current?.frames[index] ?? null;
  }

  private _finish(): void {
    this._halt();
    this.node.emit('animation-finished', this);
    this.node.emit('animation-stopped', this);
  }

  private _halt(): void {
    this._playing = '';
    this._current = null;
    stopTweens(this.node, MOTION);
  }
}
