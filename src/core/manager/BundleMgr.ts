import { UrlConfig } from '@/core/config/UrlConfig';
import { BUNDLE_TYPE } from '@/core/enum/TypeEnum';
import { type AssetBundle, assets, host } from '@/engine';

/**
 * Opens the two bundles that do not come with the program: icons at the start, all else behind the loading
 * screen of the game. Each is asked for until it is there.
 */
export class BundleMgr {
  private static _instance: BundleMgr | null = null;

  static get instance(): BundleMgr {
    BundleMgr._instance ??= new BundleMgr();
    return BundleMgr._instance;
  }

  readonly ENTER_GAME_BUNDLES: readonly BUNDLE_TYPE[] = [BUNDLE_TYPE.ICON_BUNDLE];
  readonly OTHER_BUNDLES: readonly BUNDLE_TYPE[] = [BUNDLE_TYPE.RES_BUNDLE];

  private readonly _bundleMap = new Map<string, AssetBundle>();

  get allBundles(): BUNDLE_TYPE[] {
    return [...this.ENTER_GAME_BUNDLES, ...this.OTHER_BUNDLES];
  }

  async loadEnterBundle(): Promise<true> {
    console.log('==start loadEnterBundle==');
    return this._loadGroup(this.ENTER_GAME_BUNDLES);
  }

  async loadOtherBundle(): Promise<true> {
    console.log('==start loadOtherBundle==');
    await this._loadGroup(this.OTHER_BUNDLES);
    console.log('==loadOtherBundle finish==');
    return true;
  }

  /** Asks again until the bundle is there. */
  async _loadSingleBundle(kind: BUNDLE_TYPE): Promise<AssetBundle> {
    const file = this._getBundleRealFile(kind);
    console.log('load step1 bundle:', file);
    const bundle = await tryBundle(file);
    if (bundle) {
      return bundle;
    }
    // A loader that fails at once must not freeze the page.
    await new Promise((resolve) => setTimeout(resolve));
    return this._loadSingleBundle(kind);
  }

  /** The bundle's name or, for one that an app has left on the resource server, its address. */
  _getBundleRealFile(kind: BUNDLE_TYPE): string {
    if (!host.native) {
      return kind;
    }
    const { settings } = host.native;
    console.log('setting vlaues', JSON.stringify(settings));
    if (settings && !settings.remoteBundles?.includes(kind)) {
      return kind;
    }
    const address = UrlConfig.getRemoteAddr() + kind;
    if (settings) {
      console.log('find remote bundle config in main:', address);
    }
    return address;
  }

  private async _loadGroup(kinds: readonly BUNDLE_TYPE[]): Promise<true> {
    for (const kind of kinds) {
      const bundle = await this._loadSingleBundle(kind);
      this._bundleMap.set(bundle.name, bundle);
    }
    return true;
  }
}

function loadBundle(file: string): Promise<AssetBundle> {
  return new Promise((resolve, reject) => {
    assets.loadBundle(file, (error, bundle) => (error ? reject(error) : resolve(bundle)));
  });
}

/** On phones the first failure counts for little: it is tried once more at once. */
async function tryBundle(file: string): Promise<AssetBundle | null> {
  try {
    const bundle = await loadBundle(file);
    console.log('==load local resbundle finish==:', bundle.name);
    return bundle;
  } catch {
    if (host.isNative) {
      return tryAgain(file);
    }
    console.error('==load web local resbundle error==:', file);
    return null;
  }
}

async function tryAgain(file: string): Promise<AssetBundle | null> {
  try {
    const bundle = await loadBundle(file);
    console.log(`==load remote bundle finish, bundle:${file}==`);
    return bundle;
  } catch (error) {
    console.error(`==load remote bundle error:${error}, bundle:${file}==`);
    return null;
  }
}
