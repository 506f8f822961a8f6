/*
 * Builds the shop's page of gifts, which turns sideways with two arrows and a page number.
 * MarketPanel gets three templates, for a gift, a page and a line of text, and fills the empty
 * content node with pages. It also gets the path of the countdown label, which must match the
 * names given to the note below.
 */
import { Layout, Mask, PageView } from '@/engine';
import { HostSpeech } from '@/modules/activity/com/HostSpeech';
import { MarketPanel } from '@/modules/discount_shop/MarketPanel';
import { ArrowButton, INK, Occasion, OfferNote, OfferTitle, Part, Text } from '@/theme';
import gift from './market_gift';

/**
 * Room for six gifts of 254 by 204: three across take 4 + 762 + 20 = 786 of 790, two down take 418
 * of 420. The page and its window share the size, so a single page shows at a time.
 */
const SHELVES = [790, 420] as const;

/**
 * Template of a page, with the gifts wrapping into rows.
 */
const page = (
  <node name="page" size={SHELVES}>
    <Layout type="rows" paddingLeft={4} spacing={10} />
  </node>
);

/** The merchant at the market, with his gifts on shelves. */
export default (
  <node name="market_panel" size="full">
    <MarketPanel
      _itemNode={gift}
      _pageItem={page}
      _lbItem={<Text name="lbItem" align="left" width={240} shrink />}
      _timeLb="countDownNode/lb1"
    />
    <node name="place" size="full">
      <Occasion place="market" host="lusu" gifts="fortune" />
    </node>
    <OfferTitle text="#colorful.activity.32#" x={-378} y={214} />
    <HostSpeech topic="rebate" />
    <OfferNote name="countDownNode" label="lb1" sign="限时" width={360} x={-198} y={158} />
    <node name="pageview" size={SHELVES} x={-18} y={-92}>
      <PageView />
      <node name="view" size="full">
        <Mask />
        <node name="content" />
      </node>
    </node>
    <Text text="#discountshop.hint#" size={20} outline={4} color={INK.sand} x={-286} y={-332} />
    <ArrowButton name="btnLeft" left x={-88} y={-332} />
    <Text name="pageNum" size={22} outline={4} x={-18} y={-332} />
    <ArrowButton name="btnRight" x={52} y={-332} />
    <Part
      part="ui/kit/tooltip"
      name="rewardsLayout"
      size={[260, 90]}
      anchor={[0.5, 1]}
      active={false}
    >
      <Layout type="vertical" fits padding={14} spacing={2} />
    </Part>
  </node>
);
