import { Note, Part, Text } from '@/theme';
import type { KitPath } from '@/theme/kit';

/** Rates from the upper left; defence stands below attack. */
const RATES = [
  ['strengthAtkRate', '武攻'],
  ['leaderAtkRate', '统攻'],
  ['intellectAtkRate', '智攻'],
  ['strengthDefRate', '武防'],
  ['leaderDefRate', '统防'],
  ['intellectDefRate', '智防'],
] as const;

/** Between two rates in a row. */
const GAP = 6;

interface RateRowsProps {
  columns?: number;
  /** The width of a rate, and from one row to the next. */
  width: number;
  step: number;
  /** Background of each rate; by default a stripe, in a single column behind every second one. */
  part?: KitPath;
  /** The names of the labels of the number and of its grade. */
  number: string;
  grade: string;
}

/** The six rates of soldiers, each in a node of its name. */
export const RateRows = ({ columns = 3, width, step, part, number, grade }: RateRowsProps) => (
  <>
    {RATES.map(([name, text], index) => {
      const [column, row] = [index % columns, Math.floor(index / columns)];
      return (
        <node name={name} x={(column - (columns - 1) / 2) * width} y={-row * step}>
          {(part || columns > 1 || row % 2 === 0) && (
            <Part part={part ?? 'ui/kit/stripe'} size={[width - GAP, step - GAP / 2]} />
          )}
          <Note text={text} align="left" x={(part ? 14 : 5) - width / 2} />
          <Text name={number} size={19} align="left" x={(part ? 58 : 48) - width / 2} />
          <Text name={grade} size={19} align="right" x={width / 2 - (part ? 16 : 8)} />
        </node>
      );
    })}
  </>
);
