/*
 * Draws the shop: a shelf of goods on a grid, and at the right a panel with the chosen one. Each
 * Compartment looks up its goods by index, takes icon and colour from MONEY, and works out its
 * place from SHELF. The currency runs through all of it, since lining, price board and chosen
 * frame each have a picture per currency.
 */
import { GoldButton, GreenButton, INK, Part, QUALITY_INK, Stamp, Text } from '@/theme';
import { SHELF } from '../scenes/shop';
import { at, Facts, Pic, PlaceWindow } from './kit';

interface Goods {
  picture: string;
  /**
   * Must be a key of MONEY and also name a picture under lining, price and chosen. A new currency
   * needs all of these.
   */
  currency: keyof typeof MONEY;
  /**
   * Shown as written, so separators belong in the string.
   */
  price: string;
  /**
   * Left out, no number is drawn on the goods.
   */
  count?: string;
  /** What part of the price is left. */
  discount?: string;
  /**
   * Fades lining and goods and puts a stamp across them; the price stays at full strength.
   */
  isSold?: boolean;
}

/**
 * For each currency the path of its icon and the colour of the price text.
 */
const MONEY = {
  gold: ['ingot/gold', 0xffff00],
  silver: ['ingot/silver', 0xffffff],
  food: ['glyph/wheat/gold', 0xffffff],
} as const;

/**
 * The order is the layout: four to a row from the top left, so these twelve fill three rows.
 */
const GOODS: readonly Goods[] = [
  { picture: 'ui/things/103/2/bare', currency: 'silver', price: '8,000' },
  { picture: 'ui/things/204/4/bare', currency: 'silver', price: '20,000' },
  { picture: 'ui/things/407/5/bare', currency: 'gold', price: '126', discount: '7折' },
  { picture: 'ui/things/106/4/bare', currency: 'gold', price: '60' },
  { picture: 'ui/things/305/5/bare', currency: 'silver', price: '60,000', isSold: true },
  { picture: 'ui/things/soldiers/6/bare', currency: 'gold', price: '60' },
  { picture: 'ui/things/stoneA/5/bare', currency: 'gold', price: '50' },
  { picture: 'ui/scenes/shop/silver', currency: 'food', price: '20,000', count: '4.3万' },
  { picture: 'ui/things/plan/6/bare', currency: 'gold', price: '100' },
  { picture: 'ui/things/1402/3/bare', currency: 'gold', price: '80' },
  { picture: 'ui/things/tally/4/bare', currency: 'gold', price: '50', count: '10', isSold: true },
  { picture: 'ui/things/704/4/bare', currency: 'silver', price: '30,000' },
];
/**
 * Index of the goods with the frame. The panel at the right repeats their picture and price
 * (407/5, 126) as fixed values, so it has to be changed together with this number.
 */
const CHOSEN = 2;

/** A compartment with its goods; the price hangs from the board below it. */
const Compartment = ({ index }: { index: number }) => {
  const { picture, currency, price, count, discount, isSold } = GOODS[index]!;
  const [money, color] = MONEY[currency];
  const { x, y, width, height, across, down } = SHELF;
  // Centre of the column: index 6 is in column 6 % 4 = 2, two steps of "across" from the first.
  const middle = x + width / 2 + (index % 4) * across;
  // Upper edge of the row, not its centre; index 6 is in row 1, one step "down".
  const top = y + Math.floor(index / 4) * down;
  // The node sits at the centre of the compartment and its children are placed from there. That is
  // why half the height is added to the top, and why the price at y -83 hangs below.
  return (
    <node {...at(middle, top + height / 2)}>
      <Pic
        path={`ui/scenes/shop/lining/${currency}`}
        size={[width, height]}
        opacity={isSold ? 90 : 255}
      />
      <Pic path={picture} size={[122, 122]} y={1} opacity={isSold ? 80 : 255} />
      {count !== undefined && <Text text={count} outline={4} align="right" x={62} y={-53} />}
      {index === CHOSEN && (
        <Pic path={`ui/scenes/shop/chosen/${currency}`} size={[width + 32, height + 32]} />
      )}
      {isSold && <Stamp text="售罄" size={[104, 46]} y={-1} />}
      {discount !== undefined && (
        <Pic path="ui/scenes/shop/discount" size={[64, 42]} x={-42} y={49}>
          <Text text={discount} outline={3} outlineColor={0x5a130d} x={-5} y={2} />
        </Pic>
      )}
      <Pic path={`ui/scenes/shop/price/${currency}`} size={[116, 34]} y={-83}>
        <Pic path={money} size={[28, 28]} x={-36} y={1} />
        <Text text={price} color={color} x={14} />
      </Pic>
    </node>
  );
};

/**
 * The chosen compartment is skipped in the loop and drawn last. Its frame is 32 wider and higher
 * than the compartment, and neighbours drawn later would cover the part that sticks out.
 */
export default (
  <PlaceWindow name="shop" title="商铺" tabs={['商铺', '冶炼']} picture="ui/scenes/shop/stall">
    {GOODS.map((_, index) => index !== CHOSEN && <Compartment index={index} />)}
    <Compartment index={CHOSEN} />
    <Part part="ui/kit/speechBubble" size={[250, 72]} {...at(142, 172)}>
      <Text text="01:26:48 后到新货" color={INK.paper} y={7} />
    </Part>
    <GreenButton text="刷新" size={[170, 56]} {...at(160, 674)} />

    <Part part="ui/kit/panelPlain" size={[302, 572]} {...at(1112, 416)}>
      <Pic path="ui/scenes/shop/stand" size={[272, 262]} y={139} />
      <Pic path="ui/things/407/5/large" size={[206, 206]} y={158} />
      <Facts
        facts={[
          ['名称', '《太平要术》', QUALITY_INK[5]],
          ['需要等级', '90级'],
          ['主属性', '策攻+320', 0x33ccff],
        ]}
        width={272}
        step={42}
        size={20}
        y={-20}
      />
      <Pic path="ui/scenes/shop/price/gold" size={[150, 44]} y={-176}>
        <Pic path="ingot/gold" size={[36, 36]} x={-44} y={2} />
        <Text text="126" size={26} color={0xffff00} x={18} />
      </Pic>
      <GoldButton text="购买" size={[250, 64]} y={-240} />
    </Part>
  </PlaceWindow>
);
