import { Account } from '@/cache/account/Account';
import { CCUtil } from './CCUtil';
import { warn } from './warn';

/** Fields that decide on an item's place in the bag. */
interface Sortable {
  type: number;
  qualityType: number;
  level: number;
  dbId: number;
}

/** Rules that several features share. */
export class CommonLogic {
  private static _instance: CommonLogic | null = null;

  static get instance(): CommonLogic {
    CommonLogic._instance ??= new CommonLogic();
    return CommonLogic._instance;
  }

  /** Whether the player may buy military orders now; he hears why not. */
  checkOrder(): boolean {
    const canBuy = Account.get().role.isCanBuyOrder();
    if (!canBuy) {
      warn('playerinfo.buyorder.error4');
    }
    return canBuy;
  }

  buyOrder(followUp?: () => void): void {
    CCUtil.showBuyOrder(followUp);
  }

  /** The order of the bag: by kind, the best first. */
  sortEquipment<Item extends Sortable>(items: readonly Item[]): Item[] {
    return items.toSorted(
      (a, b) =>
        a.type - b.type || b.qualityType - a.qualityType || b.level - a.level || a.dbId - b.dbId,
    );
  }
}
