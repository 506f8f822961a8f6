import type { PrefabContent } from '@/engine';
import { Wave } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Size } from '@/theme/place';
import { WarLords } from './WarLords';

const BEARER = [370, 540] as const;
const WINNER = [437, 343] as const;
/** The pole of the litter lies so far below the middle of the winner's picture, and of a bearer's at full size. */
const POLE = { winner: 86, bearer: 3 };

interface LordsProps {
  /** The field behind them, and where the sun on it is to be. */
  size: Size;
  fieldX: number;
  fieldY: number;
  /** The middle of the winner's picture, and how far the others stand from it. */
  x: number;
  y: number;
  apart: number;
  /** The size of those who carry. */
  scale: number;
  /** What lies on the litter. */
  children?: PrefabContent;
}

/** The three lords after a war, whose order is seen before a number is read. */
export const Lords = ({ size, fieldX, fieldY, x, y, apart, scale, children }: LordsProps) => {
  const bearers = {
    size: [BEARER[0] * scale, BEARER[1] * scale] as const,
    y: POLE.bearer * scale - POLE.winner,
  };
  return (
    <node name="scene" size="full">
      <WarLords />
      <Pic name="field" path="" size={size} x={fieldX} y={fieldY} />
      <node name="lords" x={x} y={y}>
        <node name="litter">
          <Wave of="y" by={2} every={1.6} />
          <Pic name="winner" path="" size={WINNER} />
        </node>
        <Pic name="second" path="" x={-apart} {...bearers} />
        <Pic name="third" path="" x={apart} scale={[-1, 1]} {...bearers} />
      </node>
      {children}
    </node>
  );
};
