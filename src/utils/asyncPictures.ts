import { HeldAssets } from '@/core/manager/helpers/HeldAssets';
import { ResManager } from '@/core/manager/ResManager';
import {
  AnimationClip,
  type Animator,
  type Asset,
  type AssetType,
  Component,
  type Sprite,
  SpriteAtlas,
  SpriteFrame,
  WrapMode,
} from '@/engine';
import { withoutExtension } from '@/static_data/picturePath';

/** Playback options for the frames of an atlas. */
export interface PlistOptions {
  speed?: number;
  /** Frames per second. */
  sample?: number;
  wrapMode?: WrapMode;
}

/** Holds what its node plays, as long as there is the node. */
class PlayedAssets extends Component {
  readonly held = new HeldAssets();

  override onDetach(): void {
    this.held.giveBack();
  }
}

// Rows of lists are used again: an answer that comes late must not undo a newer request.
const wanted = new WeakMap<Component, string>();
/** The picture that a sprite was given here, and its path. */
const shown = new WeakMap<Sprite, { path: string; frame: SpriteFrame }>();

/** Shows the picture at a path. The last request for a sprite wins, whatever comes first. */
export function showAsyncImage(
  sprite: Sprite,
  picturePath: string,
  callback?: () => void,
  onFailed?: (reason: string) => void,
): void {
  if (!picturePath) {
    return;
  }
  const path = withoutExtension(picturePath);
  const current = shown.get(sprite);
  if (current?.path === path && current.frame === sprite.spriteFrame) {
    wanted.set(sprite, path);
    callback?.();
    return;
  }
  const show = (frame: SpriteFrame) => {
    sprite.spriteFrame = frame;
    shown.set(sprite, { path, frame });
    ResManager.instance.setImgRef(path, sprite.node);
    callback?.();
  };
  load(sprite, path, SpriteFrame, show, onFailed);
}

/** Empties a sprite, and forgets what it was asked to show. */
export function clearAsyncImage(sprite: Sprite): void {
  wanted.delete(sprite);
  sprite.spriteFrame = null;
}

/** Plays a clip, and shows the animator's node. A clip that is being played goes on. */
export function playAsyncAni(animator: Animator, clipPath: string, callback?: () => void): void {
  if (!clipPath) {
    return;
  }
  const path = withoutExtension(clipPath);
  loadToPlay(animator, path, AnimationClip, (clip) => {
    if (animator.currentClip === clip) {
      animator.resume();
    } else {
      animator.addClip(clip, clipPath);
      animator.play(clipPath);
    }
    animator.node.active = true;
    callback?.();
  });
}

/** Plays a clip from its start, whatever the animator played before. */
export function showAniWithLoadRes(
  animator: Animator,
  clipPath: string,
  callback?: () => void,
): void {
  if (!clipPath) {
    return;
  }
  const path = withoutExtension(clipPath);
  loadToPlay(animator, path, AnimationClip, (clip) => {
    animator.addClip(clip);
    animator.node.active = true;
    animator.play(clip.name);
    callback?.();
  });
}

/** Plays all frames of an atlas as one clip. */
export function playPlistAsyncAni(
  animator: Animator,
  atlasPath: string,
  callback?: (atlas: SpriteAtlas) => void,
  { speed = 1, sample = 12, wrapMode = WrapMode.Loop }: PlistOptions = {},
): void {
  if (!atlasPath) {
    return;
  }
  const path = withoutExtension(atlasPath);
  loadToPlay(animator, path, SpriteAtlas, (atlas) => {
    const clip = AnimationClip.fromAtlas(atlas, sample);
    clip.speed = speed;
    clip.wrapMode = wrapMode;
    animator.addClip(clip);
    animator.play(clip.name);
    callback?.(atlas);
  });
}

/** Loads what a component wants now, and drops the answer when it wants something else by then. */
function load<T extends Asset>(
  component: Component,
  path: string,
  type: AssetType<T>,
  onLoaded: (asset: T) => void,
  onFailed?: (reason: string) => void,
): void {
  wanted.set(component, path);
  ResManager.instance.loadAsset(path, type, null, (error, asset) => {
    if (error || !component.isValid) {
      onFailed?.(error?.message ?? `"${path}" came too late`);
    }
    if (error) {
      return;
    }
    if (component.isValid && wanted.get(component) === path) {
      onLoaded(asset);
    } else {
      ResManager.instance.releaseAsset(asset, type);
    }
  });
}

function loadToPlay<T extends Asset>(
  animator: Animator,
  path: string,
  type: AssetType<T>,
  onLoaded: (asset: T) => void,
): void {
  load(animator, path, type, (asset) => {
    const { node } = animator;
    const played = node.getComponent(PlayedAssets) ?? node.addComponent(PlayedAssets);
    played.held.add(asset, type);
    onLoaded(asset);
  });
}
