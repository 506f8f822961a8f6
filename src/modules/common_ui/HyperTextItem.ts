/*
 * Builds the rich text of a toast and fits the toast to it. `show` colours the pieces, joins them
 * with the gap sign, puts the sentence of the type around them and adds an outline. A plain string
 * of type DIY skips all this and goes straight to `_fill`, which swaps colours and sets the width
 * for both paths.
 */
import { HyperTextData } from '@/core/common/HyperTextData';
import { UIItem } from '@/core/common/UIItem';
import { HYPER_TEXT_TYPE } from '@/core/enum/TypeEnum';
import type { HyperTextPiece } from '@/core/manager/helpers/HyperTexts';
import { Layout, RichText, ref } from '@/engine';
import { getText } from '@/utils/getText';

const MAX_WIDTH = 600;
const WARNING_COLOR = 'e03535';
const WHITE = ['ffffff', 'FFFFFF'];
const GAIN_COLOR = '20ef4c';
/** Replacements for the colours of successes and refusals, which suit the dark background. */
const INKS: Readonly<Record<string, string>> = {
  '66ff33': 'ffe9a8',
  [GAIN_COLOR]: 'ffe9a8',
  [WARNING_COLOR]: 'ff6a4d',
};

/** The sentences that some kinds of toast put around their pieces. */
const HINTS: Partial<Record<HYPER_TEXT_TYPE, string>> = {
  [HYPER_TEXT_TYPE.NATION_BENEFIT]: 'politics.common.text2',
  [HYPER_TEXT_TYPE.GET_REWAED]: 'bless.award.congra',
};

/** Toast. */
export class HyperTextItem extends UIItem {
  text = ref(RichText, 'bg/text');

  show(strs: string | readonly HyperTextPiece[], type: HYPER_TEXT_TYPE, gap_sign: string): void {
    if (typeof strs === 'string' && type === HYPER_TEXT_TYPE.DIY) {
      this._fill(strs);
      return;
    }
    const pieces = typeof strs === 'string' ? [strs] : strs;
    // An empty list leaves the toast with the text it had.
    if (pieces.length === 0) {
      return;
    }
    const line = this._surround(this._join(pieces, type, gap_sign), type);
    this._fill(`<outline color=#000000 width=2>${line}</outline>`);
  }

  getRichText(desc: string, type: HYPER_TEXT_TYPE, color: string | number = '66ff33'): string {
    return `<color=#${pickColor(color, type)}>${desc}</c>`;
  }

  override onDisable(): void {
    this.text.maxWidth = 0;
  }

  private _join(
    pieces: readonly HyperTextPiece[],
    type: HYPER_TEXT_TYPE,
    gap_sign: string,
  ): string {
    let line = '';
    pieces.forEach((piece, index) => {
      if (!piece) {
        console.warn('show hyperText error sub_str null');
        return;
      }
      line +=
        piece instanceof HyperTextData
          ? this.getRichText(piece.text, type, piece.color)
          : this.getRichText(piece, type);
      if (index < pieces.length - 1) {
        line += gap_sign;
      }
    });
    return line;
  }

  private _surround(line: string, type: HYPER_TEXT_TYPE): string {
    const key = HINTS[type];
    if (!key) {
      return line;
    }
    const hint = this.getRichText(getText(key), type);
    // The line goes in through a function because `replace` gives `$` signs in a replacement
    // string a special meaning. A hint without `%s` is put before the line.
    return hint.includes('%s') ? hint.replace('%s', () => line) : `${hint} ${line}`;
  }

  private _fill(markup: string): void {
    const { text } = this;
    // The limit is lifted before the text is set, so that the width read below is not held down by
    // the limit of the previous text.
    text.maxWidth = 0;
    // Matches colour tags but not the outline, whose tag starts differently. `<color=#66ff33>`
    // becomes `<color=#ffe9a8>`; colours that INKS lacks stay as they are.
    text.text = markup.replace(
      /(<color=#)(\w{6})/g,
      (_, start: string, color: string) => start + (INKS[color] ?? color),
    );
    text.maxWidth = text.node.width >= MAX_WIDTH ? MAX_WIDTH : 0;
    this.node.find('bg')?.getComponent(Layout)?.updateLayout();
    this.node.getComponent(Layout)?.updateLayout();
  }
}

function pickColor(color: string | number, type: HYPER_TEXT_TYPE): string {
  // A warning overrides the colour of each of its pieces.
  if (type === HYPER_TEXT_TYPE.WARNING) {
    return WARNING_COLOR;
  }
  const digits =
    typeof color === 'number'
      ? color.toString(16).padStart(6, '0')
      : color.replace('0x', '').replace('#', '');
  // White ends up as the ink of a gain: `ffffff` becomes `20ef4c` here and `ffe9a8` in `_fill`.
  return WHITE.includes(digits) ? GAIN_COLOR : digits;
}
