/*
 * Draws the wife's level and rank above a table of six attributes, with one column of bonuses for
 * the current level and one for the next. Both columns are separate nodes laid over the same rows,
 * at the same x, and differ in the distance of their values.
 */
import { BRUSH_FONT, Label } from '@/engine';
import { ConfidantWifeDetailBar } from '@/modules/confidant/info/ConfidantWifeDetailBar';
import { LockedBarBoard } from '@/modules/confidant/info/LockedBarBoard';
import { Heading, INK, Note, Stripe, Text, Title } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * The numbers form the node names stateLb1 to stateLb6. The stripes use the number minus 1 as
 * their row, so the list has to run from 1 without gaps.
 */
const ATTRIBUTES = [1, 2, 3, 4, 5, 6];
/**
 * The sixth row lies at -224 - 5 * 32 = -384. The text of nextMaxNode stands 2.5 steps down, at
 * -304, halfway between the first and last rows.
 */
const FIRST = -224;
const STEP = 32;

interface BonusesProps {
  /**
   * Tells the two columns apart, since the names of their rows are the same in both.
   */
  name: string;
  /** Distance of the values from the attributes' names. */
  x: number;
  color: number;
  /**
   * Set for one column; with names in both, the labels would be printed twice on the same spot.
   */
  isNamed?: boolean;
}

/** Bonuses for each attribute at one level. */
const Bonuses = ({ name, x, color, isNamed = false }: BonusesProps) => (
  <node name={name} x={-142}>
    {ATTRIBUTES.map((attribute, index) => (
      <node
        name={`stateLb${attribute}`}
        anchor={[0, 0.5]}
        color={INK.sand}
        y={FIRST - index * STEP}
      >
        {isNamed && <Label fontSize={19} text="--" />}
        <Text name="value" text="+0%" color={color} width={100} shrink x={x} />
      </node>
    ))}
  </node>
);

/** Board beside the wife: her level, and her bonuses for the whole army. */
export default (
  <LockedBarBoard name="confidant_wife_detail_bar" height={540} lockAt={428}>
    <ConfidantWifeDetailBar />
    <Heading text="#3329#" width={306} x={2} y={-32} />
    <Pic name="heart" path="ui/scenes/confidant/heart" size={[82, 76]} x={-114} y={-94}>
      <Text name="dearLvLb" size={26} outline={5} y={3} />
    </Pic>
    <Title name="rank" size={38} width={200} align="left" x={-58} y={-92} />
    <Heading text="#3330#" width={306} x={2} y={-158} />
    <Note text="#3373#" x={22} y={-192} />
    {ATTRIBUTES.filter((attribute) => attribute % 2 === 1).map((attribute) => (
      <Stripe size={[304, 31]} y={FIRST - (attribute - 1) * STEP} />
    ))}
    <Bonuses name="curLayout" isNamed x={164} color={0xf1be36} />
    <Bonuses name="nextLayout" x={254} color={0x00ff6c} />
    <Note text="#3331#" x={106} y={-192} />
    <node name="nextMaxNode" color={INK.gold} x={112} y={FIRST - 2.5 * STEP}>
      <Label fontFamily={BRUSH_FONT} fontSize={30} outlineWidth={5} text="#7801#" />
    </node>
  </LockedBarBoard>
);
