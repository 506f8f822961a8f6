export { audio } from '../Audio';
export { copyText } from '../clipboard';
export {
  type DownloadCache,
  type HostSystem,
  host,
  type NativeFiles,
  type NativeSide,
} from '../host';
export { NativeStandIn } from '../NativeStandIn';
export { openPage } from '../openPage';
export { storage } from '../storage';
export { VideoPlayer } from '../VideoPlayer';
export { visibility } from '../visibility';
export { WebFrame } from '../WebFrame';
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
export { Prefab } from './Prefab';
export { SpriteAtlas } from './SpriteAtlas';
export { type Slice, SpriteFrame } from './SpriteFrame';
export { TextAsset } from './TextAsset';
