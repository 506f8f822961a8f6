import { VexaPath } from '@/config/VexaPath';
import type { RechargeRow } from '@/login/channels/ChannelTypes';

/** Default offers of the recharge windows. */
export const DEFAULT_ROWS: readonly RechargeRow[] = [
  { icon: 'd625', name: 'recharge.lbl.text1', num: 10, rate: 10 },
  { icon: 'd626', name: 'recharge.lbl.text2', num: 50, rate: 10 },
  { icon: 'd627', name: 'recharge.lbl.text3', num: 100, rate: 10 },
];

/** Path of a package's picture. */
export function packagePicture({ icon }: RechargeRow): string {
  return `${VexaPath.IMAGES_UI}Recharge/${icon}`;
}

/** The price of one package as a button shows it. */
export function priceLabel({ num, rate }: RechargeRow): string {
  return `￥${Math.floor(num / rate)}`;
}
