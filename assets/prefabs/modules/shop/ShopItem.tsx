/*
 * Lays out one compartment of the shop shelf with its goods, count, discount, sold stamp and price
 * tag. All places derive from the shelf's measures, so the item follows a change of them. Pictures
 * for the currencies are stacked on the same spot and start active, so those that don't apply have
 * to be hidden.
 */
import { Button, Sprite } from '@/engine';
import { SHELF } from '@/modules/arena/shop/stallPlaces';
import { ShopItemLogic } from '@/modules/shop/ShopItemLogic';
import { Stamp, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

const SCENE = 'ui/scenes/shop/';
/** The middle of the compartment, and that of the tag on the board below it. */
const MIDDLE = (SHELF.down - SHELF.height) / 2;
/**
 * The tag hangs 16 below the compartment's lower edge. With a cell 200 high and a compartment of
 * 150, MIDDLE would be 25, the lower edge -50 and the tag's middle -66.
 */
const TAG = MIDDLE - SHELF.height / 2 - 16;

/**
 * The values also form node names and picture paths, so a new one needs pictures of the same name.
 */
type Currency = 'gold' | 'silver';

/**
 * Lining behind the goods, for example gold_background with the picture lining/gold.
 */
const Ground = ({ currency }: { currency: Currency }) => (
  <Pic
    name={`${currency}_background`}
    path={`${SCENE}lining/${currency}`}
    size={[SHELF.width, SHELF.height]}
    y={MIDDLE}
  />
);

/**
 * Light round the chosen goods, 16 beyond the compartment on each side. The shop page leaves the
 * same margin round its shelves, so both must change together.
 */
const Chosen = ({ currency }: { currency: Currency }) => (
  <Pic
    name={`${currency}_selected`}
    path={`${SCENE}chosen/${currency}`}
    size={[SHELF.width + 32, SHELF.height + 32]}
  />
);

/**
 * Currency icon on the tag. The kind is the number in the picture's path, so it must match an
 * existing file: food with kind 4 loads res_4.
 */
const Money = ({ name, kind }: { name: string; kind: number }) => (
  <Pic
    name={`currency_${name}`}
    path={`images/common/icon/res_${kind}`}
    size={[28, 28]}
    x={-38}
    y={TAG + 1}
  />
);

export default (
  <node name="ShopItem" size={[SHELF.across, SHELF.down]}>
    <ShopItemLogic />
    <Button click="onTap" pressScale={1} />
    <Ground currency="gold" />
    <Ground currency="silver" />
    <node name="icon" size={[116, 116]} y={MIDDLE}>
      <Sprite sizing="custom" />
    </node>
    <Text name="count" outline={4} align="right" x={62} y={MIDDLE - 52} />
    <node name="selected" y={MIDDLE} active={false}>
      <Chosen currency="gold" />
      <Chosen currency="silver" />
    </node>
    <Stamp name="sell_out" text="#shop.sold#" size={[104, 46]} y={MIDDLE} />
    <node name="discount" size={[64, 42]} x={-42} y={MIDDLE + 50} active={false}>
      <Sprite sizing="custom" />
    </node>
    <Pic name="tag" path="" size={[116, 34]} y={TAG} />
    <Money name="gold" kind={2} />
    <Money name="silver" kind={1} />
    <Money name="food" kind={4} />
    <Text name="price" width={80} shrink x={16} y={TAG} />
  </node>
);
