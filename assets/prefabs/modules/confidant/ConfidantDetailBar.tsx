/*
 * Arranges the board in two blocks under headings. The upper one shows the friendship level now
 * and the next one, joined by an arrow; the lower one is a small table with a present and a next
 * column. ConfidantInfoPanel receives this prefab as its _detailPrefab.
 */
import { BRUSH_FONT, Label } from '@/engine';
import { ConfidantDetailBar } from '@/modules/confidant/info/ConfidantDetailBar';
import { LockedBarBoard } from '@/modules/confidant/info/LockedBarBoard';
import { Heading, INK, Note, Part, Rich, Stripe, Text, Title } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Heights of the table's two rows: the bonus first, the formation second. They are 40 apart and
 * each stripe is 36 high, which leaves a gap of 4. The nextDescLb note shares the first row with
 * the values and starts inactive, so showing it calls for hiding what it would overlap.
 */
const ROWS = [-231, -271] as const;
/** Middles of the columns for the present level and the next one. */
const COLUMNS = [-40, 90] as const;

/** Board beside a lady: her friendship level, and her bonus for a general. */
export default (
  <LockedBarBoard name="confidant_detail_bar" height={452} lockAt={327}>
    <ConfidantDetailBar />
    <Heading text="#3370#" width={306} x={2} y={-31} />
    <Pic name="heart" path="ui/scenes/confidant/heart" size={[82, 76]} x={-114} y={-97}>
      <Text name="dearLvLb" size={26} outline={5} y={3} />
    </Pic>
    <Title name="dearNowLb" size={38} width={100} align="left" x={-60} y={-95} />
    <Part name="towards" part="ui/kit/arrow" size={[18, 25]} x={52} y={-96} />
    <node name="dearNextLb" color={INK.sand} x={112} y={-95}>
      <Label fontFamily={BRUSH_FONT} fontSize={32} maxWidth={84} shrink />
    </node>
    <Heading text="#3330#" width={306} x={2} y={-161} />
    <Note text="#3373#" x={COLUMNS[0]} y={-195} />
    <Note text="#3374#" x={COLUMNS[1]} y={-195} />
    {ROWS.map((y) => (
      <Stripe size={[304, 36]} y={y} />
    ))}
    <Note name="addDescLb" size={20} align="left" x={-142} y={ROWS[0]} />
    <Note name="nextDescLb" active={false} y={ROWS[0]} />
    <Rich name="addValLb" size={20} x={COLUMNS[0]} y={ROWS[0]} />
    <Rich name="nextValLb" size={20} x={COLUMNS[1]} y={ROWS[0]} />
    <Note text="#7276#" size={20} align="left" x={-142} y={ROWS[1]} />
    <Text name="addFormationLb" size={21} color={0xf1be36} x={COLUMNS[0]} y={ROWS[1]} />
    <Text
      name="nextFormationLb"
      size={21}
      color={0xf1be36}
      width={110}
      shrink
      x={COLUMNS[1]}
      y={ROWS[1]}
    />
  </LockedBarBoard>
);
