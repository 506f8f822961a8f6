export { AnimationClip, WrapMode } from './AnimationClip';
export { Asset, type AssetType } from './Asset';
export { AssetFolder } from './AssetFolder';
export {
  type AssetBundle,
  assets,
  type LoadAnswer,
  type OnLoaded,
  type OnProgress,
  type PreloadRequest,
} from './Assets';
export { AudioClip } from './AudioClip';
export { FontAsset } from './FontAsset';
export { JsonAsset } from './JsonAsset';
export { loadRemotePicture } from './loadRemotePicture';
export { Prefab } from './Prefab';
export { SpriteAtlas } from './SpriteAtlas';
export { type Slice, SpriteFrame } from './SpriteFrame';
export { TextAsset } from './TextAsset';
export { yieldToPage } from './yieldToPage';
