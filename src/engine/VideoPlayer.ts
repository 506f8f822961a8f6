import { Sprite as PixiSprite, Texture } from 'pixi.js';
import type { Asset } from './assets/Asset';
import { Component } from './Component';
import { screen } from './Screen';

/** Seconds that a missing film counts. */
const MISSING_FILM = 1;

declare module './NodeEvents' {
  interface NodeEvents {
    /** The film can be played. */
    'video-ready': VideoPlayer;
    /** The film has come to its end. */
    'video-completed': VideoPlayer;
    'video-tapped': VideoPlayer;
  }
}

/**
 * A film that fills the window. It lies beneath the canvas, and the node is a hole through everything that is
 * drawn before it. A film that is missing or broken shows nothing, yet becomes ready and ends after a moment.
 */
export class VideoPlayer extends Component {
  private _film: HTMLVideoElement | null = null;
  private _hole: PixiSprite | null = null;
  private _volume = 1;
  private _isPlaying = false;
  /** Seconds left of a film that cannot be shown. */
  private _missing = 0;

  get isPlaying(): boolean {
    return this._isPlaying;
  }

  /** 0 to 1. */
  get volume(): number {
    return this._volume;
  }
  set volume(value: number) {
    this._volume = Math.min(1, Math.max(0, value));
    if (this._film) {
      this._film.volume = this._volume;
    }
  }

  /** Takes a film that was loaded as a plain asset. */
  set clip(clip: Asset) {
    this.remoteUrl = clip.url;
  }

  /** Takes a film by its address; 'video-ready' tells when it can be played. */
  set remoteUrl(url: string) {
    this._drop();
    if (url && screen.canvas) {
      this._film = this._open(url, screen.canvas);
      this._hole = new PixiSprite({ texture: Texture.WHITE, blendMode: 'erase' });
      this.node.view.addChildAt(this._hole, 0);
      this.onResize();
    } else {
      this._miss();
    }
  }

  play(): void {
    this._isPlaying = this._film !== null || this._missing > 0;
    const film = this._film;
    film?.play().catch((error: DOMException) => {
      // Browsers refuse sound that no tap has asked for, but not the picture.
      if (film === this._film && error.name === 'NotAllowedError') {
        film.muted = true;
        film.play().catch(() => this._miss());
      }
    });
  }

  pause(): void {
    this._isPlaying = false;
    this._film?.pause();
  }

  /** Stops and goes back to the beginning. */
  stop(): void {
    this.pause();
    if (this._film) {
      this._film.currentTime = 0;
    }
  }

  override onEnable(): void {
    this.node.on('touch-end', this._onTap, this);
  }

  override update(seconds: number): void {
    if (this._isPlaying && this._missing > 0) {
      this._missing -= seconds;
      if (this._missing <= 0) {
        this._complete();
      }
    }
  }

  override onResize(): void {
    const { width, height, anchorX, anchorY } = this.node;
    this._hole?.setSize(width, height);
    this._hole?.position.set(-width * anchorX, -height * (1 - anchorY));
  }

  override onDisable(): void {
    this.node.off('touch-end', this._onTap, this);
    this._drop();
  }

  private _open(url: string, canvas: HTMLCanvasElement): HTMLVideoElement {
    const film = document.createElement('video');
    film.style.cssText = 'position:absolute;inset:0;width:100%;height:100%;object-fit:fill';
    film.playsInline = true;
    film.volume = this._volume;
    film.oncanplay = () => {
      film.oncanplay = null;
      this.node.emit('video-ready', this);
    };
    film.onended = () => this._complete();
    film.onerror = () => {
      console.warn(`The film "${url}" cannot be played:`, film.error?.message);
      this._miss();
    };
    film.src = url;
    canvas.before(film);
    return film;
  }

  private _miss(): void {
    this._drop();
    this._missing = MISSING_FILM;
    this.scheduleOnce(() => this.node.emit('video-ready', this));
  }

  private _complete(): void {
    this._isPlaying = false;
    this.node.emit('video-completed', this);
  }

  private _drop(): void {
    this._isPlaying = false;
    this._missing = 0;
    this._hole?.destroy();
    this._hole = null;
    const film = this._film;
    this._film = null;
    if (film) {
      film.oncanplay = film.onended = film.onerror = null;
      film.removeAttribute('src');
      film.load();
      film.remove();
    }
  }

  private readonly _onTap = (): void => {
    this.node.emit('video-tapped', this);
  };
}
