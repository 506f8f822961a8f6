/*
 * Lays out the harbour page, from which the player sends a ship. The scene is built in layers:
 * harbour life, the boat, the quay, the porters, and then the controls, so their order in the tree
 * matters. Choices and facts are made from small tables, whose order sets both the node names and
 * the positions. The view component gets the reward prefab as a property, and the buttons and
 * radios name their handlers by string.
 */
import { onPage } from '@/core/common/onPage';
import { TradePlace } from '@/core/common/TradePlace';
import { Picture } from '@/engine';
import { FrameLoop } from '@/modules/main_city/FrameLoop';
import { CountrySeal } from '@/modules/sea_trade/CountryFlag';
import { Crates } from '@/modules/sea_trade/Crates';
import { HarbourLife, Porters } from '@/modules/sea_trade/HarbourLife';
import { SailSwitch } from '@/modules/sea_trade/SailSwitch';
import { SeaTradeView } from '@/modules/sea_trade/SeaTradeView';
import { ShipNodes } from '@/modules/sea_trade/ShipNodes';
import { PRICE_OF_WIND } from '@/rules/seaTrade';
import {
  Note,
  Part,
  Plate,
  Radio,
  RadioGroup,
  RoundButton,
  Stripe,
  Text,
  TitlePlaque,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import reward from './reward_item';

const SCENE = 'ui/scenes/sea_trade/';
/** Factor by which the ship sails beyond its listed places, so that it leaves the window. */
const REACH = 1.35;
/**
 * Size at which the ship is seen. The boat node is itself scaled by REACH, so the ship inside gets
 * 0.855 / 1.35, about 0.633, and the product is 0.855 again. Changing REACH therefore alters how
 * far the boat travels, but not how big the ship looks.
 */
const SHIP = 0.855;
/**
 * Amounts on offer. The index gives the node name and the place: 5 is num_1 at x -154, 10 is num_2
 * at -36, 15 is num_3 at 82 and 20 is num_4 at 200. A fifth amount would land at 318, outside the
 * plate, whose half width is 323 before the label is counted.
 */
const AMOUNTS = [5, 10, 15, 20];
/**
 * Node name and caption of each line of facts, from top to bottom. Lines are 30 apart, at 0, -30
 * and -60, and those with an even index get a stripe, here the first and the third.
 */
const FACTS = [
  ['item2', '#seatrade.time.voyage#'],
  ['item3', '#seatrade.time.protect#'],
  ['item4', '#seatrade.left.voyages#'],
] as const;

/**
 * The sign over the boat is scaled by 1 / REACH to keep its normal size, but its offset is still
 * multiplied: y 150 puts it 202.5 above the boat's origin. Both round buttons call onGo, so the
 * handler can't tell them apart by its name alone. The price on the tag is read from the rules, so
 * it follows a change of the constant there.
 */
export default (
  <TradePlace name="sea_port_ui" scene={`${SCENE}harbour`}>
    <SeaTradeView _rewardItem={reward} />
    <HarbourLife />
    <node name="boat" scale={REACH} {...onPage(641, 571)}>
      <ShipNodes scale={SHIP / REACH} y={93} />
      <node name="going_text" scale={1 / REACH} y={150}>
        <node scale={1.5} y={66}>
          <FrameLoop atlas="effect/ui/sea_trade/going" />
        </node>
        <TitlePlaque text="#seatrade.away#" />
      </node>
    </node>
    <Pic path={`${SCENE}quay`} size={[1600, 900]} {...onPage(640, 360)} />
    <Porters />

    <node name="reward_box" {...onPage(644, 534)}>
      <Crates name="set_list" />
      <node name="reward_list" y={-90} />
      <Plate name="num_box" size={[646, 46]} y={-150}>
        <Note text="#seatrade.amount#" align="left" x={-298} />
        <RadioGroup name="tg_num">
          {AMOUNTS.map((amount, index) => (
            <Radio
              name={`num_${index + 1}`}
              label="num"
              text={String(amount)}
              textWidth={50}
              check="onNumChoose"
              x={-154 + index * 118}
            />
          ))}
        </RadioGroup>
      </Plate>
    </node>

    <node name="left_bg">
      <Part part="ui/kit/panelPlain" size={[262, 226]} {...onPage(147, 592)} />
      <node name="head_bg" {...onPage(62, 530)}>
        <node name="icon" size={[72, 72]}>
          <Picture sizing="custom" />
        </node>
        <CountrySeal name="flag" size={[28, 28]} x={62} y={-16} />
      </node>
      <Text name="role" size={22} align="left" width={150} shrink {...onPage(110, 518)} />
      <node name="role_info_list" {...onPage(147, 586)}>
        {FACTS.map(([name, text], index) => (
          <node name={name} y={-30 * index}>
            {index % 2 === 0 && <Stripe size={[230, 29]} />}
            <Note text={text} align="left" x={-105} />
            <Value name="value" text="--" align="right" x={105} />
          </node>
        ))}
      </node>
      <SailSwitch {...onPage(58, 680)} />
      <RoundButton
        name="btn_gold_go"
        colour="purple"
        radius={38}
        icon="wind"
        caption="#seatrade.wind#"
        click="onGo"
        {...onPage(1062, 636)}
      >
        <Part part="ui/kit/goldTag" size={[58, 28]} y={42}>
          <Pic path="images/common/icon/res_2" size={[26, 26]} x={-12} />
          <Text text={String(PRICE_OF_WIND)} size={18} color={0x5a2d10} x={13} />
        </Part>
      </RoundButton>
      <RoundButton
        name="btn_go"
        radius={66}
        icon="船"
        caption="#seatrade.go#"
        click="onGo"
        {...onPage(1190, 612)}
      />
      <Text name="cost" size={20} width={200} shrink outline={4} {...onPage(1172, 526)} />
    </node>
  </TradePlace>
);
