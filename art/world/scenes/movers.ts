/*
 * Draws ships, a cloud, a crane, a boat and flags, and lists them by name as single pictures or as
 * numbered frames. Each picture fixes its own size and moves the pen to the subject's origin
 * before painting. The frames come from one function called with different moments, so a movement
 * is changed there and not frame by frame. The ship's painter also works alone, for scenes that
 * place ships themselves.
 */
import type { Drawing } from '../../Drawing';
import { paintShape } from '../../paintShape';
import { BRUSH_FONT, CLOUD_CONTOUR, INK } from '../../palette';
import { mix } from '../../ramp';
import { clothOf } from '../cloth';

/**
 * Only the colour is required; it is turned into cloth tones by clothOf. Scale and opacity count
 * as 1 when left out.
 */
export interface Junk {
  colour: string;
  letter?: string;
  scale?: number;
  /** Sails to the left. */
  turned?: boolean;
  opacity?: number;
}

/** A ship of war on its waterline at 0, 0. */
export function paintJunk(
  pen: CanvasRenderingContext2D,
  { colour, letter, scale = 1, turned = false, opacity = 1 }: Junk,
): void {
  // The sign goes into the shape's scale and the letter's x, but not into the font size, so the
  // letter changes sides without being mirrored. Turned at scale 1.25, it stands at -30, -87.5 in
  // 37.5 px.
  const side = turned ? -1 : 1;
  paintShape(pen, 'junk', { c: clothOf(colour) }, { scale: scale * side, opacity });
  if (!letter) return;
  pen.font = `${30 * scale}px ${BRUSH_FONT}`;
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  pen.fillStyle = '#fdeab4';
  pen.fillText(letter, 24 * scale * side, -70 * scale);
}

function junk(one: Junk): Drawing {
  const scale = one.scale ?? 1;
  return {
    width: 236 * scale,
    height: 148 * scale,
    paint(pen) {
      // The hull reaches unequally far to both sides of the origin: 128 and 108 swap when it is
      // turned, and together they make the width of 236. Paint scales the ship itself, so only the
      // offset is scaled here.
      pen.translate((one.turned ? 108 : 128) * scale, 134 * scale);
      paintJunk(pen, one);
    },
  };
}

const cloud: Drawing = {
  width: 240,
  height: 76,
  paint: (pen) => paintShape(pen, 'cloud', { K: CLOUD_CONTOUR }, { x: 119, y: 48 }),
};

/** Height of the wings during one beat. */
const WINGS = [1, 0.45, -0.35, -0.9, -0.35, 0.45];

/** A crane in flight to the right, at one moment of its beat. */
function crane(raised: number): Drawing {
  // Raised moves the elbow and tip, while the root stays on the body: at 1 the tip is 15 above it,
  // at -0.9 it is 13.5 below. Side -1 stretches the wing to the left.
  const wing = (x: number, side: number) => {
    const at = (away: number, up: number) => `${x + side * away} ${-up}`;
    const [elbow, tip] = [9 * raised, 15 * raised];
    const front = `C${at(6, elbow)} ${at(14, elbow + 3)} ${at(26, tip)}`;
    const back = `C${at(17, elbow - 4)} ${at(9, elbow - 6)} ${at(3, -5)}`;
    return `M${at(0, 0)}${front}${back}Z`;
  };
  return {
    width: 72,
    height: 48,
    paint(pen) {
      pen.translate(34, 24);
      pen.lineJoin = 'round';
      pen.lineWidth = 1.3;
      pen.strokeStyle = mix(INK, '#2f5a5a', 0.5);
      // Order matters: the first wing lies behind the body and the last one before it, each part's
      // fill hiding the outlines under it.
      const parts = [
        [wing(-1, -1), '#fdf8e8'],
        ['M-13 4L-24 5.4L-22 7.4L-10 6.6Z', '#3a3a3c'],
        ['M-14 4.6C-6-1 6-2 14 2L28-1L29 .6L14 5.6C6 8.4-6 8.4-14 4.6Z', '#fdf8e8'],
        ['M26-1.4A2 2 0 1 1 27 2L32 1Z', '#c23a28'],
        [wing(2, 1), '#fffdf4'],
      ] as const;
      for (const [outline, colour] of parts) {
        const part = new Path2D(outline);
        pen.fillStyle = colour;
        pen.fill(part);
        pen.stroke(part);
      }
    },
  };
}

/** A flag on its pole at one moment of the wind, from 0 to 1. */
function flag(colour: string, moment: number): Drawing {
  return {
    width: 64,
    height: 96,
    paint(pen) {
      // The factor x / 44 holds the cloth still at the pole and lets it swing up to 3.4 at the
      // free end. Moment shifts the wave by a whole turn from 0 to 1, so both ends of that range
      // look alike.
      const wave = (x: number) => 3.4 * (x / 44) * Math.sin((x / 44 - moment) * Math.PI * 2);
      const cloth = new Path2D();
      for (let x = 0; x <= 44; x += 4) cloth.lineTo(10 + x, 12 + wave(x));
      // Cuts the notch between the two tails: the corners are at x 54, this point at 45.
      cloth.lineTo(45, 25 + wave(34));
      for (let x = 44; x >= 0; x -= 4) cloth.lineTo(10 + x, 38 + wave(x));
      cloth.closePath();
      pen.lineCap = 'round';
      pen.lineJoin = 'round';
      for (const [width, ink] of [
        [4.4, INK],
        [2.2, '#a9774a'],
      ] as const) {
        pen.lineWidth = width;
        pen.strokeStyle = ink;
        pen.stroke(new Path2D('M8 92V8'));
      }
      const folds = pen.createLinearGradient(10, 0, 54, 0);
      for (const [place, tone] of clothOf(colour)) folds.addColorStop(place, tone);
      pen.fillStyle = folds;
      pen.fill(cloth);
      pen.lineWidth = 1.6;
      pen.strokeStyle = INK;
      pen.stroke(cloth);
      pen.fillStyle = '#e9c36c';
      pen.beginPath();
      pen.arc(8, 6, 3.4, 0, Math.PI * 2);
      pen.fill();
      pen.lineWidth = 1;
      pen.stroke();
    },
  };
}

const rowBoat: Drawing = {
  width: 84,
  height: 44,
  paint: (pen) => paintShape(pen, 'boat', {}, { x: 40, y: 30 }),
};

const RED = '#b5312a';
const BLUE = '#2f648c';

/** Single pictures below "ui/world/". */
export const MOVERS: Readonly<Record<string, Drawing>> = {
  cloud,
  boat: rowBoat,
  junk_han: junk({ colour: RED, letter: '汉', scale: 1.25 }),
  junk_wei: junk({ colour: BLUE, letter: '魏', scale: 1.25, turned: true }),
  junk_red: junk({ colour: RED, scale: 0.6 }),
  junk_blue: junk({ colour: BLUE, scale: 0.6, turned: true }),
};

const frames = (list: readonly Drawing[]): Record<string, Drawing> =>
  Object.fromEntries(list.map((drawing, index) => [`frame_${index}`, drawing]));

/**
 * Stops at 5/6, because moment 1 would repeat the frame of moment 0 and make the loop falter.
 */
const MOMENTS = [0, 1 / 6, 2 / 6, 3 / 6, 4 / 6, 5 / 6];

/** Frames of what moves by itself, as atlases below "ui/world/". */
export const MOVING: Readonly<Record<string, Record<string, Drawing>>> = {
  crane: frames(WINGS.map(crane)),
  flag_red: frames(MOMENTS.map((moment) => flag(RED, moment))),
  flag_blue: frames(MOMENTS.map((moment) => flag(BLUE, moment))),
};
