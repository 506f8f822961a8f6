/*
 * Builds the node tree that the seven-day gift screens share. The node names are a contract:
 * SevenDaysView finds its parts by paths such as days/day_1, itemsBar/item or itemInfoPanel/label,
 * so a renamed node is no longer found. The item in itemsBar is a pattern, which the view hides
 * and clones for each gift. The get button, the stamp and the waiting text lie almost on the same
 * spot, because the view shows just one of them, depending on the day's state.
 */
import { CurrencyNodes } from '@/core/common/CurrencyNodes';
import { BlockInput, Button, Layout, Picture, type PrefabContent } from '@/engine';
import { DayPlaque } from '@/modules/daily_reward/DayPlaque';
import { GiftItem } from '@/modules/daily_reward/GiftItem';
import {
  DayCell,
  GoldButton,
  HeadBar,
  INK,
  Occasion,
  type OccasionProps,
  OfferTitle,
  Part,
  Stamp,
  Text,
  WindowGround,
} from '@/theme';

/**
 * Props that are not listed here are passed on to Occasion, which lies behind everything the
 * screen adds.
 */
interface SevenDaysProps extends OccasionProps {
  name: string;
  /**
   * Appears twice, as the large title and in the head bar.
   */
  title: string;
  /** Names and positions of the days, from the middle of `daysAt`. */
  days: readonly (readonly [name: string, x: number, y: number])[];
  /**
   * Moves and scales all days together; when left out, the days node gets no position or scale of
   * its own.
   */
  daysAt?: { x: number; y: number; scale: number };
  /** The screen's class, and what lies behind the days. */
  children: PrefabContent;
}

/**
 * The day counts from 1 and becomes part of the node name that the view looks up. DayPlaque and
 * Button have to sit on this outer node: the view fetches the plaque by this path and listens for
 * clicks on the plaque's node.
 */
const Day = ({ day, text, x, y }: { day: number; text: string; x: number; y: number }) => (
  <node name={`day_${day}`} size={[96, 120]} x={x} y={y}>
    <DayPlaque />
    <DayCell name="cell" day="" y={10} />
    <Text name="name" text={text} size={21} color={INK.sand} outline={4} y={-48} />
    <Button />
  </node>
);

/** Gift of the selected day. */
const Gift = () => (
  <node name="item" size={[132, 146]}>
    <GiftItem />
    <Part part="ui/kit/cells/0" name="quality" size={[104, 104]} y={16} />
    <node name="spr" size={[92, 92]} y={16}>
      <Picture sizing="custom" />
    </node>
    <Text name="num" size={21} align="right" outline={4} x={44} y={-20} />
    <Text name="name" size={20} outline={4} width={128} shrink y={-56} />
  </node>
);

/** A screen with gifts for seven days: the days above, what the chosen one brings below. */
export const SevenDays = ({ name, title, days, daysAt, children, ...occasion }: SevenDaysProps) => (
  <node name={name} size="full">
    <BlockInput />
    <WindowGround />
    <node name="mainBg" size="full">
      <Occasion {...occasion} />
    </node>
    {children}
    <OfferTitle text={title} size={54} x={-598} y={254} />
    <Part part="ui/kit/chip" size={[330, 34]} x={-145} y={250} />
    <Text name="timeLb" color={INK.gold} width={306} shrink x={-145} y={250} />
    <Part part="ui/kit/chip" name="timeBar" size={[96, 34]} x={76} y={250}>
      <Text name="time" color={INK.gold} />
    </Part>
    <node name="days" {...daysAt}>
      {days.map(([text, x, y], index) => (
        <Day day={index + 1} text={text} x={x} y={y} />
      ))}
    </node>
    <Part part="ui/kit/panelPlain" size={[790, 276]} x={-205} y={-204} />
    <node name="itemsBar" size={[0, 146]} x={-205} y={-148}>
      <Layout type="horizontal" fits spacing={26} />
      <Gift />
    </node>
    <GoldButton
      name="btnGet"
      text="#885#"
      size={[220, 62]}
      {...{ x: -205, y: -286 }}
      click="_onClickBtnGet"
    />
    <Stamp name="getShow" text="#3191#" size={[120, 50]} x={-205} y={-284} />
    <Text name="waiting" size={22} color={INK.sand} x={-205} y={-284} />
    <node name="itemInfoPanel" x={330} y={196}>
      <Part part="ui/kit/speechBubble" size={[270, 116]} scale={[-1, 1]} />
      <Text name="label" color={INK.paper} width={234} lineHeight={27} y={8} />
    </node>
    <HeadBar title={title} close="btnClose" onClose="disposeSelf">
      <CurrencyNodes />
    </HeadBar>
  </node>
);
