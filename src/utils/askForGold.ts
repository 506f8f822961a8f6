import { ColorConfig } from '@/core/config/ColorConfig';
import type { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { plainText } from '@/utils/plainText';
import { StringUtil } from '@/utils/StringUtil';

/** Asks before a decision that costs gold. The text has a place for the price, and maybe one for a name. */
export function askForGold(
  key: string,
  price: number,
  tip: ConsumeTipEnum,
  decide: () => void,
  name = '',
): void {
  const priceText = StringUtil.rich(price, ColorConfig.DARK_GOLD);
  const option = new MessageBoxOption(StringUtil.format(getText(key), priceText, plainText(name)));
  option.consumeTip = tip;
  option.cost = price;
  option.success = decide;
  MessageBox.Show(option);
}
