/*
 * Puts together the messages that follow a sale, an action on equipment or the opening of a chest.
 * The first two paint the item's name in the colour of its quality and set it between two texts
 * through `show`; prizes go to `congratulate` one by one.
 */
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { EQUIP_ACTION } from '@/core/enum/ItemEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { withCommas } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { congratulate } from '@/utils/congratulate';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { StringUtil } from '@/utils/StringUtil';
import { colorOf } from './sellItem';

/** Shows the number of sold items. */
export function tellSale(item: EquipmentData, count: number): void {
  // The message does not wait for the sound.
  void AudioMgr.instance.playSfx('5-Collect');
  const name = getText('warehouse.equip.operation.color1');
  const sold = StringUtil.format(name, colorOf(item), item.name, withCommas(count));
  show('lk.appiont.mc1', sold, 'lk.appiont.text4');
}

/** Shows the result of an action on equipment, with the returned silver. */
export function tellAction(item: EquipmentData, action: EQUIP_ACTION, silver: number): void {
  const painted = getText('warehouse.equip.operation.color');
  const name = StringUtil.format(painted, colorOf(item), item.name);
  // An upgrade ends here, so its message says nothing of silver; other actions go on and name it
  // on a second line.
  if (action === EQUIP_ACTION.UPGRADE) {
    show('dialog.intensify.text2', name, 'dialog.intensify.text3');
    return;
  }
  const back =
    getText('dialog.intensify.text20') + withCommas(silver) + getText('dialog.intensify.text21');
  show('dialog.intensify.text5', name, 'dialog.intensify.text6', `\n${back}`);
}

/**
 * Announces the prizes of a chest, except for items, which are announced when they enter the bag.
 */
export function tellGoods(goods: readonly CostInfoData[]): void {
  for (const { type, name, num } of goods) {
    if (type !== REWARD_GOODS_TYPE.EQUIPMENT) {
      congratulate(`${name}*${num}`);
    }
  }
}

/**
 * `before` and `after` are keys of texts, while `name` and `more` are finished texts and are
 * joined as they are.
 */
function show(before: string, name: string, after: string, more = ''): void {
  informOf(getText(before) + name + getText(after) + more);
}
