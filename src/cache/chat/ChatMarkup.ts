import { escapeAllButColors, escapeMarkup } from '@/engine';

/** Faces travel as "&" and their number. */
const FACE = /&(\d\d)/;
/** What the server's own lines may hold besides colours. */
const TOLD_TAG = /(<a href=[^<>]*>|<\/a>|<br\s*\/?>)/;
/** Characters that break the layout: marks that pile up over and below a letter, and those of private fonts. */
const DISTURBING_CHARACTERS = /(\p{M}{2})\p{M}+|\p{Co}+/gu;

/** Removes line breaks and piles of accents from a player's text. */
function tameText(text: string): string {
  return text.replace(/\s+/g, ' ').replace(DISTURBING_CHARACTERS, '$1');
}

/** Shows what a player has written: colours and faces work, anything else is mere text. */
export function spokenMarkup(text: string): string {
  return withFaces(tameText(text), escapeAllButColors);
}

/** Shows what the server tells, whose anchors stand round the names of things, and whose lines may break. */
export function toldMarkup(text: string): string {
  return withFaces(text, (piece) =>
    piece
      .split(TOLD_TAG)
      .map((part, index) => (index % 2 ? part : escapeAllButColors(part)))
      .join(''),
  );
}

/** The name of a player among markup. */
export function nameMarkup(name: string): string {
  return escapeMarkup(tameText(name));
}

export function colored(text: string, color: string): string {
  return `<color=${color}>${text}</color>`;
}

/** Follows a text. Whatever is underlined can be tapped. */
export function linkMarkup(text: string, color = '#01f003'): string {
  return ` <on click="_chatItemClick">${colored(`<underline>${text}</underline>`, color)}</on>`;
}

function withFaces(text: string, show: (piece: string) => string): string {
  return text
    .split(FACE)
    .map((piece, index) => (index % 2 ? `<img src="${piece}"/>` : show(piece.replaceAll('&', ''))))
    .join('');
}
