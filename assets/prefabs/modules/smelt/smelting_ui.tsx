/*
 * Lays out the smelting page: a furnace and a host on the left, two stocks for sale and the
 * smelting controls on the right. Both stocks come from one helper and differ only in their
 * properties. The view reacts through handler names given as strings, and a sale also carries the
 * kind of stock in that string. The host's speech and the furnace's blaze start transparent.
 */
import { onPage } from '@/core/common/onPage';
import { TradePlace } from '@/core/common/TradePlace';
import { HostWords } from '@/modules/activity/com/HostWords';
import { Furnace } from '@/modules/smelt/Furnace';
import { SmeltingView } from '@/modules/smelt/SmeltingView';
import {
  Bar,
  BarText,
  CheckBox,
  GoldButton,
  GreenButton,
  Note,
  ON_PAPER,
  Part,
  Plate,
  StepButton,
  Text,
  Title,
  Value,
  Wave,
} from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Width of the three panels on the right. Centred on 990, they span from 720 to 1260.
 */
const WIDTH = 540;
/** The middle of what stands on the right. */
const RIGHT = 990;
/**
 * One picture for two layers: the visible glow, and a larger blaze over it that starts at opacity
 * 0.
 */
const GLOW = 'ui/scenes/smithy/glow';

/**
 * What sets one stock apart from the other.
 */
interface GoodsProps {
  name: string;
  /**
   * Argument of the sale handler: kind 1 gives the click onSaleClick:1. It doesn't follow the node
   * names, as goods_1 has kind 1 but goods_2 has kind 0.
   */
  kind: 0 | 1;
  /**
   * Picks the lining behind the picture, from the same folder that the shop's goods use.
   */
  silk: 'gold' | 'silver';
  picture: string;
  /**
   * Middle of the panel on the page. Panels are 178 high, so 222 and 406 leave a gap of 6 between
   * them, and the lowest panel starts another 6 further down.
   */
  y: number;
}

/** A stock, and the button that sells all of it. */
const Goods = ({ name, kind, silk, picture, y }: GoodsProps) => (
  <Part part="ui/kit/panelPlain" name={name} size={[WIDTH, 178]} {...onPage(RIGHT, y)}>
    <Pic path={`ui/scenes/shop/lining/${silk}`} size={[146, 142]} x={-179} />
    <Pic name="icon" path={picture} size={[126, 126]} x={-179} y={2} />
    <Title name="name" size={30} align="left" x={-92} y={46} />
    <Value name="price" size={22} align="left" width={336} shrink x={-90} y={2} />
    <GreenButton
      name="sale"
      text="#5188#"
      size={[170, 52]}
      click={`onSaleClick:${kind}`}
      x={166}
      y={-48}
    />
  </Part>
);

/**
 * The host is anchored at the feet, so the wave in height stretches the figure upwards while it
 * stays on the ground. Both check boxes call onToggleChanged, so the handler has to find out which
 * one changed. Their captions are separate texts, starting 28 to the right of each box, and must
 * be moved with it.
 */
export default (
  <TradePlace name="smelting_ui" scene="ui/scenes/smelt/house">
    <SmeltingView />
    <node name="furnace" {...onPage(420, 486)}>
      <Pic name="glow" path={GLOW} size={[420, 420]} />
      <Pic name="blaze" path={GLOW} size={[560, 560]} opacity={0} />
      <Furnace />
    </node>
    <Pic path="ui/scenes/foe/puyuan" size={[386, 392]} anchor={[0.5, 0]} {...onPage(190, 700)}>
      <Wave of="scaleY" />
    </Pic>
    <node name="speech" opacity={0} {...onPage(196, 250)}>
      <HostWords topic="smelting" />
      <Part part="ui/kit/speechBubble" size={[256, 92]} />
      <Text name="label" {...ON_PAPER} width={226} lineHeight={27} y={7} />
    </node>
    <node name="top">
      <Plate size={[640, 68]} {...onPage(360, 668)} />
      <Title name="quality" size={28} align="left" {...onPage(60, 668)} />
      <node name="line" {...onPage(500, 668)}>
        <Bar name="has_line" width={300} height={20} />
        <BarText name="text" />
      </node>
      <Goods name="goods_1" kind={1} silk="gold" picture="ui/smelt/gold" y={222} />
      <Goods name="goods_2" kind={0} silk="silver" picture="ui/smelt/copper_0" y={406} />
      <Part part="ui/kit/panelPlain" size={[WIDTH, 200]} {...onPage(RIGHT, 601)} />
      <CheckBox name="toggle1" check="onToggleChanged" textWidth={250} {...onPage(752, 534)} />
      <Text name="tips_1" text="#5183#" align="left" {...onPage(780, 534)} />
      <CheckBox name="toggle2" check="onToggleChanged" textWidth={250} {...onPage(752, 578)} />
      <Text name="tips_2" text="#5184#" align="left" {...onPage(780, 578)} />
      <Text name="smelting_times" size={22} align="left" {...onPage(736, 626)} />
      <StepButton name="add" part="stepPlus" click="_onAddSmeltTimesClick" {...onPage(950, 626)} />
      <GoldButton
        name="smelting"
        text="#5181#"
        size={[200, 76]}
        click="_onSmeltClick"
        {...onPage(1146, 568)}
      />
    </node>
    <node name="bottom">
      <Note name="tips" text="#5191#" width={510} shrink {...onPage(RIGHT, 676)} />
    </node>
  </TradePlace>
);
