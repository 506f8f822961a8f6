import { BRUSH_FONT, Label } from '@/engine';
import { Pic } from './Pic';
import { Pulse } from './Pulse';
import type { Place } from './place';
import { Turning } from './Turning';
import { Note } from './text';

const SCENE = 'ui/scenes/won';
const [LIGHT, RING] = [1280, 520];

export interface GreatLettersProps extends Place {
  text?: string;
  size?: number;
}

/** Glowing letters of a great brush, for what has been won and what is going on. */
export const GreatLetters = ({ text = '', size = 62, ...place }: GreatLettersProps) => (
  <node {...place}>
    <Label
      fontFamily={BRUSH_FONT}
      fontSize={size}
      letterSpacing={size / 10}
      gradient={[0xfffbe0, 0xffdf8a, 0xe89a3c]}
      outlineWidth={Math.round(3 + size / 12)}
      outlineColor={0x5a120d}
      text={text}
    />
  </node>
);

/** A stroke of red ink with a few great letters, the node "letters". */
export const Stroke = ({ text, size = 56, ...place }: GreatLettersProps) => (
  <Pic path={`${SCENE}/stroke/red`} size={[size * 11, size * 1.9]} {...place}>
    <GreatLetters name="letters" text={text} size={size} x={-size / 3} y={2} />
  </Pic>
);

/** The light and the ring round something new, as on the stage of `Won`: for screens that show many things. */
export const Glory = ({ quality = 5, ...place }: Place & { quality?: number }) => (
  <node {...place}>
    <Pic name="light" path={`${SCENE}/light/${quality}`} size={[LIGHT, LIGHT]}>
      <Turning />
    </Pic>
    <Pic path={`${SCENE}/ring`} size={[RING, RING]} angle={144} />
  </node>
);

/** The last line of a screen that any tap closes. */
export const TapToGoOn = ({ text = '#won.tap#', ...place }: Place & { text?: string }) => (
  <node {...place}>
    <Note text={text} size={18} outline={4} />
    <Pulse />
  </node>
);
