import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ask } from '@/core/common/ask';
import { EQUIPMENT_LOCK_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { DialogUtil } from '@/utils/DialogUtil';
import { Formula } from '@/utils/Formula';
import { MessageBox } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';
import { lockOf } from './itemRules';
import { OpTypeEnum } from './OpTypeEnum';

/** Asks whether the player really wants to sell an item; of a stack, also how many. */
export function sellItem(item: EquipmentData): void {
  if (lockOf(item) !== EQUIPMENT_LOCK_TYPE.UNLOCK) {
    warn('eq.locking.error1');
  } else if (item.stampsData.some((stamp) => stamp > 0)) {
    warn('stote.item.cant.sell1');
  } else if (item.leftNum > 1) {
    DialogUtil.show(ViewModule.ONE_USE_OR_OPEN_VIEW, item, OpTypeEnum.SALE);
  } else if (canTakePrice(item, 1)) {
    const { color, name, num } = item.getSellReward();
    const text = markedText(
      'warehouse.sell.confirm.text1',
      colorOf(item),
      item.name,
      hexOf(color),
      name,
      num,
    );
    MessageBox.Show(text, '', () => sell(item, 1));
  }
}

/** Whether there is space for the silver of a sale; tells the player if not. */
export function canTakePrice(item: EquipmentData, count: number): boolean {
  const { type, num } = item.getSellReward();
  const isFull =
    type === REWARD_GOODS_TYPE.COIN &&
    Account.get().role.money + num * count > Formula.getMaxCoin();
  if (isFull) {
    warn('dialog.workshop.error3');
  }
  return !isFull;
}

/** Sells some of a stack. It may have gone since the player was asked. */
export function sell({ dbId: ep_db_id }: EquipmentData, num: number): void {
  if (!Account.get().role.equipment.storeItemsList.has(ep_db_id)) {
    warn('store.gone');
    return;
  }
  ask(
    Protocol.C_2_S_SALE_EQUIPMENT_FROM_WAREHOUSE,
    { ep_db_id, num },
    Protocol.S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE,
  );
}

/** The colour of an item's name, as texts take it. */
export const colorOf = ({ qualityType }: EquipmentData): string =>
  hexOf(StaticData.instance.types.getQualityColor(qualityType));

const hexOf = (color: number): string => color.toString(16).padStart(6, '0');
