/*
 * Builds the node tree of the ladder picture: a masked wall with three nodes named `climber_1` to
 * `climber_3`, and a frame outside the mask. `Climbers` finds the nodes by these names, moves them
 * and sets the pictures of figures and flag, so a renamed node must be renamed there too.
 */
import { Mask } from '@/engine';
import { Part, Wave } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';
import { Climbers } from './Climbers';

const VIEW = [420, 560] as const;
const SCALE = 0.6;
/**
 * Comes to 240 by 414.
 */
const FIGURE = [400 * SCALE, 690 * SCALE] as const;
/** Places of the first three; the third one is mirrored. */
const PLACES = [
  { place: 1, x: 26, y: 142 },
  { place: 2, x: -58, y: 12 },
  { place: 3, x: -6, y: -118, scale: [-1, 1] },
] as const;

/** Framed picture of the wall, with the `Climbers` of a ranking. */
export const Ladder = (position: Place) => (
  <node {...position}>
    <node name="ladder" size={VIEW}>
      <Mask />
      <Climbers />
      <Pic path="ui/scenes/war_rank/wall" size={VIEW} />
      {PLACES.map(({ place, ...where }) => (
        <node name={`climber_${place}`} {...where}>
          <Pic name="figure" path="" size={FIGURE}>
            {place === 1 && (
              <Pic name="flag" path="" size={[79, 70]} anchor={[0.03, 0.5]} x={44.4} y={36}>
                <Wave />
              </Pic>
            )}
          </Pic>
        </node>
      ))}
    </node>
    <Part part="ui/kit/pictureFrame" size={[VIEW[0] + 16, VIEW[1] + 16]} />
  </node>
);
