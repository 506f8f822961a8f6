import { VexaPath } from '@/config/VexaPath';
import { CommonConfig } from '@/core/config/CommonConfig';
import { loadFor } from '@/core/manager/loadFor';
import { Asset, VideoPlayer } from '@/engine';
import { StorageMgr } from '@/login/StorageMgr';
import { UIView } from './UIView';

/** Seconds after which a film that is there already begins without a word from the player. */
const PLAY_DELAY = 0.1;

/** The opening film. It takes the place of the title picture and of all screens, and gives it back at its end. */
export class CGVideoPlayerView extends UIView {
  private _videoPlayer!: VideoPlayer;
  private _film: Asset | null = null;
  private _drop: (() => void) | null = null;

  override onLoad(): void {
    super.onLoad();
    this._videoPlayer = this.getComponent(VideoPlayer) ?? this.node.addComponent(VideoPlayer);
    this.node.on('video-ready', (player) => this.onPlayEvent(player, 'ready'));
    this.node.on('video-completed', (player) => this.onPlayEvent(player, 'completed'));
    this._setShown('skip', true);
    this.node.parent?.find('skip')?.on('click', this._end, this);
  }

  override onEnable(): void {
    super.onEnable();
    this._loadVideo();
    this.scheduleOnce(() => this._film && this.playVideo(), PLAY_DELAY);
  }

  playVideo(): void {
    if (this._film) {
      this._videoPlayer.play();
    } else {
      this._loadVideo();
    }
  }

  onPlayEvent(_player: VideoPlayer, event: 'ready' | 'completed'): void {
    console.log('film:', event);
    if (event === 'ready') {
      this.node.active = true;
      this.playVideo();
    } else {
      this._end();
    }
  }

  private _loadVideo(): void {
    this._drop?.();
    this._drop = loadFor(this, `${VexaPath.VIDEO}opening_1`, Asset, (film) => {
      this._film = film;
      this._setFilmShown(true);
      this._videoPlayer.clip = film;
    });
  }

  private _end(): void {
    this._videoPlayer.stop();
    this._setFilmShown(false);
    this._giveBack();
    StorageMgr.instance.set(CommonConfig.FIRST_LOGIN, '1');
  }

  private _setFilmShown(isShown: boolean): void {
    this._setShown('UIRoot', !isShown);
    this._setShown('mainBg', !isShown);
    this._setShown('skip', isShown);
    this.node.active = isShown;
  }

  private _setShown(sibling: string, isShown: boolean): void {
    const node = this.node.parent?.find(sibling);
    if (node) {
      node.active = isShown;
    }
  }

  /** A film that is still on its way must not come back to a player who has skipped it. */
  private _giveBack(): void {
    this._drop?.();
    this._drop = null;
    this._film = null;
  }
}
