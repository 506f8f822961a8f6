import { Sprite } from '@/engine';
import { Wave } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';
import { MusteredForce } from './MusteredForce';

/** Places and sizes of the standards. */
const STANDARDS = [
  [-260, 0.86],
  [-168, 0.66],
  [176, 0.66],
  [272, 0.86],
] as const;
const STANDARD = { size: [104, 352], anchor: [16 / 104, 2 / 352] } as const;

/** Ranks from the farthest to the nearest: size of the soldiers, and dust in front of them. */
const RANKS = [
  [0.3, 87],
  [0.37, 61],
  [0.46, 36],
  [0.58, 0],
] as const;
/** Number of ranks with a complete middle; in the nearer ones the captain stands there. */
const CLOSED_RANKS = 2;
/** Half the width of the ranks, and the distance of two soldiers at full size. */
const REACH = 760;
const STEP = 262;
/** The size in which a man is painted. */
const PAINTED = 0.58;
const MAN = { size: [224, 324], anchor: [100 / 224, 10 / 324] } as const;
const KINDS = 3;

const Rank = ({ rank, size }: { rank: number; size: number }) => {
  const files = Math.ceil(REACH / (STEP * size));
  const places = Array.from({ length: 2 * files + 1 }, (_, index) => index - files);
  return (
    <>
      {places
        .filter((file) => file !== 0 || rank < CLOSED_RANKS)
        .map((file) => (
          <Pic
            name={String(Math.abs(rank + 2 * file + (file < 0 ? 1 : 0)) % KINDS)}
            path=""
            {...MAN}
            scale={size / PAINTED}
            x={(file * STEP + 20 * Math.sign(file)) * size}
            y={300 - 306 * size}
          />
        ))}
    </>
  );
};

/** An elite force drawn up in ranks; the soles of its captain are at its place. */
export const Muster = (place: Place) => (
  <node {...place}>
    <MusteredForce />
    <node name="standards" y={212}>
      {STANDARDS.map(([x, scale]) => (
        <Pic path="" {...STANDARD} scale={scale} x={x}>
          <Wave of="angle" by={2} every={3} />
        </Pic>
      ))}
    </node>
    <node name="ranks">
      {RANKS.map(([size, dust], rank) => (
        <>
          <Rank rank={rank} size={size} />
          {dust > 0 && (
            <Pic
              name="dust"
              path="ui/scenes/command/dust"
              size={[1600, 440 - 300 + 330 * size]}
              anchor={[0.5, 0]}
              y={300 - 330 * size}
              opacity={dust}
            />
          )}
        </>
      ))}
    </node>
    <node name="captain" size={[540, 560]} anchor={[200 / 540, 20 / 560]}>
      <Sprite sizing="custom" />
      <Wave of="scaleY" by={0.003} every={2.4} />
    </node>
  </node>
);
