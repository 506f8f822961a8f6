/*
 * Builds one goods board of the market: title and limit on top, amount and cost in the middle, the
 * controls for choosing an amount below. MarketItemVIew sits on the root, and the slider reports
 * to onSliderUpdate. The size comes from CELL, which the market page also uses to size its list.
 */
import { ProgressBar, Slider } from '@/engine';
import { MarketItemVIew } from '@/modules/market/MarketItemVIew';
import { CELL } from '@/modules/market/marketPlaces';
import { Divider, GoldButton, GreenButton, Note, Part, StepButton, Text, Value } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Positions count from the board's middle, so its left edge is negative. Most pieces are placed
 * from one of the two edges and follow when CELL.width changes.
 */
const LEFT = -CELL.width / 2;
const RIGHT = CELL.width / 2;
/**
 * Bar, well and slider share this length, and the add and max buttons are shifted by it, so a
 * longer track pushes them right.
 */
const TRACK = 172;
/** The lines of the board, from its middle up. */
const [HEAD, SUMS, TOOLS] = [50, 8, -44];

/** An amount, with its name before it and the sign of what it counts. */
const Sum = ({ name, kind, x }: { name: string; kind: number; x: number }) => (
  <>
    <Note name={`${name}_title`} text="#market.count#" align="left" x={x} y={SUMS} />
    <Pic path={`images/common/icon/res_${kind}`} size={[32, 32]} x={x + 66} y={SUMS + 1} />
    <Value
      name={`${name}_value`}
      text="0"
      size={26}
      align="left"
      width={176}
      shrink
      x={x + 88}
      y={SUMS}
    />
  </>
);

/**
 * The controls mirror each other about the track, which runs from LEFT + 142 to LEFT + 314. The
 * step buttons sit 34 beyond its ends, at LEFT + 108 and LEFT + 348, and min and max another 58
 * out. The divider lies 3 below the board's lower edge, in the gap to the next one.
 */
export default (
  <Part part="ui/kit/panelPlain" name="market_item_ui" size={[CELL.width, CELL.height]}>
    <MarketItemVIew />
    <Part part="ui/kit/heading" name="title_bg" size={[260, 32]} x={LEFT + 144} y={HEAD} />
    <Part
      part="ui/kit/listRowOwn"
      name="title_bg_b"
      size={[200, 34]}
      x={LEFT + 118}
      y={HEAD}
      active={false}
    />
    <Text name="title" size={22} align="left" outline={2} x={LEFT + 32} y={HEAD} />
    <Note name="limit_title" text="#market.limit#" align="right" x={RIGHT - 140} y={HEAD} />
    <Text name="limit_value" align="right" width={112} shrink x={RIGHT - 22} y={HEAD} />
    <Sum name="count" kind={4} x={LEFT + 24} />
    <Sum name="cost" kind={1} x={6} />
    <GreenButton small name="min" text="#market.min#" size={[64, 42]} x={LEFT + 50} y={TOOLS} />
    <StepButton name="sub" part="stepMinus" x={LEFT + 108} y={TOOLS} />
    <Part
      part="ui/kit/barWell"
      name="progress"
      size={[TRACK, 14]}
      x={LEFT + 142 + TRACK / 2}
      y={TOOLS}
    >
      <Part part="ui/kit/barFaces/gold" name="bar" size={[TRACK, 14]} />
      <ProgressBar />
      <node name="slider" size={[TRACK, 14]}>
        <Part part="ui/kit/sliderKnob" name="handle" />
        <Slider slide="onSliderUpdate" />
      </node>
    </Part>
    <StepButton name="add" part="stepPlus" x={LEFT + 176 + TRACK} y={TOOLS} />
    <GreenButton small name="max" text="#max#" size={[64, 42]} x={LEFT + 234 + TRACK} y={TOOLS} />
    <GoldButton name="buy" text="#market.buy#" size={[132, 52]} x={RIGHT - 86} y={TOOLS} />
    <Divider name="line" width={CELL.width - 40} y={-CELL.height / 2 - 3} />
  </Part>
);
