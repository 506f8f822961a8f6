/*
 * Builds the exchange dialog: the shopkeeper and the player's merit on the left, the goods on the
 * right, and the chosen one with its price below them. BorrowArrowExchangeView on the root gets
 * the cell prefab. Choosing a cell goes through the toggle group to onChoose, and the gold button
 * to onExchange, so a choice comes before an exchange.
 */
import { Sprite, ToggleGroup } from '@/engine';
import { BorrowArrowExchangeView } from '@/modules/borrow_arrow/BorrowArrowExchangeView';
import { ShopKeeper } from '@/modules/colorful_activity/ShopKeeper';
import { DialogFrame, Dim, GoldButton, Note, Part, ScrollArea, Text, Value } from '@/theme';
import { Pic } from '@/theme/Pic';
import item from './borrow_arrow_exchange_item';

/**
 * Width of the goods and of the panel below, both centred on x 146, so their edges line up. Seven
 * cells of 101 with gaps of 5 take 737 of it; an eighth would need 843.
 */
const GOODS = 738;

/** Lu Su counts the arrows, and hands out what they are worth. */
export default (
  <node name="borrow_arrow_exchange_view" size="full">
    <BorrowArrowExchangeView _itemPrefab={item} />
    <Dim />
    <DialogFrame name="panel" size={[1110, 570]} y={-22} title="#7146#" onClose="disposeSelf">
      <ShopKeeper words="#borrow.arrow.shop.greeting#">
        <Pic path="ui/scenes/arrows/land" size={[1280, 720]} x={-150} y={60} />
        <Pic path="ui/scenes/figure/lusu" size={[382, 500]} y={-70} />
      </ShopKeeper>
      <Note text="#7141#" align="left" x={-524} y={-232} />
      <Value name="merit" size={26} align="right" width={150} shrink x={-264} y={-232} />
      <ScrollArea name="goods" size={[GOODS, 318]} layout="rows" spacing={5} x={146} y={36}>
        <ToggleGroup check="onChoose" />
      </ScrollArea>
      <Part part="ui/kit/panelPlain" name="chosen" size={[GOODS, 116]} x={146} y={-192}>
        <Part part="ui/kit/cellEmpty" size={[84, 84]} x={-310} />
        <node name="icon" size={[74, 74]} x={-310}>
          <Sprite sizing="custom" />
        </node>
        <Text name="name" size={24} align="left" width={300} shrink x={-250} y={24} />
        <Note name="content" size={20} align="left" width={310} lineHeight={27} x={-250} y={-18} />
        <Note text="#borrow.arrow.shop.price#" x={136} y={22} />
        <Value name="price" size={26} width={110} shrink x={136} y={-14} />
        <GoldButton
          name="exchange"
          text="#activity.exchange#"
          size={[140, 58]}
          click="onExchange"
          x={274}
        />
      </Part>
    </DialogFrame>
  </node>
);
