import type { Asset, AssetType, Component } from '@/engine';
import { ResManager } from './ResManager';

/**
 * Loads something for a component, which holds it until it ends; an answer that comes later goes back at once. The
 * function given back ends this earlier: it calls the load off, or gives the asset back.
 */
export function loadFor<T extends Asset>(
  component: Component,
  path: string,
  type: AssetType<T>,
  onLoaded: (asset: T) => void,
  onFailed?: (error: Error) => void,
): () => void {
  let isWanted = component.isValid;
  let held: T | null = null;
  const drop = () => {
    isWanted = false;
    ResManager.instance.releaseAsset(held, type);
    held = null;
  };
  component.atEnd(drop);
  ResManager.instance.loadAsset(path, type, null, (error, asset) => {
    if (!isWanted) {
      ResManager.instance.releaseAsset(asset, type);
    } else if (error) {
      onFailed?.(error);
    } else {
      held = asset;
      onLoaded(asset);
    }
  });
  return drop;
}
