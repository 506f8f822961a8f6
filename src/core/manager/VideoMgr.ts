import { Asset, Node, VideoPlayer } from '@/engine';
import { UIManager } from './UIManager';

/** Whether a film comes from an address or with the client. */
export type VideoResource = 'remote' | 'local';

/** Drawing order above all other screens of the layer. */
const Z_INDEX = 9999;

/** Plays one film over the screens; a tap halts it and lets it go on, and its end removes it. */
export class VideoMgr {
  private static _instance: VideoMgr | null = null;

  static get instance(): VideoMgr {
    VideoMgr._instance ??= new VideoMgr();
    return VideoMgr._instance;
  }

  private _node: Node | null = null;
  private _video: VideoPlayer | null = null;
  private _callback: (() => void) | null = null;

  /** @param callback called when the film ends or another takes its place */
  playWithUrl(
    url: string,
    resourceType: VideoResource = 'remote',
    callback: (() => void) | null = null,
  ): void {
    this.destroy();
    const layer = UIManager.instance.ui;
    const node = new Node('video_player');
    node.setSize(layer.width, layer.height);
    const video = node.addComponent(VideoPlayer);
    node.on('video-ready', () => this.play());
    node.on('video-completed', () => this.destroy());
    node.on('video-tapped', () => (video.isPlaying ? this.pause() : this.resume()));
    this._node = node;
    this._video = video;
    this._callback = callback;
    layer.addChild(node, Z_INDEX);
    if (resourceType === 'local') {
      video.clip = new Asset(node.name, url);
    } else {
      video.remoteUrl = url;
    }
  }

  /** 0 to 1. */
  set volume(value: number) {
    if (this._video) {
      this._video.volume = value;
    }
  }

  play(): void {
    if (this._video && !this._video.isPlaying) {
      this._video.play();
    }
  }

  resume(): void {
    this.play();
  }

  pause(): void {
    if (this._video?.isPlaying) {
      this._video.pause();
    }
  }

  stop(): void {
    this._video?.stop();
  }

  destroy(): void {
    const { _node: node, _callback: callback } = this;
    this._node = null;
    this._video = null;
    this._callback = null;
    if (node) {
      callback?.();
      node.destroy();
    }
  }
}
