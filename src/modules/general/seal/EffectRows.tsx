import { Note, Text } from '@/theme';
import type { Place } from '@/theme/place';

interface EffectRowsProps extends Place {
  /** The name of the label that says what is raised. */
  title: 'lbName' | 'lb_name';
  /** Width of an effect, half a row. */
  width: number;
  step?: number;
  size?: number;
  columns?: number;
}

/** Room for the four effects of a seal: the nodes "node0" to "node3". */
export const EffectRows = ({
  title,
  width,
  step = 26,
  size = 18,
  columns = 2,
  ...place
}: EffectRowsProps) => (
  <node {...place}>
    {[0, 1, 2, 3].map((index) => (
      <node
        name={`node${index}`}
        x={((index % columns) - (columns - 1) / 2) * width}
        y={-Math.floor(index / columns) * step}
      >
        <Note name={title} size={size} align="left" x={2 - width / 2} />
        <Text name="lbVal" size={size} align="right" x={width / 2 - 2} />
      </node>
    ))}
  </node>
);
