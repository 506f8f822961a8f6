/*
 * Lays out one article of the star shop: a framed prize, its name, and its price beside a star.
 * The price is a child of the frame, so it moves with it.
 */
import { Button } from '@/engine';
import { SevenStarShopItem } from '@/modules/seven_star_box/SevenStarShopItem';
import { STARS } from '@/modules/seven_star_box/StarPanel';
import { StarPrize } from '@/modules/seven_star_box/StarPrize';
import { CellSelection, ItemFrame, Plate, Text, Value } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * The price's y counts from the frame: 34 - 108 puts it at -74 in the item, below the name at -36.
 */
export default (
  <node name="SevenStarShopItem" size={[160, 178]}>
    <SevenStarShopItem />
    <ItemFrame name="item" size={96} y={34}>
      <StarPrize />
      <node name="layout" y={-108}>
        <Plate size={[112, 32]} />
        <Pic name="sp" path={`${STARS}flash`} size={[46, 46]} x={-40} />
        <Value name="scaleNum" size={21} width={70} shrink x={10} />
      </node>
    </ItemFrame>
    <CellSelection name="selectSp" size={106} y={34} active={false} />
    <Text name="name" size={20} width={152} shrink y={-36} />
    <Button click="onPick" />
  </node>
);
