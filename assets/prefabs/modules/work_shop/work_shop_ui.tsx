/*
 * Lays out the weaving shop: the hostess, the loom and the quality bar at the left, and the panel
 * with yields, store, sale and production at the right. WorkShopView on the root answers the
 * buttons and the check boxes. Loom and HostWords each sit on the node they serve, the loom with
 * its shuttle and the speech bubble. The number of yields shown follows YIELDS from the rules.
 */
import { onPage } from '@/core/common/onPage';
import { TradePlace } from '@/core/common/TradePlace';
import { ToggleGroup } from '@/engine';
import { HostWords } from '@/modules/activity/com/HostWords';
import { Loom } from '@/modules/work_shop/Loom';
import { WorkShopView } from '@/modules/work_shop/WorkShopView';
import { YIELDS } from '@/rules/workshop';
import {
  Bar,
  CheckBox,
  Chip,
  Divider,
  GoldButton,
  GreenButton,
  Heading,
  Note,
  ON_PAPER,
  Part,
  Plate,
  Rich,
  Stripe,
  Text,
  Title,
  Value,
  Wave,
} from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Prefix for the pictures of this shop. It ends with a slash, so names are joined to it directly.
 */
const SCENE = 'ui/scenes/work_shop/';
/**
 * Inner width of the panel: 302 less 15 on each side. In a Row the caption starts at -126 and the
 * value ends at 126; the value may take 150, which leaves 102 for the caption.
 */
const WIDTH = 272;
/** The panel with the work in hand. */
const PANEL = { x: 1112, y: 416 } as const;

/** A number about the goods in store. */
const Row = ({ name, text, y }: { name: string; text: string; y: number }) => (
  <Stripe name={`${name}_row`} size={[WIDTH, 36]} {...onPage(PANEL.x, y)}>
    <Note text={text} align="left" x={10 - WIDTH / 2} />
    <Value name={`${name}_value`} size={22} width={150} shrink align="right" x={WIDTH / 2 - 10} />
  </Stripe>
);

/**
 * Just the heading and the yields are children of the panel's background. The rest of the right
 * side is placed on the page by PANEL.x, so moving the panel means changing PANEL, not the
 * background alone. Yields are spaced 68 apart around 1.5, which centres four of them: -102, -34,
 * 34 and 102. Another number would need another middle. The check boxes pass 1 or 3 to onCrit, and
 * the group lets both be off. The speech bubble starts transparent and the "forced" chip starts
 * hidden.
 */
export default (
  <TradePlace name="work_shop_ui" scene={`${SCENE}hall`}>
    <WorkShopView />
    <node name="left">
      <Pic
        path="ui/scenes/figure/huangyueying"
        size={[365, 479]}
        anchor={[0.5, 0]}
        {...onPage(516, 568)}
      >
        <Wave of="scaleY" />
      </Pic>
      <Pic name="loom" path={`${SCENE}loom`} size={[560, 520]} {...onPage(505, 414)}>
        <Pic name="shuttle" path={`${SCENE}shuttle`} size={[76, 22]} x={-150} y={2} />
        <Loom />
      </Pic>
      <node name="speech" opacity={0} {...onPage(736, 214)}>
        <HostWords topic="workshop" />
        <Part part="ui/kit/speechBubble" size={[256, 92]} />
        <Text name="label" {...ON_PAPER} width={226} lineHeight={27} y={7} />
      </node>
      <Plate name="line" size={[560, 84]} {...onPage(505, 664)}>
        <Title name="quality" size={28} align="left" x={-260} y={18} />
        <Text name="has" size={20} align="right" x={258} y={18} />
        <Bar name="has_line" width={426} y={-18} />
      </Plate>
    </node>
    <node name="right">
      <Part part="ui/kit/panelPlain" name="bg" size={[302, 572]} {...onPage(PANEL.x, PANEL.y)}>
        <Heading text="#workshop.yields#" width={WIDTH} y={256} />
        <node name="layout" y={196}>
          {YIELDS.map((_, index) => (
            <node name={`item${index}`} x={(index - 1.5) * 68}>
              <Pic path={`${SCENE}bolt`} size={[56, 56]} y={12} />
              <Text name="value" size={24} outline={4} x={14} y={-4} />
              <Note name="lb" size={18} y={-30} />
            </node>
          ))}
        </node>
      </Part>
      <node name="attr">
        <Row name="count" text="#workshop.store#" y={290} />
        <Row name="price" text="#workshop.worth#" y={328} />
      </node>
      <GreenButton
        name="sale"
        text="#5188#"
        size={[200, 50]}
        click="sell"
        {...onPage(PANEL.x, 378)}
      />
      <Divider width={WIDTH} {...onPage(PANEL.x, 418)} />
      <node name="check_toggle" {...onPage(PANEL.x, 464)}>
        <ToggleGroup allowNone />
        {[1, 3].map((choice, index) => (
          <CheckBox
            text={`#workshop.fine.${choice}#`}
            check={`onCrit:${choice}`}
            textWidth={WIDTH - 60}
            x={20 - WIDTH / 2}
            y={20 - 44 * index}
          />
        ))}
      </node>
      <Rich name="residue_degree" {...onPage(PANEL.x, 546)} />
      <Chip name="forced" size={[130, 34]} active={false} {...onPage(PANEL.x, 584)}>
        <Pic path="images/common/icon/res_2" size={[30, 30]} x={-36} />
        <Value name="value" size={22} x={14} />
      </Chip>
      <GoldButton
        name="production"
        text="#workshop.produce#"
        size={[250, 64]}
        click="produce"
        {...onPage(PANEL.x, 656)}
      />
    </node>
  </TradePlace>
);
