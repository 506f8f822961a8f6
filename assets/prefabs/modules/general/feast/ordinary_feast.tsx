/*
 * Builds the feast page that is active at the start: level and gain on top, five dishes in a row,
 * the feast button and a help panel. DISHES drives both the drawn dishes and the paths given to
 * OrdinaryFeast, while each dish carries its own FeastDish with the path of its stock label.
 */
import { Picture } from '@/engine';
import { FeastDish } from '@/modules/general/feast/FeastDish';
import { OrdinaryFeast } from '@/modules/general/feast/OrdinaryFeast';
import { Steam } from '@/modules/general/feast/Steam';
import {
  Bar,
  BarText,
  GoldButton,
  GreenButton,
  INK,
  ListRow,
  Note,
  Panel,
  RoundButton,
  Text,
  Title,
} from '@/theme';

const GAIN = 0x11cf6f;
/**
 * Distance between dish centres. A dish is 4 units narrower, so neighbouring tap areas do not
 * touch.
 */
const STEP = 208;
/** Dishes in the order of `FEAST_COST_TYPE`. */
const DISHES = [
  { picture: 'bun', text: '#dialog.epiphqny.text1#', steam: [-34, 0, 34] },
  { picture: 'meat', text: '#dialog.epiphqny.text2#', steam: [-24, 6, 32] },
  { picture: 'wine', text: '#dialog.epiphqny.text3#' },
  { picture: 'silver', text: '#seatrade.money#' },
  { picture: 'order', text: '#dialog.award.reward#' },
];
/**
 * Text ids of the help panel, one line each, 30 units apart from y 126 down to -114. The ids are
 * not consecutive, so they can't be replaced by a counted range.
 */
const LINES = [25001, 25002, 25003, 25005, 25006, 25007, 25008, 25009, 25010];

/**
 * Props of one dish; apart from index they come from an entry of DISHES.
 */
interface DishProps {
  /**
   * Place in DISHES from 0, which sets the node name, the column and the number of the stock node.
   */
  index: number;
  /**
   * File name in the dish folder; the value 'silver' also turns off the stock line.
   */
  picture: string;
  text: string;
  /** Positions of the steam. */
  steam?: number[];
}

/** The whole dish with its plate can be tapped. */
const Dish = ({ index, picture, text, steam = [] }: DishProps) => {
  // The amount of silver is shown above the window.
  const stock = picture === 'silver' ? null : `costNode${index - Number(index > 3)}`;
  // Silver has no stock node, so later dishes move down by one number: index 2 gives costNode2,
  // index 4 gives costNode3. The columns are centred on x 63, from -353 to 479. The anchor puts
  // the origin 139 units above the lower edge, which is where the plate ends (-113 - 26). With a
  // stock line, the caption and cost rise from -113 to -102 to make room for it.
  return (
    <node
      name={`costBtn${index}`}
      size={[STEP - 4, 226]}
      anchor={[0.5, 139 / 226]}
      x={63 + (index - 2) * STEP}
      y={-90}
    >
      <FeastDish _stock={stock ? `${stock}/lb` : undefined} />
      <node name="light" size={[220, 190]} active={false}>
        <Picture sizing="custom" path="ui/scenes/feast/light" />
      </node>
      <node name="dish" size={[220, 190]}>
        <Picture sizing="custom" path={`ui/scenes/feast/dish/${picture}`} />
        <node name="steam" y={64}>
          <Steam />
          {steam.map((x) => (
            <node size={[24, 48]} x={x}>
              <Picture sizing="custom" path="ui/scenes/feast/steam" />
            </node>
          ))}
        </node>
      </node>
      <ListRow name="plate" size={[180, 52]} y={-113} />
      <Text text={text} align="left" x={-78} y={stock ? -102 : -113} />
      <Text
        name="lb"
        size={22}
        width={stock ? 96 : 110}
        shrink
        align="right"
        x={78}
        y={stock ? -102 : -113}
      />
      {stock !== null && (
        <node name={stock} y={-126}>
          <Note text="#1774#" size={17} align="left" x={-78} />
          <Text name="lb" size={18} color={INK.sand} align="right" x={78} />
        </node>
      )}
    </node>
  );
};

/**
 * The help panel starts inactive and comes last, so it lies over the dishes once shown.
 */
export default (
  <node name="feastNode1">
    <OrdinaryFeast _dishes={DISHES.map((_, index) => `costBtn${index}`)} />
    <Panel size={[268, 140]} x={-342} y={192} />
    <Panel size={[268, 140]} x={464} y={192} />
    <node name="attrsNode">
      <Note text="#1772#" size={20} align="left" x={-354} y={224} />
      <Text name="lvlLb" size={28} color={INK.gold} align="right" x={-252} y={225} />
      <Text text="级" size={24} color={INK.gold} align="left" x={-250} y={225} />
      <Note text="#1773#" size={20} align="left" x={356} y={226} />
      <Text name="attrLb1" size={25} align="right" x={440} y={176} />
      <node size={[33, 24]} x={462} y={176}>
        <Picture sizing="custom" path="ui/scenes/feast/next" />
      </node>
      <Text name="attrLb2" size={28} color={GAIN} align="left" x={484} y={176} />
    </node>
    <Bar name="feastPB" width={228} height={24} x={-342} y={166} />
    <BarText name="pbLb" x={-342} y={166} />
    <RoundButton name="explainBtn" radius={16} icon="说明" x={562} y={226} click="onExplain" />
    {DISHES.map((dish, index) => (
      <Dish index={index} {...dish} />
    ))}
    <GoldButton name="feastBtn" text="#25011#" size={[200, 48]} x={63} y={-257} click="onFeast" />
    <Panel name="nodeDesc" size={[600, 420]} x={63} y={10} active={false}>
      <Title text="#80063#" y={172} />
      {LINES.map((id, index) => (
        <Text text={`#${id}#`} align="left" x={-262} y={126 - index * 30} />
      ))}
      <GreenButton name="closeBtn" text="#8#" size={[150, 46]} y={-172} click="onExplained" />
    </Panel>
  </node>
);
