/** A class of assets; assets are filed under its `typeName`. */
export type AssetType<T extends Asset = Asset> = (abstract new (
  ...args: never[]
) => T) & {
  readonly typeName: string;
};

/**
 * Loaded file with a count of its references. With the last one it is freed, together with
 * everything that only it has used.
 */
export class Asset {
  static readonly typeName: string = 'Asset';

  refCount = 0;
  isValid = true;

  private readonly _kept: Asset[] = [];
  private readonly _onDestroy: (() => void)[] = [];

  /**
   * @param name the last part of the path, without extension
   * @param url where a plain file lies, such as a film; empty when there is none
   */
  constructor(
    readonly name = '',
    readonly url = '',
  ) {}

  addRef(): this {
    this.refCount++;
    return this;
  }

  decRef(): void {
    if (this.refCount > 0 && --this.refCount === 0) {
      this.destroy();
    }
  }

  /** Holds a reference on another asset as long as this one lives. */
  keep(asset: Asset): void {
    this._kept.push(asset.addRef());
  }

  onDestroy(callback: () => void): void {
    this._onDestroy.push(callback);
  }

  /** Frees the asset even if it is still in use. */
  destroy(): void {
    if (!this.isValid) {
      return;
    }
    this.isValid = false;
    this.refCount = 0;
    for (const callback of this._onDestroy) {
      callback();
    }
    for (const asset of this._kept) {
      asset.decRef();
    }
  }
}
