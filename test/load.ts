/*
 * Turns the callback of assets.load into a promise that rejects with its error.
 */
import { type Asset, type AssetType, assets } from '@/engine';

export function load<T extends Asset>(path: string, type: AssetType<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    assets.load(path, type, (error, asset) => (error ? reject(error) : resolve(asset)));
  });
}
