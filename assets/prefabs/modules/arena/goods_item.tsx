/*
 * Shows one article of the arena shop: a compartment with icon, number and marks, and a price tag
 * on the board below. The compartment is the part that can be tapped, through a toggle that finds
 * its tick by the name checkMark.
 */
import { Sprite, Toggle } from '@/engine';
import { ArenaShopGoodsItemView } from '@/modules/arena/shop/ArenaShopGoodsItemView';
import { SHELF } from '@/modules/arena/shop/stallPlaces';
import { Part, Pulse, Stamp, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Folder of the shop's pictures; it ends in a slash because the names are appended directly.
 */
const SCENE = 'ui/scenes/shop/';
const { width, height, across, down } = SHELF;
/** The middle of the compartment, and that of the tag on the board below it. */
const MIDDLE = (down - height) / 2;
/**
 * The compartment fills the cell down to down / 2 - height. The strip from there to -down / 2 has
 * its middle at -height / 2.
 */
const TAG = -height / 2;

/**
 * The frame of the selected article is 32 larger than the compartment, so it stands out by 16 on
 * every side.
 */
export default (
  <node name="goods_item" size={[across, down]}>
    <ArenaShopGoodsItemView />
    <node name="goods" size={[width, height]} y={MIDDLE}>
      <Pic path={`${SCENE}lining/silver`} size={[width, height]} />
      <node name="icon" size={[112, 112]}>
        <Sprite sizing="custom" />
      </node>
      <Text name="num" outline={4} align="right" x={62} y={-52} />
      <Stamp name="taken" text="#arena.shop.taken#" size={[110, 46]} active={false} />
      <Pic name="selected" path={`${SCENE}chosen/gold`} size={[width + 32, height + 32]}>
        <Pulse />
      </Pic>
      <Part part="ui/kit/tick" name="checkMark" size={[34, 29]} x={48} y={46} />
      <Toggle checkMark="checkMark" click="onGoodsItemClick" pressScale={1} />
    </node>
    <Pic name="tag" path={`${SCENE}price/silver`} size={[116, 34]} y={TAG}>
      <Pic name="money" path="" size={[28, 28]} x={-38} y={1} />
      <Text name="price" width={72} shrink x={14} />
    </Pic>
  </node>
);
