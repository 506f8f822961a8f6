/*
 * Finds out what an item of the bag does, and does it. useOf maps the item's type to a Use, a pair
 * of a screen and a function that has no effect until it is called, so canUse and isCommon can
 * look at the result without opening anything. useItem checks for a temporary item and for the
 * level first, and then calls start. The helpers at the end build the Use for a whole screen, a
 * dialog or a special dialog.
 */
import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ask } from '@/core/common/ask';
import type { OnDialog } from '@/core/common/CommonDialogView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { ContentParamsOf, ParamsOf } from '@/core/manager/Screens';
import { UIManager } from '@/core/manager/UIManager';
import { Protocol } from '@/network/protocol/Protocol';
import { DialogUtil } from '@/utils/DialogUtil';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { isTemporary, isUpLevelBox } from './itemRules';
import { OpTypeEnum } from './OpTypeEnum';

/** Effect of using an item. */
interface Use {
  /** The screen that it leads to. */
  screen: ViewModule;
  start: () => void;
}

/** Whether the game knows a use for an item. */
export const canUse = (item: EquipmentData): boolean =>
  CommonConfig.CAN_USED_TYPE.includes(item.type) && useOf(item) !== null;

/** Opens what an item is for, or says why that cannot be yet. */
export function useItem(item: EquipmentData): void {
  // A level equal to needLvl is enough: with needLvl 30, a role of level 29 is early and one of
  // level 30 is not.
  const isEarly = item.needLvl > Account.get().role.level;
  if (isTemporary(item)) {
    warn('store.temporary.item.use');
  } else if (isEarly && item.type === ITEM_TYPE.ITEM_ROLE_GENERAL_BOX) {
    warn('bug.other17', item.needLvl);
  } else if (isEarly && isCommon(item)) {
    warn('horse.info.text39');
  } else {
    // An early item of another kind gets here too, so a stone box opens its dialog even below
    // needLvl. A null use does nothing.
    useOf(item)?.start();
  }
}

function useOf(item: EquipmentData): Use | null {
  const { dbId } = item;
  switch (item.type) {
    case ITEM_TYPE.ITEM_EQUIP_STONE_BOX:
      return inDialog(ViewModule.STONE_BOX_VIEW, withOneButton, dbId);
    case ITEM_TYPE.ITEM_SOLIDER_AVATAR_BOX:
      return useOfLook(item);
    case ITEM_TYPE.ITEM_CAST_TOKEN:
      return onScreen(ViewModule.DEMOTION_TOKEN_VIEW, item);
    case ITEM_TYPE.ITEM_CITY_SKIN_BOX:
      return inDialog(ViewModule.CITY_SKIN_BOX_VIEW, null, item);
    case ITEM_TYPE.ITEM_TOKEN_BOX:
      return inSpecialDialog(ViewModule.TOKEN_BOX_VIEW, item);
    case ITEM_TYPE.ITEM_PEERLESS_KEY:
      // Here start sends a request instead of opening the screen named beside it.
      return { screen: ViewModule.EMPEROR_EDICT_VIEW, start: () => turnKey(dbId) };
    case ITEM_TYPE.ITEM_COLLECTED_GENERAL_BOX:
    case ITEM_TYPE.ITEM_NEW_ROLE_GENERAL_BOX:
    case ITEM_TYPE.ITEM_ROLE_GENERAL_BOX:
      return inSpecialDialog(ViewModule.COLLECTED_GENERAL_VIEW, dbId);
    case ITEM_TYPE.ITEM_BOOK_BOX:
      return inDialog(ViewModule.BOOK_BOX_VIEW, null, dbId);
    case ITEM_TYPE.ITEM_INHERIT_TOKEN:
      return onScreen(ViewModule.USE_INHERIT_TOKEN_VIEW, item);
    default:
      // Types without a case of their own end here and get a dialog in either branch, so a use
      // alone does not make an item usable; canUse also asks CAN_USED_TYPE.
      return isUpLevelBox(item)
        ? inDialog(ViewModule.OPEN_GIFT_BOX, withClaim, item)
        : inDialog(ViewModule.ONE_USE_OR_OPEN_VIEW, null, item, OpTypeEnum.OPEN);
  }
}

/** Whether an item is simply opened, some at a time. */
function isCommon(item: EquipmentData): boolean {
  return useOf(item)?.screen === ViewModule.ONE_USE_OR_OPEN_VIEW;
}

/** A chest holds skins of one kind, so the first one is enough. */
function useOfLook(item: EquipmentData): Use | null {
  // Without rewards costType is undefined, which leads to the default and to null, so canUse is
  // false and useItem has nothing to start.
  const { costType, value } = item.rewards[0] ?? {};
  switch (costType) {
    case REWARD_GOODS_TYPE.SOLDIER_SKIN:
      return inDialog(ViewModule.SOLDIER_SKIN_BOX_VIEW, withOneButton, item.dbId, value);
    case REWARD_GOODS_TYPE.MAJESTY_HEAD:
      return inDialog(ViewModule.MASTER_AVATAR_BOX_VIEW, withOneButton, item);
    default:
      return null;
  }
}

function turnKey(ep_id: number): void {
  ask(Protocol.C_2_S_PASS_PORT_SENIOR_UNLOCK, { ep_id }, Protocol.S_2_C_PASS_PORT_SENIOR_UNLOCK);
}

const withOneButton: OnDialog = (dialog) => {
  dialog.singleBtn = true;
};

const withClaim: OnDialog = (dialog) => {
  dialog.singleBtn = true;
  dialog.confirmTitle = getText('dialog.achievement.get');
};

/**
 * The type of the parameters follows from the screen, so a list that does not fit the screen fails
 * to compile. The parameters are kept from the moment the Use is built.
 */
const onScreen = <V extends ViewModule>(screen: V, ...params: ParamsOf<V>): Use => ({
  screen,
  start: () => UIManager.instance.open(screen, ...params),
});

const inDialog = <V extends ViewModule>(
  screen: V,
  callback: OnDialog | null,
  ...params: ContentParamsOf<V>
): Use => ({
  screen,
  start: () => DialogUtil.showDialogWithCb(screen, callback, ...params),
});

const inSpecialDialog = <V extends ViewModule>(screen: V, ...params: ContentParamsOf<V>): Use => ({
  screen,
  start: () => DialogUtil.showSpecialDialog(screen, null, ...params),
});
