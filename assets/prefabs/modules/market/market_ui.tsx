/*
 * Lays out the market page: two merchants behind a counter, a speech bubble with prices for each,
 * and a sideways scrolling area for the goods boards. MarketView receives the board prefab and the
 * area starts empty. Places on the page go through onPage, with y counted downward, while children
 * of a node use y upward from its middle.
 */
import { onPage } from '@/core/common/onPage';
import { TradePlace } from '@/core/common/TradePlace';
import { Layout, Mask, type PrefabContent } from '@/engine';
import { MarketView } from '@/modules/market/MarketView';
import { BOARDS, CELL, COUNTER } from '@/modules/market/marketPlaces';
import { ON_PAPER, Part, ScrollArea, Text, Wave } from '@/theme';
import { Pic } from '@/theme/Pic';
import cell from './market_item_ui';

/**
 * Upper edge of the merchants' windows. A window reaches from here to COUNTER, where its mask cuts
 * the figure off so that he seems to stand behind the counter.
 */
const TOP = 124;
/** The shadows of the boards reach so far beyond them. */
const EDGE = 8;
/**
 * The const assertion keeps this a pair of numbers; the texts also take their width from it, 356 -
 * 36 = 320.
 */
const BUBBLE = [356, 128] as const;

interface MerchantProps {
  /** The name of his picture in `ui/scenes/figure`. */
  who: string;
  x: number;
}

/** Merchant behind his counter. */
const Merchant = ({ who, x }: MerchantProps) => (
  <node name={who} size={[320, COUNTER - TOP]} {...onPage(x, (COUNTER + TOP) / 2)}>
    <Mask />
    <Pic path={`ui/scenes/figure/${who}`} size={[344, 450]} anchor={[0.5, 0]} y={-292}>
      <Wave of="scaleY" />
    </Pic>
  </node>
);

interface SpeechProps {
  name: string;
  words: string;
  x: number;
  /** The speaker stands at the right. */
  turned?: boolean;
  /**
   * Price lines, placed from the middle of the bubble.
   */
  children: PrefabContent;
}

/**
 * The flip applies to the bubble picture alone. The words and prices are its siblings, so they
 * stay readable when the bubble is turned.
 */
const Speech = ({ name, words, x, turned = false, children }: SpeechProps) => (
  <node name={name} {...onPage(x, 196)}>
    <Part part="ui/kit/speechBubble" size={BUBBLE} scale={[turned ? -1 : 1, 1]} />
    <Text name="words" text={words} {...ON_PAPER} width={BUBBLE[0] - 36} shrink y={36} />
    {children}
  </node>
);

const Price = ({ name, y }: { name: string; y: number }) => (
  <Text name={name} {...ON_PAPER} size={21} width={BUBBLE[0] - 36} shrink y={y} />
);

/**
 * The area holds two columns and two rows with EDGE added on every side, so the shadows are not
 * cut. That margin is even, so the centre stays halfway down the two rows, at top + height + gap /
 * 2. The area's own layout is null because the Layout inside it arranges the boards.
 */
export default (
  <TradePlace name="market_ui" scene="ui/scenes/market/square">
    <MarketView _preMarketItem={cell} />
    <Merchant who="lusu" x={130} />
    <Merchant who="jiaxu" x={1150} />
    <Speech name="current_food_price" words="#market.say.hello#" x={430}>
      <Price name="price" y={-4} />
    </Speech>
    <Speech name="back_market_price" words="#market.black.hello#" x={850} turned>
      <Price name="price" y={8} />
      <Price name="price_sell" y={-20} />
    </Speech>
    <ScrollArea
      name="body"
      horizontal
      layout={null}
      size={[2 * CELL.width + BOARDS.gap + 2 * EDGE, 2 * CELL.height + CELL.gap + 2 * EDGE]}
      {...onPage(640, BOARDS.top + CELL.height + CELL.gap / 2)}
    >
      <Layout type="columns" fits padding={EDGE} spacingX={BOARDS.gap} spacingY={CELL.gap} />
    </ScrollArea>
  </TradePlace>
);
