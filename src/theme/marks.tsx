import { BRUSH_FONT, Label } from '@/engine';
import { Part } from './Part';
import type { Place, Size } from './place';
import { StarRating } from './StarRating';
import { Text } from './text';

/** Red dot for something to collect, optionally with a number. */
export function RedDot({ name = 'red_point', number, ...place }: Place & { number?: string }) {
  if (number === undefined) {
    return <Part part="ui/kit/redDot" name={name} {...place} />;
  }
  return (
    <Part part="ui/kit/redBadge" name={name} {...place}>
      <Text name="num" text={number} size={16} color={0xfff3d8} />
    </Part>
  );
}

interface StarsProps extends Place {
  /** Number of marks, and of lit ones. */
  count?: number;
  value?: number;
  size?: number;
}

/** A row of stars, centred; its `StarRating` takes another value at any time. */
export function Stars({ count = 5, value = count, size = 18, ...place }: StarsProps) {
  const step = size * 1.06;
  return (
    <node {...place}>
      {Array.from({ length: count }, (_, index) => (
        <Part
          part="ui/kit/star"
          name={`star_${index + 1}`}
          size={[size, size]}
          x={(index - (count - 1) / 2) * step}
        />
      ))}
      <StarRating value={value} />
    </node>
  );
}

interface StampProps extends Place {
  text?: string;
  label?: string;
  size?: Size;
}

/** Pressed over what is done, such as "claimed". */
export function Stamp({ text = '', label = 'label', size = [92, 40], ...place }: StampProps) {
  return (
    <Part part="ui/kit/stampFrame" size={size} angle={12} {...place}>
      <node name={label} color={0xf08a6c}>
        <Label fontFamily={BRUSH_FONT} fontSize={25} text={text} />
      </node>
    </Part>
  );
}

/** A small seal with one character, such as that of a country. */
export function Seal({ text = '', label = 'label', size = [26, 26], ...place }: StampProps) {
  return (
    <Part part="ui/kit/seal" size={size} {...place}>
      <node name={label} color={0xfbe3b8}>
        <Label fontFamily={BRUSH_FONT} fontSize={Math.round(size[0] * 0.76)} text={text} />
      </node>
    </Part>
  );
}
