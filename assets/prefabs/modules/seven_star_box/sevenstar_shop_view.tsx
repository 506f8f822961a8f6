/*
 * Lays out the shop where points are exchanged for goods, with a shopkeeper on the left, the goods
 * on the right and the score, timer and buttons along the bottom. The component gets the article
 * prefab as a property. Refresh, exchange and close each name a handler of their own.
 */
import { Layout } from '@/engine';
import { ShopKeeper } from '@/modules/colorful_activity/ShopKeeper';
import { SevenStarShopUI } from '@/modules/seven_star_box/SevenStarShopUI';
import { STARS } from '@/modules/seven_star_box/StarPanel';
import { DialogFrame, Dim, GoldButton, GreenButton, Note, Rich, Value } from '@/theme';
import { Pic } from '@/theme/Pic';
import item from './SevenStarShopItem';

/**
 * Middle of the goods area, which spans from -214 to 506. An article is 160 by 178, so with gaps
 * of 16 four fit in a row, taking 688 of 720, and two rows take exactly 372, the full height. A
 * larger article or gap would no longer fit.
 */
const GOODS = 146;

/** Shop that takes the points of the dial. */
export default (
  <node name="sevenstar_shop_view" size="full">
    <SevenStarShopUI _rewardItem={item} />
    <Dim />
    <DialogFrame
      name="panel"
      size={[1110, 570]}
      y={-22}
      title="#sevenstar.shop.title#"
      close="btnCancel"
      onClose="onCancel"
    >
      <ShopKeeper words="#sevenstar.shop.greeting#">
        <Pic path={`${STARS}night`} size={[1280, 720]} x={-150} y={60} />
        <Pic path="ui/scenes/figure/zhugeliang_xingluo" size={[382, 500]} y={-70} />
      </ShopKeeper>
      <Note text="#sevenstar.box.help.tip.14#" align="left" x={-524} y={-232} />
      <Value name="score" size={26} align="right" width={150} shrink x={-264} y={-232} />
      <node name="goods" size={[720, 372]} x={GOODS} y={44}>
        <Layout type="rows" spacing={16} />
      </node>
      <Rich name="timeDown" size={20} align="left" x={-210} y={-226} />
      <GreenButton name="btnRefresh" size={[220, 58]} click="onRefresh" x={226} y={-226} />
      <GoldButton
        name="btnSure"
        text="#activity.exchange#"
        size={[160, 58]}
        click="onSure"
        x={432}
        y={-226}
      />
    </DialogFrame>
  </node>
);
