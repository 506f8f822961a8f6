/*
 * Gives AppStoreChannel the settings, products, flag and purchase report of one group of App Store
 * editions. The product list is static, so DaskAppStore can merge it with its own without an
 * instance of this class.
 */
import { AppStoreSDKConfig } from '@/core/config/AppStoreSDKConfig';
import { AppStoreChannel } from './AppStoreChannel';
import { type AppStoreProducts, appStoreProducts, productIds } from './appStoreProducts';
import { orderedGame } from './settings';

/** The App Store editions with accounts of their own only. */
export class AppStorePlatform extends AppStoreChannel {
  static getAppStorePayConfig(): AppStoreProducts {
    return appStoreProducts(
      '145708410060',
      '145708410300',
      '145708410680',
      '145708411280',
      '145708413280',
      '145708416480',
    );
  }

  static getProducts(): string[] {
    return productIds(AppStorePlatform.getAppStorePayConfig());
  }

  protected readonly _config = AppStoreSDKConfig;

  protected get _products(): AppStoreProducts {
    return AppStorePlatform.getAppStorePayConfig();
  }

  get flag(): string {
    return 'daskios';
  }

  override getProducts(): string[] {
    return AppStorePlatform.getProducts();
  }

  override ipaPay(receipt: string, ext: string): void {
    // Purchases go out under `orderedGame` from the settings, where DaskAppStore passes the fixed
    // name 'zol'.
    this._reportPurchase(receipt, ext, orderedGame, 'apple');
  }
}
