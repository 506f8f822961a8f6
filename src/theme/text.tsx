import { BRUSH_FONT, Label, RichText } from '@/engine';
import type { Place } from './place';
import { QUALITY_COLOURS } from './qualities';

/** Colours of texts on lacquer. */
export const INK = {
  cream: 0xf7e9c6,
  sand: 0xc9b08a,
  dim: 0x947c60,
  gold: 0xffe9a8,
  gain: 0x5fd08a,
  loss: 0xff6a4d,
  heading: 0xffe2a0,
  paper: 0x3a2114,
} as const;

/** For texts on paper: without a contour of their own, screens would give them a black one. */
export const ON_PAPER = { color: INK.paper, outline: 1, outlineColor: 0xefdfb8 } as const;

/** Names on dark grounds in the colour of their quality, by quality; 5 and 6 are lightened to be read. */
export const QUALITY_INK = [
  0xf7e9c6, 0xa4c7d9, 0x48a5ed, 0x3ab683, 0xfeffaa, 0xf08096, 0xc58bff, 0xff9c00, 0xff9c00,
  0xff9c00,
] as const;

/** The pure colours of the qualities, for light and lines. */
export const QUALITY_LIGHT = QUALITY_COLOURS.map((colour) => Number.parseInt(colour.slice(1), 16));

/** Colours of golden letters, from top to bottom. */
export const GOLD_LETTERS = [0xfff7d2, 0xf6d78d, 0xd09a48];

export type TextAlign = 'left' | 'center' | 'right';

export interface TextProps extends Place {
  text?: string;
  size?: number;
  color?: number;
  /** The side that stays in place while the text grows. */
  align?: TextAlign;
  /** Wraps the text at this width; with `shrink` it stays one line and gets smaller. */
  width?: number;
  shrink?: boolean;
  lineHeight?: number;
  /** For texts on pictures: how wide their dark contour is. */
  outline?: number;
  outlineColor?: number;
}

const ANCHOR_X = { left: 0, center: 0.5, right: 1 } as const;

/** Centred texts of an odd height would lie between two rows of pixels. */
function evenLine(size: number): number {
  return Math.round(size * 0.68) * 2;
}

/** A value or a sentence. */
export function Text({
  text = '',
  size = 20,
  color = INK.cream,
  align = 'center',
  width = 0,
  shrink = false,
  lineHeight = evenLine(size),
  outline = 0,
  outlineColor = 0x1a0b07,
  ...place
}: TextProps) {
  return (
    <node anchor={[ANCHOR_X[align], 0.5]} color={color} {...place}>
      <Label
        fontSize={size}
        align={align}
        maxWidth={width}
        shrink={shrink}
        lineHeight={lineHeight}
        outlineWidth={outline}
        outlineColor={outlineColor}
        text={text}
      />
    </node>
  );
}

/** The name of a value, or an explanation beside the main text. */
export function Note(props: TextProps) {
  return <Text color={INK.sand} {...props} />;
}

/** A number that counts: prices, amounts, powers. */
export function Value(props: TextProps) {
  return <Text color={INK.gold} {...props} />;
}

/** Brush letters in gold, for titles from size 24 up. */
export function Title({
  text = '',
  size = 34,
  align = 'center',
  width = 0,
  lineHeight = evenLine(size),
  ...place
}: TextProps) {
  return (
    <node anchor={[ANCHOR_X[align], 0.5]} {...place}>
      <Label
        fontFamily={BRUSH_FONT}
        fontSize={size}
        letterSpacing={size < 30 ? 0 : size * 0.1}
        lineHeight={lineHeight}
        maxWidth={width}
        shrink={width > 0}
        gradient={GOLD_LETTERS}
        outlineWidth={5}
        outlineColor={0x2d0806}
        text={text}
      />
    </node>
  );
}

/** A text with markup: colours, outlines, pictures and links inside a sentence. */
export function Rich({
  text = '',
  size = 20,
  color = INK.cream,
  align = 'center',
  width = 0,
  lineHeight = evenLine(size),
  ...place
}: Omit<TextProps, 'shrink' | 'outline' | 'outlineColor'>) {
  return (
    <node anchor={[ANCHOR_X[align], 0.5]} color={color} {...place}>
      <RichText
        fontSize={size}
        align={align}
        maxWidth={width}
        lineHeight={lineHeight}
        text={text}
      />
    </node>
  );
}
