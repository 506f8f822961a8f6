import { onScreen } from '@/core/common/onScreen';
import { Button, Sprite } from '@/engine';
import { Way, type WayKind } from '@/modules/competition/Way';
import { Part, Text, Title } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';
import { ChallengeArrowView } from './ChallengeArrowView';
import { ChallengeTopFightPlayerView } from './ChallengeTopFightPlayerView';

/** Blocks of the bracket, which runs in from both sides. */

const SIZE = 84;

interface Spot {
  /** Position from the upper left corner of the screen; the right half is mirrored. */
  readonly x: number;
  readonly y: number;
  readonly isRight: boolean;
  readonly isLower: boolean;
}

/** The places of a row in the order of the seats: first down the left side, then down the right one. */
export const spotsOf = (x: number, rows: readonly number[]): Spot[] =>
  [false, true].flatMap((isRight) =>
    rows.map((y, index) => ({ x, y, isRight, isLower: index % 2 === 1 })),
  );

const placeOf = ({ x, y, isRight }: Spot) => onScreen(isRight ? 1280 - x : x, y);

interface BoxProps extends Omit<Place, 'name'> {
  /** Scale relative to the first fighters. */
  grown?: number;
}

/** Fighter under his standard. */
export const Box = ({ grown = 1, ...place }: BoxProps) => {
  const sized = (width: number, height = width) => [width * grown, height * grown] as const;
  const plate = { size: sized(142, 30), y: -45 * grown, active: false };
  return (
    <node name="challenge_rank_item_result" size={sized(SIZE)} {...place}>
      <ChallengeTopFightPlayerView />
      <Pic name="empty" path="ui/scenes/cup/standard/nobody" size={sized(SIZE)} />
      <node name="bg" size={sized(SIZE)} active={false}>
        <Sprite sizing="custom" />
      </node>
      <Pic name="selected" path="ui/scenes/cup/chosen" size={sized(105)} active={false} />
      <Title name="country" size={34 * grown} y={4 * grown} />
      <Part part="ui/kit/chip" name="like" size={[66, 24]} y={34 * grown} active={false}>
        <Pic path="ui/sign/drum" size={[22, 22]} x={-18} />
      </Part>
      <Text name="chip" text="0" size={18} align="left" x={-4} y={34 * grown} active={false} />
      <Part part="ui/kit/plate" name="plate" {...plate} />
      <Part part="ui/kit/goldTag" name="own" {...plate} />
      <Text name="name" size={19 * grown ** 0.7} width={134 * grown} shrink y={-45 * grown} />
      <Pic
        name="result"
        path="ui/arena/ui_d_143"
        size={[46, 36]}
        angle={-12}
        x={34 * grown}
        y={32 * grown}
        active={false}
      />
      <Button click="onSelect" />
    </node>
  );
};

interface ArrowProps {
  kind: WayKind;
  spot: Spot;
  /** Start of the line. */
  x: number;
}

const Arrow = ({ kind, spot, x }: ArrowProps) => {
  const way = { kind, across: spot.isRight ? -1 : 1, down: spot.isLower ? -1 : 1 };
  return (
    <node name="arrow" {...placeOf({ ...spot, x })}>
      <ChallengeArrowView />
      <Way {...way} />
      <Way name="up" look="won" {...way} active={false} />
      <Way name="own" look="own" {...way} active={false} />
    </node>
  );
};

interface RowProps {
  name: string;
  spots: readonly Spot[];
  kind: WayKind;
  /** Start of the ways to the next fights. */
  from: number;
}

/** A level of the bracket: behind each box lies its way. */
export const Level = ({ name, spots, kind, from }: RowProps) => (
  <node name={name}>
    {spots.map((spot) => [<Box {...placeOf(spot)} />, <Arrow kind={kind} spot={spot} x={from} />])}
  </node>
);
