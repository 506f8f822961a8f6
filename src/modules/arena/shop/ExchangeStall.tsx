/*
 * Lays out the page of an exchange shop as a tree of named nodes. `ArenaExchangeShopView` finds
 * its labels, button and templates by paths such as `property/avatar/icon`, so renaming or moving
 * a node here breaks the lookup there. Most places are given on the page through `onPage`, those
 * of the right-hand panel from its middle through `onPanel`. What a single shop needs besides
 * comes in as `children`.
 */
import { onPage } from '@/core/common/onPage';
import { TradePlace } from '@/core/common/TradePlace';
import { Layout, type PrefabContent } from '@/engine';
import { StallKeeper } from '@/modules/shop/StallKeeper';
import {
  GoldButton,
  Note,
  ON_PAPER,
  Part,
  Plate,
  Rich,
  ScrollArea,
  Stripe,
  Text,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import { CASE } from './stallPlaces';

/**
 * Width of the stand and the lines under it. The panel behind is 302 wide, which leaves 15 on
 * either side.
 */
const PANEL_WIDTH = 272;
/**
 * Height of a line; its stripe is 2 lower, so neighbours stay apart. The `row` node is an inactive
 * template: the shop clones it into `list` for each fact and switches on only the copy.
 */
const ROW = 38;
/** The details stand on a panel: its middle, and the upper edge of the lines. */
const PANEL = { x: 1112, y: 416 } as const;
/**
 * Here `y` counts upwards from the middle, on the page downwards: 158 for the stand becomes 416 -
 * 158 = 258, and -240 for the button becomes 656.
 */
const onPanel = (y: number) => onPage(PANEL.x, PANEL.y - y);

interface ExchangeStallProps {
  name: string;
  /** Picture name of the keeper in `ui/scenes/figure`, and text id of his speech. */
  keeper: string;
  /**
   * The bare id, without the # signs, which the speech bubble puts around it.
   */
  greeting: string;
  /** The currency whose tag the price hangs on. */
  tag: 'gold' | 'silver';
  children: PrefabContent;
}

/** The page of an exchange shop: a keeper behind his counter, the shelves, and the stand for what is taken up. */
export const ExchangeStall = ({ name, keeper, greeting, tag, children }: ExchangeStallProps) => (
  <TradePlace name={name} scene="ui/scenes/shop/stall">
    <StallKeeper who={keeper} />
    <Part part="ui/kit/speechBubble" name="speech" size={[270, 84]} {...onPage(152, 172)}>
      <Text name="label" text={`#${greeting}#`} {...ON_PAPER} width={240} lineHeight={27} y={7} />
    </Part>
    <node name="balance">
      <Plate size={[250, 44]} {...onPage(160, 654)} />
      <Note name="type" align="left" {...onPage(52, 654)} />
      <Value name="value" size={24} align="right" width={130} shrink {...onPage(270, 654)} />
    </node>
    <Rich name="exchange_times" text="#5424#" {...onPage(160, 694)} />

    <node name="goods">
      <ScrollArea
        name="body"
        size={[CASE.right - CASE.left, CASE.bottom - CASE.top]}
        spacing={0}
        {...onPage((CASE.left + CASE.right) / 2, (CASE.top + CASE.bottom) / 2)}
      />
      <node name="toggle_group" />
      <Part part="ui/kit/panelPlain" size={[302, 572]} {...onPanel(0)} />
      <GoldButton
        name="exchange"
        text="#3728#"
        size={[250, 64]}
        click="onExchange"
        {...onPanel(-240)}
      />
    </node>
    <node name="property">
      <node name="avatar" {...onPanel(158)}>
        <Pic name="kuang" path="ui/scenes/shop/stand" size={[PANEL_WIDTH, 262]} y={-19} />
        <Pic name="icon" path="" size={[206, 206]} />
        <Part part="ui/kit/goldTag" name="insight" size={[76, 28]} x={-90} y={88} active={false}>
          <Text text="#arena.shop.insight#" size={18} color={0x5a2d10} />
        </Part>
      </node>
      <node name="list" size={[PANEL_WIDTH, 0]} anchor={[0.5, 1]} {...onPanel(2)}>
        <Layout type="vertical" fits />
      </node>
      <node name="row" size={[PANEL_WIDTH, ROW]} active={false}>
        <Stripe size={[PANEL_WIDTH, ROW - 2]} />
        <Note name="title" align="left" x={12 - PANEL_WIDTH / 2} />
        <Text name="value" align="right" width={160} shrink x={PANEL_WIDTH / 2 - 10} />
      </node>
      <node name="content" size={[PANEL_WIDTH, 58]} active={false}>
        <Note name="text" text="#11159#" size={20} width={PANEL_WIDTH - 20} lineHeight={26} />
      </node>
    </node>
    <node name="condition">
      <Note name="title" text="#5422#" align="right" {...onPage(1062, 592)} />
      <Pic path={`ui/scenes/shop/price/${tag}`} size={[150, 44]} {...onPage(1150, 592)} />
      <Value name="value" size={24} width={130} shrink {...onPage(1150, 591)} />
    </node>
    {children}
  </TradePlace>
);
