/*
 * A row for one item on sale: framed icon, name, amount left, coin with price, and a buy button
 * that calls onBuy. Texts and coin picture start empty.
 */
import { CommonRewardItem } from '@/core/common/CommonRewardItem';
import { Sprite } from '@/engine';
import { MerchantGood } from '@/modules/ancient_city/MerchantGood';
import { GoldButton, ItemFrame, ListRow, Note, Text, Value } from '@/theme';

/**
 * Name and amount shrink to their widths; the price has no limit and would meet the button after
 * 77, from x = 10 to 87.
 */
export default (
  <ListRow name="merchant_good" size={[418, 84]}>
    <MerchantGood />
    <ItemFrame name="cell" size={68} quality={4} x={-166}>
      <CommonRewardItem />
    </ItemFrame>
    <Text name="name" size={21} align="left" width={158} shrink x={-122} y={18} />
    <Note name="left" size={18} align="left" width={96} shrink x={-122} y={-18} />
    <node name="coin" size={[26, 26]} x={-8} y={-18}>
      <Sprite sizing="custom" />
    </node>
    <Value name="price" size={21} align="left" x={10} y={-18} />
    <GoldButton name="buy" small size={[110, 46]} x={142} click="onBuy" />
  </ListRow>
);
