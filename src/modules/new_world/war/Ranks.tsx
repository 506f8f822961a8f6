import { BaseUnit } from '@/core/common/BaseUnit';

/** From one soldier to the next in his rank, to the next rank, and how far that stands back. */
const [ACROSS, DOWN, BACK] = [15, 8, 4];
/** Where the feet are in a soldier's pictures. */
const FEET = 0.174;

const placesOf = (side: number) =>
  Array.from({ length: side * side }, (_, index) => ({
    name: `soldier_${index + 1}`,
    file: (index % side) - (side - 1) / 2,
    rank: Math.floor(index / side) - (side - 1) / 2,
  }));

export const soldiersOf = (side: number): string[] => placesOf(side).map(({ name }) => name);

/** As many ranks of as many soldiers, "soldier_1" to the last, the nearest ones in front. */
export const Ranks = ({ side }: { side: number }) =>
  placesOf(side).map(({ name, file, rank }) => (
    <node name={name} anchor={[0.5, FEET]} x={ACROSS * file - BACK * rank} y={-DOWN * rank}>
      <BaseUnit />
    </node>
  ));
