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

/** Parts of the interface. */
export const kit = { ...frames, ...buttons, ...cells, ...controls, ...marks, ...hud };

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
