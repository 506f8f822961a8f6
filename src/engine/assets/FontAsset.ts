import { Asset } from './Asset';

/** A font that labels can use under its family name. */
export class FontAsset extends Asset {
  static override readonly typeName = 'FontAsset';

  get family(): string {
    return this.name;
  }
}
