import { BaseUnit } from '@/core/common/BaseUnit';

/** Distance of two soldiers in a rank, of two ranks, and the offset of the next rank. */
const [ACROSS, DOWN, BACK] = [15, 8, 4];
/** Height of the feet in a soldier's picture, as a share of it. */
const FEET = 0.174;

const placesOf = (side: number) =>
  Array.from({ length: side * side }, (_, index) => ({
    name: `soldier_${index + 1}`,
    file: (index % side) - (side - 1) / 2,
    rank: Math.floor(index / side) - (side - 1) / 2,
  }));

export const soldiersOf = (side: number): string[] => placesOf(side).map(({ name }) => name);

/** Square of soldiers, named "soldier_1" and so on, the nearest ones in front. */
export const Ranks = ({ side }: { side: number }) =>
  placesOf(side).map(({ name, file, rank }) => (
    <node name={name} anchor={[0.5, FEET]} x={ACROSS * file - BACK * rank} y={-DOWN * rank}>
      <BaseUnit />
    </node>
  ));
