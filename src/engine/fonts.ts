/** Families for all texts, with others behind them for the signs that the first ones lack. */
export const TEXT_FONT = "'Noto Serif SC', 'Noto Serif CJK SC', 'Songti SC', SimSun, serif";
export const BRUSH_DIGITS = 'Brush Digits';
/** The brush, for titles and names from size 24 up. */
export const BRUSH_FONT = `'${BRUSH_DIGITS}', 'Ma Shan Zheng', ${TEXT_FONT}`;
