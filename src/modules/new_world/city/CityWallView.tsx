/*
 * Builds the nodes that `CityWall` finds by path, so names such as `broken/fires`, `whole/wall`
 * and `breach` must stay in step with its refs. The standing part is anchored at the left edge and
 * the collapsed part at the right, each behind a mask. `CityWall` changes only their widths, which
 * moves the seam, while the contents are shifted back by half the view and so stay in place.
 */
import { Mask, Picture, type PrefabContent } from '@/engine';
import { Title, Wave } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';
import { CityWall, FOLDER } from './CityWall';
import { Climber } from './Climber';
import { Fire } from './Fire';
import { VIEW } from './wallSize';

/**
 * Pictures of the wall keep this full size even when their masked parent is narrower; otherwise
 * they would shrink with it.
 */
const SIZE = [VIEW.width, VIEW.height] as const;
/**
 * Turns a position from the left end into an offset from the middle, and undoes the shift of a
 * parent anchored at an edge.
 */
const MIDDLE = VIEW.width / 2;

/** Positions of the ladders from the left end of the view, leaving out the gate. */
const LADDERS = [26, 112, 198, 542, 628, 714];
/**
 * Counted from the left end, like the ladders.
 */
const FIRES = [40, 114, 188, 262, 484, 558, 632, 706];
/**
 * Offsets from the middle, unlike the lists above; the keys serve both as node names and as the
 * paths given to `CityWall`.
 */
const FLAGS = { left_flag: -154, right_flag: 128 };
/** Offset from the foot of a ladder to its top. */
const WAY = [34, 118] as const;
/**
 * Height of the climbers' feet at the start. Halfway along `WAY` a climber has moved 17 aside and
 * 59 up, to -72.
 */
const FOOT = -131;

/** Outside view of a city's wall, which its `CityWall` updates. */
export const CityWallView = (place: Place) => (
  <Pic path={`${FOLDER}/city`} size={SIZE} {...place}>
    <Mask />
    <CityWall
      _flags={Object.keys(FLAGS)}
      _men={LADDERS.flatMap((x) =>
        ['up', 'top/up', 'on'].map((man) => `broken/assault/${x}/${man}`),
      )}
    />
    <node name="broken" size={[0, VIEW.height]} anchor={[1, 0.5]} x={MIDDLE}>
      <Mask />
      <node name="fires" x={-MIDDLE}>
        {FIRES.map((x) => (
          <node scale={0.8} x={x - MIDDLE} y={0}>
            <Fire />
          </node>
        ))}
      </node>
      <Pic path={`${FOLDER}/wall/broken`} size={SIZE} x={-MIDDLE} />
      <node name="assault" x={-MIDDLE}>
        {LADDERS.map((x) => (
          <Ladder x={x} />
        ))}
      </node>
    </node>
    <node name="whole" size={SIZE} anchor={[0, 0.5]} x={-MIDDLE}>
      <Mask />
      <node name="wall" size={SIZE} x={MIDDLE}>
        <Picture sizing="custom" />
      </node>
    </node>
    <Pic name="breach" path={`${FOLDER}/breach`} size={[150, 170]} y={-38} />
    {Object.entries(FLAGS).map(([name, x]) => (
      <node name={name} size={[57, 99]} anchor={[0.16, 0.05]} x={x} y={-22}>
        <Picture sizing="custom" />
        <Wave />
      </node>
    ))}
    <Pic path={`${FOLDER}/gate`} size={[300, 286]} />
    <Title name="gateLb" size={24} y={-33} />
  </Pic>
);

/** Ladder with two climbers, and a third one who waits. */
const Ladder = ({ x }: { x: number }) => (
  <node name={String(x)} x={x - MIDDLE}>
    <Pic path={`${FOLDER}/ladder`} size={[70, 136]} x={25} y={FOOT + 58} />
    <Man name="up">
      <Climber way={WAY} />
    </Man>
    <node name="top">
      <Man name="up">
        <Climber way={WAY} isAbove />
      </Man>
    </node>
    <Man name="on" x={56} />
  </node>
);

/**
 * `CityWall` uses the node's name as the last part of the picture path, so a new name needs a
 * picture to match.
 */
const Man = ({ name, x = 8, children }: { name: string; x?: number; children?: PrefabContent }) => (
  <node name={name} size={[60, 64]} anchor={[0.5, 0.125]} x={x} y={FOOT}>
    <Picture sizing="custom" />
    {children}
  </node>
);
