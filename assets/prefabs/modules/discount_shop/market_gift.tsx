/*
 * Draws one gift of the discount shop: picture, two lines of text, a buy button with old and new
 * price, and a curtain for gifts that are sold out or not yet open to the player. MarketItem fills
 * it and takes the tap on the button.
 */
import { Label, Layout, Picture, Sprite } from '@/engine';
import { MarketItem } from '@/modules/discount_shop/MarketItem';
import { INK, Part, RedButton, Rich, Stamp, Text } from '@/theme';

/**
 * Colour of the price to pay; the label beside it has a thin bar across, which strikes it out.
 */
const PRICE = 0xfff0c6;

/** A gift of the discount shop. Its curtain leaves the button free: that says what a gift asks for. */
export default (
  <Part part="ui/kit/panelPlain" name="market_gift" size={[254, 204]}>
    <MarketItem />
    <node name="sp" size={[168, 94]} y={48}>
      <Sprite sizing="custom" />
    </node>
    <Rich name="lb0" size={20} y={-14} />
    <Rich name="lb1" size={20} y={-38} />
    <RedButton name="btn" size={[226, 46]} y={-75} click="_buyEvnet">
      <node name="lb0" color={0xffdcc4} x={-62}>
        <Label fontSize={18} />
        <Part part="ui/kit/dim" size={[54, 2]} />
      </node>
      <node size={[26, 26]} x={4}>
        <Picture sizing="custom" path="images/common/icon/res_2" />
      </node>
      <Text name="lb1" size={24} color={PRICE} align="left" x={22} />
    </RedButton>
    <Part part="ui/kit/dim" name="maskSp" size={[242, 98]} active={false} y={48}>
      <Stamp name="sp" text="#discountshop.soldout#" />
      <node name="layout">
        <Layout type="vertical" fits spacing={2} />
        <node name="layout" size={[0, 30]}>
          <Layout type="horizontal" fits spacing={14} />
          <Text name="lbVip" size={22} color={INK.gold} outline={4} />
          <Text name="lbLvl" size={22} color={INK.gold} outline={4} />
        </node>
        <Text name="canBuy" text="#discountshop.canbuy#" outline={4} />
      </node>
    </Part>
    <Part part="ui/kit/goldTag" name="sp0" size={[62, 30]} x={-90} y={82}>
      <Text name="lb" size={20} color={0x5a2d10} />
    </Part>
  </Part>
);
