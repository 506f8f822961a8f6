import type { Drawing } from '../Drawing';
import { findIcon, signPicture } from '../icon';
import * as buttons from './buttons';
import * as cells from './cells';
import * as controls from './controls';
import * as frames from './frames';
import { findGamePicture } from './gamePictures';
import * as hud from './hud';
import type { KitDrawing } from './KitDrawing';
import * as marks from './marks';

export type { ButtonColour, ButtonHeight, RoundColour } from './buttons';
export type { BarColour } from './controls';
export type { KitDrawing } from './KitDrawing';

/** Parts of the interface. */
export const kit = { ...frames, ...buttons, ...cells, ...controls, ...marks, ...hud };

type Below<Part> = Part extends KitDrawing
  ? ''
  : Part extends readonly (infer Entry)[]
    ? `/${number}${Below<Entry>}`
    : { [Name in keyof Part & string]: `/${Name}${Below<Part[Name]>}` }[keyof Part & string];

/** A part's picture path: its place in the kit. A file at this path takes the part's place. */
export type KitPath = `ui/kit${Below<typeof kit>}`;

const parts = new Map<string, KitDrawing>();
collect('ui/kit', kit);

function collect(path: string, group: object): void {
  for (const [name, entry] of Object.entries(group)) {
    if (isDrawing(entry)) parts.set(`${path}/${name}`, entry);
    else collect(`${path}/${name}`, entry);
  }
}

function isDrawing(entry: object): entry is KitDrawing {
  return 'paint' in entry;
}

const SIGN = 'ui/sign/';
/** Buttons and menus show their signs little larger than this. */
const SIGN_SIZE = 56;

const shrunk = ({ width, paint }: Drawing): Drawing => ({
  width: SIGN_SIZE,
  height: SIGN_SIZE,
  paint(pen) {
    pen.scale(SIGN_SIZE / width, SIGN_SIZE / width);
    paint(pen);
  },
});

/** The painted picture for a path below "ui/"; "ui/sign/chat" is the golden sign for that word. */
export function findKitPicture(path: string): Drawing | undefined {
  if (path.startsWith(SIGN)) {
    const icon = findIcon(path.slice(SIGN.length));
    return icon && shrunk(signPicture(icon));
  }
  return parts.get(path) ?? findGamePicture(path.replace(/^ui\//, ''));
}

/** Distances by which the pictures exceed their parts, by path. */
export const kitMargins: Readonly<Record<string, number>> = Object.fromEntries(
  [...parts].map(([path, { margin }]) => [path, margin]),
);

/** Distance by which the picture of a part exceeds the part itself. */
export function marginOf(path: KitPath): number {
  return parts.get(path)?.margin ?? 0;
}
