import type { Asset, AssetType } from '@/engine';
import { ResManager } from '../ResManager';

/** References of one owner to cached assets, one for each. */
export class HeldAssets {
  private readonly _types = new Map<Asset, AssetType>();

  /** Takes over the reference that came with a load; a second one on the same asset goes back at once. */
  add(asset: Asset, type: AssetType): void {
    if (this._types.has(asset)) {
      ResManager.instance.releaseAsset(asset, type);
    } else {
      this._types.set(asset, type);
    }
  }

  giveBack(): void {
    for (const [asset, type] of this._types) {
      ResManager.instance.releaseAsset(asset, type);
    }
    this._types.clear();
  }
}
