import { TextStyle, type TextStyleOptions } from 'pixi.js';
import type { MarkupStretch } from './markup';
import type { TextLine } from './textLines';

/** Names the styles inside a composed text, where nothing typed can hit upon them. */
const FIRST_NAME = 0xe000;
/** Two blanks drawn apart leave room for a picture. */
const GAP = '\u00a0\u00a0';

export interface ComposedText {
  text: string;
  style: TextStyle;
  /** Width of the widest outline round the letters. */
  outline: number;
}

/** Combines all lines, in whatever style, into one text with a single texture. */
export function composeText(
  lines: readonly TextLine[],
  base: TextStyleOptions,
  widthOf: (text: string) => number,
): ComposedText {
  const tagStyles: Record<string, TextStyleOptions> = {};
  const names = new Map<string, string>();
  let outline = 0;
  const dress = (text: string, look: TextStyleOptions, key: string) => {
    const name = names.get(key) ?? String.fromCharCode(FIRST_NAME + names.size);
    names.set(key, name);
    tagStyles[name] = look;
    return `<${name}>${text}</${name}>`;
  };
  const drawn = lines.map(({ pieces }) =>
    pieces.map(({ stretch, text, width }) => {
      if (stretch.picture !== undefined) {
        return width > 0 ? dress(GAP, { letterSpacing: width - widthOf(GAP) }, `gap ${width}`) : '';
      }
      outline = Math.max(outline, stretch.outlineWidth ?? 0);
      return dress(text, lookOf(stretch), keyOf(stretch));
    }),
  );
  const text = drawn.map((pieces) => pieces.join('')).join('\n');
  return { text, style: new TextStyle({ ...base, tagStyles }), outline };
}

function lookOf({ color, outlineColor, outlineWidth }: MarkupStretch): TextStyleOptions {
  return {
    ...(color !== undefined && { fill: color }),
    // The outline lies behind the letters, so that only its outer half is seen.
    ...(outlineWidth && {
      stroke: { color: outlineColor, width: outlineWidth * 2, join: 'round' as const },
    }),
  };
}

function keyOf({ color, outlineColor, outlineWidth }: MarkupStretch): string {
  return `${color} ${outlineColor} ${outlineWidth}`;
}
