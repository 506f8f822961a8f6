import type { PrefabContent } from '@/engine';
import { Wave } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Size } from '@/theme/place';
import { WarLords } from './WarLords';

const BEARER = [370, 540] as const;
const WINNER = [437, 343] as const;
/**
 * Distance of the litter's pole below the middle of the winner's picture, and of a full-size
 * bearer's.
 */
const POLE = { winner: 86, bearer: 3 };

interface LordsProps {
  /** Size of the field behind the lords, and the place of its sun. */
  size: Size;
  fieldX: number;
  fieldY: number;
  /** Middle of the winner's picture, and its distance from the others. */
  x: number;
  y: number;
  apart: number;
  /** Scale of the bearers. */
  scale: number;
  /** Content of the litter. */
  children?: PrefabContent;
}

/** The three countries' lords after a war: the losers carry the winner. */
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
