/*
 * Lays out the shop page: shelves with a curtain on the left, details of the goods and the buy
 * button on the right. Goods and shelves are passed to the view as prefabs, whereas the details
 * panel is placed in the tree directly. The curtain covers the same area as the shelves and comes
 * after them, so it lies on top.
 */
import { onPage } from '@/core/common/onPage';
import { TradePlace } from '@/core/common/TradePlace';
import { Layout, Picture } from '@/engine';
import { CASE, SHELF } from '@/modules/arena/shop/stallPlaces';
import { ShopCurtain } from '@/modules/shop/ShopCurtain';
import { ShopView } from '@/modules/shop/ShopView';
import { StallKeeper } from '@/modules/shop/StallKeeper';
import { GoldButton, GreenButton, ON_PAPER, Part, ScrollArea, Text } from '@/theme';
import details from './RightGoodsInfo';
import goods from './ShopItem';
import shelf from './shop_shelf';

const WIDTH = CASE.right - CASE.left;
/** The light round the chosen goods reaches so far beyond them. */
const EDGE = 16;
/**
 * Three shelves, plus a margin on top for the light round goods in the first row.
 */
const HEIGHT = 3 * SHELF.down + EDGE;
/**
 * Centre of the visible shelves, set so that their lower edge rests on the bottom of the case.
 * With shelves 150 high the height is 466, and a bottom at 640 would give a centre at 407.
 */
const SHELVES = onPage((CASE.left + CASE.right) / 2, CASE.bottom - HEIGHT / 2);

/**
 * The curtain is anchored at its top edge and starts with a vertical scale of 0, so it unrolls
 * downwards. The scroll area gets no layout of its own because the vertical one inside it adds the
 * top padding.
 */
export default (
  <TradePlace name="item_shop_ui" scene="ui/scenes/shop/stall">
    <ShopView _preGoodsItem={goods} _preShelf={shelf} />
    <StallKeeper who="mizhu" />
    <node name="left">
      <ScrollArea name="container" layout={null} size={[WIDTH + 2 * EDGE, HEIGHT]} {...SHELVES}>
        <Layout type="vertical" fits paddingTop={EDGE} />
      </ScrollArea>
      <node
        name="curtain"
        size={[WIDTH, HEIGHT]}
        anchor={[0.5, 1]}
        scale={[1, 0]}
        active={false}
        x={SHELVES.x}
        y={SHELVES.y + HEIGHT / 2}
      >
        <Picture sizing="custom" path="ui/scenes/shop/cloth" />
        <ShopCurtain />
      </node>
      <Part part="ui/kit/speechBubble" name="textbg" size={[264, 100]} {...onPage(150, 180)}>
        <Text name="words" {...ON_PAPER} width={240} shrink y={24} />
        <Text name="refresh_text" {...ON_PAPER} width={240} shrink y={-6} />
      </Part>
      <GreenButton name="refresh" text="#shop.refresh#" size={[170, 56]} {...onPage(160, 674)} />
    </node>
    <node name="right">
      <node name="info" {...onPage(1112, 416)}>
        {details}
      </node>
      <GoldButton name="buy" text="#shop.buy#" size={[250, 64]} {...onPage(1112, 656)} />
    </node>
  </TradePlace>
);
