import { VexaPath } from '@/config/VexaPath';
import { VolumeTypeEnum } from '@/core/enum/VolumeTypeEnum';
import { AudioClip, assets, audio, clock, storage } from '@/engine';
import { editions } from '@/login/channels/editions';
import { appEdition } from './helpers/app';
import { ResManager } from './ResManager';

/** Player of one looping music and any number of sound effects, with separate volumes. */
export class AudioMgr {
  private static _instance: AudioMgr | null = null;

  static get instance(): AudioMgr {
    AudioMgr._instance ??= new AudioMgr();
    return AudioMgr._instance;
  }

  /** The path of the music asked for last; empty for none. */
  private _curBgmFile = '';
  /** The play of the music; 0 while there is none. */
  private _bgmAudioId = 0;
  /** Holds for music that is still on its way, too. */
  private _isBgmPaused = false;
  private _playCallBack: (() => void) | null = null;
  /** When the latest effect began, by the clock. */
  private _sfxAt = -Infinity;
  private _bgmVolume = readVolume(VolumeTypeEnum.BG);
  private _sfxVolume = readVolume(VolumeTypeEnum.EFFECT);

  /** 0 to 1; the settings screen stores it. */
  get bgmVolume(): number {
    return this._bgmVolume;
  }
  set bgmVolume(volume: number) {
    if (volume !== this._bgmVolume) {
      this._bgmVolume = volume;
      audio.setVolume(this._bgmAudioId, volume);
    }
  }

  /** Counts for the effects to come. */
  get sfxVolume(): number {
    return this._sfxVolume;
  }
  set sfxVolume(volume: number) {
    this._sfxVolume = volume;
  }

  /** The name of the music; empty for none. */
  get bgm(): string {
    return this._curBgmFile.slice(VexaPath.SOUND.length);
  }

  /** Whether no effect has started for some seconds. */
  isQuietFor(seconds: number): boolean {
    return clock.now - this._sfxAt >= seconds * 1000;
  }

  /** Calls back when the music starts; music that is the current one goes on without a call. */
  playBgm(file: string, callback: (() => void) | null = null): void {
    const path = pathOf(file);
    if (path === this._curBgmFile) {
      return;
    }
    this.stopBgm();
    this._curBgmFile = path;
    this._playCallBack = callback;
    void this._loadBgm(path);
  }

  /** Music is large: what the player looks at comes first. */
  private async _loadBgm(path: string): Promise<void> {
    // The screen that has asked for it names its pictures by then.
    await Promise.resolve();
    await assets.whenIdle();
    if (path !== this._curBgmFile) {
      return;
    }
    ResManager.instance.loadAsset(path, AudioClip, null, (error, clip) => {
      // Other music may have been asked for meanwhile, or none.
      if (path !== this._curBgmFile || this._bgmAudioId !== 0) {
        return;
      }
      if (error) {
        console.error('play music faild error：', error);
        this._curBgmFile = '';
        return;
      }
      this._startBgm(clip);
    });
  }

  /**
   * Gives the number of the play, or 0 when nothing is played. A volume of its own is heard even when the player
   * has switched effects off.
   */
  async playSfx(file: string, volume = 0, loop = false): Promise<number> {
    if (this._sfxVolume <= 0 && volume <= 0) {
      return 0;
    }
    this._sfxAt = clock.now;
    return new Promise((resolve) => {
      ResManager.instance.loadAsset(pathOf(file), AudioClip, null, (error, clip) => {
        if (error) {
          console.error('play sfx faild error：', error);
          resolve(0);
          return;
        }
        resolve(audio.play(clip, { volume: volume || this._sfxVolume, loop }));
      });
    });
  }

  stopBgm(): void {
    audio.stop(this._bgmAudioId);
    this._forgetBgm();
  }

  stopAll(): void {
    audio.stopAll();
    this._forgetBgm();
  }

  pauseBgm(): void {
    this._isBgmPaused = true;
    audio.pause(this._bgmAudioId);
  }

  resumeBgm(): void {
    this._isBgmPaused = false;
    audio.resume(this._bgmAudioId);
  }

  pauseAll(): void {
    this._isBgmPaused = true;
    audio.pauseAll();
  }

  resumeAll(): void {
    this._isBgmPaused = false;
    audio.resumeAll();
  }

  stopSfxById(id: number): void {
    audio.stop(id);
  }

  private _startBgm(clip: AudioClip): void {
    this._bgmAudioId = audio.play(clip, { volume: this._bgmVolume, loop: true });
    if (this._isBgmPaused) {
      audio.pause(this._bgmAudioId);
    }
    this._playCallBack?.();
  }

  private _forgetBgm(): void {
    this._curBgmFile = '';
    this._bgmAudioId = 0;
    this._isBgmPaused = false;
    this._playCallBack = null;
  }
}

function pathOf(file: string): string {
  return VexaPath.SOUND + file.replace(/\.[^./]*$/, '');
}

function readVolume(key: VolumeTypeEnum): number {
  const stored = Number.parseFloat(storage.getItem(key) ?? '');
  if (Number.isNaN(stored)) {
    return editions.appStore.has(appEdition()) ? 0.2 : 0.6;
  }
  return stored;
}
