import { Align, type PrefabContent } from '@/engine';
import { CellSelection, ItemFrame } from './cells';
import { GreatLetters, type GreatLettersProps } from './glory';
import { type Offering, OfferState } from './OfferState';
import { Part } from './Part';
import { Pic } from './Pic';
import { PictureWhileSeen } from './PictureWhileSeen';
import { Pulse } from './Pulse';
import type { Place, Size } from './place';
import { INK, Text } from './text';

/*
 * Parts of all activities, from the background to a single day. They cover the whole screen, whose
 * middle is 0, 0; a list of activities lies left of -414.
 */

const ACTIVITY = 'ui/scenes/activity/';
const OFFERS = 'ui/scenes/offers/';
/** The middle of the rows, and their width. */
const ROWS = -18;
const ROW_SIZE: Size = [756, 88];
const GLOWING: Size = [784, 116];

export interface OccasionProps {
  /** A place of `art/scenes/activity.ts`, for instance "lanterns"; without one code shows another in "header". */
  place?: string;
  /**
   * Picture name of the host in `ui/scenes/figure`; with "" the screen shows him in "host/figure".
   */
  host?: string;
  /** Gifts before him. */
  gifts?: 'feast' | 'fortune' | 'honour' | 'few';
}

/** The painting behind an activity: the nodes "header" and "host". */
export const Occasion = ({ place, host, gifts }: OccasionProps) => (
  <>
    <Pic name="header" path={place ? `${ACTIVITY}place/${place}` : ''} size={[1600, 900]}>
      <PictureWhileSeen />
    </Pic>
    <node name="host" size={[0, 0]} x={460}>
      <Align bottom={0} />
      {host !== undefined && (
        <Pic
          name="figure"
          path={host && `ui/scenes/figure/${host}`}
          size={[478, 626]}
          scale={[-1, 1]}
          x={-28}
          y={290}
        />
      )}
      {gifts !== undefined && (
        <Pic path={`${ACTIVITY}gifts/${gifts}`} size={[340, 190]} x={34} y={88} />
      )}
    </node>
  </>
);

/** The name of an activity, or a number that is won, in glowing letters. */
export const OfferTitle = (props: GreatLettersProps) => (
  <GreatLetters anchor={[0, 0.5]} {...props} />
);

interface OfferNoteProps extends Place {
  text?: string;
  /** The name of the text's node. */
  label?: string;
  width?: number;
  /** The word of a sign at its head. */
  sign?: string;
}

/** A line of its own beside the name of an activity: how long it lasts, or how far the player is. */
export const OfferNote = ({
  text = '',
  label = 'label',
  width = 330,
  sign,
  ...place
}: OfferNoteProps) => (
  <Part part="ui/kit/chip" size={[width, 34]} {...place}>
    {sign !== undefined && <Pic path={`ui/sign/${sign}`} size={[28, 28]} x={19 - width / 2} />}
    <Text
      name={label}
      text={text}
      color={INK.gold}
      width={width - (sign ? 52 : 24)}
      shrink
      x={sign ? 14 : 0}
    />
  </Part>
);

/** The band that carries the titles of the columns. */
export const ColumnBand = ({ children, ...place }: Place & { children?: PrefabContent }) => (
  <Pic path={`${OFFERS}columns`} size={[ROW_SIZE[0], 30]} x={ROWS} y={75} {...place}>
    {children}
  </Pic>
);

interface OfferRowProps extends Place {
  state?: Offering;
  /** Goods lie in a node "goods", so that they fade once they are taken. */
  children?: PrefabContent;
}

/** A row with something to claim or to buy, 756 × 88. Its `OfferState` lets it glow, wait or fade. */
export const OfferRow = ({ state = 'waiting', children, ...place }: OfferRowProps) => (
  <node size={ROW_SIZE} {...place}>
    <Pic name="waiting" path={`${OFFERS}rowWaiting`} size={ROW_SIZE}>
      <Pic path={`${OFFERS}lanternOut`} size={[108, 108]} x={-334} />
    </Pic>
    <Pic name="got" path={`${OFFERS}rowGot`} size={ROW_SIZE}>
      <Pic name="lantern" path={`${OFFERS}lanternLit`} size={[108, 108]} x={-334} />
    </Pic>
    <node name="ready">
      <Pic path={`${OFFERS}rowLight`} size={GLOWING}>
        <Pulse />
      </Pic>
      <Pic path={`${OFFERS}rowReady`} size={GLOWING} />
      <Pic path={`${OFFERS}lanternLit`} size={[130, 130]} x={-334} />
    </node>
    {children}
    <OfferState state={state} />
  </node>
);

interface DayCellProps extends Place {
  day: number | string;
  state?: Offering;
  /** Text about the VIP level from which the gift is multiplied. */
  vip?: string;
  picture?: string;
  num?: string;
  quality?: number;
}

/** The gift of a day, in the frame "goods": days stand 92 apart, weeks 98. Its `OfferState` marks it. */
export const DayCell = ({
  day,
  state = 'waiting',
  vip = '',
  picture,
  num,
  quality,
  ...place
}: DayCellProps) => (
  <node size={[84, 84]} {...place}>
    <node name="ready">
      <Pic path={`${OFFERS}cellLight`} size={[132, 132]}>
        <Pulse />
      </Pic>
      <CellSelection />
    </node>
    <ItemFrame name="goods" level={String(day)} picture={picture} num={num} quality={quality} />
    <Part part="ui/kit/goldTag" name="vip" size={[46, 22]} active={vip !== ''} x={22} y={34}>
      <Text name="label" text={vip} size={16} color={0x5a2d10} />
    </Part>
    <node name="got">
      <Part part="ui/kit/tick" size={[40, 34]} />
    </node>
    <OfferState state={state} />
  </node>
);

interface EntryTagProps extends Place {
  text?: string;
  /** The names of the text's node, and of the picture that is seen while it is chosen. */
  label?: string;
  selected?: string;
  children?: PrefabContent;
}

/** An entry in the list of activities: the nodes "sign", "name" and, while it is chosen, "selected". */
export const EntryTag = ({
  text = '',
  label = 'name',
  selected = 'selected',
  children,
  ...place
}: EntryTagProps) => (
  <node size={[226, 64.5]} {...place}>
    <Pic name="resting" path={`${OFFERS}entryResting`} size={[200, 56]} x={-2} />
    <Pic name={selected} path={`${OFFERS}entryChosen`} size={[222, 60]} x={7} active={false} />
    <Pic name="sign" path="" size={[38, 38]} x={-71} />
    <Text
      name={label}
      text={text}
      size={22}
      color={0xae7875}
      outline={3}
      width={130}
      shrink
      x={15}
    />
    {children}
  </node>
);

/** The board on which the list of activities lies, along the left edge. */
export const EntryBoard = ({ children, ...place }: Place & { children?: PrefabContent }) => (
  <Pic path={`${OFFERS}sideBoard`} size={[226, 660]} {...place}>
    <Align left={0} top={60} bottom={0} />
    {children}
  </Pic>
);
