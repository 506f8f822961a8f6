/*
 * Holds the colours, gradients and font lists that painting code shares. Each gradient is built by
 * ramp from a text when the module loads, while flat and translucent colours are plain CSS
 * strings. Nothing here changes afterwards, so a new value shows wherever its name is imported.
 */
import { ramp } from './ramp';

// Frames and surfaces of the interface
export const LACQUER = ramp('3d251a → 2a1811 35 % → 1b100c');
export const LACQUER_DARKEST = '#0d0604';
/**
 * Only the inner colours carry a percentage, and these rise from 30 over 62 to 80; the first and
 * last have none.
 */
export const GOLD_EDGE = ramp('ffefb4 → e9bd69 30 % → a8722f 62 % → 7c4d1f 80 % → d8a552');
export const GOLD_TEXT = ramp('fff7d2 → f6d78d 45 % → d09a48');
export const GOLD_ICON = ramp('fff4c8 → efc878 45 % → b57a34');
export const HAIRLINE = 'rgba(214,162,87,0.4)';
export const WELL_RIM = 'rgba(138,96,52,0.6)';
export const CINNABAR = ramp('c24a34 → 8d2419 50 % → 5f140f');
export const CINNABAR_FLAT = '#b8382a';
export const VERDIGRIS = ramp('2c4341 → 182827');
export const VERDIGRIS_EDGE = '#5d5a45';
export const PAPER = ramp('f8edd0 → e2cc98');

// Letters
export const GOLD = '#ffe9a8';

export { QUALITY_COLOURS as QUALITY } from '@/theme/qualities';

/** Radial grounds behind items, portraits and skills, by quality; their centre is at 38 % height. */
export const QUALITY_GROUND = [
  ramp('8a6d52 → 4a3526 → 1a100b'),
  ramp('8fb4c8 → 4a6a7b → 16222a'),
  ramp('4f9fe0 → 1f568f → 0c1f38'),
  ramp('3fb585 → 1d6a4c → 0b261c'),
  ramp('e2c95c → 8c6d22 → 2c1f0a'),
  ramp('e5506a → 92213a → 330b15'),
  ramp('a866f0 → 5a2699 → 1e0b36'),
  ramp('f0a040 → 9a5214 → 33180a'),
] as const;

// The world
export const INK = '#22130f';
export const SILK = ramp('ecdfba → dccda3 → c9bc8c');
export const GROUND_SHADOW = 'rgba(29,42,44,0.3)';
export const SUN = ramp('cf4329 → e48a58');
export const MIST = '#f3ead0';
export const CLOUD_CONTOUR = '#d8b878';

/** Materials: fills of glyphs in item cells. */
export const MATERIAL = {
  steel: ramp('ffffff → d5dfe0 → 7f9197'),
  gold: ramp('fff6c8 → f2c45a → a9681f'),
  bronze: ramp('ffe9bd → cf9a55 → 74441d'),
  jade: ramp('eafff2 → 7fd0a8 → 2c7a5a'),
  paper: ramp('fffaea → ead9ae → a88a55'),
  red: ramp('ffe0cf → e8694c → 8e2218'),
  wood: ramp('f3d9b2 → b8824c → 6a4222'),
  blue: ramp('ffffff → 8fc8f2 → 2f6da6'),
  gem: ramp('ffffff → e6d2ff → a884ee'),
} as const;
/**
 * Derived from the keys above, so a new fill extends the type by itself and a removed one breaks
 * its users at compile time.
 */
export type Material = keyof typeof MATERIAL;

/**
 * Both ingots have the same keys, so either can stand in for the other; coloursOf for children
 * takes i from the gold one.
 */
export const SILVER_INGOT = { i: ramp('ffffff → c9d6da → 7c9099'), K: '#34434b' };
export const GOLD_INGOT = { i: ramp('fff2b4 → f0bd4d → a8681f'), K: '#5d3210' };

// Fonts: the brush lacks rare characters, so each text names the next family too
const FALLBACK = "'Noto Serif CJK SC', 'Songti SC', SimSun, serif";
export const TEXT_FONT = `'Noto Serif SC', ${FALLBACK}`;
/**
 * Contains the whole text list, so a character is sought in the brush first and then in the same
 * families as plain text. TEXT_FONT must therefore be declared before it.
 */
export const BRUSH_FONT = `'Ma Shan Zheng', ${TEXT_FONT}`;
